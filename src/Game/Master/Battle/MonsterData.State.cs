/*
 * Turns one row of monster.json into a read-only State. The constructor resolves card sets and
 * action patterns at once instead of keeping their names, so MonsterCardSetData and
 * MonsterActionPatternData must be loaded before it runs. An empty set or pattern column gives
 * null, but a name that cannot be found throws. NpcData uses ParseVoice as well, for its own voice
 * columns.
 */
using System.Numerics;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Master;

public partial class MonsterData
{
    /// <summary>One life bar of a monster: how it looks, what it can do and the numbers behind its actions.</summary>
    public sealed class State
    {
        private const string VoiceFolder = "sound/voice/";
        /// <summary>
        /// The z coordinate of every state; a row supplies only x and y.
        /// </summary>
        private const float Depth = 20;

        /// <summary>A monster only ever moves to a state with a higher number, so healing brings none back.</summary>
        public readonly int sta;
        /// <summary>
        /// The length of this bar alone. MonsterData.GetState subtracts these in list order to find
        /// the bar in use.
        /// </summary>
        public readonly int life;
        public readonly string name;
        public readonly string imgPath;
        /// <summary>
        /// Indexed by VOICE_APPEAR and VOICE_ELIMINATE; an entry is null where the row names no
        /// voice.
        /// </summary>
        public readonly IReadOnlyList<Sound.SoundStream?> voices;
        public readonly int emotion;
        public readonly int race;
        public readonly int atk;
        public readonly int atkH;
        public readonly int dAtk;
        public readonly int dAtkH;
        public readonly int heal;
        public readonly int healH;
        public readonly int buff;
        public readonly int buffH;
        public readonly int dbuff;
        public readonly int dbuffH;
        /// <summary>
        /// Null if the row names no set. States that name the same set share one list.
        /// </summary>
        public readonly IReadOnlyList<MonsterCardSetData>? lowSet;
        public readonly IReadOnlyList<MonsterCardSetData>? highSet;
        public readonly IReadOnlyList<MonsterCardSetData>? summonSet;

        /// <summary>A card that is never drawn from the sets.</summary>
        public readonly int csetExc;
        public readonly Action? uniAct;
        public readonly Action? turnAct;
        public readonly Action? defAct;
        /// <summary>
        /// Empty slots are left out, so an index need not match the column number: with only c1a
        /// and c3a filled, the pattern of c3a is at index 1.
        /// </summary>
        public readonly IReadOnlyList<CounterAction> cntAct;

        /// <summary>The cards that the state begins with.</summary>
        public readonly IReadOnlyList<PreCard> preCards;
        public readonly int stageId;
        public readonly Vector3 position;
        public readonly float scale;
        public readonly string? bgm;

        /// <summary>The card that stands for the monster in card views.</summary>
        public readonly int cid;

        internal State(JSONObject row)
        {
            sta = row.Int("sta");
            life = row.Int("life");
            name = row.Text("name");
            imgPath = row.Text("img");
            // The order has to match VOICE_APPEAR (0) and VOICE_ELIMINATE (1).
            voices = [ParseVoice(row.Text("voapp")), ParseVoice(row.Text("voelm"))];
            emotion = row.Int("emo");
            race = row.Int("race");
            atk = row.Int("atk");
            atkH = row.Int("atkh");
            dAtk = row.Int("datk");
            dAtkH = row.Int("datkh");
            heal = row.Int("heal");
            healH = row.Int("healh");
            buff = row.Int("buff");
            buffH = row.Int("buffh");
            dbuff = row.Int("dbuff");
            dbuffH = row.Int("dbuffh");
            lowSet = CardSet("csetl");
            highSet = CardSet("cseth");
            summonSet = CardSet("csets");
            csetExc = row.Int("csetexc");
            uniAct = Pattern("uact");
            turnAct = Pattern("tact");
            defAct = Pattern("dact");
            cntAct = CounterAction.ReadAll(row);
            // The spread runs the iterator here, so a malformed card text fails while the row is
            // being read and not at first use.
            preCards = [.. ReadPreCards(row)];
            stageId = row.Int("stg");
            position = new(row.Float("x"), row.Float("y"), Depth);
            scale = row.Float("scale");
            bgm = row.Name("bgm");
            cid = row.Int("cid");

            IReadOnlyList<MonsterCardSetData>? CardSet(string key) => row.Name(key) is { } set ? MonsterCardSetData.Get(set) : null;
            Action? Pattern(string key) => row.Name(key) is { } pattern ? new(pattern) : null;
        }

        public static Sound.SoundStream? ParseVoice(string text) =>
            MasterRow.NameOrNull(text) is { } names ? new(names, VoiceFolder) : null;

        /// <summary>A card id, or the card set to draw one from.</summary>
        public static int ParseVariable(string text)
        {
            // Only names with # are lowered, so #CL and #cl mean the same. Other text must be a
            // whole number: 1203 gives 1203, and abc throws. SpellEffect.ParseVariable knows more
            // names; #atk, for one, throws here.
            var name = text.StartsWith('#') ? text.ToLower() : text;
            return name switch
            {
                "#cl" => SpellData.VAR_CL,
                "#ch" => SpellData.VAR_CH,
                "#cs" => SpellData.VAR_CS,
                _ => int.TryParse(name, out var id) ? id : throw new FormatException("MonsterData ParseVariable " + name),
            };
        }

        private static IEnumerable<PreCard> ReadPreCards(JSONObject row)
        {
            for (var i = 1; i <= 2; i++)
            {
                // The two slots are independent: pcid2 is read even if pcid1 is empty.
                if (row.Name("pcid" + i) is { } card)
                {
                    yield return new(ParseVariable(card), row.Int("pcelv" + i));
                }
            }
        }
    }

    /// <summary>
    /// The id may be VAR_CL, VAR_CH or VAR_CS in place of a card id, so check for those before
    /// looking up a card.
    /// </summary>
    public sealed record PreCard(int id, int elv);
}
