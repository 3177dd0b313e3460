/*
 * Leads the player from choosing an account, over a confirmation, to the access board, which signs
 * in and opens the check of the contents. Accepting there sends the link to the server, and
 * success opens the result board. GoOnTo joins most steps. The access board also serves the
 * unlinking chain, which switches its mode before showing it.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Menu;

// The way to a link, in the order in which the player meets its boards.

public sealed class SettingAccountSelectBoard : AccountSelectBoardBase
{
    protected override void onChosen() => GoOnTo<SettingAccountSelectedConfirmBoard>();
}

public sealed class SettingAccountSelectedConfirmBoard : SettingAccountBoardBase
{
    public SettingAccountSelectedConfirmBoard() : base("menu/ui/UI_Menu_00053000_AccountCoordinate_SelectedCheck") =>
        SetOnPositiveClickListener(GoOnTo<SettingAccountAccessBoard>);
}

/// <summary>Announces the step to the network. Only linking needs a sign-in there.</summary>
public sealed class SettingAccountAccessBoard : SettingAccountBoardBase
{
    /// <summary>
    /// Starts in linking mode, so a chain that reaches the board through GoOnTo needs no call of
    /// SetMode.
    /// </summary>
    public SettingAccountAccessBoard() : base("menu/ui/UI_Menu_00054000_AccountCoordinate_Access") => SetMode(true);

    /// <summary>True for linking, false for unlinking.</summary>
    public bool regist { get; private set; }

    /// <summary>
    /// Sets the flag, the message and the button's action together, so that they cannot disagree.
    /// Linking moves on only from the callback of SignIn; unlinking goes straight to its own check.
    /// </summary>
    public void SetMode(bool mode)
    {
        regist = mode;
        SetMessage(regist ? "<N>にログインして、\nアカウントを確認します。" : "<N>との連携の内容を確認します。");
        SetOnPositiveClickListener(
            regist ? () => SignIn(_ => GoOnTo<SettingAccountContentsConfirmBoard>()) : GoOnTo<SettingAccountCancelContentsConfirmBoard>);
    }
}

public sealed class SettingAccountContentsConfirmBoard : SettingAccountDataBoardBase
{
    public SettingAccountContentsConfirmBoard() : base("menu/ui/UI_Menu_00055000_AccountCoordinate_ContentsCheck") =>
        SetOnPositiveClickListener(() => Link(force: false, AskToOverwrite));

    /// <summary>
    /// Runs at most twice: first without force, and after a refusal again with force if the player
    /// agrees. What a refusal leads to is up to the caller.
    /// </summary>
    private void Link(bool force, Action onRefused) => UserData.SetSocialID(ConvSocialCode(), account!, force, isLinked =>
    {
        if (isLinked)
        {
            GoOnTo<SettingAccountContentsResultBoard>();
        }
        else
        {
            onRefused();
        }
    });

    private void AskToOverwrite()
    {
        var question = DialogController.ShowDialog<AlertDialog>();
        question.SetTitle("データ連携");
        question.SetMessage(
            "連携しようとしているアカウントには既に別のデータが連携されています。\n連携済みのデータを削除し現在のデータで新たに連携を行ってよろしいですか？\n（過去のデータは失われます）");
        // A refusal of the forced attempt only shows an alert; passing AskToOverwrite here would
        // ask the same question again and again.
        question.SetPositiveButton("はい", () => Link(force: true, static () => ShowAlert("連携できませんでした。\n最初からやり直してください。")));
        question.SetNegativeButton("キャンセル", null);
    }
}

public sealed class SettingAccountContentsResultBoard() : SettingAccountBoardBase("menu/ui/UI_Menu_00056000_AccountCoordinate_ContentsChecked");
