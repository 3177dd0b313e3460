/*
 * Stages an awakening as five steps that ShowSteps runs in order: the figure appears, materials
 * whirl in, it charges, the new form is revealed, and a loop stays on. Stage runs first and fills
 * the fields that the steps use. Each step ends through a callback of its animation or pieces, or
 * is cut short by a tap.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>The awakening of a card: the materials whirl into its figure, which comes out of the light stronger.</summary>
public sealed class SceneEvolveResult : GrowthShowScene
{
    private EvolveBase baseEvolve = null!;
    private ItemScrews _screws = null!;
    private ObjectWrapper particleBefore = null!;
    private ObjectWrapper particleEvolve = null!;

    protected override int ListType => CardListIntents.TYPE_EVOLVE;

    private protected override ShowSteps Stage(Card before, Card after)
    {
        baseEvolve = Need<EvolveBase>("Awakening");
        baseEvolve.SetParamater(before, after);
        // The materials are looked up by the stage that is reached, not the one left. A null list
        // becomes an empty one, and Gather then waits for a tap.
        _screws = new(baseEvolve.Need<View>("Mount_middle"), before.cardData.GetEvolveNeedItems(after.evoLv) ?? []);
        particleBefore = Need<ObjectWrapper>("ParticleBefore");
        particleEvolve = Need<ObjectWrapper>("ParticleEvolve");
        Sound.PlaySysVoice(SystemVoiceData.Get(after.evoLv == 2 ? SystemVoiceData.ID.CARD_EVOLVE2 : SystemVoiceData.ID.CARD_EVOLVE1));
        // The loop never calls End, so it runs until the next tap, which finds no step left and
        // opens the card list.
        return new(Appear, Gather, Charge, step => Reveal(step, before), _ => baseEvolve.Play("E_loop"));
    }

    private void Appear(ShowSteps.Step step)
    {
        particleBefore.SetActive(true);
        baseEvolve.Play("A_on", _ => step.End());
    }

    private void Gather(ShowSteps.Step step)
    {
        baseEvolve.Play("B_");
        _screws.Play(step, onLanding: baseEvolve.Pulse);
    }

    private void Charge(ShowSteps.Step step)
    {
        // Gather may have been cut short, so the early particles are put out here, where both ways
        // meet.
        particleBefore.SetActive(false);
        baseEvolve.Play("C_on", _ => step.End());
    }

    private void Reveal(ShowSteps.Step step, Card before)
    {
        Sound.PlaySe("sound/se/se_016");
        if (before.GetVoice(CardData.VOICE_EVOLVE) is { } voice)
        {
            Sound.PlayVoice("sound/voice/" + voice);
        }

        particleEvolve.SetActive(true);
        baseEvolve.Reveal();
        baseEvolve.Play("D_on", _ => step.End());
    }
}
