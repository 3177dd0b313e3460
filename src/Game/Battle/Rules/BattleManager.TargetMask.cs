/*
 * Describes which cards or players a step may target, as a count plus bit sets for zone, type,
 * race, suit and number and an optional list of ids. Everything but the field is only stored and
 * handed out here; the field can be flipped to the other side, and together with the count it
 * decides whether the step needs a choice.
 */
namespace Quorvel.Game.Battle.Rules;

public partial class BattleManager
{
    /// <summary>The filter behind every choice of targets in a battle.</summary>
    public sealed partial class TargetMask
    {
        /// <summary>
        /// Own zones take bits 0 to 5 and the opposing ones bits 6 to 11 in the same order, because
        /// FlipField shifts by six: SELF_HAND with SELF_FIELD is 12 and becomes 768, ENEMY_HAND
        /// with ENEMY_FIELD.
        /// </summary>
        public const int SELF_PLAYER = 1;
        public const int SELF_STACK = 2;
        public const int SELF_HAND = 4;
        public const int SELF_FIELD = 8;
        public const int SELF_GRAVE = 16;
        public const int SELF_DECK = 32;
        public const int ENEMY_PLAYER = 64;
        public const int ENEMY_STACK = 128;
        public const int ENEMY_HAND = 256;
        public const int ENEMY_FIELD = 512;
        public const int ENEMY_GRAVE = 1024;
        public const int ENEMY_DECK = 2048;
        /// <summary>
        /// These four belong to no side, so FlipField leaves bits 12 to 15 where they are.
        /// </summary>
        public const int SELF = 4096;
        public const int ATTACK = 8192;
        public const int PUT = 16384;
        public const int LAST_TARGET = 32768;

        public const int TYPE_CREATURE = 1;
        public const int TYPE_SPELL = 2;
        public const int TYPE_SUMMON = 4;

        /// <summary>
        /// The two sets share no bit and together fill bits 0 to 12: 1022 is bits 1 to 9, 7169 is
        /// bit 0 and bits 10 to 12.
        /// </summary>
        public const int NUMBER_LOW = 1022;
        public const int NUMBER_HIGH = 7169;

        /// <summary>
        /// A count of zero makes CanAutoSelect true whatever the field is; with -1 the field still
        /// decides.
        /// </summary>
        public const int ALL = 0;
        public const int INFINITE = -1;

        /// <summary>
        /// FlipField changes this in place, so everyone holding the same mask sees the other side.
        /// </summary>
        private int _field;
        private int _type;
        private int _race;
        private int _suit;
        private int _number;
        private readonly IReadOnlyList<int>? _cidList;
        private readonly int _count;

        public TargetMask(int count, int field, int type, int race, int suit, int number, IReadOnlyList<int>? cidList)
        {
            _count = count;
            _field = field;
            _type = type;
            _race = race;
            _suit = suit;
            _number = number;
            _cidList = cidList;
        }

        public int GetCount() => _count;

        /// <summary>
        /// Hides object.GetType, so on a mask this gives the type bits and not the runtime type.
        /// </summary>
        public new int GetType() => _type;

        /// <summary>Swaps own and opposing zones: the same mask seen from the other side.</summary>
        public void FlipField() => _field = ((_field >> 6) & 0x3F) | (_field & 0xF000) | ((_field << 6) & 0xFC0);

        /// <summary>Whether a step with this mask chooses its own targets.</summary>
        public bool CanAutoSelect() =>
            _count == ALL || _field is SELF_PLAYER or SELF_STACK or SELF_GRAVE or ENEMY_PLAYER or ENEMY_STACK
                or ENEMY_GRAVE or SELF or ATTACK or PUT or LAST_TARGET;
    }
}
