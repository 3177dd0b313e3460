/*
 * Runs a minimal home-style screen without a server and checks the shared shell around it. Values
 * set through HomeUI must reach the header texts, and touches must create short-lived sparks in
 * the resident scene. Deck is the screen the host opens; it supplies only a title and a tab, and
 * its base class Screen leaves out the status request.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Tests.Framework;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Home;

/// <summary>The header, footer and touch sparks that all home-style screens share.</summary>
public sealed class HomeSceneBaseTests : IDisposable
{
    private readonly HeadlessHost _host = Stage.HostAt<Deck>("Deck");

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_header_shows_what_the_player_owns_and_how_long_stamina_takes()
    {
        MasterData.LoadTitle(static () => { });
        HomeUI.SetGold(1_234_567_890);
        HomeUI.SetCrystal(12_345);
        // The last value is in seconds: 34 h, 43 min and 20 s are 122,400 + 2,580 + 20 = 125,000.
        // The header first shows a shorter time of 200 s, and a click on the gauge switches to the
        // whole.
        HomeUI.SetStamina(60, 120, 125_000);
        _host.Advance(0.1f);
        Assert.Equal(("999,999,999+", "12,345", "60/120"), (_host.Text("TxtGold"), _host.Text("TxtCrystal"), _host.Text("TxtStamina")));
        Assert.Equal(" 3:20", _host.Text("TxtStamina_Time"));
        _host.Click("StaminaGauge");
        Assert.Equal("34:43:20", _host.Text("TxtStamina_Time"));

        // With stamina full there is nothing to wait for, so the time disappears.
        HomeUI.SetStamina(120, 120, 0);
        _host.Advance(0.1f);
        Assert.False(_host.Sees("34:43:20"));
    }

    [Fact]
    public void Touches_sparkle_as_long_as_the_shell_is_there()
    {
        var sparks = Scenes.Find(SceneBase.RESIDENT_SCENE_NAME)!.FindRoot("TapEffect")!.Transform;
        PointerDispatcher.Down(0, new(300, 400));
        // Press and release come before the same frame, and still one spark must appear.
        PointerDispatcher.Up(0, new(300, 400));
        _host.Advance(0.1f);
        Assert.Single(sparks.Children);
        // After about 0.9 s in all the spark has removed itself.
        _host.Advance(0.8f);
        Assert.Empty(sparks.Children);

        HomeUI.Show(false);
        _host.Click(new Vector2(300, 400));
        Assert.Empty(sparks.Children);
    }

    private abstract class Screen(string title, int tab) : HomeSceneBase
    {
        protected override void onResume()
        {
            base.onResume();
            SetTitle(title);
            SetCurrentTabButton(tab);
        }

        protected override void RefreshPlayerStatus()
        {
            // There is no server to ask.
        }
    }

    /// <summary>
    /// Has no parameters because HostAt creates the screen through a new() constraint.
    /// </summary>
    private sealed class Deck() : Screen("デッキ編成", HomeUI.TAB_DECK);
}
