using System.Numerics;
using Quorvel.Game.Battle.Play;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Widgets;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Battle.Play;

/// <summary>A battle in which the player begins, and draws the cards that a test names before any others.</summary>
public abstract class StackedBattle : IDisposable
{
    // Two kings without skills, a spell that damages one unit, and one that asks for an own and then an opposing unit.
    protected const int SpadeKing = 200051;
    protected const int DiamondKing = 200074;
    protected const int Arrow = 400101;
    protected const int Masks = 400136;

    private const int Opponent = 1011;

    protected PlayerHost Host { get; } = new(Career.MidGame);

    protected ScreenFighter Fighter { get; set; } = null!;

    protected static BattleScene Screen => ScreenFighter.Screen;

    protected static BattleManager Battle => Screen.battleManager;

    protected static BattleManager.Player Self => Screen.GetSelfPlayer();

    protected static Unit OwnUnit => Screen.GetFieldView().Units.First();

    protected static Unit OtherUnit => Screen.GetFieldView(Self.enemy).Units.First();

    protected static Vector2 Middle => ScreenObjects.Area.Centre;

    protected static List<string> Lines => [.. Screen.battleLog.Lines.Select(static line => new string('>', line.indent) + line.GetText())];

    public void Dispose()
    {
        Host.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static CardView InHand(int cardId) => Screen.GetHandView().Cards.First(card => card.GetCardId() == cardId);

    protected void Deal(params int[] cards)
    {
        Fighter = Sparring.Open(Host, Opponent, 1, static intent => intent.Set("enableJokerTime", false), deck =>
        {
            foreach (var (place, id) in cards.Index())
            {
                deck[place] = new(id, 0);
            }
        });
        Fighter.AwaitMove();
    }

    /// <summary>The first turn, with a king on the table against one unit, and two kings and two spells in the hand.</summary>
    protected void BeginTurn(int spell = Arrow)
    {
        Deal(SpadeKing, SpadeKing, DiamondKing, spell, Masks);
        Play(SpadeKing);
        Press(Screen.btnOk);
        Host.Answer("このままバトルを開始しますか", "BtnPositive");
        Fighter.AwaitMove();
    }

    protected void Play(int cardId)
    {
        Fighter.Play(InHand(cardId));
        Fighter.AwaitMove();
    }

    protected void Press(TableButton button)
    {
        Fighter.Press(button);
        Fighter.AwaitMove();
    }

    protected void Touch(Engine.SceneObject item)
    {
        Host.Click(ScreenFighter.PointOn(item));
        Fighter.AwaitMove();
    }

    protected void ChooseFromMenu(Vector2 direction)
    {
        var menu = ScreenFighter.PointOn(Screen.btnMenu);
        Fighter.Hold(menu, menu + (direction * 170));
        Fighter.Drop(menu + (direction * 170));
        Host.Advance(1);
    }
}
