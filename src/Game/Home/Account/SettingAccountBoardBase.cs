using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;
using Quorvel.Game.Net;

namespace Quorvel.Game.Home;

/// <summary>Base of the boards that link the game's data to an account at a social network.</summary>
public abstract class SettingAccountBoardBase(string path) : CommonDialog(path)
{
    /// <summary>Stands in the texts of layouts where something is filled in.</summary>
    private const string CODE_REPLACE = "<N>";

    private static readonly string[] typeString = ["", "Google+", "Facebook", "Twitter"];

    protected Social.Platform typeSocial { get; set; }

    protected SocialAccount? account { get; set; }

    public string GetTypeString() => typeString[ConvSocialCode()];

    /// <summary>Shows the board for a network, whose name takes the place of the markers in its message.</summary>
    public virtual void Show(Social.Platform type, SocialAccount? found)
    {
        (typeSocial, account) = (type, found);
        SetMessage(txtMessage?.GetText().Replace(CODE_REPLACE, GetTypeString()) ?? "");
        Show();
    }

    /// <summary>The network's number at the server; 0 for none.</summary>
    protected int ConvSocialCode() => Enum.IsDefined(typeSocial) ? (int)typeSocial : 0;

    /// <summary>Fills the markers of a text with values, in their order.</summary>
    protected void ReplaceText(string ctrl, params string[] rep)
    {
        var text = Need<TextView>(ctrl);
        text.SetText(string.Concat(text.GetText().Split(CODE_REPLACE).Select((piece, i) => piece + rep.ElementAtOrDefault(i))));
    }

    /// <summary>Hands network and account on to the next board of a chain.</summary>
    protected void GoOnTo<T>() where T : SettingAccountBoardBase, new() => DialogController.CreateDialog<T>().Show(typeSocial, account);

    /// <summary>Lets the player sign in at the network, and goes on only when that gave an account.</summary>
    protected void SignIn(Action<SocialAccount> then) => Social.GetSocialId(typeSocial, found =>
    {
        account = found;
        if (found is null)
        {
            ShowAlert(GetTypeString() + " IDの取得に失敗しました。");
        }
        else
        {
            then(found);
        }
    });

    protected static void ShowAlert(string message) => DialogController.ShowAlert("データ連携", message);
}
