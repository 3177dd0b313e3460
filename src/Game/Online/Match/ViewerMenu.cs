using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Online;

/// <summary>The menu of somebody who only watches a battle, shown together with both players' panels.</summary>
public abstract class ViewerMenu : ViewGroup
{
    private OnItemClick? onItemClick;

    protected ViewerMenu(string path, params string[] items) : base(path)
    {
        foreach (var (position, name) in items.Index())
        {
            Need<ButtonView>(name).SetOnClickListener(button =>
            {
                onItemClick?.Invoke(this, button, position);
                Close();
            });
        }

        Need<ButtonView>("Btn_MenuClose").SetOnClickListener(_ => Close());
        Close();
    }

    /// <summary>Takes the players' panels off the table's canvas, where the running battle's effects would cover them.</summary>
    public void SetMenuView(MenuView view)
    {
        view.SetParent(this, false);
        view.GetTransform().SiblingIndex = 0;
        view.SetVisible(true);
    }

    public override void SetOnItemClickListener(OnItemClick? listener) => onItemClick = listener;

    public void Open() => SetVisible(true);

    public void Close() => SetVisible(false);

    public bool IsOpen() => IsVisible();

    /// <summary>The back key closes the menu, and without it moves the drawer.</summary>
    public void GoBack(ViewerDrawer drawer)
    {
        if (IsOpen())
        {
            Close();
        }
        else
        {
            drawer.Toggle();
        }
    }
}
