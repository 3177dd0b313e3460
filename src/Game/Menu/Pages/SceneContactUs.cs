using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Menu;

/// <summary>Opens a mail to the support about the subject that the player picks.</summary>
public sealed class SceneContactUs : HomeSceneBase
{
    // An introduction and a heading stand before the subjects.
    private const int FirstSubject = 2;

    private static readonly string[] Subjects =
    [
        "クリスタル購入に関するお問い合わせ",
        "データ連携に関するお問い合わせ",
        "クエストに関するお問い合わせ",
        "フリー戦に関するお問い合わせ",
        "ランク戦に関するお問い合わせ",
    ];

    protected override void onCreate()
    {
        base.onCreate();
        Need<ButtonMenu>("Content").SetOnItemClickListener(static position => Write(Subjects[position - FirstSubject]));
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("お問い合わせ");
        SetCurrentTabButton(HomeUI.TAB_MENU);
    }

    private static void Write(string subject)
    {
        var mail = new MaillerController();
        mail.SetUserID(UserData.GetUid());
        mail.SetUserName(UserData.GetName());
        mail.SetDescription(subject);
        mail.SetSubject(subject);
        mail.send();
    }
}
