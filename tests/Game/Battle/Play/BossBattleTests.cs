using Quorvel.Engine.Ui;
using Quorvel.Game.Battle.Play;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Battle.Play;

public sealed class BossBattleTests
{
    private const int Fox = 20206;

    private static BattleScene Screen => ScreenFighter.Screen;

    [Fact]
    public void A_boss_shows_its_mood_and_falls_in_a_flash_that_takes_its_counters_along()
    {
        using var host = new PlayerHost(Career.MidGame);
        var fighter = Sparring.Open(host, Fox, 5, static intent => intent.Set("btlType", QuestData.BATTLE_BOSS));
        fighter.IsPassive = true;
        fighter.FightUntil(static () => Screen.IsState(Screen.stateTurnPlay));
        var boss = Screen.GetSelfPlayer().enemy;
        Screen.battleManager.Damage([boss.gid], 220, null);
        fighter.AwaitMove();

        var mark = Screen.actionCounter.Need<View>("Counter1").Need<View>("TargetIcon");
        host.Click("Counter1");
        Assert.True(mark.IsVisible());
        fighter.FightUntil(static () => Screen.battleManager.GetTurnCount() == 3);
        host.Moment("boss-angry");
        Assert.True(host.Shows("Balloon"));
        Assert.False(mark.IsVisible());

        Screen.battleManager.Damage([boss.gid], boss.life, null);
        var flash = Screen.Need<View>("EffScreenFlash").content;
        host.AdvanceUntil(() => host.Shows("EffScreenFlash") && flash.Get<Graphic>()!.Colour.A > 0.5f, "The screen never flashes.");
        fighter.AwaitMove();
        host.Moment("boss-beaten");
        Assert.False(host.Shows("Balloon") || host.Shows("Counter1"));
    }
}
