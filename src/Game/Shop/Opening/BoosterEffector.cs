using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using static Quorvel.Game.Master.SystemVoiceData.ID;
using static Quorvel.Game.Shop.SceneBoosterResult.BoosterEffector.SHOW_STATE;

namespace Quorvel.Game.Shop;

public partial class SceneBoosterResult
{
    /// <summary>
    /// Runs the opening. The first pack flies in, waits, is cut and dealt; the following ones are dealt at once; the last of several
    /// comes in anew, in gold. Each step starts the next when its animations have ended, or leaves a state that waits for a tap.
    /// </summary>
    public sealed partial class BoosterEffector
    {
        public const int WAIT_COMPLETE = 2000;
        public const int WAIT_CUT = 2000;

        private List<BuyCard[]> getCard = [];
        private int indexPackage;
        private int indexCard;
        private int _bestRarity;
        private Action? onComplete;
        private View.OnClick? onClick;
        private View.OnClick? onLongClick;

        public enum SHOW_STATE
        {
            STATE_PREPAR,
            STATE_START,
            STATE_OPEN,
            STATE_FLIP,
            STATE_SHOWNEW,
            STATE_WAITNEXTPACK,
            STATE_WAIT,
            STATE_LAYOUT,
            STATE_CLOSE,
            STATE_SKIP,
            STATE_FINISH,
        }

        public SHOW_STATE stateShow
        {
            get;
            private set
            {
                field = value;
                ShowHint();
                // A new card's veil and rays fill the window; the stage behind them would be drawn for nothing.
                packages.ShowStage(value != STATE_SHOWNEW);
            }
        }

        /// <summary>The signs of the pack that is sealed now.</summary>
        public BoosterOmens Omens { get; private set; }

        private int packageNum => getCard.Count;

        public void SetOnCompleteListener(Action? listener) => onComplete = listener;

        /// <summary>Hears of taps on cards that lie in their places.</summary>
        [Vocabulary]
        public void SetOnItemClickListener(View.OnClick? listener) => onClick = listener;

        [Vocabulary]
        public void SetOnItemLongClickListener(View.OnClick? listener) => onLongClick = listener;

        /// <summary>Cards beyond the last whole pack are not shown.</summary>
        public void Initialize(List<BuyCard> lst)
        {
            getCard = [.. lst.Chunk(BoosterPack.CARDS).Where(static pack => pack.Length == BoosterPack.CARDS)];
            (indexPackage, _bestRarity) = (0, lst.Max(static card => card.GetRare()));
            CalcShowMode();
            ShowStand();
            FillPack();
            packages.SetClickListener(view => onItemClick(view, onClick), view => onItemClick(view, onLongClick));
            counterPack.SetVisible(false);
        }

        /// <summary>Goes on where the show waits. A swipe, which is no click, only opens a pack.</summary>
        public void Exec(bool click)
        {
            Action? step = stateShow switch
            {
                STATE_START => InPackage,
                STATE_OPEN => CutPackage,
                _ when !click => null,
                STATE_PREPAR => ShowStand,
                STATE_SHOWNEW => ShowNextCard,
                STATE_WAITNEXTPACK => CloseCard,
                STATE_WAIT => Close,
                _ => null,
            };
            step?.Invoke();
        }

        public void Skip() => Exec(true);

        public void SetStateFinish() => stateShow = STATE_FINISH;

        public void finish() => onComplete?.Invoke();

        private void onItemClick(View view, View.OnClick? listener)
        {
            if (stateShow is STATE_WAITNEXTPACK or STATE_WAIT)
            {
                listener?.Invoke(view);
            }
            else
            {
                Exec(true);
            }
        }

        /// <summary>Plays a step of the pack and goes on when all its objects have ended. A step that replaces it drops it.</summary>
        private static void Await(Func<ObjectWrapper.OnAnimationComplete, int> play, Action then)
        {
            // An object without states ends at once, before the step has said how many there are.
            var (ended, awaited) = (0, int.MaxValue);
            awaited = play(_ =>
            {
                if (++ended == awaited)
                {
                    then();
                }
            });
            if (ended == awaited)
            {
                then();
            }
        }

        private void CalcShowMode() => Omens = BoosterOmens.Draw(_bestRarity, Random.Shared);

        private void ShowStand()
        {
            stateShow = STATE_START;
            auraEffect.Show();
            stand.Play();
            PlaySe("se_029");
        }

        private void FillPack()
        {
            indexCard = 0;
            packages.SetCard(getCard[indexPackage]);
            counterPack.SetText($"{indexPackage + 1}/{packageNum}");
            ExpectFaces();
        }

        private void InPackage()
        {
            stateShow = STATE_OPEN;
            PlaySe("se_015");
            cutEffect.Clear();
            ChanceEffect();
            Await(packages.PlayIn, StayPackage);
        }

        private void StayPackage()
        {
            OutlineEffect();
            packages.PlayStay(null);
            guideEffect.Show();
            Later(WAIT_CUT, ArrowEffect);
            waitSe = PlayLoop("se_088");
        }

        private void CutPackage()
        {
            stateShow = STATE_FLIP;
            StopLoops();
            Clear(arrowEffect, guideEffect, outlineEffect);
            foreach (var emblem in (ObjectWrapper[])[emblemFront, emblemBack])
            {
                emblem.Play("0003_Cut1_Normal", static done => done.Stop());
            }

            CutEffect();
            PlayVoice(GACHA_EFFECT_OPEN);
            PlaySe("se_045", then: "se_044");
            Await(packages.PlayCut, OpenPackage);
        }

        private void OpenPackage()
        {
            cardEffect.ShowOnce();
            Await(packages.PlayOpen, () => Await(packages.PlayMoveCamera, () =>
            {
                counterPack.SetVisible(packageNum > 1);
                MoveCard();
            }));
        }

        private void EndPackage()
        {
            if (++indexPackage < packageNum)
            {
                stateShow = STATE_WAITNEXTPACK;
            }
            else
            {
                Later(WAIT_COMPLETE, () => stateShow = STATE_WAIT);
            }
        }

        private void CloseCard()
        {
            stateShow = STATE_CLOSE;
            Clear(captureSR);
            Await(packages.PlayClose, ShowNextPackage);
        }

        private void ShowNextPackage()
        {
            stateShow = STATE_FLIP;
            StopAllEffects();
            packages.HideCards();
            Clear([.. newIconEffect, .. skinGetEffect]);
            FillPack();
            if (indexPackage == packageNum - 1)
            {
                ShowLastPackage();
                return;
            }

            packages.PlayRise();
            MoveCard();
        }

        private void ShowLastPackage()
        {
            stateShow = STATE_OPEN;
            ChangePackageTexture();
            auraEffect.Clear();
            auraLastEffect.Show();
            counterPack.SetVisible(false);
            CalcShowMode();
            PlaySe("se_034", then: "se_029");
            Await(packages.PlayReturn, () =>
            {
                PlayVoice(GACHA_EFFECT_ENTER_GOLDPACK);
                InPackage();
            });
        }

        private void Close()
        {
            stateShow = STATE_FINISH;
            StopAllEffects();
            finish();
        }

        private void Later(int milliseconds, Action action) => Runnable.Delay(action, milliseconds, canvasMain);

        private void ShowHint()
        {
            var text = stateShow switch
            {
                STATE_WAITNEXTPACK => "タップで次のパックへ",
                STATE_WAIT => "タップで結果へ",
                _ => null,
            };
            _hint.SetVisible(text is not null);
            _hint.Write("TxtHint", text ?? "");
        }
    }
}
