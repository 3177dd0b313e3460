using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>The scenery of a battle, with the camera of its intro and the stands for monsters.</summary>
public sealed class BattleStage : ObjectWrapper
{
    public const int STAND_MOB = 0;
    public const int STAND_BOSS = 1;

    private const string CameraName = "Main Camera";
    private const int BossStandStep = 100;

    private readonly List<ObjectWrapper> animator;
    private readonly Camera? camera;
    private readonly ObjectWrapper? _land;
    private readonly BossStand?[] stand;

    public BattleStage(string path, int stageId) : base(path)
    {
        camera = Find<Camera>(CameraName);
        camera?.SetActive(false);
        _land = Find<ObjectWrapper>("Land");
        stand = [Find<BossStand>(StandName(stageId, STAND_MOB)), Find<BossStand>(StandName(stageId, STAND_BOSS))];
        foreach (var each in stand)
        {
            each?.SetActive(false);
        }

        animator = [.. obj.FindAllBelow<AnimationPlayer>()
            .Where(player => player.Controller is not null && player.Object != obj && player.Object.Name != CameraName)
            .Select(static player => new ObjectWrapper(player.Object))];
    }

    /// <summary>The painted land and the air, which stay with the viewer when the stage travels.</summary>
    public ObjectWrapper Horizon => Need<ObjectWrapper>("Horizon");

    public static string PathOf(int stageId) => $"battle/BattleField/BG_BattleField_{stageId:D8}/BG_BattleField_{stageId:D8}";

    public static string StandName(int stageId, int idx) => $"BG_StageStand_{stageId + (idx * BossStandStep):D8}_NP";

    public BossStand? GetStand(int idx) => stand[idx];

    /// <summary>Lets the painted land look from one place as large as from another, so that a near camera keeps moon and towers in view.</summary>
    public void FitLand(Vector3 eye, Vector3 paintedFor, float seconds)
    {
        if (_land is not null)
        {
            var scale = Vector3.Distance(eye, _land.GetPosition()) / Vector3.Distance(paintedFor, _land.GetPosition());
            Tweens.Cancel(_land);
            Tweens.Scale(_land, new(scale), seconds).Ease(Easing.OutCubic);
        }
    }

    public void PlayIntro(Action? callback) => PlayFlight("SS_Intro", callback);

    [Vocabulary]
    public void PlayClimax(Action? callback) => PlayFlight("SS_Climax_On", callback);

    /// <summary>Plays a state on every moving part; the camera's end calls back.</summary>
    public override void Play(string stateName, OnAnimationComplete? callback = null)
    {
        animator.ForEach(part => part.Play(stateName));
        camera?.Play(stateName, callback);
    }

    public override void Stop()
    {
        animator.ForEach(static part => part.Stop());
        camera?.Stop();
    }

    private void PlayFlight(string stateName, Action? callback)
    {
        if (camera is null)
        {
            callback?.Invoke();
            return;
        }

        camera.SetActive(true);
        Play(stateName, _ =>
        {
            camera.SetActive(false);
            callback?.Invoke();
        });
    }

    public sealed class BossStand : ObjectWrapper
    {
        private readonly ObjectWrapper mtp;

        public BossStand(SceneObject obj) : base(obj) => mtp = Need<ObjectWrapper>("Enemy_Mount");

        public void MountUnit(Unit unit) => unit.SetParent(mtp, worldPositionStays: false);
    }
}
