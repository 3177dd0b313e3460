using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Views;

/// <summary>A button at the end of a long arm, which swings it onto the table while it can be used.</summary>
public class TableButton : View
{
    public const int LAYOUT_LEFT = 1;
    public const int LAYOUT_RIGHT = 2;

    /// <summary>The arm's turn in degrees while the button is in.</summary>
    protected const float InAngle = 10;

    private const float EnterAngle = 25;
    private const float OutAngle = 28;
    private const float SwingSeconds = 0.2f;

    private readonly ButtonView btn;
    private readonly ViewNavigationEffect navi;
    private int layoutType;

    public TableButton(SceneObject obj) : base(obj)
    {
        btn = Need<ButtonView>("Button");
        navi = Need<ViewNavigationEffect>("Body");
        ctrl = Need<View>("Ctrl");
        layoutType = ctrl.GetRotationZ() is > 180 or < 0 ? LAYOUT_LEFT : LAYOUT_RIGHT;
    }

    protected View ctrl { get; }

    protected bool isIn { get; set; } = true;

    private float Side => layoutType == LAYOUT_LEFT ? -1 : 1;

    public override void SetOnClickListener(OnClick? listener) => btn.SetOnClickListener(listener);

    public override void SetEnabled(bool enabled) => btn.SetEnabled(enabled);

    public void SetClickSe(string? path) => btn.SetClickSe(path);

    public Vector3 GetScreenPosition() => new(btn.GetScreenPosition(), 0);

    [Vocabulary]
    public void Select() => navi.Select();

    [Vocabulary]
    public void Unselect() => navi.Unselect();

    [Vocabulary]
    public bool ToggleSelect() => navi.ToggleSelect();

    [Vocabulary]
    public bool IsSelect() => navi.IsSelect();

    [Vocabulary]
    public void SetSelectable(bool selectable) => navi.SetSelectable(selectable);

    [Vocabulary]
    public bool IsSelectable() => navi.IsSelectable();

    public void SetPlayable(bool playable) => navi.SetPlayable(playable);

    public bool IsPlayable() => navi.IsPlayable();

    public void SetPlayableColor(int color) => navi.SetPlayableColor(color);

    public void ShowNavigation(bool show) => navi.ShowNavigation(show);

    /// <summary>The side from which the button swings in next time.</summary>
    public void SetLayoutType(int layoutType) => this.layoutType = layoutType;

    public bool IsIn() => isIn;

    public virtual void SlideIn()
    {
        if (isIn)
        {
            return;
        }

        isIn = true;
        ctrl.SetVisible(true);
        ctrl.SetRotationZ(EnterAngle * Side);

        // Turned against the arm, the button stands upright on either side.
        navi.SetRotationZ(-InAngle * Side);
        Swing(InAngle).Then(() => btn.Play("Open", _ => ShowNavigation(true)));
    }

    public virtual void SlideOut()
    {
        if (!isIn)
        {
            return;
        }

        isIn = false;

        // In a wide window the arm's way ends on the screen.
        Swing(OutAngle).Then(() => ctrl.SetVisible(false));
        btn.Play("Close");
    }

    /// <summary>Takes the button off the table at once.</summary>
    public void PutAway()
    {
        SlideOut();
        Tweens.Cancel(ctrl, complete: true);
    }

    private Tween Swing(float angle)
    {
        ShowNavigation(false);
        Tweens.Cancel(ctrl);
        return Tweens.Rotate(ctrl, new(0, 0, angle * Side), SwingSeconds).Ease(Easing.OutCubic);
    }
}
