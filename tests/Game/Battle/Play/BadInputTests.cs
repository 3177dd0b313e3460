/*
 * Disturbs the player's input and checks that the battle comes back to a playable state. The tests
 * begin a turn, start a drag, a spell or an attack through the fighter, interrupt it with a key, a
 * pause, a new screen size or the end of the turn's time, and then let the fighter wait. The last
 * test does this at random over whole battles, where Meddle picks targets and actions from a
 * seeded generator.
 */
using System.Numerics;
using Quorvel.Engine.Input;
using Quorvel.Game.Battle.Rules;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Battle.Play;

/// <summary>Nothing that a player does leaves the input blocked or a card astray: the fighter checks both whenever it waits.</summary>
public sealed class BadInputTests : StackedBattle
{
    [Fact]
    public void Drags_that_are_disturbed_and_end_on_nothing_change_nothing()
    {
        BeginTurn();
        // The first entry does nothing, which shows that the drag alone is harmless before
        // anything is added to it.
        Action[] disturbances =
        [
            static () => { },
            () => Host.Press(Key.Escape),
            () => Host.Sleep(TimeSpan.FromSeconds(1)),
            () => Host.Resize(600, 1400),
            () => Host.Resize(1080, 1440),
        ];
        foreach (var disturb in disturbances)
        {
            // Both are functions, so the card and the unit are looked up afresh in each pass.
            // Under each resize the card's drag meets the change, while the unit's drag already
            // begins at the new size.
            foreach (var dragged in (Func<Engine.SceneObject>[])[static () => InHand(Arrow), static () => OwnUnit])
            {
                Fighter.Hold(ScreenFighter.PointOn(dragged()), Middle);
                disturb();
                Fighter.Drop(new(2, 2));
                Fighter.AwaitMove();
                Assert.True(Screen.IsState(Screen.stateTurnPlay));
            }
        }

        Assert.Equal((4, true), (Self.hand.Count, OwnUnit.IsPlayable()));
    }

    [Fact]
    public void What_is_done_during_an_animation_is_dropped()
    {
        BeginTurn();
        Fighter.Hold(ScreenFighter.PointOn(OwnUnit), Middle);
        Fighter.Drop(ScreenFighter.PointOn(OtherUnit));
        // No AwaitMove stands between the attack and these two inputs, since waiting would let the
        // animation end and make them ordinary moves.
        Fighter.Play(InHand(Masks));
        Host.Press(Key.Escape);
        Fighter.AwaitMove();
        // A hand of four shows that the spell was not played, and the select mode that it was not
        // left half begun either.
        Assert.Equal((4, BattleManager.SELECT_NONE), (Self.hand.Count, Battle.GetSelectMode()));
    }

    [Theory]
    [InlineData("card in the air")]
    [InlineData("attack")]
    [InlineData("spell half done")]
    [InlineData("question")]
    public void The_turn_ends_cleanly_when_its_time_runs_out_in_the_middle_of_something(string what)
    {
        BeginTurn();
        Battle.GetRule().enableTimeLimit = true;
        Battle.SetTurnStartTime(-1);
        switch (what)
        {
            case "card in the air":
                Fighter.Hold(ScreenFighter.PointOn(InHand(Arrow)), Middle);
                break;
            case "attack":
                Fighter.Hold(ScreenFighter.PointOn(OwnUnit), Middle);
                break;
            case "spell half done":
                Play(Masks);
                Touch(OwnUnit);
                break;
            // This is the "question" case: the button leaves the question about ending the turn
            // open, and it must be gone at the end.
            default:
                Press(Screen.btnTurnEnd);
                break;
        }

        Host.Sleep(TimeSpan.FromMilliseconds(BattleManager.TURN_END_LIMIT_TIME));
        // In the two dragging cases the pointer is let go after the time has run out, so the
        // release must not play the card or strike.
        Fighter.Drop(Middle);
        Host.Advance(0.5f);
        Fighter.AwaitMove();
        Assert.Equal((3, true, false), (Battle.GetTurnCount(), Screen.IsState(Screen.stateTurnPlay), Host.Sees("ターンを終了しますか")));
    }

    [Fact]
    public void A_tapper_who_meddles_at_any_moment_cannot_bring_a_battle_out_of_step()
    {
        var opponents = Sparring.Opponents();
        foreach (var seed in RandomTapper.Seeds())
        {
            // The seed fixes both the opponent and the meddling, so a failure can be repeated.
            // With ten opponents, seeds 1, 2 and 3 would take the entries 7, 4 and 1.
            var fighter = Sparring.Open(Host, opponents[seed * 7 % opponents.Count], seed);
            var random = new Random(seed);
            for (var round = 0; round < 25 && !Battle.IsEnd(); round++)
            {
                var moves = 0;
                // The condition is false when first asked (0 == 1) and true the second time (1 ==
                // 1), so the fighter gets a little further before the next meddling.
                fighter.FightUntil(() => moves++ == 1);
                for (var i = random.Next(12); i > 0 && !Battle.IsEnd(); i--)
                {
                    Meddle(fighter, random);
                }
            }

            fighter.Fight();
            Assert.Empty(Host.Errors);
        }
    }

    private void Meddle(ScreenFighter fighter, Random random)
    {
        // The targets are gathered anew on each call, because the meddling before may have moved
        // or removed them. Aim reads this array, so it has to be filled before the two points are
        // drawn.
        Engine.SceneObject[] things =
        [
            .. Screen.GetHandView().Cards, .. Screen.fieldView.SelectMany(static row => row.Units).Select(static unit => unit.GetTransform().FindBelow("Image")!),
            .. Screen.playerView, .. ScreenObjects.Named("Button"), .. Screen.preTurnView.GetCards(),
        ];
        var (from, to) = (Aim(), Aim());
        // Of eight equal draws, 0 is Escape, 1 a pause, 2 a double tap, 3 and 4 a click, and 5 to
        // 7 a drag held for 0, 0.4 or 0.8 seconds.
        switch (random.Next(8))
        {
            case 0:
                Host.Press(Key.Escape);
                break;
            case 1:
                Host.Sleep(TimeSpan.FromSeconds(1));
                break;
            case 2:
                // Both taps go straight to the dispatcher with no frame between them, which makes
                // the second arrive before the battle has answered the first.
                Array.ForEach([from, to], static point =>
                {
                    PointerDispatcher.Down(0, point);
                    PointerDispatcher.Up(0, point);
                });
                break;
            case < 5:
                Host.Click(from);
                break;
            default:
                fighter.Hold(from, to);
                Host.Advance(random.Next(3) * 0.4f);
                fighter.Drop(to);
                break;
        }

        Host.Advance(random.Next(4) * 0.1f);

        Vector2 Aim() => random.Next(5) == 0 ? Middle : ScreenObjects.CentreOf(things[random.Next(things.Length)]);
    }
}
