using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Play;

/// <summary>
/// The hands that show where to tap and what to drag. They follow what they point at, since cards glide and the camera
/// moves, and they never take a touch.
/// </summary>
internal sealed class TutorialPointers
{
    /// <summary>How far below the middle of what it taps the finger stops. A unit's plate stays free.</summary>
    private const float ButtonReach = 44;
    private const float UnitReach = -22;
    private const float Reach = 16;

    private readonly BattleScene _scene;
    private readonly Pointer tapNavi;
    private readonly DragPointer _attackNavi;
    private readonly DragPointer _dragNavi;
    private Routine? delayTapNavi;

    public TutorialPointers(BattleScene scene)
    {
        _scene = scene;
        tapNavi = Add(new Pointer("tutorial/ui/UI_TT_50006100_TapNavigation"));
        _attackNavi = Add(new DragPointer("tutorial/ui/UI_TT_50006200_ShortDragNavigation"));
        _dragNavi = Add(new DragPointer("tutorial/ui/UI_TT_50006000_DragNavigation"));
    }

    public bool ShowsDrag => _attackNavi.IsVisible() || _dragNavi.IsVisible();

    /// <summary>Puts a view among the battle's notices, hidden: over the table, under a card's details.</summary>
    public T Add<T>(T view) where T : View
    {
        _scene.Need<View>("Notices").AddView(view);
        view.SetVisible(false);
        return view;
    }

    public void ShowTap(TableButton button, int delay) => ShowTap(() => button.GetScreenPosition().AsVector2(), delay, ButtonReach);

    public void ShowTap(View view, int delay) => ShowTap(() => view.GetScreenPosition(), delay);

    public void ShowTap(Unit unit) => ShowTap(CentreOf(unit), 0, UnitReach);

    public void HideTap()
    {
        Runnable.Cancel(delayTapNavi);
        tapNavi.SetVisible(false);
    }

    public void ShowAttack(Unit attacker, Unit target) => ShowDrag(_attackNavi, CentreOf(attacker), CentreOf(target));

    public void ShowAttack(Unit attacker, PlayerView target) =>
        ShowDrag(_dragNavi, CentreOf(attacker), () => target.GetCenterPosition().AsVector2());

    /// <summary>From a card to a place on the screen; without one, straight up onto the table.</summary>
    public void ShowDrag(View card, Func<Vector3>? goal = null) =>
        ShowDrag(_dragNavi, () => card.GetScreenPosition(), goal is null ? null : () => goal().AsVector2());

    public void HideDrag()
    {
        _attackNavi.SetVisible(false);
        _dragNavi.SetVisible(false);
    }

    private static Func<Vector2> CentreOf(Unit unit) => () => unit.GetCenterPosition().AsVector2();

    private void ShowTap(Func<Vector2> place, int delay, float reach = Reach)
    {
        Runnable.Cancel(delayTapNavi);
        delayTapNavi = _scene.Later(delay, () =>
        {
            tapNavi.Need<View>("Glove").SetPosY(-reach);
            tapNavi.Need<View>("Ripple").SetPosY(-reach);
            tapNavi.Show(place);
        });
    }

    private void ShowDrag(DragPointer pointer, Func<Vector2> from, Func<Vector2>? to)
    {
        HideDrag();
        pointer.Goal = to;
        pointer.Show(from);
    }

    private class Pointer(string path) : View(path)
    {
        private Func<Vector2> _place = static () => Vector2.Zero;

        public void Show(Func<Vector2> place)
        {
            _place = place;
            SetVisible(true);
            Play("On");
            onLateUpdate();
        }

        protected override void onLateUpdate() => SetScreenPosition(_place());
    }

    /// <summary>An arrow drawn upward from its pivot, turned and stretched to its goal, along which a hand glides.</summary>
    private sealed class DragPointer : Pointer
    {
        private readonly View _hand;
        private readonly Vector2 _upright;

        public DragPointer(string path) : base(path)
        {
            _hand = Need<View>("Hand");
            _upright = new(0, GetHeight());
        }

        public Func<Vector2>? Goal { get; set; }

        protected override void onLateUpdate()
        {
            if (Goal is not null)
            {
                SetScreenPosition(Goal());
            }

            var end = GetPosition();
            base.onLateUpdate();
            var way = Goal is null ? _upright : end - GetPosition();
            var turn = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - 90;
            SetHeight(way.Length());
            SetRotationZ(turn);

            // In each round of the state the hand presses, glides, and rests at the goal.
            var round = content.Get<AnimationPlayer>()!.NormalizedTime % 1;
            _hand.SetPosY(way.Length() * Easing.InOutCubic.At(Math.Clamp((round - 0.2f) / 0.55f, 0, 1)));
            _hand.SetRotationZ(-turn);
        }
    }
}
