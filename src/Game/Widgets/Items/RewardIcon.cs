using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Widgets;

/// <summary>Shows whatever can be given in a slot: the face of a card or skin, the picture of anything else.</summary>
public sealed class RewardIcon : View
{
    private readonly ImageView _picture;
    private readonly SkinIcon _face;
    private View? _guest;

    public RewardIcon(SceneObject obj) : base(obj)
    {
        _picture = Need<ImageView>("Img_Icon");
        _face = Need<SkinIcon>("Img_Face");
    }

    public void Show(Item item)
    {
        if (item.IsCard())
        {
            Face().SetCard(new Card(item));
        }
        else if (item.itemData.IsSkin())
        {
            Face().SetSkin(item.GetId(), SkinData.EMOTION_NORMAL);
        }
        else
        {
            ShowPicture(ItemIcon.PictureOf(item));
        }
    }

    public void ShowPicture(string path)
    {
        ShowOnly(_picture);
        _picture.SetImageSource(path);
    }

    /// <summary>Puts a view of the caller's in the picture's place.</summary>
    public void ShowIcon(View icon)
    {
        ShowOnly(null);
        icon.SetWidth(_picture.GetWidth());
        icon.SetHeight(_picture.GetWidth());
        AddView(_guest = icon);
    }

    private SkinIcon Face()
    {
        ShowOnly(_face);
        return _face;
    }

    /// <summary>A row that is used again gives up what it showed before.</summary>
    private void ShowOnly(View? part)
    {
        _picture.SetVisible(part == _picture);
        _face.SetVisible(part == _face);
        _guest?.Destroy();
        _guest = null;
    }
}
