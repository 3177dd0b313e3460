namespace Quorvel.Game.Framework;

/// <summary>Passes frames and activations on to a wrapper that wants them.</summary>
public sealed class ObjectWrapperUpdateComponent : Behaviour
{
    private ObjectWrapper? obj;

    private ObjectWrapper? Living => Object.IsEnding() ? null : obj;

    public void SetObject(ObjectWrapper obj) => this.obj = obj;

    protected override void OnFrame() => Living?.TellFrame();

    protected override void OnLateFrame() => Living?.TellLateFrame();

    protected override void OnEnabled() => obj?.TellEnabled();
}
