namespace Quorvel.Game.Framework;

/// <summary>Passes frames on to a view that wants them.</summary>
public sealed class ViewUpdateComponent : Behaviour
{
    private View? view;

    public void SetView(View? view) => this.view = view;

    protected override void OnFrame() => view?.TellFrame();

    protected override void OnLateFrame() => view?.TellLateFrame();
}
