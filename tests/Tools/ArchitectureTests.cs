/*
 * Checks the compiled assemblies against rules about who may use whom. ArchUnitNET loads four
 * assemblies once into a shared model, and each test queries it or plain reflection and expects an
 * empty list, so a failure prints the offending types by name. Folder rules rest on pairs of user
 * and used type, which are ranked by the position of their folders in the floor table. The
 * vocabulary rules rest on a search that starts outside the game and at the names in its XML
 * content, and follows dependencies from there.
 */
using System.Xml.Linq;
using ArchUnitNET.Domain;
using ArchUnitNET.Domain.Dependencies;
using ArchUnitNET.Domain.Extensions;
using ArchUnitNET.Loader;
using Quorvel.Desktop;
using Quorvel.Engine;
using Quorvel.Game;
using Quorvel.Game.Framework;
using Quorvel.Tools.Pack;

namespace Quorvel.ToolsTests;

/// <summary>Who may use whom, judged by the compiled code. What the projects themselves allow is not repeated here.</summary>
public class ArchitectureTests
{
    /// <summary>
    /// The dot at the end keeps out namespaces that merely begin alike, and lets a folder name be
    /// appended directly.
    /// </summary>
    private const string Game = "Quorvel.Game.";

    /// <summary>
    /// One type stands for each assembly to load. Building the model is costly, so it is static and
    /// shared by the tests.
    /// </summary>
    private static readonly Architecture Code = new ArchLoader()
        .LoadAssemblies(typeof(App).Assembly, typeof(Client).Assembly, typeof(GameWindow).Assembly, typeof(Packer).Assembly).Build();

    /// <summary>
    /// The folders of the game from the ground up. Each may use the floors below its own, and neighbours do not know each other.
    /// </summary>
    private static readonly string[][] Floors =
    [
        ["Framework"],
        ["Net"],
        ["Master"],
        ["Profile"],
        ["Battle.Rules"],
        ["Quests.Rules"],
        ["Widgets"],
        ["Battle.Views"],
        ["Battle.Play", "Home"],
        ["Quests.Play", "Online", "Cards", "Shop", "Community", "Menu"],
    ];

    /// <summary>
    /// Use within one folder is let through by the first condition. Home (floor 8) may use Widgets
    /// (6), but not Battle.Play, which is also on 8. A type in no folder gets floor 10: it may use
    /// every folder, and no folder may use it.
    /// </summary>
    [Fact]
    public void Folders_of_the_game_use_only_the_floors_below_them() => Assert.Empty(
        from use in Uses(Game, Game)
        let user = PlaceOf(use.From)
        let used = PlaceOf(use.To)
        where user != used && user.Floor <= used.Floor
        select $"{use.From.FullName} uses {use.To.FullName}");

    [Fact]
    public void Rooms_add_nothing_to_the_name_of_their_folder()
    {
        // The comparison is exact, so a namespace such as Quorvel.Game.Home.Parts is reported
        // although it lies in a known folder. A new folder has to be entered in the floor table
        // first.
        var known = Floors.SelectMany(floor => floor).Select(folder => Game + folder);
        Assert.Empty(typeof(Client).Assembly.GetTypes().Select(type => type.Namespace ?? "")
            .Where(name => name.StartsWith(Game, StringComparison.Ordinal)).Except(known));
    }

    [Theory]
    [InlineData("Battle.Rules.")]
    [InlineData("Quests.Rules.")]
    public void Rules_show_nothing(string folder)
    {
        // Matching is by the beginning of the full name, so deeper namespaces count too. Wrappers
        // of engine objects are refused wherever they are declared within Quorvel.
        string[] shown = ["Quorvel.Engine.Ui.", "Quorvel.Engine.World.", "Quorvel.Engine.Drawing."];
        var wrapper = Code.GetClassOfType(typeof(ObjectWrapper));
        Assert.DoesNotContain(Uses(Game + folder, "Quorvel."), use =>
            shown.Any(use.To.FullName.StartsWith) || use.To.IsAssignableTo(wrapper));
    }

    [Fact]
    public void The_engine_leaves_the_words_of_the_game_to_the_game()
    {
        // Five common words are reserved in addition to the names of the game's types. Nested
        // engine types are left out below, since their outer type already tells them apart.
        var words = Code.Types.Where(type => type.FullName.StartsWith(Game, StringComparison.Ordinal)).Select(type => type.Name)
            .Concat(["Player", "Scene", "Camera", "Canvas", "Model"]);
        Assert.Empty(typeof(App).Assembly.GetTypes().Where(type => !type.IsNested).Select(type => type.Name).Intersect(words));
    }

    /// <summary>
    /// A method that calls itself is not reported, because the caller is then the method in
    /// question.
    /// </summary>
    [Fact]
    public void What_is_marked_as_mere_vocabulary_has_no_caller() => Assert.Empty(
        from method in Code.MethodMembers
        where IsVocabulary(method)
        from call in method.GetMethodCallDependencies(getBackwardsDependencies: true)
        where call.OriginMember != method
        select $"{call.OriginMember.FullName} calls {method.FullName}");

    [Fact]
    public void Exactly_the_types_that_nothing_uses_are_marked_as_mere_vocabulary()
    {
        var used = WhatIsUsed();
        // One comparison finds both mistakes: used and marked, or unused and unmarked. Nesting
        // counts in two directions: a used nested type makes its outer type used, and a mark on an
        // outer type covers what is nested in it.
        Assert.Empty(
            from type in Code.Types
            where type.FullName.StartsWith(Game, StringComparison.Ordinal)
            let isUsed = used.Any(use => IsWithin(use, type))
            let isMarked = Code.Types.Any(outer => IsVocabulary(outer) && IsWithin(type, outer))
            where isUsed == isMarked
            select $"{type.FullName} is {(isUsed ? "used, yet marked" : "not used")}");
    }

    /// <summary>All that can be reached from outside the game or from the names in its scenes and templates.</summary>
    private static HashSet<IType> WhatIsUsed()
    {
        // An attribute such as Image.color yields Image, with="A B" yields A and B, and a plain
        // attribute without a dot yields nothing.
        var names = Directory.EnumerateFiles(Packer.OfSourceTree().Content, "*.xml", SearchOption.AllDirectories)
            .SelectMany(static file => XDocument.Load(file).Descendants()).SelectMany(NamesIn).ToHashSet();
        var component = Code.GetClassOfType(typeof(Component));
        // The search starts from all types outside the game and from components named in the
        // content. The name alone is not enough: a game type that shares it without being a
        // component is not a start.
        var used = Code.Types.Where(type => !type.FullName.StartsWith(Game, StringComparison.Ordinal)
            || (names.Contains(type.Name) && type.IsAssignableTo(component))).ToHashSet();
        var open = new Queue<IType>(used);
        while (open.TryDequeue(out var user))
        {
            // What a member marked as vocabulary refers to does not count as use, so a type
            // mentioned only there stays unused.
            foreach (var use in user.Dependencies.Where(static use => use is not IMemberTypeDependency call || !IsVocabulary(call.OriginMember)))
            {
                // Add is true only for a type not seen before, so each is queued once and circular
                // dependencies come to an end.
                if (used.Add(use.Target))
                {
                    open.Enqueue(use.Target);
                }
            }
        }

        return used;
    }

    /// <summary>The components that an element names: its own, those that it adds, and those whose properties it sets.</summary>
    private static IEnumerable<string> NamesIn(XElement element) => element.Attributes()
        .SelectMany(static attribute => attribute.Name.LocalName is "with" or "script" ? attribute.Value.Split(' ') : attribute.Name.LocalName.Split('.')[..^1])
        .Append(element.Name.LocalName);

    private static bool IsVocabulary(IHasAttributes thing) => thing.Attributes.Any(static mark => mark.Name == nameof(VocabularyAttribute));

    /// <summary>A type is within itself and whatever it is nested in.</summary>
    private static bool IsWithin(IType type, IType outer) => $"{type.FullName}+".StartsWith($"{outer.FullName}+", StringComparison.Ordinal);

    /// <summary>
    /// Distinct gives one pair for each user and target, however often the one refers to the other.
    /// </summary>
    private static IEnumerable<(IType From, IType To)> Uses(string user, string used) =>
        from type in Code.Types
        where type.FullName.StartsWith(user, StringComparison.Ordinal)
        from target in type.Dependencies.Select(dependency => dependency.Target).Distinct()
        where target.FullName.StartsWith(used, StringComparison.Ordinal)
        select (type, target);

    /// <summary>What lies in no folder stands on top of all.</summary>
    private static (int Floor, string Folder) PlaceOf(IType type) => Floors
        .SelectMany((folders, floor) => folders.Select(folder => (Floor: floor, Folder: folder)))
        .FirstOrDefault(place => type.FullName.StartsWith($"{Game}{place.Folder}.", StringComparison.Ordinal), (Floor: Floors.Length, Folder: ""));
}
