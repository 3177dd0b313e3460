using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>Codes with which players hand decks on.</summary>
public static partial class DeckData
{
    public delegate void OnRegisterComplete(string code);

    public delegate void OnReferComplete(Deck deck);

    public static void RegisterDeckCode(int id, OnRegisterComplete callback) =>
        ApiRequest.Post(
            ApiPath.DeckCodeRegister, new JSONClass { ["id"] = id }, response => callback(response["ret"]["code"].Value));

    /// <summary>Gets the deck of a code, unsaved. Cards that the player lacks keep their ids, with no copies.</summary>
    public static void ReferDeckCode(string code, OnReferComplete callback, Action? error) => ApiRequest.Get(
        ApiPath.DeckCodeRefer,
        new JSONClass { ["code"] = code },
        response => callback(new()
        {
            name = "デッキコード使用デッキ",
            createTime = (int)ApiRequest.GetServerTime(),
            card = ReadCards(response["ret"]["card"], static id => id),
        }),
        failure => ApiRequest.ShowExpectedError(
            failure, error, [.. ErrorCode.OfNames, ErrorCode.INVALID_ARGUMENT, ErrorCode.DECKCODE_NOTFOUND]));
}
