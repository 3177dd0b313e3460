/*
 * Checks how XML templates, styles, states and scenes become live objects, by building small ones
 * and comparing the result with worked values. A test first packs whatever its template refers to,
 * since Build loads and creates the template at once. Build writes the text as the template of a
 * package named test, opens it and, unless told otherwise, demands an empty log. Child then
 * fetches objects by path for the assertions. The folder of packages, the log and the engine state
 * belong to one ContentFolder per test, which Dispose clears away.
 */
using System.Numerics;
using Quorvel.Engine;
using Quorvel.Engine.Animation;
using Quorvel.Engine.Assets;
using Quorvel.Engine.Drawing;
using Quorvel.Engine.Input;
using Quorvel.Engine.Ui;

namespace Quorvel.EngineTests.Assets;

public sealed class MarkupTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so every test starts with an engine
    /// that was just reset and a folder of its own.
    /// </summary>
    private readonly ContentFolder _content = new();

    public void Dispose() => _content.Dispose();

    /// <summary>
    /// A component with one member of each kind that markup has to fill: a number, a reference to a
    /// component on a named object, and a list of objects.
    /// </summary>
    public sealed class Glow : Behaviour
    {
        public float strength = 1;

        public Graphic? Lamp { get; set; }

        public SceneObject[] Parts { get; set; } = [];
    }

    /// <summary>
    /// Positions are counted from the parent's lower left corner with y upwards, while top is a
    /// distance from the upper edge. In the 400 by 200 parent, top 20 with height 50 gives y = 200
    /// - 20 - 50 = 130. A size without a side is centred, so width 100 gives x = (400 - 100) / 2 =
    /// 150. A side without a size stretches to the opposite edge, so left 10 gives width 390. In
    /// the last row left is 50% of 400 = 200, and the width is 400 - 200 - 20 = 180.
    /// </summary>
    [Theory]
    [InlineData("", 0, 0, 400, 200)]
    [InlineData("anchor='stretch'", 0, 0, 400, 200)]
    [InlineData("width='100' height='50'", 150, 75, 100, 50)]
    [InlineData("left='10' top='20' width='100' height='50'", 10, 130, 100, 50)]
    [InlineData("right='10' bottom='20' width='100' height='50'", 290, 20, 100, 50)]
    [InlineData("left='10' top='20'", 10, 0, 390, 180)]
    [InlineData("anchor='top' width='100' height='50' y='-5'", 150, 145, 100, 50)]
    [InlineData("anchor='stretch bottom' height='30'", 0, 0, 400, 30)]
    [InlineData("left='50%' right='20' height='50%' pivot='0 1'", 200, 50, 180, 100)]
    public void Rectangles_are_placed_by_what_is_said_about_them(string place, float x, float y, float width, float height)
    {
        var child = Build($"<Group width='400' height='200'><Group {place}/></Group>").Transform.Children[0];
        var rect = (RectTransform)child;
        var parent = (RectTransform)child.Parent!;
        // Adding Rect.Min to the local position goes from the rectangle's pivot to its lower left
        // corner, and subtracting the parent's Rect.Min moves the origin to the parent's corner.
        // Thus the expected numbers hold whatever the pivot, as the last row with pivot 0 1 shows.
        var corner = rect.LocalPosition + new Vector3(rect.Rect.Min, 0) - new Vector3(parent.Rect.Min, 0);
        Assert.Equal((x, y, width, height), (corner.X, corner.Y, rect.Size.X, rect.Size.Y));
    }

    [Fact]
    public void Pictures_bring_their_size_and_edges_and_styles_their_looks()
    {
        _content.PackPictures("art");
        _content.Pack("styles", ("styles.xml", """
            <styles>
              <colour name="gold" value="FF8000"/>
              <text size="30"/>
              <text name="title" size="50" colour="gold"/>
              <text name="small-title" style="title" size="40"/>
              <button name="go" sprite="art/button" textStyle="title"/>
            </styles>
            """));
        var root = Build("""
            <Group name="root" width="300" height="300">
              <Image sprite="art/plain"/>
              <Button style="go" text="行く" width="200"/>
              <Text style="small-title" text="a\nb" colour="gold 50%"/>
              <Text name="plain"/>
              <Button name="area"/>
            </Group>
            """);

        var (picture, button) = (Child(root, "Image"), Child(root, "Button"));
        Assert.Equal((new Vector2(10, 20), ImageKind.Plain), (picture.UseRect().Size, picture.Get<ImageGraphic>()!.Kind));
        // The picture is 30 by 30, and the width of 200 in the markup replaces only the one side.
        // Its border makes the image Sliced, where the picture without a border stays Plain.
        Assert.Equal((new Vector2(200, 30), ImageKind.Sliced), (button.UseRect().Size, button.Get<ImageGraphic>()!.Kind));
        var label = Child(button, "Text").Get<TextGraphic>()!;
        // The size of 50 comes by two steps: the button style go names title as its textStyle, and
        // title sets the size.
        Assert.Equal(("行く", 50, TextAlign.Middle), (label.Text, label.Size, label.Align));
        var text = Child(root, "Text").Get<TextGraphic>()!;
        // The raw string holds a backslash and an n, which the markup turns into a line break. The
        // style small-title overrides the size of title, 40 for 50. The colour FF8000 gives 255,
        // 128 and 0, and the 50% after its name becomes the alpha.
        Assert.Equal(("a\nb", 40, new Colour(1, 128 / 255f, 0, 0.5f)), (text.Text, text.Size, text.Colour));
        // A text that names no style takes the text style without a name, hence 30.
        Assert.Equal(30, Child(root, "plain").Get<TextGraphic>()!.Size);
        // A button without a sprite still gets an image, but a clear one.
        Assert.Equal(Colour.Clear, Child(root, "area").Get<ImageGraphic>()!.Colour);
        Assert.Empty(_content.Log);
    }

    [Fact]
    public void A_nested_template_is_changed_by_name_and_keeps_the_rest()
    {
        _content.Pack("parts", ("parts/row.xml", """
            <Button name="row" width="500" height="100">
              <Group name="Body" top="10" bottom="20"><Text name="Title" text="?" size="44"/></Group>
              <States><State name="On" time="0.5"/></States>
            </Button>
            """));
        // The reference says parts/Row while the file is row.xml, so upper and lower case must not
        // matter. Children whose names exist in the template change those objects, and others are
        // added behind them.
        var root = Build("""
            <Group>
              <Group use="parts/Row" name="first" left="0" top="0"><Text name="Title" text="一"/><Image name="New"/></Group>
              <Group use="parts/Row" height="60"><Group name="Body" bottom="30"/></Group>
            </Group>
            """);

        var first = Child(root, "first");
        var title = first.Transform.FindPath("Body/Title")!.Object.Get<TextGraphic>()!;
        Assert.Equal(("一", 44), (title.Text, title.Size));
        Assert.Equal(["Body", "New"], first.Transform.Children.Select(child => child.Object.Name));
        // Giving left and top moves the anchor to the upper left corner, (0, 1), but leaves the
        // template's size as it was.
        Assert.Equal((new Vector2(500, 100), new Vector2(0, 1)), (first.UseRect().Size, first.UseRect().AnchorMin));
        Assert.Equal(new Vector2(500, 60), Child(root, "row").UseRect().Size);
        // The second use overrides bottom but keeps the template's top: 60 - 10 - 30 = 20. It
        // gives no name of its own either, so it is found under the template's name, row.
        Assert.Equal(new Vector2(500, 20), Child(Child(root, "row"), "Body").UseRect().Size);
        Assert.NotNull(first.Get<AnimationPlayer>()!.Controller!.Find("On"));
    }

    [Fact]
    public void Components_of_the_game_get_their_values_and_references()
    {
        // Registering the assembly makes Glow known as an element and as an attribute prefix, so
        // it must come before Build.
        ComponentTypes.Register(typeof(Glow).Assembly);
        // The lamp is named before the object Lamp appears further down, so references can only be
        // resolved once the whole tree stands. Lamp is also inactive, which must not keep it from
        // being found.
        var root = Build("""
            <Group name="root">
              <Glow strength="2.5" lamp="Lamp" parts="Lamp, root" rotation="90"/>
              <Object name="far" position="1 2 3" scale="2" layer="BattleEffect"/>
              <Group name="holder"><Image name="Lamp" with="RectClip" Glow.strength="7" active="no"/></Group>
            </Group>
            """);
        var glow = Child(root, "Glow").Get<Glow>()!;
        var lamp = root.Transform.FindPath("holder/Lamp")!.Object;

        Assert.Equal((2.5f, lamp.Get<ImageGraphic>()), (glow.strength, glow.Lamp));
        Assert.Equal([lamp, root], glow.Parts);
        Assert.Equal(90, glow.Transform.LocalEuler.Z, 0.001f);
        // The prefix Glow.strength alone adds a Glow to the image, whereas with adds a RectClip
        // that needs no values.
        Assert.Equal((7, true, false), (lamp.Get<Glow>()!.strength, lamp.Get<RectClip>() is not null, lamp.ActiveSelf));
        var far = Child(root, "far");
        Assert.Equal((new Vector3(1, 2, 3), new Vector3(2), 9), (far.Transform.LocalPosition, far.Transform.LocalScale, far.Layer));
        Assert.Equal(Layers.Ui, root.Layer);
    }

    [Fact]
    public void States_come_from_the_template_and_from_shared_files()
    {
        _content.Pack("shared", ("shared/pop.xml", """
            <States>
              <State name="Pop" time="0.2"><scale from="0.8" to="1" ease="out-back"/></State>
              <State name="On"/>
            </States>
            """));
        var root = Build("""
            <Group name="root" states="shared/pop" play="On">
              <Image name="Panel" x="10"/>
              <States>
                <State name="On" next="Turn">
                  <shift of="Panel" from="0 -40" time="0.3"/>
                  <alpha of="Panel" keys="0: 0; 0.1: 1 out-sine; 0.4: 0.5"/>
                  <active of="Panel" at="0.6" value="no"/>
                </State>
                <State name="Turn" time="1" loop="yes" layer="1"><rotation to="360"/><event at="0.5" value="half"/></State>
              </States>
            </Group>
            """);

        var controller = root.Get<AnimationPlayer>()!.Controller!;
        // On is in both places, and the template's own version replaces the empty one from the
        // shared file, while Pop is taken over. Turn asks for layer 1 and so stands in a list of
        // its own.
        Assert.Equal([["On", "Pop"], ["Turn"]], controller.Layers.Select(layer => layer.Select(state => state.Name)));
        // The state gives no time, so its length is that of its latest key: active at 0.6, after
        // shift at 0.3 and alpha at 0.4.
        Assert.Equal((0, 0.6f), (controller.Find("On")!.Value.Layer, controller.Find("On")!.Value.State.Seconds));
        // The animation is run on a copy made from the built object, so the tracks must find their
        // Panel in the copy.
        var live = new Template("copy", root).Create();
        FrameLoop.Step(0.1f);
        FrameLoop.Step(0.1f);
        FrameLoop.Step(0.1f);
        // After three steps of 0.1 the shift has reached its end, and the panel is back at its own
        // place, x = 10.
        Assert.Equal(new Vector2(10, 0), Child(live, "Panel").UseRect().AnchoredPosition);
        // At 0.3 seconds alpha is two thirds of the way from 1 at 0.1 to 0.5 at 0.4: 1 - 0.5 * 2 /
        // 3 = 0.667.
        Assert.Equal(0.667f, Child(live, "Panel").Get<ImageGraphic>()!.Colour.A, 0.001f);
        Assert.Empty(_content.Log);
    }

    [Fact]
    public void A_scene_gets_its_script_events_and_samples()
    {
        ComponentTypes.Register(typeof(Glow).Assembly);
        // Set before the packages are opened and loaded, so that sample texts and sample objects
        // are taken into what is built.
        AssetPackages.WithSamples = true;
        _content.Pack("parts", ("parts/row.xml", """<Group name="Row"><Text text="" sample-text="行"/><Image only="sample"/></Group>"""));
        AssetPackage.Open(_content.Pack("scene/home", ("scene/home.xml", """
            <Scene script="Glow" link="yes">
              <Canvas><Text text="" sample-text="見本"/><Image only="sample"/><Group use="parts/row"/></Canvas>
              <Camera name="Main Camera" fieldOfView="30"/>
            </Scene>
            """)));
        Scenes.Load("Home", alone: true);
        FrameLoop.Step(0.1f);

        var scene = Scenes.Find("Home")!;
        // The markup has only the canvas and the camera. The script attribute puts an object in
        // front that carries the Glow, and an EventSystem is added at the end.
        Assert.Equal(["script", "Canvas", "Main Camera", "EventSystem"], scene.Roots.Select(root => root.Name));
        Assert.True(scene.FindRoot("script")!.Get<Glow>()!.IsRunning);
        Assert.NotNull(scene.FindRoot("EventSystem")!.Get<EventSystem>());
        Assert.Equal("見本", scene.FindRoot("Canvas")!.Transform.FindPath("Text")!.Object.Get<TextGraphic>()!.Text);
        Assert.NotNull(scene.FindRoot("Canvas")!.Transform.FindPath("Image"));
        // Objects that are samples show in the picture of their own template only.
        Assert.Equal("行", Assert.Single(scene.FindRoot("Canvas")!.Transform.FindPath("Row")!.Children).Object.Get<TextGraphic>()!.Text);
    }

    /// <summary>
    /// Each row is one faulty element and the start of the message it must cause. The row with
    /// test/template lets the template use itself, which has to end in a message and not in endless
    /// nesting.
    /// </summary>
    [Theory]
    [InlineData("<Imag/>", "There is no component Imag.")]
    [InlineData("<Image colur='gold'/>", "Image has no attribute colur.")]
    [InlineData("<Image Outline.width='3'/>", "There is no component Outline.")]
    [InlineData("<Image colour='gold9'/>", "There is no colour gold9.")]
    [InlineData("<Image kind='tiled'/>", "tiled is none of Plain, Sliced, Repeated, Filled.")]
    [InlineData("<Image sprite='art/lost'/>", "There is no Sprite at art/lost.")]
    [InlineData("<Image fillAmount='much'/>", "much is no number.")]
    [InlineData("<Image active='true'/>", "true is neither yes nor no.")]
    [InlineData("<Image style='lost'/>", "There is no Image style lost.")]
    [InlineData("<Image anchor='middle'/>", "An anchor is centre, stretch, or one or two of left, right, top and bottom, not middle.")]
    [InlineData("<Image width='wide'/>", "wide is no distance: a number of canvas units, or 50% of the parent.")]
    [InlineData("<Group use='default/lost'/>", "There is no template default/lost.")]
    [InlineData("<Group use='test/template'/>", "There is no template test/template.")]
    [InlineData("<ScrollRect content='Lost'/>", "There is no object Lost.")]
    [InlineData("<Group layer='Lost'/>", "There is no layer Lost.")]
    [InlineData("<Group play='Lost'/>", "There is no state Lost.")]
    [InlineData("<Group states='shared/lost'/>", "There are no states shared/lost.")]
    [InlineData("<Group><States><State name='On'><alpha of='Lost' to='1' time='1'/></State></States></Group>", "There is no object Lost.")]
    [InlineData("<Group><States><State name='On'><alpha to='1'/></State></States></Group>", "alpha or its state needs a time.")]
    [InlineData("<Group><States><State name='On' next='Off'/></States></Group>", "There is no state Off.")]
    [InlineData("<Group", "Name cannot begin")]
    public void Faults_are_told_with_file_and_line_and_the_rest_is_built(string element, string message)
    {
        var root = Build($"<Group>\n{element}\n<Image name='after'/></Group>", report: false);
        Assert.StartsWith($"test/template.xml:2: {message}", Assert.Single(_content.Log).Replace(":3:", ":2:"), StringComparison.Ordinal);
        // Text that is not well-formed XML gives no tree to search. In all other rows the image
        // after the fault must still be there.
        Assert.True(element == "<Group" || root.Transform.FindPath("after") is not null);
    }

    /// <summary>
    /// Pass false for report when faults are expected, otherwise anything logged so far fails the
    /// test with the messages as its text.
    /// </summary>
    private SceneObject Build(string template, bool report = true)
    {
        var package = AssetPackage.Open(_content.Pack("test", ("test/template.xml", template)))!;
        var built = (Template?)package.Load(typeof(Template), "template");
        Assert.True(!report || _content.Log.Count == 0, string.Join('\n', _content.Log));
        // When loading gives no template, a bare object takes its place, so callers get something
        // other than null.
        return built?.Create() ?? new("nothing");
    }

    /// <summary>
    /// The name may be a path with slashes. A missing object ends the test with a null reference
    /// here.
    /// </summary>
    private static SceneObject Child(SceneObject parent, string name) => parent.Transform.FindPath(name)!.Object;
}
