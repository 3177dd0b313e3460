using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Widgets;

/// <summary>Shows whatever can be given in a slot: the face of a card or skin, the picture of anything else.</summary>
public sealed class RewardIcon : View
{
    private readonly ImageView _picture;
    private readonly SkinIcon _face;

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
        _face.SetVisible(false);
        _picture.SetVisible(true);
        _picture.SetImageSource(path);
    }

    private SkinIcon Face()
    {
        _face.SetVisible(true);
        _picture.SetVisible(false);
        return _face;
    }
}
