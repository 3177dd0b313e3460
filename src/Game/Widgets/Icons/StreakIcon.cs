using Quorvel.Game.Framework;

namespace Quorvel.Game.Widgets;

/// <summary>The badge of a run of wins; it grows richer with every five of them, its number with every ten.</summary>
public class StreakIcon : View
{
    private const int Badges = 10;
    private const int Panels = 6;

    private readonly ImageView iconStreak;

    public StreakIcon() : this(Inflate("home_common/ui/WinningStreak/UI_WS_00001000_WinningStreak"))
    {
    }

    public StreakIcon(SceneObject obj) : base(obj) => iconStreak = Need<ImageView>("Img_Badge");

    /// <summary>Without a win the badge is hidden.</summary>
    public int streak
    {
        set
        {
            SetVisible(value >= 1);
            if (value >= 1)
            {
                var badge = Math.Min((value - 1) / 5, Badges - 1);
                iconStreak.SetImageSource($"home_common/ui/WinningStreak/Textures/UI_PB_000610{badge}0_Streak");
                ShowNumber(value);
            }
        }
    }

    private void ShowNumber(int wins)
    {
        var shown = Math.Min(((wins - 1) / 10) + 1, Panels);
        for (var number = 1; number <= Panels; number++)
        {
            var panel = Need<View>($"Streak{number:00}");
            panel.SetVisible(number == shown);
            panel.Write("Text_StreakOutside", Util.NumberString(wins));
            panel.Write("Text_StreakInside", Util.NumberString(wins));
        }
    }
}
