/*
 * Drives the tab bar, text field, bars and canvas scaler on a bare Stage. The tests build the
 * scene objects by hand, wrap them in the game's widget and then act through clicks, typed text or
 * the engine control beneath, so that the path from input to listener is covered.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Tests.Framework;

public sealed class WidgetTests : IDisposable
{
    private readonly Stage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_tab_bar_has_one_tab_chosen()
    {
        var group = _stage.Add("Tabs");
        for (var i = 0; i < 3; i++)
        {
            var tab = AddTo(group, $"Tab{i}", (i - 1) * 200);
            AddTo(tab, "On", 0).Add<ButtonControl>();
            AddTo(tab, "Off", 0).Add<ButtonControl>();
        }

        var tabs = new ToggleButtonGroup(group);
        var reports = new List<int>();
        tabs.SetOnCheckedChangeListener((_, position) => reports.Add(position));
        // The first tab is chosen from the start, so clicking it reports nothing. Clicks on 2 and
        // 1 are reported, then 1 again once clicks on the current tab count, and finally -1 when
        // that click may switch it off.
        Click(0);
        Assert.Equal((0, 0), (tabs.GetCheckButtonIdx(), reports.Count));
        Click(2);
        Click(1);
        tabs.SetEnableCurrentClick(true);
        Click(1);
        tabs.SetEnableAllOff(true);
        Click(1);
        Assert.Equal([2, 1, 1, -1], reports);
        // There is no tab 5, so the choice stays at -1 and no fifth report comes.
        tabs.Check(5);
        Assert.Equal((-1, 4), (tabs.GetCheckButtonIdx(), reports.Count));

        // Tabs stand 200 apart around the centre of the 1080 by 1920 stage, so their x positions
        // are 340, 540 and 740.
        void Click(int tab) => _stage.Click(new Vector2(540 + ((tab - 1) * 200), 960));
    }

    [Fact]
    public void Typed_text_takes_kanji_but_no_emoji_and_nothing_that_cannot_be_seen()
    {
        var item = _stage.Add("Input", 400, 100);
        item.Add<ImageGraphic>();
        var field = item.Add<InputFieldControl>();
        (field.Display, field.Validate) = (item.Add<TextGraphic>(), static (_, _, letter) => letter == 'x' ? '\0' : letter);
        var input = new EditText(item);
        _stage.Click(new(540, 960));
        // The kana and the combining mark U+3099 must join into one letter, while the zero-width
        // space, line separator and direction override vanish.
        TextInput.Commit("漢字x😀か\u3099な\u200B\u2028\u202Eក");
        _stage.Step();
        Assert.Equal("漢字がな", input.GetText());
    }

    [Fact]
    public void Bars_show_whole_numbers()
    {
        var item = _stage.Add("Slider");
        var slider = item.Add<SliderControl>();
        var seek = new SeekBar(item);
        var reported = 0;
        seek.SetMax(10);
        seek.SetOnProgressChangedListener((_, progress) => reported = progress);
        // The value is cut, not rounded: 2.9 gives 2.
        slider.Value = 2.9f;
        Assert.Equal((2, 2), (seek.GetProgress(), reported));

        var progress = new ProgressBar(_stage.Add("Bar", 400));
        // The bar is 400 wide and its maximum starts at 100, so 50 fills 200. Doubling the maximum
        // halves that to 100 without a new SetProgress.
        progress.SetProgress(50);
        Assert.Equal(200, progress.GetWidth());
        progress.SetMax(200);
        Assert.Equal(100, progress.GetWidth());
    }

    /// <summary>
    /// The first two scales are width / 1080, the last is 2048 / 1920. 800 by 1260 is already wider
    /// than 9:16 and still fits the width, so the switch lies at some wider shape.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 1)]
    [InlineData(800, 1260, 0.7407f)]
    [InlineData(1536, 2048, 1.0667f)]
    public void Tall_screens_fit_the_width_and_wide_ones_the_height(int width, int height, float scale)
    {
        Display.Resize(width, height, 400);
        _stage.Canvas.Add<CustomCanvasScaler>();
        _stage.Step();
        Assert.Equal(scale, _stage.Canvas.Get<UiCanvas>()!.ScaleFactor, 0.001f);
    }

    /// <summary>
    /// The position is set after the parent, so x is an offset within that parent.
    /// </summary>
    private static SceneObject AddTo(SceneObject parent, string name, float x)
    {
        var item = new SceneObject(name, rect: true);
        item.Add<ImageGraphic>();
        item.Transform.SetParent(parent.Transform, false);
        item.UseRect().AnchoredPosition = new(x, 0);
        return item;
    }
}
