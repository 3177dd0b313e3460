/*
 * Measures the card list screen twice: how long a change of filter tab takes until the new list is
 * drawn, and how fast a long list scrolls beside a bare loop. The screen is opened and its grid,
 * cards and tabs are looked up before the stage is made, because the stage copies the triangles of
 * the present scene for its bare loop.
 */
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;
using Quorvel.Support;

namespace Quorvel.Bench;

/// <summary>The real card list of a player who owns every card, at 1080 × 1920.</summary>
internal static class CardCollection
{
    private const int Tiles = 2000;
    private const float FlickSpeed = 5000;

    private static readonly string[] Tabs = ["Btn_CardPic", "Btn_CardMagic", "Btn_CardSummon", "Btn_ALL"];

    public static void Run()
    {
        var host = PlayerHost.At(CardListIntents.Scene, Career.Everything);
        host.Tap("Btn_ChangeInfo");
        host.Advance(1);
        var window = ScreenObjects.Find("Scroll View")[0];
        var grid = (SynthesisItemListView)window.Get<ViewComponent>()!.GetView()!;
        var cards = Enumerable.Range(0, grid.ItemCount()).Select(grid.GetCard).ToList();
        var tabs = Tabs.Select(static name => ScreenObjects.Find(name)[0].Transform.FindBelow("Off")!.Get<ButtonControl>()!).ToList();

        using var stage = new DrawingStage();
        using (host)
        {
            stage.DrawFrame(waitsForPictures: true);
            // The first change is timed alone, while its pictures are new. The counter starts at
            // 1, so the rounds after it begin with another tab.
            var (turn, first) = (1, Measure.Time(() => Change(0)));
            var (changing, resting) = Measure.Rivals(() => Change(turn++), () => stage.DrawFrame(waitsForPictures: true), rounds: 60);
            Console.WriteLine($"cards-filter: {changing / resting:0.00} frames at rest until the new list shows (goal: at most 3), "
                + $"{first / resting:0.00} when its pictures are new; a frame takes {resting * 1000:0.0} ms");

            // Cards repeat to fill the list: with 300 of them, tile 300 shows card 0 again. The
            // grid must hold at least one card.
            grid.SetList(Enumerable.Range(0, Tiles).Select(index => cards[index % cards.Count]).ToList());
            var (flicked, bare) = Measure.Rivals(Flick, stage.DrawBare, rounds: 300);
            Console.WriteLine($"cards-flick: {bare / flicked:0.00} of a bare loop's frame rate with {Tiles} tiles (goal: at least 0.8), {flicked * 1000:0.0} ms");
        }

        void Change(int turn)
        {
            tabs[turn % tabs.Count].Clicked!();
            stage.DrawFrame(waitsForPictures: true);
        }

        void Flick()
        {
            // The speed is set anew before each frame, so the list does not slow down during the
            // measurement.
            window.Get<ScrollRect>()!.Velocity = new(0, FlickSpeed);
            stage.DrawFrame(waitsForPictures: false);
        }
    }
}
