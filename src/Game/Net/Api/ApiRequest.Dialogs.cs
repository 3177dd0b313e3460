using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;
using static Quorvel.Shared.ErrorCode;

namespace Quorvel.Game.Net;

public static partial class ApiRequest
{
    /// <summary>Shows the server's message and runs the action once the dialog has closed, however that came.</summary>
    public static void ShowErrorDialog(JSONObject error, Action? onClick)
    {
        var dialog = CreateErrorDialog(error["message"].Value);
        dialog.SetOnCloseListener(() => onClick?.Invoke());
        dialog.Show();
    }

    /// <summary>Shows the message of an error that the player can mend; false for errors with other codes.</summary>
    public static bool ShowExpectedError(JSONObject error, Action? onClick, params ReadOnlySpan<int> codes)
    {
        var isExpected = codes.Contains(error["code"].AsInt);
        if (isExpected)
        {
            ShowErrorDialog(error, onClick);
        }

        return isExpected;
    }

    /// <summary>The same for the errors of names that the player has typed.</summary>
    public static bool ShowNameError(JSONObject error, Action? onClick) => ShowExpectedError(error, onClick, OfNames);

    public static bool ShowNameError(JSONObject error) => ShowNameError(error, null);

    public static void ShowRetryDialog(string error, Action onClick) => DialogController.ShowRetry(error, onClick);

    public static void ShowRetryInformationDialog(string error, Action onClick) =>
        DialogController.ShowRetry(error, onClick, InformationDialog.Title);

    public static void ShowMaintenanceDialog(JSONObject error)
    {
        var dialog = CreateErrorDialog(error["message"].Value);
        dialog.SetTitle(InformationDialog.Title);
        dialog.SetPositiveButton("公式Twitter", null);
        CloseToPage(dialog, Define.OFFICIAL_TWITTER_URL);
    }

    public static void ShowVersionUpDialog(JSONObject error)
    {
        var dialog = CreateErrorDialog(error["message"].Value);
        dialog.SetTitle(InformationDialog.Title);
        CloseToPage(dialog, Define.STORE_URL);
    }

    /// <summary>True when a text has 1 to max characters; otherwise a dialog says what is wrong, and calls back when it was read.</summary>
    public static bool CheckInputText(string text, int max, Action? onRead = null)
    {
        var problem = text.Length == 0 ? "1文字以上入力してください"
            : text.Length > max ? $"最大{max}文字までです"
            : null;
        if (problem is not null)
        {
            DialogController.ShowError(problem, onRead);
        }

        return problem is null;
    }

    private static void CloseToPage(ErrorDialog dialog, string page)
    {
        dialog.SetOnCloseListener(() =>
        {
            PlatformServices.Browser.Open(new(page));
            GoToTitle();
        });
        dialog.Show();
    }

    private static ErrorDialog CreateErrorDialog(string message)
    {
        var dialog = DialogController.CreateDialog<ErrorDialog>();
        dialog.SetMessage(message);
        return dialog;
    }

    private static void GoToTitle() => SceneBase.StartNewScene("Title");
}
