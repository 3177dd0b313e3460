/*
 * Writes the battle of seed args[0], with the tables of folder args[1], to the console.
 */
namespace Quorvel.Tools.Battles;

internal static class RandomBattleCommand
{
    public static void Run(string[] args)
    {
        Catalogue.Load(args[1]);
        RandomBattle.Play(int.Parse(args[0])).Write(Console.Out);
    }
}
