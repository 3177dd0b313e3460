using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Quests.Play;

/// <summary>A quest with what it costs, in stamina or in tickets.</summary>
public class QuestAreaListRow(SceneObject obj) : QuestRow(obj)
{
    /// <summary>How far from the middle the cost stands when there are tickets to count before it.</summary>
    private const float BehindSlash = 64;

    public QuestAreaListRow() : this(Inflate("quest/ui/UI_QS_00002100_AreaBanner_Event"))
    {
    }

    public void SetTitle(string title) => Write("Text_AreaName", title);

    public void SetCostName(string name) => Write("Text_Cost", name);

    public void SetCost(int cost) => Write("Text_Cost_Value", $"{cost}");

    public virtual void SetData(Quest qst, bool ticket)
    {
        var need = ticket ? qst.GetNeedItem() : null;
        SetTitle(qst.GetName());
        SetCostName(need?.GetName() ?? "スタミナ");
        SetCost(need?.count ?? qst.GetStamina());
        Write("Text_Possession_Value", need is null ? "" : Util.NumberString(UserItemData.Get(need.GetId()).count));
        Need<View>("Text_word02").SetVisible(need is not null);
        Need<View>("Text_Cost_Value").SetPosX(need is null ? 0 : BehindSlash);
        Need<ImageView>("Img_Cost").SetImageSource(need is null ? "icon/stamina" : ItemIcon.PictureOf(need));
        Write("Text_Event", qst.GetEventTitle());
        SetNew(qst.IsNew());
        SetClear(qst.IsClear());
        FollowTime(qst, ticket);
    }
}

/// <summary>The same with the face of its boss.</summary>
public sealed class QuestAreaWithIconListRow() : QuestAreaListRow(Inflate("quest/ui/UI_QS_00002000_AreaBanner"))
{
    public override void SetData(Quest qst, bool ticket)
    {
        base.SetData(qst, ticket);
        Need<MonsterIcon>("Img_Boss").SetMonster(qst.GetBossId());
    }

    /// <summary>Shows the picture of a unit in place of the boss.</summary>
    [Vocabulary]
    public void SetIcon(string img) => Need<MonsterIcon>("Img_Boss").SetImageSource("card/unit/" + img);
}
