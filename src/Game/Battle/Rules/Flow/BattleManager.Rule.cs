namespace Quorvel.Game.Battle.Rules;

public partial class BattleManager
{
    /// <summary>The switches of one battle. The engine keeps the instance: changes count until the game starts.</summary>
    public sealed class Rule
    {
        /// <summary>The hand is refilled to 5 cards.</summary>
        public const int DRAW_5 = 0;

        /// <summary>The hand is refilled to 7 cards.</summary>
        public const int DRAW_7 = 1;

        /// <summary>The hand opens with 5 cards; its refill starts at 4 and grows to 7.</summary>
        public const int DRAW_47 = 2;

        /// <summary>Each deck gets the Joker Time card in place of its Joker.</summary>
        public bool enableJokerTime;

        /// <summary>The very first turn may put a creature.</summary>
        public bool enablePlayFirstPut;

        public bool enablePreTurn = true;

        public bool enableTimeLimit = true;

        /// <summary>The first player draws its Joker right after the opening hand.</summary>
        public bool enableForceJoker;

        /// <summary>The first player keeps the order of its deck.</summary>
        public bool disableShuffle;

        public int drawType = DRAW_5;

        public int firstPlayerIdx;

        /// <summary>How often each player may go on after a defeat; negative means without limit.</summary>
        public int continueCount;
    }
}
