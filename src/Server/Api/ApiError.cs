namespace Quorvel.Server.Api;

/// <summary>
/// A failure as the client reads it. Screens claim some codes and show their message in place; every other code below
/// httpcode 500 leads to the title screen, so a general refusal must not use a claimed code.
/// </summary>
public sealed record ApiError(int Code, string Message, int HttpCode = 400)
{
    public static readonly ApiError SignedOut = new(61, "ログイン情報が無効になりました。\nタイトル画面からやり直してください", 401);
    public static readonly ApiError Invalid = new(62, "通信内容を確認できませんでした。\nタイトル画面からやり直してください");
    public static readonly ApiError OutOfDate = new(73, "新しいバージョンが公開されています。\nアプリを更新してください", 426);
    public static readonly ApiError Internal = new(99, "サーバーでエラーが発生しました。\nしばらくしてからもう一度お試しください", 500);

    public static readonly ApiError MalformedCode = new(51, "入力内容に誤りがあります");
    public static readonly ApiError NameLength = new(52, "1文字以上12文字以内で入力してください");
    public static readonly ApiError NameCharacters = new(103, "使用できない文字が含まれています");
    public static readonly ApiError NameWord = new(108, "使用できない言葉が含まれています");
    public static readonly ApiError NameBlank = new(109, "空白だけの名前は使用できません");

    public static readonly ApiError CardUnknown = new(111, "札が見つかりません");
    public static readonly ApiError CardNotOwned = new(112, "所持していない札です");
    public static readonly ApiError CopiesShort = new(113, "札の枚数が足りません");
    public static readonly ApiError FullyEvolved = new(114, "これ以上覚醒できません");
    public static readonly ApiError ChanceFull = new(115, "チャンスの上限を超えています");
    public static readonly ApiError CardInUse = new(117, "Sメイト使用キャラやデッキの札は\n1枚残しておく必要があります");
    public static readonly ApiError ChanceShort = new(118, "チャンスが足りません");
    public static readonly ApiError CardFixed = new(120, "この札は選べません");
    public static readonly ApiError CardLocked = new(124, "ロックされている札です");
    public static readonly ApiError CardInStarterDeck = new(125, "初期デッキの札は\n1枚残しておく必要があります");
    public static readonly ApiError DeckCodeUnknown = new(156, "デッキコードが見つかりません");

    public static readonly ApiError GoldShort = new(201, "ゴールドが足りません");
    public static readonly ApiError CrystalsShort = new(202, "クリスタルが足りません");
    public static readonly ApiError ItemsShort = new(203, "アイテムが足りません");
    public static readonly ApiError Closed = new(221, "受付期間が終了しました");
    public static readonly ApiError RoomUnknown = new(231, "ルームが見つかりません");
    public static readonly ApiError RoomTaken = new(232, "このルームには入れません");
    public static readonly ApiError BattleUnknown = new(241, "バトルの記録が見つかりません");
    public static readonly ApiError BattleClosed = new(243, "このバトルはすでに非公開です");

    public static readonly ApiError PlayerUnknown = new(211, "プレイヤーが見つかりません");
    public static readonly ApiError FollowLimit = new(251, "リスペクト枠がいっぱいです");
    public static readonly ApiError FriendLimit = new(252, "フレンド枠がいっぱいです");

    public static readonly ApiError QuestUnknown = new(135, "挑戦できないクエストです");
    public static readonly ApiError QuestOpen = new(136, "ほかのクエストかバトルの途中です");
    public static readonly ApiError StaminaShort = new(139, "スタミナが足りません");
    public static readonly ApiError TicketsShort = new(142, "チケットが足りません");

    public static readonly ApiError PurchaseCredited = new(104, "この購入はすでに反映されています");
    public static readonly ApiError PurchaseLimit = new(105, "購入できる上限を超えています");

    public static readonly ApiError WrongPassword = new(62, "パスワードが違います");
    public static readonly ApiError SocialAccountUnknown = new(198, "連携されているデータが見つかりません");

    public static ApiError Maintenance(string notice) => new(72, notice, 503);
}
