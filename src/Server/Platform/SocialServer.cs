using Quorvel.Server.Api;
using Quorvel.Server.Storage;

namespace Quorvel.Server.Platform;

/// <summary>
/// Plays the sign-in of the social networks. The first use of a name sets its password. An account id is public, so each
/// sign-in also hands out a proof that only its owner has.
/// </summary>
public sealed class SocialServer(World world, Database database)
{
    private const int Networks = 3;

    public void Map(IEndpointRouteBuilder routes) =>
        routes.MapPost("/signin", context => PlatformReply.SendAsync(context, async arguments =>
        {
            var platform = arguments.Int("platform");
            var (name, password) = (Arguments.WellFormed(arguments.Text("name")), Arguments.WellFormed(arguments.Text("password")));
            Refusal.If(platform is < 1 or > Networks || name == "" || password == "", ApiError.Invalid);

            var account = await database.RunAsync(records => records.SocialAccounts.FindOrAdd(platform, name, password));
            Refusal.If(account is null, ApiError.WrongPassword);
            return new { account, proof = world.Proofs.Issue(new SocialAccount(platform, account)) };
        }));
}
