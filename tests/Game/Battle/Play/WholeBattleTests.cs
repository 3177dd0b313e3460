using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Support;
using Xunit.Abstractions;

namespace Quorvel.Game.Tests.Battle.Play;

/// <summary>Battles from the first card to the result, in which the table equals the engine whenever it is at rest.</summary>
public class WholeBattleTests(ITestOutputHelper output)
{
    [Theory]
    [InlineData(1011, 1, true)]
    [InlineData(20001, 2, true)]
    [InlineData(1024, 3, false)]
    public void A_battle_is_fought_with_the_pointer_and_returns_its_result(int opponent, int seed, bool isAnimated)
    {
        using var host = new PlayerHost(Career.MidGame);
        var fighter = Sparring.Open(host, opponent, seed);
        var (battle, self) = (ScreenFighter.Screen.battleManager, ScreenFighter.Screen.GetSelfPlayer());
        fighter.AwaitMove();
        Animate(fighter, isAnimated);

        fighter.Fight();

        var result = host.Result!.Value.Data!;
        Assert.Equal((battle.GetWinPlayer() == self, self.life, false), (result.Get("win", false), result.Get("life", -1), result.Get("surrender", true)));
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
    [Fact]
    public void Long_run()
    {
        if (Environment.GetEnvironmentVariable("QUORVEL_BATTLES")?.Split('-') is not [var first, var last])
        {
            return;
        }

        using var host = new PlayerHost(Career.MidGame);
        var opponents = Sparring.Opponents();
        var unseen = Sparring.Catalogue().Select(static card => card.GetId()).ToHashSet();
        var (cards, wins) = (unseen.Count, 0);
        for (var seed = int.Parse(first); seed <= int.Parse(last); seed++)
        {
            var opponent = opponents[seed % opponents.Count];
            output.WriteLine($"{seed} against {opponent}");
            var fighter = Sparring.Open(
                host, opponent, seed, intent => intent.Set("playerLife", NpcData.Get(opponent) is null ? 600 : 200).Set("disableShuffle", false), LendRareSummon);
            fighter.AwaitMove();
            Animate(fighter, seed % 5 != 0);
            unseen.ExceptWith(UsedIn(fighter));
            fighter.Fight();
            wins += host.Result!.Value.Data!.Get("win", false) ? 1 : 0;
            if (seed % 4 == 0)
            {
                Watch(host, seed, 1 + (seed % 7 * 3));
            }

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
            if (screen.battleManager.IsEnd() && !screen.effector.IsEnabled() && !screen.effector.IsPlayEffect())
            {
                screen.effector.SetEnabled(true);
                screen.onGameResult(screen.battleManager.GetWinPlayer()!);
            }
        };
    }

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
            calm = screen.effector.IsPlayEffect() ? 0 : calm + 1;
            if (calm == 11)
            {
                TableCheck.Assert(screen);
            }

            Assert.False(screen.IsOver && screen.disableInput, "The verdict asks for a tap that would not be heard.");
            return screen.IsOver && calm > 11;
        }, $"The records of seed {seed} never come to their end.", seconds: 3600);
        host.Click(ScreenObjects.Area.Centre);
        host.AdvanceUntil(() => host.Result is not null, "The result cannot be left.");
        Loading.StopLoading();
    }
}
