using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Widgets;

/// <summary>The card that announces a lecture.</summary>
public sealed class TutorialTitle() : CommonDialog("tutorial/ui/UI_TT_00011000_LectureBoard")
{
    private const int ShowMilliseconds = 2000;

    public delegate void OnComplete();

    /// <summary>Calls back however the card ends, for a battle may be waiting behind it.</summary>
    public void Show(int id, OnComplete callback)
    {
        SetOnCloseListener(() => callback());
        if (TutorialData.Get(id)?.titleFile is not { } title)
        {
            EnableAnimation(false);
            Close();
            return;
        }

        Need<ImageView>("ImgTitle").SetImageSource("tutorial/ui/Textures/" + title);
        Show();
        Runnable.Delay(Close, ShowMilliseconds, this);
    }
}
