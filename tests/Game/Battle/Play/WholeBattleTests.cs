/*
 * Drives whole battles through the screen, from the first card to the result handed back to the
 * host. Sparring opens a battle against a computer opponent and ScreenFighter plays it, while
 * hooks run on every frame to check announcements or gather cards. Watch takes the other way in:
 * it opens a battle from records and compares the table once the effects have come to rest.
 * Long_run joins both ways over a range of seeds on one host. The screen is reached through the
 * static ScreenFighter.Screen, so one battle has to be finished before the next is opened.
 */
using Quorvel.Engine;
using Quorvel.Engine.Audio;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;
using Quorvel.Support;
using Xunit.Abstractions;

namespace Quorvel.Game.Tests.Battle.Play;

/// <summary>Battles from the first card to the result, in which the table equals the engine whenever it is at rest.</summary>
public class WholeBattleTests(ITestOutputHelper output)
{
    /// <summary>
    /// Null when the variable is not set. "1-200" gives the bounds 1 and 200; a single "7" gives
    /// one element that serves as first and last bound alike.
    /// </summary>
    private static string[]? RequestedBattles => Environment.GetEnvironmentVariable("QUORVEL_BATTLES")?.Split('-');

    [Theory]
    [InlineData(1011, 1, true, "bgm_battle_17")]
    [InlineData(20001, 2, true, "bgm_quest_05")]
    [InlineData(1024, 3, false, "bgm_battle_17")]
    public void A_battle_is_fought_with_the_pointer_and_returns_its_result(int opponent, int seed, bool isAnimated, string winningMusic)
    {
        using var host = new PlayerHost(Career.MidGame);
        var fighter = Sparring.Open(host, opponent, seed);
        var (battle, self) = (ScreenFighter.Screen.battleManager, ScreenFighter.Screen.GetSelfPlayer());
        fighter.AwaitMove();
        // Has to come before the announcement check is added, because Animate assigns EachFrame
        // and would throw away a handler that is already there.
        Animate(fighter, isAnimated);
        var call = ScreenFighter.Screen.Need<View>("TurnChange");
        var (number, ownCall) = (call.Need<TextView>("TxtTurn"), call.Need<View>("TurnCall_Player"));
        fighter.EachFrame += () => Assert.True(
            !call.IsVisible() || (number.GetText(), ownCall.IsVisible()) == ($"{battle.GetTurnCount()}", battle.IsSelfTurn()), "Another turn is announced.");

        // The condition never stops the fight, so this returns with the battle decided but the
        // result screen still open; pose and music can be looked at before Fight leaves it.
        fighter.FightUntil(static () => false);
        var hasWon = battle.GetWinPlayer() == self;
        var pose = hasWon ? SkinFigure.POSE_VICTORY : SkinFigure.POSE_DEFEAT;
        Assert.Same(AssetManager.Load<Texture>($"figure/{SkinData.Get(self.GetSkin())!.image}_{pose:00}"), ScreenObjects.Find("Hero")[0].Get<RawImageGraphic>()!.Texture);
        Assert.EndsWith(hasWon ? winningMusic : "bgm_battle_18", Scenes.Find("modules")!.FindRoot("BgmAudioSource")!.Get<SoundSource>()!.Clip!.Name);
        fighter.Fight();

        var result = host.Result!.Value.Data!;
        // The fallbacks -1 and true differ from what is expected, so a result that lacks its life
        // or surrender entry fails here.
        Assert.Equal((hasWon, self.life, false), (result.Get("win", false), result.Get("life", -1), result.Get("surrender", true)));
        Assert.Empty(host.Errors);
    }

    /// <summary>The last battle is decided by a skill, in the middle of the attack that set it off.</summary>
    [Theory]
    [InlineData(4, 1000)]
    [InlineData(5, 3)]
    [InlineData(24, 1000)]
    public void Records_that_come_faster_than_they_can_be_shown_all_find_their_way_to_the_table(int seed, int recordsAtOnce)
    {
        using var host = new PlayerHost(Career.MidGame);
        Watch(host, seed, recordsAtOnce);
        Assert.Empty(host.Errors);
    }

    /// <summary>QUORVEL_BATTLES=1-200 fights so many, against all opponents in turn, and tells which cards never came up.</summary>
    [FactForRequestedBattles]
    public void Long_run()
    {
        using var host = new PlayerHost(Career.MidGame);
        var opponents = Sparring.Opponents();
        var unseen = Sparring.Catalogue().Select(static card => card.GetId()).ToHashSet();
        var (cards, wins) = (unseen.Count, 0);
        for (var (seed, last) = (int.Parse(RequestedBattles![0]), int.Parse(RequestedBattles[^1])); seed <= last; seed++)
        {
            var opponent = opponents[seed % opponents.Count];
            output.WriteLine($"{seed} against {opponent}");
            // Opponents without NpcData meet a player with 600 life, the others one with 200. The
            // deck goes through LendRareSummon before the battle begins.
            var fighter = Sparring.Open(
                host, opponent, seed, intent => intent.Set("playerLife", NpcData.Get(opponent) is null ? 600 : 200).Set("disableShuffle", false), LendRareSummon);
            fighter.AwaitMove();
            Animate(fighter, seed % 5 != 0);
            // UsedIn plays the battle to its end while it collects, so the Fight below only has
            // the result left to fetch.
            unseen.ExceptWith(UsedIn(fighter));
            fighter.Fight();
            wins += host.Result!.Value.Data!.Get("win", false) ? 1 : 0;
            if (seed % 4 == 0)
            {
                // Between 1 and 19 records at once: seed 4 gives 1 + 4 * 3 = 13, seed 28 gives 1.
                Watch(host, seed, 1 + (seed % 7 * 3));
            }

            // Checked inside the loop, so that an error belongs to the seed written last.
            Assert.Empty(host.Errors);
        }

        output.WriteLine($"{wins} won, {opponents.Count} opponents, {cards} cards; never played: {string.Join(' ', unseen)}");

        // The rarest hands may never come, so their summons answer to a pair.
        void LendRareSummon(List<Card> deck)
        {
            if (unseen.Select(static id => new Card(id, 0)).LastOrDefault(static card => card.IsSummon()) is { } summon)
            {
                deck[DeckSlot.FirstSummon] = summon;
            }
        }
    }

    /// <summary>Without animation a quest battle takes its result for one of saved records, so it is reported once more.</summary>
    private static void Animate(ScreenFighter fighter, bool isAnimated)
    {
        var screen = ScreenFighter.Screen;
        screen.effector.SetEnabled(isAnimated);
        fighter.EachFrame = () =>
        {
            // Switching the effector on makes this condition false from the next frame, so the
            // result is repeated just once. A battle that stays animated never gets here.
            if (screen.battleManager.IsEnd() && !screen.effector.IsEnabled() && !screen.effector.IsPlayEffect())
            {
                screen.effector.SetEnabled(true);
                screen.onGameResult(screen.battleManager.GetWinPlayer()!);
            }
        };
    }

    /// <summary>
    /// Uses the stop condition as a hook: each time it is asked, it adds the cards on field, grave
    /// and trash of both sides and lets the fight go on. Cards that stay in hand or stack do not
    /// count as used.
    /// </summary>
    private static HashSet<int> UsedIn(ScreenFighter fighter)
    {
        var self = ScreenFighter.Screen.GetSelfPlayer();
        HashSet<int> used = [];
        fighter.FightUntil(() =>
        {
            used.UnionWith(new[] { self, self.enemy }.SelectMany(static side => side.field.Concat(side.grave).Concat(side.trash)).Select(static card => card.GetId()));
            return false;
        });
        return used;
    }

    private static void Watch(PlayerHost host, int seed, int recordsAtOnce)
    {
        var screen = RecordedBattleScreen.Open(host, seed, recordsAtOnce);
        var calm = 0;
        host.AdvanceUntil(() =>
        {
            // Counts frames in a row without an effect. The table is compared at the 11th, once
            // for each rest, and the battle may finish from the 12th on, so the last state has
            // been compared before the loop ends.
            calm = screen.effector.IsPlayEffect() ? 0 : calm + 1;
            if (calm == 11)
            {
                TableCheck.Assert(screen);
            }

            Assert.False(screen.IsOver && screen.disableInput, "The verdict asks for a tap that would not be heard.");
            return screen.IsOver && calm > 11;
        }, $"The records of seed {seed} never come to their end.", seconds: 3600);
        // The verdict waits for a tap; without it the host would get no result.
        host.Click(ScreenObjects.Area.Centre);
        host.AdvanceUntil(() => host.Result is not null, "The result cannot be left.");
        Loading.StopLoading();
    }

    /// <summary>Without a request the test counts as skipped.</summary>
    private sealed class FactForRequestedBattlesAttribute : FactAttribute
    {
        public FactForRequestedBattlesAttribute() => Skip = RequestedBattles is null ? "QUORVEL_BATTLES names the battles to fight." : null;
    }
}
