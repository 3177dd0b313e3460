namespace Quorvel.Game.Quests.Play;

/// <summary>The kinds of quests that a ticket opens at any time.</summary>
public sealed class SceneQuestTicketEntry : QuestEntryBase
{
    private protected override (float Height, float CreatureScale) BannerSize => (630, 2.1f);

    protected override void onCreate()
    {
        base.onCreate();
        AddList(QuestCategory.Event, ticket: true, withTicketMark: true);
        AddList(QuestCategory.Guerrilla, ticket: true, withTicketMark: true);
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("クエスト・チケットクエスト");
    }
}
