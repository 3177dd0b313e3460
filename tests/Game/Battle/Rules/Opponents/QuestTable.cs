/*
 * Stands in for the user and listens to the battle at the same time. The engine reports a needed
 * choice through onSelectTarget, which keeps the card and the mask, and a later Act answers it
 * with them. Act looks only at the state it finds, so a battle can be advanced by calling it again
 * and again, also after a recovery. The master tables have to be loaded before decks and battles
 * are made from them.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Battle.Rules;

/// <summary>
/// A table with the small catalogue at which a user without imagination sits: it plays what it can, attacks with
/// everything and takes the first targets. The same state always brings the same move.
/// </summary>
internal class QuestTable : QuestBattleManager.EventListener
{
    /// <summary>
    /// Card and mask of the user's latest choice; they mean something only while the battle is in a
    /// select mode.
    /// </summary>
    private BattleManager.Card? _card;
    private BattleManager.TargetMask? _mask;

    public List<(int Idx, int? Count)> Counters { get; } = [];

    /// <summary>How many reports came.</summary>
    public int Reports { get; private set; }

    /// <summary>
    /// Points the master folder at the recorded catalogue only for the time of loading, then sets
    /// it back to null.
    /// </summary>
    public static void LoadCatalogue()
    {
        AssetManager.MasterFolder = RecordedBattles.MasterFolder;
        LoadTables();
        AssetManager.MasterFolder = null;
    }

    public static void LoadTables()
    {
        SkillData.Load(null);
        SpellData.Load(null);
        CardData.Load(null);
        MonsterData.Load(null);
        NpcData.Load(null);
    }

    /// <summary>A deck of the small catalogue; the weights differ, so that the opponent has preferences.</summary>
    public static DeckData.Deck CreateDeck() => new() { card = [.. Enumerable.Range(0, 62).Select(CardAt)] };

    public void onSelectTarget(BattleManager.Player player, int mode, BattleManager.Card? card, BattleManager.TargetMask mask)
    {
        // A choice put to the opponent is not kept, because it answers for itself and would
        // otherwise overwrite the user's. It still counts as a report.
        if (player is not QuestBattleManager.Enemy)
        {
            (_card, _mask) = (card, mask);
        }

        Reports++;
    }

    /// <summary>
    /// A place without a counter is noted with a null count, which is how tests see that it has
    /// become free.
    /// </summary>
    public void onCounterChanged(BattleManager.Player player, int idx, QuestBattleManager.ActionCounter? counter) =>
        Counters.Add((idx, counter?.count));

    public void onDamage(BattleManager.Player player, BattleManager.Card? card, int damage, bool isBreak, BattleManager.Player? attacker) => Reports++;

    public void onPutField(BattleManager.Player player, BattleManager.Card card) => Reports++;

    /// <summary>Lets whoever has the turn make one move.</summary>
    public void Act(QuestBattleManager battle)
    {
        var user = battle.GetPlayer(0)!;
        // The order of the cases matters. The opponent is asked before the check for a running
        // turn, since its Action sees to the start of its own turn, and an open choice is answered
        // before a new move is tried.
        if (battle.IsPreTurn())
        {
            Prepare(battle, user);
        }
        else if (battle.GetCurrentPlayer() is QuestBattleManager.Enemy opponent)
        {
            opponent.Action();
        }
        else if (!battle.IsDuringTurn())
        {
            battle.StartTurn();
        }
        else if (battle.GetSelectMode() != BattleManager.SELECT_NONE)
        {
            battle.SelectTargets(Choose(battle, user, _card, _mask!));
        }
        else
        {
            Move(battle, user);
        }
    }

    /// <summary>
    /// Lets a subclass hold back cards that could be played; it is asked for the hand only, not for
    /// attackers.
    /// </summary>
    protected virtual bool Wants(BattleManager.Card card) => true;

    protected virtual void Move(QuestBattleManager battle, BattleManager.Player user)
    {
        // Takes the first card that fits, which keeps the move repeatable. An attacker needs at
        // least one target, or the attack would ask for a choice with nothing to choose from.
        if (user.hand.Find(card => Wants(card) && battle.IsPlayable(card.gid)) is { } playable)
        {
            battle.Put(playable.gid, playable.IsSpell());
        }
        else if (user.field.Find(card => battle.IsPlayable(card.gid) && user.GetAllTargetGids(card, user.GetAttackTarget(card.gid), null).Count > 0) is { } attacker)
        {
            battle.Attack(attacker.gid);
        }
        else
        {
            battle.EndTurn();
        }
    }

    /// <summary>
    /// A mask that asks for 0 still gets one target. Where fewer exist than it asks for, those are
    /// given, down to an empty array.
    /// </summary>
    protected virtual int[] Choose(QuestBattleManager battle, BattleManager.Player user, BattleManager.Card? card, BattleManager.TargetMask mask) =>
        [.. user.GetAllTargetGids(card, mask, null).Take(Math.Max(mask.GetCount(), 1))];

    private static void Prepare(QuestBattleManager battle, BattleManager.Player user)
    {
        // Puts one creature for each call and ends the preparation once none can be put any more.
        if (user.hand.Find(card => battle.IsPlayable(card.gid)) is { } creature)
        {
            battle.Put(user.gid, creature.gid, false);
        }
        else
        {
            battle.EndPreTurn(user.gid);
        }
    }

    private static Game.Master.Card CardAt(int slot)
    {
        // Slots 0 to 51 run through 13 numbers in 4 suits: slot 25 is number 7 in suit 2 and gives
        // 500008, slot 12 is number 4 in suit 1 and gives 400041. The last ten slots take 300014
        // to 300023 in order.
        var (number, suit) = ((slot / 4) + 1, (slot % 4) + 1);
        var id = slot >= 52 ? 300014 + slot - 52 : number switch
        {
            2 => 500002 + suit,
            7 => 500006 + suit,
            4 or 9 => 400000 + (number * 10) + suit,
            _ => 200000 + (number * 10) + suit,
        };
        return new(id, 1, 1 + (slot % 5), slot >= 52 ? slot % 2 : slot % 3);
    }
}
