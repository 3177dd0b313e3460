/*
 * Shows the player's profile and passes most of its buttons on to listeners that the opener sets.
 * The constructor wires the buttons and loads the user data; Fill then writes the texts and starts
 * further loads, each of which writes its own part when it arrives. HandOver and the helper's
 * listener both end in Answer, while editing the name and copying the id are handled here.
 * PlayerIcons looks after the avatar and the lent card.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Home;

/// <summary>The player's own profile. Name and avatar are changed here; for the rest its buttons hand over to the opener.</summary>
public sealed class SettingProfileBoard : CommonDialog
{
    private readonly PlayerIcons _icons;

    public SettingProfileBoard() : base("profile/ui/UI_Prof_00001000_ProfileBoard")
    {
        _icons = new(Need<View>("Player"), Need<View>("Helper"));
        Need<ButtonView>("Btn_Edit_UserName").SetOnClickListener(_ => EditName());
        Need<ButtonView>("Btn_Copy_UserID").SetOnClickListener(_ =>
        {
            // Copies the text that the label shows, which Fill writes from the player's id.
            ClipboardCtrl.ClipboardString = Need<TextView>("Text_UserID").GetText();
            Need<View>("Copied").Play("On");
        });

        // Until the opener says where they lead, these only close the board.
        SetOnTitleSelectClickListener(null);
        SetOnHelperSelectClickListener(null);
        SetOnDeckSelectClickListener(null);
        SetOnFriendListClickListener(null);
        SetOnFollowListClickListener(null);
        SetOnNotificationClickListener(null);
        SetOnReplayListClickListener(null);
        SetOnConventionHistoryClickListener(null);
        UserData.Load(WhileOpen(Fill));
    }

    public void SetOnTitleSelectClickListener(Action? listener) => HandOver(Need<ButtonView>("Btn_Edit_2ndName"), listener);

    /// <summary>
    /// The helper's button belongs to PlayerIcons, so the listener goes through it and not through
    /// HandOver.
    /// </summary>
    public void SetOnHelperSelectClickListener(Action? listener) => _icons.SetOnHelperClickListener(() => Answer(listener));

    public void SetOnDeckSelectClickListener(Action? listener) => HandOver(ListButton("DeckSheets"), listener);

    public void SetOnFriendListClickListener(Action? listener) => HandOver(ListButton("FriendSheets"), listener);

    public void SetOnFollowListClickListener(Action? listener) => HandOver(ListButton("RespectSheets"), listener);

    public void SetOnNotificationClickListener(Action? listener) => HandOver(Need<ButtonView>("Btn_Notification"), listener);

    public void SetOnReplayListClickListener(Action? listener) => HandOver(Need<ButtonView>("Btn_Replay"), listener);

    public void SetOnConventionHistoryClickListener(Action? listener) => HandOver(Need<ButtonView>("Btn_ConventionHistory"), listener);

    /// <summary>
    /// The three sheets each have a button of the same name, so the search has to start at the
    /// sheet and not at the board.
    /// </summary>
    private ButtonView ListButton(string sheets) => Need<View>(sheets).Need<ButtonView>("Btn_List");

    private void HandOver(ButtonView button, Action? listener) => button.SetOnClickListener(_ => Answer(listener));

    /// <summary>
    /// Runs once the user data is there; name, level and experience are read from it without a
    /// further load.
    /// </summary>
    private void Fill()
    {
        var exp = UserData.GetExp();
        Write("Text_UserName", UserData.GetName());
        Write("Text_2ndName", UserData.GetTitle());
        Write("Text_UserID", $"{UserData.GetUid()}");
        Write("Text_LevelValue", $"{UserData.GetLv()}");
        Write("Text_ExpPointValue", Util.NumberString(exp));
        // Experience still missing for the next level: with 500 needed and 420 reached it shows
        // 80. The lower bound of 0 keeps a negative number away when the next threshold is not
        // above the present experience.
        Write("Text_ExpNextValue", Util.NumberString(Math.Max(UserLevelData.GetNextLvExp(exp) - exp, 0)));
        Need<ImageView>("ExpBar").SetFillAmount(UserLevelData.GetExpRatio(exp));

        FriendDataList.Load(WhileOpen(() => Write("Text_FriendSheetsValue", $"{FriendDataList.DispCount}/{FriendDataList.Limit}")));
        FollowerDataList.Load(WhileOpen(() => Write("Text_RespectSheetsValue", $"{FollowerDataList.Count}/{FollowerDataList.Limit}")));
        // The limit of decks comes from the row of the player's level, so that level must have a
        // row in UserLevelData.
        DeckData.Load(WhileOpen(() => Write("Text_DeckSheetsValue", $"{DeckData.Count()}/{UserLevelData.Get(UserData.GetLv())!.deck}")));
        // Passed without WhileOpen because Refresh itself checks whether its widgets still exist.
        UserCardData.Load(_icons.Refresh);
        var rank = Need<RankMatchListRow>("Rank");
        var record = UserBattleData.GetFromKind(UserData.BATTLE_RANK);
        // A player without a record for ranked battles sees no row at all.
        rank.SetVisible(record is not null);
        if (record is not null)
        {
            rank.SetData(record);
        }
    }

    private void EditName()
    {
        var board = DialogController.CreateDialog<SettingNameEditBoard>();
        board.SetUserName(UserData.GetName());
        // SettingNameEditBoard calls this from the callback of SetUserName, so the name is read
        // back from UserData and not taken from the text box.
        board.SetOnPositiveClickListener(WhileOpen(() => Write("Text_UserName", UserData.GetName())));
        board.Show();
    }
}
