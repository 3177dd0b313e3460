using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Cards;

public sealed class DeckSelectTests
{
    [Fact]
    public void A_complete_deck_is_returned_under_the_overlay()
    {
        using var host = PlayerHost.At("scene/DeckSelect");
        host.Moment("deck-select");

        host.Tap(DeckData.GetDeckAt(0).name);
        host.AdvanceUntil(() => host.Result is not null, "No deck is returned.");

        Assert.Equal((SceneBase.RESULT_OK, 1), (host.Result!.Value.Code, host.Result.Value.Data!.Get("deckId", 0)));
        Assert.True(Loading.IsShow());
    }

    [Fact]
    public void Without_the_shell_the_screen_has_a_back_button_of_its_own()
    {
        using var host = PlayerHost.At("scene/DeckSelect", intent: new SceneBase.Intent().Set("enableHeader", false));
        host.Moment("deck-select-alone");

        host.Tap("BtnBack");
        host.WaitForScreen(PlayerHost.Ground);

        Assert.Equal(SceneBase.RESULT_CANCEL, host.Result!.Value.Code);
    }
}
