using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Rules;

public partial class BattleManager
{
    /// <summary>One side of a battle: its piles, its life and the effects it is running.</summary>
    public partial class Player(BattleManager manager)
    {
        public const int VOICE_APPEAR = 0;
        public const int VOICE_ELIMINATE = 1;
        public const int VOICE_TURN_START = 2;
        public const int VOICE_SUMMON = 3;
        public const int VOICE_DAMAGE = 4;
        public const int VOICE_UNIT_BREAK = 5;
        public const int VOICE_PROVOKE = 6;

        public const int STACK_ALL = 1;
        public const int STACK_SEVEN = 2;
        public const int STACK_JOKER = 3;

        public int uid;
        public string name = "";
        public string title = "";
        public int skin;

        /// <summary>The rank, or in online battles its points.</summary>
        public int rank;

        /// <summary>The ATTR flags of <see cref="Profile.UserData"/>.</summary>
        public int attr;

        /// <summary>The battle-wide id, which is also the index in the list of players.</summary>
        public int gid;

        public int life = INITIAL_PLAYER_LIFE;

        /// <summary>Creatures that may still be put in this turn.</summary>
        public int putNum;

        public int sleeve;
        public int luck;
        public bool isPreTurn = true;
        public bool isSurrender;
        public int continueCount;

        /// <summary>Poker hands that may summon although no put is left.</summary>
        public int extendSummon;

        /// <summary>The registered deck in slot order.</summary>
        public List<Master.Card> deck = [];

        /// <summary>The draw pile, its top first.</summary>
        public List<Card> stack = [];

        /// <summary>One template for each level of poker hand; a summon makes a new card from it.</summary>
        public List<Card> summon = [];

        public List<Card> hand = [];
        public List<Card> field = [];
        public List<Card> grave = [];

        /// <summary>Cards that return to the field when the owner's next turn starts.</summary>
        public List<Card> ash = [];

        /// <summary>Broken cards that were made during the battle.</summary>
        public List<Card> trash = [];

        /// <summary>The enchants on the player itself.</summary>
        public List<Enchant> enchant = [];

        protected BattleManager manager = manager;
        private Player? _enemy;
        private int mulliganCount;

        /// <summary>The other player; there is one from the start of the game on.</summary>
        public Player enemy
        {
            get => _enemy ?? throw new InvalidOperationException("The battle has not started");
            set => _enemy = value;
        }

        public int GetGid() => gid;

        public string GetName() => name;

        public int GetLife() => life;

        public int GetUid() => uid;

        public string GetTitle() => title;

        public int GetRank() => rank;

        public int GetAttr() => attr;

        public int GetSkin() => skin;

        /// <summary>Only the computer's players have voices.</summary>
        public virtual Sound.SoundStream? GetVoice(int type) => null;

        [Vocabulary]
        public virtual bool IsReady() => stack.Count > 0;

        /// <summary>A copy that plays on without touching this player; the battle's own copy links it up.</summary>
        public virtual Player Clone()
        {
            var copy = (Player)MemberwiseClone();
            copy.stack = Copy(stack);
            copy.hand = Copy(hand);
            copy.field = Copy(field);
            copy.grave = Copy(grave);
            copy.ash = Copy(ash);
            copy.trash = Copy(trash);
            copy.enchant = enchant.ConvertAll(e => e.Clone());
            copy.putCard = copy.Find(putCard);
            copy._nextQuestion = _nextQuestion is null ? null : _nextQuestion with { Card = copy.Find(_nextQuestion.Card) };
            copy.delaySkillEffects = new();
            copy.lastTarget = lastTarget is null ? null : [.. lastTarget];
            return copy;
        }

        /// <summary>Damages this player or one of its cards; false when the id is of neither.</summary>
        internal bool Damage(int gid, int damage, Player? attacker)
        {
            if (gid == this.gid)
            {
                if (damage <= 0 || life >= 1)
                {
                    life = Math.Max(life - damage, 0);
                    manager.DispatchDamage(this, null, damage, life < 1, attacker);
                    if (life < 1)
                    {
                        manager.Defeat(this, attacker);
                    }
                }

                return true;
            }

            if (GetCard(gid, false) is not { } card)
            {
                return false;
            }

            if (damage <= 0 || card.GetDef() >= 1)
            {
                card.Damage(damage);
                manager.DispatchDamage(this, card, damage, card.GetDef() < 1, attacker);
                if (card.GetDef() < 1)
                {
                    Break(card, attacker);
                }
            }

            return true;
        }

        internal void RefreshReference(BattleManager manager, Player enemy)
        {
            this.manager = manager;
            _enemy = enemy;
            enchant.ForEach(e => e.RefreshReference(manager));
            foreach (var pile in (ReadOnlySpan<List<Card>>)[stack, hand, field, grave, ash, trash])
            {
                pile.ForEach(card => card.RefreshReference(manager));
            }
        }

        private Card? Find(Card? card) => card is null ? null : GetCard(card.gid, false);

        private static List<Card> Copy(List<Card> cards) => cards.ConvertAll(card => new Card(card));
    }
}
