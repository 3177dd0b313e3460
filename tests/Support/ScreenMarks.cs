using System.Text.RegularExpressions;
using Quorvel.Engine.Ui;
using Quorvel.Game.Home;

namespace Quorvel.Support;

/// <summary>What a player can tell of a screen at rest, a line for each mark. Things that a list repeats share one.</summary>
public static partial class ScreenMarks
{
    private const string Tick = "the tick ";

    /// <summary>The lit tab, texts and badges, ticks, what is greyed out, and what takes touches.</summary>
    public static HashSet<string> Read()
    {
        HashSet<string> marks = [$"the lit tab {HomeUI.GetSelectedTab()}"];
        foreach (var item in ScreenObjects.All())
        {
            var path = ScreenObjects.PathOf(item);
            if (item.Get<TextGraphic>() is { IsRunning: true, Colour.A: > 0, Text: { Length: > 0 } text })
            {
                marks.Add($"the text {path}: {Passing().Replace(text, "")}");
            }

            if (item.Get<Control>() is { } control)
            {
                marks.Add($"{path} {(control.IsUsable ? "usable" : "greyed out")}");
                if (control is ToggleControl { IsOn: true })
                {
                    marks.Add(Tick + path);
                }
            }
        }

        // The marks of a field are there only while it has the keyboard.
        marks.UnionWith(RandomHand.Pressable().Where(static item => item.Name != "InputMarks").Select(static item => $"{ScreenObjects.PathOf(item)} taking touches"));
        return marks;
    }

    /// <summary>What a player ticks counts from then on, however the screen is left.</summary>
    public static bool IsTick(string mark) => mark.StartsWith(Tick, StringComparison.Ordinal);

    /// <summary>A badge that goes once the player has seen what it announced.</summary>
    public static bool IsNews(string mark) => mark.EndsWith(": NEW", StringComparison.Ordinal);

    /// <summary>What the player has, which changes with what is bought.</summary>
    public static bool IsStatus(string mark) => mark.Contains("/Header/", StringComparison.Ordinal) || mark.Contains("所持数", StringComparison.Ordinal);

    /// <summary>What runs on by itself, and the number of a room.</summary>
    [GeneratedRegex(@"[\d ]*:\d\d|(あと|残り).*|^\d{6}$")]
    private static partial Regex Passing();
}
