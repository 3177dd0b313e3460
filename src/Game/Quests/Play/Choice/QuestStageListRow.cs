using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Quests.Rules;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Quests.Play;

/// <summary>The banner of a group of quests, with the boss of its top quest and the card that can be won there.</summary>
public sealed class QuestStageListRow : QuestRow
{
    private Quest? qst;

    public QuestStageListRow() : this(Inflate("quest/ui/UI_QS_00001000_StageBanner"))
    {
    }

    public QuestStageListRow(SceneObject obj) : base(obj) => Need<ButtonView>("Img_Details").SetOnClickListener(ShowReward);

    /// <summary>The first race in a set of races, of which there is one bit for each of the first eight; 0 for none.</summary>
    public static int ConvRaceCode(int mst) => (byte)mst == 0 ? 0 : int.TrailingZeroCount(mst) + 1;

    public void SetData(QuestGroup group, bool ticket, bool showDetail)
    {
        SetTitle(group.GetName());
        SetNew(group.IsNew(ticket));
        SetClear(group.IsClear(ticket));
        SetDetail(group, ticket);
        if (!showDetail)
        {
            HideDetail();
        }
    }

    public void SetTitle(string title) => Write("Text_StageName", title);

    /// <summary>Shows the group's picture, and the boss, the time and the reward of its top quest.</summary>
    public void SetDetail(QuestGroup group, bool ticket)
    {
        qst = group.GetTopQuest(ticket);
        Need<ImageView>("Img_StageImage").SetImageSource(group.GetBackGroundFilePath());
        FollowTime(qst, ticket);
        Write("Text_EventSub", qst?.GetEventTitle() ?? "");
        var hasReward = qst is not null && qst.GetGoldBox() != 0;
        Need<View>("Img_Details").SetVisible(hasReward);
        if (qst is null)
        {
            HideDetail();
            return;
        }

        Write("Text_EnemyName", qst.GetSubtitle() == group.GetName() ? "" : qst.GetSubtitle());
        var icon = Need<ButtonView>("Icon");
        icon.SetVisible(true);
        icon.SetOnClickListener(hasReward ? ShowReward : null);
        icon.Need<MonsterIcon>("Img_Icon").SetMonster(qst.GetBossId());
        Need<View>("Words").SetPosX(icon.GetWidth());
    }

    /// <summary>Takes the boss away; the words move into its place.</summary>
    public void HideDetail()
    {
        Write("Text_EnemyName", "");
        Need<View>("Icon").SetVisible(false);
        Need<View>("Words").SetPosX(0);
    }

    private void ShowReward(View tapped) => CardDetailBoard.ShowDetail(new Card(qst!.GetGoldBox(), 0));
}
