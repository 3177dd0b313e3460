/*
 * Plays through linking a player's data to a social account and taking it over on another device,
 * by tapping the dialogs as a player would. Link walks from the settings dialog up to the final
 * button and leaves the answer to the test, because it may be a success or a question about
 * overwriting. BecomeAnotherDevice wipes the local data and restarts, so that the same host goes
 * on as a new player. Step handles one dialog at a time and fixes the order of waiting, settling
 * and tapping.
 */
using Quorvel.Engine.Input;
using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Menu;
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Menu;

public sealed class LinkingTests : IDisposable
{
    private readonly PlayerHost _host = new(Career.MidGame);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_link_lets_another_device_take_the_data_over_with_the_password_but_not_with_the_id_alone()
    {
        var player = UserData.GetUid();
        Link();
        Step("linked", "Twitterとの連携が完了しました。", "OK");
        string? publicId = null;
        // The id arrives in a callback, so the host is kept running until done is called.
        _host.Await(done => UserData.GetSocialID((_, id) =>
        {
            publicId = id;
            done();
        }));

        BecomeAnotherDevice();
        // Signs in with the right id but an empty password. The callback stands for success and
        // must not run; the error is then closed with OK.
        UserData.SocialSignin(3, new SocialAccount(publicId!, ""), static () => Assert.Fail("The id alone is taken."));
        _host.Tap("OK");
        _host.Advance(1);
        _host.Restart();
        // After the restart the device still has its own new player, so the refused sign-in
        // changed nothing.
        Assert.NotEqual(player, UserData.GetUid());

        DialogController.ShowDialog<RestoreAccountSelectBoard>();
        _host.Tap("Btn_Twitter");
        SignIn();
        _host.Answer("連携しました。");
        // The uid is compared after a restart, so the data taken over must have been kept and not
        // just shown.
        _host.Restart();
        Assert.Equal(player, UserData.GetUid());
    }

    [Fact]
    public void A_device_that_has_never_played_goes_from_the_title_home_with_all_that_the_player_had()
    {
        // Noted before linking, to be compared once the other device has reached the home screen.
        var before = (UserData.GetUid(), UserData.GetGold(), PlayerHost.Holdings());
        Link();
        _host.Answer("連携が完了しました。");

        _host.RestartOnAnotherDevice();
        // Without a UUID the device counts as one that has never played, and the take-over starts
        // from the title.
        Assert.Null(UserData.GetUUID());
        _host.WaitFor("タップしてスタート");
        _host.Tap("データ引き継ぎ");
        Step("take-over", "以前のデータを", "進む");
        _host.Tap("Btn_Twitter");
        // The sign-in request fails at first and goes through on the retry, so a broken connection
        // must not cost the player the take-over.
        using (var line = new BadLine(_host, "social_signin"))
        {
            SignIn();
            line.MendAndRetry();
            _host.Answer("連携しました。");
        }

        _host.Settle();
        _host.PassTitle();
        _host.WaitForScreen("Home");
        _host.Load();
        Assert.Equal(before, (UserData.GetUid(), UserData.GetGold(), PlayerHost.Holdings()));
    }

    [Fact]
    public void An_account_of_other_data_is_overwritten_only_when_asked_and_can_be_unlinked_again()
    {
        Link();
        _host.Answer("連携が完了しました。");
        BecomeAnotherDevice();
        Link();
        // The account already holds the first player's data, so this link asks before replacing
        // it, and only yes leads on to the success message.
        Step("overwrite", "既に別のデータが連携されています。", "はい");
        _host.Answer("連携が完了しました。");

        _host.Settle();
        DialogController.ShowDialog<SettingAccountCoordinateBoard>();
        _host.Tap("次へ");
        Step("unlink", "このデータはTwitterと連携しています。");
        _host.Answer("連携の内容を確認します。", "次へ");
        Step("unlink-data", "連携を解除します。");
        Step("unlink-sure", "本当に解除しますか？", "解除する");
        _host.Answer("Twitterとの連携を解除しました。");
        _host.Await(static done => UserData.GetSocialID((type, _) =>
        {
            // Type 0 is what comes back once no account is linked.
            Assert.Equal(0, type);
            done();
        }));
    }

    [Fact]
    public void An_overwrite_that_comes_too_late_is_not_reported_as_a_link()
    {
        Link();
        _host.Answer("連携が完了しました。");
        BecomeAnotherDevice();
        Link();
        _host.WaitFor("既に別のデータが連携されています。");
        // The question is left open for an hour before it is answered, which is too late for the
        // overwrite to be accepted.
        _host.Sleep(TimeSpan.FromHours(1));
        _host.Tap("はい");
        _host.Advance(2);
        _host.Moment("overwrite-refused");
        // The refusal's wording is left open. What counts is that no success is claimed and that
        // the player can close the message.
        Assert.False(_host.Sees("連携が完了しました。"));
        Assert.True(_host.CanTouch("OK"));
    }

    private void BecomeAnotherDevice()
    {
        // The host settles before the data is deleted, so that nothing still under way runs into
        // the wipe.
        _host.Settle();
        UserData.DeleteAllData();
        _host.Restart();
    }

    private void Link()
    {
        DialogController.ShowDialog<SettingAccountCoordinateBoard>();
        Step("link", "SNSアカウントと連携しておくと");
        Step("link-choice", "連携先の選択", "Btn_Twitter");
        Step("link-chosen", "Twitterアカウントと連携します。");
        Step("link-access", "Twitterにログインして");
        SignIn();
        // The dialog must show the uid and name of the player now on the device, which after a
        // change of device is the new one.
        Step("link-data", $"{UserData.GetUid()}\nユイ\n", "連携する");
    }

    private void SignIn()
    {
        _host.Tap("ログイン");
        // The first tap sends an empty form and is answered with a request for the account name;
        // only then are the fields filled in.
        _host.Answer("アカウント名を入力してください。");
        _host.Tap("EdtName");
        _host.Type("mina");
        // Tab moves from the name to the password, so the second text goes into the next field.
        _host.Press(Key.Tab);
        _host.Type("gold moon");
        _host.Tap("ログイン");
    }

    private void Step(string moment, string text, string button = "次へ")
    {
        // The text is awaited before anything is tapped, since several dialogs share the same
        // button label and an early tap could hit the one before. The tap comes last because it
        // leaves the dialog that the moment is meant to show.
        _host.WaitFor(text);
        _host.Settle();
        _host.Moment(moment);
        _host.Tap(button);
    }
}
