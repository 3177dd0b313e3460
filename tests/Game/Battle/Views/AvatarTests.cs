/*
 * Drives the avatars of the battle screen through changes of life, enchants, the provoke timer and
 * the display of a computer opponent. Bind fetches the enemy's avatar from the HUD, joins it to
 * its table view and only then gives it a player. Time passes only as the tests advance the host,
 * so they can look at a chosen second.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Tests.Battle.Views;

public sealed class AvatarTests : HudTest
{
    [Fact]
    public void Life_stops_at_nothing_may_pass_its_start_and_a_heal_mends_a_broken_avatar()
    {
        var avatar = Bind<PlayerView>(new Talker { life = 150, skin = 6001 });
        var (text, portrait) = (Hud.Need<View>("EnemyTable").Need<TextView>("LifeText"), avatar.Need<View>("Portrait"));
        avatar.Buff(5, 20);
        Assert.Equal("170", text.GetText());
        avatar.Damage(999);
        Assert.Equal("0", text.GetText());

        // A change of the highlight must not swallow the end of the break, for which the effect queue waits.
        var isBroken = false;
        avatar.Break(() => isBroken = true);
        avatar.SetSelectable(false);
        Host.AdvanceUntil(() => isBroken, "The break never ends.");
        // Negative damage heals: from 0 to 200, which is more than the 150 at the start. The half
        // second lets the number and the portrait settle.
        avatar.Damage(-200);
        Host.Advance(0.5f);
        Assert.Equal(("200", 0), (text.GetText(), (int)portrait.GetRotationZ()));
    }

    [Fact]
    public void An_enchant_that_is_removed_twice_gives_its_effect_back_once()
    {
        var (avatar, pool) = (Bind<PlayerView>(new Talker()), new EffectRecycler());
        avatar.SetEffectRecycler(pool);
        // Takes the first skill with an effect path; ids without a skill give null and are passed
        // over.
        var skill = Enumerable.Range(1, 2000).Select(SkillData.Get).First(static skill => skill?.GetEffectPath() is not null)!;
        var (shield, path) = (new BattleManager.SkillEnchant(skill, 1, null), EffectRecycler.PathOf(skill.GetEffectPath()!));
        avatar.AddEnchant(new BattleManager.AtkIncEnchant(1, 1, null));
        avatar.AddEnchant(shield);
        avatar.ActivateEnchant(skill.effects[0]);
        avatar.RemoveEnchant(shield, false);
        avatar.RemoveAllEnchant(false);
        Assert.False(pool.IsActive(path));

        // Added once more, the shield must get a working effect from the pool, even after the
        // double removal.
        avatar.AddEnchant(shield);
        Host.Advance(3);
        Assert.True(pool.IsActive(path));
    }

    [Fact]
    public void Only_the_latest_provoke_timer_runs_and_it_ends_with_the_screen()
    {
        var talker = new Talker();
        var avatar = Bind<PlayerView>(talker);
        avatar.StartProvoke();
        avatar.StartProvoke();
        Host.Advance(61);
        // Two lines in 61 seconds are the work of one timer; had the first start kept running as
        // well, its lines would be counted too.
        Assert.Equal(2, talker.Lines);
        Hud.Destroy();
        Host.Advance(31);
        Assert.Equal(2, talker.Lines);
    }

    [Fact]
    public void A_computer_opponent_shows_its_kind_in_the_place_of_a_rank()
    {
        var avatar = Bind<NpcPlayerView>(new QuestBattleManager.Npc(null!, 1002) { rank = QuestData.BATTLE_FORT });
        Assert.Equal(("砦ボス", "master"), (Hud.Need<View>("EnemyTable").Need<TextView>("TxtRank").GetText(), avatar.GetImgPath()));
    }

    private T Bind<T>(BattleManager.Player player) where T : PlayerView
    {
        var avatar = Hud.Need<T>("Enemy");
        avatar.SetTableView(Hud.Need<PlayerTableView>("EnemyTable"));
        avatar.SetPlayer(player);
        return avatar;
    }

    /// <summary>
    /// Counts each request for a voice and returns null, so the timer can be followed without a
    /// sound.
    /// </summary>
    private sealed class Talker() : BattleManager.Player(null!)
    {
        public int Lines { get; private set; }

        public override Sound.SoundStream? GetVoice(int type)
        {
            Lines++;
            return null;
        }
    }
}
