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
        var hasFace = item.IsCard() || item.itemData.IsSkin();
        _face.SetVisible(hasFace);
        _picture.SetVisible(!hasFace);
        if (item.IsCard())
        {
            _face.SetCard(new Card(item));
        }
        else if (hasFace)
        {
            _face.SetSkin(item.GetId(), SkinData.EMOTION_NORMAL);
        }
        else
        {
            _picture.SetImageSource(ItemIcon.PictureOf(item));
        }
    }
}
