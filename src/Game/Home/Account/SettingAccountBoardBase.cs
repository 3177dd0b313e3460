using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;
using Quorvel.Game.Net;

namespace Quorvel.Game.Home;

/// <summary>Base of the boards that link the game's data to an account at a social network.</summary>
public abstract class SettingAccountBoardBase(string path) : CommonDialog(path)
{
    private static readonly string[] typeString = ["", "Google+", "Facebook", "Twitter"];

    protected Social.Platform typeSocial { get; set; }

    protected SocialAccount? account { get; set; }

    public string GetTypeString() => typeString[ConvSocialCode()];

    /// <summary>The network's number at the server; 0 for none.</summary>
    protected int ConvSocialCode() => Enum.IsDefined(typeSocial) ? (int)typeSocial : 0;

    protected static void ShowAlert(string message)
    {
        var dialog = DialogController.CreateDialog<AlertDialog>();
        dialog.SetTitle("データ連携");
        dialog.SetMessage(message);
        dialog.Show();
    }
}
