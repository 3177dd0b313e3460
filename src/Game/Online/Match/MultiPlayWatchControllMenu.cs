namespace Quorvel.Game.Online;

/// <summary>A spectator's drawer, which only leads to the menu.</summary>
public sealed class MultiPlayWatchControllMenu() : ViewerDrawer("Replay/ui/UI_RP_20011000_ControlPanel")
{
    private EventListener? listener;

    public interface EventListener
    {
        void onMenu();
    }

    public void SetEventListener(EventListener? listener) => this.listener = listener;

    protected override void AskForMenu() => listener?.onMenu();
}
