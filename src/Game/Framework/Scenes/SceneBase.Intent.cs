using System.Globalization;

namespace Quorvel.Game.Framework;

public partial class SceneBase
{
    /// <summary>What screens tell each other: values by name.</summary>
    public sealed class Intent
    {
        private readonly Dictionary<string, object?> assoc = [];
        private string? sceneName;

        public Intent Set<T>(string key, T value)
        {
            assoc[key] = value;
            return this;
        }

        /// <summary>The value if it is a T or a text that says one, else the default.</summary>
        public T Get<T>(string key, T deault) => assoc.GetValueOrDefault(key) switch
        {
            T value => value,
            string text => Read(text, deault),
            _ => deault,
        };

        public void SetSceneName(string sceneName) => this.sceneName = sceneName;

        public string? GetSceneName() => sceneName;

        private static T Read<T>(string text, T deault)
        {
            try
            {
                return (T)Convert.ChangeType(text, typeof(T), CultureInfo.InvariantCulture);
            }
            catch (Exception failure) when (failure is FormatException or OverflowException or InvalidCastException)
            {
                return deault;
            }
        }
    }
}
