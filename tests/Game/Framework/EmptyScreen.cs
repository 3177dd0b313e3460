using Quorvel.Engine.Drawing;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

/// <summary>A screen whose content covers everything and catches touches.</summary>
internal sealed class EmptyScreen : SceneBase
{
    protected override void onCreate()
    {
        var wall = new ImageView();
        wall.SetColor(Colour.Black);
        SetContentView(wall);
        wall.GetTransform().Stretch();
    }
}
