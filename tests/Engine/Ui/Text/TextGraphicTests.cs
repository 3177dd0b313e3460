/*
 * Checks how a text breaks its lines, aligns, shrinks, colours and outlines its letters, and
 * shares texture pages with other texts. AddText puts a text into a box 500 high together with a
 * Witness, a mesh effect that keeps the vertices it is handed whenever the mesh is built. Tests
 * then run frames and read the witness or the drawn pass, counting six vertices for a letter. Line
 * breaks are compared through TextLines.Of, which writes a slash for a break between phrases and
 * two for a break inside one.
 */
using System.Numerics;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;
using Quorvel.Support;

namespace Quorvel.EngineTests.Ui;

public sealed class TextGraphicTests : CanvasFixture
{
    /// <summary>Keeps the quads that an effect sees.</summary>
    private sealed class Witness : MeshEffect
    {
        public List<UiVertex> Seen { get; } = [];

        public override void ModifyVertices(List<UiVertex> vertices)
        {
            // The list is refilled, so it holds the latest mesh alone and stays as it was while no
            // new mesh is built.
            Seen.Clear();
            Seen.AddRange(vertices);
        }

        /// <summary>Letters in each line, from the top.</summary>
        public int[] Lines => [.. Seen.Chunk(6).GroupBy(static quad => MathF.Round(quad[4].Position.Y / 60)).Select(static line => line.Count())];
    }

    private (TextGraphic Text, Witness Witness) AddText(string text, float width, float size = 40)
    {
        var graphic = Add<TextGraphic>(0, 0, width, 500);
        (graphic.Text, graphic.Size) = (text, size);
        return (graphic, graphic.Object.Add<Witness>());
    }

    [Theory]
    [InlineData("このバトルでは、山札に/「ジョーカータイム」の札が/1枚入っています。", 570)]
    [InlineData("はじまりのデッキを/購入しますか？", 445)]
    [InlineData("相手の/場の1体に/30ダメージ。", 265)]
    [InlineData("攻撃力を/-10する。", 270)]
    [InlineData("敵の/捨て山から/引く", 205)]
    [InlineData("札「夜」/「月」", 165)]
    [InlineData("Moon /castle", 165)]
    [InlineData("Moonca//stlewall", 165)]
    [InlineData("月\n夜の/お城", 125)]
    [InlineData("月 /夜", 30)]
    public void Lines_end_between_phrases(string lines, float width)
    {
        // Takes out both single and double slashes, so the text itself gives no hint of where to
        // break.
        var (text, _) = AddText(lines.Replace("/", "", StringComparison.Ordinal), width);
        Assert.Equal(lines, TextLines.Of(text));
    }

    [Fact]
    public void A_phrase_is_torn_only_where_the_box_has_no_room_for_another_line()
    {
        var (text, _) = AddText("月のダメージを受けます。", 245);
        text.Rect.SizeDelta = new(245, 110);
        // Twelve letters at 40 with six to a line fill exactly two lines, all that a height of 110
        // holds. Breaking between phrases would take three, which the height of 170 below allows.
        Assert.Equal("月のダメージ//を受けます。", TextLines.Of(text));
        text.Rect.SizeDelta = new(245, 170);
        Assert.Equal("月の/ダメージを/受けます。", TextLines.Of(text));

        // Smaller letters keep the phrases in the small box as well.
        (text.Rect.SizeDelta, text.BestFit) = (new(265, 110), true);
        // The first line has seven letters, 280 wide at size 40, so the size has to drop to fit
        // 265.
        Assert.Equal("月のダメージを/受けます。", TextLines.Of(text));
    }

    [Fact]
    public void A_message_stands_in_the_middle_or_begins_at_the_left_as_a_whole()
    {
        var (text, witness) = AddText("月夜\n城", 165);
        text.Align = TextAlign.Paragraph;
        Frames();
        // Both lines fit into 165, so each is centred: widths of 80 and 40 put their left ends 20
        // apart. The line feed makes no quad, so letter 2 is 城.
        Assert.Equal(20, Left(2) - Left(0), 3f);

        // Five letters need 200 and must wrap, and that moves the whole message to the left, the
        // short last line included.
        text.Text = "月夜の城へ\n城";
        Frames();
        Assert.Equal(0, Left(^1) - Left(0), 3f);

        float Left(Index letter) => witness.Seen.Chunk(6).ToList()[letter].Min(static corner => corner.Position.X);
    }

    [Fact]
    public void Tags_are_read_on_demand_colour_letters_and_keep_the_texts_own_fade()
    {
        var (text, witness) = AddText("国<color=#FF0000>国</color><x>", 500);
        Frames();
        // While Tags is off, the markup is drawn as plain letters, one quad for each character.
        Assert.Equal(text.Text.Length, witness.Seen.Count / 6);

        text.Tags = true;
        text.Colour = new(0, 1, 0, 0.5f);
        Frames();
        Assert.Equal(new Colour32(0, 255, 0, 128), witness.Seen[0].Colour);
        // The tag replaces the colour but not the opacity: 0.5 of the text becomes 128 in both
        // letters.
        Assert.Equal(new Colour32(255, 0, 0, 128), witness.Seen[6].Colour);
        // Two letters and the three characters of <x>, which is not a known tag and therefore
        // stays visible.
        Assert.Equal(5, witness.Seen.Count / 6);
    }

    [Fact]
    public void A_text_is_measured_as_it_is_set_and_shrinks_to_fit()
    {
        var (text, witness) = AddText("国国国国国国国国国国", 200);
        Assert.Equal(400, text.Measure().X, 0.1f);
        // Ten letters of 40 are 400 wide in one line; a limit of 200 folds them into two lines of
        // five.
        Assert.Equal(200, text.Measure(200).X, 0.1f);
        Assert.True(text.Measure(200).Y > text.Measure().Y * 2 - 1);

        (text.BestFit, text.Wrap) = (true, false);
        Frames();
        Assert.Equal(10, Assert.Single(witness.Lines));
        // The third vertex from the end is a right-hand corner of the last letter, so it tells
        // where the line ends.
        Assert.InRange(witness.Seen[^3].Position.X, 190, 200);

        // A least size above the text's own size of 40 stops the shrinking but does not enlarge
        // the letters: the line is 400 wide again.
        text.MinSize = 100;
        Frames();
        Assert.InRange(witness.Seen[^3].Position.X, 390, 400);
    }

    [Fact]
    public void A_panel_grows_and_shrinks_with_its_text_between_its_bounds()
    {
        var panel = Add<ImageGraphic>(0, 0, 200, 100);
        var text = Add<TextGraphic>(0, 30, 200, 50, panel);
        (text.Rect.AnchorMin, text.Rect.AnchorMax, text.Rect.AnchoredPosition, text.Rect.SizeDelta) = (new(0, 0), new(1, 1), new(0, -5), new(0, -50));
        (text.Text, text.Size) = ("国", 40);
        var room = panel.Object.Add<HeightByText>();
        (room.Text, room.Least, room.Most) = (text, 120, 300);
        Frames();
        Assert.Equal(120, panel.Rect.Size.Y);

        text.Text = "国国国国国国国国国国国国";
        Frames();
        Assert.Equal(50 + text.Measure(200).Y, panel.Rect.Size.Y, 0.1f);
        Assert.InRange(panel.Rect.Size.Y, 150, 290);

        // This triples the twelve letters to 36, or eight lines of five, which is more than the
        // upper bound of 300 holds.
        text.Text += text.Text + text.Text;
        Frames();
        Assert.Equal(300, panel.Rect.Size.Y, 0.1f);
    }

    [Fact]
    public void Outlines_lie_under_all_letters_and_follow_mesh_effects()
    {
        var (text, _) = AddText("国国", 500);
        text.OutlineWidth = 8;
        text.Object.Add<Lift>();
        Frames();

        var vertices = FrameDrawing.Passes[0].Vertices;
        // Two letters give four quads: first both outlines, vertices 0 to 11, then both faces from
        // 12 on. Drawn in this order, no outline covers a neighbouring letter.
        Assert.Equal(4 * 6, vertices.Length);
        Assert.Equal(new Colour32(Colour.Black), vertices[6].Colour);
        Assert.Equal(Colour32.White, vertices[12].Colour);
        // Lift adds 500 to a box that ends at 500, so the faces show whether the effect was
        // applied, and the next assertion whether the outlines moved with them.
        Assert.InRange(vertices[12].Position.Y, 900, 1000);
        Assert.InRange(vertices[0].Position.Y - vertices[12].Position.Y, 3, 6);
    }

    /// <summary>
    /// Moves the whole mesh by a distance too large to be mistaken for layout.
    /// </summary>
    private sealed class Lift : MeshEffect
    {
        public override void ModifyVertices(List<UiVertex> vertices)
        {
            for (var i = 0; i < vertices.Count; i++)
            {
                vertices[i] = vertices[i] with { Position = vertices[i].Position + new Vector3(0, 500, 0) };
            }
        }
    }

    [Fact]
    public void Letters_are_painted_at_the_size_at_which_they_come_to_rest()
    {
        var (text, witness) = AddText("国", 500);
        Frames();
        var width = UvWidth();

        text.Rect.LocalScale = new(2);
        Frames(2);
        // Two frames after the change the old picture is still in use; only when the scale has
        // held for a few more is the letter painted at twice the width.
        Assert.Equal(width, UvWidth());
        Frames(3);
        Assert.Equal(2, UvWidth() / width, 0.2f);

        // Small letters that begin to grow do not wait.
        text.Rect.LocalScale = new(0.2f);
        Frames(5);
        text.Rect.LocalScale = new(0.5f);
        Frames(2);
        Assert.Equal(width, UvWidth());

        // The width of the first letter's picture in its texture, which grows with the size at
        // which it was painted.
        float UvWidth() => witness.Seen[1].Uv.X - witness.Seen[0].Uv.X;
    }

    [Fact]
    public void A_hidden_text_keeps_no_full_page_and_comes_back_on_the_present_one()
    {
        var (text, _) = AddText("国", 500);
        var (filler, _) = AddText("国", 500, size: 240);
        Frames();
        var first = text.MainTexture;
        text.Object.SetActive(false);
        text.Object.SetActive(true);
        // Hiding and showing again with no frame between must not cost the text its page.
        Assert.Same(first, text.MainTexture);
        text.Object.SetActive(false);
        // Each new letter of size 240 takes more room, and the loop ends when the filler lands on
        // another page, meaning that the first is full.
        for (var letter = '一'; filler.MainTexture == first; letter++)
        {
            filler.Text = letter.ToString();
            Frames();
        }

        Assert.NotSame(first, text.MainTexture);
        text.Object.SetActive(true);
        Frames();
        Assert.Same(filler.MainTexture, text.MainTexture);
        Assert.Equal(2 * 6, FrameDrawing.Passes[0].Vertices.Length);
    }

    [Fact]
    public void Neither_a_text_that_stays_nor_a_hidden_canvas_keeps_a_full_page()
    {
        var (text, _) = AddText("国", 500);
        var (filler, _) = AddText("国", 500, size: 240);
        // The text rests for 40 frames and is not touched again, so its later move to the new page
        // cannot come from a change of its own.
        Frames(40);
        var first = text.MainTexture;
        for (var letter = '一'; filler.MainTexture == first; letter++)
        {
            filler.Text = letter.ToString();
            Frames();
        }

        Frames();
        Assert.Same(filler.MainTexture, text.MainTexture);

        var (canvas, pass) = (UiCanvases.Roots[0], FrameDrawing.Passes[0]);
        canvas.Object.SetActive(false);
        Frames();
        // The pass object is kept from before, so this shows that the same pass is emptied and
        // later filled again.
        Assert.Equal(0, pass.Commands.Length);
        canvas.Object.SetActive(true);
        Frames();
        Assert.Equal(2 * 6, pass.Vertices.Length);
    }

    [Fact]
    public void Any_character_shows_something()
    {
        // Two surrogate pairs, one ordinary character and a lone half of a pair: each makes one
        // quad, the broken half as well.
        var (_, witness) = AddText("𠮷髙\ud83d\ude00\ud83d", 500);
        Frames();
        Assert.Equal(4, witness.Seen.Count / 6);
    }
}
