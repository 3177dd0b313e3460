using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Shop;

/// <summary>One of a pack's five cards: a body that flies and turns, and the live face that it carries.</summary>
public sealed class BoosterCard : ObjectWrapper
{
    private const float FaceScale = 2;
    private const float FanStep = 11;
    private const float FanSeconds = 0.35f;
    private const float StackStep = 8;
    private const int LowestSparkling = 4;

    private readonly int _slot;
    private readonly float _usualHeight;
    private readonly ObjectWrapper _body;
    private readonly ObjectWrapper _fan;

    public BoosterCard(int slot) : base("booster/prefabs/Bst_Card_00001000")
    {
        _slot = slot;
        _usualHeight = Face.GetHeight();
        _body = Need<ObjectWrapper>("Body");
        _fan = Need<ObjectWrapper>("Fan");
        Carrier = Need<ObjectWrapper>("Bst_Card_0010_mesh");
        SetPosZ((slot + 1) * StackStep);
        PutAway();
    }

    public CardView Face { get; } = new();

    public ObjectWrapper Carrier { get; }

    /// <summary>The light of the card's rarity.</summary>
    public Colour Light { get; private set; }

    /// <summary>Fills the face, and lets the covered card hint at its rarity.</summary>
    public void SetCard(Card card)
    {
        Face.SetCard(card);
        var colours = obj.Get<Palette>()!.colours;
        Light = colours[Math.Clamp(card.GetRare(), 0, colours.Length - 1)];
        Place("Halo").Get<ImageGraphic>()!.Colour = Light;
        Place("Stars").SetActive(card.GetRare() >= LowestSparkling);

        SceneObject Place(string name) => Need<ObjectWrapper>(name);
    }

    /// <summary>Lays the face on the body, wherever it was.</summary>
    public void CarryFace()
    {
        SetActive(true);
        Face.SetParent(Carrier.GetTransform(), false);
        Face.SetPosition3D(Vector3.Zero);
        Face.SetRotation(Vector3.Zero);
        Face.SetScale(new Vector3(FaceScale));
        Face.SetVisible(true);
        // Summons are taller, which must not show while they are covered.
        _body.SetScale(new Vector3(1, Face.GetHeight() / _usualHeight, 1));
        Tweens.Cancel(_fan);
    }

    /// <summary>Swings the card to its place in the fan.</summary>
    public void Fan() =>
        Tweens.Rotate(_fan, new(0, 0, ((BoosterPack.CARDS / 2) - _slot) * FanStep), FanSeconds).Ease(Easing.OutBack);

    public void PutAway()
    {
        Face.SetParent((View?)null, false);
        Face.SetVisible(false);
        Face.SetLayer(Layers.Cutin);
        _body.SetScale(1);
        SetActive(false);
    }
}
