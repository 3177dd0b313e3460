using Quorvel.Game.Battle.Views;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Battle.Play;

/// <summary>A quest battle against a monster, which stands on the table in the place of an avatar.</summary>
public sealed class MonsterBattle : BattleSceneQuest
{
    private BossView bossView = null!;

    protected override int DefaultMonsterId => 20001;

    public override void onReady()
    {
        base.onReady();
        var boss = Quest.EntryBoss(GetMonsterId(), GetQuestBattleType());
        bossView.SetBossUnit(effector.AppearBoss(boss, IsBoss()));
    }

    protected override void onCreate()
    {
        base.onCreate();
        bossView = UseBossView();
        DeckData.Load(battleManager.Ready);
    }
}
