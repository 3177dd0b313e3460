/*
 * Reads a room number from a text field and offers it through GetNumber once the positive button
 * has been pressed with valid input.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Net;

namespace Quorvel.Game.Online;

/// <summary>Asks for the number of a room.</summary>
public sealed class NumberInputDialog : CommonDialog
{
    public const int ROOM_NUMBER_MAX = 99;

    private readonly EditText editNumber;
    private int number;

    public NumberInputDialog() : base("playerbattle/UI_PB_00055000_Dialog_RoomIDInput") => editNumber = Need<EditText>("InputField");

    public int GetNumber() => number;

    public override void Show()
    {
        base.Show();
        editNumber.Focus();
    }

    /// <summary>The action runs only with a number; anything else gets its message.</summary>
    public override void SetOnPositiveClickListener(Action? onClick) => base.SetOnPositiveClickListener(() =>
    {
        var text = editNumber.GetText();
        if (!ApiRequest.CheckInputText(text, ROOM_NUMBER_MAX))
        {
            return;
        }

        if (Util.ParseDigits(text) is { } typed)
        {
            // Stored before the action runs, so that the action can read it through GetNumber.
            // Refused input leaves the earlier number in place, which is 0 at first.
            number = typed;
            onClick?.Invoke();
        }
        else
        {
            DialogController.ShowError("数字を入力してください");
        }
    });
}
