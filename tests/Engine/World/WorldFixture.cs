using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.World;

namespace Quorvel.EngineTests.World;

/// <summary>A camera ten units before the origin, on a screen of 1000 × 1000 pixels: a unit there is 50 pixels.</summary>
public abstract class WorldFixture : EngineFixture
{
    protected WorldFixture()
    {
        Camera = Add<WorldCamera>(new(0, 0, -10));
        Camera.FieldOfView = 2 * MathF.Atan(1) * 180 / MathF.PI;
    }

    protected WorldCamera Camera { get; }

    protected static T Add<T>(Vector3 position, string? name = null) where T : Component, new()
    {
        var item = new SceneObject(name ?? typeof(T).Name);
        item.Transform.LocalPosition = position;
        return item.Add<T>();
    }

    /// <summary>A sprite of one unit in a colour.</summary>
    protected static WorldSprite AddSquare(Vector3 position, Colour colour)
    {
        var square = Add<WorldSprite>(position, "Square");
        square.Sprite = new("white", Texture.White, new(0, 0, 1, 1)) { Size = new(100) };
        square.Colour = colour;
        return square;
    }
}
