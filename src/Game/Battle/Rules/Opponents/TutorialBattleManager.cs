using Quorvel.Game.Profile;

namespace Quorvel.Game.Battle.Rules;

/// <summary>
/// The first battle. It is an ordinary one, but for the order of the user's stack: the hands that the lessons talk about
/// really come.
/// </summary>
public partial class TutorialBattleManager : QuestBattleManager
{
    private const int LastLessonTurn = 11;

    public TutorialBattleManager(EventListener listener) : base(listener) => rule = new Rule { enableTimeLimit = false };

    /// <summary>Set by the screen at the lesson that teaches poker hands; the rules are the same before.</summary>
    [Vocabulary]
    public bool enablePoker { get; private set; }

    public void EnablePoker(bool enabled) => enablePoker = enabled;

    /// <summary>The tutorial keeps its own rule.</summary>
    public override void SetRule(Rule rule) { }

    public override QuestBattleManager.Npc EntryNpc(int npcId, DeckData.Deck deck, int rank) =>
        EntryNpc(new Npc(this, npcId), deck, rank);

    public override void StartGame()
    {
        player.OfType<Player>().First().ArrangeOpening();
        rule.disableShuffle = true;
        base.StartGame();
        rule.disableShuffle = false;
    }

    protected override JSONClass DescribeStart()
    {
        var start = base.DescribeStart();
        start["lesson"] = true;
        return start;
    }

    protected override BattleManager.Player CreatePlayer() => new Player(this);

    /// <summary>An opponent that summons until the user has learnt what to do about it.</summary>
    public new sealed class Npc(BattleManager manager, int npcId) : QuestBattleManager.Npc(manager, npcId)
    {
        public override void StartTurn()
        {
            base.StartTurn();
            if (manager.GetTurnCount() <= LastLessonTurn)
            {
                enableSummon = true;
                enableSummonRemoval = true;
            }
        }
    }
}
