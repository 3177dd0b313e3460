using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>The marks beside a player's name: official account and friend.</summary>
internal sealed class AttributeIcons
{
    private const int Official = 1;
    private const int Friend = 2;

    private readonly View officialIcon;
    private readonly View friendIcon;

    public AttributeIcons(View panel)
    {
        officialIcon = panel.Need<View>("Icon_Official");
        friendIcon = panel.Need<View>("Icon_Friend");
        Show(0);
    }

    public void Show(int attr)
    {
        officialIcon.SetVisible((attr & Official) != 0);
        friendIcon.SetVisible((attr & Friend) != 0);
    }
}
