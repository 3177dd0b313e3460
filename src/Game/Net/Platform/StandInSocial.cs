/*
 * Asks for a name and password in a dialog, sends them through PlatformServer and turns the reply
 * into a SocialAccount for the caller. A failed call, a cancel or the negative button gives null
 * instead.
 */
using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Net;

/// <summary>Social networks at the game's server. The first use of a name sets its password.</summary>
public sealed class StandInSocial : ISocialSignIn
{
    public void SignIn(int platform, Action<SocialAccount?> done)
    {
        var dialog = DialogController.CreateDialog<SignInDialog>();
        dialog.SetTitle(platform switch
        {
            (int)Social.Platform.GPGS => "Play ゲーム",
            (int)Social.Platform.FACEBOOK => "Facebook",
            _ => "Twitter",
        });
        // The fields are read at the click, so what the player typed is sent.
        dialog.SetPositiveButton("ログイン", () => PlatformServer.Send(
            "signin",
            new JSONClass
            {
                ["platform"] = platform,
                ["name"] = dialog.Name,
                ["password"] = dialog.Password,
            },
            reply => done(new(reply["account"].Value, reply["proof"].Value)),
            (_, message) => ShowFailure(message, done)));
        dialog.SetNegativeButton(null, () => done(null));
        dialog.SetOnCancelListener(() => done(null));
        dialog.Show();
    }

    /// <summary>
    /// The caller hears of the failure only once the player has closed the message.
    /// </summary>
    private static void ShowFailure(string message, Action<SocialAccount?> done) =>
        DialogController.ShowError(message, () => done(null));
}
