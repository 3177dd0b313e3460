/*
 * Turns a player's attribute bits into two marks on a panel, each tested by itself, so both, one
 * or neither can show.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Battle.Views;

/// <summary>The marks beside a player's name: official account and friend.</summary>
internal sealed class AttributeIcons
{
    private readonly View officialIcon;
    private readonly View friendIcon;

    public AttributeIcons(View panel)
    {
        officialIcon = panel.Need<View>("Icon_Official");
        friendIcon = panel.Need<View>("Icon_Friend");
        // No bit is set in 0, so both marks start hidden.
        Show(0);
    }

    public void Show(int attr)
    {
        officialIcon.SetVisible((attr & UserData.ATTR_OFFICIAL) != 0);
        friendIcon.SetVisible((attr & UserData.ATTR_FRIEND) != 0);
    }
}
