using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Quests.Play;

/// <summary>Offers to refill the stamina that a quest needs. Its opener says what the positive button does.</summary>
public sealed class StaminaHealConfirmDialog : AlertDialog
{
    /// <summary>The row of the shop that is bought.</summary>
    public const int SHOP_ID = ItemIds.ID_HEALSTAMINA;

    public StaminaHealConfirmDialog() => SetNegativeButton(null, null);

    public override void Show() => UserData.Load(() =>
    {
        var need = ShopData.Get(SHOP_ID)?.needItem ?? throw new InvalidOperationException("The shop sells no stamina.");
        var (name, owned) = (need.GetName(), UserItemData.Get(need.GetId()).count);
        SetTitle("スタミナが足りません");
        SetMessage($"{need.count}{name}を消費して\nスタミナを全回復しますか？\n\n所持{name}:{Util.NumberString(owned)}コ");
        base.Show();
    });
}
