/*
 * Checks what reverting a nested object to its template takes over and what it leaves alone. The
 * test builds a model and a nested object that differ in children, text, position and references,
 * reverts once, and then looks at the nested side only.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

public sealed class NestTemplateTests : IDisposable
{
    private readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void An_object_returns_to_its_template_and_keeps_its_place()
    {
        var model = _stage.Add("Model");
        model.Add<ButtonControl>().Target = AddTo(model, "Face", "new");
        var nested = _stage.Add("Nested");
        nested.UseRect().AnchoredPosition = new(7, 8);
        AddTo(nested, "Stray", "");
        var face = AddTo(nested, "Face", "old");
        face.Transform.LocalPosition = new(1, 2, 0);
        var outside = _stage.Add("Outside").UseRect();
        // This reference points outside the model, so it has no counterpart within the nested
        // object.
        model.Add<ScrollbarControl>().HandleRect = _stage.Add("Elsewhere").UseRect();
        nested.Add<ScrollbarControl>().HandleRect = outside;
        nested.Add<NestTemplate>().template = new("model", model);
        nested.Get<NestTemplate>()!.RevertTemplate();

        // Stray is not in the model and goes. Face is matched by name and kept as the same object,
        // taking over the model's text and position.
        Assert.Equal(["Face"], nested.Transform.Children.Select(static child => child.Object.Name));
        Assert.Equal(("new", Vector3.Zero), (face.Text, face.Transform.LocalPosition));
        // The button comes from the model, but its target is redirected to the nested object's own
        // Face.
        Assert.Same(face, nested.Get<ButtonControl>()!.Target);
        // The nested object keeps its own handle, since the model's points outside the template.
        Assert.Same(outside, nested.Get<ScrollbarControl>()!.HandleRect);
        Assert.Equal(("Nested", new Vector2(7, 8)), (nested.Name, nested.UseRect().AnchoredPosition));
    }

    private static TextGraphic AddTo(SceneObject parent, string name, string text)
    {
        var item = new SceneObject(name, rect: true);
        item.Transform.SetParent(parent.Transform, false);
        var shown = item.Add<TextGraphic>();
        shown.Text = text;
        return shown;
    }
}
