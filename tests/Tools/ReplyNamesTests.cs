using System.Text.Json;
using Quorvel.Game;
using Quorvel.Server;
using Quorvel.Shared;
using Quorvel.Tools.Check;

namespace Quorvel.ToolsTests;

public sealed class ReplyNamesTests
{
    /// <summary>They are anonymous types too, but belong to a query of the server's.</summary>
    private static readonly string[] Variables = ["neighbour", "record", "points"];

    /// <summary>A name that was changed on one side alone reads as an empty value, and nothing else tells of it.</summary>
    [Fact]
    public void The_game_reads_every_name_that_the_server_sends()
    {
        var sent = typeof(World).Assembly.GetTypes().Where(static type => type.Name.Contains("AnonymousType"))
            .SelectMany(static type => type.GetProperties(), static (_, property) => property.Name).Where(static name => name[0] != '<');
        var read = new[] { typeof(Client), typeof(JSONObject) }.SelectMany(static type => CodeTexts.Read(type.Assembly)).ToHashSet();
        Assert.Contains("time_complete", sent);
        Assert.Empty(sent.Select(JsonNamingPolicy.SnakeCaseLower.ConvertName).Except(read).Except(Variables));
    }
}
