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
        if (GetTexture() is not { } texture)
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
        var (width, height) = ((float)trimming.iconSize / texture.Width, (float)trimming.iconSize / texture.Height);
        SetUv((trimming.iconCenter.X / texture.Width) - (width / 2), 1 - (trimming.iconCenter.Y / texture.Height) - (height / 2), width, height);
    }
}
