/*
 * Holds the modes in which cards are synthesised, disenchanted or evolved. Each says which cards
 * it lists and masks, and its Tap opens the matching dialog of the screen's CardGrowth. Greet can
 * tap a card named in the opening intent, after the lecture where a mode has one. DisenchantMode
 * also depends on the running bulk choice: its list and empty text change with
 * BulkSelection.Current.
 */
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using static Quorvel.Game.Widgets.CardListIntents;

namespace Quorvel.Game.Cards;

/// <summary>A mode in which a tap works on the card. It may be opened on one card, which then counts as tapped.</summary>
internal abstract class WorkshopMode(SceneCardList screen, int type) : CardListMode(screen, type)
{
    public override bool IsWorkshop => true;

    protected virtual int? Lecture => null;

    public override void Greet()
    {
        if (Lecture is { } lecture)
        {
            Tutorial.Trigger(lecture, _ => TapGivenCard());
        }
        else
        {
            TapGivenCard();
        }
    }

    private void TapGivenCard()
    {
        var intent = Screen.GetIntent();
        // Needs the flag, a card in the intent and an entry for it in the collection; if one is
        // missing, the list just stands open. Tap is called directly, past the screen's
        // onItemClick.
        if (intent.Get(DirectKey, false) && intent.Get<Card?>(DirectCardKey, null) is { } given && UserCardData.Get(given.GetId()) is { } card)
        {
            Tap(card);
        }
    }
}

internal sealed class SynthesisMode(SceneCardList screen) : WorkshopMode(screen, TYPE_SYNTHESIS)
{
    public override string Title => "札合成";

    /// <summary>
    /// One unfixed card below the highest chance is enough for the second text, which asks for more
    /// copies.
    /// </summary>
    public override string EmptyText => Candidates().All(static card => card.isChanceMax || card.IsFixed())
        ? "合成できる札がありません。\nどの札も、チャンスがMAXです。"
        : "合成できる札がありません。\n同じ札を2枚以上集めましょう。";

    public override SystemVoiceData.ID? Voice => SystemVoiceData.ID.SCENE_SYNTHESIS;

    /// <summary>
    /// Each read makes new actions, and BulkSelection finds its footers by the action object, so
    /// the screen reads this once and keeps the result.
    /// </summary>
    public override (string, BulkAction[])? Bulk =>
        ("deck/ui/SubHeaderSubFooter/UI_SHSF_00056100_SubFooter_Synthesis", [new BulkSynthesis()]);

    protected override int? Lecture => TutorialData.ID_CARD_SYNTHESIS;

    public override bool Lists(UserCardData card) => card.GetSynthesisCount() >= 1;

    public override bool IsMasked(UserCardData card) => card.count == 1;

    public override void Tap(UserCardData card) => Screen.Growth.ShowSynthesisDialog(card);
}

internal sealed class DisenchantMode(SceneCardList screen) : WorkshopMode(screen, TYPE_DISENCHANT)
{
    public override string Title => "札分解";

    public override string EmptyText => Screen.Bulk?.Current is SurplusDisenchant
        ? "余っている札はありません。\n対象は、チャンスがMAXの札です。"
        : "分解できる札がありません。\nデッキの札とロックした札は残ります。";

    public override SystemVoiceData.ID? Voice => null;

    public override (string, BulkAction[])? Bulk =>
        ("deck/ui/SubHeaderSubFooter/UI_SHSF_00057100_SubFooter_Liquify", [new BulkDisenchant(), new SurplusDisenchant()]);

    /// <summary>
    /// Usually a locked card is out, and a single copy is listed only if no deck uses it: 1 copy in
    /// a deck is out, 2 are in. For the surplus choice locks and decks do not count: 3 copies at
    /// the highest chance give 2 to spare and are in, 1 copy gives 0 and is out.
    /// </summary>
    public override bool Lists(UserCardData card) => Screen.Bulk?.Current is SurplusDisenchant surplus
        ? surplus.CopiesOf(card) >= 1
        : !card.isLock && (card.count >= 2 || !(DeckData.IsUse(card.GetId()) || DefaultDeckData.IsDefault(card)));

    public override void Tap(UserCardData card) => Screen.Growth.ShowDisenchantDialog(card);
}

internal sealed class EvolveMode(SceneCardList screen) : WorkshopMode(screen, TYPE_EVOLVE)
{
    public override string Title => "札覚醒";

    public override string EmptyText => Candidates().Any(static card => card.evoLv > 0)
        ? "覚醒できる札は、すべて\n最後まで覚醒しています。"
        : "覚醒できる札がありません。\nレアな札の多くは覚醒できます。";

    public override SystemVoiceData.ID? Voice => SystemVoiceData.ID.SCENE_EVOLVE;

    public override IReadOnlyCollection<CardCategory> Categories => [CardCategory.All, CardCategory.High, CardCategory.Summon];

    protected override int? Lecture => TutorialData.ID_CARD_EVOLVE;

    /// <summary>
    /// Runs after the stored orders are loaded, so the list opens in this order whatever the player
    /// chose last.
    /// </summary>
    public override void Prepare(CardQuery query) => query.Creatures.SortCode = CardChoices.SORT_CANEVOLVE;

    public override bool Lists(UserCardData card) => card.isEvolve();

    /// <summary>
    /// Such a card can evolve but not with the items at hand, so it stays listed and is greyed out.
    /// </summary>
    public override bool IsMasked(UserCardData card) => !card.CanEvolveWithItem();

    public override void Tap(UserCardData card) => Screen.Growth.ShowEvolveDialog(card);
}
