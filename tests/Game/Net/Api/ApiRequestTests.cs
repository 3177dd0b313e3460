/*
 * Tests the client's calls against a local PageServer with made-up replies. Answer notes each
 * request as one line in _requests and sends back _reply, which a test can change between two
 * calls, with _time as an extra header when it is set. The constructor points the game at this
 * server before a test makes its first call. A test then makes a call, advances the host so that
 * the callback can run, and looks at the result, the dialogs and the noted requests.
 */
using System.Net;
using System.Text;
using Quorvel.Engine;
using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Game.Tests.Framework;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Net;

/// <summary>Calls to a server whose replies a test makes up.</summary>
public sealed class ApiRequestTests : IDisposable
{
    private readonly List<string> _requests = [];
    private readonly List<string> _logged = [];
    private readonly PageServer _server;
    private readonly HeadlessHost _host = Stage.EmptyHost();
    /// <summary>
    /// Sent until a test puts another reply in its place. It suits a login: the token "t" turns up
    /// in the header of later calls, and the bonus arrives as 3 and 5.
    /// </summary>
    private string _reply = """{"ret":{"token":"t","key":"00112233445566778899AABBCCDDEEFF00112233","character_id":null,"bonus":[3,5]}}""";
    private string? _time;

    public ApiRequestTests()
    {
        _server = PageServer.Answering(Answer);
        Define.SetServer(new(_server.Address));
        GameLog.Written += record => _logged.Add(record.Message);
    }

    /// <summary>
    /// The host goes first, so that it is not left running against a server that has closed.
    /// </summary>
    public void Dispose()
    {
        _host.Dispose();
        _server.Dispose();
    }

    [Fact]
    public void Calls_are_signed_after_the_login_and_their_queries_escaped()
    {
        (bool IsFirst, List<int> Bonus)? login = null;
        ApiRequest.Login("a b&c", (isFirst, bonus) => login = (isFirst, bonus));
        _host.Advance(0.1f);
        Assert.True(login!.Value.IsFirst);
        Assert.Equal([3, 5], login.Value.Bonus);

        ApiRequest.Post("quest_enter", JSONObject.Parse("""{"id":10011,"deck_id":1}"""), static _ => { });
        _host.Advance(0.1f);
        // The line ends in a space because no token exists yet before the login, and its place
        // stays empty.
        Assert.Equal("GET /api/current/token_get?uuid=a%20b%26c ", _requests[0]);
        // At most five parts, because the body has a space of its own after the comma and must
        // stay whole: method, address, token, nonce with signature, body.
        var parts = _requests[1].Split(' ', 5);
        Assert.Equal(("POST", "t", """{"id":10011, "deck_id":1}"""), (parts[0], parts[2], parts[4]));
        // Signs the received body again with the nonce that was sent, so the signature must cover
        // exactly the text that went out.
        Assert.Equal(ApiRequest.GenerateSignature(parts[4], parts[3].Split(':')[0]), parts[3].Split(':')[1]);
        Assert.False(Loading.IsShow());
    }

    /// <summary>
    /// The httpcode inside the reply decides: 503, 426 and 400 end at Title, while 500 offers
    /// another try on the same screen. Replies that are not a JSON object, "[]" among them, are
    /// treated as a lost connection and can be tried again too.
    /// </summary>
    [Theory]
    [InlineData("""{"error":{"code":72,"httpcode":503,"message":"点検中"}}""", "点検中", "公式Twitter", "Title")]
    [InlineData("""{"error":{"code":73,"httpcode":426,"message":"更新"}}""", "更新", "OK", "Title")]
    [InlineData("""{"error":{"code":5,"httpcode":400,"message":"だめ"}}""", "だめ", "OK", "Title")]
    [InlineData("""{"error":{"code":99,"httpcode":500,"message":"混雑"}}""", "混雑", "リトライ", "Empty")]
    [InlineData("<html>", "サーバーに接続できません", "リトライ", "Empty")]
    [InlineData("<style>body { margin: 0 }</style>", "サーバーに接続できません", "リトライ", "Empty")]
    [InlineData("[]", "サーバーに接続できません", "リトライ", "Empty")]
    public void Each_failure_has_its_dialog_and_way_on(string reply, string message, string button, string screen)
    {
        (_reply, var answers) = (reply, 0);
        ApiRequest.Post("deck_set?secret=1", null, _ => answers++, static _ => false, ApiRequest.GetBaseHeader());
        _host.Advance(0.5f);
        Assert.True(_host.Sees(message));
        Assert.DoesNotContain(_logged, static line => line.Contains("secret"));

        _reply = """{"ret":{}}""";
        _host.Click(button);
        _host.Advance(1);
        Assert.Equal(screen, SceneBase.GetCurrent()!.GetSceneName());
        // A second try is the very same request.
        var posts = _requests.Where(static request => request.StartsWith("POST", StringComparison.Ordinal)).ToList();
        // With a retry there is one answer and two posts that are equal down to nonce and
        // signature, hence one distinct line. On the way to Title the callback never runs and
        // nothing is posted again.
        Assert.Equal(screen == "Empty" ? (1, 2, 1) : (0, 1, 1), (answers, posts.Count, posts.Distinct().Count()));
    }

    [Fact]
    public void The_server_clock_goes_on_by_itself()
    {
        // Without a reply that carries the time, the clock reads 0.
        Assert.Equal(0, ApiRequest.GetServerTime());
        _time = "1000000";
        ApiRequest.Ping(null);
        _host.Advance(0.1f);
        var first = ApiRequest.GetServerTime();
        _host.Advance(2);
        // No second call is made, so the two seconds can come only from the client's own counting.
        Assert.Equal((1000000, 2), (first, ApiRequest.GetServerTime() - first));
    }

    [Fact]
    public void A_purchase_goes_on_when_the_server_opens_it_at_the_second_try()
    {
        var store = new Store();
        PlatformServices.Store = store;
        // The store has to be in place before Startup, which may already turn to it.
        IAP.Startup();
        var results = new List<bool>();
        _reply = """{"error":{"code":99,"httpcode":500,"message":"混雑"}}""";
        IAP.Purchase(1, "crystals", 0, results.Add);
        _host.Advance(0.5f);
        _reply = """{"ret":{"transaction":"second"}}""";
        _host.Click("リトライ");
        _host.Advance(0.5f);
        // The payload comes from the second reply. The store has not answered yet, so there is no
        // result and the loading sign stays.
        Assert.Equal(("second", 0, true), (store.Payload, results.Count, Loading.IsShow()));

        // Plays the player's cancelling in the store, which must give exactly one result, false,
        // and take the loading sign away.
        store.CallOff!(InAppPurchaseBridge.ERROR_USER_CANCELED, "");
        _host.Advance(0.1f);
        Assert.Equal([false], results);
        Assert.False(Loading.IsShow());
    }

    private byte[] Answer(HttpListenerContext context)
    {
        var request = context.Request;
        using var body = new StreamReader(request.InputStream);
        var headers = request.Headers;
        // Only POST lines hold nonce, signature and body; the tests split and compare these lines,
        // so their layout must not change.
        _requests.Add(request.HttpMethod == "GET"
            ? $"GET {request.RawUrl} {headers["QV-Token"]}"
            : $"POST {request.RawUrl} {headers["QV-Token"]} {headers["QV-Nonce"]}:{headers["QV-Signature"]} {body.ReadToEnd()}");
        if (_time is not null)
        {
            context.Response.Headers["QV-Time"] = _time;
        }

        return Encoding.UTF8.GetBytes(_reply);
    }

    private sealed class Store : IStoreBilling
    {
        public string? Payload { get; private set; }

        public StoreFailed? CallOff { get; private set; }

        public void ListOrders(string publicKey, Action<IReadOnlyList<StoreOrder>> done, StoreFailed failed) => done([]);

        /// <summary>
        /// Calls neither callback, so the purchase stays open until the test uses CallOff.
        /// </summary>
        public void Buy(string product, string payload, Action<StoreOrder> done, StoreFailed failed) =>
            (Payload, CallOff) = (payload, failed);

        public void Consume(StoreOrder order, Action done, StoreFailed failed) => done();
    }
}
