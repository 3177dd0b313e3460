using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Battle.Rules;

public partial class QuestBattleManager
{
    /// <summary>An opponent that plays a deck like a person, with the habits that its table row gives it.</summary>
    public partial class Npc : Enemy
    {
        private const int ACTION_REPEAT_LIMIT = 100;

        private readonly NpcData npc;
        private readonly Simulator sim;

        protected int stackReadCount;
        protected bool enableSummon;
        protected bool enableSummonRemoval;

        // Cards that this turn no longer considers.
        private HashSet<int> exclusion = [];
        private int summonFilter;
        private int summonExclusion;
        private bool enableSpell;
        private bool enablePokerBuff;
        private int actSeq;
        private int retryCnt;
        private int actRepeatCount;

        // After a turn with a summon the next one is less likely.
        private bool excSummon;
        private int summonRatio;

        public Npc(BattleManager manager, int npcId) : base(manager)
        {
            npc = NpcData.Get(npcId) ?? throw new ArgumentException($"NPC {npcId} not found");
            sim = new Simulator(this);
            uid = npcId;
            life = npc.life;
            name = npc.name;
            skin = npc.skin;
            stackReadCount = npc.stackReadCount;
            turnCounter = [.. npc.cntAct.Select(action => new ActionCounter(action))];
        }

        public override bool IsThinking => _thought is not null;

        public override Player Clone()
        {
            var copy = (Npc)base.Clone();
            copy.exclusion = [];
            copy._thought = null;
            return copy;
        }

        public override string GetImagePath() => npc.imgPath;

        public override Sound.SoundStream? GetVoice(int type) => npc.voices[type];

        /// <summary>The deck's last card is always a plain Joker: the computer plays no Joker Time.</summary>
        public override void RegisterDeck(DeckData.Deck deck, Master.Card? extraCard)
        {
            base.RegisterDeck(deck, null);
            stack[^1] = new Card(0, new Master.Card(CardCodes.JOKER, 1, 0, 0), sleeve, false);
        }

        /// <summary>Some opponents draw the best of the cards on top of their pile first.</summary>
        public override List<Card> Draw(int drawNum, TargetMask? mask, bool addHand)
        {
            stack.SortStable(Math.Min(stackReadCount, stack.Count), ByPriority);
            return base.Draw(drawNum, mask, addHand);
        }

        public override void PreTurn()
        {
            Redraw();
            SortHand();
            for (var i = 0; i < Math.Min(npc.preTurnPutCount, PRETURN_CARD_MAX); i++)
            {
                var playable = hand.FindAll(card => manager.IsPlayable(card.gid));
                if ((npc.putEffDecision <= 0 ? playable.FirstOrDefault() : playable.MaxBy(card => card.GetAtk())) is not { } card)
                {
                    break;
                }

                manager.Put(gid, card.gid, false);
            }

            var playsFirst = manager.GetCurrentPlayerId() == gid;
            for (var i = 0; i < turnCounter.Count; i++)
            {
                turnCounter[i].count += playsFirst ? 1 : 0;
                ReportCounter(i, turnCounter[i]);
            }

            manager.EndPreTurn(gid);
        }

        public override void StartTurn()
        {
            exclusion.Clear();
            summonRatio = excSummon ? Math.Max(0, summonRatio - npc.summonContinueDecay) : npc.summonRatio;
            excSummon = false;
            enableSummon = LotAction(summonRatio);
            summonFilter = npc.summonFilter;
            summonExclusion = npc.summonExcNumber;
            enableSummonRemoval = LotAction(npc.summonRemovalRatio);
            enableSpell = LotAction(npc.magicRatio);
            enablePokerBuff = LotAction(npc.raiseRatio);
            Log($"enableSummon {enableSummon} enableSummonRemoval {enableSummonRemoval} enablePokerBuff {enablePokerBuff}");
            _putGid = 0;
            delayPut = false;
            actSeq = 0;
            retryCnt = 0;
            actRepeatCount = 0;
            _thought = null;
        }

        /// <summary>Goes on with a turn that is known only from its records. What they show as tried is not tried again.</summary>
        public void ResumeTurn(List<JSONObject> records)
        {
            StartTurn();
            foreach (var record in records.Where(record => record["pid"].AsInt == gid))
            {
                actRepeatCount++;
                switch (record["act"].Value)
                {
                    case BattleAct.Attack:
                    case BattleAct.Put when record["spell"].AsBool:
                        exclusion.Add(record["gid"].AsInt);
                        break;
                    case BattleAct.Summon:
                        enableSummon = false;
                        break;
                }
            }
        }

        private bool LotAction(int ratio)
        {
            if (ratio == 0)
            {
                return false;
            }

            var draw = Rand(NpcData.MAX_RATIO);
            Log($"LotAction {draw} < {ratio}");
            return draw < ratio;
        }

        // Whoever watches has to see the new hand come, so there the redraw is an action like a player's.
        private void Redraw()
        {
            if (IsWatched)
            {
                manager.Mulligan(gid);
            }
            else if (CanMulligan())
            {
                Mulligan();
            }
        }

        // The order of a hand can decide what a random effect hits, and those who watch do not see it change.
        private void SortHand()
        {
            if (!IsWatched)
            {
                hand.SortStable(ByPriority);
            }
        }

        // In decks of the computer a card's level says how gladly it is played.
        private static int ByPriority(Card a, Card b) => b.lv - a.lv;
    }
}
