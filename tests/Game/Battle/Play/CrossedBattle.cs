using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Game.Battle.Play;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Quests.Rules;
using Quorvel.Game.Tests.Quests;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Battle.Play;

/// <summary>
/// Battles in which something is open whenever something comes. Between the fighter's moves, and while their effects still play, the
/// player opens a menu, holds a card or drags one; then the turn's time runs out, a side falls, the window loses its focus or the game is
/// closed. Each time the fighter has to come back to a table that equals the engine.
/// </summary>
internal sealed class CrossedBattle(PlayerHost host, int seed, Rival? rival, Action<string> tell)
{
    private const int ClockLeft = 1500;

    // Opponents with a deck, and monsters with one and with several life bars.
    private static readonly int[] Computers = [1011, 20001, 1024, 20201];

    // From the button: giving up, the options, the log and the stamps.
    private static readonly Vector2[] MenuDirections = [new(0, -1), new(-0.9f, -0.5f), new(-0.9f, 0.5f), new(0, 1)];

    private readonly Random _random = new(seed);
    private ScreenFighter _fighter = null!;

    // How many records there were when the test itself hurt a side. That stands in none of them, so what has followed from it cannot
    // be played again; until then the battle comes back as it was before.
    private int? _recordsBeforeHurt;

    private static BattleScene Screen => ScreenFighter.Screen;

    private static BattleManager Battle => Screen.battleManager;

    private static BattleManager.Player Self => Screen.GetSelfPlayer();

    /// <summary>A quest's battle keeps its records in the quest's save alone.</summary>
    private int Records => rival is null ? QuestManager.GetBattleLogs().Count : Battle.GetLogCount();

    public void Play(int crossings)
    {
        Begin();
        for (var i = 0; i < crossings; i++)
        {
            _fighter.AwaitMove();
            if (ScreenFighter.IsOver)
            {
                Leave();
                Begin();
                continue;
            }

            if (_random.Next(3) > 0)
            {
                _fighter.Move();
                Wait(1.5f);
            }

            if (!Battle.IsDecided())
            {
                Cross();
            }
        }

        _fighter.FightUntil(static () => false);
    }

    private void Begin()
    {
        _recordsBeforeHurt = null;
        if (rival is null)
        {
            SavedQuest.Lay(10011, "SgmB");
            Open();
        }
        else
        {
            host.OpenBattle(rival);
            _fighter = new(host, seed);
        }
    }

    /// <summary>Opens the battle of the save, new or under way.</summary>
    private void Open() => _fighter = Sparring.Open(host, Computers[seed % Computers.Length], seed, intent => intent
        .Set("enableLogging", true).Set("continueCount", -1).Set("playerLife", 100).Set("enableForceJoker", seed % 2 == 0));

    private void Leave()
    {
        while (DialogController.IsShow())
        {
            _fighter.Move();
            _fighter.AwaitMove();
        }

        if (rival is null)
        {
            _fighter.Fight();
        }
        else
        {
            host.ToResult();
            rival.Collect();
            host.Restart();
        }
    }

    private void Cross()
    {
        var open = OpenSomething();
        Wait(1);
        var (came, come) = Pick(Events());
        tell($"{open} × {came}");
        come();
        Wait(3);
        LetGo();
    }

    private string OpenSomething()
    {
        List<(string Name, Action Open)> things = [];
        if (Reach(Screen.GetHandView().Cards.Select(static card => (SceneObject)card)) is { } card)
        {
            things.Add(("held card", () => PointerDispatcher.Down(0, card)));
            things.Add(("dragged card", () => _fighter.Hold(card, ScreenObjects.Area.Centre)));
        }

        if (Reach(Screen.GetFieldView().Units.Select(static unit => (SceneObject)unit)) is { } unit)
        {
            things.Add(("arrow", () => _fighter.Hold(unit, ScreenObjects.Spot(0.5f, 0.4f))));
        }

        if (ScreenFighter.IsInReach(Screen.btnMenu, out var menu))
        {
            things.Add(("menu", () => PointerDispatcher.Down(0, menu)));
            foreach (var (index, name) in ((string[])["retiring", "options", "log", "stamps"]).Index())
            {
                things.Add((name, () => Choose(menu, index)));
            }
        }

        if (Screen.btnTurnEnd.IsIn() && ScreenFighter.IsInReach(Screen.btnTurnEnd.Need<View>("Button"), out var button))
        {
            things.Add(("turn end", () => host.Click(button)));
        }

        var choice = Screen.IsState(Screen.stateSelectTarget) ? $"choice {Screen.stateSelectTarget.GetMode()} " : "";
        if (things.Count == 0 || _random.Next(8) == 0)
        {
            return choice + (DialogController.IsShow() ? "dialog" : "nothing");
        }

        var (thing, open) = Pick(things);
        open();
        return choice + thing;
    }

    private void Choose(Vector2 menu, int command)
    {
        var aim = menu + (MenuDirections[command] * ScreenObjects.Area.Width / 7);
        _fighter.Hold(menu, aim);
        _fighter.Drop(aim);
        host.Advance(0.4f);
    }

    private List<(string Name, Action Come)> Events()
    {
        List<(string, Action)> events =
        [
            ("the game's own course", () => Wait(6)),
            ("lost focus", LoseFocus),
            ("another window", () => host.Resize(_random)),
            ("escape", () => host.Press(Key.Escape)),
        ];
        if (_recordsBeforeHurt is null || _recordsBeforeHurt == Records)
        {
            events.Add(("restart", Restart));
        }

        events.AddRange(events.ToArray());
        events.Add(("surrender", () => Battle.Surrender(Self.gid)));
        if (Battle.IsPreTurn() || (Battle.IsSelfTurn() && Battle.IsDuringTurn()))
        {
            events.AddRange(Enumerable.Repeat(("clock", (Action)RunOutOfTime), 3));
        }

        if (rival is not null)
        {
            events.Add(("the rival's surrender", rival.Surrender));
            events.Add(("the rival's absence", LeaveForAWhile));
            events.Add(("cut line", CutLine));
        }
        else if (!Battle.IsPreTurn())
        {
            events.Add(("victory", () => Hurt(Self.enemy, Self.enemy.life)));
            events.Add(("defeat", () => Hurt(Self, Self.life)));
            events.Add(("half of life", () => Hurt(Self.enemy, Self.enemy.life / 2)));
        }

        return events;
    }

    private void Hurt(BattleManager.Player player, int damage)
    {
        _recordsBeforeHurt ??= Records;
        Battle.Damage([player.gid], damage, null);
    }

    private void RunOutOfTime()
    {
        Battle.GetRule().enableTimeLimit = true;
        Battle.SetTurnStartTime(Battle.GetCurrentTime() - BattleManager.TURN_END_LIMIT_TIME + ClockLeft);
        host.Advance((ClockLeft / 1000f) + 0.1f);
    }

    /// <summary>The button is let go over another window, so the game never hears of it.</summary>
    private void LoseFocus()
    {
        App.TellFocus(false);
        Wait(1);
        App.TellFocus(true);
    }

    private void Restart()
    {
        Wait(1);
        var isAtRest = _recordsBeforeHurt is null && !Screen.effector.IsPlayEffect() && !Battle.IsDecided() && Battle.IsSelfTurn();
        var (turn, table) = (Battle.GetTurnCount(), TableCheck.Snapshot(Battle));
        host.Advance(0.2f);
        if (rival is not null && Battle.IsDecided())
        {
            // The rival has won meanwhile, and only the result would come back.
            return;
        }

        if (rival is null)
        {
            host.Restart();
            Assert.True(SavedQuest.Load());
            Open();
            _recordsBeforeHurt = null;
        }
        else
        {
            host.RestartOverTitle();
        }

        _fighter.AwaitMove();
        // Online the turn's time goes on and may have run out.
        if (isAtRest && turn == Battle.GetTurnCount())
        {
            Assert.Equal(table, TableCheck.Snapshot(Battle));
        }
    }

    private void LeaveForAWhile()
    {
        rival!.Vanish();
        Wait(8);
        rival.Return();
    }

    private void CutLine()
    {
        host.CutLines();
        rival!.Return();
        host.Answer("サーバーとの接続が切断されました");
        host.PassTitle();
        host.AwaitBattle();
    }

    /// <summary>Ends what the player has begun, in one way or another.</summary>
    private void LetGo()
    {
        if (Controls.Touches.Count > 0)
        {
            _fighter.Drop(_random.Next(2) == 0 ? ScreenObjects.Area.Centre : ScreenObjects.Spot(_random.NextSingle(), _random.NextSingle()));
            // The stamps have to arrive before their drawer opens.
            host.Advance(0.4f);
        }

        if (host.Sees("リタイア") && host.CanTouch("BtnNegative") && _random.Next(4) > 0)
        {
            host.Click("BtnNegative");
        }

        // The stamps stay until they are closed.
        for (var keys = host.Shows("_SlideMenuBack") ? 4 : _random.Next(2); keys > 0; keys--)
        {
            host.Press(Key.Escape);
            host.Advance(0.4f);
        }

        _fighter.Continues = _random.Next(3) > 0;
    }

    private void Wait(float atMost) => host.Advance(_random.NextSingle() * atMost);

    private Vector2? Reach(IEnumerable<SceneObject> items)
    {
        List<Vector2> inReach = [.. items.Select(static item => ScreenFighter.IsInReach(item, out var point) ? point : default).Where(static point => point != default)];
        return inReach.Count > 0 ? Pick(inReach) : null;
    }

    private T Pick<T>(List<T> choices) => choices[_random.Next(choices.Count)];
}
