namespace Quorvel.Support;

/// <summary>Battles worked out by an independent model of the rules, with the small catalogue that they use.</summary>
public static class RecordedBattles
{
    private static readonly string _folder = Path.Combine(AppContext.BaseDirectory, "Battles");

    public static string MasterFolder { get; } = Path.Combine(_folder, "master");

    public static string PathOf(string file) => Path.Combine(_folder, file);
}
