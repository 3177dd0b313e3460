using Quorvel.Game.Framework;
using static Quorvel.Game.Framework.SceneBase;

namespace Quorvel.Game.Widgets;

/// <summary>
/// How other screens let the player choose a deck, and what the choice answers. It ends under the full-screen overlay when its
/// result is RESULT_OK, and leaves that to the opener.
/// </summary>
public static class DeckSelectIntents
{
    public const string Scene = "scene/DeckSelect";

    public const string TitleKey = "title";
    public const string DeleteKey = "modeDelete";
    public const string NoEditKey = "modeNoDeckEdit";
    public const string BackKey = "enableBackKey";
    public const string HeaderKey = "enableHeader";
    public const string PickedKey = "deckId";

    /// <summary>The choice of the deck that a new one is copied from.</summary>
    public static Intent MakeCopyIntent() => new Intent().Set(TitleKey, "コピー元デッキ選択");

    /// <summary>The choice of the deck to delete, which may also be an incomplete one.</summary>
    public static Intent MakeDeleteIntent() => new Intent().Set(DeleteKey, true);

    /// <summary>The choice from within a room, from which no other way leads on.</summary>
    public static Intent MakeRoomIntent() => new Intent().Set(HeaderKey, false).Set(NoEditKey, true);

    /// <summary>The id of the chosen deck, for an opener under whose overlay the way goes on; 0 when there is none.</summary>
    public static int PickedDeck(Intent? result) => result?.Get(PickedKey, 0) ?? 0;

    /// <summary>The same, and the overlay ends.</summary>
    public static int TakeDeck(Intent? result)
    {
        Loading.StopLoading();
        return PickedDeck(result);
    }
}
