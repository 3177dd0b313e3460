using Quorvel.Game.Battle.Play;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;

namespace Quorvel.Support;

/// <summary>
/// Fights the battle on the screen with nothing but clicks and drags on what is highlighted, the same way for the same seed.
/// Each time that the table has come to rest it is compared with the engine.
/// </summary>
public sealed partial class ScreenFighter(HeadlessHost host, int seed)
{
    /// <summary>Cards have come to their places by then, and the computer has not yet made its next move.</summary>
    private const int CalmFrames = 11;
    private const float LongestWait = 180;
    private const int MostMoves = 3000;
    private const float DragSeconds = 0.2f;

    private readonly Random _random = new(seed);

    /// <summary>Only ever ends its turns, and so loses.</summary>
    public bool IsPassive { get; set; }

    /// <summary>Takes the offer to go on after a defeat.</summary>
    public bool Continues { get; set; }

    /// <summary>Runs before each frame in which the fighter waits.</summary>
    public Action? EachFrame { get; set; }

    public static BattleScene Screen => SceneBase.GetCurrent() as BattleScene ?? throw new InvalidOperationException("No battle is on the screen.");

    /// <summary>The result is shown and waits for a tap.</summary>
    public static bool IsOver => Screen.IsState(Screen.stateResult);

    /// <summary>The game of chance is open.</summary>
    public static bool IsJokerTime => Screen.IsState(Screen.stateSelectTarget) && Screen.stateSelectTarget.GetMode() == BattleManager.SELECT_JOKER_TIME;

    /// <summary>Fights until the result is shown, and taps it away.</summary>
    public void Fight()
    {
        FightUntil(static () => false);
        var screen = Screen;
        host.Click(ScreenObjects.Area.Centre);
        host.AdvanceUntil(() => SceneBase.GetCurrent() != screen, "The result cannot be left.");
    }

    /// <summary>Fights until something holds at a moment at which it is up to the player, or the result is shown.</summary>
    public void FightUntil(Func<bool> holds)
    {
        for (var moves = 0; moves < MostMoves; moves++)
        {
            AwaitMove();
            if (IsOver || holds())
            {
                return;
            }

            Move();
        }

        throw new InvalidOperationException($"The battle of seed {seed} never ends.\n{host.Describe()}");
    }

    /// <summary>Runs frames until the screen waits for the player.</summary>
    public void AwaitMove()
    {
        var calm = 0;
        host.AdvanceUntil(() =>
        {
            EachFrame?.Invoke();
            if (SceneBase.GetCurrent() is not BattleScene { effector: not null } screen || Loading.IsShow())
            {
                return false;
            }

            var isInterrupted = DialogController.IsShow() || IsJokerTime;
            calm = isInterrupted || !screen.effector.IsPlayEffect() ? calm + 1 : 0;
            if (calm == CalmFrames && !isInterrupted && screen.battleManager.IsReady())
            {
                TableCheck.Assert(screen);
            }

            return calm >= CalmFrames && (isInterrupted || IsOver
                || screen.IsState(screen.statePreTurn) || screen.IsState(screen.stateTurnPlay) || screen.IsState(screen.stateSelectTarget));
        }, $"The battle of seed {seed} never comes back to the player.", LongestWait);
    }

    /// <summary>Makes one move.</summary>
    public void Move()
    {
        if (DialogController.IsShow())
        {
            AnswerDialog();
        }
        else if (IsJokerTime)
        {
            var cards = TableCheck.Cards().Where(static card => card.IsSelectable() && ScreenObjects.IsInReach(card)).ToList();
            host.Click(cards.Count > 0 ? ScreenObjects.CentreOf(Pick(cards)) : ScreenObjects.Area.Centre);
        }
        else if (Screen.IsState(Screen.stateSelectTarget))
        {
            (IsAdvised && !Screen.deckView.IsVisible() ? ChooseAsAdvised : (Action)Choose)();
        }
        else if (Screen.IsState(Screen.statePreTurn))
        {
            (IsAdvised ? PrepareAsAdvised : (Action)Prepare)();
        }
        else
        {
            (IsAdvised ? PlayAsAdvised : (Action)PlayTurn)();
        }
    }

    /// <summary>Drags a card of the hand onto the table.</summary>
    public void Play(CardView card) => host.Drag(PointOn(card), ScreenObjects.CentreOf(Screen.Find("DropField")!), DragSeconds);

    private void AnswerDialog()
    {
        // A lecture may lie over the offer.
        var refuses = !Continues && host.Sees("コンティニューしますか") && host.CanTouch("BtnNegative");
        string[] buttons = refuses ? ["BtnNegative"] : ["BtnPositive", "BtnNext", "BtnNegative"];
        if (Array.Find(buttons, host.CanTouch) is { } button)
        {
            host.Click(button);
        }
        else
        {
            host.Click(ScreenObjects.Area.Centre);
        }
    }

    private void Prepare()
    {
        if (!IsPassive && Screen.GetHandView().Cards.ToList().FindAll(static card => card.IsPlayable()) is [_, ..] cards && _random.Next(8) > 0)
        {
            Play(Pick(cards));
        }
        else
        {
            Press(Screen.btnOk);
        }
    }

    private void PlayTurn()
    {
        List<Action> moves = [];
        // A red card may be of use only for a summon; trying it is answered with a hint.
        moves.AddRange(Screen.GetHandView().Cards.Where(static card => card.IsPlayable()).Select(card => (Action)(() => Play(card))));
        foreach (var unit in Screen.GetFieldView().Units.Where(static unit => unit.IsPlayable()))
        {
            moves.Add(() => Attack(unit));
            moves.Add(_random.Next(3) == 0 ? () => OfferBuff(unit) : moves[^1]);
        }

        if (Screen.btnSummon.IsIn())
        {
            moves.AddRange(Enumerable.Repeat(() => Press(Screen.btnSummon), 3));
        }

        var isDone = IsPassive || moves.Count == 0 || _random.Next(Screen.btnTurnEnd.IsPlayable() ? 3 : 25) == 0;
        (isDone ? () => Press(Screen.btnTurnEnd) : Pick(moves))();
    }

    private void OfferBuff(Unit unit)
    {
        host.Click(PointOn(unit));
        if (Screen.btnBuff.IsIn())
        {
            Press(Screen.btnBuff);
        }
    }

    private void Attack(Unit unit)
    {
        Hold(PointOn(unit), ScreenObjects.Area.Centre);
        Drop(Targets() is [_, ..] targets ? Pick(targets)() : ScreenObjects.Area.Centre);
    }

    private void Choose()
    {
        var mode = Screen.stateSelectTarget.GetMode();
        if (Screen.deckView.IsVisible())
        {
            host.Click(PointOn(Pick([.. TableCheck.Cards().Where(static card => ScreenObjects.IsInReach(card))])));
            host.Tap("BtnPositive");
        }
        else if (Screen.btnCancel.IsIn() && _random.Next(10) == 0)
        {
            Press(Screen.btnCancel);
        }
        else if (mode is BattleManager.SELECT_SUMMON or BattleManager.SELECT_BUFF)
        {
            var hand = BestHand(Screen.GetHandView().Cards.ToList().FindAll(static card => card.IsSelectable()), Screen.stateSelectTarget.GetCard());
            hand.FindAll(static card => !card.IsSelect()).ForEach(card => host.Click(PointOn(card)));
            var button = mode == BattleManager.SELECT_SUMMON ? Screen.btnSummon : Screen.btnOk;
            Press(button.IsPlayable() ? button : Screen.btnCancel);
        }
        else if (Screen.btnOk.IsIn() && Screen.btnOk.IsPlayable() && (_random.Next(3) == 0 || Targets().Count == 0))
        {
            Press(Screen.btnOk);
        }
        else
        {
            host.Click(Pick(Targets())());
        }
    }

    private static List<CardView> BestHand(List<CardView> cards, BattleManager.Card? onTable) => Enumerable.Range(0, 1 << cards.Count)
        .Select(bits => cards.Where((_, i) => ((bits >> i) & 1) != 0).ToList())
        .MaxBy(hand => Math.Max(LevelOf(hand, null), LevelOf(hand, onTable)))!;

    private static int LevelOf(List<CardView> hand, BattleManager.Card? onTable) =>
        Poker.GetPokerHandLevel([.. hand.Select(static card => card.GetCard()).Append(onTable).OfType<BattleManager.Card>()]);

    private T Pick<T>(List<T> choices) =>
        choices.Count > 0 ? choices[_random.Next(choices.Count)] : throw new InvalidOperationException($"Nothing is highlighted.\n{host.Describe()}");
}
