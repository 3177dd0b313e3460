using System.Numerics;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>The battle menu: a press fans four commands out, a drag towards one and the release choose it.</summary>
public sealed class MenuButton : ViewGroup
{
    public const int DRAG_THRESHOLD = 140;
    public const int BTN_SURRENDER = 0;
    public const int BTN_OPTION = 1;
    public const int BTN_LOG = 2;
    public const int BTN_STAMP = 3;

    private const int Nothing = -1;

    private readonly View[] btns;
    private OnItemClick? onItemClick;
    private MenuView? menuView;
    private int selectIdx = Nothing;
    private bool _isOpen;

    public MenuButton(SceneObject obj) : base(obj)
    {
        btns = [Need<View>("BtnSurrender"), Need<View>("BtnConfig"), Need<View>("BtnLog"), Need<View>("BtnStamp")];
        Close();
        SetOnTouchListener(Touch);
        SetOnDragListener(Drag);
    }

    /// <summary>The command that a point in the button's own space aims at; -1 for none.</summary>
    public static int CommandAt(Vector2 point)
    {
        var angle = float.RadiansToDegrees(MathF.Atan2(point.Y, point.X));
        return point.Length() <= DRAG_THRESHOLD ? Nothing : angle switch
        {
            >= -12 and <= 24 => BTN_STAMP,
            > 24 and <= 90 => BTN_LOG,
            > 90 and <= 156 => BTN_OPTION,
            > 156 or <= -168 => BTN_SURRENDER,
            _ => Nothing,
        };
    }

    public void SetMenuView(MenuView menuView) => this.menuView = menuView;

    public override void SetOnItemClickListener(OnItemClick? listener) => onItemClick = listener;

    /// <summary>While it cannot be used it makes room for what is going on, also when it is being held.</summary>
    public override void SetEnabled(bool enabled)
    {
        base.SetEnabled(enabled);
        SetAlpha(enabled ? 1 : 0);
        // The players' panels may be another menu's by now, which stays open.
        if (!enabled && _isOpen)
        {
            Close();
        }
    }

    public void Open()
    {
        selectIdx = Nothing;
        Show(true);
        Array.ForEach(btns, static button => button.Play("Loop"));
        Play("Open");
    }

    public void Close() => Show(false);

    private void Show(bool show)
    {
        _isOpen = show;
        Array.ForEach(btns, button => button.SetVisible(show));
        menuView?.SetVisible(show);
    }

    private void Touch(View view, TouchEvent ev)
    {
        if (ev.GetAction() == TouchEvent.ACTION_DOWN)
        {
            Open();
        }
        else if (_isOpen && ev.GetAction() == TouchEvent.ACTION_UP && selectIdx == Nothing)
        {
            // Whoever only tapped is told how the menu works.
            Close();
            Play("Hint");
        }
    }

    private void Drag(View view, DragEvent ev)
    {
        if (!_isOpen)
        {
            return;
        }

        if (ev.GetAction() == _DragEvent.ACTION_DRAG)
        {
            PointAt(CommandAt(new(ev.point.X, ev.point.Y)));
        }
        else if (ev.isCanceled)
        {
            Close();
        }
        else if (ev.GetAction() == _DragEvent.ACTION_DRAG_END && selectIdx is not Nothing and var chosen)
        {
            btns[chosen].Play("Pressed", button =>
            {
                if (_isOpen)
                {
                    onItemClick?.Invoke(this, button, chosen);
                    Close();
                }
            });
        }
    }

    private void PointAt(int index)
    {
        if (index != selectIdx)
        {
            btns.ElementAtOrDefault(selectIdx)?.Play("Loop");
            btns.ElementAtOrDefault(index)?.Play("Hold");
            selectIdx = index;
        }
    }
}
