using ArchUnitNET.Domain;
using ArchUnitNET.Domain.Extensions;
using ArchUnitNET.Loader;
using Quorvel.Engine;
using Quorvel.Game;
using Quorvel.Game.Framework;
using Quorvel.Server;

namespace Quorvel.ToolsTests;

/// <summary>Who may use whom, judged by the compiled code. What the projects themselves allow is not repeated here.</summary>
public class ArchitectureTests
{
    private const string Game = "Quorvel.Game.";

    private static readonly Architecture Code =
        new ArchLoader().LoadAssemblies(typeof(App).Assembly, typeof(Client).Assembly, typeof(LocalServer).Assembly).Build();

    /// <summary>The folders of the game from the ground up: each may use those beside and before it.</summary>
    private static readonly string[][] Floors =
    [
        ["Framework", "Net", "Master", "Profile", "Battle.Rules"],
        ["Battle.Play"], ["Battle.Views"], ["Home"], ["Quest"], ["Online"], ["Cards"], ["Shop"], ["Community"],
    ];

    [Fact]
    public void Folders_of_the_game_use_only_what_lies_beside_or_before_them() =>
        Assert.DoesNotContain(Uses(Game, Game), use => FloorOf(use.From) < FloorOf(use.To));

    [Fact]
    public void Battle_rules_show_nothing()
    {
        string[] shown = ["Quorvel.Engine.Ui.", "Quorvel.Engine.World.", "Quorvel.Engine.Drawing."];
        var wrapper = Code.GetClassOfType(typeof(ObjectWrapper));
        Assert.DoesNotContain(Uses(Game + "Battle.Rules.", "Quorvel."), use =>
            shown.Any(use.To.FullName.StartsWith) || use.To.IsAssignableTo(wrapper));
    }

    [Fact]
    public void The_server_uses_only_the_json_model_and_pure_formulas_of_the_game()
    {
        string[] shared = [Game + "Net.JSON", Game + "Master.Formulas.", typeof(UnixTime).FullName!];
        Assert.DoesNotContain(Uses("Quorvel.Server.", Game), use => !shared.Any(use.To.FullName.StartsWith));
    }

    [Fact]
    public void The_engine_leaves_the_words_of_the_game_to_the_game()
    {
        var words = Code.Types.Where(type => type.FullName.StartsWith(Game, StringComparison.Ordinal)).Select(type => type.Name)
            .Concat(["Player", "Scene", "Camera", "Canvas", "Model"]);
        Assert.Empty(typeof(App).Assembly.GetTypes().Where(type => !type.IsNested).Select(type => type.Name).Intersect(words));
    }

    private static IEnumerable<(IType From, IType To)> Uses(string user, string used) =>
        from type in Code.Types
        where type.FullName.StartsWith(user, StringComparison.Ordinal)
        from target in type.Dependencies.Select(dependency => dependency.Target).Distinct()
        where target.FullName.StartsWith(used, StringComparison.Ordinal)
        select (type, target);

    /// <summary>What lies in no folder stands on top of all.</summary>
    private static int FloorOf(IType type)
    {
        var floor = Array.FindIndex(Floors, folders => folders.Any(folder => type.FullName.StartsWith($"{Game}{folder}.", StringComparison.Ordinal)));
        return floor < 0 ? Floors.Length : floor;
    }
}
