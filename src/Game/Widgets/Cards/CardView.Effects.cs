using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Widgets;

public partial class CardView
{
    // The face is laid out at twice the size of the card.
    private const float FaceScale = 0.5f;

    private readonly ImageView flash;
    private readonly Speaker _speaker = new();
    private ObjectWrapper? effThunder;

    public delegate void OnComplete();

    /// <summary>Makes the card shake and crackle, or rest again.</summary>
    public void ShowThunder(bool show)
    {
        if (show && effThunder is null)
        {
            effThunder = new("battle/ui/UI_Effects/Eff_UI_00003700_thunder_card");
            effThunder.SetParent(rect, false);
        }

        effThunder?.SetActive(show);
        Tweens.Cancel(front);
        front.SetRotation(0, 0, show ? -1 : 0);
        if (show)
        {
            Tweens.Rotate(front, new Vector3(0, 0, 2), 0.05f).Loop(-1, pingPong: true);
        }
    }

    public void Flash()
    {
        Tweens.Cancel(flash);
        flash.SetActive(true);
        flash.SetColorAlpha(1);
        Tweens.Value(flash, 1, 0, 0.4f, flash.SetColorAlpha).Ease(Easing.OutCubic).Then(() => flash.SetActive(false));
    }

    public void Break(OnComplete? callback)
    {
        ShowNavigation(false);
        Play("Break", _ => callback?.Invoke());
    }

    /// <summary>Plays the card's voice of a type, in place of the one that it started before.</summary>
    public void PlayVoice(int type) => _speaker.SayCardLine(GetCard().GetVoice(type));

    /// <summary>Undoes what the effects leave behind, so that the view can stand for another card.</summary>
    internal void Mend()
    {
        ShowThunder(false);
        Tweens.Cancel(flash, complete: true);
        ShowNavigation(true);
        front.SetScale(FaceScale);
        front.SetAlpha(1);
    }
}
