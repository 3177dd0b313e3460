namespace Quorvel.Server.Master;

/// <summary>One day of a login bonus. All days of a sheet and type are one series.</summary>
public sealed record LoginBonus(int Id, int Sheet, int Type, int Day, Item Item, ValidityWindow Window);

public sealed class LoginBonusTable(TableFolder master)
{
    /// <summary>The series, each in the order of its days.</summary>
    public IReadOnlyList<IGrouping<(int Sheet, int Type), LoginBonus>> Series { get; } =
    [
        .. master.Rows("loginbonus.json")
            .Select(row => new LoginBonus(
                row["id"].AsInt, row["sheet"].AsInt, row["type"].AsInt, row["num"].AsInt,
                new Item(row["iid"].AsInt, row["icount"].AsInt),
                new ValidityWindow(row.Date("start"), row.Date("end"), ValidityWindow.EveryDay)))
            .OrderBy(bonus => bonus.Day)
            .GroupBy(bonus => (bonus.Sheet, bonus.Type)),
    ];
}
