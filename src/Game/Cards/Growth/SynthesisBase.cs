using Quorvel.Game.Framework;

namespace Quorvel.Game.Cards;

/// <summary>The stage of a synthesis, whose states are named by a step's letter and a mode.</summary>
internal sealed class SynthesisBase(SceneObject obj) : View(obj)
{
    public void Play(string state, string? mode, Action? callback = null) => Play($"{state}_{mode}", _ => callback?.Invoke());
}
