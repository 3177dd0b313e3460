/*
 * Offers six deck-editing choices as buttons on a CommonDialog. The constructor wires each button
 * with no action, and the setters then rebind single buttons through Bind, which passes the action
 * to Answer. Show(deck) writes the deck's name before it opens the board.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>Asks which part of a deck the player wants to work on. Each button runs its action and closes the board.</summary>
public sealed class CardTypeBoard : CommonDialog
{
    private const string Hand = "UI_Btn_00011320_Hand";
    private const string Pic = "Btn_Pic";
    private const string Chr = "Btn_Char";
    private const string Magic = "Btn_Magic";
    private const string Summon = "Btn_Summon";
    private const string Deck = "Btn_Deck";

    /// <summary>
    /// Binding null first means a button whose setter is never called still goes through Answer
    /// when tapped, so it has a handler even without an action.
    /// </summary>
    public CardTypeBoard() : base("deck/ui/DeckEdit_Common/UI_DE_40003000_SelectCategory") =>
        Array.ForEach([Hand, Pic, Chr, Magic, Summon, Deck], button => Bind(button, null));

    public new void SetTitle(string title) => Write("Text_DeckName", title);

    public void Show(DeckData.Deck deck)
    {
        SetTitle(deck.name);
        Show();
    }

    public void SetOnHandClickListener(Action? action) => Bind(Hand, action);

    public void SetOnPicClickListener(Action? action) => Bind(Pic, action);

    public void SetOnCharClickListener(Action? action) => Bind(Chr, action);

    public void SetOnMagicClickListener(Action? action) => Bind(Magic, action);

    public void SetOnSummonClickListener(Action? action) => Bind(Summon, action);

    public void SetOnDeckClickListener(Action? action) => Bind(Deck, action);

    public void SetOnCancelClickListener(Action? action) => SetOnNegativeClickListener(action);

    /// <summary>
    /// The action is captured here, so a later call for the same button has to bind it anew.
    /// </summary>
    private void Bind(string button, Action? action) => Need<PositiveButton>(button).SetOnClickListener(_ => Answer(action));
}
