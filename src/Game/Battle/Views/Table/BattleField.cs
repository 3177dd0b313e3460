using Quorvel.Engine.World;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>The table's surface: it carries both rows of units and takes the taps that miss them.</summary>
public sealed class BattleField : ObjectWrapper
{
    private const float CliffDepth = 34;

    private readonly BoxCollider collider;

    public BattleField(SceneObject obj) : base(obj) => collider = obj.GetOrAdd<BoxCollider>();

    /// <summary>Ends the surface before a monster that looms up behind the table, so that taps reach it.</summary>
    public void EnablecCliff() => collider.Size = collider.Size with { Z = CliffDepth };
}
