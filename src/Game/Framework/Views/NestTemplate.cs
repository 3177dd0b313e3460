using Quorvel.Engine.Assets;

namespace Quorvel.Game.Framework;

/// <summary>Names the template that an object was made from, so that authors can put it back in step.</summary>
public sealed class NestTemplate : Behaviour
{
    public Template? template;

    /// <summary>Makes the object like its template again. It keeps its place.</summary>
    public void RevertTemplate()
    {
        if (template?.Create() is { } model)
        {
            Object.Resemble(model);
            model.DestroyNow();
        }
    }
}
