using Quorvel.Server;

namespace Quorvel.Tools.Art;

/// <summary>Where the face is in each picture, for icons, and where the figure stands: writes trimming.json anew from the card art.</summary>
internal static class TrimmingCommand
{
    public static void Run(string[] args)
    {
        var content = new ServerOptions().ContentFolder;
        var book = new CardBook(content);
        var rows = book.Names.Where(name => !book.IsSkin(name)).Select(name => $"{OneLineJson.Value(name)}: {Row(book, name)}");
        File.WriteAllText(Path.Combine(content, "master", "trimming.json"), $"{{\n{string.Join(",\n", rows)}\n}}\n");
    }

    /// <summary>In units of the canvas. Icons of summons, spells and jokers are cut from the illustration, those of all others from the figure.</summary>
    private static string Row(CardBook book, string name)
    {
        var below = book[name].FaceBelow;
        var (x, y, size) = (350.0, 215 + CardArt.PieceLower(book[name]) + below, 300 + 2 * below);
        if (name[0] is '3' or '4' or '5')
        {
            // An illustration is drawn a tenth larger.
            x = 220;
            y = 1.1 * (200 + CardArt.Stance(book[name]).Lower);
            size = 330;
        }

        return OneLineJson.Object(("fx", (int)x), ("fy", (int)y), ("fs", (int)size), ("ux", 350), ("uy", 504), ("us", 1));
    }
}
