using Quorvel.Game.Framework;

namespace Quorvel.Game.Quests.Play;

/// <summary>Pieces of the result's presentation, which is written as routines so that a tap can end it wherever it is.</summary>
internal static class Steps
{
    /// <summary>Starts something that calls back, and waits until it has.</summary>
    public static IEnumerator<object?> Await(Action<Action> start)
    {
        var isDone = false;
        start(() => isDone = true);
        while (!isDone)
        {
            yield return null;
        }
    }

    /// <summary>Runs steps that yield other steps, each in its place.</summary>
    public static IEnumerator<object?> Flatten(IEnumerator<object?> steps)
    {
        var open = new Stack<IEnumerator<object?>>([steps]);
        while (open.TryPeek(out var inner))
        {
            if (!inner.MoveNext())
            {
                open.Pop();
            }
            else if (inner.Current is IEnumerator<object?> nested)
            {
                open.Push(nested);
            }
            else
            {
                yield return inner.Current;
            }
        }
    }

    /// <summary>The numbers from 0 to the last, one for each frame of so many seconds, with a tick at each new one.</summary>
    public static IEnumerable<int> Count(int last, float seconds)
    {
        var sound = new CountingSound();
        var shown = 0;
        for (var passed = 0f; passed < seconds; passed += Clock.GameDelta)
        {
            var number = (int)(last * passed / seconds);
            if (number != shown)
            {
                sound.Tick();
                shown = number;
            }

            yield return number;
        }

        yield return last;
    }
}
