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

    private readonly View[] frames;
    private readonly TextView txtName;
    private readonly TextView txtDesc;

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

    public void Open()
    {
        IsOpen = true;
        Slide(GetWidth() / 2);
    }

    public void Close(Action? onComplete = null)
    {
        IsOpen = false;
        Tweens.Cancel(this);
        Slide(-GetWidth() / 2).Then(onComplete);
    }

    private Tween Slide(float x) => Tweens.MoveAnchored(this, new(x, GetPosY()), SlideSeconds).Ease(Easing.OutCubic);
}
