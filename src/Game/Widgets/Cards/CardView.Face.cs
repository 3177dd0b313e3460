/*
 * Draws the front of a card on views that are looked up once and reused for one card after
 * another. Show refills the frame, names, index, illustration and stats, and hides what the new
 * card lacks, so that nothing of the former one stays in sight. Stats, race, skill and the show
 * flag are kept in fields, which lets the smaller setters change one of them later without the
 * card. ShowDetails decides from them which of the stats and icons are seen.
 */
using Quorvel.Engine.Assets;
using Quorvel.Engine.Drawing;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Widgets;

public partial class CardView
{
    /// <summary>Everything that is printed on the front of a card.</summary>
    private sealed class Face(View front)
    {
        public const string StillIllustrations = "card/illust/";
        public const string LivingIllustrations = "card/illust/Prefabs/";

        /// <summary>Before the name of an illustration: what of a rare card's figure lies over the frame.</summary>
        private const string Overlap = "over_";

        private const int LowestFoilRarity = 4;
        private const int SpecialFrame = 9;
        /// <summary>
        /// Added to the rarity's frame number to reach the frames of the summons.
        /// </summary>
        private const int SummonFrames = 20;
        private const int BlankSummonFrame = 22;

        /// <summary>
        /// Frame number by rarity: 0 and 1 share frame 0, and 5 takes frame 6.
        /// </summary>
        private static readonly int[] frameRare = [0, 0, 1, 2, 4, 6];

        private readonly RectMask imageMask = front.Need<RectMask>("ImageMask");
        private readonly ImageView image = front.Need<ImageView>("Image");
        private readonly ImageView frame = front.Need<ImageView>("Frame");
        private readonly ImageView frameBack = front.Need<ImageView>("FrameBack");
        private readonly ImageView frameSide = front.Need<ImageView>("FrameSide");
        private readonly ImageView _over = front.Need<ImageView>("Over");
        private readonly View _foil = front.Need<View>("Foil");
        private readonly TextView txtName = front.Need<TextView>("TxtName");
        private readonly TextView _summonName = front.Need<TextView>("TxtSummonName");
        private readonly TextView txtPokerHand = front.Need<TextView>("TxtPokerHand");
        private readonly ImageView suitIcon = front.Need<ImageView>("Mark");
        private readonly TextView txtNumber = front.Need<TextView>("TxtNumber");
        private readonly View _jokerMark = front.Need<View>("JokerMark");
        private readonly View unitInfo = front.Need<View>("UnitInfo");
        private readonly MagicInfo magicInfo = front.Need<MagicInfo>("MagicInfo");
        private readonly View _stats = front.Need<View>("Stats");
        private readonly View _attack = front.Need<View>("Attack");
        private readonly View _defence = front.Need<View>("Defence");
        private readonly View _names = front.Need<View>("Names");
        private readonly TextView txtAtk = front.Need<TextView>("TxtAtk");
        private readonly TextView txtDef = front.Need<TextView>("TxtDef");
        private readonly ImageView skillIcon = front.Need<ImageView>("SkillIcon");
        private readonly ImageView raceIcon = front.Need<ImageView>("RaceIcon");
        private readonly View friendIcon = front.Need<View>("SMate");
        private View? _illustration;
        private bool _isCreature;
        private int atk;
        private int def;
        private int codeRace;
        /// <summary>
        /// Set by SetSkillIcon alone; Show leaves it as it was.
        /// </summary>
        private int codeSkill;
        /// <summary>
        /// Outlives the card: once details are turned off, they stay off for the next card too.
        /// </summary>
        private bool showState = true;

        /// <summary>The moving illustration of a picture; most have none.</summary>
        public static Template? FindLivingIllustration(string name) => AssetManager.Find<Template>(LivingIllustrations + name);

        public void Show(BattleManager.Card card)
        {
            ShowFrame(card);
            ShowNames(card);
            ShowIndex(card);
            ShowIllustration(card);

            _isCreature = card.IsCreature();
            atk = card.GetAtk();
            def = card.GetDef();
            // Adding nothing writes the new figures and raises a negative one to 0.
            AddStats(0, 0);
            SetRaceIcon(card.GetRace());
            // Comes after the creature flag and the race are set, because it reads both.
            // SetRaceIcon shows its icon whatever the show flag says, and this hides it again if
            // details are off.
            ShowInfo();

            if (card.IsSpell())
            {
                magicInfo.Set(card);
            }

            magicInfo.SetActive(card.IsSpell());
            unitInfo.SetActive(!card.IsSpell());
            friendIcon.SetActive(card.isExtra);
        }

        /// <summary>
        /// Puts attack above defence, or both side by side. With attack at x -100 and a defence 40
        /// high, stacking moves attack up to 40 and defence to x -100; unstacking puts them back to
        /// 0 and 100. Attack's x is never changed here, so the switch can be repeated.
        /// </summary>
        public void StackStats(bool isStacked)
        {
            _attack.SetPosY(isStacked ? _defence.GetHeight() : 0);
            _defence.SetPosX(isStacked ? _attack.GetPosX() : -_attack.GetPosX());
            _names.SetActive(!isStacked);
        }

        public void SetMaskMode(int mode) => imageMask.SetMode(mode);

        /// <summary>
        /// Applies the stored flag again, with stats for creatures only.
        /// </summary>
        public void ShowInfo() => ShowDetails(stats: _isCreature && showState);

        /// <summary>
        /// Stores the flag and applies it to the stats without asking for a creature; the next
        /// ShowInfo without an argument limits them again.
        /// </summary>
        public void ShowInfo(bool show)
        {
            showState = show;
            ShowDetails(stats: show);
        }

        public void SetRaceIcon(int race)
        {
            codeRace = race;
            ShowPicture(raceIcon, race == 0 ? null : $"card/race/race{race}-2");
        }

        public void SetSkillIcon(int skillId)
        {
            codeSkill = skillId;
            ShowPicture(skillIcon, SkillIcons.PathOf(skillId));
        }

        /// <summary>
        /// The running totals stop at 0, and what goes below is lost: an attack of 3 that takes -5
        /// and then +2 ends at 2.
        /// </summary>
        public void AddStats(int attack, int defence)
        {
            (atk, def) = (Math.Max(atk + attack, 0), Math.Max(def + defence, 0));
            txtAtk.SetText(atk.ToString());
            txtDef.SetText(def.ToString());
        }

        /// <summary>
        /// A null path hides the view and leaves its old picture in place, unseen.
        /// </summary>
        private static void ShowPicture(ImageView view, string? path)
        {
            view.SetActive(path is not null);
            if (path is not null)
            {
                view.SetImageSource(path);
            }
        }

        private void ShowFrame(Card card)
        {
            // Seven-kill and redraw cards take the special frame whatever their rarity. Others are
            // clamped to the table, so a rarity of 7 reads entry 5 and gets frame 6.
            var number = card.IsSevenKill() || card.IsRedraw() ? SpecialFrame : frameRare[Math.Clamp(card.GetRare(), 0, frameRare.Length - 1)];
            var (isSummon, isBlank) = (card.IsSummon(), card.GetId() == 0);
            frame.SetHeight(isSummon ? 644 : 592);
            // At rarity 4 an ordinary card gets "frame4" and a summon "frame24"; a summon with id
            // 0 gets the blank frame.
            frame.SetImageSource("card/frame/frame" + (!isSummon ? number : isBlank ? BlankSummonFrame : SummonFrames + number));
            ShowPicture(frameBack, isSummon && !isBlank ? null : "card/frame/frame_back" + number);
            // Frames 0 and 1, those of rarities 0 to 2, have no side picture.
            ShowPicture(frameSide, number <= 1 ? null : "card/frame/frame_side" + number);
            _foil.SetActive(card.GetRare() >= LowestFoilRarity);
        }

        private void ShowNames(Card card)
        {
            var name = card.IsJoker() ? "" : card.GetName();
            txtName.SetText(name);
            txtName.SetActive(!card.IsSummon());
            _summonName.SetActive(card.IsSummon());
            txtPokerHand.SetActive(card.IsSummon());
            if (card.IsSummon())
            {
                _summonName.SetText(name);
                txtPokerHand.SetText(card.GetPokerHandName());
            }
        }

        private void ShowIndex(Card card)
        {
            // Summons, jokers, negative ids and cards without a suit carry no suit and number.
            var hasIndex = !card.IsSummon() && !card.IsJoker() && card.GetId() >= 0 && card.GetSuit() > 0;
            _jokerMark.SetActive(card.IsJoker());
            ShowPicture(suitIcon, hasIndex ? "card/suit/suit" + card.GetSuit() : null);
            if (hasIndex)
            {
                txtNumber.SetText(card.GetNumberString());
                // Suits count from 1, the palette's colours from 0.
                txtNumber.SetTextColor(Palette.Of(txtNumber, card.GetSuit() - 1));
            }
        }

        private void ShowIllustration(Card card)
        {
            // Each call creates its own moving illustration, so the former one has to go first.
            _illustration?.Destroy();
            var name = card.GetImgPath();
            _illustration = name is not null && FindLivingIllustration(name) is { } living ? new View(living.Create()) : null;
            imageMask.SetActive(_illustration is not null);
            // The still picture gives way to a moving one; without a name neither is shown.
            ShowPicture(image, name is null || _illustration is not null ? null : StillIllustrations + name);
            var over = StillIllustrations + Overlap + name;
            // The overlapping part is looked up first, so that a card without one hides the view.
            ShowPicture(_over, _illustration is null && AssetManager.Find<Sprite>(over) is not null ? over : null);
            foreach (var picture in new[] { image, _over })
            {
                picture.SetPosY(card.IsSummon() ? 31 : 7);
                picture.SetScale(card.IsSummon() ? 0.94f : 0.89f);
            }

            if (_illustration is not null)
            {
                imageMask.AddView(_illustration);
            }
        }

        /// <summary>
        /// The caller decides on the stats, while the icons follow the stored flag and also need a
        /// skill with an icon or a race other than 0.
        /// </summary>
        private void ShowDetails(bool stats)
        {
            _stats.SetActive(stats);
            skillIcon.SetActive(showState && SkillIcons.PathOf(codeSkill) is not null);
            raceIcon.SetActive(showState && codeRace != 0);
        }
    }
}
