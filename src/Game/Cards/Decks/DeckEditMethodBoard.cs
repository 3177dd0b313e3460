using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Cards;

/// <summary>Offers the four ways to make a deck. Each button closes the board.</summary>
internal sealed class DeckEditMethodBoard() : CommonDialog("deck/UI_Board_00002600_DeckEditMethod")
{
    public void SetOnCreateClickListener(Action action) => Bind("UI_Btn_10005100_DeckCreate", action);

    public void SetOnCopyClickListener(Action action) => Bind("UI_Btn_10005110_DeckCopy", action);

    public void SetOnAutoClickListener(Action action) => Bind("UI_Btn_10005130_AutoEdit", action);

    /// <summary>Hears of the deck behind the code that the player enters.</summary>
    public void SetOnCodeClickListener(DeckData.OnReferComplete listener) => Bind("UI_Btn_10005120_CodeEdit", () => DeckCodeInput(listener));

    /// <summary>Asks for a code, and again after each one that the server does not take.</summary>
    private static void DeckCodeInput(DeckData.OnReferComplete listener)
    {
        var board = DialogController.CreateDialog<DeckCodeInputBoard>();
        board.SetOnOKClickListener(code => DeckData.ReferDeckCode(code, listener, () => DeckCodeInput(listener)));
        board.Show("");
    }

    private void Bind(string button, Action action) => Need<PositiveButton>(button).SetOnClickListener(_ => Answer(action));
}
