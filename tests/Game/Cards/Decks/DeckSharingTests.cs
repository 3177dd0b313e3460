/*
 * Follows decks from one player to another, by a deck code or out of a replay. The receiver seldom
 * owns all the cards, so the tests work out the expected deck by putting 0 in the slot of each
 * missing card, and compare it with what the server stored.
 */
using Quorvel.Engine.Input;
using Quorvel.Game.Cards;
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Support;
using static Quorvel.Game.Tests.Cards.DeckPlay;

namespace Quorvel.Game.Tests.Cards;

public sealed class DeckSharingTests
{
    [Fact]
    public void A_code_shows_a_poorer_player_what_is_missing_and_copies_the_rest()
    {
        using var host = PlayerHost.At("scene/Deck", Career.Everything);
        host.Press("サイコー編成", "OK", "コード発行", "サイコー編成1");
        host.Look("deck-code");
        host.Press("コピー");
        // Taken before the data is deleted, because the restart brings a different player who has
        // no access to this deck.
        var (shared, code, sharer) = (host.Stored(2), ClipboardCtrl.ClipboardString, UserData.GetUid());

        UserData.DeleteAllData();
        host.Restart();
        Assert.NotEqual(sharer, UserData.GetUid());
        host.Open("scene/DeckList");
        host.Press("新しいデッキ", "デッキコード入力");
        // The code is pasted between an ordinary and a full-width space, both of which must be
        // ignored.
        ClipboardCtrl.ClipboardString = $" {code}　";
        Controls.ControlHeld = true;
        host.Press(Key.V);
        Controls.ControlHeld = false;
        host.Look("deck-code-input");
        host.Press("決定");
        host.Look("deck-code-cards");
        // Judged by the second player's cards, since UserCardData now holds theirs. The count of
        // zeros is also the number of missing cards that the screen must state.
        var kept = Array.ConvertAll(shared, static id => UserCardData.Get(id) is null ? 0 : id);
        // The preview has a place for each of the 54 slots, missing cards included.
        Assert.Equal(54, CardsOn("Cards").Count);
        Assert.True(host.Shows("未所持") && host.Sees($"{kept.Count(static id => id == 0)}枚"));

        host.Press("作成する");
        host.Answer("デッキコードのデッキを作成しました。");
        Assert.Equal(kept, host.Stored(2));
        Assert.Equal(kept, Known(2));
    }

    [Fact]
    public void A_bad_code_gets_its_message_and_another_try()
    {
        using var host = PlayerHost.At("scene/DeckList");
        // Confirming an empty field must not send a request.
        host.Press("新しいデッキ", "デッキコード入力", "決定");
        Assert.Equal(0, host.Asked("deckcode_refer"));

        (string Code, string Message)[] tries =
            [("&?= デッキ", "入力内容を確かめて"), (new('札', 9000), "入力内容を確かめて"), ("K7QM2XPA", "デッキコードが見つかりません")];
        // The first two codes, one with characters that have a meaning in a query and one of 9000
        // characters, are answered as bad input. The third is merely unknown. The field must stay
        // open for another try each time.
        foreach (var (code, message) in tries)
        {
            host.Tap("InputField");
            host.Type(code);
            host.Press("決定");
            host.Answer(message);
            host.Settle();
        }

        Assert.True(host.Shows("InputField"));
    }

    [Theory]
    [InlineData("新しいデッキ", "をコピーします。", 2)]
    [InlineData(Starter, "上書きしてよろしいですか？", 1)]
    public void A_replays_deck_is_copied_as_far_as_the_player_owns_it(string row, string question, int id)
    {
        using var host = new PlayerHost();
        host.Load();
        // Known is called twice to get two separate arrays, as the next line changes them
        // differently: the replay has the Emperor in slot 0, and the copy must have a gap there.
        var (cards, expected) = (Known(1), Known(1));
        (cards[0], expected[0]) = (CardListPlay.Emperor, 0);
        var list = string.Join(',', cards.Select(static card => $$"""{"id":{{card}},"evolution_count":0}"""));
        var user = new ReplayUserData(JSONObject.Parse($$$"""{"id":9,"name":"じゅげむじゅげむごこう","deck":{"card":[{{{list}}}]}}""")!);

        host.Open("scene/DeckList", new SceneBase.Intent().Set("mode", SceneDeckList.REPLAY_DECKCOPY).Set("user", user));
        host.Press(row);
        host.Look($"deck-replay-copy-{id}");
        host.Answer(question, "コピーする");
        host.Answer("さんのデッキを作成しました。");
        host.WaitForScreen(PlayerHost.Ground);

        Assert.Equal(expected, host.Stored(id));
        // A new deck makes two and an overwritten one leaves one, so the count equals the id in
        // both cases. The name is shortened to the limit of 12: the player's first 8 characters
        // and the 4 of the ending.
        Assert.Equal((id, "じゅげむじゅげむのデッキ"), (DeckData.Count(), DeckData.GetDeck(id)!.name));
    }
}
