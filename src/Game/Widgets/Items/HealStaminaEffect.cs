using Quorvel.Game.Framework;

namespace Quorvel.Game.Widgets;

/// <summary>Celebrates a refill of stamina over the whole screen, which takes no taps meanwhile.</summary>
public sealed class HealStaminaEffect : View
{
    public HealStaminaEffect() : base("shop/ui/UI_SP_50001000_StaminaRecovry")
    {
        SetName("HealEffect");
        Need<View>("Blind").SetOnClickListener(static _ => { });
    }

    public delegate void OnComplete();

    /// <summary>Leaves an empty view behind, which its owner removes.</summary>
    public void Play(OnComplete? callback) => Play("On", _ =>
    {
        Need<View>("Blind").Destroy();
        Need<View>("Effect").Destroy();
        callback?.Invoke();
    });
}
