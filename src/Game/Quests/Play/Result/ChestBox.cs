using Quorvel.Engine.Drawing;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Quests.Play;

/// <summary>A step of a bonus: the value that reaches it, and how many chests that brings.</summary>
public sealed class ChestBox : View
{
    private readonly TextView target;
    private readonly TextView payout;
    private int targetValue;
    private int payoutValue;

    public ChestBox() : base("quest/ui/UI_QR_00006300_Panel_Gold") =>
        (target, payout) = (Need<TextView>("Text_Target_Value"), Need<TextView>("Text_Payout_Value"));

    [Vocabulary]
    public bool isOpen { get; private set; }

    public void SetTarget(int value) => SetTarget($"{targetValue = value}");

    public void SetTarget(string value) => target.SetText(value);

    public void SetPayout(int value) => SetPayout($"x{payoutValue = value}");

    public void SetPayout(string value) => payout.SetText(value);

    public void SetColor(Colour col) => target.SetTextColor(col);

    /// <summary>-1 for a value that does not reach this step.</summary>
    public int GetPayout(int value) => value < targetValue ? -1 : payoutValue;

    public void Open(Action? callback = null) => Play("On", _ =>
    {
        isOpen = true;
        callback?.Invoke();
    });
}
