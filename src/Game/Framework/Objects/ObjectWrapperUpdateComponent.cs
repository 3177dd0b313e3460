namespace Quorvel.Game.Framework;

/// <summary>Passes frames and activations on to a wrapper that wants them.</summary>
public sealed class ObjectWrapperUpdateComponent : Behaviour
{
    private ObjectWrapper? obj;

    public void SetObject(ObjectWrapper obj) => this.obj = obj;

    protected override void OnFrame() => obj?.TellFrame();

    protected override void OnLateFrame() => obj?.TellLateFrame();

    protected override void OnEnabled() => obj?.TellEnabled();
}
