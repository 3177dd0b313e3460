using System.Numerics;

namespace Quorvel.Game.Framework;

/// <summary>
/// Gives an object another place, turn and size each time it is shown. Each range goes from its x to its y; what has no
/// range that varies stays.
/// </summary>
[Vocabulary]
public sealed class RandomSRT : Behaviour
{
    public Vector2 m_pos_x, m_pos_y, m_pos_z;
    public Vector2 m_rot_x, m_rot_y, m_rot_z;
    public Vector2 m_scl_x = Vector2.One, m_scl_y = Vector2.One, m_scl_z = Vector2.One;

    protected override void OnEnabled()
    {
        Transform.LocalPosition = Draw(m_pos_x, m_pos_y, m_pos_z) ?? Transform.LocalPosition;
        Transform.LocalEuler = Draw(m_rot_x, m_rot_y, m_rot_z) ?? Transform.LocalEuler;
        Transform.LocalScale = Draw(m_scl_x, m_scl_y, m_scl_z) ?? Transform.LocalScale;
    }

    private static Vector3? Draw(Vector2 x, Vector2 y, Vector2 z) =>
        x.X != x.Y || y.X != y.Y || z.X != z.Y ? new(Draw(x), Draw(y), Draw(z)) : null;

    private static float Draw(Vector2 range) => float.Lerp(range.X, range.Y, Random.Shared.NextSingle());
}
