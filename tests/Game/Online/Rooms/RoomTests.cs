/*
 * Tests room battles from the lobby to the way home, with the player as owner, as guest and as the
 * one left outside. The player acts through taps on the screen, while Rival objects talk to the
 * same server, and what they hear shows whether an action got through. RoomPlay supplies the
 * common steps. Many tests bring two events close together, such as a guest arriving behind an
 * open dialog or a line cut during a change of screen, so the order of calls is often the very
 * thing tested.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Net;
using Quorvel.Game.Online;
using Quorvel.Game.Profile;
using Quorvel.Support;
using static Quorvel.Game.Tests.Online.RoomPlay;

namespace Quorvel.Game.Tests.Online;

public sealed class RoomTests
{
    [Fact]
    public void Both_players_fight_and_meet_again_in_the_same_room()
    {
        using var host = PlayerHost.At("scene/PlayerBattleTop");
        host.Tap("ルームバトル");
        host.WaitForScreen("RoomTop");
        host.Advance(0.5f);
        host.Moment("room-lobby");
        var room = host.CreateRoom();
        host.Moment("room-alone");
        // No deck is chosen yet, so reporting ready is refused with a request to choose one.
        host.Tap("準備完了");
        host.Answer("デッキを選択してください");

        // The guest comes in while the room waits behind the deck selection.
        var guest = new Rival(host) { IsPassive = true };
        host.Tap("デッキ選択");
        host.WaitForScreen("DeckSelect");
        // The guest arrives before the player is back, so the room has to show someone whose
        // coming it did not display.
        guest.JoinRoom(room);
        host.ChooseFirstDeck();
        host.WaitForScreen("Room");
        host.Moment("room-full");
        host.Tap("準備完了");
        host.Tap("UI_DE_10001000_DeckBanner");
        host.Answer("準備中は変更できません");
        // Being ready locks both the deck and this button; taking it back frees them, as the
        // checks further down show.
        Assert.False(host.IsUsable("Btn_FriendApproach"));
        host.Advance(0.5f);
        host.Moment("room-ready");
        // The player is ready and the guest is not, so each label must appear exactly once.
        Assert.Equal((1, 1), (ScreenObjects.Find("準備OK！").Count, ScreenObjects.Find("準備中…").Count));
        host.Tap("準備解除");
        host.Tap("UI_DE_10001000_DeckBanner");
        host.ChooseFirstDeck();
        host.WaitForScreen("Room");
        Assert.True(host.IsUsable("Btn_FriendApproach"));
        guest.Ready();
        host.Tap("準備完了");

        host.AwaitBattle();
        // The battle is played by real taps beyond turn 2 before the rival gives up.
        new ScreenFighter(host, 1).FightUntil(static () => ScreenFighter.Screen.battleManager.GetTurnCount() > 2);
        guest.Surrender();
        host.ToResult();
        host.PassResultBoards();
        host.Tap("Btn_NextBattle");
        host.WaitForScreen("Room");
        // The guest collects its result and then joins by the same number, which proves that the
        // room outlived the battle.
        guest.Collect();
        guest.JoinRoom(room);
        host.WaitFor("退室させる");
        Assert.Equal($"{room}", host.Text("Text_RoomIDValue"));

        host.Tap("退室する");
        host.WaitForScreen("RoomTop");
        host.Advance(1);
        // The owner's leaving closes the room, and the last thing the guest hears is its own exit.
        Assert.Equal(("RoomTop", $"exit {guest.Id}"), (host.ScreenName, guest.Heard[^1]));
        Assert.Empty(host.Errors);
    }

    [Fact]
    public void The_owner_sends_a_guest_out()
    {
        using var host = PlayerHost.At(Lobby);
        var guest = new Rival(host);
        guest.JoinRoom(host.CreateRoom());
        host.Tap("退室させる");
        // The seat is not free yet right after the tap. Inviting becomes possible once the guest
        // has gone from the board.
        Assert.False(host.IsUsable("Btn_FrinedInvitation"));
        host.AdvanceUntil(() => !host.Shows("レン"), "The guest stays on the board.");
        Assert.True(host.IsUsable("Btn_FrinedInvitation"));
        Assert.Contains($"exit {guest.Id}", guest.Heard);
    }

    /// <summary>
    /// Being sent out, a closed room and a lost line each have their own message. Leaving by the
    /// back key was the guest's own choice and gets none.
    /// </summary>
    [Theory]
    [InlineData("kick", "オーナーの操作により退室しました")]
    [InlineData("owner leaves", "ルームが閉じられました")]
    [InlineData("line lost", "接続が切れました")]
    [InlineData("back key", null)]
    public void A_guest_is_back_in_the_lobby_and_knows_why_when_the_room_is_gone(string reason, string? told)
    {
        using var host = PlayerHost.At(Lobby);
        var owner = new Rival(host);
        host.EnterNumber(Join, owner.CreateRoom());
        host.WaitForScreen("Room");
        host.Moment("room-as-guest");
        Assert.False(host.Sees("退室させる") || host.Sees("フレンドを招待"));
        Action end = reason switch
        {
            "kick" => () => owner.Matching.Kick(null),
            "owner leaves" => () => owner.Matching.Cancel(null),
            "line lost" => host.CutLines,
            _ => () => host.Press(Key.Escape),
        };
        end();
        host.WaitForScreen("RoomTop");
        if (told is not null)
        {
            host.WaitFor(told);
            host.Moment("room-left");
            host.Tap("OK");
            host.Settle();
        }

        // Neither a spinner nor a dialog may be left over the lobby, whichever way the room ended.
        Assert.False(Loading.IsShow() || DialogController.IsShow());
    }

    [Theory]
    [InlineData("back key", "Room")]
    [InlineData("room ends", "RoomTop")]
    [InlineData("room ends later", "RoomTop")]
    public void Nobody_stays_in_the_deck_selection_for_a_room_that_is_gone(string meanwhile, string screen)
    {
        using var host = PlayerHost.At(Lobby);
        host.CreateRoom();
        host.Advance(1);
        // Nothing advances between this tap and the key presses below, so the back key meets a
        // change of screen that has only been asked for.
        RandomHand.TapUnseen(ScreenObjects.Reach("Btn_DeckSelect"));
        if (meanwhile == "back key")
        {
            Controls.KeyDown(Key.Escape);
            Controls.KeyUp(Key.Escape);
            host.ChooseFirstDeck();
        }
        else
        {
            // Zero cuts the line right after the tap, three seconds cut it when the deck selection
            // has had time to open. Both must end in the lobby.
            host.Advance(meanwhile == "room ends later" ? 3 : 0);
            host.CutLines();
            host.Answer("接続が切れました");
        }

        host.Advance(3);
        Assert.Equal(screen, host.ScreenName);
        if (screen == "Room")
        {
            // Joining proves that the room still exists on the server and not just on the player's
            // screen.
            new Rival(host).JoinRoom(int.Parse(host.Text("Text_RoomIDValue")));
        }
    }

    [Fact]
    public void No_dialog_of_the_room_lies_over_its_battle()
    {
        using var host = PlayerHost.At(Lobby);
        var guest = new Rival(host) { IsPassive = true };
        var room = host.CreateRoom();
        host.GetReady();
        // Two dialogs lie over the room, the friends and their sorting, when the guest gets ready
        // and the battle begins. Both have to go.
        host.Tap("Btn_FrinedInvitation");
        host.Tap("並べ替え");
        host.WaitFor("ログイン順");
        guest.JoinRoom(room);
        guest.Ready();
        host.AwaitBattle();
        Assert.False(DialogController.IsShow());
    }

    /// <summary>
    /// The first case has the player own the room, the second has the player as guest.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_goes_home_after_the_battle_leaves_the_room_to_the_others(bool isOwner)
    {
        using var host = PlayerHost.At(Lobby);
        var rival = new Rival(host) { IsPassive = true };
        var room = isOwner ? host.CreateRoom() : rival.CreateRoom();
        if (isOwner)
        {
            rival.JoinRoom(room);
        }
        else
        {
            host.EnterNumber(Join, room);
        }

        host.WaitForScreen("Room");
        rival.Ready();
        host.GetReady();
        host.AwaitBattle();
        rival.Surrender();
        host.ToResult();
        // The rival is back in the room before the player goes home, so there is someone for the
        // departure to affect.
        rival.Collect();
        rival.JoinRoom(room);
        host.PassResultBoards();
        host.Tap("Btn_BackBH");
        host.WaitForScreen("Home");
        if (isOwner)
        {
            // The owner's going home ends the room and sends the rival out. A guest's going home
            // frees the seat, which a third player can then take.
            Assert.Contains($"exit {rival.Id}", rival.Heard);
        }
        else
        {
            new Rival(host).JoinRoom(room);
        }
    }

    [Fact]
    public void Numbers_that_lead_nowhere_get_their_message()
    {
        using var host = PlayerHost.At(Lobby);
        var full = host.FillRoom().Room;
        // Writes the room's number in full-width digits, so 7 becomes ７. They must be read as
        // digits: the answer is that the room cannot be entered, not that a number is wanted.
        var wide = string.Concat($"{full}".Select(static digit => (char)(digit - '0' + '０')));
        // An empty text, letters, a minus sign and a number too large for an int are refused by
        // the form, as is a text of more than 99 characters. 0 and 7 are proper numbers without a
        // room.
        foreach (var (button, text, message) in new[]
        {
            (Join, "", "1文字以上"), (Join, "12a", "数字を入力"), (Watch, "-5", "数字を入力"), (Join, "99999999999", "数字を入力"),
            (Join, new string('1', 100), "最大99文字"), (Join, "0", "見つかりません"), (Watch, "7", "見つかりません"), (Join, wide, "入れません"),
        })
        {
            host.EnterNumber(button, text);
            host.Answer(message);
            host.Settle();
            Assert.Equal("RoomTop", host.ScreenName);
        }

        host.Tap(Watch);
        host.Advance(0.5f);
        host.Moment("room-number");
    }

    [Fact]
    public void A_room_that_cannot_be_reached_says_so_and_leaves_no_spinner()
    {
        using var host = new PlayerHost(Career.MidGame);
        // The room is opened directly and without an intent, so there is nothing prepared to
        // connect with.
        SceneBase.GetCurrent()!.StartScene("scene/Room", null, 0);
        host.Answer("サーバーに接続出来ませんでした");
        host.WaitForScreen(PlayerHost.Ground);
        Assert.False(Loading.IsShow());
    }

    [Fact]
    public void An_invitation_is_sent_withdrawn_and_overtaken_by_its_guest()
    {
        using var host = PlayerHost.At(Lobby);
        var friend = new Rival(host);
        host.Befriend(friend);
        var room = host.CreateRoom();
        // Asks the server on the friend's behalf, so the count shows what the friend would see,
        // not what the player's screen claims.
        int Invitations() => friend.Get("battle_invitation")["invitations"].Count;

        Invite();
        host.Answer("招待を送りました");
        host.WaitFor("招待を取り消す");
        host.Moment("room-invited");
        Assert.Equal(1, Invitations());
        host.Tap("招待を取り消す");
        host.AdvanceUntil(() => !host.Shows("レン"), "The invited friend stays on the board.");
        Assert.Equal(0, Invitations());

        // Invite returns with its confirmation still open, and the friend joins behind it. The
        // board must then show a guest who can be sent out, not a pending invitation.
        Invite();
        friend.JoinRoom(room);
        host.Answer("招待を送りました");
        host.Advance(1);
        Assert.True(host.CanTouch("退室させる") && !host.Sees("招待中"));

        void Invite()
        {
            host.Tap("Btn_FrinedInvitation");
            host.Tap("並べ替え");
            host.Tap("ログイン順");
            host.Advance(0.5f);
            host.Moment("room-friends");
            host.Tap("招待する");
            host.Advance(0.5f);
            host.Moment("room-invite-confirm");
            host.Tap("招待を送る");
            host.WaitFor("招待を送りました");
            host.Advance(0.5f);
            host.Moment("room-invite-sent");
        }
    }

    [Fact]
    public void An_owner_without_friends_is_told_to_pass_the_number_on()
    {
        // The relations are cleared on the server before the screen opens, so the list of friends
        // is truly empty.
        using var host = PlayerHost.At(Lobby, prepare: static scope => scope.Player.Relations.Clear());
        host.CreateRoom();
        host.Tap("Btn_FrinedInvitation");
        host.WaitFor("招待できるフレンドがいません");
        host.Advance(0.5f);
        host.Moment("room-friends-none");
        host.Tap("閉じる");
        host.Settle();
        Assert.False(host.Sees("招待を取り消す"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_seat_of_a_guest_who_went_home_is_freed_by_an_invitation_or_after_ten_minutes(bool isInvited)
    {
        using var host = PlayerHost.At(Lobby);
        var (owner, guest, room) = host.FillRoom();
        host.Befriend(owner);
        owner.Ready();
        guest.Ready();
        host.AdvanceUntil(() => guest.Battle?.IsReady() == true, "The battle never begins.");
        // The guest gives up and never comes back, while the owner returns. The room thus holds
        // one player and one seat kept for the guest.
        guest.Surrender();
        host.AdvanceUntil(() => owner.Heard.Contains($"result {owner.Id}"), "The surrender is not heard.");
        owner.Collect();
        owner.JoinRoom(room);
        host.EnterNumber(Join, room);
        // The kept seat counts as taken, so the player is turned away although one player is
        // absent.
        host.Answer("入れません");

        if (isInvited)
        {
            // An invitation from the owner gives the kept seat to the player at once.
            owner.Post("battle_invite", $$"""{"id":{{UserData.GetUid()}}}""");
        }
        else
        {
            // After nine minutes the seat is still kept. The further minute completes the ten
            // after which it is given up.
            host.Advance(9 * 60);
            host.EnterNumber(Join, room);
            host.Answer("入れません");
            host.Advance(60);
        }

        host.EnterNumber(Join, room);
        host.WaitForScreen("Room");
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_invitation_leads_into_the_friends_room(bool comesWhileTheLobbyIsOpen)
    {
        using var host = new PlayerHost(Career.MidGame);
        var friend = new Rival(host);
        host.Befriend(friend);
        // The list is reset after the befriending, so that the friend's icon checked below does
        // not rest on what it already held.
        FriendDataList.Reset();
        var room = friend.CreateRoom();
        if (comesWhileTheLobbyIsOpen)
        {
            host.Open(Lobby);
            // A server that was started again knows no sign-in of before.
            ApiRequest.GetBaseHeader().Set(ApiHeader.Token, "");
            // The lobby keeps asking the server while it is open. The lost sign-in must be renewed
            // exactly once in these twelve seconds, not with every question.
            Assert.Single(host.RequestsDuring(() => host.Advance(12)), static request => request.Contains("token_get"));
            Invite();
            host.Advance(5);
        }
        else
        {
            Invite();
            host.Open(Lobby);
        }

        host.Advance(0.5f);
        host.Moment("room-lobby-invited");
        host.Tap(Join);
        host.Advance(0.5f);
        host.Moment("room-join-choice");
        host.Tap("招待を見る");
        host.Advance(0.5f);
        host.Moment("room-invitations");
        Assert.True(host.Shows("Icon_Friend"));
        host.Tap("対戦する");
        host.WaitForScreen("Room");
        Assert.Equal($"{room}", host.Text("Text_RoomIDValue"));
        // The player has just come in as an invited guest, and the button is locked in this state.
        Assert.False(host.IsUsable("Btn_FriendApproach"));

        void Invite() => friend.Post("battle_invite", $$"""{"id":{{UserData.GetUid()}}}""");
    }

    [Fact]
    public void A_list_of_invitations_says_when_the_last_one_was_withdrawn()
    {
        using var host = new PlayerHost(Career.MidGame);
        var friend = new Rival(host);
        host.Befriend(friend);
        friend.CreateRoom();
        friend.Post("battle_invite", $$"""{"id":{{UserData.GetUid()}}}""");
        host.Open(Lobby);
        host.Tap(Join);
        host.WaitFor("招待を見る");
        // Posting without an id withdraws the invitation. The choice on the screen was opened
        // before that, so it still offers a list that is now empty.
        friend.Post("battle_invite");
        host.Advance(6);
        host.Tap("招待を見る");
        host.WaitFor("招待は届いていません");
        host.Moment("room-invitations-none");
    }

    [Fact]
    public void Rooms_survive_the_random_tapper_while_a_guest_comes_and_goes()
    {
        foreach (var seed in RandomTapper.Seeds())
        {
            using var host = PlayerHost.At(Lobby);
            var guest = new Rival(host);
            var tapper = new RandomTapper(host, seed) { Reopen = () => host.Open(Lobby), Screens = ["RoomTop", "Room", "DeckSelect"] };
            for (var round = 0; round < 10; round++)
            {
                tapper.Run(15);
                // The guest joins when the player sits alone in a room and the guest has no
                // connection. In all other rounds it vanishes, so the tapper meets arrivals as
                // well as sudden losses.
                if (host.ScreenName == "Room" && !guest.Matching.IsConnected && MatchingServer.GetRoomInfo() is { player.Count: 1 })
                {
                    guest.JoinRoom(int.Parse(host.Text("Text_RoomIDValue")));
                }
                else
                {
                    guest.Vanish();
                }
            }
        }
    }
}
