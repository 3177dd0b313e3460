using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Server;

namespace Quorvel.Bench;

/// <summary>Loading the whole catalogue against merely parsing the files that it reads.</summary>
internal static class MasterLoading
{
    /// <summary>Read when a battle or screen needs them, not at the start.</summary>
    private static readonly string[] OnDemand =
        ["npc_deck", "character", "prebuilt_deck_card", "board", "mob_appear", "chance_deckbonus", "chance_cardbonus", "battle_bonus"];

    public static void Run()
    {
        var folder = Path.Combine(new ServerOptions().ContentFolder, "master");
        AssetManager.MasterFolder = folder;
        var files = Directory.GetFiles(folder, "*.json", SearchOption.AllDirectories)
            .Where(file => !OnDemand.Contains(Path.GetFileName(Path.GetDirectoryName(file))))
            .ToList();

        // The second round counts: by then both run as compiled for good.
        var (parse, load) = (0.0, 0.0);
        for (var round = 0; round < 2; round++)
        {
            parse = Measure.Seconds(20, () => files.ForEach(file => JSONObject.Parse(File.ReadAllText(file))));
            load = Measure.Seconds(20, () => MasterData.Load(static () => { }, message => throw new InvalidOperationException(message)));
        }

        Console.WriteLine($"master-loading: {load / parse:0.00} times the time of parsing the files (goal: at most 2)");
    }
}
