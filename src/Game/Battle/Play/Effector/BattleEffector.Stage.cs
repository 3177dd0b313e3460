using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Play;

public partial class BattleScene
{
    public partial class BattleEffector
    {
        private const float CameraSeconds = 0.5f;
        private const float DimSeconds = 0.4f;
        private const float TravelSeconds = 2;
        private const float FieldLagSeconds = 0.5f;
        private const int RushStage = 3000;
        private const float UsualFov = 30;
        private const float TallSky = 0.35f;

        private static readonly Vector3 FarthestPlace = new(0, 36, -66);

        private readonly SpriteObject colorFilter;
        private BattleStage? battleStage;
        private float _fov;

        public BattleCamera camera { get; }

        public ObjectWrapper stage { get; }

        public void SetStage(int stageId) => SetStage(new BattleStage(BattleStage.PathOf(stageId), stageId));

        /// <summary>Builds the long stage of the boss rush.</summary>
        public void SetLoadStage()
        {
            SetStage(new BattleStage("battle/BattleField/BG_BattleField_00003000/BG_BattleField_Load_00003000", RushStage));
            scene.field.SetParent(stage, worldPositionStays: true);
        }

        /// <summary>Lets the long stage pass under the camera up to a place on it. The units set out a moment later and catch up.</summary>
        public void TravelTo(float z, Action onArrival)
        {
            Glide(stage, -z).Then(onArrival);
            Glide(battleStage!.Horizon, z);
            Glide(scene.field, z).Delay(FieldLagSeconds);

            static Tween Glide(ObjectWrapper part, float to) => Tweens.Move(part, new(0, 0, to), TravelSeconds).Ease(Easing.OutCubic);
        }

        public void SetStageActive(bool active) => stage.SetActive(active);

        /// <summary>The stages do not change as a battle nears its end.</summary>
        [Vocabulary]
        public void Climax() { }

        /// <summary>Moves the camera as near as the units on the table allow.</summary>
        public void UpdateCameraAngle(float duration)
        {
            var position = CameraPosition(scene.fieldView[Own].GetChildCount(), scene.fieldView[Other].GetChildCount());
            var rotation = new Vector3(unitBoss is null ? 30 : 26, 0, 0);
            _fov = WantedFov();

            // The plate of a third unit hangs over the list of poker hands, and lowest when the camera looks up at a monster.
            scene.pokerHandListView.SetRoom(unitBoss is not null && scene.fieldView[Own].GetChildCount() == 3 ? 4 : 7);

            // A monster's intro looks up into the sky, and needs all of it; in a tall window even more.
            battleStage?.FitLand(unitBoss is null ? position : FarthestPlace * float.Lerp(1, _fov / UsualFov, TallSky), FarthestPlace, duration);
            Tweens.Cancel(camera);
            if (duration <= 0)
            {
                camera.SetPosition(position);
                camera.SetRotation(rotation);
                camera.SetFov(_fov);
                return;
            }

            Tweens.Move(camera, position, duration).Ease(Easing.OutCubic);
            Tweens.Rotate(camera, rotation, duration).Ease(Easing.OutCubic);
            Tweens.Value(camera, camera.GetFov(), _fov, duration, camera.SetFov).Ease(Easing.OutCubic);
        }

        private void SetStage(BattleStage next)
        {
            battleStage?.Destroy();
            battleStage = next;
            stage.AddChild(next);
            UpdateCameraAngle(0);
        }

        private Vector3 CameraPosition(int own, int other) => (unitBoss is not null, own, other) switch
        {
            (true, <= 2, _) => new(0, 26, -49),
            (true, 3, _) => new(0, 27, -52),
            (true, _, _) => new(0, 29, -61),
            (_, <= 2, <= 3) => new(0, 24, -42),
            (_, <= 3, <= 3) => new(0, 29, -52),
            (_, <= 3, _) => new(0, 32, -54),
            (_, _, <= 3) => new(0, 30, -58),
            _ => FarthestPlace,
        };

        private static float WantedFov() => WideOnTallScreens.FieldOfView(Display.Width, Display.Height);

        private void FollowWindow()
        {
            if (Math.Abs(WantedFov() - _fov) > 0.01f)
            {
                UpdateCameraAngle(0);
            }
        }

        /// <summary>Closes the gaps in both rows and lets the camera follow.</summary>
        private void ArrangeTable()
        {
            foreach (var row in scene.fieldView)
            {
                row.Layout(false, true);
                row.Units.ToList().ForEach(static unit => unit.GetStatusView()?.Play());
            }

            UpdateCameraAngle(CameraSeconds);
        }

        /// <summary>Darkens the table behind a choice; 0 gives it its light back.</summary>
        private void Dim(float alpha)
        {
            Tweens.Cancel(colorFilter);
            colorFilter.SetVisible(alpha > 0 || colorFilter.GetAlpha() > 0);
            Tweens.Value(colorFilter, colorFilter.GetAlpha(), alpha, DimSeconds, colorFilter.SetAlpha).Ease(Easing.OutCubic)
                .Then(() => colorFilter.SetVisible(alpha > 0));
        }
    }
}
