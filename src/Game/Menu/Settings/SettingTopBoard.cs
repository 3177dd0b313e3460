using Quorvel.Game.Battle.Views;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Menu;

/// <summary>Leads to the options of sound and play, and to those of notifications.</summary>
public sealed class SettingTopBoard : CommonDialog
{
    public SettingTopBoard() : base("menu/ui/UI_Menu_00001000_Settings_Top")
    {
        Need<ButtonView>("Btn_Sound").SetOnClickListener(_ => Answer(static () => DialogController.ShowDialog<BattleOptionDialog>()));
        SetOnNotificationClickListener(null);
    }

    public void SetOnNotificationClickListener(Action? callback) => Need<ButtonView>("Btn_Push").SetOnClickListener(_ => Answer(callback));
}
