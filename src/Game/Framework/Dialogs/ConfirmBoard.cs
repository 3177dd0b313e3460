namespace Quorvel.Game.Framework;

/// <summary>Asks a question with yes and no, or tells something that can only be closed.</summary>
public class ConfirmBoard : AlertDialog
{
    public void Show(string title, string msg, Action? positive, Action? negative)
    {
        if (negative is not null)
        {
            SetNegativeButton("いいえ", negative);
        }

        if (positive is not null)
        {
            SetPositiveButton(negative is null ? "閉じる" : "はい", positive);
        }

        SetTitle(title);
        SetMessage(msg);
        Show();
    }
}
