namespace Quorvel.Tools.Check;

/// <summary>All groups of rules, in the order in which their findings are of most use.</summary>
public static class ContentChecks
{
    private static readonly ICheck[] Groups =
    [
        new TableFields(),
        new TableLoading(),
        new Cards(),
        new Programs(),
        new Decks(),
        new Items(),
        new Quests(),
        new Opponents(),
        new Calendar(),
        new FixedRows(),
        new Pictures(),
        new BattleAssets(),
    ];

    public static IEnumerable<Finding> Run(ContentFolder content) => Groups.SelectMany(group => group.Run(content));
}
