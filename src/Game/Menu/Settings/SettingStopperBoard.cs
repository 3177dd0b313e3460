using Quorvel.Game.Profile;

namespace Quorvel.Game.Menu;

/// <summary>Switches the stopper against spending too much on or off.</summary>
[Vocabulary]
public sealed class SettingStopperBoard() : SettingBoardBase("menu/ui/UI_Menu_00002000_Stopper_Checked")
{
    public bool setStopper { get; set; }

    public override void Show(UserOptionData.Options options)
    {
        SetMessage($"使いすぎストッパーを{(setStopper ? "ON" : "OFF")}にしました。");
        base.Show(options with { stopper = setStopper });
    }
}
