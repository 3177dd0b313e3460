/*
 * Turns the card list into the result screen of opened packs, with both the cards and the bonus
 * items read from the intent that opened it. SceneCardList asks Candidates for the cards at each
 * rebuild, and calls Greet after the load that its onResume starts.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using static Quorvel.Game.Widgets.CardListIntents;

namespace Quorvel.Game.Cards;

/// <summary>The cards that have just come out of packs, each as often as it came.</summary>
internal sealed class BoosterResultMode(SceneCardList screen) : CardListMode(screen, TYPE_BOOSTERRESULT)
{
    public override string Title => "ガチャパックリザルト";

    public override string Unit => "枚";

    public override SystemVoiceData.ID? Voice => null;

    public override int Tab => HomeUI.TAB_BOOSTER;

    public override bool PlaysDeckMusic => false;

    public override bool OffersGrowth => false;

    public override bool CountsListedAsSeen => false;

    public override void Greet()
    {
        Sound.PlaySe("sound/se/sej_12");
        if (Screen.GetIntent().Get<List<Item>>(BonusKey, []) is { Count: > 0 } bonus)
        {
            DialogController.CreateDialog<BonusItemBoard>().Show(bonus);
        }
    }

    /// <summary>
    /// Keeps the order and the repeats of the intent's cards: A, B, A gives the entry of A twice.
    /// OfType drops a card for which no entry is found.
    /// </summary>
    public override IEnumerable<UserCardData> Candidates() =>
        Screen.GetIntent().Get<IEnumerable<Card>>(ItemsKey, []).Select(static card => UserCardData.Get(card.GetId())).OfType<UserCardData>();

    /// <summary>Here the order of obtaining is that of the packs.</summary>
    public override IEnumerable<UserCardData> Sort(IEnumerable<UserCardData> cards, CardQuery query) =>
        query.Current.Order.Compare == UserCardData.SortGetTimeDesc ? cards : query.Sort(cards);
}
