using Quorvel.Server.Accounts;
using Quorvel.Server.Items;

namespace Quorvel.Server.Home;

/// <summary>The last step that a player took in a series of login bonuses.</summary>
public sealed record LoginBonusStep(int Period, int Day);

/// <summary>What a sign-in earns.</summary>
public static class LoginBonuses
{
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

    /// <summary>The day or part of a day in which a bonus of the type is given once; null outside of its part.</summary>
    private static int? Period(this IPlayerScope scope, int type)
    {
        var (day, part) = (scope.Master.GameDay(scope.Now), PartOfDay.At(scope.Now));
        return PartOfDay.OfBonus(type) is not { } due ? day
            : due == part ? (day * PartOfDay.Count) + part
            : null;
    }
}
