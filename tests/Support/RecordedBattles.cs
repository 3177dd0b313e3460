namespace Quorvel.Support;

/// <summary>Battles worked out by an independent model of the rules, with the small catalogue that they use.</summary>
public static class RecordedBattles
{
    private static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "Battles");

    public static string MasterFolder { get; } = Path.Combine(Folder, "master");

    public static string PathOf(string file) => Path.Combine(Folder, file);
}
