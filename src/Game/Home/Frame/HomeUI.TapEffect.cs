/*
 * Plays a burst where the player touches while the shell is visible. FollowTouch runs each frame
 * and gives each burst its own object, so several can overlap.
 */
using System.Numerics;
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Home;

public sealed partial class HomeUI
{
    private const int TapEffectMilliseconds = 800;

    private static ObjectWrapper tapEffect = null!;

    /// <summary>Answers every touch of a home-style screen with a small burst.</summary>
    private static void FollowTouch()
    {
        if (Controls.TouchedAt is not { } point || !home.IsVisible())
        {
            return;
        }

        var effect = new TapEffect();
        effect.SetParent(tapEffect, false);
        // The touch is in screen coordinates and the effect lives in the world; the depth this
        // yields is overwritten next.
        effect.SetGlobalPosition(fgCamera.ScreenToWorldPoint(new Vector3(point, 0)));
        effect.SetPosZ(0);
        effect.Play();
        // Without this, finished bursts would pile up under tapEffect.
        Runnable.Delay(effect.Destroy, TapEffectMilliseconds);
    }

    /// <summary>The burst under the player's finger.</summary>
    private sealed class TapEffect : Effect
    {
        private const string Layer = "TapEffect";

        public TapEffect() : base("res://Effect/tap")
        {
            SetScale(0.5f);
            SetLayer(Layer, true);
        }
    }
}
