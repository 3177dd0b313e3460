using System.Diagnostics;

namespace Quorvel.Tools.Pack;

internal static class PackCommand
{
    /// <summary>Packs the content of the source tree. Faults are told but keep nobody from playing: stand-ins show in their place.</summary>
    public static void Run(string[] args)
    {
        var clock = Stopwatch.StartNew();
        using var notice = new Timer(
            static _ => Console.WriteLine("Drawing the game's pictures. The first time takes a minute or two."), null, 2000, Timeout.Infinite);
        var packer = Packer.OfSourceTree();
        var built = packer.Run();
        foreach (var fault in packer.Faults)
        {
            Console.Error.WriteLine(fault);
        }

        if (built > 0)
        {
            Console.WriteLine($"Packed {built} content packages in {clock.Elapsed.TotalSeconds:0.0} s");
        }
    }
}
