/*
 * Runs several battles in one scene: the player is entered once, while the monsters follow each
 * other along bossIds. onCreate takes the first monster from the intent and loads the deck, then
 * onReady enters both sides. A win over any monster but the last goes from onGameResult to
 * MeetNextMonster, which enters the next one and hands over to StateNextStage; that state travels
 * on and ends the turn. monsterId, bossSeq and isBoss have to change together, as the music, the
 * travel distance and the end of the battle hang on them.
 */
using Quorvel.Engine.Animation;
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Battle.Play;

/// <summary>One battle against several monsters in a row; after each of them the stage travels on to the next.</summary>
public sealed class MonsterBattleRush : BattleScene, QuestBattleManager.EventListener
{
    /// <summary>
    /// Distances are counted from the first table, not from the last one: at bossSeq 2 both the
    /// monster and the journey go to 600.
    /// </summary>
    private const float TablesApart = 300;

    private static readonly int[] bossIds = [20001, 20002, 20003, 20201];

    private BossView bossView = null!;
    private int monsterId;
    private int bossSeq;
    /// <summary>
    /// While false, a win leads on to another monster. An intent that sets it from the start makes
    /// the first win the end of the battle.
    /// </summary>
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
            // Waits for the effects still under way, so that the next monster does not appear in
            // the middle of them.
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
        // Has to come last: with the deck at hand Ready is called at once, and it needs the views
        // and the wait state set above.
        DeckData.Load(battleManager.Ready);
    }

    private void MeetNextMonster()
    {
        // Steps first, so the first call takes index 1 whichever monster the intent named. At
        // index 3 isBoss turns true, the next win goes to the base class, and the index cannot run
        // past the array.
        monsterId = bossIds[++bossSeq];
        isBoss = bossSeq == bossIds.Length - 1;
        for (var i = 0; i < ActionCounterView.COUNTER_NUM; i++)
        {
            effector.UpdateCounter(i, null, null);
        }

        var boss = Quest.EntryBoss(monsterId, QuestData.BATTLE_MOB);
        var unit = effector.AppearBoss(boss, isBoss);
        effector.MoveBossAhead(TablesApart * bossSeq);
        bossView.SetPlayer(boss);
        bossView.SetBossUnit(unit);
        menuView.SetMonsterInfo(1, boss);
        ChangeState(new StateNextStage(this, TablesApart * bossSeq));
    }

    /// <summary>The way to the next monster, at whose end the turn is over.</summary>
    private sealed class StateNextStage(BattleScene game, float goal) : StateController(game)
    {
        public override void onStart()
        {
            game.SlideOutTurnButtons();
            game.ClearPlayableMark();
            game.Later(500, () =>
            {
                game.effector.TravelTo(goal, Arrive);
                LookAhead();
            });
        }

        public override void RefreshMarks() { }

        private void Arrive()
        {
            // The wait state is entered first, so that whatever EndTurn sets off meets that state
            // and not this one.
            game.ChangeState(game.stateTurnWait);
            manager.EndTurn();
        }

        /// <summary>The camera dives to see what lies ahead, and is back on arrival.</summary>
        private void LookAhead()
        {
            Tweens.Move(game.effector.camera, new(0, 12, -49), 1).Ease(Easing.OutCubic);
            Tweens.Rotate(game.effector.camera, new(10, 0, 0), 1).Ease(Easing.OutCubic);
            game.Later(1500, () => game.effector.UpdateCameraAngle(0.5f));
        }
    }
}
