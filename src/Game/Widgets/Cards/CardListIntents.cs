using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using static Quorvel.Game.Framework.SceneBase;

namespace Quorvel.Game.Widgets;

/// <summary>How other screens open the card list, and what it answers.</summary>
public static class CardListIntents
{
    public const string Scene = "scene/CardList";

    public const int TYPE_NORMAL = 1;
    public const int TYPE_SYNTHESIS = 2;
    public const int TYPE_DISENCHANT = 3;
    public const int TYPE_EVOLVE = 4;
    public const int TYPE_SELECT = 5;
    public const int TYPE_BOOSTERRESULT = 6;
    public const int TYPE_HELPER = 7;
    public const int TYPE_THUMBNAIL = 8;
    public const int TYPE_BACKGROUND = 9;

    public const int PROC_DEFAULT = -1;
    public const int PROC_BACKGROUND = 1;

    public const string TypeKey = "type";
    public const string FilterKey = "filter";
    public const string ItemsKey = "getItems";
    public const string BonusKey = "getBonus";
    public const string HelperKey = "Helper";
    public const string ProcKey = "proc";
    public const string DeckKey = "DeckID";
    public const string DirectKey = "DirectProc";
    public const string DirectCardKey = "ProcCard";
    public const string PickedKey = "card";

    public static Intent Make(int type) => new Intent().Set(TypeKey, type);

    public static Intent MakeSynthesisIntent(UserCardData data) => MakeDirect(TYPE_SYNTHESIS, data);

    public static Intent MakeEvolveIntent(UserCardData data) => MakeDirect(TYPE_EVOLVE, data);

    public static Intent MakeDisenchantIntent(UserCardData data) => MakeDirect(TYPE_DISENCHANT, data);

    /// <summary>The cards just obtained, in this order, and the items that came with them.</summary>
    public static Intent MakeBoosterResultIntent(List<BuyCard> cards, List<Item> bonus) =>
        Make(TYPE_BOOSTERRESULT).Set(ItemsKey, cards).Set(BonusKey, bonus);

    /// <summary>The choice of the card to lend. The list saves it by itself and then answers OK.</summary>
    public static Intent MakeHelperIntent() => Make(TYPE_HELPER)
        .Set(FilterKey, new CardFilter(CardFilter.TYPE_CREATURE))
        .Set(HelperKey, UserCardData.Get(UserData.GetHelper()));

    /// <summary>The choice of the card that stands for a deck; see <see cref="PickedCard"/>.</summary>
    public static Intent MakeThumbnailIntent(int deckId) => Make(TYPE_THUMBNAIL).Set(DeckKey, deckId);

    /// <summary>The choice of the summon on the home screen; see <see cref="PickedCard"/>.</summary>
    public static Intent MakeBackgroundIntent() =>
        Make(TYPE_BACKGROUND).Set(FilterKey, new CardFilter(CardFilter.TYPE_SUMMON)).Set(ProcKey, PROC_BACKGROUND);

    /// <summary>The card in the list's result; null when the player went back.</summary>
    public static UserCardData? PickedCard(Intent? result) => result?.Get<UserCardData?>(PickedKey, null);

    private static Intent MakeDirect(int type, UserCardData card) => Make(type).Set(DirectKey, true).Set(DirectCardKey, card);
}
