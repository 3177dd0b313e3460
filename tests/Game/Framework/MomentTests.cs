/*
 * Damages a sound dialog in several ways and expects PlayerHost.Moment to complain about each,
 * then lets RandomTapper run into a screen that leads nowhere. Both tests pass only if the helper
 * fails, and with a message that names the cause.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Profile;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Framework;

/// <summary>The means with which all screens are tried have to notice what they promise to.</summary>
public sealed class MomentTests
{
    [Fact]
    public void A_moment_fails_on_what_a_player_would_call_broken()
    {
        using var host = new PlayerHost();
        (string Flaw, Action<View> Break)[] cases =
        [
            ("needs", static board => board.Need<TextView>("TxtTitle").SetText(new string('長', 200))),
            ("no letter", static board => board.Need<TextView>("TxtTitle").SetText("\U00013000")),
            ("white box", static board => board.AddView(new ImageView())),
            ("outside", static board => board.Need<View>("BtnPositive").SetPosition(900, 0)),
            ("lies over it", static board => board.Need<View>("BtnPositive").SetPosition(board.Need<View>("BtnNegative").GetPosition())),
        ];
        foreach (var (flaw, damage) in cases)
        {
            var board = DialogController.CreateDialog<ConfirmBoard>();
            board.Show("確認", "よろしいですか？", static () => { }, static () => { });
            host.Settle();
            // The unharmed board must pass first, so the later complaint can only come from the
            // damage.
            host.Moment("confirm");
            damage(board);
            host.Advance(0.1f);
            // Without an exception the message is null and the check fails too.
            Assert.Contains(flaw, Record.Exception(() => host.Moment("confirm"))?.Message);
            board.Close();
            host.Settle();
        }
    }

    [Fact]
    public void The_tapper_finds_a_dead_end_and_tells_how_it_got_there()
    {
        using var host = new PlayerHost(Career.Everything);
        Assert.True(UserCardData.GetCount() > 200);
        Stage.AddScreen<Frozen>(nameof(Frozen));
        host.Open(nameof(Frozen));
        var fault = Assert.Throws<InvalidOperationException>(() => new RandomTapper(host, 7).Run(200));
        // (?s) lets the dots run across line breaks, as the message has several lines.
        Assert.Matches("(?s)Seed 7.*dead end.*Last steps:\n  Frozen: ", fault.Message);
    }

    /// <summary>
    /// Adds no content of its own, so the tapper finds nothing that leads on.
    /// </summary>
    private sealed class Frozen : SceneBase;
}
