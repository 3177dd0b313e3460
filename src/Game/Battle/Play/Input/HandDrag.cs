using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Play;

/// <summary>
/// Carries a card behind the pointer, with an arrow over it until the table would take it. It decides nothing. The card stays in
/// its hand meanwhile, so its way home is always the same.
/// </summary>
internal sealed class HandDrag
{
    /// <summary>How closely the card keeps to the pointer; it has all but caught up after 0.3 seconds.</summary>
    private const float Stiffness = 20;

    private readonly View _canvas;
    private readonly View _dropField;
    private readonly View _arrow;
    private Vector3 _target;

    public HandDrag(View canvas, View dropField, View arrow)
    {
        _canvas = canvas;
        _dropField = dropField;
        _arrow = arrow;
        dropField.SetEnabled(false);
        HideArrow();
    }

    /// <summary>The card that is being dragged.</summary>
    public CardView? Card { get; private set; }

    public static bool IsOver(View view, Vector2 point)
    {
        List<PointerHit> hits = [];
        PointerDispatcher.HitAll(point, hits);
        return hits.Exists(hit => hit.Object.Transform.IsWithin(view.GetTransform()));
    }

    public bool IsOverTable(Vector2 point) => IsOver(_dropField, point);

    public void Begin(CardView card)
    {
        Card = card;
        _target = card.GetGlobalPosition();
        Tweens.Cancel(card);
        card.SetScale(1);
        card.SetGlobalRotation(Vector3.Zero);
        card.SetEnabled(false);
        _dropField.SetEnabled(true);
    }

    /// <summary>The pointer has moved to a point of the screen, which lies there in the world.</summary>
    public void Follow(Vector2 point, Vector3 target)
    {
        _target = target;
        _arrow.SetVisible(!IsOverTable(point));
    }

    /// <summary>Runs once per frame.</summary>
    public void Update() =>
        Card?.SetGlobalPosition(Vector3.Lerp(_target, Card.GetGlobalPosition(), MathF.Exp(-Stiffness * (float)Clock.RealDelta)));

    /// <summary>Lets go of the card where it is.</summary>
    public void End()
    {
        _dropField.SetEnabled(false);
        HideArrow();
        Card?.SetEnabled(true);
        Card = null;
    }

    public void ShowArrow(CardView card)
    {
        _arrow.SetParent(card, false);
        _arrow.SetPosition(0, card.GetHeight());
        _arrow.SetVisible(true);
    }

    public void HideArrow()
    {
        _arrow.SetVisible(false);
        _arrow.SetParent(_canvas, false);
    }
}
