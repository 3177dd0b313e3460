namespace Quorvel.Tools.Battles;

internal static class BattleCommand
{
    public static void Run(string[] args)
    {
        Catalogue.Load(args[1]);
        BattleTrace.Write(BattleFile.Read(args[0]), Console.Out);
    }
}
