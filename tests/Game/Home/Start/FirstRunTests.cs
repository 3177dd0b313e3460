/*
 * Leads a new player from the title through consent, download and choice of character to the name
 * and the tutorial board. Each test has its own host with a server and begins before sign-up.
 * Start, GoToSignUp, Choose and GiveName each carry the player one stretch further and rely on the
 * screen the one before has reached. Other tests leave that path: the server is gone, the disk is
 * full, consent is refused, or the player moves to another device.
 */
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Game.Tests.Framework;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Home;

/// <summary>What a new player meets, from an empty data folder on.</summary>
public sealed class FirstRunTests : IDisposable
{
    /// <summary>
    /// Seeing this text means that sign-up is over and the tutorial has begun.
    /// </summary>
    private const string TutorialBoard = "はじまりの札";

    private readonly HeadlessHost _host = new(withServer: true);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_new_player_signs_up_and_is_known_at_the_next_start()
    {
        GoToSignUp();
        Assert.Equal(30, App.TargetFrameRate);
        Choose("BtnCharacter1");
        _host.Click("いいえ");
        _host.WaitFor("キャラクター選択");
        Choose("BtnCharacter2");
        _host.Click("はい");
        _host.WaitFor("お名前");
        // Enter is pressed twice with the field still empty. The keyboard must be given up and the
        // message for a missing name must come.
        _host.Press(Key.Enter);
        _host.Press(Key.Enter);
        Assert.False(TextInput.IsWanted);
        _host.Answer("1文字以上入力してください");
        // The word itself is refused as a name, while the twelve characters below are accepted.
        GiveName("null");
        _host.Answer("使用できない");
        GiveName("一二三四五六七八九十一二");
        _host.WaitFor(TutorialBoard);
        Assert.Equal(("一二三四五六七八九十一二", 2, 6002), (UserData.GetName(), UserData.GetCharacterId(), UserData.GetSkin()));

        _host.Restart();
        Start();
        _host.WaitFor(TutorialBoard);
        Assert.Equal("一二三四五六七八九十一二", UserData.GetName());
    }

    /// <summary>
    /// Each row gives the text to wait for, the name of the moment and what to tap next. The
    /// consent appears twice because closing the terms leads back to it.
    /// </summary>
    [Fact]
    public void Nothing_looks_broken_on_the_way_to_the_name()
    {
        (string Seen, string Moment, string Tap)[] steps =
        [
            ("QUORVEL PROJECT", "company", "CompanyLogo"),
            ("タップしてスタート", "title", "Back"),
            ("ご利用にあたって", "consent", "利用規約を読む"),
            ("閉じる", "terms", "閉じる"),
            ("ご利用にあたって", "consent", "同意する"),
            ("データのダウンロード", "download-question", "ダウンロード"),
            ("キャラクター選択", "sign-up", "BtnCharacter1"),
            ("この仲間と冒険を始めますか？", "sign-up-confirm", "はい"),
            ("お名前", "sign-up-name", "決定"),
        ];
        foreach (var (seen, moment, tap) in steps)
        {
            _host.WaitFor(seen);
            _host.Advance(0.5f);
            _host.Moment(moment);
            _host.Tap(tap);
        }
    }

    [Fact]
    public void Every_step_can_be_tried_again_when_the_server_did_not_answer()
    {
        _host.WaitFor("タップしてスタート");
        _host.Click("CompanyLogo");
        (string Tap, string TryAgain, string Next)[] steps =
        [
            ("Back", "リトライ", "ご利用にあたって"),
            ("利用規約を読む", "OK", "ご利用にあたって"),
            ("同意する", "", "データのダウンロード"),
            ("ダウンロード", "リトライ", "キャラクター選択"),
            ("BtnCharacter1", "", "この仲間と冒険を始めますか？"),
            ("はい", "", "お名前"),
            ("決定", "リトライ", TutorialBoard),
        ];
        foreach (var (tap, tryAgain, next) in steps)
        {
            if (tap == "決定")
            {
                // The name is typed only before the last step, since the field does not exist
                // earlier.
                _host.Type("ミナ");
            }

            Define.SetServer(new("http://127.0.0.1:1"));
            _host.Click(tap);
            if (tryAgain != "")
            {
                _host.WaitFor("サーバーに接続できません");
                // The server has to be reachable again before the retry is tapped, or the same
                // message would come back.
                Define.SetServer(_host.Server.Address);
                _host.Click(tryAgain);
            }

            _host.WaitFor(next);
        }

        Assert.Equal("ミナ", UserData.GetName());
    }

    [Fact]
    public void Nobody_begins_to_play_on_a_full_disk()
    {
        var storage = PlatformServices.Storage;
        PlatformServices.Storage = new FullDisk();
        Start();
        _host.WaitFor("空き容量");
        _host.Advance(0.5f);
        _host.Moment("disk-full");
        // The working storage returns before the retry. The identifier in use must then be the one
        // stored there, not one left over from the failed attempt.
        PlatformServices.Storage = storage;
        _host.Tap("リトライ");
        _host.WaitFor("ご利用にあたって");
        Assert.Equal(UserData.GetUUID(), storage.Read("seed"));
    }

    [Fact]
    public void Consent_can_be_refused_and_is_asked_again()
    {
        _host.WaitFor("QUORVEL PROJECT");
        // The company logo still lies over the title, so a tap on what is behind it is refused
        // with an exception.
        Assert.Throws<InvalidOperationException>(() => _host.Click("Back"));

        Start();
        _host.Answer("ご利用にあたって", "同意しない");
        _host.Advance(0.5f);
        _host.Press(Key.Escape);
        _host.Answer("ゲームを終了します", "BtnNegative");
        _host.Advance(0.5f);
        _host.Click("Back");
        _host.WaitFor("ご利用にあたって");
    }

    [Fact]
    public void The_title_can_be_tapped_within_three_seconds_when_nothing_is_new()
    {
        GoToSignUp();
        _host.Restart();
        // The logo is not tapped here and has to go away by itself within the three seconds.
        // Sign-up was not finished, so consent is asked again.
        _host.Advance(3);
        _host.Click("Back");
        _host.WaitFor("ご利用にあたって");
    }

    [Fact]
    public void A_linked_player_goes_on_at_another_device()
    {
        GoToSignUp();
        Choose("BtnCharacter1");
        _host.Click("はい");
        GiveName("ミナ");
        _host.WaitFor(TutorialBoard);
        SceneBase.StartNewScene("Title");
        _host.WaitFor("タップしてスタート");
        _host.Click("CompanyLogo");
        // This only opens the sign-in. The account is linked in the callback, after SignIn has
        // filled in the form.
        Social.GetSocialId(Social.Platform.FACEBOOK, account => UserData.SetSocialID(2, account!, false, static _ => { }));
        SignIn();
        _host.Advance(0.5f);

        // Deleting the local data stands for the other device. The name can then come back only
        // from the server, through the linked account.
        UserData.DeleteAllData();
        _host.Click("データ引き継ぎ");
        _host.Answer("引き継ぎへ進みますか？", "進む");
        _host.Answer("連携先の選択", "Facebook");
        SignIn();
        _host.Answer("連携しました。");
        _host.Advance(0.5f);
        _host.Click("Back");
        // The save of the open quest has stayed behind on the other device.
        _host.WaitFor("中断されたクエストの記録");
        Assert.Equal("ミナ", UserData.GetName());
    }

    [Fact]
    public void The_support_gets_a_mail_that_tells_the_players_machine()
    {
        var browser = new Browser();
        PlatformServices.Browser = browser;
        _host.WaitFor("タップしてスタート");
        _host.Click("CompanyLogo");
        _host.Advance(0.1f);
        _host.Click("お問い合わせ");
        // Exactly one address may have been opened. It is unescaped so that the text can be
        // compared as the player would read it, with user number 0 before sign-up.
        var mail = Uri.UnescapeDataString(Assert.Single(browser.Opened));
        Assert.StartsWith("mailto:support@quorvel.example?subject=お問い合わせ&body=お問合わせ内容をご記入ください。\n", mail);
        Assert.Contains("\nユーザID : 0\n端末名   : PC", mail);
        Assert.EndsWith("\n__END__\n", mail);
    }

    private void Start()
    {
        _host.WaitFor("タップしてスタート");
        _host.Click("CompanyLogo");
        // A short moment lets the tap on the logo take effect before the title behind it is
        // touched.
        _host.Advance(0.1f);
        _host.Click("Back");
    }

    private void GoToSignUp()
    {
        Start();
        _host.Answer("ご利用にあたって", "同意する");
        _host.Answer("データのダウンロード", "ダウンロード");
        _host.WaitFor("キャラクター選択");
    }

    private void Choose(string character)
    {
        _host.Click(character);
        _host.WaitFor("この仲間と冒険を始めますか？");
    }

    /// <summary>
    /// Linking and taking over both sign in here with the same account, which is how the second
    /// device finds the first one's player.
    /// </summary>
    private void SignIn()
    {
        _host.WaitFor("ログイン");
        _host.Click("EdtName");
        _host.Type("mina");
        _host.Click("EdtPassword");
        _host.Type("gold moon");
        _host.Moment("sign-in");
        _host.Click("ログイン");
    }

    private void GiveName(string name)
    {
        _host.WaitFor("お名前");
        _host.Click("InputField");
        _host.Type(name);
        _host.Click("決定");
    }

    /// <summary>
    /// Reading finds nothing and writing throws, as when a first start meets a disk without space.
    /// </summary>
    private sealed class FullDisk : IProtectedStorage
    {
        public string? Read(string name) => null;

        public void Write(string name, string? secret) => throw new IOException("No space left on device");
    }
}
