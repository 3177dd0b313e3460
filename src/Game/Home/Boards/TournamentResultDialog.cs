using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Home;

/// <summary>Tells which place the player took in a tournament that has ended.</summary>
public sealed class TournamentResultDialog : CommonDialog
{
    public TournamentResultDialog() : base("playerbattle/ui/UI_PB_00045000_LeagueHome") =>
        AddView(new View("playerbattle/ui/UI_PB_00045100_Effect"), 0);

    public void SetResult(UserBattleData data) => TournamentPlaces.Show(this, data);
}
