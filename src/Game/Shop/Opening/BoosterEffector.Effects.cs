/*
 * Plays the sights and sounds of a pack's opening: its omens, the marks and rays on its cards, and
 * the clearing of them. The dealing methods call the per-card ones with an index, which selects
 * both the card in the current pack and its own effect in arrays such as setEffect. Omens decides
 * whether the chance, outline and cut effects play. StopNewEffects ends the showing of a new card,
 * and StopAllEffects clears the stage before a skip.
 */
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;
using static Quorvel.Game.Master.SystemVoiceData.ID;

namespace Quorvel.Game.Shop;

public partial class SceneBoosterResult
{
    public partial class BoosterEffector
    {
        private const float CaptionScale = 0.4f;

        // The marks of rarities 1 to 5.
        private static readonly string[] badgeCode = ["Img00_C", "Img01_UC", "Img02_R", "Img03_HR", "Img04_SR"];

        /// <summary>Plays an effect of the opening where a view is.</summary>
        public static void PlayEffect(View unit, string? file, Action? callback) =>
            PlayEffect(file is null ? null : BASE_PATH + file, callback)?.SetGlobalPosition(unit.GetGlobalPosition());

        /// <summary>Plays any effect in the middle of the screen; without one it calls back at once.</summary>
        public static BoosterEffect? PlayEffect(string? path, Action? callback)
        {
            if (path is null)
            {
                callback?.Invoke();
                return null;
            }

            // Each call makes a new effect. Show, unlike ShowOnce, does not clear it at the end;
            // the caller gets it back to place or clear it.
            var effect = new BoosterEffect(path);
            effect.SetLayer("UI", true);
            effect.SetPosZ(20);
            effect.Show(_ => callback?.Invoke());
            return effect;
        }

        public void SlashEffect() => slashEffect.ShowOnce(() => chainEffect.ShowOnce());

        private static void Clear(params ReadOnlySpan<BoosterEffect> effects)
        {
            foreach (var effect in effects)
            {
                effect.Clear();
            }
        }

        private void ChanceEffect()
        {
            if (Omens.isChanceBIGEffect || Omens.isChanceEffect)
            {
                // With both flags set the big chance wins, in voice and in character alike.
                var (voice, character) = Omens.isChanceBIGEffect
                    ? (GACHA_EFFECT_ENTER_BIGCHANCE, chanceBIGEffect)
                    : (GACHA_EFFECT_ENTER_CHANCE, chanceEffect);
                PlayVoice(voice);
                character.Show();
            }
        }

        private void OutlineEffect()
        {
            if (Omens.isOutlineEffect)
            {
                // thunderSe keeps hold of the looping sound. StopAllEffects clears the outline but
                // does not touch this sound.
                thunderSe = PlayLoop("se_055");
                PlayVoice(GACHA_EFFECT_WAIT_CHANCE);
                outlineEffect.Show();
            }
        }

        private void CutEffect()
        {
            if (Omens.isCutEffect)
            {
                cutEffect.ShowOnce();
            }
        }

        private void ArrowEffect()
        {
            // A call that comes after the state has moved on, for example to STATE_LAYOUT by a
            // skip, shows nothing.
            if (stateShow == SHOW_STATE.STATE_OPEN)
            {
                arrowEffect.Show();
            }
        }

        private void RareIconEffect(int index)
        {
            var (icon, card) = (rareIcon[index], CardAt(index));
            foreach (var (place, badge) in badgeCode.Index())
            {
                // Places count from 0 and rarities from 1: rarity 3 lights place 2, Img02_R, and
                // switches the others off. Rarities 0 and 6 light none.
                icon.Need<ObjectWrapper>(badge).SetActive(card.GetRare() == place + 1);
            }

            packages.SetCardEffect(index, icon);
            icon.SetPosition(80, 150, 0);
            icon.SetActive(!card.IsSummon());
        }

        private void NewIconEffect(int index)
        {
            if (CardAt(index).first)
            {
                ShowCaption(index, newIconEffect[index], 150);
            }
        }

        private void SkinGetEffect(int index)
        {
            // The var pattern always matches and only names the card; a skin id of 0 means no
            // skin.
            if (CardAt(index) is var card && card.cardData.GetSkinID(card.evoLv) != 0)
            {
                ShowCaption(index, skinGetEffect[index], -150);
            }
        }

        /// <summary>
        /// Its callers pass 150 and -150 for y, so a card that is new and also brings a skin can
        /// show both captions.
        /// </summary>
        private void ShowCaption(int index, BoosterEffect caption, float y)
        {
            packages.PlayCardEffect(index, caption);
            caption.SetScale(CaptionScale);
            caption.SetPosition(-60, y, 0);
        }

        private void NewEffect(int index)
        {
            // These two effects serve all the cards in turn and are coloured anew each time;
            // StopNewEffects detaches them before the card is put down.
            var effect = IsGrand(CardAt(index)) ? newEffectH : newEffect;
            effect.Need<ObjectWrapper>("Rays").obj.Get<Graphic>()!.Colour = packages[index].Light;
            packages.PlayCardEffect(index, effect);
            // Its rays lie under the face: rare figures reach over the card's edge.
            effect.GetTransform().SiblingIndex = 0;
            packages[index].Face.Flash();
        }

        private void CaptureSREffect(int index)
        {
            if (IsGrand(CardAt(index)))
            {
                packages.PlayCardEffect(index, captureSR[index]);
            }
        }

        private void SetEffect(int index)
        {
            PlaySe("se_085");
            // Each card has its own effect, since NextCard moves on to the next card without
            // waiting for this one to run out.
            packages.PlayCardEffect(index, setEffect[index], _ => setEffect[index].Detach());
        }

        private void SetAllEffect()
        {
            for (var index = 0; index < BoosterPack.CARDS; index++)
            {
                CaptureSREffect(index);
                RareIconEffect(index);
                NewIconEffect(index);
                SkinGetEffect(index);
            }
        }

        private void StopNewEffects()
        {
            newWindow.Hide();
            newEffect.Detach();
            newEffectH.Detach();
        }

        private void StopAllEffects()
        {
            packages.Stop();
            StopNewEffects();
            // The rarity icons and captions are not in this list; on a skip, SetAllEffect sets
            // them up again.
            Clear([cutEffect, arrowEffect, guideEffect, outlineEffect, slashEffect, cardEffect, chainEffect, .. captureSR, .. setEffect]);
        }
    }
}
