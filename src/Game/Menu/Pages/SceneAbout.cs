/*
 * Shows a menu of legal texts and opens the tapped one in a web dialog under its own title.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;

namespace Quorvel.Game.Menu;

/// <summary>Lists the legal pages.</summary>
public sealed class SceneAbout : HomeSceneBase
{
    /// <summary>
    /// The tapped position is the index into this array, so its order and length must match the
    /// buttons under "Content".
    /// </summary>
    private static readonly (string Page, string Title)[] Pages =
    [
        ("terms_of_service.html", "利用規約"),
        ("license.html", "ライセンス"),
        ("privacy_policy.html", "プライバシーポリシー"),
        ("credit.html", "クレジット"),
    ];

    protected override void onCreate()
    {
        base.onCreate();
        Need<ButtonMenu>("Content").SetOnItemClickListener(static position => WebDialog.ShowPage(Pages[position].Page, Pages[position].Title));
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("各種表記");
    }
}
