/*
 * Checks the sizes and places that LinearLayout and GridLayout work out for their children. Fill
 * adds plain views of given sizes and PlacesOf reads back their positions, in the order of the
 * children. Positions are those of a child's middle, measured from the middle of the container
 * with y pointing up.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

public sealed class LayoutTests : IDisposable
{
    private readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_row_wraps_its_children_and_centres_them()
    {
        var row = new LinearLayout();
        row.SetHorizontalMargin(40);
        Fill(row, (100, 10), (50, 20), (100, 10));
        // 100 + 50 + 100 and two gaps of 40 make 330. The left edge is at -165, so the first
        // child's middle is at -115.
        Assert.Equal(330, row.GetWidth());
        Assert.Equal([-115, 0, 115], PlacesOf(row).Select(static place => place.X));

        row.RemoveView(row.GetChildAt(1));
        // The row closes up by itself after the removal: it is 240 wide now, which puts the
        // middles at -70 and 70.
        Assert.Equal([-70, 70], PlacesOf(row).Select(static place => place.X));
    }

    [Fact]
    public void A_column_has_no_gaps_and_keeps_the_place_of_hidden_children()
    {
        var column = new LinearLayout();
        column.SetOrientation(LinearLayout.VERTICAL);
        column.SetHorizontalMargin(40);
        Fill(column, (10, 60), (10, 40));
        column.GetChildAt(0).SetVisible(false);
        column.RefreshLayout();
        // The height is 60 + 40, as the horizontal margin does not count in a column and the
        // hidden child does. From the top at 50 the middles are at 20 and -30.
        Assert.Equal(new Vector2(10, 100), column.Measure());
        Assert.Equal([20, -30], PlacesOf(column).Select(static place => place.Y));
    }

    [Fact]
    public void A_grid_fills_row_by_row()
    {
        var grid = new GridLayout();
        grid.SetColumnNum(4);
        grid.SetGridMargin(10);
        Fill(grid, [.. Enumerable.Repeat((100, 150), 6)]);
        // Four columns with three gaps give 430, two rows with one gap 310. The sixth child is
        // second in the second row: one step of 110 right and one of 160 down from the first.
        Assert.Equal((430, 310), (grid.Measure().Width, grid.Measure().Height));
        Assert.Equal(new Vector2(-165, 80), PlacesOf(grid)[0]);
        Assert.Equal(new Vector2(-55, -80), PlacesOf(grid)[5]);
    }

    [Fact]
    public void A_container_can_take_its_parents_size()
    {
        var parent = new View(_stage.Add("Parent", 500, 300));
        var grid = new GridLayout { width = ViewGroup.MATCH_PARENT, height = 70 };
        parent.AddView(grid);
        grid.SetHeight(70);
        Fill(grid, (100, 50));
        // The width comes from the parent and the height is the fixed 70, not the 100 and 50 of
        // the child.
        Assert.Equal((500, 70), (grid.GetWidth(), grid.GetHeight()));
    }

    private static void Fill(ViewGroup group, params (int Width, int Height)[] sizes)
    {
        foreach (var (width, height) in sizes)
        {
            var child = new View(new SceneObject("Child", rect: true));
            child.SetWidth(width);
            child.SetHeight(height);
            group.AddView(child);
        }
    }

    private static Vector2[] PlacesOf(ViewGroup group) =>
        [.. Enumerable.Range(0, group.GetChildCount()).Select(i => group.GetChildAt(i).GetPosition())];
}
