namespace Quorvel.Engine.Ui;

/// <summary>Texts whose letters were painted for another scale than they show at; they are renewed once they rest.</summary>
internal static class TextsAtWork
{
    private static readonly List<TextGraphic> Texts = [];

    public static void Add(TextGraphic text) => Texts.Add(text);

    public static void Step() => Texts.RemoveAll(static text => text.IsDestroyed || text.Sharpen());

    public static void Reset() => Texts.Clear();
}
