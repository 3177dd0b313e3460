/*
 * Checks what the deck selection gives back to the screen that opened it: a complete deck's number
 * with RESULT_OK, or RESULT_CANCEL on leaving. The gappy deck stands for an incomplete one, which
 * cannot be chosen, and the intent decides whether the player may go on to mend it.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Support;
using static Quorvel.Game.Tests.Cards.DeckPlay;

namespace Quorvel.Game.Tests.Cards;

public sealed class DeckSelectTests
{
    [Fact]
    public void A_complete_deck_is_returned_under_the_overlay()
    {
        using var host = PlayerHost.At("scene/DeckSelect", prepare: AddGappyDeck);
        host.Look("deck-select");

        host.Tap(Starter);
        host.AdvanceUntil(() => host.Result is not null, "No deck is returned.");

        Assert.Equal((SceneBase.RESULT_OK, 1), (host.Result!.Value.Code, host.Result.Value.Data!.Get("deckId", 0)));
        // The overlay is still up when the result arrives, so the opener takes over a covered
        // screen.
        Assert.True(Loading.IsShow());
    }

    [Fact]
    public void Without_the_shell_the_screen_has_a_back_button_of_its_own()
    {
        using var host = PlayerHost.At("scene/DeckSelect", intent: new SceneBase.Intent().Set("enableHeader", false));
        host.Look("deck-select-alone");

        host.Tap("BtnBack");
        host.WaitForScreen(PlayerHost.Ground);

        Assert.Equal(SceneBase.RESULT_CANCEL, host.Result!.Value.Code);
    }

    [Fact]
    public void An_incomplete_deck_is_only_a_notice_in_a_room_and_elsewhere_leads_to_its_board_and_back_to_the_opener()
    {
        using var host = PlayerHost.At("scene/DeckSelect", intent: new SceneBase.Intent().Set("modeNoDeckEdit", true), prepare: AddGappyDeck);
        host.Press(Gappy);
        // In this mode the notice has no button that leads to the editor.
        Assert.False(host.Shows("デッキ編成へ"));
        host.Press("OK", "BtnBack");
        host.WaitForScreen(PlayerHost.Ground);

        host.Open("scene/DeckSelect");
        host.Press(Gappy);
        host.Look("deck-select-incomplete");
        host.Press("デッキ編成へ", "デッキの設定");
        host.Press("削除", "コード発行");
        host.Look("deck-settings-mending");
        // Deletion and code were both pressed, yet neither the question nor the refusal may
        // appear: in settings reached by way of mending, the two do nothing.
        Assert.False(host.Shows("はい") || host.Sees("発行はできません"));
        host.Press("アイコン変更");
        host.WaitForScreen("CardList");
        host.TapCard(CardListPlay.Listed()[0].GetId());
        host.WaitFor("デッキの設定");
        host.Press("戻る");
        // Leaving the board must end at the opener with a cancel, and not at the selection the
        // player came through.
        host.Press(Key.Escape);
        host.WaitForScreen(PlayerHost.Ground);

        Assert.Equal(SceneBase.RESULT_CANCEL, host.Result!.Value.Code);
    }
}
