/*
 * Plays the announcement of a battle: the square's type picks band, caption, sound and icon, and
 * the caller goes on once the band has come in.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Quests.Play;

/// <summary>Announces that the piece has met a monster, a fort or the boss.</summary>
public sealed class BattleStartEffect : View
{
    private readonly View[] mounter;
    private readonly View[] caption;
    private readonly ImageView icon;

    public BattleStartEffect(SceneObject obj) : base(obj)
    {
        icon = Need<ImageView>("Img_Icon");
        // Play picks from both arrays by index, so their order must match its switch.
        mounter = [this.Hidden("MounterEnemy"), this.Hidden("MounterBoss")];
        caption = [this.Hidden("CaptionMob"), this.Hidden("CaptionFort"), this.Hidden("CaptionBoss")];
    }

    public void Play(int type, Action callback)
    {
        // A type that is neither boss nor fort, such as a raid, is announced as a common enemy.
        var (band, words, sound) = type switch
        {
            BoardItem.TYPE_BOSS => (mounter[1], caption[2], SeData.ID.BOARD_BATTLE_BOSS),
            BoardItem.TYPE_FORT => (mounter[0], caption[1], SeData.ID.BOARD_BATTLE_FORT),
            _ => (mounter[0], caption[0], SeData.ID.BOARD_BATTLE_ENEMY),
        };
        icon.SetImageSource(type == BoardItem.TYPE_FORT ? BoardItem.ICON_FORT : BoardItem.ICON_MONSTER);
        Sound.PlaySe(SeData.Get(sound));
        Sound.PlaySysVoice(SystemVoiceData.Get(SystemVoiceData.ID.BOARD_BATTLE));
        words.PlayOnce();
        band.SetVisible(true);
        band.Play("On", _ =>
        {
            // The band lingers while the caller already continues, and hides itself afterwards.
            band.Play("Linger", _ => band.SetVisible(false));
            callback();
        });
    }
}
