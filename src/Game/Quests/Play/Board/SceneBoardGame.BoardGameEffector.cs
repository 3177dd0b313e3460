/*
 * Queues the board's effects and plays them singly, so that the turn's logic can wait for what the
 * player sees. Enqueue wraps an effect with its callback; Update, called from the scene's
 * onUpdate, starts the next one when none is playing. An effect finishes by calling the end action
 * it was given, which frees the queue and runs the callback, and that often queues a further
 * effect or changes the state. PlayItemCaption and HideVersus act outside the queue.
 */
using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;

namespace Quorvel.Game.Quests.Play;

public partial class SceneBoardGame
{
    /// <summary>Plays the board's effects one after another. While it is disabled they end at once, unseen.</summary>
    private sealed class BoardGameEffector
    {
        /// <summary>
        /// Shared by the jump animation and the move, so that the piece lands as it arrives.
        /// </summary>
        public const float JUMP_DURATION = 0.08f;

        private const int PickUpDelay = 200;
        private const int VersusMsec = 2000;

        private readonly Queue<Action> effectQueue = [];
        private readonly SceneBoardGame board;
        private readonly ItemGetEffect effItemGet;
        private readonly BattleStartEffect effBtlStart;
        private readonly BoardStartEffect effStart;
        private readonly MonsterVersusView versusView;
        private readonly ItemTrailEffect trailEffect;
        private readonly StepEffect stepEffect;

        /// <summary>
        /// Set by Update and cleared by EndEffect; while it is true no further effect starts.
        /// </summary>
        private bool isPlayEffect;
        private bool enabled = true;

        public BoardGameEffector(SceneBoardGame board)
        {
            this.board = board;
            effItemGet = board.Need<ItemGetEffect>("ItemGetEffect");
            effBtlStart = board.Need<BattleStartEffect>("BattleStartEffect");
            effStart = board.Need<BoardStartEffect>("BoardStartEffect");
            versusView = board.Need<MonsterVersusView>("VersusView");
            trailEffect = new(board.Need<Camera>("EffectCamera"));
            stepEffect = new(board.world);
        }

        public void SetEnabled(bool enabled) => this.enabled = enabled;

        /// <summary>Whether effects wait; the one that plays does not count.</summary>
        public bool IsPlayEffect() => effectQueue.Count > 0;

        public void Update()
        {
            // Disabled effects end inside effect(), so the loop empties the queue in one frame,
            // including what their callbacks add. An enabled effect that takes time leaves the
            // flag set and stops the loop.
            while (!isPlayEffect && effectQueue.TryDequeue(out var effect))
            {
                // Must come before the call: an effect that ends at once clears the flag, and
                // setting it afterwards would block the queue for good.
                isPlayEffect = true;
                effect();
            }
        }

        public void Intro(string title, string subTitle, Action callback) => Enqueue(callback, end =>
        {
            var camera = board.boardCamera;
            // The tween starts only after its delay, so the far zoom is set by hand for the
            // moments before.
            camera.SetZoom(BoardCamera.MAX_ORTHO_SIZE);
            Tweens.Value(camera, BoardCamera.MAX_ORTHO_SIZE, BoardCamera.MIN_ORTHO_SIZE, 2, camera.SetZoom).Ease(Easing.OutCubic).Delay(0.1f);
            effStart.SetTitle(title, subTitle);
            effStart.Play(() =>
            {
                Sound.PlaySysVoice(SystemVoiceData.Get(SystemVoiceData.ID.QUEST_START));
                end();
            });
        });

        /// <summary>A hop to a place on the board, which may be dragged about meanwhile.</summary>
        public void MovePlayer(Vector3 pos, bool isLast, Action callback) => Enqueue(Land(callback), end =>
        {
            var player = board.player;
            // The target comes from a square, which is a child of world, so the piece has to move
            // in that same frame. As a child of world it also follows a drag during the hop.
            player.SetParent(board.world, worldPositionStays: true);
            player.PlayJump(JUMP_DURATION);
            Sound.PlaySe(SeData.Get(SeData.ID.BOARD_MOVE_START));
            Tweens.Move(player, pos, JUMP_DURATION).Then(() =>
            {
                // MoveNextPlayer has advanced pos before queueing the hop, so this is the square
                // being landed on, not the one left.
                board.CurrentSquare.Step();
                if (isLast)
                {
                    stepEffect.Play(player.GetGlobalPosition());
                }

                end();
            });
        });

        /// <summary>Picks up the pin of the square under the piece, and tells what the square brings.</summary>
        public void GetItem(Action callback) => Enqueue(callback, end =>
        {
            var block = board.CurrentSquare;
            // A square that has no pin, or whose pin was taken before, gets its caption alone.
            if (block.GetItem() is not { } item)
            {
                PlayBlockCaption(board.GetCurrentBlock(), end);
                return;
            }

            Sound.PlaySe(SeData.Get(SeData.ID.BOARD_MOVE_STOP));
            Runnable.Delay(() =>
            {
                item.SetParent(board.world, worldPositionStays: true);
                item.AddOrderInLayer(1);
                Sound.PlaySe(SeData.Get(SeData.ID.BOARD_BLOCK_DECIDE));
                item.Play("On", _ =>
                {
                    // Deleted only when the animation is over; a later visit then finds no pin and
                    // takes the short way above.
                    block.DeleteItem();
                    PlayBlockCaption(board.GetCurrentBlock(), end);
                });
            }, PickUpDelay, item);
        });

        /// <summary>
        /// The wheel closes after the caption, and the callback waits for the closing, so the next
        /// state begins without the wheel in view.
        /// </summary>
        public void PocketEffect(RouletteData.Pocket? pocket, Action callback) =>
            Enqueue(callback, end => PlayPocketCaption(pocket, () => board.rltView.Close(end)));

        /// <summary>Calls back when all that is queued has played.</summary>
        [Vocabulary]
        public void Wait(Action callback) => Enqueue(callback, static end => end());

        /// <summary>Plays at once, beside the queue.</summary>
        public void PlayItemCaption(int itemType, int count, Action callback)
        {
            // Prizes show a caption and then a trail to their counter. Battle kinds show the
            // opponents, but only if the rules did start a battle; a boss square with nobody to
            // fight calls back at once.
            if (!BoardItem.IsBattle(itemType))
            {
                effItemGet.Play(itemType, count, () => PlayItemTrail(itemType, callback));
            }
            else if (QuestManager.InBattle())
            {
                effBtlStart.Play(itemType, () => PlayVersus(callback));
            }
            else
            {
                callback();
            }
        }

        public void HideVersus() => versusView.SetVisible(false);

        /// <summary>An effect gets the action that ends it and calls its caller back.</summary>
        private void Enqueue(Action callback, Action<Action> effect) => effectQueue.Enqueue(() =>
        {
            // Checked when the effect's turn comes, not when it is queued, so enabling effects
            // also applies to those already waiting.
            if (enabled)
            {
                effect(EndEffect);
            }
            else
            {
                EndEffect();
            }

            // An effect has to reach this through its end action, or isPlayEffect stays true and
            // nothing queued after it plays.
            void EndEffect()
            {
                isPlayEffect = false;
                callback();
            }
        });

        /// <summary>
        /// Runs as the callback of the hop, so the piece is settled even when effects are disabled.
        /// Settling has to precede callback, which moves pos on to the next square.
        /// </summary>
        private Action Land(Action callback) => () =>
        {
            board.player.StopJump();
            board.SettlePlayer(tween: enabled);
            callback();
        };

        private void PlayBlockCaption(int blockType, Action callback)
        {
            var (itemType, count) = board.PrizeOf(blockType);
            // Roulette squares come as TYPE_ITEM and have no prize of their own yet: a voice
            // announces the spin, and the callback does not wait for it.
            if (itemType is 0 or BoardItem.TYPE_ITEM)
            {
                Sound.PlaySysVoice(SystemVoiceData.Get(SystemVoiceData.ID.BOARD_ROULETTE));
                callback();
                return;
            }

            PlayItemCaption(itemType, count, callback);
        }

        private void PlayPocketCaption(RouletteData.Pocket? pocket, Action callback)
        {
            // The pattern also fails when Of gives null, so a pocket without a prize goes straight
            // to the callback.
            if (pocket is not null && BoardItem.Of(pocket) is var (type, count))
            {
                PlayItemCaption(type, count, callback);
            }
            else
            {
                callback();
            }
        }

        private void PlayItemTrail(int itemType, Action callback)
        {
            View? counter = itemType switch
            {
                BoardItem.TYPE_GOLD => board.txtGold,
                BoardItem.TYPE_BOX or BoardItem.TYPE_GOLD_BOX => board.txtBox,
                BoardItem.TYPE_HEAL => board.lifeGauge,
                _ => null,
            };
            // Items have no counter on the board, so a TYPE_ITEM prize ends after its caption,
            // without a trail.
            if (counter is null)
            {
                callback();
                return;
            }

            trailEffect.SetIcon(BoardItem.GetIconPath(itemType)!);
            trailEffect.SetScreenPosition(effItemGet.GetIconScreenPosition());
            trailEffect.Play(counter.GetScreenPosition(), callback);
        }

        /// <summary>The opponents stay in view while the battle screen loads.</summary>
        private void PlayVersus(Action callback)
        {
            versusView.SetUser(0, UserData.GetName(), UserData.GetTitle(), UserData.GetSkin(), UserData.GetRankPoint(), UserData.GetAttr());
            versusView.SetEnemyMonster(QuestManager.GetBattleMonsterId());
            versusView.SetFirstPlayer(QuestManager.IsPlayFirst() ? 0 : 1);
            versusView.Show(() =>
            {
                // The callback does not wait for the hiding. It leads on to the battle while the
                // view stays up for 2000 ms, or until onSceneResult hides it earlier.
                Runnable.Delay(HideVersus, VersusMsec, versusView);
                callback();
            });
        }
    }
}
