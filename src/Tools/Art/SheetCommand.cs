/*
 * Draws a chosen set of SVG pictures side by side into one PNG. Run takes the set's name and the
 * output path, gets the drawings from Pictures, and calls a picture's Draw delegate only once its
 * name has passed the filter. The static Draw then turns the SVG text into a bitmap on one of
 * several threads. The bitmaps are laid out afterwards on a single thread, in a grid of equal
 * cells.
 */
using Quorvel.Server;
using Quorvel.Tools.Art.Drawing;
using SkiaSharp;

namespace Quorvel.Tools.Art;

/// <summary>Many pictures side by side, each with its name.</summary>
internal static class SheetCommand
{
    private const int Side = 240;
    private const int Gap = 8;
    private const int Caption = 22;

    /// <summary>Draws "cards", "pieces", "skins", "moods" (a face in all of them), "figures" (poses of the great moments), "home" (wallpapers) or "posters", or the drawings of a folder such as "art/ui"; "--only" picks some by how their names begin, and draws them twice as large.</summary>
    public static void Run(string[] args)
    {
        var content = new ServerOptions().ContentFolder;
        string[] wanted = args is [_, _, "--only", var names] ? names.Split(',') : [];
        // AsOrdered keeps the order of Pictures although the drawing runs in parallel. ToList has
        // everything drawn once; without it each pass below would draw the pictures again.
        var pictures = Pictures(content, args[0]).Select(picture => (Name: Path.GetFileNameWithoutExtension(picture.Path), picture.Draw))
            .Where(picture => wanted is [] || wanted.Any(picture.Name.StartsWith)).AsParallel().AsOrdered()
            .Select(picture => (picture.Name, Image: Draw(picture.Draw(), wanted is [] ? Side : 2 * Side))).ToList();
        if (pictures.Count == 0)
            throw new FormatException($"There are no pictures \"{args[0]}\"");

        // The largest picture sets the cell for all, so every name has a free strip below its
        // picture.
        var (width, height) = (pictures.Max(p => p.Image.Width) + Gap, pictures.Max(p => p.Image.Height) + Gap + Caption);
        // This makes the sheet about 1.6 times as wide as it is high. Ten pictures in cells of 248
        // by 366 give the root of 23.6, rounded up to 5 columns; the next line rounds up to 2
        // rows, for 1240 by 732 pixels.
        var columns = (int)Math.Ceiling(Math.Sqrt(pictures.Count * 1.6 * height / width));
        using var sheet = new SKBitmap(columns * width, (pictures.Count + columns - 1) / columns * height);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(SKColor.Parse("33206C"));
        using var typeface = SKTypeface.FromFile(Path.Combine(content, "fonts", "Mplus1-Bold.otf"));
        using var font = new SKFont(typeface, Caption * 0.7f);
        using var ink = new SKPaint { Color = SKColor.Parse("FFF4DC"), IsAntialias = true };
        foreach (var (i, (name, image)) in pictures.Index())
        {
            var (x, y) = (i % columns * width, i / columns * height);
            canvas.DrawBitmap(image, x + (width - image.Width) / 2, y + (height - Caption - image.Height) / 2, SKSamplingOptions.Default);
            canvas.DrawText(name, x + width / 2, y + height - Caption * 0.3f, SKTextAlign.Center, font, ink);
            image.Dispose();
        }

        using var file = File.Create(args[1]);
        sheet.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>
    /// The fixed names win over a folder of the same name. An unknown name gives an empty set,
    /// which Run turns into an error.
    /// </summary>
    private static IEnumerable<DrawnPicture> Pictures(string content, string name) => name switch
    {
        "cards" => CardPictures.Find(content).Where(p => p.Path.StartsWith("card/illust/") && !p.Path.Contains("/over_")),
        "home" => CardPictures.Find(content).Where(p => p.Path.StartsWith("card/home/")),
        "pieces" => CardPictures.Find(content).Where(p => p.Path.StartsWith("card/unit/")),
        "skins" => CardPictures.Find(content).Where(p => p.Path.StartsWith("skin/")),
        "moods" => Moods(new CardBook(content)),
        "figures" => CardPictures.Find(content).Where(p => p.Path.StartsWith("figure/")),
        "posters" => CardPictures.Find(content).Where(p => !p.Path.StartsWith("card/") && !p.Path.StartsWith("skin/") && !p.Path.StartsWith("player/") && !p.Path.StartsWith("figure/")),
        _ when Directory.Exists(Path.Combine(content, name)) => Directory.GetFiles(Path.Combine(content, name), "*.svg").Order(StringComparer.Ordinal)
            .Select(file => new DrawnPicture(file, "", () => File.ReadAllText(file))),
        _ => [],
    };

    private static IEnumerable<DrawnPicture> Moods(CardBook book) => book.Names.SelectMany(name =>
        Enum.GetValues<Mood>().Select(mood => new DrawnPicture($"{name}-{mood}.svg", "", () => CardArt.Portrait(book, name, mood))));

    /// <summary>
    /// Shrinks to fit a box of side by 1.4 times side and never enlarges. With side 240, a drawing
    /// of 240 by 672 is scaled by 336 / 672 = 0.5 to 120 by 336. The root element needs width and
    /// height as plain numbers, without units.
    /// </summary>
    private static SKBitmap Draw(string svg, int side)
    {
        var size = System.Xml.Linq.XElement.Parse(svg);
        var (width, height) = ((double)size.Attribute("width")!, (double)size.Attribute("height")!);
        var scale = Math.Min(1, Math.Min(side / width, 1.4 * side / height));
        return SvgRaster.Draw(svg, (int)Math.Max(1, width * scale), (int)Math.Max(1, height * scale));
    }
}
