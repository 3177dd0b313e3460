using System.Numerics;
using Quorvel.Engine.Drawing;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Widgets;

/// <summary>The square around the face in a picture of a card or character.</summary>
public class CardIcon : RawImageView
{
    public CardIcon() : this(new SceneObject(nameof(CardIcon), rect: true)) => SetEnabled(false);

    public CardIcon(SceneObject obj) : base(obj)
    {
    }

    [Vocabulary]
    public void SetSize(int size)
    {
        SetWidth(size);
        SetHeight(size);
    }

    /// <summary>Shows a card's figure, or the illustration of a card that has none.</summary>
    public void SetCard(Card card) =>
        SetImageSource((card.IsSpell() || card.IsSummon() ? "card/illust/" : "card/unit/") + card.GetImgPath());

    public override void SetImageSource(string path)
    {
        base.SetImageSource(path);
        if (AssetManager.Load<Sprite>(path) is not { } picture)
        {
            return;
        }

        // Portraits are cut to the face already.
        if (path.StartsWith("skin/", StringComparison.Ordinal) || TrimmingData.Get(path[(path.LastIndexOf('/') + 1)..]) is not { } trimming)
        {
            SetUv(0, 0, 1, 1);
            return;
        }

        // The table counts from the top of the picture, a texture from its foot.
        var (centre, size) = (trimming.iconCenter / picture.Size, new Vector2(trimming.iconSize) / picture.Size);
        SetUv(centre.X - (size.X / 2), 1 - centre.Y - (size.Y / 2), size.X, size.Y);
    }
}
