/*
 * Takes an id typed by the player and leads to the friend request dialog for it. The button runs
 * Search, which turns away what cannot be asked for before any request dialog opens.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Community;

/// <summary>Finds another player by their id.</summary>
public sealed class SceneCommSearchID : HomeSceneBase
{
    private EditText editSearch = null!;

    protected override void onCreate()
    {
        base.onCreate();
        editSearch = Need<EditText>("InputField_ID");
        var search = Need<ButtonView>("BtnPositive");
        search.SetOnClickListener(_ => Search(editSearch.GetText()));
        editSearch.ConfirmWith(search);
        Write("Text_OwnID", $"{UserData.GetUid()}");
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("フレンド検索");
    }

    /// <summary>
    /// Empty input is passed over in silence. Text that does not parse as an id and the player's
    /// own id each get a message, and only what is left reaches the request dialog.
    /// </summary>
    private static void Search(string text)
    {
        if (text.Length == 0)
        {
            return;
        }

        if (Util.ParseDigits(text) is not { } id)
        {
            Refuse("フレンド検索", "ユーザーIDが正しくありません。\n10桁までの数字で入力してください。");
        }
        else if (id == UserData.GetUid())
        {
            Refuse("フレンド申請", "自分自身をフレンド申請することはできません。");
        }
        else
        {
            FriendConfirmBoard.ShowRequestDialog(id, null);
        }
    }

    /// <summary>
    /// There is nothing to decide, so the confirm action is empty and no second one is given.
    /// </summary>
    private static void Refuse(string title, string message) =>
        DialogController.CreateDialog<ConfirmBoard>().Show(title, message, static () => { }, null);
}
