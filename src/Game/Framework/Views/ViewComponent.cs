namespace Quorvel.Game.Framework;

/// <summary>Leads from a UI object back to the first view made for it.</summary>
public sealed class ViewComponent : Component
{
    private View? view;

    public void SetView(View? view) => this.view = view;

    public View? GetView() => view;

    protected override void OnDestroyed() => view?.TellDestroyed();
}
