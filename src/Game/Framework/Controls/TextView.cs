/*
 * Wraps the text graphic of its scene object, using the one from the layout or adding one, and
 * switches itself off for touches so that a label does not block a button behind it.
 */
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>Shows a text. Touches go through to what lies behind it.</summary>
public class TextView : View
{
    private const float DefaultSize = 40;

    public TextView() : this(new SceneObject("TextView", rect: true))
    {
    }

    public TextView(SceneObject obj) : base(obj)
    {
        // A graphic from the layout keeps its own size; DefaultSize goes only to one added here.
        text = obj.Get<TextGraphic>() ?? AddText(obj);
        SetEnabled(false);
    }

    public TextView(string path) : this(Inflate(path))
    {
    }

    protected TextGraphic text { get; }

    public virtual void SetText(string text) => this.text.Text = text;

    public virtual void SetTextColor(Colour color) => text.Colour = color;

    public virtual string GetText() => text.Text;

    private static TextGraphic AddText(SceneObject obj)
    {
        var text = obj.Add<TextGraphic>();
        text.Size = DefaultSize;
        return text;
    }
}
