using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Cards;

/// <summary>Something that is done to many chosen cards in one request.</summary>
internal abstract class BulkAction
{
    /// <summary>The button of the list's footer that begins the choice.</summary>
    public abstract string StartButton { get; }

    /// <summary>The template of the footer that stands while the player chooses.</summary>
    public abstract string Layout { get; }

    public abstract string RunButton { get; }

    /// <summary>The list shows only the cards that this is about, and all of them begin as chosen.</summary>
    public virtual bool Preselects => false;

    /// <summary>How many copies of a card would be used up.</summary>
    public abstract int CopiesOf(UserCardData card);

    public virtual bool CanRun(List<UserCardData> cards) => cards.Count > 0;

    /// <param name="isBeginning">Nothing has been tapped yet.</param>
    public abstract void ShowTotals(View footer, List<UserCardData> cards, bool isBeginning);

    /// <summary>Asks the player, and on a yes the server.</summary>
    public abstract void Run(CardGrowth growth, List<UserCardData> cards, Action onBooked);
}

internal sealed class BulkSynthesis : BulkAction
{
    public override string StartButton => "Btn_SynthesisMultipleSelect";

    public override string Layout => "deck/ui/SubHeaderSubFooter/UI_SHSF_00056200_SubFooter_Synthesis";

    public override string RunButton => "Btn_SynthesisMultiple";

    public override int CopiesOf(UserCardData card) => card.GetSynthesisCount();

    public override bool CanRun(List<UserCardData> cards) => base.CanRun(cards) && CostOf(cards) <= UserData.GetGold();

    public override void ShowTotals(View footer, List<UserCardData> cards, bool isBeginning)
    {
        var (cost, gold) = (CostOf(cards), UserData.GetGold());
        footer.Need<TextView>("Text_GoldValue").Show(isBeginning ? "0" : $"{Util.NumberString(cost)}/{Util.NumberString(gold)}", isShort: cost > gold);
        footer.Write("Text_TypeValue", cards.Count.ToString());
        footer.Write("Text_SheetsValue", cards.Sum(CopiesOf).ToString());
    }

    public override void Run(CardGrowth growth, List<UserCardData> cards, Action onBooked)
    {
        var entries = cards.ConvertAll(card => new UserCardData.IDSList(card.GetId(), CopiesOf(card), card.GetChanceStep()));
        var dialog = DialogController.CreateDialog<SynthesisesConfirmDialog>();
        dialog.SetOnPositiveClickListener(() =>
            growth.Synthesize(entries, onBooked, () => DialogController.CreateDialog<SynthesisesResultDialog>().Show(entries)));
        dialog.Show(cards);
    }

    private int CostOf(List<UserCardData> cards) => cards.Sum(card => CopiesOf(card) * card.GetSynthesizeGold());
}

internal class BulkDisenchant : BulkAction
{
    public override string StartButton => "Btn_LiquifyMultipleSelect";

    public override string Layout => "deck/ui/SubHeaderSubFooter/UI_SHSF_00057200_SubFooter_Liquify";

    public override string RunButton => "Btn_LiquifyMultiple";

    public override int CopiesOf(UserCardData card) => Disenchantment.SpareCopies(card);

    public override void ShowTotals(View footer, List<UserCardData> cards, bool isBeginning)
    {
        var what = Of(cards);
        var (gold, medals) = (what.YieldOf(ItemIds.ID_GOLD), what.YieldOf(ItemIds.ID_MEDAL));
        footer.Write("Text_GoldValue", Util.NumberString(gold));
        footer.Write("Text_MedalValue", Util.NumberString(medals));
        footer.Write("Text_MarkValue", Util.NumberString(what.Yield.Sum(static item => item.count) - gold - medals));
    }

    public override void Run(CardGrowth growth, List<UserCardData> cards, Action onBooked)
    {
        var what = Of(cards);
        var dialog = CreateConfirmation();
        dialog.Warn(cards);
        dialog.SetOnPositiveClickListener(() => growth.Disenchant(what, onBooked));
        dialog.Show(what);
    }

    protected virtual DisenchantsConfirmDialogBase CreateConfirmation() => DialogController.CreateDialog<DisenchantsConfirmDialog>();

    private Disenchantment Of(List<UserCardData> cards) => new(cards.Select(card => (card, CopiesOf(card))));
}

/// <summary>All copies but one of the cards at the highest chance of their present evolution, locked or not.</summary>
internal sealed class SurplusDisenchant : BulkDisenchant
{
    public override string StartButton => "Btn_LiquifyChanceMaxSelect";

    public override string Layout => "deck/ui/SubHeaderSubFooter/UI_SHSF_00057300_SubFooter_Liquify";

    public override bool Preselects => true;

    public override int CopiesOf(UserCardData card) => card.isChanceMax ? card.count - 1 : 0;

    protected override DisenchantsConfirmDialogBase CreateConfirmation() => DialogController.CreateDialog<DisenchantsMaxConfirmDialog>();
}
