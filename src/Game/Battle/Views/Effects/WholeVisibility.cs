using Quorvel.Engine.World;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

internal static class WholeVisibility
{
    /// <summary>Hiding reaches only objects that are linked to wrappers; this links everything that is drawn below one.</summary>
    public static void HideAsAWhole(this ObjectWrapper wrapper)
    {
        foreach (var renderer in wrapper.obj.FindAllBelow<WorldRenderer>())
        {
            renderer.Object.GetOrAdd<ObjectWrapperComponent>();
        }

        wrapper.SetVisible(wrapper.GetVisible());
    }
}
