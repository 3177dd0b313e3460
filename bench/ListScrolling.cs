/*
 * Measures whether a grid of 100,000 items costs more to scroll than one of 100. Each Glide resets
 * the engine, builds canvas, window and list anew, sets the grid moving from its middle and steps
 * the frame loop by hand. Run compares the best times of six turns, but takes bytes and cells from
 * the last long glide alone.
 */
using Quorvel.Engine;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;

namespace Quorvel.Bench;

/// <summary>A grid that glides up and down: its length must not cost anything.</summary>
internal static class ListScrolling
{
    private const float FrameSeconds = 1f / 30;
    /// <summary>
    /// At 30 frames a second this is 100 units a frame.
    /// </summary>
    private const float Speed = 3000;
    /// <summary>
    /// The grid turns once it is more than half of this from the middle. The short list just has
    /// the room: 25 lines of 240 less a window of 1680 leave 4320, so 2160 to each side.
    /// </summary>
    private const float Way = 4000;

    public static void Run()
    {
        // Taking turns, so that a busy machine slows both alike.
        var turns = Enumerable.Range(0, 6).Select(static _ => (Few: Glide(100), Many: Glide(100_000))).ToList();
        var (few, many) = (turns.Min(static turn => turn.Few.Seconds), turns.Min(static turn => turn.Many.Seconds));
        var (_, bytes, cells) = turns[^1].Many;
        Console.WriteLine($"list-scrolling: {many / few:0.00} (goal: at most 1.2), 100,000 items against 100");
        Console.WriteLine($"list-memory: {bytes} bytes a frame (goal: 0)");
        Console.WriteLine($"list-cells: {cells} made (goal: at most {Cells.InWindow})");
    }

    private static (double Seconds, long Bytes, int Cells) Glide(int items)
    {
        EngineState.Reset();
        Scenes.AddEmpty("bench");
        var canvas = new SceneObject("Canvas", rect: true);
        canvas.Add<UiCanvas>();
        var window = new SceneObject("List", rect: true);
        window.Transform.SetParent(canvas.Transform, false);
        window.UseRect().SizeDelta = new(1080, Cells.Rows * Cells.Size);
        var list = new Cells(window);
        list.SetList([.. Enumerable.Range(0, items)]);
        var scroll = window.Get<ScrollRect>()!;
        scroll.DecelerationRate = 1;
        list.SetScrollPosition(0.5f, false);
        scroll.Velocity = new(0, Speed);
        // Read after the jump to the middle, since every turn is reckoned from here.
        var middle = scroll.Content!.AnchoredPosition.Y;
        // These frames go unmeasured, so that the cells are made and the code has run before the
        // figures are taken.
        for (var i = 0; i < 300; i++)
        {
            Frame();
        }

        // The worst of a hundred samples counts, so a single frame that allocates shows up.
        var bytes = Enumerable.Range(0, 100).Max(_ => Measure.Bytes(Frame));
        // The tuple is filled from left to right, so the count of cells includes those made during
        // the timed frames.
        return (Measure.Seconds(100, Frame), bytes, list.Made);

        void Frame()
        {
            FrameLoop.Step(FrameSeconds);
            // The same way up and down in both lists, so that only their length differs.
            var way = scroll.Content.AnchoredPosition.Y - middle;
            if (Math.Abs(way) > Way / 2)
            {
                scroll.Velocity = new(0, way > 0 ? -Speed : Speed);
            }
        }
    }

    private sealed class Cells(SceneObject obj) : GridListView<int>(obj)
    {
        public const int Size = 240;
        public const int Rows = 7;

        /// <summary>Seven lines fit the window, and one more may show in part.</summary>
        public const int InWindow = (Rows + 1) * 4;

        public int Made { get; private set; }

        public override View GetView(int position, View? convertView, ViewGroup parent)
        {
            // A new cell is made only when the list offers none to use again, so Made shows how
            // well cells are reused.
            if (convertView is null)
            {
                var cell = new ImageView();
                cell.SetWidth(Size);
                cell.SetHeight(Size);
                Made++;
                convertView = cell;
            }

            convertView.SetAlpha(position % 2 == 0 ? 1 : 0.5f);
            return convertView;
        }
    }
}
