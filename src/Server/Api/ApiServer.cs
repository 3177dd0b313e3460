/*
 * Takes an HTTP request to its reply. AnswerAsync has RunAsync produce the reply and then writes
 * status, headers and body. RunAsync checks maintenance and version, finds the handler, looks up
 * the session and passes the rest to the database, where Attempt opens the fitting Call and runs
 * the handler. Signed POSTs go through AnswerOnce first, which returns the stored reply when a
 * nonce comes again. Refusals and other exceptions are turned into failure replies on the way.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Quorvel.Server.Accounts;
using Quorvel.Server.Friends;
using Quorvel.Server.Missions;
using Quorvel.Server.Storage;

namespace Quorvel.Server.Api;

/// <summary>Answers the game API: checks who calls, runs the endpoint's handler and keeps its reply for a repeat.</summary>
public sealed class ApiServer(World world, Database database)
{
    public async Task AnswerAsync(HttpContext context)
    {
        var reply = await RunAsync(context.Request, (string)context.GetRouteValue("name")!);

        var response = context.Response;
        response.StatusCode = reply.Status;
        response.ContentType = "application/json";
        response.ContentLength = reply.Body.Length;
        response.Headers[ApiHeader.Time] = world.Clock.GetUtcNow().ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture);
        response.Headers[ApiHeader.MasterModified] = world.Assets.Current.Modified.ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture);
        // The call is over by now. A client that hangs up loses only the reply, and a signed call
        // can fetch it again with the same nonce.
        await response.Body.WriteAsync(reply.Body, context.RequestAborted);
    }

    private async Task<Reply> RunAsync(HttpRequest request, string name)
    {
        try
        {
            CheckOpen(request);
            var method = ApiMethod.Find(request.Method, name) ?? throw new Refusal(ApiError.Invalid);
            if (!method.NeedsRecords)
            {
                return Reply.Success(method.Run(null));
            }

            var session = world.Sessions.Use(request.Headers[ApiHeader.Token]);
            Refusal.If(method.NeedsSession && session is null, ApiError.SignedOut);

            if (HttpMethods.IsGet(request.Method))
            {
                var query = Arguments.FromQuery(request.Query);
                return await database.RunAsync(records => Attempt(method, records, session, query));
            }

            // The body is read to its end before the database work starts, so a slow sender does
            // not hold that work up.
            using var body = new MemoryStream();
            await request.Body.CopyToAsync(body);
            if (!method.IsSigned)
            {
                // No nonce is checked here, so a repeat runs the handler again. The query is added
                // to the body's arguments; a signed call uses the body alone, which its signature
                // covers.
                return await database.RunAsync(records => Attempt(method, records, session, Read(body).With(request.Query)));
            }

            var nonce = CheckSignature(request, body, session!);
            return await database.RunAsync(records => AnswerOnce(method, records, session!, nonce, body));
        }
        catch (Refusal refusal)
        {
            return Reply.Failure(refusal.Error);
        }
        catch (BadHttpRequestException)
        {
            return Reply.Failure(ApiError.Invalid);
        }
        catch (Exception e)
        {
            world.Options.Report($"{name} failed: {e}");
            return Reply.Failure(Database.IsRefusedByDisk(e) ? ApiError.Unwritable : ApiError.Internal);
        }
    }

    private void CheckOpen(HttpRequest request)
    {
        Refusal.If(world.Options.Maintenance is not null, ApiError.Maintenance(world.Options.Maintenance!));
        if (world.Options.MinimumVersion is { } minimum)
        {
            // A client introduces itself as QV/1.2 and its device.
            var words = request.Headers.UserAgent.ToString().Split('/', ' ');
            // With a minimum of 1.2, QV/1.10 passes since parts compare as numbers, QV/1.1 is
            // refused, and so is QV/1, which does not parse. A minimum of 1.2.0 refuses QV/1.2,
            // whose missing third part ranks below 0.
            Refusal.If(
                words is not ["QV", var text, ..] || !Version.TryParse(text, out var version) || version < minimum,
                ApiError.OutOfDate);
        }
    }

    private static byte[] CheckSignature(HttpRequest request, MemoryStream body, Session session)
    {
        var nonce = Signature.TryFromHex(request.Headers[ApiHeader.Nonce], ApiHeader.NonceLength);
        Refusal.If(
            nonce is null || !Signature.IsValid(request.Headers[ApiHeader.Signature], Content(body), nonce, session.Key),
            ApiError.Invalid);
        return nonce;
    }

    private Reply AnswerOnce(ApiMethod method, Records records, Session session, byte[] nonce, MemoryStream body)
    {
        // The zero byte marks where the name ends, so that name ab with body c and name a with
        // body bc give different input to the hash.
        var call = SHA256.HashData([.. Encoding.UTF8.GetBytes(method.Name), 0, .. Content(body)]);
        if (records.Replies.Find(session.Account, nonce) is var (answered, stored))
        {
            // A nonce stands for one call: used again with another method or body it is refused,
            // and not given the old reply.
            Refusal.If(!answered.AsSpan().SequenceEqual(call), ApiError.Invalid);
            return stored;
        }

        // Refusals come back from Attempt as replies and are stored too. Any other exception skips
        // the Add, so a repeat runs the handler anew.
        var reply = Attempt(method, records, session, Read(body));
        records.Replies.Add(session.Account, nonce, call, reply, world.Clock.GetUtcNow().ToUnixTimeSeconds());
        return reply;
    }

    /// <summary>Runs the handler. A refused call books nothing, but its reply counts as an answer.</summary>
    private Reply Attempt(ApiMethod method, Records records, Session? session, Arguments arguments)
    {
        try
        {
            // Open lies inside the attempt, so what it changes in the player stands or falls with
            // the handler's own changes.
            return records.Attempt(() => Reply.Success(method.Run(Open(method, records, session, arguments))));
        }
        catch (Refusal refusal)
        {
            return Reply.Failure(refusal.Error);
        }
    }

    private Call Open(ApiMethod method, Records records, Session? session, Arguments arguments)
    {
        if (!method.NeedsSession)
        {
            return new Call(world, records, arguments);
        }

        var account = records.Accounts.Find(session!.Account) ?? throw new Refusal(ApiError.SignedOut);
        if (!method.NeedsPlayer)
        {
            return new AccountCall(world, records, arguments, account);
        }

        var player = account.Player is { } id ? records.Players.Find(id) : null;
        var call = new PlayerCall(world, records, arguments, account, player ?? throw new Refusal(ApiError.Invalid));
        // A call under the last sign-in's token shows that its reply has arrived, and so has what was told since.
        if (session.Opened == call.Player.LastSignIn)
        {
            call.Player.NewBonuses.Clear();
            // The indexer throws for an id without a record, so each id in NewPlaces needs its
            // entry in Events.
            call.Player.NewPlaces.ForEach(id => call.Player.Events[id].IsReported = true);
            call.Player.NewPlaces.Clear();
        }

        call.ForgetFutureDates();
        call.Player.NoteSeen(call.Now);
        // Neighbours answer in their own time, which shows at the player's next call.
        call.AnswerRequests();
        call.SendLateRewards();
        return call;
    }

    private static Arguments Read(MemoryStream body) => Arguments.FromBody(Encoding.UTF8.GetString(Content(body)));

    /// <summary>
    /// GetBuffer gives the whole backing array, which can be longer than the body, so it is cut at
    /// Length. This avoids the copy that ToArray makes, and works because RunAsync creates the
    /// stream without an array of its own.
    /// </summary>
    private static ReadOnlySpan<byte> Content(MemoryStream body) => body.GetBuffer().AsSpan(0, (int)body.Length);
}
