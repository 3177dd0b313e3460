/*
 * Shows one card large over the result, growing out of the chest it came from, and reports back
 * when it is tapped away. Show keeps the caller's callback and starts the move and the growth; the
 * burst and the caption follow when the growth ends. A tap runs PutBack, which calls back, so
 * ChestFrame.OpenInTurn goes on to its next chest.
 */
using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Quests.Play;

/// <summary>Lifts a rare new card out of its chest and shows it large, until a tap.</summary>
internal sealed class NewCardShow : View
{
    private const float Seconds = 0.5f;
    private const float LargeScale = 3;
    private const float BurstScale = 0.25f;

    private readonly View _holder;
    private readonly CardView _card;
    private readonly NewEffector _caption = new();
    private readonly ObjectWrapper _burst = new("booster/Prefabs/Eff_BstCard_00005000_New");
    private Action? _onEnd;

    public NewCardShow(SceneObject obj) : base(obj)
    {
        _holder = Need<View>("Holder");
        _card = CardView.FlatIn(Need<View>("Mnt_Card"));
        _burst.SetParent(_holder.GetTransform(), worldPositionStays: false);
        _burst.SetScale(BurstScale);
        _burst.GetTransform().SiblingIndex = 0;
        _caption.SetParent(_holder.GetTransform(), worldPositionStays: false);
        SetActive(false);
        SetOnClickListener(_ => PutBack());
    }

    public void Show(Card card, View chest, Action onEnd)
    {
        _onEnd = onEnd;
        SetActive(true);
        SetEnabled(true);
        _card.SetCard(card);
        // Clears what an earlier card left running, before the holder is placed anew; a leftover
        // tween would pull it away from the chest.
        Calm();
        _holder.SetGlobalPosition(chest.GetGlobalPosition());
        _holder.SetScale(1);
        Tweens.MoveAnchored(_holder, Vector2.Zero, Seconds).Ease(Easing.OutQuint);
        Tweens.Scale(_holder, new(LargeScale, LargeScale, 1), Seconds).Ease(Easing.OutElastic).Then(Celebrate);
        Play("On");
    }

    /// <summary>The result goes on at once, under the fading picture.</summary>
    private void PutBack()
    {
        Calm();
        // Disabled during the fade, so that a second tap does not call back twice; Show enables it
        // again.
        SetEnabled(false);
        Play("Off", _ => SetActive(false));
        _onEnd?.Invoke();
    }

    private void Calm()
    {
        Tweens.Cancel(_holder);
        _burst.SetActive(false);
        _caption.SetActive(false);
    }

    private void Celebrate()
    {
        _burst.SetActive(true);
        _burst.Play("On");
        _caption.Play(_holder.GetTransform());
    }
}
