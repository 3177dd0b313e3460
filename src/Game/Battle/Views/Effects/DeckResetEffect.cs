using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>Cards that are gathered, shuffled and put back as a new deck.</summary>
public sealed class DeckResetEffect : PassingView
{
    private const int CardCount = 6;

    private readonly ImageView[] cards;

    public DeckResetEffect(SceneObject obj) : base(obj) =>
        cards = [.. Enumerable.Range(1, CardCount).Select(number => Need<ImageView>($"Card{number:D2}_Back"))];

    public void SetSleeve(int sleeve) => Array.ForEach(cards, card => card.SetImageSource("card/sleeve/sleeve_" + sleeve));

    public void Play(OnAnimationComplete? onComplete) => Pass("On", onComplete);
}
