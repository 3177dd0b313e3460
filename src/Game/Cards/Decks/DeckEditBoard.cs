using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>The settings of one deck. Each button closes the board.</summary>
internal sealed class DeckEditBoard() : CommonDialog("deck/UI_Board_00002600_DeckEditOptions")
{
    private const string Delete = "UI_Btn_10005210_Delete";
    private const string CodeRelease = "UI_Btn_10005250_CodeRelease";

    private DeckData.Deck deckData = null!;

    public void Show(DeckData.Deck deck)
    {
        deckData = deck;
        var banner = Need<DeckListRow>("UI_DE_10001000_DeckBanner");
        banner.SetData(deck);
        banner.ShowSettingIcon(false);
        Show();
    }

    public void SetCodeDelete(bool mode)
    {
        Need<ButtonView>(CodeRelease).SetEnabled(mode);
        Need<ButtonView>(Delete).SetEnabled(mode);
    }

    public void SetOnNameChangeClickListener(Action action) => Bind("UI_Btn_10005230_ChangeName", action);

    public void SetOnDeleteClickListener(Action action) => Bind(Delete, action);

    /// <summary>The action follows the code, or the message that there can be none.</summary>
    public void SetOnCodeReleaseClickListener(Action action) => Bind(CodeRelease, () => DeckCodeBoard.Issue(deckData, action));

    /// <summary>The action follows the choice of sleeves, whether one was chosen or not.</summary>
    public void SetOnSleeveChangeClickListener(Action action) => Bind("UI_Btn_10005260_ChangeSleeve", () =>
    {
        var board = DialogController.CreateDialog<SleeveListBoard>();
        board.SetOnCloseListener(action);
        board.Show(deckData);
    });

    public void SetOnThumbnailClickListener(Action action) => Bind("UI_Btn_10005240_ChangeIcon", action);

    /// <summary>Hears of the back button and the back key.</summary>
    public void SetOnCloseClickListener(Action action)
    {
        SetOnNegativeClickListener(action);
        SetOnCancelListener(action);
    }

    private void Bind(string button, Action action) => Need<ButtonView>(button).SetOnClickListener(_ => Answer(action));
}
