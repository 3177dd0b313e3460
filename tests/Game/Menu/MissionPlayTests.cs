/*
 * Does on the screens and in battles what missions ask for, then reads the progress from the
 * server's player, not from the client. Battles are played with the helpers of StackedBattle,
 * against a Rival, or are ended at once through BoardWalker. Progress has to reach the server
 * before it is read, so a test brings the battle to its result or awaits SendMissionProgress
 * first. Expected numbers stand in the order of the ids given to Progress, and a zero there checks
 * that a mission was left alone.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Tests.Battle.Play;
using Quorvel.Game.Tests.Cards;
using Quorvel.Game.Tests.Online;
using Quorvel.Game.Widgets;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Menu;

/// <summary>What the missions of the catalogue ask for is done on the screens, and must arrive at the server.</summary>
public sealed class MissionPlayTests : StackedBattle
{
    [Fact]
    public void Every_link_opens_its_screen_and_the_way_back_leads_past_the_missions()
    {
        List<string> links = [];
        // The ids come from the server's catalogue but the links from the client's MissionData. A
        // missing link becomes an empty string, which the loop below filters out, and Distinct
        // walks a shared link only once.
        Host.ChangePlayer(scope => links.AddRange(scope.Master.Missions.All.Select(static mission => MissionData.Get(mission.Id).link ?? "")));
        foreach (var link in links.Distinct().Where(static link => link.Length > 0))
        {
            Host.Open("scene/Mission");
            Assert.True(WebDialog.JumpLink(link), link);
            // Index 1 is the scene: "scene/CardList?a=1" splits into "scene", "CardList" and
            // "a=1".
            Host.WaitForScreen(link.Split('/', '?')[1]);
            // A board still open would take the Escape below for itself, and the screen would
            // stay.
            Host.PassBoards();
            Host.Moment("link-" + string.Concat(link.Where(char.IsLetterOrDigit)));
            Host.Press(Key.Escape);
            Host.WaitForScreen(PlayerHost.Ground);
        }

        Assert.Empty(Host.Errors);
    }

    [Fact]
    public void Growth_and_boosters_count()
    {
        Host.ChangePlayer(static scope =>
        {
            scope.Live(Career.Everything);
            scope.Owns(CardListPlay.Maiden, 4, 1).Owns(CardListPlay.Emperor, 1, 10);
        });
        // The cards were given on the server's side, so the client has to load again before its
        // list can show them.
        Host.Load();
        Host.Open(CardListIntents.Scene, CardListIntents.Make(CardListIntents.TYPE_SYNTHESIS));
        Host.TapCard(CardListPlay.Maiden);
        Host.Tap("BtnPositive");
        Host.WaitFor("札合成完了");
        Host.PassBoards();
        Host.Open(CardListIntents.Scene, CardListIntents.Make(CardListIntents.TYPE_EVOLVE));
        Host.TapCard(CardListPlay.Emperor);
        Host.Tap("覚醒する");
        Host.WaitForScreen("EvolveResult");
        Host.Restart();
        Host.Open("scene/Booster");
        Host.TapInRow("月夜ガチャ", "Btn_Multi");
        Host.Tap("UI_Btn_40003200_GoGacha");
        Host.AdvanceUntil(() => Host.ScreenName == "BoosterResult", "The opening never begins.");

        // Exact amounts, so counting something twice fails just as not counting it does: 2006 and
        // 3002 stand at 3, 3011 at 11, the others at 1.
        Assert.Equal([1, 3, 3, 1, 1, 11], Progress(1001, 2006, 3002, 1009, 1004, 3011));
    }

    [Fact]
    public void A_look_a_spell_and_a_buff_count()
    {
        BeginTurn();
        Touch(OtherUnit);
        Play(Arrow);
        Touch(OtherUnit);
        Touch(OwnUnit);
        Press(Screen.btnBuff);
        Touch(InHand(SpadeKing));
        Press(Screen.btnOk);

        // The battle is still going on, so the test sends the progress itself and waits for it.
        Host.Await(UserMissionProgress.SendMissionProgress);
        Assert.Equal([1, 1, 1, 1, 0, 0], Progress(1005, 1006, 2003, 1003, 6005, 5005));
    }

    [Fact]
    public void A_full_house_a_joker_time_and_a_joker_count()
    {
        // Three kings and two Masks make the full house. They are dealt first because the
        // summoning below takes the first five cards of the hand.
        Deal(SpadeKing, SpadeKing, DiamondKing, Masks, Masks, CardCodes.JOKER, CardCodes.JOKER_TIME);
        Press(Screen.btnOk);
        Host.Answer("このままバトルを開始しますか", "BtnPositive");
        // A passive fighter is meant to let turns go by without spending the dealt cards.
        Fighter.IsPassive = true;
        Fighter.FightUntil(static () => Screen.IsState(Screen.stateTurnPlay) && Screen.btnSummon.IsIn());
        Press(Screen.btnSummon);
        // ToList copies the five cards before the first touch, so a change of the hand cannot
        // disturb the loop.
        Screen.GetHandView().Cards.Take(5).ToList().ForEach(card => Touch(card));
        Touch(ScreenObjects.Find("SummonPreview")[0]);
        Fighter.FightUntil(static () => Screen.IsState(Screen.stateTurnPlay) && Screen.GetHandView().Cards.Any(static card => card.GetCardId() == CardCodes.JOKER));
        Play(CardCodes.JOKER);
        Touch(OtherUnit);

        Host.Await(UserMissionProgress.SendMissionProgress);
        Assert.Equal([1, 1, 2], Progress(6004, 1007, 6005));
    }

    [Fact]
    public void A_ranked_battle_counts_its_stamps_and_a_win_without_damage()
    {
        var rival = new Rival(Host) { IsPassive = true };
        Host.OpenBattle(rival, UserData.BATTLE_RANK);
        Fighter = new(Host, 1);
        Fighter.FightUntil(static () => Screen.IsState(Screen.stateTurnPlay));
        ChooseFromMenu(new(0, 1));
        Host.Tap("Tab1");
        Host.Advance(0.1f);
        // Picks the stamp whose centre has the greatest Y, so the choice does not hang on the
        // order in which Find returns them.
        Host.Click(ScreenObjects.CentreOf(ScreenObjects.Find("mtp_Stamp").MaxBy(static stamp => ScreenObjects.CentreOf(stamp).Y)!));
        Host.Advance(1);
        rival.Surrender();
        Host.ToResult();

        // 5007 belongs to battles in a room and stays at 0 here; the room test checks the reverse
        // with 5006.
        Assert.Equal([1, 1, 1, 1, 0], Progress(5004, 5006, 2005, 5001, 5007));
    }

    [Fact]
    public void Cards_played_in_a_room_count_for_its_mission()
    {
        Host.Open(RoomPlay.Lobby);
        var guest = new Rival(Host) { IsPassive = true };
        // The guest needs the room that CreateRoom returns, and both sides have to be ready before
        // a battle can be awaited.
        guest.JoinRoom(Host.CreateRoom());
        guest.Ready();
        Host.GetReady();
        Host.AwaitBattle();
        new ScreenFighter(Host, 1).FightUntil(static () => Screen.IsState(Screen.stateTurnPlay) && Self.field.Count > 0);
        guest.Surrender();
        Host.ToResult();

        // How many cards are played before one lies on the field on an own turn is left to the
        // battle, hence a range instead of a number.
        Assert.InRange(Progress(5007)[0], 1, 10);
        Assert.Equal([0], Progress(5006));
    }

    [Fact]
    public void A_quest_counts_as_cleared_and_as_cleared_without_damage()
    {
        BoardWalker.Enter(Host, 30011);
        // Fight is replaced by an ending that reports a win without damage, so no battle is played
        // out.
        QuestGoer.Finish(Host, new(Host) { Fight = static () => BoardWalker.EndBattle(win: true, noDamage: true) });

        Assert.Equal([1, 1, 1, 1, 0], Progress(1002, 2002, 4002, 4001, 4003));
    }

    /// <summary>
    /// Runs on the server's player and keeps the order of the ids. A mission without an entry gives
    /// 0, the same as one that has not moved.
    /// </summary>
    private int[] Progress(params int[] missions) =>
        Host.AtServer(player => Array.ConvertAll(missions, id => player.Missions.GetValueOrDefault(id)?.Progress ?? 0));
}
