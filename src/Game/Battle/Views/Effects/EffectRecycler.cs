using System.Numerics;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>Lends effects of the table by their path. One comes back by being deactivated.</summary>
public sealed class EffectRecycler
{
    private const int OrderAboveUnits = 10;

    private readonly Dictionary<string, List<ObjectWrapper>> effects = [];

    public static string PathOf(string name) => "battle/effects/Prefabs/" + name;

    /// <summary>An active effect without a parent, at the origin, for the caller to place and play.</summary>
    public ObjectWrapper Get(string path)
    {
        var effect = Made(path).Find(static made => !made.IsActive()) ?? Make(path);
        effect.GetParent()?.RemoveChild(effect);
        effect.SetPosition(Vector3.Zero);
        effect.SetRotation(Quaternion.Identity);
        effect.SetScale(1);
        effect.SetLayer("BattleEffect", recursive: true);
        effect.SetVisible(true);
        effect.SetActive(true);
        return effect;
    }

    public void Preload(IEnumerable<string> paths)
    {
        foreach (var path in paths)
        {
            Get(path).SetActive(false);
        }
    }

    public bool IsActive(string path) => Made(path).Exists(static made => made.IsActive());

    private List<ObjectWrapper> Made(string path)
    {
        if (!effects.TryGetValue(path, out var made))
        {
            effects[path] = made = [];
        }

        // A shield ends with the monster that wore it.
        made.RemoveAll(static effect => effect.obj.IsDestroyed);
        return made;
    }

    private ObjectWrapper Make(string path)
    {
        var effect = new ObjectWrapper(path);
        effect.AddOrderInLayer(OrderAboveUnits);
        effect.HideAsAWhole();
        effects[path].Add(effect);
        return effect;
    }
}
