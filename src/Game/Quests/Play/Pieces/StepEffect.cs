/*
 * Plays a landing effect at a position from a pool of objects under the parent, and hides each one
 * when its animation ends.
 */
using System.Numerics;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Quests.Play;

/// <summary>The dust where the piece lands.</summary>
public sealed class StepEffect(ObjectWrapper parent)
{
    private readonly List<ObjectWrapper> effects = [];

    public void Play(Vector3 pos)
    {
        // An inactive effect is free for reuse; the pool grows only when all are still active.
        var effect = effects.Find(static effect => !effect.IsActive()) ?? CreateEffect();
        effect.SetGlobalPosition(pos);
        effect.SetActive(true);
        effect.Play("On", static ended => ended.SetActive(false));
    }

    private ObjectWrapper CreateEffect()
    {
        var effect = new ObjectWrapper("board/effects/Prefabs/Eff_Board_00002000_Stop");
        parent.AddChild(effect);
        effects.Add(effect);
        return effect;
    }
}
