/*
 * Holds the failures that the server reports, each a code, a Japanese message and an HTTP status,
 * 400 unless given. Handlers refuse with one of these through Refusal.If or by throwing a Refusal,
 * and ApiServer turns it into the reply. Some entries share a code and status and differ in
 * message alone, so only the text tells them apart for the client. As a record, an error equals
 * another only when code, message and status agree.
 */
namespace Quorvel.Server.Api;

/// <summary>
/// A failure as the client reads it. Screens claim some codes and show their message in place; every other code below
/// httpcode 500 leads to the title screen, so a general refusal must not use a claimed code.
/// </summary>
public sealed record ApiError(int Code, string Message, int HttpCode = 400)
{
    /// <summary>
    /// Answers a call that needs a session but brings no known token, or whose account is not in
    /// the records.
    /// </summary>
    public static readonly ApiError SignedOut = new(ErrorCode.SIGNED_OUT, "ログイン情報が無効になりました。\nタイトル画面からやり直してください。", 401);
    /// <summary>
    /// The general refusal, from an unknown endpoint to a wrong signature. PurchaseOver and
    /// WrongPassword share its code, so a change of what that code means touches them as well.
    /// </summary>
    public static readonly ApiError Invalid = new(ErrorCode.REQUEST_INVALID, "通信内容を確認できませんでした。\nタイトル画面からやり直してください。");
    public static readonly ApiError OutOfDate = new(ErrorCode.IN_OUT_OF_DATE, "新しいバージョンが公開されています。\nアプリを更新してください。", 426);
    /// <summary>
    /// This and the next two share code 99 and status 500. ApiServer chooses between Internal and
    /// Unwritable by asking whether the disk refused the write.
    /// </summary>
    public static readonly ApiError Internal = new(99, "サーバーでエラーが発生しました。\nしばらくしてからもう一度お試しください。", 500);
    public static readonly ApiError Unwritable = new(99, "データを保存できませんでした。\nパソコンの空き容量を確認して\nもう一度お試しください。", 500);
    /// <summary>
    /// Sign-in throws this when the account names a player whose document is not found. A null
    /// character in the reply would lead the client to the sign-up instead.
    /// </summary>
    public static readonly ApiError PlayerUnreadable = new(99, "プレイヤーのデータを読み込めませんでした", 500);

    public static readonly ApiError MalformedCode = new(ErrorCode.INVALID_ARGUMENT, "入力内容を確かめて、\nもう一度入力してください");
    /// <summary>
    /// OfName runs while this class is initialised: a code absent from ErrorCode.OfNames makes the
    /// first use of ApiError fail, whichever entry was wanted. The number in the text comes from
    /// the same NameLimit.Length that NameRule checks, so the two cannot drift apart.
    /// </summary>
    public static readonly ApiError NameLength = OfName(ErrorCode.VALIDATION_FAILURE_POST, $"1文字以上{NameLimit.Length}文字以内で入力してください");
    public static readonly ApiError NameCharacters = OfName(ErrorCode.CHARACTER_INVALID, "使用できない文字が含まれています");
    public static readonly ApiError NameWord = OfName(ErrorCode.WORD_INVALID, "使用できない言葉が含まれています");
    public static readonly ApiError NameBlank = OfName(ErrorCode.WORD_EMPTY, "空白だけの名前は使用できません");

    public static readonly ApiError CardUnknown = new(ErrorCode.CARD_NOT_FOUND, "札が見つかりません");
    public static readonly ApiError CardNotOwned = new(ErrorCode.CARD_NOT_OWNED, "所持していない札です");
    public static readonly ApiError CopiesShort = new(ErrorCode.CARD_NOT_ENOUGH, "札の枚数が足りません");
    public static readonly ApiError FullyEvolved = new(ErrorCode.CARD_ALREADY_MAX_EVOLVED, "これ以上覚醒できません");
    public static readonly ApiError ChanceFull = new(ErrorCode.CARD_OVER_SYNTHESIZED, "チャンスの上限を超えています");
    public static readonly ApiError CardInUse = new(ErrorCode.CARD_IN_USE, "Sメイト使用キャラやデッキの札は\n1枚残しておく必要があります");
    public static readonly ApiError ChanceShort = new(ErrorCode.CARD_NOT_ENOUGH_CHANCEVALUE, "チャンスが足りません");
    public static readonly ApiError CardInEveryDeck = new(ErrorCode.CARD_NOT_OBTAINABLE, "この札は選べません");
    public static readonly ApiError CardLocked = new(ErrorCode.CARD_LOCKED, "ロックされている札です");
    public static readonly ApiError CardInStarterDeck = new(ErrorCode.CARD_IN_DEFAULT_DECK, "初期デッキの札は\n1枚残しておく必要があります");
    public static readonly ApiError DeckCodeUnknown = new(ErrorCode.DECKCODE_NOTFOUND, "デッキコードが見つかりません");

    public static readonly ApiError GoldShort = new(ErrorCode.NOT_ENOUGH_GOLD, "ゴールドが足りません");
    public static readonly ApiError CrystalsShort = new(ErrorCode.NOT_ENOUGH_CRYSTAL, "クリスタルが足りません");
    public static readonly ApiError ItemsShort = new(ErrorCode.NOT_ENOUGH_ITEM, "アイテムが足りません");
    /// <summary>
    /// The message promises that no crystals were used, so it fits only where the refusal precedes
    /// or undoes the payment.
    /// </summary>
    public static readonly ApiError StaminaFull = new(ErrorCode.STAMINA_FULL, "スタミナは最大まで回復しています。\nクリスタルは使われませんでした。");
    public static readonly ApiError ItemsFull = new(ErrorCode.ITEM_FULL, "これ以上は持てません。\n少し使ってから、もう一度どうぞ。");
    public static readonly ApiError Closed = new(ErrorCode.OUT_OF_TERM, "期間が終了しました。\n画面を開き直してください。");
    public static readonly ApiError RoomUnknown = new(ErrorCode.ROOM_ID_NOT_FOUND, "ルームが見つかりません");
    /// <summary>
    /// Shares its code with StandsFull: this message is for somebody who wants to enter the room,
    /// the other for spectators.
    /// </summary>
    public static readonly ApiError RoomTaken = new(ErrorCode.ROOM_ALREADY_ESTABLISHED, "満員か対戦中のため入れません。\n別のルームをお試しください。");
    public static readonly ApiError StandsFull = new(ErrorCode.ROOM_ALREADY_ESTABLISHED, "観戦する人で満員です。\nしばらくしてからもう一度お試しください。");
    public static readonly ApiError BattleUnknown = new(ErrorCode.BATTLE_NOT_FOUND, "対戦の記録が見つかりません");
    public static readonly ApiError BattleClosed = new(ErrorCode.BATTLE_ALREADY_CLOSED, "この対戦はすでに非公開です");

    public static readonly ApiError PlayerUnknown = new(ErrorCode.PLAYER_NOT_FOUND, "プレイヤーが見つかりません");
    public static readonly ApiError FollowLimit = new(ErrorCode.FOLLOW_LIMIT_EXCEEDED, "リスペクト枠がいっぱいです");
    public static readonly ApiError FriendLimit = new(ErrorCode.FRIEND_LIMIT_EXCEEDED, "フレンド枠がいっぱいです");

    public static readonly ApiError QuestUnknown = new(ErrorCode.QUEST_NOT_FOUND, "挑戦できないクエストです");
    /// <summary>
    /// The message sends the player to the title screen to resume; the state in the profile reply
    /// names the open quest or battle.
    /// </summary>
    public static readonly ApiError QuestOpen = new(ErrorCode.QUEST_ALREADY_ENTERED, "ほかのクエストか対戦の途中です。\nタイトル画面から再開してください。");
    public static readonly ApiError StaminaShort = new(ErrorCode.QUEST_NOT_ENOUGH_STAMINA, "スタミナが足りません");
    public static readonly ApiError TicketsShort = new(ErrorCode.QUEST_TICKET_UNABLED, "チケットが足りません");

    public static readonly ApiError PurchaseCredited = new(ErrorCode.PURCHASE_ALREADY_USED_TRANSACTION, "この購入はすでに反映されています");
    public static readonly ApiError PurchaseOver = new(ErrorCode.REQUEST_INVALID, "購入の受付が終わりました。\nもう一度お試しください。");
    /// <summary>
    /// One code serves two limits: this message asks the player to come back next month, PackLimit
    /// says the pack can no longer be bought.
    /// </summary>
    public static readonly ApiError PurchaseLimit = new(ErrorCode.PURCHASE_LIMIT_EXCEED, "今月の購入上限を超えます。\n来月お試しください。");
    public static readonly ApiError PackLimit = new(ErrorCode.PURCHASE_LIMIT_EXCEED, "この商品は、もう購入できません");

    public static readonly ApiError WrongPassword = new(ErrorCode.REQUEST_INVALID, "パスワードが違います");
    public static readonly ApiError SocialAccountUnknown = new(ErrorCode.SOCIAL_ACCOUNT_NOT_FOUND, "このアカウントと連携したデータがありません。\n元のデータで先に連携してください。");

    /// <summary>
    /// Built on demand, because the notice comes from the server's options and is not fixed like
    /// the entries above.
    /// </summary>
    public static ApiError Maintenance(string notice) => new(ErrorCode.IN_MAINTENANCE, notice, 503);

    /// <summary>A refusal of a name, which the player can mend: their game has to know it as such.</summary>
    private static ApiError OfName(int code, string message) => ErrorCode.OfNames.Contains(code)
        ? new(code, message)
        : throw new ArgumentException($"Code {code} is missing in {nameof(ErrorCode)}.{nameof(ErrorCode.OfNames)}.");
}
