/*
 * Checks that ListView and GridListView make, reuse and place rows only for the visible part of
 * their items. Window builds the scroll area, and Rows and Cells are small adapters over it. In
 * Rows an item is simply the height of its row, so a list of numbers describes the whole layout.
 * Rows records each row it makes and tells which positions have one, and the tests scroll, drag or
 * change the items and look at both.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

public sealed class ListTests : IDisposable
{
    private readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_list_has_rows_only_for_what_its_window_shows()
    {
        var list = new Rows(Window(400));
        list.SetList([.. Enumerable.Repeat(100, 100)]);
        _stage.Step();
        // Each row takes 110, its height of 100 and a gap of 10. Rows 0 to 3 start at 0, 110, 220
        // and 330, within the window of 400.
        Assert.Equal(11000, list.Length);
        Assert.Equal([0, 1, 2, 3], list.Shown);

        for (var i = 0; i <= 1000; i++)
        {
            list.SetScrollPosition(i / 1000f, false);
            _stage.Step();
        }

        Assert.Equal([96, 97, 98, 99], list.Shown);
        // A window of 400 can touch at most five rows at a time, so scrolling through all hundred
        // in small steps must get by with five.
        Assert.Equal(5, list.Made.Count);
    }

    [Fact]
    public void A_list_that_was_shortened_unannounced_can_still_be_scrolled()
    {
        var (list, items) = (new Rows(Window(400)), Enumerable.Repeat(100, 100).ToList());
        list.SetList(items);
        // The list holds this same collection, which now shrinks without NortifyDataSetChanged.
        // Ten rows are 1100 long, so the end is at 700, inside row 6.
        items.RemoveRange(10, 90);
        list.SetScrollPosition(1, false);
        _stage.Step();
        Assert.Equal([6, 7, 8, 9], list.Shown);
    }

    [Fact]
    public void A_glide_in_a_short_list_does_not_move_a_later_long_one()
    {
        var list = new Rows(Window(400));
        list.SetList([100]);
        // Starts a smooth scroll that has nowhere to go, as one row fits the window. It must not
        // carry on in the long list set afterwards.
        list.SetScrollPosition(1, true);
        _stage.Step();
        list.SetList([.. Enumerable.Repeat(100, 100)]);
        _stage.Step(30);
        Assert.Contains(0, list.Shown);
    }

    [Fact]
    public void Items_are_clicked_by_their_place_in_the_list()
    {
        var list = new Rows(Window(400));
        var clicked = new List<int>();
        list.SetOnItemClickListener((_, _, position) => clicked.Add(position));
        list.SetList([.. Enumerable.Repeat(100, 100)]);
        list.SetScrollItemPosition(20, false);
        _stage.Step();
        // The window's middle is at 960 and its top at 1160. Item 20 starts at the top, so 275
        // below it is 2200 + 275 = 2475 in the list, which is inside item 22 (2420 to 2530).
        _stage.Click(new(540, 960 + 200 - 275));
        Assert.Equal([22], clicked);
    }

    [Theory]
    [InlineData(LinearLayoutManager.VERTICAL, 5 * 110)]
    [InlineData(LinearLayoutManager.HORIZONTAL, 5 * 900)]
    [InlineData(2, 0)]
    public void The_way_to_an_item_is_measured_along_the_orientation(int orientation, float way)
    {
        var list = new Rows(Window(400));
        list.SetList([.. Enumerable.Repeat(100, 100)]);
        list.SetOrientation(orientation);
        list.SetScrollItemPosition(5, false);
        // A scroll position is a share of the length that can be scrolled, which is the content
        // less the window. In the vertical case this is 550 / 10600, about 0.052.
        Assert.Equal(way / (list.Length - 400), list.GetScrollPosition(), 0.001f);
    }

    [Fact]
    public void Mixed_rows_can_be_flicked_from_end_to_end()
    {
        var list = new Rows(Window(400));
        // Every third row is 60 high and the others 220, so rows of both kinds are recycled side
        // by side.
        list.SetList([.. Enumerable.Range(0, 60).Select(static i => i % 3 == 0 ? 60 : 220)]);
        _stage.Step();
        for (var flicks = 0; flicks < 60 && !list.Shown.Contains(59); flicks++)
        {
            _stage.Drag(new(540, 800), new(540, 1100), 3);
            _stage.Step(20);
            // A row reused for an item of the other height would keep its old Kind and be caught
            // here.
            Assert.All(list.Made, static row => Assert.Equal(row.Kind, row.Shows % 3 == 0 ? 60 : 220));
        }

        Assert.Contains(59, list.Shown);
        for (var flicks = 0; flicks < 60 && !list.Shown.Contains(0); flicks++)
        {
            _stage.Drag(new(540, 1100), new(540, 800), 3);
            _stage.Step(20);
        }

        Assert.Contains(0, list.Shown);
        Assert.InRange(list.Made.Count, 4, 9);
    }

    [Fact]
    public void A_jump_to_the_end_of_unseen_rows_arrives_there()
    {
        var list = new Rows(Window(400));
        // The first row is 60 high and the forty after it 300, so a length judged by the first
        // would be far too short. The jump still has to end at the very last row.
        list.SetList([60, .. Enumerable.Repeat(300, 40)]);
        list.SetScrollPosition(1, false);
        _stage.Step(2);
        Assert.Equal([39, 40], list.Shown);
        Assert.Equal(1, list.GetScrollPosition(), 0.001f);
    }

    [Fact]
    public void A_shorter_list_moves_the_window_back()
    {
        var list = new Rows(Window(400));
        var items = Enumerable.Repeat(100, 100).ToList();
        list.SetList(items);
        list.SetScrollPosition(1, false);
        items.RemoveRange(10, 90);
        list.NortifyDataSetChanged();
        _stage.Step();
        Assert.Equal([6, 7, 8, 9], list.Shown);
        // Two rows are 220 long and fit the window, so the list goes back to its start.
        items.RemoveRange(2, 8);
        list.NortifyDataSetChanged();
        _stage.Step();
        Assert.Equal([0, 1], list.Shown);
        items.Clear();
        list.NortifyDataSetChanged();
        // No frame is stepped here: an emptied list has to drop its rows during the call.
        Assert.Empty(list.Shown);
    }

    [Fact]
    public void A_grid_is_centred_in_its_window()
    {
        var grid = new Cells(Window(400));
        grid.SetColumnNum(5);
        grid.SetList([.. Enumerable.Range(0, 12)]);
        _stage.Step();
        // Twelve items in five columns need three rows, and each cell takes 110 both ways.
        Assert.Equal((550, 330), (grid.GetContentView()!.GetWidth(), grid.GetContentView()!.GetHeight()));
        var first = grid.GetView(0)!.GetGlobalPosition();
        // The content is 550 wide around 540, so the first cell's middle is 275 - 55 = 220 left of
        // it, and 55 below the window's top at 1160.
        Assert.Equal(new Vector2(540 - 220, 960 + 200 - 55), new(first.X, first.Y));
        Assert.Equal(first.Y - 110, grid.GetView(5)!.GetGlobalPosition().Y);
    }

    private SceneObject Window(float height)
    {
        var window = _stage.Add("List", 1000, height);
        window.Add<ScrollRect>();
        var viewport = new SceneObject("Viewport", rect: true);
        viewport.Add<RectClip>();
        viewport.Transform.SetParent(window.Transform, false);
        viewport.UseRect().Stretch();
        return window;
    }

    private sealed class Row : View
    {
        public Row(int height) : base(new SceneObject("Row", rect: true))
        {
            content.Add<ImageGraphic>();
            SetWidth(900);
            SetHeight(height);
            Kind = height;
        }

        public int Kind { get; }

        public int Shows { get; set; }
    }

    private sealed class Rows(SceneObject obj) : ListView<int>(obj)
    {
        public List<Row> Made { get; } = [];

        public float Length => GetContentView()!.GetHeight();

        /// <summary>
        /// Evaluated anew at each reading. The GetView with one argument gives null for a position
        /// that has no row at the moment.
        /// </summary>
        public IEnumerable<int> Shown => Enumerable.Range(0, ItemCount()).Where(position => GetView(position) is not null);

        /// <summary>
        /// The height serves as the type, so a row is only offered again for an item of the same
        /// height.
        /// </summary>
        public override int GetItemType(int position) => GetItem(position);

        public override View GetView(int position, View? convertView, ViewGroup parent)
        {
            // Only a row made here enters Made. A reused one keeps its height and just gets a new
            // position, which is right as long as GetItemType separates the heights.
            if (convertView is not Row row)
            {
                row = new Row(GetItem(position));
                Made.Add(row);
            }

            row.Shows = position;
            return row;
        }
    }

    private sealed class Cells(SceneObject obj) : GridListView<int>(obj)
    {
        public override View GetView(int position, View? convertView, ViewGroup parent) =>
            convertView ?? new View(new SceneObject("Cell", rect: true));
    }
}
