using Quorvel.Game.Framework;

namespace Quorvel.Game.Cards;

/// <summary>Asks by which quality, and in favour of which race, a deck shall be built.</summary>
internal sealed class DeckAutoGenerateBoard() : CommonDialog("deck/ui/DeckEdit_Common/UI_DE_10011000_AutoEditOptionBoard")
{
    /// <summary>The races in the order of their buttons; 0 favours none.</summary>
    private static readonly int[] Races = [0, 5, 1, 2, 3, 4, 6, 7, 16];

    public delegate void OnComplete(int type, int race);

    public void SetOnComplete(OnComplete callback)
    {
        var (types, races) = (Need<ToggleButtonGroup>("Form_Status"), Need<ToggleButtonGroup>("Form_Race"));
        SetOnPositiveClickListener(() => callback(types.GetCheckButtonIdx(), Races[races.GetCheckButtonIdx()]));
    }
}
