using Quorvel.Game.Framework;

namespace Quorvel.Game.Widgets;

/// <summary>Asks before a relation ends, and shows how many the player has.</summary>
public sealed class CommunityConfirmBoard() : CommonDialog("community/ui/UI_Cmm_50001000_Dialog")
{
    public void Show(string detail, string title, string ok, string cancel)
    {
        SetMessage(detail);
        SetTitle(title);
        SetPositiveText(ok);
        btnNegative?.SetText(cancel);
        RelationAlerts.ShowCounters(this);
        Show();
    }
}
