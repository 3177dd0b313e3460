/*
 * Shows a sleeve's picture and writes its name into the text that ItemIcon uses for the count. An
 * item that is no sleeve gets the default sleeve's picture under its own name.
 */
using Quorvel.Game.Master;

namespace Quorvel.Game.Widgets;

/// <summary>The picture of a sleeve with its name.</summary>
public class SleeveIcon : ItemIcon
{
    public SleeveIcon()
    {
    }

    public SleeveIcon(Item item) : base(item)
    {
    }

    public SleeveIcon(SceneObject obj) : base(obj)
    {
    }

    public override void SetIcon(Item item)
    {
        this.item = item;
        image.SetVisible(true);
        image.SetImageSource($"card/sleeve/sleeve_{(item.IsSleeve() ? item.GetId() : ItemIds.ID_DEFAULT_SLEEVE)}");
        txtMessage.SetText(item.GetName());
    }
}
