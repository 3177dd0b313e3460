/*
 * Works through the deck list and the settings of a deck: ordering, renaming, sleeves, face,
 * deletion and the ways to make a new deck. Most tests start from the starter deck, some with the
 * gappy one as number 2, and compare the client's DeckData with the server's cards or count the
 * requests sent. TopDeck reads the order from the screen itself.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Profile;
using Quorvel.Support;
using static Quorvel.Game.Tests.Cards.DeckPlay;

namespace Quorvel.Game.Tests.Cards;

public sealed class DeckListTests
{
    [Fact]
    public void Order_name_sleeve_and_face_survive_a_restart()
    {
        using var host = PlayerHost.At("scene/DeckList", Career.Everything, prepare: AddGappyDeck);
        host.Look("deck-list");
        Assert.Equal(Starter, TopDeck(host));
        host.Press("編集日順", Gappy);
        host.Look("deck-parts");
        host.Press("デッキの設定");
        host.Look("deck-settings");

        host.Press("名前変更");
        // Composed text belongs to the input method and is not yet part of the name. It is emptied
        // before the real character is typed, so the name gains only that one.
        TextInput.Compose("つき", 2);
        host.Look("deck-name");
        TextInput.Compose("", 0);
        host.Type("月");
        host.Press(Key.Enter);
        host.Press("スリーブ変更");
        host.Look("deck-sleeves");
        host.Press("日輪のスリーブ", "アイコン変更");
        host.WaitForScreen("CardList");
        // The face is picked in the card list, which opens as a screen of its own and returns to
        // the settings.
        var face = CardListPlay.Listed()[2].GetId();
        host.TapCard(face);
        host.WaitFor("デッキの設定");

        host.Restart();
        host.Open("scene/DeckList");
        var deck = DeckData.GetDeck(2)!;
        // Finding the renamed deck on top shows that the chosen order was kept too, since the
        // starter deck was on top at first.
        Assert.Equal((Gappy + "月", Gappy + "月", 7001, face), (TopDeck(host), deck.name, deck.sleeve, deck.thumbnail));
    }

    [Fact]
    public void Names_that_are_unchanged_or_too_long_are_not_sent()
    {
        using var host = PlayerHost.At("scene/DeckList");
        host.Press("Thumbnail", "名前変更", "決定", "名前変更");
        host.Press("キャンセル", "名前変更");
        // Typing adds to the present name: 5 characters and 9 more make 14, over the limit of 12.
        host.Type("ながいながいなまえ");
        host.WaitFor("最大12文字までです");
        host.Click("決定");
        // Time for a request or a closing dialog to show itself. The message must still stand, and
        // no deck_set may have been sent.
        host.Advance(0.5f);
        Assert.True(host.Sees("最大12文字までです"));

        Assert.Equal((0, Starter), (host.Asked("deck_set"), TopDeck(host)));
    }

    [Fact]
    public void The_settings_refuse_a_code_for_an_incomplete_deck_and_the_deletion_of_the_last()
    {
        using var host = PlayerHost.At("scene/DeckList", prepare: AddGappyDeck);
        host.Press(Gappy, "デッキの設定", "コード発行");
        host.Answer("デッキコードの発行はできません。");
        // The first deletion is declined and the second confirmed, so exactly one deck_delete is
        // expected at the end. The refused deletion of the last deck must not add another.
        host.Press("削除", "いいえ", "削除", "はい");
        Assert.False(host.Shows(Gappy));

        host.Press("Thumbnail", "削除");
        host.Answer("最後のデッキは消せません。", "閉じる");
        host.WaitFor("デッキの設定");
        Assert.Equal((0, 1), (host.Asked("deckcode_register"), host.Asked("deck_delete")));
    }

    [Fact]
    public void New_decks_come_from_the_starter_cards_a_copy_or_the_best_of_a_race()
    {
        using var host = PlayerHost.At("scene/DeckList");
        host.Press("新しいデッキ");
        host.Look("deck-methods");
        host.Press("UI_Btn_10005130_AutoEdit", "SetStatus", "SetDevil");
        host.Look("deck-auto");
        host.Press("編成する", "OK");
        Assert.Equal(DeckData.CreateBestDeckData(2, 2).card.Select(static card => card.GetId()), host.Stored(2));

        // Each row names the taps, the number the new deck gets and the deck it must equal: first
        // 3 from the starter deck 1, then 4 from the best deck 2 just built.
        foreach (var (taps, id, source) in (ValueTuple<string[], int, int>[])[(["UI_Btn_10005100_DeckCreate"], 3, 1), (["コピーして作成", "サイコー編成1"], 4, 2)])
        {
            host.Press(["新しいデッキ", .. taps]);
            host.WaitForScreen("DeckEdit");
            Assert.Equal(host.Stored(source), host.Stored(id));
            host.Press("BtnBack");
            // Going back from the editor ends on the Ground screen, so the list has to be opened
            // again for the next round.
            host.WaitForScreen(PlayerHost.Ground);
            host.Open("scene/DeckList");
        }

        // With four decks there is no free place, and the row for a new one is gone.
        Assert.False(host.Shows("新しいデッキ"));
    }

    private static string TopDeck(PlayerHost host)
    {
        host.Settle();
        // Y grows upwards here, so the greatest one belongs to the topmost name. Settling first
        // keeps a list in motion from giving a passing order.
        var top = ScreenObjects.Find("Text_DeckName").MaxBy(static name => ScreenObjects.CentreOf(name).Y)!;
        return top.Get<Engine.Ui.TextGraphic>()!.Text;
    }
}
