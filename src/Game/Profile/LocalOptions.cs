using System.Security.Cryptography;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>A file of this machine in which the player's screens keep texts, each under the screen's name and a tag.</summary>
public abstract class LocalOptions<TFile> where TFile : LocalOptions<TFile>, ILocalFile
{
    private static JSONClass? optionData;
    private static bool enableCache;

    /// <summary>Reads the file once. One that is missing or belongs to another player is as good as empty.</summary>
    public static void Load(Action? callback = null)
    {
        if (!enableCache && Read() is { } saved)
        {
            (optionData, enableCache) = (saved, true);
        }

        callback?.Invoke();
    }

    public static void Save(Action? callback = null)
    {
        UserData.SaveLocalData(TFile.filename, optionData);
        callback?.Invoke();
    }

    /// <summary>Keeps a text until the next <see cref="Save"/>.</summary>
    public static void SetOptions(string scene, string tag, string value) => (optionData ??= new())[scene][tag] = value;

    /// <summary>The text, or null when none was ever set.</summary>
    public static string? GetOptions(string scene, string tag) => optionData?[scene][tag];

    public static void ClearCache() => enableCache = false;

    public static void Reset() => (optionData, enableCache) = (null, false);

    private static JSONClass? Read()
    {
        try
        {
            return UserData.LoadLocalData(TFile.filename) as JSONClass;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or CryptographicException
            or FormatException or InvalidOperationException)
        {
            return null;
        }
    }
}
