/*
 * Drives buttons, toggles and sliders with a pointer and checks their looks, by pixel or animation
 * state, and what they report. Press and Release send one pointer event each and then run ten
 * frames, so that a change of look has come to rest before a check. Pointer places are screen
 * pixels, which equal canvas units here.
 */
using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;

namespace Quorvel.EngineTests.Ui;

public sealed class ControlTests : CanvasFixture
{
    private static void Press(float x, float y)
    {
        PointerDispatcher.Down(0, new(x, y));
        Frames(10);
    }

    private static void Release(float x, float y)
    {
        PointerDispatcher.Up(0, new(x, y));
        Frames(10);
    }

    [Fact]
    public void A_button_looks_pressed_and_off()
    {
        var image = Add<ImageGraphic>(0, 0, 100, 100);
        var button = image.Object.Add<ButtonControl>();
        button.PressedShift = 6;
        // The clip draws nothing itself; it only gives the button a child whose place shows the
        // shift.
        var label = Add<RectClip>(0, 0, 50, 50, image).Transform;
        Frames();

        Press(50, 50);
        Assert.Equal(new Colour32(199, 199, 199, 255), Pixel(50, 50));
        Assert.Equal(-6, label.Position.Y);
        Release(50, 50);
        Assert.Equal((Colour32.White, 0), (Pixel(50, 50), label.Position.Y));

        var clicks = 0;
        // Set only now, so the press above has also shown that a button works without a handler.
        button.Clicked = () => clicks++;
        // The group sits on the canvas, above the button, so being off has to come down to it from
        // an ancestor.
        var group = Canvas.Object.Add<CanvasGroup>();
        group.Interactable = false;
        Press(50, 50);
        Release(50, 50);
        // The press and release while off gave no click and left the disabled look.
        Assert.Equal((0, 204), (clicks, Pixel(50, 50).R));
        group.Interactable = true;
        Press(50, 50);
        Release(50, 50);
        Assert.Equal((1, 255), (clicks, Pixel(50, 50).R));
    }

    [Fact]
    public void Looks_can_be_sprites_or_states()
    {
        var (normal, pressed) = (new Texture("normal", 1, 1, [255, 0, 0, 255]), new Texture("pressed", 1, 1, [0, 255, 0, 255]));
        var image = Add<ImageGraphic>(0, 0, 100, 100);
        image.Sprite = new("normal", normal, new(0, 0, 1, 1));
        var button = image.Object.Add<ButtonControl>();
        (button.Look, button.PressedSprite) = (ControlLook.Sprites, new("pressed", pressed, new(0, 0, 1, 1)));
        Frames();
        Press(50, 50);
        Assert.Equal(255, Pixel(50, 50).G);
        Release(50, 50);
        Assert.Equal(255, Pixel(50, 50).R);

        // What lies on a button fades with it.
        Add<ImageGraphic>(0, 0, 20, 20, image).Colour = new(0, 0, 1);
        button.Interactable = false;
        Frames();
        // Faded but still visible: neither the full 255 nor 0.
        Assert.InRange(Pixel(10, 10).B, 1, 230);
        button.Interactable = true;
        Frames();
        Assert.Equal(255, Pixel(10, 10).B);

        button.Look = ControlLook.Animation;
        var player = image.Object.Add<AnimationPlayer>();
        // The button picks a state by its name, so these names must match those it plays.
        player.Controller = new("button", [new AnimationState("Normal", 0.1f), new AnimationState("Pressed", 0.1f), new AnimationState("Disabled", 0.1f)]);
        Press(50, 50);
        Assert.Equal("Pressed", player.State);
        Release(50, 50);
        Assert.Equal("Normal", player.State);

        // Movement alone would not tell that it is off.
        (button.DisabledSprite, button.Interactable) = (button.PressedSprite, false);
        Frames();
        // The disabled sprite, here the green one, shows although the look is set to animation.
        Assert.Equal(255, Pixel(50, 50).G);
        button.Interactable = true;
        Frames();
        // Switching on again has to undo both: the normal sprite is back, and so is the full
        // colour of the image on the button.
        Assert.Equal((255, 255), (Pixel(50, 50).R, Pixel(10, 10).B));
    }

    [Fact]
    public void Toggles_and_sliders_report_what_the_player_chose()
    {
        var reports = new List<object>();
        var toggle = Add<ImageGraphic>(0, 0, 100, 100).Object.Add<ToggleControl>();
        (toggle.Mark, toggle.Changed) = (Add<ImageGraphic>(0, 0, 50, 50, toggle), on => reports.Add(on));
        var slider = Add<ImageGraphic>(0, 200, 200, 50).Object.Add<SliderControl>();
        (slider.Max, slider.WholeNumbers, slider.Changed) = (10, true, value => reports.Add(value));
        slider.HandleRect = Add<ImageGraphic>(0, 0, 10, 50, slider).Rect;
        Frames();

        Press(50, 50);
        Release(50, 50);
        Press(100, 220);
        PointerDispatcher.Move(0, new(165, 220));
        Release(500, 220);
        // The toggle began off, hence true. On a slider 200 wide that runs to 10, 100 gives 5, 165
        // gives 8.25 and so 8, and 500 is beyond the end and held to 10. Letting go counts as a
        // last move.
        Assert.Equal([true, 5f, 8f, 10f], reports);
        Assert.True(toggle.Mark.Object.ActiveSelf);
        // At the greatest value the handle stands at the slider's right end; its pivot is its
        // lower left corner, so that corner lies at 200.
        Assert.Equal(new Vector3(200, 200, 0), slider.HandleRect.Position);
    }
}
