using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>A button with a label, an image and a click sound.</summary>
public class ButtonView : ControlView<ButtonControl>
{
    private static string? defaultClickSe;

    private readonly ImageGraphic? img;
    private readonly TextView? textView;
    private string? clickSe;

    public ButtonView() : base(new SceneObject("ButtonView", rect: true))
    {
        img = content.Add<ImageGraphic>();
        textView = new TextView();
        textView.SetTextColor(Colour.Black);
        AddView(textView);
        SetOnClickListener(null);
    }

    public ButtonView(SceneObject obj) : base(obj)
    {
        img = obj.Get<ImageGraphic>();
        textView = FindView<TextView>("Text");
        clickSe = defaultClickSe;
    }

    public ButtonView(string path) : this(Inflate(path))
    {
    }

    /// <summary>The click sound of buttons that are made from now on.</summary>
    public static void SetDefaultClickSe(string? se) => defaultClickSe = se;

    public static void Reset() => defaultClickSe = null;

    public void SetText(string text) =>
        (textView ?? throw new InvalidOperationException($"The button {this} has no Text.")).SetText(text);

    /// <summary>The path of the sound that a click plays; null for none.</summary>
    public void SetClickSe(string? se) => clickSe = se;

    public override void SetOnClickListener(OnClick? listener) => control.Clicked = () =>
    {
        Sound.Clicks.Play(clickSe);
        listener?.Invoke(this);
    };

    /// <summary>Does what a tap does.</summary>
    public void Press() => control.Press();

    public virtual void SetImageSource(string? path)
    {
        if (img is not null)
        {
            img.Sprite = path is null ? null : AssetManager.Load<Sprite>(path);
        }
    }
}
