using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Online;

/// <summary>The deck of a replay's player, how much of it the viewer owns, and that player's profile of today.</summary>
public sealed class ReplayDeckDetailBoard : CommonDialog
{
    /// <summary>The slots of a deck without its 2s and 7s.</summary>
    private const int FreeSlots = 54;

    private readonly FriendListRow _profile;
    private readonly ButtonView _btnFollow;
    private readonly ButtonView _btnRequest;

    public ReplayDeckDetailBoard() : base("replay/ui/UI_RP_00005000_DeckDetails_ListPanel")
    {
        _profile = Need<FriendListRow>("Profile");
        _btnFollow = Need<ButtonView>("Btn_EntryFav");
        _btnFollow.SetOnClickListener(_ => Follow());
        _btnRequest = Need<ButtonView>("Btn_Request");
        _btnRequest.SetOnClickListener(_ => Request());
    }

    /// <summary>Hears that the relation to the player has changed.</summary>
    public Action? onRefresh { get; set; }

    private int Uid => _profile.GetData().GetUid();

    /// <summary>The viewer's own card of that kind; null when there is none.</summary>
    public static UserCardData? Possession(Card card) => UserCardData.Get(card.GetId());

    /// <summary>Appears when all is loaded; the callback hears that the deck is to be copied.</summary>
    public void Show(ReplayUserData user, Action? callback)
    {
        SetOnPositiveClickListener(callback);
        UserCardData.Load(() => FriendDataList.Load(WhileOpen(() =>
        {
            ShowDeck(user.GetDeck());
            if (user.GetUid() == UserData.GetUid())
            {
                ShowWith(FriendData.WithoutCard(UserData.GetPersonalData()));
            }
            else
            {
                FriendListCore.Search(user.GetUid(), found => WhileOpen(() => ShowWith(found))(), WhileOpen(Close));
            }
        })));
    }

    public void SetUserStatus(FriendData profile)
    {
        _profile.SetData(profile);
        ShowRelation();
    }

    [Vocabulary]
    public void SetLoginTime(int login) => _profile.SetLoginTime(login);

    [Vocabulary]
    public void SetRank(int level) => _profile.SetRank(level);

    [Vocabulary]
    public void SetClass(int cls) => _profile.SetClass(cls);

    private void ShowDeck(ReplayUserData.ReplayDeckData deck)
    {
        var cards = deck.GetCardList().FindAll(static card => !card.IsFixed()).ConvertAll(static card => new ReplayDeckCardData(card) { isNew = false });
        var owned = cards.Count(static card => card.possession);
        Need<DeckCardListView>("Scroll View").SetList([.. cards]);
        Write("Text_ReproducibilityValue", $"{(int)((owned / (float)FreeSlots * 100) + 0.5f)}%");
        Write("Text_ReproducibilityCardValue", $"({owned}/{FreeSlots}）");
    }

    private void ShowWith(FriendData player)
    {
        SetUserStatus(player);
        Show();
    }

    private void ShowRelation()
    {
        _profile.SetFavIcon(FollowerDataList.IsExist(Uid));
        _btnFollow.SetEnabled(!FollowerDataList.IsExist(Uid));
        _btnRequest.SetEnabled(!FriendDataList.IsExist(Uid));
    }

    private void Refresh()
    {
        WhileOpen(ShowRelation)();
        onRefresh?.Invoke();
    }

    private void Follow()
    {
        _btnFollow.SetEnabled(false);
        RelationAlerts.Respect(_profile.GetData(), Refresh);
    }

    private void Request()
    {
        if (Uid == UserData.GetUid())
        {
            RelationAlerts.Tell("フレンド申請", "自分自身はフレンド申請できません。");
            return;
        }

        _btnRequest.SetEnabled(false);
        FriendConfirmBoard.ShowRequestDialog(Uid, Refresh);
    }

    /// <summary>A card of the deck, and whether the viewer has one of its kind.</summary>
    private sealed class ReplayDeckCardData(Card card) : UserCardData(card)
    {
        public bool possession { get; } = Possession(card) is not null;
    }

    private sealed class DeckCardListView(SceneObject obj) : SynthesisItemListView(obj)
    {
        protected override void Decorate(SynthesisItem tile, UserCardData card)
        {
            var isOwned = card is ReplayDeckCardData { possession: true };
            tile.SetDisableMask(!isOwned);
            tile.SetState(isOwned ? null : "未所持");
        }
    }
}
