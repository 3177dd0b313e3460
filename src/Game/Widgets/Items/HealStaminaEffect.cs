using Quorvel.Game.Framework;

namespace Quorvel.Game.Widgets;

/// <summary>Celebrates a refill of stamina over everything: until it has ended, nothing else can be touched.</summary>
public sealed class HealStaminaEffect() : IDialog("shop/ui/UI_SP_50001000_StaminaRecovry")
{
    /// <summary>Plays, tells how much stamina there is, and calls back when the player has read it.</summary>
    public static void Play(Action? onRead = null)
    {
        var effect = DialogController.ShowDialog<HealStaminaEffect>();
        effect.Play("On", _ =>
        {
            effect.Close();
            DialogController.ShowDialog<BuyStaminaResultBoard>().SetOnCloseListener(onRead);
        });
    }

    public override bool IsCancelable() => false;
}
