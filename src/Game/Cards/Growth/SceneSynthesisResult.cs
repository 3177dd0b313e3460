/*
 * Plays a synthesis in four steps: an opening, the feeding of copies, an announcement and a
 * closing state that waits for a tap. Stage puts the gauge at the old level and hands the steps to
 * ShowSteps. Feed then raises the gauge with each landing, and Announce sets it to the final
 * level.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>A synthesis as a show: copies fly into the card one after another while its gauge fills.</summary>
public sealed class SceneSynthesisResult : GrowthShowScene
{
    private const int MostInFlight = 5;
    private const int LaunchMilliseconds = 180;

    private SynthesisBase baseSynthesis = null!;
    private GrowthView _growth = null!;

    protected override int ListType => CardListIntents.TYPE_SYNTHESIS;

    private protected override ShowSteps Stage(Card before, Card after)
    {
        baseSynthesis = Need<SynthesisBase>("Synthesis");
        _growth = Need<GrowthView>("Growth");
        _growth.Show(before, before.lv);
        CardView.FlatIn(Need<View>("card")).SetCard(before);
        return new(
            step => baseSynthesis.Play("A", "on", step.End),
            step => Feed(step, before, after),
            step => Announce(step, before, after),
            _ => Conclude());
    }

    /// <summary>
    /// At most five fliers serve any number of copies: one that lands is launched again until all
    /// copies are used. With 7 copies, five start 180 ms apart and two of them fly twice.
    /// </summary>
    private void Feed(ShowSteps.Step step, Card before, Card after)
    {
        // The count is divided by below, so a missing or smaller one becomes 1.
        var copies = Math.Max(GetIntent().Get("count", 1), 1);
        var (launched, landed) = (0, 0);
        for (var i = 0; i < Math.Min(copies, MostInFlight); i++)
        {
            var flier = new View("deck/Demo/DE_Demo_00001200_CardSynthesis");
            CardView.FlatIn(flier.Need<View>("mount_card")).SetCard(before);
            flier.SetRotationZ(i * 360 / MostInFlight);
            flier.SetActive(false);
            Need<View>("Fliers").AddView(flier);
            Runnable.Delay(() => Launch(flier), i * LaunchMilliseconds, flier);
        }

        void Launch(View flier)
        {
            // A flier without a copy left, or whose step is over, is hidden and not played, which
            // ends its round. The launch is only counted while the step is current.
            flier.SetActive(step.IsCurrent && launched++ < copies);
            if (flier.IsActive())
            {
                flier.Play("B_on", Land);
            }
        }

        void Land(View flier)
        {
            if (step.IsCurrent)
            {
                baseSynthesis.Play("B", "on");
                // Multiplying before the integer division makes the last landing hit the final
                // level exactly. From level 10 to 17 with 3 copies the gauge shows 12, 14 and 17.
                _growth.Show(before, before.lv + ((after.lv - before.lv) * ++landed / copies));
            }

            Launch(flier);
            if (landed == copies)
            {
                step.End();
            }
        }
    }

    /// <summary>Only a card that can evolve now has something to announce.</summary>
    private void Announce(ShowSteps.Step step, Card before, Card after)
    {
        // A tap may have cut the feeding short, so the gauge is brought to its final level here in
        // any case.
        _growth.Show(before, after.lv);
        if (after.CanEvolve())
        {
            Need<View>("Caption").SetActive(true);
            baseSynthesis.Play("C", mode: null, step.End);
        }
        else
        {
            step.End();
        }
    }

    private void Conclude()
    {
        Sound.PlaySe(SynthesisResultDialog.Chime);
        baseSynthesis.Play("D", mode: null);
    }
}
