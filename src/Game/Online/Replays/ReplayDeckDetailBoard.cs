using Quorvel.Game.Framework;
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

    /// <summary>Appears when all is loaded; the callback hears that the deck is to be copied.</summary>
    public void Show(ReplayUserData user, Action? callback)
    {
        SetOnPositiveClickListener(callback);
        UserCardData.Load(() => FriendDataList.Load(WhileOpen(() =>
        {
            ShowDeck(user.GetDeck());
            if (user.GetUid() == UserData.GetUid())
            {
                ShowWith(new FriendData(UserData.GetPersonalData(), cid: 0, evo: 0, chance: 0, newArrival: false));
            }
            else
            {
                FriendListCore.Search(user.GetUid(), found => WhileOpen(() => ShowWith(found))(), WhileOpen(Close));
            }
        })));
    }

    private static bool IsOwned(UserCardData card) => UserCardData.Get(card.GetId()) is not null;

    private void ShowDeck(ReplayUserData.ReplayDeckData deck)
    {
        var cards = deck.GetCardList().FindAll(static card => !card.IsFixed()).ConvertAll(static card => new UserCardData(card) { isNew = false });
        var owned = cards.Count(IsOwned);
        Need<DeckCardListView>("Scroll View").SetList(cards);
        Need<TextView>("Text_ReproducibilityValue").SetText($"{(int)((owned / (float)FreeSlots * 100) + 0.5f)}%");
        Need<TextView>("Text_ReproducibilityCardValue").SetText($"({owned}/{FreeSlots}）");
    }

    private void ShowWith(FriendData player)
    {
        _profile.SetData(player);
        ShowRelation();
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
        FollowerDataList.Follow(_profile.GetData(), isDone =>
        {
            if (isDone)
            {
                RelationAlerts.Tell("リスペクト", "リスペクトしました");
            }

            Refresh();
        });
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

    private sealed class DeckCardListView(SceneObject obj) : SynthesisItemListView(obj)
    {
        protected override void Decorate(SynthesisItem tile, UserCardData card)
        {
            tile.SetDisableMask(!IsOwned(card));
            tile.SetState(IsOwned(card) ? null : "未所持");
        }
    }
}
