using Quorvel.Game.Framework;

namespace Quorvel.Game.Quests.Play;

/// <summary>A kind of quests, as the screens that list them show it. Its position is the type of its groups minus one.</summary>
internal sealed record QuestCategory(int Position, string Name)
{
    public static readonly QuestCategory Normal = new(0, "ノーマルクエスト");
    public static readonly QuestCategory Weekday = new(1, "曜日クエスト");
    public static readonly QuestCategory Event = new(2, "イベントクエスト");
    public static readonly QuestCategory Guerrilla = new(3, "ゲリラクエスト");
    public static readonly QuestCategory Rival = new(4, "ライバルクエスト");

    /// <summary>No kind of its own: it leads to the events and guerrilla quests that are entered with a ticket.</summary>
    public static readonly QuestCategory Tickets = new(5, "チケットクエスト");

    public static IReadOnlyList<QuestCategory> Listed { get; } = [Normal, Weekday, Event, Guerrilla, Rival];

    public PositiveButton MakeBanner(bool withTicketMark)
    {
        var banner = new PositiveButton($"quest/ui/UI_QS_000510{Position + 1}0_QuestBanner");
        banner.SetText(Name);
        if (withTicketMark)
        {
            banner.Need<View>("mtp").AddView(new View("quest/ui/UI_QS_00062200_Ticket"));
        }

        return banner;
    }

    public SceneBase.Intent MakeIntent(bool ticket) => new SceneBase.Intent().Set("show", Position).Set("ticket", ticket);
}
