using System.Numerics;
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;

namespace Quorvel.Support;

/// <summary>What a player does with pointer and keys, frame by frame, in a window or without one.</summary>
public abstract class Hands
{
    public const int FramesPerSecond = 30;

    /// <summary>The name of the screen that the player is on.</summary>
    public string ScreenName => SceneBase.GetCurrent()?.GetSceneName() ?? "";

    /// <summary>Runs frames for some seconds of the game's time, at least one.</summary>
    public void Advance(float seconds)
    {
        for (var frames = Math.Max(1, MathF.Round(seconds * FramesPerSecond)); frames > 0; frames--)
        {
            Step();
        }
    }

    /// <summary>Clicks a point of the screen.</summary>
    public void Click(Vector2 point) => Drag(point, point, 0);

    /// <summary>Presses, moves evenly and lets go.</summary>
    public void Drag(Vector2 from, Vector2 to, float seconds)
    {
        PointerDispatcher.Down(0, from);
        Step();
        var frames = (int)MathF.Round(seconds * FramesPerSecond);
        for (var i = 1; i <= frames; i++)
        {
            PointerDispatcher.Move(0, Vector2.Lerp(from, to, (float)i / frames));
            Step();
        }

        PointerDispatcher.Up(0, to);
        Step();
    }

    /// <summary>Types into the field that has the keyboard, as an input method hands finished text over.</summary>
    public void Type(string text)
    {
        if (!TextInput.IsWanted)
        {
            throw new InvalidOperationException("No field has the keyboard.");
        }

        TextInput.Commit(text);
        Step();
    }

    /// <summary>Presses a key and lets it go.</summary>
    public void Press(Key key)
    {
        Controls.KeyDown(key);
        Step();
        Controls.KeyUp(key);
        Step();
    }

    /// <summary>Runs one frame.</summary>
    protected abstract void Step();
}
