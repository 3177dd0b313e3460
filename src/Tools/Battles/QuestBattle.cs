using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Tools.Battles;

/// <summary>A battle of a quest, with all that its records need to be played again.</summary>
internal sealed record QuestBattle(
    int Opponent, int Type, int Seed, bool PlaysFirst, int Life, DeckData.Deck Deck, Card? ExtraCard,
    bool HasJokerTime, bool HasForcedJoker, int Continues, bool IsLesson, IReadOnlyList<JSONObject> Records)
    : QuestBattleManager.IBattleLogs
{
    public IReadOnlyList<JSONObject> GetBattleLogs() => Records;

    /// <summary>Nothing is new: the battle ends where its records do.</summary>
    public void AddBattleLog(JSONObject log) { }

    /// <summary>The opponent makes its moves anew, as when the game itself comes back to a battle.</summary>
    public void Play(BattleTrace trace)
    {
        List<JSONObject> made = [];
        void Note(JSONObject record)
        {
            made.Add(record);
            trace.WriteState();
        }

        QuestBattleManager battle = IsLesson ? new LessonEngine(trace, Note) : new Engine(trace, Note);
        trace.Watch(battle, made);
        battle.EnableLogging(this);
        // In place, as the screen does it: the lesson keeps its own rule otherwise.
        var rule = battle.GetRule();
        rule.firstPlayerIdx = PlaysFirst ? 0 : 1;
        rule.continueCount = Continues;
        rule.enableJokerTime = HasJokerTime;
        rule.enableForceJoker = HasForcedJoker;
        battle.SetRandomSeed(Seed);
        battle.EntryPlayer(0, "", "", 0, 0, 0, Life, Deck, ExtraCard);
        if (NpcData.Get(Opponent) is null)
        {
            battle.EntryBoss(Opponent, Type);
        }
        else
        {
            NpcDeckData.Load(Opponent, null);
            battle.EntryNpc(Opponent, NpcDeckData.Get(), Type);
        }

        trace.WriteState();
        battle.Recovery();
        // The game leaves the opponent's last moves to be watched, and not all that a monster does has a record.
        while (battle.IsDuringTurn() && !battle.IsEnd() && battle.GetCurrentPlayer() is QuestBattleManager.Enemy opponent)
        {
            opponent.Action();
        }

        trace.WriteWinner();
    }

    private sealed class Engine(BattleTrace trace, Action<JSONObject> note) : QuestBattleManager(trace)
    {
        public override void AddLog(JSONObject log)
        {
            base.AddLog(log);
            note(log);
        }
    }

    private sealed class LessonEngine(BattleTrace trace, Action<JSONObject> note) : TutorialBattleManager(trace)
    {
        public override void AddLog(JSONObject log)
        {
            base.AddLog(log);
            note(log);
        }
    }
}
