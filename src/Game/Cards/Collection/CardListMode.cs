using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using static Quorvel.Game.Widgets.CardListIntents;

namespace Quorvel.Game.Cards;

/// <summary>What the card list was opened for. This class is plain browsing; the others say how they differ.</summary>
internal class CardListMode(SceneCardList screen, int type)
{
    public virtual string Title => "札一覧";

    /// <summary>What the list says where even the widest filter would leave it empty.</summary>
    public virtual string EmptyText => "あてはまる札がありません。";

    /// <summary>What the header counts: kinds of cards, or cards.</summary>
    public virtual string Unit => "種";

    public virtual SystemVoiceData.ID? Voice => SystemVoiceData.ID.SCENE_CARDLIST;

    public virtual int Tab => HomeUI.TAB_DECK;

    public virtual bool PlaysDeckMusic => true;

    /// <summary>Cards grow here: their tiles begin with their growth showing, and the header shows the gold.</summary>
    public virtual bool IsWorkshop => false;

    /// <summary>A card's details lead on to synthesis, evolution and disenchanting.</summary>
    public virtual bool OffersGrowth => true;

    public virtual bool CountsListedAsSeen => true;

    /// <summary>The tabs on offer; with none the list stays in the category that it was opened on.</summary>
    public virtual IReadOnlyCollection<CardCategory> Categories => Enum.GetValues<CardCategory>();

    /// <summary>The footer's template, and what its buttons do to many cards at once.</summary>
    public virtual (string Layout, BulkAction[] Actions)? Bulk => null;

    /// <summary>The mode whose stored orders these are.</summary>
    public int SortsKeptAs { get; protected set; } = type;

    protected SceneCardList Screen => screen;

    public static CardListMode Of(SceneCardList screen) => screen.GetIntent().Get(TypeKey, TYPE_NORMAL) switch
    {
        TYPE_SYNTHESIS => new SynthesisMode(screen),
        TYPE_DISENCHANT => new DisenchantMode(screen),
        TYPE_EVOLVE => new EvolveMode(screen),
        TYPE_SELECT => new PickMode(screen, TYPE_SELECT),
        TYPE_BOOSTERRESULT => new BoosterResultMode(screen),
        TYPE_HELPER => new HelperMode(screen),
        TYPE_THUMBNAIL => new ThumbnailMode(screen),
        TYPE_BACKGROUND => new BackgroundMode(screen),
        _ => new CardListMode(screen, TYPE_NORMAL),
    };

    /// <summary>Has the last word on how the list begins.</summary>
    public virtual void Prepare(CardQuery query)
    {
    }

    /// <summary>Runs when the list stands for the first time.</summary>
    public virtual void Greet()
    {
    }

    public virtual IEnumerable<UserCardData> Candidates() => UserCardData.All;

    public virtual bool Lists(UserCardData card) => true;

    public virtual IEnumerable<UserCardData> Sort(IEnumerable<UserCardData> cards, CardQuery query) => query.Sort(cards);

    public virtual bool IsMasked(UserCardData card) => false;

    public virtual void Tap(UserCardData card)
    {
    }
}
