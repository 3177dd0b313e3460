/*
 * Defines a scene that shows one copy of each card id in a scrolling grid, with a large card view
 * that can be switched on. Open registers the scene's factory under the class name and then starts
 * it by that name. onLoad loads the master data, and onCreate reads the ids from the card table
 * and builds the views. Cards is empty, and Scroll and the large view are null, until onCreate has
 * run, so ShowLarge must not be called earlier.
 */
using System.Text.Json;
using Quorvel.Engine;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Bench;

/// <summary>A screen with every card of the game in the grid of the collection.</summary>
internal sealed class CardGrid : SceneBase
{
    private CardView _large = null!;

    public List<UserCardData> Cards { get; } = [];

    public ScrollRect Scroll { get; private set; } = null!;

    public static void Open()
    {
        Scenes.Register(nameof(CardGrid), static () =>
        {
            var (canvas, script) = (new SceneObject("Canvas", rect: true), new SceneObject("script"));
            canvas.Add<UiCanvas>();
            canvas.Add<CustomCanvasScaler>();
            script.Add<CardGrid>();
            return [canvas, script];
        });
        StartNewScene(nameof(CardGrid));
    }

    /// <summary>Shows a card as wide as the screen; null takes it away.</summary>
    public void ShowLarge(Card? card)
    {
        _large.SetVisible(card is not null);
        if (card is not null)
        {
            _large.SetCard(card);
        }
    }

    /// <summary>
    /// Only the first callback completes the loading; what reaches the second is just printed.
    /// </summary>
    protected override void onLoad(Action onComplete) => MasterData.Load(() => onComplete(), Console.WriteLine);

    protected override void onCreate()
    {
        using var table = JsonDocument.Parse(AssetManager.LoadMasterData("card.json")!);
        // An id that stands in several rows of the table yields one card.
        var ids = table.RootElement.EnumerateArray().Select(static row => row.GetProperty("id").GetInt32()).Distinct();
        Cards.AddRange(ids.Select(static id => new UserCardData(id, 3, 1, 0, 0, false, false, 0)));

        var ground = new SceneObject("Ground", rect: true);
        ground.Add<ImageGraphic>().Sprite = AssetManager.Load<Sprite>("art/scenes/land-sky");
        SetContentView(new View(ground));
        ground.UseRect().Stretch();

        var window = new SceneObject("List", rect: true);
        window.UseRect().SizeDelta = new(1080, 1500);
        window.Add<RectClip>();
        var grid = new SynthesisItemListView(window);
        AddView(grid);
        grid.ShowItemHeaders(true);
        grid.SetList(Cards);
        // Looked up only after the grid has been built on the window, since nothing here adds a
        // ScrollRect itself.
        Scroll = window.Get<ScrollRect>()!;

        AddView(_large = new());
        // Scales by the view's own width: a view 360 wide is scaled by 3 to fill 1080.
        _large.SetScale(1080 / _large.GetWidth());
        ShowLarge(null);
    }
}
