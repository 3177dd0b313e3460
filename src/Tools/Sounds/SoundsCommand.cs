namespace Quorvel.Tools.Sounds;

/// <summary>Prints what can be heard of every sound below a folder, the loudest first.</summary>
internal static class SoundsCommand
{
    public static void Run(string[] args)
    {
        foreach (var sound in Directory.EnumerateFiles(args[0], "*.ogg", SearchOption.AllDirectories).Select(SoundMeasure.Of).OrderByDescending(static sound => sound.OverMusic))
        {
            Console.WriteLine($"{sound.Name,-16} {sound.OverMusic,5:+0.0;-0.0} dB over the music {sound.Seconds,6:0.00} s, its end at {sound.Tail:0} dB");
        }
    }
}
