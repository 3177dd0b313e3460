/*
 * Sets up the effector, drives it once per frame and keeps the views that stand for cards and
 * units. The constructor fetches the scene's views by name, puts them in their resting state and
 * builds the pools on top of them. CreateCard and CreateUnit take a view from a pool and list it,
 * GetCard and GetUnit find it by gid, and DestroyCard and DestroyUnit unlist it and give it back.
 * While animation is off, views can be made without pictures; SetEnabled(true) makes up for that.
 */
using System.Numerics;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    /// <summary>
    /// Shows what the engine has reported, one effect after another. The engine runs ahead, so an effect knows only what
    /// it was given. With animation switched off the same effects only bring the table to their end state.
    /// </summary>
    public sealed partial class BattleEffector : EffectQueue
    {
        private readonly BattleScene scene;
        private readonly View statusLayer;
        private readonly View effLayer;
        private readonly SimpleActionLogView logView;
        private readonly CardViewRecycler cardRecycler = new();
        /// <summary>
        /// Shared: unitRecycler draws on it, and each player view is handed it in the constructor.
        /// </summary>
        private readonly EffectRecycler effRecycler = new();
        private readonly UnitRecycler unitRecycler;
        private readonly ViewRecycler viewRecycler;

        // What has been taken from the pools and stands for a card of the battle.
        private readonly List<CardView> cardViews = [];
        private readonly List<Unit> units = [];

        /// <summary>
        /// The scene must already have its playerView and fieldView, since both are used here. The
        /// scene field is set first because Hidden and UpdateCameraAngle read it.
        /// </summary>
        public BattleEffector(BattleScene scene) : base(scene.Object)
        {
            this.scene = scene;
            camera = scene.Need<BattleCamera>("BattleCamera");
            // Stays off until Open, at the end of Intro, switches it on.
            camera.SetActive(false);
            stage = scene.Need<ObjectWrapper>("Stage");
            stage.AddChild(mtpBossEff);
            mtpBossEff.SetPosition(0, 5, 20);
            colorFilter = scene.Need<SpriteObject>("ColorFilter");
            // Dim fades from whatever alpha it finds, so the first fade has to start from 0.
            colorFilter.SetAlpha(0);
            colorFilter.SetVisible(false);

            statusLayer = scene.Need<View>("UnitStatusLayer");
            effLayer = scene.Need<View>("EffectLayer");
            stampLayer = scene.Need<View>("StampLayer");
            logView = scene.Need<SimpleActionLogView>("ActionLogView");
            turnCounter = scene.Need<TurnCounterView>("TurnCounter");
            turnCounter.PutAway();
            turnChangeView = scene.Need<TurnChangeView>("TurnChange");
            timeLimitAlert = scene.Need<TimeLimitAlert>("TimeLimitAlert");
            effDeckReset = scene.Need<DeckResetEffect>("DeckReset");
            centerHandView = scene.Need<HandView>("CenterHandView");
            centerHandView.SetLayoutType(HandView.LAYOUT_CENTER);
            infoView = scene.Need<InfoView>("InfoView");
            infoView.Close(null);
            infoViewRight = scene.Need<InfoView>("InfoViewRight");
            infoViewRight.Close(null);
            _explanation = new(infoViewRight, 0.13f);

            skillCutin = scene.Need<SkillCutinView>("SkillCutin");
            // Holds SummonCutin1 to SummonCutin4 in order, so the cut-in of rank 3 is at index 2.
            effCutin = [.. Enumerable.Range(1, 4).Select(rank => scene.Need<CutinEffect>($"SummonCutin{rank}"))];
            _raiseCutin = scene.Need<CutinEffect>("RaiseCutin");
            effCardAura.SetParent(effLayer.GetTransform(), false);
            effCardAura.SetPosY(PreviewHeight);
            (_winText, _loseText) = (Hidden("WinText"), Hidden("LoseText"));
            (effSummonThunder, effScreenFlash) = (Hidden("EffSummonThunder"), Hidden("EffScreenFlash"));

            // These pools take layers that were fetched above and cannot be built earlier.
            unitRecycler = new(effRecycler, statusLayer);
            viewRecycler = new(effLayer);
            dmgEffRecycler = new(scene.Need<View>("DamageEffectLayer"));
            buffEffector = new(this, scene.Object);
            effRecycler.Preload(PreloadEffects.Select(EffectRecycler.PathOf));
            Array.ForEach(scene.playerView, player => player.SetEffectRecycler(effRecycler));
            // No stage is set yet, so no land is fitted. The call also gives _fov its first value,
            // with which FollowWindow compares the window in every frame.
            UpdateCameraAngle(CameraSeconds);
        }

        /// <summary>Runs once per frame, before the input state.</summary>
        public void Update()
        {
            // Comes first, so that the rest of the frame sees what the effects have changed: a
            // Finish that starts now already stops the clocks below.
            StartDueEffects();
            FollowWindow();
            logView.GiveWay(infoView.IsOpen || infoViewRight.IsOpen || isFinished || scene.IsState(scene.stateSelectTarget));
            _explanation.Set(infoView.IsOpen);
            PlaceLog();
            ClearFaceOfStriker();
            if (!isFinished)
            {
                // Between two turns nobody's time runs, however long the next player takes to come back.
                var battle = scene.battleManager;
                // Both clocks get the same value, with -1 when neither a turn nor the time just
                // before it is running.
                var remaining = battle.IsDuringTurn() || battle.IsPreTurn() ? battle.GetTurnRemTime() : -1;
                turnCounter.SetTime(remaining);
                timeLimitAlert.SetTime(remaining);
            }
        }

        public override void SetEnabled(bool enabled)
        {
            // The base goes first, so that the refreshing below finds the effector already
            // enabled.
            base.SetEnabled(enabled);
            if (enabled)
            {
                RefreshAllCard();
                RefreshBoss();
            }
        }

        /// <summary>
        /// A view from the pool may still be placed and turned as its last card was, hence the two
        /// resets. The view stays listed until DestroyCard gets it.
        /// </summary>
        public CardView CreateCard(BattleManager.Card card, bool notLoadImage)
        {
            var view = cardRecycler.Get(card, notLoadImage);
            view.SetPosition3D(Vector3.Zero);
            view.SetRotation(Vector3.Zero);
            cardViews.Add(view);
            return view;
        }

        /// <summary>
        /// Compares gids, not objects, and gives null for a card that has no view at the moment.
        /// </summary>
        public CardView? GetCard(BattleManager.Card card) => cardViews.Find(view => view.GetGid() == card.gid);

        /// <summary>Takes a card off the table, wherever it lies.</summary>
        public void DestroyCard(CardView? view)
        {
            // Remove doubles as the test: a view that is no longer listed is not recycled, so
            // destroying it twice does not put it into the pool twice.
            if (view is not null && cardViews.Remove(view))
            {
                Recycle(view);
            }
        }

        public Unit CreateUnit(BattleManager.Card card, bool notLoadImage)
        {
            var unit = unitRecycler.Get(card, notLoadImage);
            units.Add(unit);
            return unit;
        }

        public Unit? GetUnit(BattleManager.Card card) => units.Find(unit => unit.GetGid() == card.gid);

        /// <summary>The unit of which an object is a part.</summary>
        public Unit? GetUnitAround(Transform part) => units.Find(unit => part.IsWithin(unit.GetTransform()));

        public void DestroyUnit(Unit? unit)
        {
            // As with cards, a unit that is not listed is left alone.
            if (unit is null || !units.Remove(unit))
            {
                return;
            }

            // The scene lets go of the unit before the pool may hand it out for another card. The
            // boss's shield comes last, when the unit is no longer listed.
            scene.Forget(unit);
            unitRecycler.Recycle(unit);
            UpdateBossShield();
        }

        /// <summary>Gives their pictures to the cards and units that were made without.</summary>
        public void RefreshAllCard()
        {
            // Each view is given its own card again, this time with its picture. The boss is left
            // out below because SetEnabled calls RefreshBoss for it.
            cardViews.ForEach(static view => view.SetCard(view.GetCard(), false));
            foreach (var unit in units.Where(static unit => unit is not UnitBoss))
            {
                unit.RefreshImage();
            }
        }

        public bool IsSelf(PlayerView player) => player.GetGid() == scene.battleManager.GetSelfPid();

        [Vocabulary]
        public bool IsSelf(BattleManager.Player player) => scene.battleManager.IsSelf(player);

        /// <summary>
        /// An id without data passes null on to the player of sounds.
        /// </summary>
        private static void PlaySe(SeData.ID id) => Sound.PlaySeOnce(SeData.Get(id)?.GetTop());

        private static void Announce(SystemVoiceData.ID id, Action? then = null) => Sound.PlaySysVoice(SystemVoiceData.Get(id), then);

        /// <summary>
        /// Returns the view, so that the constructor can fetch, switch off and assign a readonly
        /// field in one step.
        /// </summary>
        private View Hidden(string name)
        {
            var view = scene.Need<View>(name);
            view.SetEnabled(false);
            view.SetVisible(false);
            return view;
        }
    }
}
