/*
 * Shows a player's record in a battle event and keeps its countdown current. SetData fills the row
 * and stores the data; onUpdate then polls the remaining time and redraws through ShowRemainTime
 * when it has changed. The time view and the buttons are optional, so each access to them allows
 * for null.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>The player's record in a battle event, with the buttons to its help and into it where the layout has them.</summary>
public class BattleListItem : View
{
    private readonly RankIcon imgIcon;
    private readonly TextView txtTotal;
    private readonly TextView txtStreak;
    private readonly View? vwLast;
    private readonly StreakIcon iconStreak;
    private readonly ButtonView? btnStart;
    private string urlHelp = "";
    private UserBattleData? _data;
    private long _shownSeconds;

    public BattleListItem(SceneObject obj) : base(obj)
    {
        imgIcon = Need<RankIcon>("mtp_Rank");
        txtTotal = Need<TextView>("Text_TotalPointValue");
        txtStreak = Need<TextView>("Text_StreakValue");
        vwLast = FindView("Time");
        iconStreak = Need<StreakIcon>("mtp_Streak");
        btnStart = FindView<ButtonView>("Btn_BattleStart");
        // The address is read at the click, so the page last given to SetHelp opens.
        FindView<ButtonView>("Btn_Details")?.SetOnClickListener(_ => WebDialog.ShowPage(urlHelp, "ヘルプ"));
    }

    public virtual void SetData(UserBattleData data)
    {
        _data = data;
        imgIcon.point = UserData.GetRankPoint();
        SetHelp(data.GetHelpUrl());
        SetTotal(data.GetPoint());
        SetStreak(data.GetConsecutiveWin());
        iconStreak.streak = data.GetMaxConsecutiveWin();
        // Called directly, without comparing _shownSeconds, because new data may have the same
        // seconds left but another kind or end time.
        ShowRemainTime(data, data.GetRemainTime());
    }

    public void SetOnStartClickListener(OnClick? listener) => btnStart?.SetOnClickListener(listener);

    /// <summary>Only rows of events with a ranking have its button.</summary>
    public virtual void SetOnRankingClickListener(OnClick? listener)
    {
    }

    public void SetLastTime(long seconds)
    {
        vwLast?.SetVisible(seconds > 0);
        vwLast?.Write("Text_TimeValue", Util.RemainTimeString(Math.Max(seconds, 0)));
    }

    public void SetTotal(int points) => txtTotal.SetText(Util.NumberString(points));

    public void SetStreak(int wins) => txtStreak.SetText(Util.NumberString(wins));

    public void SetHelp(string page) => urlHelp = page;

    protected override void onUpdate()
    {
        // Before SetData there is no data, the pattern fails and nothing is drawn.
        if (_data?.GetRemainTime() is { } seconds && seconds != _shownSeconds)
        {
            ShowRemainTime(_data, seconds);
        }
    }

    private void ShowRemainTime(UserBattleData data, long seconds)
    {
        _shownSeconds = seconds;
        // For BATTLE_RANK, -1 hides the time whatever is left; the start button below still goes
        // by the real seconds.
        SetLastTime(data.GetKind() == UserData.BATTLE_RANK ? -1 : seconds);
        // An end time of 0 keeps the button enabled even with no seconds left. With any other end
        // time it is disabled once the count reaches 0.
        btnStart?.SetEnabled(seconds > 0 || data.GetEndTime() == 0);
    }
}
