/*
 * Lists the valid quest groups of one category, which the intent names by position, and unfolds
 * one group at a time into its quests. Each resume and each filter change runs Refresh, which
 * loads items and quests, filters, sorts and fills the list. The unfolded stage calls back to hide
 * or show the groups around it, and a tap on one of its quests goes to onItemClick. A day change
 * while a group is open is noted in _isOfYesterday, and the refresh waits until it folds.
 */
using System.Numerics;
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Quests.Play;

/// <summary>The groups of quests of one kind. A tap unfolds a group; a tap on a quest leads over deck and helper onto its board.</summary>
public sealed partial class SceneNormalQuest : HomeSceneBase
{
    private const string OutOfTerm = "開催期間外のクエストです。";

    private QuestCategory _category = null!;
    /// <summary>
    /// The group to unfold without a tap, from the intent. It is kept, so a later Refresh unfolds
    /// it again if it is still listed.
    /// </summary>
    private int showGroupId;
    private bool ticket;
    private QuestStageListView main = null!;
    private UnfoldedStage _unfolded = null!;
    private BossFilters panelSort = null!;
    private bool _hasFilters;
    /// <summary>
    /// Set at the first alert and not cleared. FillRow runs for each row, so several expired groups
    /// would otherwise each raise an alert.
    /// </summary>
    private bool _isAlerted;
    private bool _isOfYesterday;

    /// <summary>In the story each quest has a boss of its own; elsewhere a group is one boss at several strengths.</summary>
    private bool showDetail => _category != QuestCategory.Normal;

    protected override void onCreate()
    {
        base.onCreate();
        // Positions 0 to 4 are listed; any other, such as the 5 of Tickets, gives null here and
        // falls back to the normal quests.
        _category = QuestCategory.Listed.ElementAtOrDefault(GetIntent().Get("show", 0)) ?? QuestCategory.Normal;
        (showGroupId, ticket) = (GetIntent().Get("group", 0), GetIntent().Get("ticket", false));

        var banner = _category.MakeBanner(withTicketMark: ticket);
        Need<View>("Heading").AddView(banner);
        banner.SetClickable(false);

        main = Need<QuestStageListView>("Scroll View");
        main.Fill = FillRow;
        main.SetOnItemClickListener((_, row, position) => Unfold(row, main.GetItem(position)));
        _unfolded = Need<UnfoldedStage>("Unfolded");
        _unfolded.SetOnItemClickListener(onItemClick);
        _unfolded.SetOnShowChildClickListener(() => ShowGroups(false));
        _unfolded.SetOnHideChildClickListener(() =>
        {
            ShowGroups(true);
            // Makes up for the refresh that onDayChanged put off, unless the scene is closing
            // anyway.
            if (_isOfYesterday && !IsFinishing())
            {
                Refresh();
            }
        });
        Need<ButtonView>("BtnLead").SetOnClickListener(_ => StartScene("scene/QuestEntry", null, 0));
        SetUpFilters();
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("クエスト - " + _category.Name);
        Refresh();
    }

    protected override void onDayChanged()
    {
        base.onDayChanged();
        // The quests of an open group stay, and say that their time is over. The other groups are listed anew when it folds.
        _isOfYesterday = _unfolded.IsVisible();
        if (!_isOfYesterday)
        {
            Refresh();
        }
    }

    protected override void onPause()
    {
        // Null if the scene pauses before onCreate has found the view.
        _unfolded?.Hide();
        base.onPause();
    }

    private static void Alert(string message, Action? onClose = null) => DialogController.ShowAlert("クエスト", message, onClose);

    /// <summary>The list is out of date: says so, once, and leaves.</summary>
    private void AlertAndFinish(string message)
    {
        if (!_isAlerted)
        {
            _isAlerted = true;
            Alert(message, Finish);
        }
    }

    private void SetUpFilters()
    {
        panelSort = Need<BossFilters>("UI_QS_00063000_FunctionBoard");
        // Only ticket lists have filters, and rivals have none even then. IsListed still calls
        // Passes for rivals, which lets them through because no choice is stored.
        _hasFilters = ticket && _category != QuestCategory.Rival;
        panelSort.SetVisible(_hasFilters);
        if (_hasFilters)
        {
            panelSort.Offer(
                _category == QuestCategory.Guerrilla
                    ? [("役", CardChoices.Hands)]
                    : [("マーク", CardChoices.Suits), ("数字", CardChoices.Numbers), ("種族", CardChoices.Races)],
                Refresh);
            // Shortens the list by the height of the filter panel to make room for it.
            main.GetTransform().SizeDelta -= new Vector2(0, panelSort.GetHeight());
        }
    }

    private void Refresh() => UserItemData.Load(() => UserQuestData.Load(() =>
    {
        // The loads may finish after the scene is gone, and its views must not be touched then.
        if (IsDestroyed)
        {
            return;
        }

        _isOfYesterday = false;
        // IsListed compares a group's type with the category's position plus one, so the event
        // list, at position 2, takes type 3. The order depends on whether tickets are used.
        var groups = UserQuestData.All.Where(IsListed)
            .Order(Comparer<QuestGroup>.Create(ticket ? QuestGroup.SortTicketPriorityDesc : QuestGroup.SortPriorityDesc)).ToList();
        main.SetList(groups);
        Need<View>("Empty").SetActive(groups.Count == 0);
        // The first group gives the scenery until another is unfolded; with an empty list there is
        // none.
        ShowLand(groups.FirstOrDefault());
        // FindIndex gives -1 when the group is not listed, and the pattern then leaves the list
        // folded.
        if (groups.FindIndex(group => group.GetId() == showGroupId) is >= 0 and var wanted)
        {
            main.SetScrollItemPosition(wanted, false);
            // Waits a frame, so that the scroll to the row comes before the unfolding.
            Runnable.Delay(() => Unfold(main.GetView(wanted), groups[wanted]), 0, Object);
        }
    }));

    /// <summary>Of ticket quests only those show whose ticket the player has; rivals show in any case.</summary>
    private bool IsListed(QuestGroup group) =>
        group.GetType() == _category.Position + 1 && group.IsValid(ticket)
        && (!ticket || (panelSort.Passes(group) && group.GetQuestList(true).Exists(quest => quest.GetNeedItem() is { count: not 0 } need
            && (_category == QuestCategory.Rival || UserItemData.Contains(need.GetItemData())))));

    private void FillRow(QuestStageListRow row, QuestGroup group)
    {
        // A group can run out after it was listed, so this is checked as each row is filled. The
        // row is filled even so, since the scene stays until the alert is closed.
        if (!group.IsValid(ticket))
        {
            AlertAndFinish("開催期間外のクエストが存在します。\nリストを更新します。");
        }

        row.SetData(group, ticket, showDetail);
    }

    private void Unfold(View? row, QuestGroup group)
    {
        // Stops a second unfolding, for example when a tap comes just before the delayed one from
        // Refresh.
        if (_unfolded.IsVisible())
        {
            return;
        }

        if (group.GetTopQuest(ticket)?.IsValid(ticket) != true)
        {
            AlertAndFinish(OutOfTerm);
        }

        _unfolded.ShowList(row, group, ticket, showDetail);
        ShowLand(group);
    }

    private void ShowLand(QuestGroup? group)
    {
        // Null without a group, a top quest or a picture; the horizon is then switched off and the
        // image left as it was.
        var land = group?.GetTopQuest(ticket)?.questData.LandPicture;
        Need<View>("Horizon").SetActive(land is not null);
        if (land is not null)
        {
            Need<ImageView>("Land").SetImageSource(land);
        }
    }

    private void ShowGroups(bool isShown)
    {
        // The list appears or vanishes at once, while the filter panel slides.
        main.SetVisible(isShown);
        if (_hasFilters)
        {
            panelSort.Slide(isShown);
        }
    }

    private sealed class QuestStageListView(SceneObject obj) : ListView<QuestGroup>(obj)
    {
        public Action<QuestStageListRow, QuestGroup>? Fill { get; set; }

        public override View GetView(int position, View? convertView, ViewGroup parent)
        {
            // A recycled row is used if there is one; Fill writes the new group's data over the
            // old.
            var row = convertView as QuestStageListRow ?? new();
            Fill?.Invoke(row, GetItem(position));
            return row;
        }
    }
}
