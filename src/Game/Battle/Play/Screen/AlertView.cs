/*
 * Shows one message over the table, which stays until Close is called or, on request, goes by
 * itself after AUTO_CLOSE_TIME.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Play;

/// <summary>A line over the table that tells why something cannot be done.</summary>
public sealed class AlertView : View
{
    private const int AUTO_CLOSE_TIME = 3000;

    private readonly TextView txtMessage;
    private Routine? autoCloseRun;

    public AlertView(SceneObject obj) : base(obj)
    {
        txtMessage = Need<TextView>("TxtMessage");
        Close();
    }

    public void Show(string message, bool autoClose)
    {
        txtMessage.SetText(message);
        SetVisible(true);
        // A close still pending from the message before would otherwise hide this one too early.
        Runnable.Cancel(autoCloseRun);
        autoCloseRun = autoClose ? Runnable.Delay(Close, AUTO_CLOSE_TIME, this) : null;
    }

    public void Close() => SetVisible(false);
}
