namespace Quorvel.Engine.Platform;

/// <summary>The services of the machine that the game uses. The window sets the real ones; without it they do nothing.</summary>
public static class PlatformServices
{
    /// <summary>Keeps small secrets.</summary>
    public static IProtectedStorage Storage { get; set; } = new Nothing();

    /// <summary>What the player copied last.</summary>
    public static IClipboard Clipboard { get; set; } = new Nothing();

    /// <summary>Opens pages and mail outside the game.</summary>
    public static IBrowser Browser { get; set; } = new Nothing();

    /// <summary>Keeps the screen on.</summary>
    public static ISleepControl Sleep { get; set; } = new Nothing();

    /// <summary>Counts what players do.</summary>
    public static IAnalytics Analytics { get; set; } = new Nothing();

    /// <summary>Signs the player in at social networks.</summary>
    public static ISocialSignIn Social { get; set; } = new Nothing();

    /// <summary>Sells crystals.</summary>
    public static IStoreBilling Store { get; set; } = new Nothing();

    /// <summary>The address for push messages; null where there are none.</summary>
    public static string? PushToken { get; set; }

    /// <summary>Hears of push messages, on whatever thread they come.</summary>
    public static Action<PushMessage>? PushReceived { get; set; }

    internal static void Reset()
    {
        var nothing = new Nothing();
        Storage = nothing;
        Clipboard = nothing;
        Browser = nothing;
        Sleep = nothing;
        Analytics = nothing;
        Social = nothing;
        Store = nothing;
        PushToken = null;
        PushReceived = null;
    }

    /// <summary>Keeps secrets and copied text in memory and does nothing else.</summary>
    private sealed class Nothing
        : IProtectedStorage, IClipboard, IBrowser, ISleepControl, IAnalytics, ISocialSignIn, IStoreBilling
    {
        private const int Unavailable = 3;

        private readonly Dictionary<string, string> _secrets = [];

        public string Text { get; set; } = "";

        public string? Read(string name) => _secrets.GetValueOrDefault(name);

        public void Write(string name, string? secret)
        {
            if (secret is null)
            {
                _secrets.Remove(name);
            }
            else
            {
                _secrets[name] = secret;
            }
        }

        public bool Open(Uri address) => false;

        public void KeepAwake(bool awake)
        {
        }

        public void Track(string name, params (string Key, object Value)[] values)
        {
        }

        public void SignIn(int platform, Action<SocialAccount?> done) => done(null);

        public void ListOrders(string publicKey, Action<IReadOnlyList<StoreOrder>> done, StoreFailed failed) => done([]);

        public void Buy(string product, string payload, Action<StoreOrder> done, StoreFailed failed) => failed(Unavailable, "");

        public void Consume(StoreOrder order, Action done, StoreFailed failed) => failed(Unavailable, "");
    }
}
