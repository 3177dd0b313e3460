using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;
using Quorvel.Game.Net;

namespace Quorvel.Game.Home;

/// <summary>Asks on the first run for consent to the terms and the privacy policy.</summary>
public sealed class ConsentDialog : AlertDialog
{
    public ConsentDialog() : base("title/ConsentDialog")
    {
        ShowPage("BtnTerms", "terms_of_service.html");
        ShowPage("BtnPolicy", "privacy_policy.html");
        SetNegativeButton(null, null);
    }

    private void ShowPage(string button, string page) => Need<ButtonView>(button).SetOnClickListener(
        _ => PlatformServices.Browser.Open(new(Define.WEB_SRV_URL + page)));
}
