/*
 * Deals a pack's cards one after another, or skips to all of them laid out. MoveCard moves the
 * card at indexCard; one not marked first goes on through LandCard to NextCard, while a first one
 * stops in DispCard until ShowNextCard puts it down. NextCard raises indexCard and calls MoveCard
 * again, until the index reaches BoosterPack.CARDS and EndPackage takes over. stateShow records
 * the stage.
 */
using Quorvel.Game.Master;
using static Quorvel.Game.Master.SystemVoiceData.ID;
using static Quorvel.Game.Shop.SceneBoosterResult.BoosterEffector.SHOW_STATE;

namespace Quorvel.Game.Shop;

public partial class SceneBoosterResult
{
    public partial class BoosterEffector
    {
        /// <summary>Lays all five cards out at once.</summary>
        public void SkipEffect()
        {
            // Must come before SetAllEffect, for it clears the capture effects that SetAllEffect
            // starts again.
            StopAllEffects();
            SetAllEffect();
            stateShow = STATE_LAYOUT;
            Await(packages.PlayLayout, EndPackage);
        }

        /// <summary>The rarest cards and all summons get the larger effects.</summary>
        private static bool IsGrand(Card card) => card.GetRare() >= 5 || card.IsSummon();

        /// <summary>
        /// Rarities 0 to 2 get no sound, and values outside 0 to 6 fall to the last arm.
        /// </summary>
        private static (string? Sound, SystemVoiceData.ID Voice) RevealOf(int rarity) => rarity switch
        {
            0 or 1 or 2 => (null, GACHA_GET_NEW),
            3 => ("se_066", GACHA_GET_R),
            4 => ("se_066", GACHA_GET_HR),
            5 => ("se_023", GACHA_GET_SR),
            6 => ("se_023", GACHA_GET_UR),
            _ => ("se_066", GACHA_GET_NEW),
        };

        private BuyCard CardAt(int index) => getCard[indexPackage][index];

        private void MoveCard()
        {
            if (indexCard == BoosterPack.CARDS)
            {
                EndPackage();
                return;
            }

            var card = CardAt(indexCard);
            RareIconEffect(indexCard);
            PlaySe("se_010");
            Await(done => packages.PlayMove(indexCard, card.first, done), card.first ? DispCard : LandCard);
        }

        private void LandCard()
        {
            // The arms are tried from the top: rarity 5 takes se_023, 4 takes se_087, and 2 gives
            // null.
            PlaySe(CardAt(indexCard).GetRare() switch
            {
                >= 5 => "se_023",
                >= 3 => "se_087",
                _ => null,
            });
            NextCard();
        }

        private void DispCard()
        {
            var card = CardAt(indexCard);
            // The chain of steps pauses here: nothing below leads on to the next card, which waits
            // for ShowNextCard.
            stateShow = STATE_SHOWNEW;
            NewIconEffect(indexCard);
            SkinGetEffect(indexCard);
            newWindow.Show(card);
            packages.PlayPutNew(indexCard, static shown => shown.SetAnimationSpeed(2));
            NewEffect(indexCard);
            var (sound, voice) = RevealOf(card.GetRare());
            PlaySe(sound);
            if (!card.IsSummon())
            {
                PlayVoice(voice);
            }
        }

        private void ShowNextCard()
        {
            stateShow = STATE_FLIP;
            StopNewEffects();
            if (IsGrand(CardAt(indexCard)))
            {
                PlayVoice(packageNum == 1 ? GACHA_GET_SINGLE_SRARE : GACHA_GET_HICARD);
            }

            Await(done => packages.PlayPut(indexCard, done), NextCard);
        }

        private void NextCard()
        {
            // Both effects belong to the card just put down, so indexCard goes up only after them.
            CaptureSREffect(indexCard);
            SetEffect(indexCard);
            indexCard++;
            MoveCard();
        }
    }
}
