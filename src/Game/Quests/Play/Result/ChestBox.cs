using Quorvel.Engine.Drawing;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Quests.Play;

/// <summary>A step of a bonus: the value that reaches it, and how many chests that brings.</summary>
internal sealed class ChestBox : View
{
    public ChestBox(BonusDataBase row, Colour colour) : base("quest/ui/UI_QR_00006300_Panel_Gold")
    {
        targetValue = row.number;
        var target = Need<TextView>("Text_Target_Value");
        target.SetText($"{row.number}");
        target.SetTextColor(colour);
        Need<TextView>("Text_Payout_Value").SetText($"x{row.bonus}");
    }

    public int targetValue { get; }
}
