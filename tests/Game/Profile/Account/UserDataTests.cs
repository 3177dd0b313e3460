/*
 * Checks that a player's data survives reloads, restarts, failed writes and a change of account or
 * device, and that the client books what the server does. Await runs a call until its callback
 * comes, ChangePlayer alters the server's side behind the client's back, and RequestsDuring
 * collects what is sent meanwhile. Where a test must know what was really stored, it clears the
 * cache or restarts before it reads again, because the static user classes would otherwise answer
 * from memory.
 */
using Quorvel.Engine;
using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Server.Items;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Profile;

public sealed class UserDataTests : IDisposable
{
    /// <summary>
    /// xUnit builds the class anew for each test, so each one starts with a host of its own.
    /// </summary>
    private readonly PlayerHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_lock_that_is_not_sent_yet_outlives_a_reload_of_the_cards()
    {
        _host.Load();
        // The lock is not flushed, so the cards that the next Load brings do not have it; the
        // waiting change must be laid over them.
        UserCardData.GetAt(3).Lock(true);
        _host.Load();
        Assert.True(UserCardData.GetAt(3).isLock);
        _host.AssertAgrees();
    }

    [Fact]
    public void A_full_disk_is_told_once_and_holds_nothing_up()
    {
        // A folder that sits where the temporary file should go makes the write fail, as a full
        // disk would.
        foreach (var file in (string[])["option", "mission", "quest"])
        {
            Directory.CreateDirectory($"{App.DataFolder}/{file}.tmp");
        }

        // Counts the callbacks, which must come even when nothing could be written; a caller that
        // waits for one would hang otherwise.
        var saved = 0;
        UserApplicationData.SetOptions("CardList", "sortDefault", "4");
        UserApplicationData.Save(() => saved++);
        UserMissionProgress.ForwardMission(MissionEvent.FUNC_BATTLE_POKER_BUFF, UserMissionProgress.BATTLE_MOB);
        UserData.AsyncSaveLocalData("quest", "{}");
        _host.Advance(1.5f);
        _host.Moment("full-disk");
        _host.Answer("記録をファイルに保存できませんでした。");
        UserApplicationData.Save(() => saved++);
        _host.Advance(1);
        // Both saves called back. The four warnings match the failed writes: option, mission and
        // quest, then option again. The last one opened no second dialog.
        Assert.Equal((2, 4, false), (saved, _host.Warnings.Count, DialogController.IsShow()));
    }

    [Fact]
    public void Everything_outlives_a_restart_of_client_and_server()
    {
        _host.Load();
        var deck = Assert.Single(DeckData.GetDeckList());
        Assert.Equal(62, deck.card.Count(static card => card.GetId() != 0));

        var options = UserOptionData.GetOptions();
        // The leading zero would be lost if the password were handled as a number anywhere on the
        // way.
        UserOptionData.SetOptions(options with { volumeBgm = 3, password = "0123" });
        _host.Await(UserOptionData.Save);
        // A name that reads like a JSON literal must still come back as text.
        _host.Await(done => UserData.SetUserName("true", done));
        _host.Await(done => UserData.SetTitles([4002], done));
        _host.Await(done => DeckData.CreateDeck(DeckData.GetFreeDeckId(), deck.id, done));
        UserCardData.GetAt(3).Lock(true);
        _host.Await(UserCardData.FlushLock);
        // Reset forgets the options in memory before each save, so the second save must keep what
        // the first one wrote. The check for "44" below joins the two values and fails if either
        // is gone.
        foreach (var screen in (string[])["CardList", "DeckList"])
        {
            UserApplicationData.Reset();
            UserApplicationData.SetOptions(screen, "sortDefault", "4");
            UserApplicationData.Save();
        }

        UserMissionProgress.ForwardMission(MissionEvent.FUNC_BATTLE_POKER_BUFF, UserMissionProgress.BATTLE_MOB);
        // Leaves time for the recorded mission event to reach the disk before the restart.
        _host.Advance(1.1f);
        var (uid, holdings) = (UserData.GetUid(), PlayerHost.Holdings());

        _host.Restart();
        Assert.Equal((uid, "true", 4002), (UserData.GetUid(), UserData.GetName(), UserData.GetTitles()[0]));
        Assert.Equal(options with { volumeBgm = 3, password = "0123" }, UserOptionData.GetOptions());
        _host.Load();
        Assert.Equal(holdings, PlayerHost.Holdings());
        Assert.Equal(2, DeckData.Count());
        // The copy went into the free place, so it is the second deck; its cards must match in
        // order as well.
        Assert.Equal(deck.card.Select(static card => card.GetId()), DeckData.GetDeckAt(1).card.Select(static card => card.GetId()));
        Assert.Equal("44", UserApplicationData.GetOptions("CardList", "sortDefault") + UserApplicationData.GetOptions("DeckList", "sortDefault"));

        // The mission counts what was recorded before the restart.
        _host.Await(UserMissionProgress.SendMissionProgress);
        // Once the progress is sent its file must go, or the same events could be counted again.
        Assert.False(File.Exists(App.DataFolder + "/mission"));
    }

    [Fact]
    public void A_second_account_on_the_same_machine_sees_nothing_of_the_first()
    {
        _host.Load();
        _host.Await(done => UserData.SetUserName("ヨル", done));
        UserApplicationData.SetOptions("badge", "time5", "100");
        UserApplicationData.Save();
        // This event is recorded but not sent, so it would show up as a request at the end if it
        // passed to the next account.
        UserMissionProgress.ForwardMission(MissionEvent.FUNC_BATTLE_JOKER_TIME, UserMissionProgress.BATTLE_MOB);
        UserData.SetEtcData("options", new JSONClass());
        UserItemData.Add(new(3001, 7));
        var first = UserData.GetUid();

        UserData.DeleteAllData();
        // Deleting the data removes the account from the device, so signing up makes a new player
        // with the name "ユイ" and not the "ヨル" set above.
        _host.SignUp();
        Assert.NotEqual(first, UserData.GetUid());
        Assert.Equal("ユイ", UserData.GetName());
        Assert.Equal((0, 0), (UserCardData.GetCount(), UserItemData.GetCount()));
        Assert.Null(UserApplicationData.GetOptions("badge", "time5"));
        // Nothing of the first one's may be sent in the second one's name.
        Assert.Empty(_host.RequestsDuring(() =>
        {
            _host.Await(UserMissionProgress.SendMissionProgress);
            _host.Await(UserOptionData.Save);
        }));
    }

    [Fact]
    public void A_value_that_changes_on_its_way_is_sent_again()
    {
        var options = UserOptionData.GetOptions();
        UserOptionData.SetOptions(options with { volumeSe = 1 });
        // The value changes to 9 while the request with 1 is under way. Save must notice this and
        // send once more before it calls back, which makes two requests.
        Assert.Equal(2, _host.RequestsDuring(() => _host.Await(done =>
        {
            UserOptionData.Save(done);
            UserOptionData.SetOptions(options with { volumeSe = 9 });
        })).Count);

        // Without this the check could pass on the value in memory and say nothing about the
        // server.
        UserData.ClearCache();
        _host.Await(UserOptionData.Load);
        Assert.Equal(options with { volumeSe = 9 }, UserOptionData.GetOptions());
    }

    [Fact]
    public void A_linked_account_brings_the_player_to_another_device()
    {
        var player = UserData.GetUid();
        var linked = false;
        // The callback brings the result, which is kept for the check; done only ends the wait.
        _host.Await(done => UserData.SetSocialID(2, SignIn("yoru", "gold moon")!, false, result =>
        {
            linked = result;
            done();
        }));
        Assert.True(linked);

        UserData.DeleteAllData();
        _host.SignUp();
        Assert.NotEqual(player, UserData.GetUid());
        Assert.Null(SignIn("yoru", "wrong"));
        _host.Await(done => UserData.SocialSignin(2, SignIn("yoru", "gold moon")!, done));
        // After the social sign-in, this goes on with the linked player instead of making a third
        // one.
        _host.SignUp();
        Assert.Equal(player, UserData.GetUid());
    }

    [Fact]
    public void The_device_id_moves_from_its_old_file_into_protected_storage()
    {
        var (id, player) = (UserData.GetUUID(), UserData.GetUid());
        // Takes the id out of protected storage and leaves it in the plain file alone, with a line
        // end that must not become part of it.
        PlatformServices.Storage.Write("seed", null);
        File.WriteAllText(App.DataFolder + "/seed", id + "\n");

        _host.Restart();
        Assert.Equal((id, player), (UserData.GetUUID(), UserData.GetUid()));
        Assert.Equal(id, PlatformServices.Storage.Read("seed"));
        // The old file may go only after the id is stored; the same uid above shows that the
        // player was not lost in between.
        Assert.False(File.Exists(App.DataFolder + "/seed"));
    }

    [Fact]
    public void Stamina_rises_by_itself()
    {
        // The numbers fit one point every 300 seconds: with 301 left two points are missing, and a
        // second later, with 300 left, only one.
        _host.ChangePlayer(static scope => scope.Player.Stamina.FullAt = scope.Now + 301);
        UserData.ClearCache();
        _host.Await(UserData.Load);
        Assert.Equal(UserData.GetStaminaMax() - 2, UserData.GetStamina());
        _host.Advance(1);
        Assert.Equal(UserData.GetStaminaMax() - 1, UserData.GetStamina());
    }

    [Fact]
    public void The_login_bonus_is_asked_for_once_in_each_part_of_the_day()
    {
        Assert.Single(_host.RequestsDuring(Ask));
        Assert.Empty(_host.RequestsDuring(Ask));
        // From 10:00 to noon.
        _host.Sleep(TimeSpan.FromMinutes(119));
        Assert.Empty(_host.RequestsDuring(Ask));
        _host.Sleep(TimeSpan.FromMinutes(1));
        Assert.Single(_host.RequestsDuring(Ask));

        void Ask() => _host.Await(UserData.GetLoginBonus);
    }

    [Fact]
    public void Marks_show_until_the_player_has_looked()
    {
        _host.Await(UserData.GetLoginBonus);
        Send();
        Assert.True(UserBadgeData.isShow(UserBadgeData.HOME_PRESENT));
        Assert.True(UserBadgeData.drop(UserBadgeData.HOME_PRESENT));
        // What the player has looked at is kept on the device, so it must be saved to outlive the
        // restart.
        UserApplicationData.Save();

        _host.Restart();
        _host.Await(UserBadgeData.Load);
        // The server still reports the badge, but it does not show, because the saved look covers
        // it.
        Assert.Equal(UserBadgeData.HOME_PRESENT, UserBadgeData.get(UserBadgeData.HOME_PRESENT)?.id);
        Assert.False(UserBadgeData.isShow(UserBadgeData.HOME_PRESENT));
        // Time moves on so that the next present is newer than the look; only then does the mark
        // return.
        _host.Advance(1);
        Send();
        Assert.True(UserBadgeData.isShow(UserBadgeData.HOME_PRESENT));

        void Send()
        {
            _host.ChangePlayer(static scope => scope.Send("贈り物", new Server.Item(ItemIds.ID_GOLD, 1)));
            // Drops the badges in memory so that Load asks the server about the new present.
            UserBadgeData.ClearCache();
            _host.Await(UserBadgeData.Load);
        }
    }

    [Fact]
    public void Packs_and_cards_taken_from_the_present_box_are_booked_as_the_server_does()
    {
        _host.Load();
        var card = UserCardData.GetAt(0);
        // Copies are read before the present is taken, while the card object itself is kept: the
        // booking must reach this same instance.
        var (gold, copies) = (UserData.GetGold(), card.count);
        _host.ChangePlayer(scope => scope.Send("包み", new(501, 3), new(card.GetId(), 3), new(ItemIds.ID_GOLD, 600)));
        _host.Await(UserPresentBoxData.Load);
        Assert.Equal(3, UserPresentBoxData.GetAt(0).innerItem.Count);

        _host.Await(done => UserPresentBoxData.GetItem(UserPresentBoxData.GetAt(0).GetPresentID(), done));
        // 600 gold comes directly and the other 3000 from the three packs, 1000 each.
        Assert.Equal((gold + 3600, copies + 3), (UserData.GetGold(), card.count));
        _host.AssertInStep();
        // The same sum after the comparison with the server shows that the client had booked it
        // rightly by itself.
        Assert.Equal(gold + 3600, UserData.GetGold());
    }

    /// <summary>Signs in at a social network as a player does.</summary>
    private SocialAccount? SignIn(string name, string password)
    {
        SocialAccount? account = null;
        // The callback fills account only when the sign-in succeeds, so null stands for a refusal.
        Social.GetSocialId(Social.Platform.FACEBOOK, found => account = found);
        _host.Advance(0.5f);
        _host.Click("EdtName");
        _host.Type(name);
        _host.Click("EdtPassword");
        _host.Type(password);
        _host.Click("ログイン");
        _host.Advance(0.5f);
        // A refusal leaves a message open, which must be closed before the next click can reach
        // anything else.
        if (account is null)
        {
            _host.Click("OK");
            _host.Advance(0.5f);
        }

        return account;
    }
}
