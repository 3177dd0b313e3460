/*
 * Projects a card, as it was before a synthesis, onto a level it would reach, and writes chance,
 * status and gauge from the two. Nothing of the card is kept between calls, so Show may be
 * repeated with rising levels; only _isBlinking carries over.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Cards;

/// <summary>A card's chance before and after a synthesis, on a gauge that blinks when an evolution comes within reach.</summary>
internal sealed class GrowthView(SceneObject obj) : View(obj)
{
    private bool _isBlinking;

    public void Show(Card before, int levelAfter)
    {
        var outlook = new EvolveOutlook(before, levelAfter);
        var isMax = levelAfter >= before.GetMaxLevel();
        Write("Text_ChanceBeforeValue", before.GetLuck().ToString());
        Write("Text_ChanceAfterValue", before.ConvChanceValue(levelAfter).ToString());
        Write("Text_Count", isMax ? "MAX" : $"あと{before.GetMaxChance() - levelAfter}");
        Write("Status", outlook.Text);
        Need<TextView>("Status").SetTextColor(Palette.Of(Need<View>("Status"), outlook.IsReady));
        foreach (var bar in new[] { "Img_Gauge", "Img_GaugeMax" })
        {
            Need<ImageView>(bar).SetFillAmount((float)levelAfter / Math.Max(before.GetMaxLevel(), 1));
        }

        var blinks = outlook.IsReady && !isMax;
        // Starting "Blink" again would restart it at every call, so a blink that already runs is
        // left alone. The other two states are played each time.
        if (!blinks || !_isBlinking)
        {
            Play(blinks ? "Blink" : isMax ? "Max" : "Plain");
        }

        _isBlinking = blinks;
    }
}
