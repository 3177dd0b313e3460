using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;

namespace Quorvel.Game.Quests.Play;

/// <summary>A column of banners, one for each kind of quests, with a badge where a quest is new.</summary>
public abstract class QuestEntryBase : HomeSceneBase
{
    private const float Gap = 18;

    private readonly List<(NewBadge Badge, Func<bool> IsNew)> badgeNew = [];

    /// <summary>Fewer banners are higher, and show more of their creatures.</summary>
    private protected virtual (float Height, float CreatureScale) BannerSize => (208, 1);

    protected override void onResume()
    {
        base.onResume();
        MarkNew();
    }

    protected override void onDayChanged()
    {
        base.onDayChanged();
        MarkNew();
    }

    /// <summary>Adds the banner that leads to the list of a kind.</summary>
    private protected void AddList(QuestCategory category, bool ticket, bool withTicketMark = false) => AddBanner(
        category.MakeBanner(withTicketMark),
        () => StartScene("scene/NormalQuest", category.MakeIntent(ticket), 0),
        () => UserQuestData.IsNewGroup(category.Position, ticket));

    private protected void AddBanner(PositiveButton banner, Action onClick, Func<bool> isNew)
    {
        var column = Need<View>("Content");
        column.AddView(banner);
        var (height, creatureScale) = BannerSize;
        banner.SetHeight(height);
        banner.SetPosY(-(height / 2) - (badgeNew.Count * (height + Gap)));
        banner.Need<View>("Creature").SetScale(creatureScale);
        banner.SetOnClickListener(_ => onClick());
        var badge = NewBadge.SetBadge(banner, NewBadge.SET.LEFTTOP)!;
        badge.SetVisible(false);
        badgeNew.Add((badge, isNew));
    }

    private void MarkNew() => UserItemData.Load(() => UserQuestData.Load(() =>
    {
        if (!IsDestroyed)
        {
            badgeNew.ForEach(static mark => mark.Badge.SetVisible(mark.IsNew()));
        }
    }));
}
