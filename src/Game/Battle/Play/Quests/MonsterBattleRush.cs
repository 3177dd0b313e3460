using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Battle.Play;

/// <summary>One battle against several monsters in a row; after each of them the table travels on along the stage.</summary>
public sealed class MonsterBattleRush : BattleScene, QuestBattleManager.EventListener
{
    /// <summary>How far apart the monsters wait.</summary>
    private const float StageLength = 300;

    private static readonly int[] bossIds = [20001, 20002, 20003, 20201];

    private BossView bossView = null!;
    private int monsterId;
    private int bossSeq;
    private bool isBoss;

    private QuestBattleManager Quest => (QuestBattleManager)battleManager;

    public override void PlayBgm() => Sound.PlayBgm("sound/bgm/" + MonsterData.Get(monsterId)?.GetBgm(), true);

    public override void onReady()
    {
        base.onReady();
        var boss = Quest.EntryBoss(monsterId, QuestData.BATTLE_MOB);
        battleManager.EntryPlayer(
            UserData.GetUid(), UserData.GetName(), UserData.GetTitle(), UserData.GetSkin(), 0, UserData.GetAttr(), 0,
            BattleSceneQuest.DeckOf(GetIntent()), null);
        bossView.SetBossUnit(effector.AppearBoss(boss, false));
    }

    public override void onSelectTarget(BattleManager.Player player, int mode, BattleManager.Card? card, BattleManager.TargetMask mask)
    {
        if (battleManager.IsSelf(player))
        {
            base.onSelectTarget(player, mode, card, mask);
        }
    }

    public void onCounterChanged(BattleManager.Player player, int idx, QuestBattleManager.ActionCounter? counter) =>
        effector.UpdateCounter(idx, counter, null);

    public override void onGameResult(BattleManager.Player player)
    {
        if (battleManager.IsSelf(player) && !isBoss)
        {
            effector.Wait(MeetNextMonster);
        }
        else
        {
            base.onGameResult(player);
        }
    }

    protected override BattleManager CreateManager() => new QuestBattleManager(this);

    protected override void onCreate()
    {
        base.onCreate();
        monsterId = GetIntent().Get("monsterId", bossIds[0]);
        isBoss = GetIntent().Get("isBoss", false);
        stateTurnWait = new BattleSceneQuest.StateTurnEnemy(this);
        bossView = UseBossView();
        effector.SetLoadStage();
        effector.SetWinningBgm("Jingle_boss_01");
        DeckData.Load(battleManager.Ready);
    }

    private void MeetNextMonster()
    {
        monsterId = bossIds[++bossSeq];
        isBoss = bossSeq == bossIds.Length - 1;
        for (var i = 0; i < ActionCounterView.COUNTER_NUM; i++)
        {
            effector.UpdateCounter(i, null, null);
        }

        var boss = Quest.EntryBoss(monsterId, QuestData.BATTLE_MOB);
        var unit = effector.AppearBoss(boss, isBoss);
        unit.SetParent(effector.stage, true);
        unit.SetPosZ(unit.GetPosZ() + StageLength);
        bossView.SetPlayer(boss);
        bossView.SetBossUnit(unit);
        menuView.SetMonsterInfo(1, boss);
        ChangeState(new StateNextStage(this));
    }

    /// <summary>The journey to the next monster, at whose end the turn is over.</summary>
    private sealed class StateNextStage(MonsterBattleRush rush) : StateController(rush)
    {
        public override void onStart()
        {
            game.SlideOutTurnButtons();
            game.ClearPlayableMark();
            game.Later(500, Travel);
        }

        public override void RefreshMarks() { }

        private void Travel()
        {
            var (camera, distance) = (game.effector.camera, StageLength * rush.bossSeq);
            Tweens.Move(game.effector.stage, new(0, 0, -distance), 2).Ease(Easing.OutCubic).Then(() =>
            {
                game.ChangeState(game.stateTurnWait);
                manager.EndTurn();
            });
            Tweens.Move(game.field, new(0, 0, distance), 2).Delay(0.5f).Ease(Easing.OutCubic);

            // The camera dives to the road and comes up again on arrival.
            MoveCamera(new(0, 6, -36), 10, seconds: 1, delay: 0);
            MoveCamera(new(0, 16, -36), 25.409f, seconds: 0.5f, delay: 1.5f);

            void MoveCamera(Vector3 position, float tilt, float seconds, float delay)
            {
                Tweens.Move(camera, position, seconds).Delay(delay).Ease(Easing.OutCubic);
                Tweens.Rotate(camera, new(tilt, 0, 0), seconds).Delay(delay).Ease(Easing.OutCubic);
            }
        }
    }
}
