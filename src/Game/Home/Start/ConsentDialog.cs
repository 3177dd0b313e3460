using Quorvel.Game.Framework;

namespace Quorvel.Game.Home;

/// <summary>Asks on the first run for consent to the terms and the privacy policy.</summary>
public sealed class ConsentDialog : AlertDialog
{
    public ConsentDialog() : base("title/ConsentDialog")
    {
        ShowPage("BtnTerms", "terms_of_service.html", "利用規約");
        ShowPage("BtnPolicy", "privacy_policy.html", "プライバシーポリシー");
        SetNegativeButton(null, null);
    }

    private void ShowPage(string button, string page, string title) => Need<ButtonView>(button).SetOnClickListener(
        _ => WebDialog.ShowPage(page, title));
}
