/*
 * Builds the quest menu on creation, one list for each listed category, then a banner that leads
 * on to the ticket quests; each resume sets title and back button again.
 */
using Quorvel.Game.Quests.Rules;

namespace Quorvel.Game.Quests.Play;

/// <summary>The kinds of quests.</summary>
public sealed class SceneQuestEntry : QuestEntryBase
{
    protected override void onCreate()
    {
        base.onCreate();
        foreach (var category in QuestCategory.Listed)
        {
            AddList(category, ticket: category == QuestCategory.Rival);
        }

        // Its last argument asks about the two categories that the ticket scene lists.
        AddBanner(
            QuestCategory.Tickets.MakeBanner(withTicketMark: false),
            () => StartScene("scene/QuestTicketEntry", null, 0),
            static () => UserQuestData.IsNewGroup(QuestCategory.Event.Position, true) || UserQuestData.IsNewGroup(QuestCategory.Guerrilla.Position, true));
    }

    protected override void onResume()
    {
        base.onResume();
        LetBackButtonLeadHome();
        SetTitle("クエスト");
    }
}
