using Quorvel.Engine.World;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Views;

/// <summary>A circle that turns for as long as it is shown.</summary>
[Vocabulary]
public sealed class MagicCircleEffect : Effect
{
    public MagicCircleEffect() : base("res://Effect/magic_loop")
    {
        SetScalingMode(ParticleScaling.Hierarchy);
        SetScale(0.7f);
        SetVisible(false);
    }
}
