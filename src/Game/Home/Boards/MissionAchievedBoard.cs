using Quorvel.Game.Framework;

namespace Quorvel.Game.Home;

/// <summary>Tells that a mission has been achieved, and leads to its reward.</summary>
public sealed class MissionAchievedBoard() : CommonDialog("mission/ui/UI_Mi_30003000_Achieved")
{
    /// <summary>True when the player left by the button to the missions.</summary>
    public bool isOK { get; private set; }

    public void Show(string name)
    {
        isOK = false;
        SetMission(name);
        Show();
    }

    public void SetMission(string name) => Write("TxtMission", name);

    public void SetOnMissionClickListener(Action onClick) => SetOnPositiveClickListener(() =>
    {
        isOK = true;
        onClick();
    });
}
