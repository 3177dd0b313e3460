namespace Quorvel.Game.Framework;

/// <summary>Passes frames on to a view that wants them.</summary>
public sealed class ViewUpdateComponent : Behaviour
{
    private View? view;

    private View? Living => Object.IsEnding() ? null : view;

    public void SetView(View? view) => this.view = view;

    protected override void OnFrame() => Living?.TellFrame();

    protected override void OnLateFrame() => Living?.TellLateFrame();
}
