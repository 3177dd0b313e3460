using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;

namespace Quorvel.Game.Framework;

/// <summary>A button with a label, an image and a click sound.</summary>
public class ButtonView : View
{
    private static string? defaultClickSe;

    private readonly ButtonControl btn;
    private readonly ImageGraphic? img;
    private readonly TextView? textView;
    private string? clickSe;

    public ButtonView() : base(new SceneObject("ButtonView", rect: true))
    {
        img = content.Add<ImageGraphic>();
        btn = content.Add<ButtonControl>();
        textView = new TextView();
        textView.SetTextColor(Colour.Black);
        AddView(textView);
        SetOnClickListener(null);
    }

    public ButtonView(SceneObject obj) : base(obj)
    {
        btn = obj.GetOrAdd<ButtonControl>();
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

    public override void SetOnClickListener(OnClick? listener) => btn.Clicked = () =>
    {
        Sound.PlaySe(clickSe);
        listener?.Invoke(this);
    };

    public override void SetVisible(bool visibled)
    {
        base.SetVisible(visibled);
        btn.Enabled = visibled;
    }

    /// <summary>A disabled button looks disabled; see also <see cref="SetClickable"/>.</summary>
    public override void SetEnabled(bool enabled)
    {
        base.SetEnabled(enabled);
        btn.Interactable = enabled;
    }

    /// <summary>Takes or refuses clicks and keeps the button's look.</summary>
    public void SetClickable(bool clickable) => base.SetEnabled(clickable);

    /// <summary>How the button shows that it is pressed.</summary>
    public void SetTransition(ControlLook transition) => btn.Look = transition;

    public virtual void SetImageSource(string? path)
    {
        if (img is not null)
        {
            img.Sprite = path is null ? null : AssetManager.Load<Sprite>(path);
        }
    }
}
