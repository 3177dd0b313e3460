using Quorvel.Tools.Art.Drawing;

namespace Quorvel.Tools.Art;

/// <summary>A picture that is made from a definition.</summary>
/// <param name="Path">Its path below the content folder, as if it were a file.</param>
/// <param name="Source">Changes with what it is made from.</param>
/// <param name="Draw">Makes its SVG text.</param>
public sealed record DrawnPicture(string Path, string Source, Func<string> Draw);

/// <summary>All pictures that are made from definitions, under the names by which the game asks for them.</summary>
public static class CardPictures
{
    public static IEnumerable<DrawnPicture> Find(string content)
    {
        if (!Directory.Exists(CardBook.FolderOf(content)))
            return [];
        try
        {
            var book = new CardBook(content);
            var lettering = new Lettering(content);
            return [.. book.Names.SelectMany(name => Of(book, name)), .. book.SummonNames.Select(summon =>
                new DrawnPicture($"card/name/{summon.Key}.svg", summon.Value, () => lettering.Gilded(summon.Value))),
                .. Posters(content).Select(poster => new DrawnPicture(poster.Key + ".svg", poster.Value.Source(content, book), () => poster.Value.Draw(content, book, lettering)))];
        }
        catch (FormatException fault)
        {
            // The packer reports what a picture throws, and goes on.
            return [new("card/illust.svg", fault.Message, () => throw fault)];
        }
    }

    private static Dictionary<string, Poster> Posters(string content)
    {
        var file = Path.Combine(content, "art", "posters.json");
        return File.Exists(file) ? CardBook.Read<Dictionary<string, Poster>>(file) : [];
    }

    private static IEnumerable<DrawnPicture> Of(CardBook book, string name)
    {
        var source = $"{book[name]} {book.SuitOf(name)}";
        foreach (var (pose, mood) in HeroMoods(book, name).Index())
            yield return new($"figure/{name}_{pose:00}.svg", source, () => CardArt.Hero(book, name, mood));
        if (book.IsSkin(name))
        {
            foreach (var mood in new[] { Mood.Calm, Mood.Hurt, Mood.Fierce })
                yield return new($"skin/{name}/{name}_{(int)mood:00}.svg", source, () => CardArt.Portrait(book, name, mood));
            yield return new($"player/{name}.svg", source, () => CardArt.Piece(book, name));
            yield break;
        }

        yield return new($"card/unit/{name}.svg", source, () => CardArt.Piece(book, name));
        // Monsters and people have no card of their own.
        if (!char.IsDigit(name[0]))
            yield break;
        yield return new($"card/illust/{name}.svg", source, () => CardArt.Illustration(book, name));
        if (book.IsSummon(name))
        {
            yield return new($"card/home/ground_{name}.svg", source, () => CardArt.Ground(book, name));
            yield return new($"card/home/{name}.svg", source, () => CardArt.HomeFigure(book, name));
        }

        if (book[name].Over is not null)
            yield return new($"card/illust/over_{name}.svg", source, () => CardArt.Overlap(book, name));
    }

    /// <summary>Everybody who meets an opponent face to face; only players are seen in victory and defeat.</summary>
    private static Mood[] HeroMoods(CardBook book, string name) =>
        book.IsWorn(name) ? [Mood.Fierce, Mood.Joyful, Mood.Sad] : char.IsDigit(name[0]) ? [] : [Mood.Fierce];
}
