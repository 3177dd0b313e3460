using Quorvel.Game.Framework;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>The player's game options. They travel with the profile, so another device has them too.</summary>
public static partial class UserOptionData
{
    public const int MAX_VOLUME = 10;

    private const string Key = "options";

    private static Options options = new();

    /// <summary>The player's options are in force.</summary>
    [Vocabulary]
    public static bool isLoaded { get; private set; }

    /// <summary>Puts the stored options in force.</summary>
    public static void Load(Action? callback) => UserData.Load(() =>
    {
        options = Options.FromJSON(UserData.GetEtcData(Key));
        ApplyVolumes();
        SetResolution(options.resolution);
        isLoaded = true;
        callback?.Invoke();
    });

    public static Options GetOptions() => options;

    /// <summary>Remembers changed options; <see cref="Save"/> sends them.</summary>
    public static void SetOptions(Options o)
    {
        if (o != options)
        {
            options = o;
            UserData.SetEtcData(Key, o.ToJSON());
        }
    }

    public static void Save(Action callback) => UserData.SaveEtcData(callback);

    /// <summary>Steps of a quarter; 2 is the screen's own resolution.</summary>
    public static void SetResolution(int resolution) => Startup.SetResolution((resolution * 0.25f) + 0.5f);

    public static void Reset() => (options, isLoaded, _lastVolumes) = (new(), false, "");
}
