namespace Quorvel.Game.Framework;

/// <summary>Says plainly that a part of the game has not opened yet.</summary>
public static class NotOpenYet
{
    public const string MESSAGE = "この先は、ただいま準備中です。\nもうしばらくお待ちください。";

    public static void Show(Action? onClose = null)
    {
        var dialog = DialogController.CreateDialog<InformationDialog>();
        dialog.SetLayer(IDialog.LAYER_ERROR);
        dialog.SetMessage(MESSAGE);
        dialog.SetOnCloseListener(onClose);
        dialog.Show();
    }
}
