using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Home;

/// <summary>The bonuses of morning, noon and night: a line for each, which remembers how far it has come.</summary>
public sealed class LoginTimelyBonusBoard() : LoginBonusBoard("loginbonus/ui/UI_LB_00012000_TimelyBonus")
{
    private const string Tag = "last";

    protected override (int Line, int Slot) PlaceOf(LoginBonusData row) => (row.type - 1, row.num);

    protected override void SetContents()
    {
        foreach (var line in iconPrizes.GroupBy(static icon => icon.GetItem().type))
        {
            var key = $"timely{sheet}_{line.Key}";
            if (line.LastOrDefault(static icon => UserData.GetLoginBonus().Contains(icon.GetID())) is { } collected)
            {
                // The record of a line that has begun anew lies behind today's bonus, and must not show as taken.
                UserTimelyLoginBonusData.SetOptions(key, Tag, $"{collected.GetID()}");
            }

            int? last = int.TryParse(UserTimelyLoginBonusData.GetOptions(key, Tag), out var id) ? id : null;
            Mark(line, isAhead: last is null, last);
        }
    }
}
