/*
 * Presents a find on the board: picture, amount, ribbon, caption, voice and sound start together.
 * After a fixed delay the icon disappears and the caller is told, while the other animations run
 * on by themselves. The caller can read the icon's place on the screen to let something else start
 * from there.
 */
using System.Numerics;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Quests.Play;

/// <summary>Shows what the player has found.</summary>
public sealed class ItemGetEffect : View
{
    // Then the icon leaves for its counter, while the words fade.
    private const int IconMsec = 858;

    private readonly View mounter;
    private readonly View[] caption;
    private readonly TextView txtCount;
    private readonly ImageView icon;
    private readonly ImageView ribbon;

    public ItemGetEffect(SceneObject obj) : base(obj)
    {
        txtCount = Need<TextView>("Txt");
        icon = Need<ImageView>("Img_Icon");
        ribbon = Need<ImageView>("Ribbon");
        mounter = this.Hidden("MounterItem");
        caption = [this.Hidden("CaptionBox"), this.Hidden("CaptionGold"), this.Hidden("CaptionHeal")];
    }

    public Vector2 GetIconScreenPosition() => icon.GetScreenPosition();

    public void Play(int type, int count, Action? callback)
    {
        var isHeal = type == BoardItem.TYPE_HEAL;
        icon.SetImageSource(BoardItem.GetIconPath(type));
        // The run before has hidden the icon, so each run must show it again.
        icon.SetVisible(true);
        ribbon.SetImageSource(isHeal
            ? "board/captions/Textures/Cap_Mnt_002001100_Ribbon_Blue"
            : "board/captions/Textures/Cap_Mnt_002001000_Ribbon_Red");
        // Healing reads as a gain, 50 as "+ 50"; anything else reads as a number of pieces, 3 as
        // "x 3".
        txtCount.SetText(isHeal ? $"+ {count}" : $"x {Util.NumberString(count)}");
        PlaySounds(type);
        mounter.PlayOnce();
        // The index follows the order set in the constructor: 2 for healing, 1 for gold, 0 for
        // everything else, boxes and roulette items alike.
        caption[isHeal ? 2 : type == BoardItem.TYPE_GOLD ? 1 : 0].PlayOnce();
        Runnable.Delay(() =>
        {
            icon.SetVisible(false);
            callback?.Invoke();
        }, IconMsec, this);
    }

    private static void PlaySounds(int type)
    {
        // Gold brings the sound of its own item record; a roulette item has the chest's voice but
        // passes no sound effect.
        var (voice, sound) = type switch
        {
            BoardItem.TYPE_GOLD => (SystemVoiceData.ID.BOARD_GOLD, ItemData.Get(ItemIds.ID_GOLD).se),
            BoardItem.TYPE_HEAL => (SystemVoiceData.ID.BOARD_HEAL, SeData.Get(SeData.ID.BOARD_GET_HEAL)?.GetTop()),
            BoardItem.TYPE_ITEM => (SystemVoiceData.ID.BOARD_CHEST, null),
            _ => (SystemVoiceData.ID.BOARD_CHEST, SeData.Get(SeData.ID.BOARD_GET_CHEST)?.GetTop()),
        };
        Sound.PlaySysVoice(SystemVoiceData.Get(voice));
        Sound.PlaySe(sound);
    }
}
