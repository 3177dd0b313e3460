using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>The questions and notices around changes of friendship and respect.</summary>
internal static class RelationAlerts
{
    private const string Close = "閉じる";

    public static string FriendCount => $"フレンド数：{FriendDataList.DispCount}/{FriendDataList.Limit}";

    public static void Tell(string title, string message) => DialogController.ShowAlert(title, message).SetPositiveButton(Close, null);

    /// <summary>Tells what has come of asking for a friendship or accepting one.</summary>
    public static void TellRequest(int uid) => Tell("フレンド", FriendDataList.IsFriend(uid) ? "承認しました。" : "フレンド申請しました。");

    public static void Ask(string title, string message, string yes, Action onYes)
    {
        var alert = DialogController.ShowAlert(title, message);
        alert.SetPositiveButton(yes, onYes);
        alert.SetNegativeButton(Close, null);
    }

    /// <summary>Tells of a success, and calls back after a refusal too.</summary>
    public static void Respect(FriendData player, Action then, string notice = "リスペクトしました") => FollowerDataList.Follow(player, isDone =>
    {
        if (isDone)
        {
            Tell("リスペクト", notice);
        }

        then();
    });

    public static void AskToReject(int uid, Action onRejected) =>
        Ask("フレンド拒否", $"このユーザーの\n申請依頼を拒否しますか？\n\n{FriendCount}", "拒否", () => FriendDataList.Refuse(uid, onRejected));

    /// <summary>Fills the counters of friends and respected players that a board has.</summary>
    public static void ShowCounters(View board)
    {
        board.Write("Text_FriendCurrentValue", $"{FriendDataList.DispCount}");
        board.Write("Text_FriendAvailableValue", $"{FriendDataList.Limit}");
        board.Write("Text_RespectCurrentValue", $"{FollowerDataList.Count}");
        board.Write("Text_RespectAvailableValue", $"{FollowerDataList.Limit}");
    }
}
