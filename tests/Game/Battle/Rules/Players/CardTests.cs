/*
 * Plays single cards through a real BattleManager and compares life, fields and counters
 * afterwards. The constructor loads the master tables, enters two players with the same starter
 * deck, starts the turn and empties player 0's hand, so that a test lays out the cards it needs.
 * Lay puts a new card straight onto a pile, while Play takes one through the playability check,
 * Put and the choice of targets. The class is also the engine's listener, and onSkill gathers the
 * announced cards in _announced.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Server;
using static Quorvel.Shared.CardCodes;

namespace Quorvel.Game.Tests.Battle.Rules;

/// <summary>The game's own cards do what their texts say, also where another card gets in their way.</summary>
public sealed class CardTests : BattleManager.EventListener, IDisposable
{
    // Skills have no effect on these, and on the last two no spells either.
    private const int StarTraveller = 200702;
    private const int KingAboveTheClouds = 200118;
    private const int EmperorOfGalaxies = 300135;
    private const int SpadeKing = 200051;

    private readonly BattleManager _battle;
    /// <summary>
    /// Grows through the whole test and is not cleared between attacks, so a check sees what
    /// earlier attacks announced too.
    /// </summary>
    private readonly List<BattleManager.Card?> _announced = [];

    public CardTests()
    {
        AssetManager.MasterFolder = Path.Combine(new ServerOptions().ContentFolder, "master");
        QuestTable.LoadTables();
        DefaultDeckData.Load(1, null);
        var deck = new DeckData.Deck { card = [.. Enumerable.Range(0, DefaultDeckData.Count()).Select(static slot => new Game.Master.Card(DefaultDeckData.GetCardAt(slot), 0))] };
        _battle = new(this);
        _battle.SetRule(new() { enablePreTurn = false, enableTimeLimit = false });
        _battle.SetRandomSeed(1);
        Array.ForEach([0, 1], pid => _battle.EntryPlayer(pid, "", "", 0, 0, 0, 0, deck, null));
        _battle.StartTurn();
        Self.hand.Clear();
    }

    private BattleManager.Player Self => _battle.GetPlayer(0)!;

    private BattleManager.Player Enemy => _battle.GetPlayer(1)!;

    public void Dispose() => AssetManager.MasterFolder = null;

    void BattleManager.EventListener.onSkill(BattleManager.Player player, BattleManager.Card? card, SkillData? skill, bool isEnd)
    {
        // Only the call that is not an end is kept, so a skill reported at its start and its end
        // is listed once.
        if (!isEnd)
        {
            _announced.Add(card);
        }
    }

    [Theory]
    [InlineData(JOKER, KingAboveTheClouds)]
    [InlineData(500007, EmperorOfGalaxies)]
    [InlineData(300110, StarTraveller)]
    [InlineData(300136, KingAboveTheClouds)]
    public void What_always_destroys_gets_past_every_protection(int card, int target)
    {
        var victim = Lay(Enemy.field, target);

        Play(card, victim);

        Assert.Empty(Enemy.field);
    }

    [Theory]
    [InlineData(400118, 20)]
    [InlineData(400139, 30)]
    public void A_spell_heals_also_where_its_other_half_finds_nothing(int spell, int healed)
    {
        Play(spell);

        // Life starts at 200 and the enemy's field is empty, so 20 healed must give exactly 220
        // although the rest of the spell has no target.
        Assert.Equal(200 + healed, Self.life);
    }

    [Fact]
    public void Who_calls_a_creature_back_pays_only_when_it_comes()
    {
        Self.grave.Add(Lay([], SpadeKing));
        Play(400133);
        // The creature came, so 30 of the 200 life are paid.
        Assert.Equal((1, 170), (Self.field.Count, Self.life));

        Self.grave.Add(Lay([], SpadeKing));
        // Five creatures fill the field. The spell can still be played, but nobody can come back,
        // and the life has to stay at 170.
        while (Self.field.Count < 5)
        {
            Lay(Self.field, SpadeKing);
        }

        Play(400133);

        Assert.Equal(170, Self.life);
    }

    [Theory]
    [InlineData(200107, 0, 0, 30)]
    [InlineData(201602, 1, 0, 0)]
    [InlineData(200704, 0, 10, 0)]
    public void Who_gains_by_an_attack_does_so_against_every_victim(int id, int attacksLeft, int growth, int excess)
    {
        foreach (var target in new[] { SpadeKing, StarTraveller, KingAboveTheClouds })
        {
            var victim = Lay(Enemy.field, target);
            var attacker = Lay(Self.field, id);
            // The attack is set 30 above the victim's defence, so each victim falls with exactly
            // 30 to spare, which is the excess in the first row. The enemy's life is read again
            // for each victim, because that excess has lowered it in the round before.
            var (atk, life) = (victim.GetDef() + 30, Enemy.life);
            (attacker.atk, victim.atk) = (atk, 0);

            _battle.Attack(attacker.gid);
            _battle.SelectTargets([victim.gid]);

            Assert.Empty(Enemy.field);
            Assert.Equal((attacksLeft, atk + growth, life - excess), (attacker.canAttackCnt, attacker.atk, Enemy.life));
        }
    }

    [Theory]
    [InlineData(201602)]
    [InlineData(200704)]
    public void What_only_a_victory_brings_is_announced_only_then(int id)
    {
        var attacker = Lay(Self.field, id);
        // The failed attack on 500 comes first. As the list is kept, finding the attacker just
        // once after the second attack also shows that the first announced nothing.
        foreach (var defence in new[] { 500, 1 })
        {
            var victim = Lay(Enemy.field, SpadeKing);
            (victim.atk, victim.def) = (0, defence);
            // An attack uses up the count, so it is given back for the second round.
            attacker.canAttackCnt = 1;

            _battle.Attack(attacker.gid);
            _battle.SelectTargets([victim.gid]);

            Assert.Equal(defence == 1 ? [attacker] : [], _announced);
        }
    }

    [Fact]
    public void A_spell_is_none_of_the_cards_that_it_discards()
    {
        var (discarded, spell) = (Lay(Self.hand, SpadeKing), Lay(Self.hand, REDRAW));

        _battle.Put(spell.gid, true);

        // IsAnswer only tests a choice without making it, so both can be asked in a row: the king
        // alone is accepted, the king with the spell itself is not.
        Assert.Equal((true, false), (Self.IsAnswer([discarded.gid]), Self.IsAnswer([discarded.gid, spell.gid])));
    }

    private BattleManager.Card Lay(List<BattleManager.Card> pile, int id)
    {
        var card = _battle.CreateCard(id, 0, 0);
        pile.Add(card);
        return card;
    }

    /// <summary>
    /// Sets putNum to 1 each time, so that a test can play several cards in one turn. Targets are
    /// passed on only if the engine waits for a choice; without any, it gets an empty answer.
    /// </summary>
    private void Play(int id, params BattleManager.Card[] targets)
    {
        Self.putNum = 1;
        var card = Lay(Self.hand, id);
        Assert.True(_battle.IsPlayable(card.gid));
        _battle.Put(card.gid, true);
        if (_battle.GetSelectMode() != BattleManager.SELECT_NONE)
        {
            _battle.SelectTargets([.. targets.Select(static target => target.gid)]);
        }
    }
}
