using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Views;

/// <summary>The summon or the poker-buff button: it rises out of a hatch that both share and lists the hands it offers.</summary>
public sealed class SummonButton : TableButton
{
    private const float RaisedY = -1880;
    private const float SunkY = -2080;
    private const float RiseSeconds = 0.1f;

    private readonly SceneObject? effThunder;
    private readonly View flash;
    private PokerHandListView? listView;
    private HatchView? hatch;
    private int pokerHand;

    // Null until the first rise: the button counts as in from the start, but has not opened the hatch then.
    private Action? _closeHatch;

    public SummonButton(SceneObject obj) : base(obj)
    {
        effThunder = rect.FindBelow("EffThunder");
        flash = Need<View>("Flash");
        SetPlayableColor(ViewNavigationEffect.RED);
        ctrl.SetRotation(0, 0, InAngle);
        ctrl.SetPosition(0, SunkY);
        FadeByDepth();
        ShowThunder(false);
        flash.SetVisible(false);
    }

    public void SetHatch(HatchView hatch) => this.hatch = hatch;

    public void SetPokerHandListView(PokerHandListView listView) => this.listView = listView;

    /// <summary>Lights the button when the set holds any poker hand; the next rise lists them.</summary>
    public void SetPlayable(int pokerHand)
    {
        this.pokerHand = pokerHand;
        SetPlayable(pokerHand != 0);
        if (isIn && pokerHand != 0)
        {
            listView?.SetPokerHand(pokerHand);
        }
    }

    public void ShowThunder(bool show) => effThunder?.SetActive(show);

    public override void SlideIn()
    {
        if (isIn)
        {
            return;
        }

        isIn = true;
        var shared = hatch ?? throw new InvalidOperationException($"{this} has no hatch to rise from.");
        _closeHatch = shared.Close;
        shared.Open(Rise);
        listView?.SetPokerHand(pokerHand);
    }

    public override void SlideOut()
    {
        if (!isIn)
        {
            return;
        }

        isIn = false;
        SetEnabled(false);
        ShowNavigation(false);
        ShowThunder(false);
        Tweens.Cancel(ctrl);
        MoveTo(SunkY).Ease(Easing.OutBack).Then(_closeHatch);
        listView?.SetPokerHand(0);
    }

    private void Rise()
    {
        if (!isIn)
        {
            return;
        }

        // A descent that is cut short still gives back its share of the hatch.
        Tweens.Cancel(ctrl, complete: true);
        ShowNavigation(false);
        MoveTo(RaisedY).Ease(Easing.InCubic).Then(() =>
        {
            ShowNavigation(true);
            flash.PlayOnce();
            SetEnabled(true);
            Sound.PlaySe(SeData.Get(SeData.ID.BATTLE_BTN_SUMMON_APPEAR));
        });
    }

    private Tween MoveTo(float y) => Tweens.Move(ctrl, new(0, y, 0), RiseSeconds).EachStep(_ => FadeByDepth());

    private void FadeByDepth() => ctrl.SetAlpha(Math.Clamp((ctrl.GetPosY() - SunkY) / (RaisedY - SunkY), 0, 1));

    /// <summary>Stands open while any of the buttons is out of it.</summary>
    public sealed class HatchView : View
    {
        public HatchView(SceneObject obj) : base(obj) => Play("CloseLoop");

        public int openCnt { get; private set; }

        public void Open(Action onComplete)
        {
            if (++openCnt == 1)
            {
                Play("Open", _ => onComplete());
            }
            else
            {
                onComplete();
            }
        }

        public void Close()
        {
            if (openCnt > 0 && --openCnt == 0)
            {
                Play("Close");
            }
        }
    }
}
