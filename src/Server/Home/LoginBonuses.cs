using Quorvel.Server.Accounts;
using Quorvel.Server.Items;

namespace Quorvel.Server.Home;

/// <summary>The last step that a player took in a series of login bonuses.</summary>
public sealed record LoginBonusStep(int Period, int Day);

/// <summary>What a sign-in earns.</summary>
public static class LoginBonuses
{
    private const int PeriodsPerDay = 3;

    /// <summary>Puts the bonuses that are due into the present box and returns their ids.</summary>
    public static List<int> CollectLoginBonuses(this IPlayerScope scope)
    {
        var given = new List<int>();
        foreach (var series in scope.Master.LoginBonuses.Series)
        {
            var key = $"{series.Key.Sheet}/{series.Key.Type}";
            var last = scope.Player.LoginBonuses.GetValueOrDefault(key);
            var open = series.Where(bonus => bonus.Window.Contains(scope.Now)).ToList();
            if (scope.Period(series.Key.Type) is not { } period || last?.Period == period || open.Count == 0)
            {
                continue;
            }

            // Taken under a clock that ran ahead: that was the present day's.
            if (last?.Period > period)
            {
                scope.Player.LoginBonuses[key] = last with { Period = period };
                continue;
            }

            // After its last day a series begins anew.
            var bonus = open.Find(bonus => bonus.Day > (last?.Day ?? 0)) ?? open[0];
            scope.Player.LoginBonuses[key] = new LoginBonusStep(period, bonus.Day);
            scope.Send("ログインボーナス", bonus.Item);
            given.Add(bonus.Id);
        }

        return given;
    }

    /// <summary>
    /// The day or part of a day in which a bonus of the type is given once. Types 2, 3 and 4 have a third of the day each,
    /// beginning at 4, 12 and 20 o'clock; null outside of theirs.
    /// </summary>
    private static int? Period(this IPlayerScope scope, int type)
    {
        var day = scope.Master.GameDay(scope.Now);
        if (type is < 2 or > 4)
        {
            return day;
        }

        var third = UnixTime.FromUnixTime(scope.Now).AddHours(-4).Hour * PeriodsPerDay / 24;
        return third == type - 2 ? (day * PeriodsPerDay) + third : null;
    }
}
