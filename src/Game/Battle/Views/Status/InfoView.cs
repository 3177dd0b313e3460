using Quorvel.Engine.Animation;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>A banner with a title and a message, in the colour of the side it speaks of.</summary>
public sealed class InfoView : View
{
    public const int COLOR_BLUE = 0;
    public const int COLOR_RED = 1;

    private const float SlideSeconds = 0.2f;

    /// <summary>The battle's panels stand in a column of this width, in the middle of wider screens.</summary>
    private const float ColumnWidth = 1080;

    private readonly View[] frames;
    private readonly TextView txtName;
    private readonly TextView txtDesc;
    private int _slide;

    public InfoView() : this(Inflate("battle/ui/BattleMessage/UI_BT_00034000_Message"))
    {
    }

    public InfoView(SceneObject obj) : base(obj)
    {
        frames = [Need<View>("Frame_Blue"), Need<View>("Frame_Red")];
        txtName = Need<TextView>("TxtTitle");
        txtDesc = Need<TextView>("TxtMessage");
        SetColor(COLOR_BLUE);
    }

    public bool IsOpen { get; private set; }

    public void SetColor(int color)
    {
        frames[COLOR_BLUE].SetVisible(color == COLOR_BLUE);
        frames[COLOR_RED].SetVisible(color == COLOR_RED);
    }

    public void SetText(string name, string desc)
    {
        txtName.SetText(name);
        txtDesc.SetText(desc.TrimEnd());
        content.Get<HeightByText>()?.Fit();
    }

    /// <summary>Comes from the screen's left edge into the column of the other panels.</summary>
    public void Open()
    {
        IsOpen = true;
        Slide((GetWidth() + GetParent()!.GetWidth() - ColumnWidth) / 2);
    }

    public void Close(Action? onComplete = null)
    {
        IsOpen = false;
        Slide(-GetWidth() / 2).Then(onComplete);
    }

    private Tween Slide(float x)
    {
        // Only the slide: the banner may be fading in or out meanwhile.
        Tweens.Cancel(_slide);
        var slide = Tweens.MoveAnchored(this, new(x, GetPosY()), SlideSeconds).Ease(Easing.OutCubic);
        _slide = slide.Id;
        return slide;
    }
}
