using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Cards;

/// <summary>Asks for one line of text, and stays open as long as that is empty.</summary>
internal abstract class DeckInputBoard(string path) : CommonDialog(path)
{
    private EditText Line => field ??= Need<EditText>("InputField");

    public void Show(string text)
    {
        Line.SetText(text);
        Show();
        Line.Focus();
    }

    public void SetOnOKClickListener(Action<string> listener) => btnPositive!.SetOnClickListener(_ =>
    {
        if (Line.GetText() is { Length: > 0 } text)
        {
            Answer(() => listener(text));
        }
    });
}

internal sealed class DeckNameEditBoard : DeckInputBoard
{
    public DeckNameEditBoard() : base("deck/ui/DeckEdit_Common/UI_DE_40006000_DeckNameEdit") =>
        Need<EditText>("InputField").Limit(DeckData.DECK_NAME_MAX, txtMessage!, btnPositive!);

    /// <summary>Calls back with the name that the player has typed, or with null when they went back.</summary>
    public void Show(string name, Action<string?> callback)
    {
        SetOnOKClickListener(callback);
        SetOnNegativeClickListener(() => callback(null));
        SetOnCancelListener(() => callback(null));
        Show(name);
    }
}

internal sealed class DeckCodeInputBoard() : DeckInputBoard("deck/ui/DeckEdit_Common/UI_DE_40017000_DeckCodeInput");
