/*
 * Holds the values of one row of the card table, or blanks where there is no row, and sorts cards
 * into kinds by type and number. CardData makes one for each evolution level, and Card reads it
 * through GetStatus. The fields are set in the constructor and stay fixed; spell and skill are
 * looked up there too, so their tables have to be loaded before the cards.
 */
using static Quorvel.Shared.CardCodes;

namespace Quorvel.Game.Master;

public partial class CardData
{
    /// <summary>What a card is at one evolution level.</summary>
    public sealed class Status
    {
        public readonly string name = "";
        public readonly int number;
        public readonly int suit;
        public readonly int rare;
        public readonly int type;
        public readonly int race;
        public readonly string? atkEff;
        public readonly string? atkSe;
        public readonly string? imgPath;
        public readonly int atk;
        public readonly int def;
        public readonly SpellData? spell;
        public readonly SkillData? skill;
        /// <summary>
        /// Four entries even without a row, so that the VOICE_ indexes of CardData hold for a blank
        /// status as well.
        /// </summary>
        public readonly IReadOnlyList<string?> voices = [null, null, null, null];
        public readonly string flavor = "";
        public readonly string voiceactor = "";

        /// <summary>How far one synthesized copy raises the chance value.</summary>
        public readonly int evoStep;
        /// <summary>
        /// The level at which Card.isChanceMax turns true. With 90 here and an evoBonus of 10,
        /// GetMaxChance gives 100.
        /// </summary>
        public readonly int evoMax;

        /// <summary>Added to the chance value once it has reached its maximum.</summary>
        public readonly int evoBonus;

        /// <summary>What disenchanting one copy yields.</summary>
        public readonly IReadOnlyList<Item> itemFuse = [];
        public readonly int goldSynthesize;
        public readonly int skin;
        public readonly string bgd = "";

        /// <summary>
        /// A blank status: numbers are 0, texts empty, spell and skill null. It serves the
        /// catalogue's two special rows and levels that have no row yet.
        /// </summary>
        internal Status(string? imgPath = null) => this.imgPath = imgPath;

        internal Status(JSONObject row)
        {
            name = row.Text("name");
            number = row.Int("number");
            suit = row.Int("suit");
            rare = row.Int("rare");
            type = row.Int("type");
            race = row.Int("race");
            atkEff = MasterRow.NameOrNull(row.Required("aeff"));
            atkSe = MasterRow.NameOrNull(row.Required("ase"));
            imgPath = row.Text("img");
            atk = row.Int("atk");
            def = row.Int("def");
            // Null if the spell table has no such id, or is not loaded yet; nothing looks it up
            // again later.
            spell = SpellData.Get(row.Int("spell"));
            skill = SkillData.Get(row.Int("skill"));
            // The order must match VOICE_APPEAR, VOICE_ATTACK, VOICE_SKILL and VOICE_EVOLVE, since
            // callers pick a voice by index.
            voices = [row.Name("voapp"), row.Name("voatk"), row.Name("voskl"), row.Name("voevo")];
            flavor = row.Text("flavor");
            voiceactor = row.Text("voiceactor");
            evoStep = row.Int("cup");
            evoMax = row.Int("cmax");
            evoBonus = row.Int("cmaxb");
            // The spread runs the iterator at once, so the items are fixed here and the row is not
            // needed afterwards.
            itemFuse = [.. FuseItems(row)];
            goldSynthesize = row.Int("sgold");
            skin = row.Int("sid");
            bgd = row.Text("bgd");
        }

        /// <summary>The rank as it stands on the card; summon cards have none.</summary>
        public static string GetNumberString(int number) => number switch
        {
            1 => "A",
            >= 2 and <= 10 => number.ToString(),
            11 => "J",
            12 => "Q",
            13 => "K",
            _ => "",
        };

        [Vocabulary]
        public string GetNumberString() => GetNumberString(number);

        /// <summary>The poker hand that calls a summon card, from 1 for one pair.</summary>
        public int GetPokerHandLv() => number - 13;

        /// <summary>
        /// Summons count as creatures but not as monsters, and suit monsters the other way round;
        /// only TYPE_CREATURE passes both tests.
        /// </summary>
        public bool IsCreature() => type is TYPE_CREATURE or TYPE_SUMMON;

        public bool IsMonster() => type is TYPE_CREATURE or TYPE_SUIT_MONSTER;

        public bool IsSummon() => type == TYPE_SUMMON;

        /// <summary>
        /// A joker passes this as well as IsJoker, so code that treats jokers apart must ask
        /// IsJoker first.
        /// </summary>
        public bool IsSpell() => type is TYPE_SPELL or TYPE_JOKER;

        public bool IsJoker() => type == TYPE_JOKER;

        [Vocabulary]
        public bool IsSuitMonster() => type == TYPE_SUIT_MONSTER;

        /// <summary>
        /// The ace, J, Q and K, the same four that TargetCodes.NUMBER_HIGH has as bits 0, 10, 11
        /// and 12. Card.GetDisenchantItem doubles its amount for them.
        /// </summary>
        public bool IsHighNumber() => number is 1 or 11 or 12 or 13;

        /// <summary>
        /// Reads the pairs fid1 and fcount1 to fid3 and fcount3. An id of 0 is an unused place and
        /// is skipped, so ids 5, 0, 7 give two items; the count is not checked.
        /// </summary>
        private static IEnumerable<Item> FuseItems(JSONObject row)
        {
            for (var i = 1; i <= 3; i++)
            {
                if (row.Int("fid" + i) is var id && id != 0)
                {
                    yield return new(id, row.Int("fcount" + i));
                }
            }
        }
    }
}
