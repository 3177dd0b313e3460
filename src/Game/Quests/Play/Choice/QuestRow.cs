using Quorvel.Game.Framework;
using Quorvel.Game.Quests.Rules;

namespace Quorvel.Game.Quests.Play;

/// <summary>What the rows of groups and of quests share: marks, an event's line, and the time that is left.</summary>
public abstract class QuestRow : View
{
    private readonly TextView txtTime;
    private Quest? _timed;
    private bool modeTicket;
    private bool isValidLimit;
    private long _shownSeconds;

    protected QuestRow(SceneObject obj) : base(obj) => txtTime = Need<TextView>("Text_Time");

    /// <summary>Minutes, hours and days are rounded up; a quest without an end has no text.</summary>
    public static string TimeText(long seconds, bool hasEnd) =>
        seconds > 0 ? "あと" + Util.RemainTimeString(seconds) : hasEnd ? "開催期間外" : "";

    public void SetNew(bool mode) => Need<View>("Img_NEW").SetVisible(mode);

    public void SetClear(bool mode) => Need<View>("Img_CLEAR").SetVisible(mode);

    /// <summary>A quest that is open without an end is not out of its period, whatever other periods it has.</summary>
    public void SetTime(long seconds) =>
        txtTime.SetText(TimeText(_shownSeconds = seconds, isValidLimit && _timed?.IsValid(modeTicket) != true));

    protected void FollowTime(Quest? quest, bool ticket)
    {
        (_timed, modeTicket) = (quest, ticket);
        isValidLimit = quest?.IsValidLimitSchedule(ticket) == true;
        SetTime(quest?.GetLeftTime(ticket) ?? 0);
    }

    protected override void onUpdate()
    {
        if (_timed?.GetLeftTime(modeTicket) is { } seconds && seconds != _shownSeconds)
        {
            SetTime(seconds);
        }
    }
}
