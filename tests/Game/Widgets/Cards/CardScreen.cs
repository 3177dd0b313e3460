using Quorvel.Engine;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Widgets;

/// <summary>What tests of cards need: the catalogue, a place on the screen, and a look at a view's parts.</summary>
internal static class CardScreen
{
    public static IEnumerable<Card> Catalogue() => Enumerable.Range(0, ItemData.Count()).Select(static index => ItemData.GetAt(index).id)
        .Where(CardData.Contains).SelectMany(static id => Enumerable.Range(0, CardData.Get(id).status.Count).Select(level => new Card(id, level)));

    public static Card First(Func<Card, bool> fits) => Catalogue().First(fits);

    public static T Place<T>(T view, float x = 0, float y = 0) where T : View
    {
        SceneBase.GetCurrent()!.AddView(view);
        view.SetPosition(x, y);
        return view;
    }

    /// <summary>The last part of the name of the picture that a part shows; null when it is hidden.</summary>
    public static string? Picture(this View view, string part) => Shown(view, part)?.Get<ImageGraphic>()!.Sprite!.Name.Split('/')[^1];

    /// <summary>The text of a part; null when it is hidden.</summary>
    public static string? Text(this View view, string part) => Shown(view, part)?.Get<TextGraphic>()!.Text;

    public static bool Shows(this View view, string part) => Shown(view, part) is not null;

    public static bool IsUsable(string button) => ScreenObjects.Find(button)[0].Get<Control>()!.IsUsable;

    private static SceneObject? Shown(View view, string part) => view.GetTransform().FindBelow(part) is { IsActive: true } found ? found : null;
}
