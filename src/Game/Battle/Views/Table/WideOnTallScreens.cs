using Quorvel.Engine.World;

namespace Quorvel.Game.Battle.Views;

/// <summary>Widens a camera's view on screens taller than 9:16, so that the table keeps its width.</summary>
public sealed class WideOnTallScreens : Behaviour
{
    private const float Narrowest = 30;

    public static float FieldOfView(float width, float height) => Math.Max(Narrowest * 9 / 16 * height / width, Narrowest);

    protected override void OnEnabled() => Object.GetOrAdd<WorldCamera>().FieldOfView = FieldOfView(Display.Width, Display.Height);
}
