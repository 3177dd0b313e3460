/*
 * Puts Japanese texts into the boxes of the templates and fails when the end of a line tears a
 * phrase. The texts come from the master tables, from what CodeTexts reads out of two assemblies,
 * and from the templates themselves. The constructor sets up the engine with one canvas, Show
 * hangs a template on it, and Judge counts each sentence and notes the torn ones. Templates are
 * looked up in the packer's output folder, so that has to match the sources.
 */
using System.Text.Json;
using System.Text.RegularExpressions;
using Quorvel.Engine;
using Quorvel.Engine.Assets;
using Quorvel.Engine.Ui;
using Quorvel.Game;
using Quorvel.Game.Framework;
using Quorvel.Server;
using Quorvel.Support;
using Quorvel.Tools.Check;
using Quorvel.Tools.Pack;

namespace Quorvel.ToolsTests.Check;

/// <summary>Every text that players read, in the box in which they read it.</summary>
public sealed partial class LinesTests : IDisposable
{
    /// <summary>
    /// Before the space stands the template, after it the name of the text object inside. Try
    /// splits there, so neither may contain a space.
    /// </summary>
    private const string Dialog = "default/default_home_common/Dialog TxtMessage";
    private const string CardInfo = "battle/ui/CardInfoView TxtMessage";

    /// <summary>The texts of tables that take more than a line, and the templates with the boxes that show them.</summary>
    private static readonly (string Table, string Field, string[] Boxes)[] Tables =
    [
        ("skill.json", "desc", [CardInfo, "booster/Prefabs/UI_Bst_00002000_SkillWnd Text_Skill01Note", "deck/ui/DeckEdit_Common/StagePanel Text_SkillNote"]),
        ("spell.json", "desc", [CardInfo, "booster/Prefabs/UI_Bst_00002000_SkillWnd Text_Magic01Note"]),
        ("tips.json", "contents", [Dialog, "default/default_Loading/UI_DL_00002000_Tips Text_Tips"]),
        ("monster.json", "name", ["battle/ui/BattleMessage/UI_BT_00034000_Message TxtTitle"]),
        ("npc.json", "name", ["battle/ui/BattleMessage/UI_BT_00034000_Message TxtTitle"]),
        ("card.json", "name", ["battle/ui/BattleMessage/UI_BT_00034000_Message TxtTitle"]),
        ("mission.json", "desc", ["mission/UI_Mi_10001000_PanelMission_01 Text_Note"]),
        ("item.json", "desc", ["menu/ui/UI_Menu_00037000_Panel_ItemList Text_Note", "quest/ui/UI_QR_00014000_ItemDetails TxtMessage"]),
        ("shop.json", "desc", ["shop/ui/UI_SP_00020000_Dialog_ItemCheck TxtMessage_Note"]),
        ("booster.json", "description", ["booster/ui/UI_GC_00033000_Gacha_BannerPanel_Mini Text_Description"]),
    ];

    private static readonly string Content = new ServerOptions().ContentFolder;

    private readonly SceneObject _canvas;

    public LinesTests()
    {
        // Engine state is global, so what an earlier test left is cleared before anything is set.
        EngineState.Reset();
        App.ShippedFolder = Packer.OfSourceTree().Output;
        ComponentTypes.Register(typeof(Client).Assembly);
        AssetPackages.WithSamples = true;
        AssetPackages.OpenResources();
        Display.Resize(1080, 1920, 400);
        Scenes.AddEmpty("texts");
        _canvas = new SceneObject("Canvas", rect: true);
        _canvas.Add<UiCanvas>();
        _canvas.Add<CustomCanvasScaler>();
    }

    public void Dispose() => EngineState.Reset();

    [Fact]
    public void No_phrase_is_torn_at_the_end_of_a_line()
    {
        var (texts, torn) = (0, new List<string>());
        foreach (var (table, field, boxes) in Tables)
        {
            using var rows = JsonDocument.Parse(File.ReadAllText(Path.Combine(Content, "master", table)));
            Try(boxes, [.. FieldsOf(rows.RootElement, field)]);
        }

        var code = new[] { typeof(Client), typeof(ServerOptions) }.SelectMany(static type => CodeTexts.Read(type.Assembly));
        Try([Dialog], [.. code.Where(IsSentence)]);
        foreach (var file in Directory.EnumerateFiles(Content, "*.xml", SearchOption.AllDirectories).Where(file => Words().IsMatch(File.ReadAllText(file))))
        {
            var name = Path.ChangeExtension(Path.GetRelativePath(Content, file), null);
            if (AssetPackages.Find(typeof(Template), name) is Template)
            {
                Show(name).FindAllBelow<TextGraphic>().ToList().ForEach(text => Judge(name, text));
            }
        }

        Assert.Empty(torn);
        // Keeps the test from passing with nothing checked, for instance when a filter or a path
        // no longer matches. A text counts once for each box, so one long desc of skill.json adds
        // three.
        Assert.InRange(texts, 1000, int.MaxValue);

        void Try(string[] boxes, string[] contents)
        {
            foreach (var box in boxes.Select(static box => box.Split(' ')))
            {
                var item = Show(box[0]);
                // First throws when the template has no text object of that name, so a renamed box
                // fails the test.
                var text = item.FindAllBelow<TextGraphic>().First(text => text.Object.Name == box[1]);
                foreach (var content in contents)
                {
                    text.Text = content;
                    // Fit comes after the new text is set and before it is judged, or the panels
                    // would still be fitted to the text before.
                    item.FindAllBelow<HeightByText>().ToList().ForEach(static panel => panel.Fit());
                    Judge(box[0], text);
                }
            }
        }

        void Judge(string name, TextGraphic text)
        {
            if (!IsSentence(text.Text))
            {
                return;
            }

            texts++;
            // TextLines.Of gives the lines as one string, in which // marks a torn phrase.
            if (TextLines.Of(text) is var lines && lines.Contains("//", StringComparison.Ordinal))
            {
                torn.Add($"{name}: {lines}");
            }
        }
    }

    /// <summary>Names are one phrase, and some are wider than their boxes.</summary>
    private static bool IsSentence(string text) => Japanese().Count(text) > 8;

    /// <summary>
    /// Runs one frame after hanging the object on the canvas, so no text is judged before a frame
    /// has passed. A template that is not found makes this throw.
    /// </summary>
    private SceneObject Show(string template)
    {
        var item = ((Template)AssetPackages.Find(typeof(Template), template)!).Create();
        item.Transform.SetParent(_canvas.Transform, false);
        FrameLoop.Step(1 / 30f);
        return item;
    }

    /// <summary>
    /// Goes down through objects and arrays and stops at an object that has the field: for desc,
    /// {"1": {"desc": "a"}, "2": {}} gives just "a". Rows without the field give nothing, while a
    /// number in the field makes GetString throw.
    /// </summary>
    private static IEnumerable<string> FieldsOf(JsonElement rows, string field) => rows.ValueKind switch
    {
        JsonValueKind.Object when rows.TryGetProperty(field, out var text) => [text.GetString()!],
        JsonValueKind.Object => rows.EnumerateObject().SelectMany(row => FieldsOf(row.Value, field)),
        JsonValueKind.Array => rows.EnumerateArray().SelectMany(row => FieldsOf(row, field)),
        _ => [],
    };

    /// <summary>
    /// One kana or kanji per match. IsSentence needs nine of them, and Latin letters, digits and
    /// the full stop 。 do not count.
    /// </summary>
    [GeneratedRegex("[\u3040-\u30ff\u4e00-\u9fff]")]
    private static partial Regex Japanese();

    [GeneratedRegex("text=\"[^\"]{10,}")]
    private static partial Regex Words();
}
