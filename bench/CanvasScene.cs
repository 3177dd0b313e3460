/*
 * Builds a synthetic canvas of fixed size as a load for drawing benchmarks. The constructor sets
 * the display, opens an empty scene, lays out a grid of panels with pictures and glyphs, and pads
 * the tree with empty groups. Texts and Images keep the graphics in order of creation, so that a
 * benchmark can change them later.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Bench;

/// <summary>A canvas of 2,000 objects: 1,000 pictures, 500 glyphs, 20 clips, 5 masks and groups that hold them.</summary>
internal sealed class CanvasScene
{
    private const int Columns = 5;
    private const int Panels = 25;
    private const int Masks = 5;
    private const int Pictures = 1000 / Panels;
    private const int Glyphs = 500 / Panels;

    /// <summary>
    /// 1080 / 5 by 1920 × 5 / 25 makes 216 × 384, so five rows of five panels fill the screen.
    /// </summary>
    private static readonly Vector2 Panel = new(1080f / Columns, 1920f * Columns / Panels);

    private readonly Texture _atlas = MakeAtlas();

    public CanvasScene()
    {
        Display.Resize(1080, 1920, 400);
        Scenes.AddEmpty("bench");
        var canvas = new SceneObject("Canvas", rect: true);
        canvas.Add<UiCanvas>();
        for (var i = 0; i < Panels; i++)
        {
            AddPanel(canvas, i);
        }

        // The canvas, 25 panels, 1,000 pictures and 500 texts come to 1,526, which leaves 474
        // groups if no component adds objects of its own.
        while (Count(canvas.Transform) < 2000)
        {
            Add(canvas, "Group", default, Panel);
        }
    }

    public List<TextGraphic> Texts { get; } = [];

    public List<ImageGraphic> Images { get; } = [];

    private static int Count(Transform item) => 1 + item.Children.Sum(Count);

    private static SceneObject Add(SceneObject parent, string name, Vector2 place, Vector2 size)
    {
        var item = new SceneObject(name, rect: true);
        item.Transform.SetParent(parent.Transform, false);
        var rect = item.UseRect();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Vector2.Zero, Vector2.Zero, Vector2.Zero);
        (rect.AnchoredPosition, rect.SizeDelta) = (place, size);
        return item;
    }

    /// <summary>An atlas of 8 × 8 soft discs.</summary>
    public static Texture MakeAtlas()
    {
        const int size = 1024;
        var pixels = new byte[size * size * 4];
        for (var i = 0; i < size * size; i++)
        {
            // The offset from the centre of the 128-pixel cell that holds the pixel; column 192
            // lies in the second cell and gives 0.
            var point = new Vector2((i % size % 128) - 64, (i / size % 128) - 64);
            // Full up to a radius of 59 and gone at 60; a distance of 59.5 gives 0.5, which
            // softens the edge.
            var alpha = Math.Clamp(60 - point.Length(), 0, 1);
            // Colours are stored multiplied by alpha, as the blending with a source factor of one
            // expects. Red grows from 0 to 255 across the atlas and green along its rows.
            pixels[i * 4] = (byte)(alpha * (i % size / 4));
            pixels[(i * 4) + 1] = (byte)(alpha * (i / size / 4));
            pixels[(i * 4) + 2] = (byte)(alpha * 160);
            pixels[(i * 4) + 3] = (byte)(alpha * 255);
        }

        return new("atlas", size, size, pixels);
    }

    private void AddPanel(SceneObject canvas, int index)
    {
        // Index 7 is column 2 of row 1, so the panel starts at (432, 384).
        var panel = Add(canvas, "Panel", new Vector2(index % Columns, index / Columns) * Panel, Panel);
        if (index < Masks)
        {
            panel.Add<ImageGraphic>().Sprite = new("shape", _atlas, new(0, 0, 128, 128));
            panel.Add<ImageMask>();
        }
        else
        {
            panel.Add<RectClip>();
        }

        for (var i = 0; i < Pictures; i++)
        {
            // Eight columns 27 apart hold pictures 60 wide, so neighbours overlap and the last
            // column, from 189 to 249, reaches past the panel's 216 and gives the clips work.
            var place = new Vector2(i % 8 * 27, i / 8 * 70);
            var image = Add(panel, "Image", place, new(60, 90)).Add<ImageGraphic>();
            image.Sprite = new("disc", _atlas, new(i % 8 * 128, i / 8 * 128, 128, 128));
            Images.Add(image);
        }

        for (var i = 0; i < Glyphs; i++)
        {
            // The text has 13 characters and the index wraps round: panel 2 with glyph 3 takes the
            // character at 5.
            var text = Add(panel, "Text", new(i % 5 * 42, i / 5 * 90), new(42, 50)).Add<TextGraphic>();
            (text.Size, text.Text) = (36, "吾輩は猫である名前まだ無い"[(index + i) % 13].ToString());
            Texts.Add(text);
        }
    }
}
