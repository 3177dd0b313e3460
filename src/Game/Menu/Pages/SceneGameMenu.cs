/*
 * Wires each button of the menu tab to a scene, a dialog, a web page or the browser. The handlers
 * are attached once in onCreate, while onResume renews the title and the tab on each return.
 * Scenes opened through Open use request code 0, which onSceneResult ignores. The profile board is
 * given three codes of its own, by which onSceneResult knows when to show it again.
 */
using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;
using Quorvel.Game.Home;

namespace Quorvel.Game.Menu;

/// <summary>The menu tab: everything that has no tab of its own.</summary>
public sealed class SceneGameMenu : HomeSceneBase
{
    /// <summary>
    /// The three codes must differ from each other and from the 0 of the other scenes, or
    /// onSceneResult would open the profile after an unrelated screen.
    /// </summary>
    private const int REQUEST_PROFILEBOARD = 400;
    private const int REQUEST_TITLESELECT = 600;
    private const int REQUEST_HELPERSELECT = 610;

    protected override void onCreate()
    {
        base.onCreate();
        OnTap("BtnProfile", ShowProfile);
        // Falls back to the campaign page when there is no home information or it has no url. It
        // is evaluated at the tap, so information loaded after onCreate still counts.
        OnTap("BtnInformation", static () => WebDialog.ShowPage(InformationData.home?.url ?? "info_campaign.html", "お知らせ"));
        OnTap("BtnSetting", ShowSettings);
        OnTap("BtnPresentBox", () => Open("scene/PresentBox"));
        OnTap("BtnHelp", static () => WebDialog.ShowPage("help.html", "ヘルプ"));
        OnTap("BtnContact", () => Open("scene/ContactUs"));
        OnTap("BtnCooperation", static () => DialogController.ShowDialog<SettingAccountCoordinateBoard>());
        OnTap("BtnPossesion", () => Open("scene/ItemList"));
        OnTap("BtnAcquisitionHistory", () => Open("scene/ItemHistory"));
        OnTap("BtnAbout", () => Open("scene/About"));
        OnTap("BtnReplay", () => StartScene("scene/ReplayEntry", new Intent().Set("mode", ReplayList.Friends), 0));
        OnTap("BtnPurchaseHistory", static () => DialogController.ShowDialog<SettingPurchaseHistoryBoard>());
        OnTap("BtnTwitter", static () => Browse(Define.OFFICIAL_TWITTER_URL));
        OnTap("BtnOfficialWeb", static () => Browse(Define.OFFICIAL_SITE_URL));
        OnTap("BtnTitleBack", static () => StartNewScene("Title"));
    }

    protected override void onResume()
    {
        base.onResume();
        LetBackButtonLeadHome();
        SetTitle("その他");
        SetCurrentTabButton(HomeUI.TAB_MENU);
    }

    /// <summary>
    /// Brings the profile back after a visit to a screen that was opened from it. Codes 600 and 610
    /// do so whatever the result; 400 does so only with RESULT_OK, so a cancelled 400 leaves the
    /// menu as it is.
    /// </summary>
    protected override void onSceneResult(int requestCode, int resultCode, Intent? data)
    {
        if (requestCode is REQUEST_TITLESELECT or REQUEST_HELPERSELECT || (requestCode, resultCode) is (REQUEST_PROFILEBOARD, RESULT_OK))
        {
            ShowProfile();
        }
    }

    private static void Browse(string address)
    {
        // Open reports failure by returning false; the dialog then shows the address, so that the
        // player can still copy it by hand.
        if (!PlatformServices.Browser.Open(new(address)))
        {
            DialogController.ShowDialog<InformationDialog>().SetMessage($"ブラウザを開けませんでした。\n{address}");
        }
    }

    private void OnTap(string button, Action action) => Need<ButtonView>(button).SetOnClickListener(_ => action());

    private void Open(string scene) => StartScene(scene, null, 0);

    private void ShowProfile() => ShowProfileBoard(REQUEST_TITLESELECT, REQUEST_HELPERSELECT, REQUEST_PROFILEBOARD);

    /// <summary>
    /// The settings dialog cannot start a scene through this class by itself, so the way to the
    /// notification options is handed to it as a callback.
    /// </summary>
    private void ShowSettings() =>
        DialogController.ShowDialog<SettingTopBoard>().SetOnNotificationClickListener(() => Open("scene/OptionPush"));
}
