namespace Quorvel.Game.Framework;

public sealed partial class HttpRequest
{
    /// <summary>Headers of a request. "Request-Timeout" is never sent: it sets how long the server may be silent.</summary>
    public sealed class Header
    {
        private readonly Dictionary<string, string> header = [];

        public void Set(string key, string value) => header[key] = value;

        /// <summary>The headers themselves, not a copy.</summary>
        public Dictionary<string, string> Get() => header;

        public void Merge(Header other)
        {
            foreach (var (key, value) in other.header)
            {
                Set(key, value);
            }
        }
    }
}
