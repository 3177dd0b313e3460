/*
 * Shows the player's piece and makes it hop. The hop moves an inner node, so the piece itself can
 * be moved over the board at the same time.
 */
using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Quests.Play;

/// <summary>The player's piece.</summary>
public sealed class BoardPlayer : ObjectWrapper
{
    private const float JumpHeight = 0.5f;

    private readonly ObjectWrapper jumpCtrl;
    private readonly SpriteObject img;

    public BoardPlayer() : base("board/BoardPlayer")
    {
        jumpCtrl = Need<ObjectWrapper>("JumpCtrl");
        img = Need<SpriteObject>("Sprite");
    }

    /// <summary>The pictures of people and of units alike have their pivot where they stand.</summary>
    public void SetSkin(int id)
    {
        // An unknown skin leaves the present picture; a skin without a person's image falls back
        // to its unit card.
        if (SkinData.Get(id) is { } skin)
        {
            img.SetImageSource(skin.image is { } person ? "player/" + person : "card/unit/" + skin.unitImage);
        }
    }

    public void PlayJump(float duration) =>
        Tweens.Value(jumpCtrl, 0, JumpHeight, duration / 2, jumpCtrl.SetPosY).Ease(Easing.OutSine).Loop(2, pingPong: true);

    public void StopJump()
    {
        // Cancelled first, or the running hop would lift the piece again.
        Tweens.Cancel(jumpCtrl);
        jumpCtrl.SetPosition(Vector3.Zero);
    }
}
