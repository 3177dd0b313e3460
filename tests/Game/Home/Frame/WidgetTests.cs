/*
 * Exercises the tips panel and the button badge on an otherwise empty screen. Both tests add their
 * view to the current scene of a shared host, which is made anew for each test and disposed after
 * it. The tips are driven by advancing the host's time, while the badges are measured right after
 * they are set.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Tests.Framework;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Home;

/// <summary>Small views that several screens use.</summary>
public sealed class WidgetTests : IDisposable
{
    private readonly HeadlessHost _host = Stage.EmptyHost();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Tips_follow_one_another_until_the_panel_closes()
    {
        MasterData.LoadTitle(static () => { });
        // The empty screen does not scale what it shows.
        _host.Resize(1080, 1920);
        var tips = new TipsView();
        SceneBase.GetCurrent()!.AddView(tips);
        tips.Show();
        _host.Advance(0.5f);
        _host.Moment("tips");
        var seen = new List<string>();
        for (var i = 0; i < 12; i++)
        {
            seen.Add(_host.Text("Text_TipsTitle"));
            _host.Advance(DefineData.GetInt("TIPS_CHANGE_MILLISECOND") / 1000f);
        }

        // Twelve titles, read one change interval apart, give eleven neighbouring pairs, and no
        // pair may repeat a title.
        Assert.All(seen.Zip(seen.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
        var forBeginners = Enumerable.Range(0, TipsData.Count()).Select(TipsData.GetAt).Where(static tip => tip is { show: not 0, level: 0 });
        Assert.Empty(seen.Except(forBeginners.Select(static tip => tip.title)));

        // The panel is shown again with a blank title after closing. If its timer still ran, a new
        // tip would overwrite the blank within the 20 seconds.
        tips.Close();
        tips.SetVisible(true);
        tips.SetTitle("");
        _host.Advance(20);
        Assert.Equal("", _host.Text("Text_TipsTitle"));
    }

    [Fact]
    public void A_badge_sits_at_the_edge_of_its_button()
    {
        var button = new View(new Engine.SceneObject("Button", rect: true));
        SceneBase.GetCurrent()!.AddView(button);
        button.GetTransform().SizeDelta = new(300, 200);
        // For the button of 300 by 200, DEFAULT gives 150 - 96 / 4 = 126 and 100 - 44 / 4 = 89,
        // and LEFTTOP mirrors that to -126 and 89.
        var (width, height) = (96f, 44f);
        (NewBadge.SET Mode, float X, float Y)[] places =
        [
            (NewBadge.SET.DEFAULT, 150 - (width / 4), 100 - (height / 4)),
            (NewBadge.SET.CENTERTOP, 0, 50),
            (NewBadge.SET.RIGHTCENTER, 150 - (width / 4), height / 2),
            (NewBadge.SET.LEFTTOP, (width / 4) - 150, 100 - (height / 4)),
        ];
        Assert.All(places, place =>
        {
            var badge = NewBadge.SetBadge(button, place.Mode)!;
            Assert.Equal((place.X, place.Y), (badge.GetPosX(), badge.GetPosY()));
            NewBadge.RemoveBadge(badge);
        });
        Assert.Equal(0, button.GetChildCount());
    }
}
