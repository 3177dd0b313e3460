/*
 * Tests the drawing of cards and posters, partly on the game's own content and partly on small
 * files with deliberate faults. The tests on real content look for pictures that fail to draw,
 * repeat each other or are cut off at an edge. The others write JSON into a temporary folder, let
 * the book or the picture finder read it, and check the result or the message of the
 * FormatException.
 */
using System.Xml.Linq;
using Quorvel.Server;
using Quorvel.Tools.Art;
using Quorvel.Tools.Art.Drawing;

namespace Quorvel.ToolsTests.Art;

public sealed class CardArtTests : IDisposable
{
    /// <summary>
    /// An entry without the braces around it, so that tests can join several, or spoil one by
    /// replacing a piece, before they wrap it into an object.
    /// </summary>
    private const string Look = """
        "7": {"colours": "2F6BE8 8FB6FF E23A54", "backdrop": "rays 8FD0FF 1F2C86", "head": "owl"}
        """;

    /// <summary>
    /// xUnit creates an instance for each test case, so each has a folder of its own, which Dispose
    /// removes.
    /// </summary>
    private readonly string _folder = Directory.CreateTempSubdirectory("art").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Every_look_of_the_game_can_be_drawn()
    {
        var pictures = CardPictures.Find(new ServerOptions().ContentFolder).ToList();
        // Without a lower bound the loop below would also pass if no picture were found.
        Assert.InRange(pictures.Count, 500, int.MaxValue);
        Parallel.ForEach(pictures, picture => XDocument.Parse(picture.Draw()));
    }

    [Fact]
    public void No_two_pictures_are_one_drawing_in_other_colours()
    {
        var book = new CardBook(new ServerOptions().ContentFolder);
        // The properties set here do not count as a difference. Looks that are equal once these
        // are levelled fall into one group, and a group of two or more is reported by its names.
        var drawings = book.Names.GroupBy(name => book[name] with { Subject = "", Colours = "", Hair = "", HeadScale = 1, Tilt = 0, Backdrop = "", Silver = false, Suit = null, Scale = 1, Lower = 0 });
        Assert.Empty(drawings.Where(drawing => drawing.Count() > 1).Select(drawing => string.Join(' ', drawing)));
    }

    [Fact]
    public void A_figure_that_leaves_its_card_is_nowhere_cut_in_two_beside_the_index()
    {
        const int Left = 50, Top = 64;
        var book = new CardBook(new ServerOptions().ContentFolder);
        var names = book.Names.Where(name => book[name].Over is not null && !book.IsSummon(name)).ToList();
        Assert.NotEmpty(names);
        Assert.Empty(names.AsParallel().Where(name =>
        {
            using var overlap = SvgRaster.Draw(CardArt.Overlap(book, name), 500, 540);
            // Looks down a single pixel column beside the index, over the top 64 rows. Nearly
            // opaque pixels there mean that the figure is cut off by a straight edge; fainter ones
            // are let pass.
            return Enumerable.Range(0, Top).Any(y => overlap.GetPixel(Left + CardArt.IndexEdge, y).Alpha > 200);
        }));
    }

    [Fact]
    public void A_picture_wears_the_suit_of_its_card()
    {
        // Two looks that differ only in their key. The card list below has an entry with picture 7
        // but none for 200103, and both looks are still expected to be hearts.
        Write("art/cards/some.json", $$"""{{{Look}}, {{Look.Replace("\"7\"", "\"200103\"")}}}""");
        Write("master/card.json", """[{"id": 200101, "type": 1, "img": "7", "suit": 4}, {"id": 300101, "type": 3, "name": "月", "img": "moon"}]""");
        var book = new CardBook(_folder);
        Assert.Equal((Suit.Heart, Suit.Heart), (book.SuitOf("7"), book.SuitOf("200103")));
        Assert.Equal("月", book.SummonNames["300101"]);
    }

    /// <summary>
    /// Each row swaps one piece of the sound look for a faulty one. Where a key is misspelt or the
    /// brace is lost, the message has to name the file.
    /// </summary>
    [Theory]
    [InlineData("owl", "owlet", "There is no \"owlet\" among the heads")]
    [InlineData("owl", "owl@1", "\"owl@1\" is no name of a drawing element")]
    [InlineData("rays 8FD0FF", "rays blue", "\"blue\" is no colour")]
    [InlineData("\"head\"", "\"haed\"", "some.json")]
    [InlineData("}", "", "some.json")]
    public void What_is_wrong_in_a_look_is_named(string right, string wrong, string message)
    {
        Write("art/cards/some.json", $"{{{Look.Replace(right, wrong)}}}");
        // Draw runs only when the sequence is enumerated, so ToList is needed for faults in
        // drawing to show. Faults that appear while the files are read are caught by the same
        // call.
        var fault = Assert.Throws<FormatException>(() => CardPictures.Find(_folder).Select(picture => picture.Draw()).ToList());
        Assert.Contains(message, fault.Message);
    }

    [Theory]
    [InlineData("""{"size": [10, 10], "figures": "7@5,5,1 8@5,5,1"}""", "\"8\"")]
    [InlineData("""{"size": [10, 10], "figures": "7@5"}""", "\"7@5\" is no figure")]
    [InlineData("""{"size": [10, 10], "figures": "7:Joyful@5,5,1 7:Merry@5,5,1"}""", "\"Merry\" is no mood")]
    [InlineData("""{"size": [10, 10], "scene": "art/none"}""", "no drawing art/none")]
    [InlineData("""{"size": [10]}""", "\"size\"")]
    public void One_broken_poster_leaves_the_other_pictures_whole(string poster, string message)
    {
        Write("art/cards/some.json", $"{{{Look}}}");
        Write("art/posters.json", $$"""{"home/one": {{poster}}}""");
        // Finding the pictures must succeed despite the broken poster. Its fault may come up only
        // when that poster itself is drawn.
        var pictures = CardPictures.Find(_folder).ToDictionary(picture => picture.Path);
        XDocument.Parse(pictures["card/unit/7.svg"].Draw());
        Assert.Contains(message, Assert.Throws<FormatException>(pictures["home/one.svg"].Draw).Message);
    }

    private void Write(string path, string text)
    {
        var file = Path.Combine(_folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
