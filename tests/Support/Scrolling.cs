using System.Numerics;
using Quorvel.Engine;

namespace Quorvel.Support;

/// <summary>Finds things in long lists as a finger does.</summary>
public static class Scrolling
{
    private const int MostSwipes = 30;

    /// <summary>Swipes down the list, and from its end up again, until one of some things can be touched, and clicks it.</summary>
    public static void TapInList(this HeadlessHost host, string what, Func<IEnumerable<SceneObject>> find)
    {
        for (var swipes = 0; swipes < 2 * MostSwipes; swipes++)
        {
            host.Advance(0.4f);
            if (find().FirstOrDefault(ScreenObjects.IsInReach) is { } found)
            {
                host.Click(ScreenObjects.CentreOf(found));
                return;
            }

            var (middle, way) = (ScreenObjects.Area.Centre, ScreenObjects.Area.Height / (swipes < MostSwipes ? 6 : -6));
            host.Drag(middle, middle + new Vector2(0, way), 0.6f);
        }

        throw new InvalidOperationException($"The list never shows {what}.\n{host.Describe()}");
    }

    /// <summary>Taps what has that name or text.</summary>
    public static void TapInList(this HeadlessHost host, string nameOrText) => host.TapInList(nameOrText, () => ScreenObjects.Named(nameOrText));

    /// <summary>Taps the button in the row that shows a text.</summary>
    public static void TapInRow(this HeadlessHost host, string text, string button)
    {
        host.TapInList(text, () => ScreenObjects.Named(text).Select(ButtonBeside).OfType<SceneObject>());

        SceneObject? ButtonBeside(SceneObject label)
        {
            var row = label.Transform;
            while (row is not null && row.FindBelow(button) is null)
            {
                row = row.Parent;
            }

            return row?.FindBelow(button);
        }
    }
}
