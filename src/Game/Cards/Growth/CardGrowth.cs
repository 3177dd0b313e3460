/*
 * Takes synthesis, disenchanting and evolution from a confirming dialog over a UserCardData
 * request to the result. SetWorking(true) comes before each request, and the handler from Claim
 * takes it back on an error. Synthesis and disenchanting share ShowEffect, which runs the caller's
 * callback, redraws, waits, refreshes and only then opens the result dialog. Evolution starts a
 * result scene instead. Synthesize and Disenchant can also be called directly with several
 * entries, without the single-card dialogs.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using static Quorvel.Game.Net.ApiRequest;
using static Quorvel.Shared.ErrorCode;

namespace Quorvel.Game.Cards;

/// <summary>The three ways to work on cards from the list, each from its confirmation over its request to its result.</summary>
internal sealed class CardGrowth(SceneCardList screen)
{
    private const int EffectMilliseconds = 2000;

    // The refusals that the player can have brought about; they are told, and the screen goes on.
    private static readonly int[] CardRefusals = [CARD_NOT_FOUND, CARD_NOT_OWNED, CARD_NOT_ENOUGH, CARD_NOT_OBTAINABLE];
    private static readonly int[] SynthesisRefusals = [.. CardRefusals, CARD_OVER_SYNTHESIZED, NOT_ENOUGH_GOLD];
    private static readonly int[] DisenchantRefusals = [.. CardRefusals, CARD_IN_USE, CARD_LOCKED, CARD_IN_DEFAULT_DECK];
    private static readonly int[] EvolveRefusals =
        [.. CardRefusals, CARD_ALREADY_MAX_EVOLVED, CARD_NOT_ENOUGH_CHANCEVALUE, NOT_ENOUGH_GOLD, NOT_ENOUGH_CRYSTAL, NOT_ENOUGH_ITEM];

    public void ShowSynthesisDialog(UserCardData card)
    {
        if (card.GetSynthesisCount() < 1)
        {
            return;
        }

        var dialog = DialogController.CreateDialog<SynthesisConfirmDialog>();
        dialog.SetOnPositiveClickListener(() =>
        {
            // Both are taken before the request goes out: the old card for the comparison in the
            // result, and the count as it stands at the click.
            var (before, count) = (new Card(card), dialog.GetCount());
            Synthesize(
                [new(card.GetId(), count, card.GetChanceStep())],
                onBooked: () => AfterSingle(SynthesisResultDialog.Chime),
                showResult: () => DialogController.CreateDialog<SynthesisResultDialog>().Show(before, count));
        });
        dialog.Show(card);
    }

    public void ShowDisenchantDialog(UserCardData card)
    {
        var dialog = DialogController.CreateDialog<DisenchantConfirmDialog>();
        // Built inside the listener, so it holds the count chosen at the click and not the one the
        // dialog opened with.
        dialog.SetOnPositiveClickListener(() => Disenchant(
            new([(card, dialog.GetCount())]), onBooked: () => AfterSingle(DisenchantsResultDialog.Chime), title: "札分解完了"));
        dialog.Show(card);
    }

    public void ShowEvolveDialog(UserCardData card)
    {
        if (!card.isEvolve())
        {
            return;
        }

        var dialog = DialogController.CreateDialog<EvolveConfirmDialog>();
        dialog.SetOnPositiveClickListener(() => Evolve(card));
        dialog.Show(card);
    }

    /// <summary>
    /// onBooked runs as soon as the request succeeds, showResult only after the effect and the
    /// refresh.
    /// </summary>
    public void Synthesize(List<UserCardData.IDSList> entries, Action onBooked, Action showResult)
    {
        screen.SetWorking(true);
        UserCardData.Synthesis(entries, () => ShowEffect(onBooked, showResult), Claim(SynthesisRefusals));
    }

    public void Disenchant(Disenchantment what, Action onBooked, string? title = null)
    {
        screen.SetWorking(true);
        // The server must know of a lock that has just been lifted.
        UserCardData.FlushLock(() => UserCardData.Disenchant(what.Entries, Dissolve, Claim(DisenchantRefusals)));

        void Dissolve()
        {
            ShowEffect(onBooked, ShowResult);
            // Rarest is null when no entry has at least one copy. ShowEffect has only scheduled
            // its end, so this animation starts while that delay runs.
            if (what.Rarest is { } card)
            {
                new DissolveShow().Show(screen.Need<View>("HomeLayout"), card);
            }
        }

        void ShowResult()
        {
            var result = DialogController.CreateDialog<DisenchantsResultDialog>();
            if (title is not null)
            {
                result.SetTitle(title);
            }

            result.Show(what);
        }
    }

    private void Evolve(UserCardData card)
    {
        var before = new Card(card);
        screen.SetWorking(true);
        UserCardData.Evolve(
            card.GetId(), () => screen.StartScene("scene/EvolveResult", SceneEvolveResult.MakeIntent(before, card), SceneCardList.REQUEST_EVOLVE), Claim(EvolveRefusals));
    }

    private void AfterSingle(string chime)
    {
        // ShowEffect calls this before it redraws, so the redraw already finds Bulk cleared.
        screen.Bulk?.Clear();
        Sound.PlaySe(chime);
    }

    private void ShowEffect(Action onBooked, Action showResult)
    {
        // A request that was tried again has given the screen back in between.
        screen.SetWorking(true);
        // The callback must come before Redraw, which shows the state it leaves. End is handed to
        // Refresh, so the result waits for the refresh as well as for the delay.
        onBooked();
        screen.Redraw();
        Runnable.Delay(() => screen.Refresh(End), EffectMilliseconds, screen.Object);

        void End()
        {
            screen.SetWorking(false);
            showResult();
        }
    }

    /// <summary>
    /// Gives the screen back first, whatever the error code, so a refusal outside the list does not
    /// leave it working either.
    /// </summary>
    private OnError Claim(int[] refusals) => error =>
    {
        screen.SetWorking(false);
        return ShowExpectedError(error, null, refusals);
    };
}
