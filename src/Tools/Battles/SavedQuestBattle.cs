/*
 * Rebuilds a battle from a QuestSave while being both the battle and the source of its records.
 * Play sets logging, rule and seed, enters the player and then the opponent, and only then calls
 * Recovery. Each record that comes passes through AddLog, which keeps it and has the trace write
 * the state.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;

namespace Quorvel.Tools.Battles;

/// <summary>The battle of a quest's save. The opponent makes its moves anew, as when the game itself comes back to it.</summary>
internal sealed class SavedQuestBattle : QuestBattleManager, QuestBattleManager.IBattleLogs
{
    private readonly BattleTrace _trace;
    private readonly QuestSave _save;
    /// <summary>
    /// The trace gets this list while it is empty, and AddLog fills it later.
    /// </summary>
    private readonly List<JSONObject> _made = [];

    public SavedQuestBattle(BattleTrace trace, QuestSave save) : base(trace)
    {
        (_trace, _save) = (trace, save);
        trace.Watch(this, _made);
    }

    public IReadOnlyList<JSONObject> GetBattleLogs() => _save.BattleLogs;

    /// <summary>Nothing is new: the battle ends where its records do.</summary>
    public void AddBattleLog(JSONObject log) { }

    public void Play(DeckData.Deck deck)
    {
        // The save holds only the quest's number; the continues and the joker time come from the
        // quest tables, which must be loaded by now.
        var quest = QuestData.Get(_save.Id) ?? throw new FormatException($"These tables have no quest {_save.Id}");
        EnableLogging(this);
        SetRule(new()
        {
            firstPlayerIdx = _save.PlayFirst ? 0 : 1,
            continueCount = quest.continueCount,
            enableJokerTime = quest.enableJokerTime,
            enableForceJoker = _save.ForceJoker,
        });
        SetRandomSeed(_save.BattleSeed);
        EntryPlayer(0, "", "", 0, 0, 0, _save.Life, deck, _save.FriendCard);
        if (NpcData.Get(_save.BattleId) is null)
        {
            EntryBoss(_save.BattleId, _save.BattleType);
        }
        else
        {
            // Get takes no id, so the deck of this very opponent has to be loaded just before.
            NpcDeckData.Load(_save.BattleId, null);
            EntryNpc(_save.BattleId, NpcDeckData.Get(), _save.BattleType);
        }

        // The opening state has no record of its own, so AddLog would not write it.
        _trace.WriteState();
        Recovery();
        _trace.WriteWinner();
    }

    public override void AddLog(JSONObject log)
    {
        base.AddLog(log);
        // Added before the state is written, so that the watched list already holds the record
        // that led to it.
        _made.Add(log);
        _trace.WriteState();
    }
}
