using Quorvel.Engine.Animation;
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

    public void SetData(QuestGroup group, bool ticket, bool showDetail)
    {
        qst = group.GetTopQuest(ticket);
        Write("Text_StageName", group.GetName());
        Need<ImageView>("Img_StageImage").SetImageSource(group.GetBackGroundFilePath());
        SetMarks(group.IsNew(ticket), group.IsClear(ticket));
        FollowTime(qst, ticket);
        Write("Text_EventSub", qst?.GetEventTitle() ?? "");
        Write("Text_EnemyName", showDetail && qst?.GetSubtitle() is { } boss && boss != group.GetName() ? boss : "");

        var hasReward = qst is not null && qst.GetGoldBox() != 0;
        Need<View>("Img_Details").SetVisible(hasReward);
        var icon = Need<ButtonView>("Icon");
        icon.SetVisible(showDetail && qst is not null);
        icon.SetOnClickListener(hasReward ? ShowReward : null);
        if (icon.IsVisible())
        {
            icon.Need<MonsterIcon>("Img_Icon").SetMonster(qst!.GetBossId());
        }

        Need<View>("Words").SetPosX(showDetail ? icon.GetWidth() : 0);
    }

    private void ShowReward(View tapped) => CardDetailBoard.ShowDetail(new Card(qst!.GetGoldBox(), 0));
}
