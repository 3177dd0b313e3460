namespace Quorvel.Game.Profile;

/// <summary>
/// A file of this machine in which the player's screens keep texts, each under the screen's name and a tag. It is read at its
/// first use after the sign-in.
/// </summary>
public abstract class LocalOptions<TFile> where TFile : LocalOptions<TFile>, ILocalFile
{
    private static JSONClass? optionData;
    private static bool enableCache;
    private static bool _isChanged;

    /// <summary>Reads the file in advance. One that is missing or belongs to another player is as good as empty.</summary>
    public static void Load(Action? callback = null)
    {
        if (!enableCache && UserData.GetUid() != 0)
        {
            try
            {
                (optionData, enableCache) = (Read() ?? optionData, true);
            }
            catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
            {
                GameLog.Warning($"The file {TFile.filename} cannot be read: {failure.Message}");
            }
        }

        callback?.Invoke();
    }

    /// <summary>Writes the file when something has changed, unless it holds what could not be read yet.</summary>
    public static void Save(Action? callback = null)
    {
        if (enableCache && _isChanged)
        {
            _isChanged = !UserData.SaveLocalData(TFile.filename, optionData);
        }

        callback?.Invoke();
    }

    /// <summary>Keeps a text until the next <see cref="Save"/>.</summary>
    public static void SetOptions(string scene, string tag, string value)
    {
        // This also reads the file, which the next save replaces as a whole.
        if (GetOptions(scene, tag) != value)
        {
            (optionData ??= new())[scene][tag] = value;
            _isChanged = true;
        }
    }

    /// <summary>The text, or null when none was ever set.</summary>
    public static string? GetOptions(string scene, string tag)
    {
        Load();
        return optionData?[scene][tag];
    }

    [Vocabulary]
    public static void ClearCache() => enableCache = false;

    public static void Reset()
    {
        optionData = null;
        enableCache = false;
        _isChanged = false;
    }

    private static JSONClass? Read()
    {
        try
        {
            return UserData.FindLocalDataText(TFile.filename) is { } text ? JSONObject.Parse(text) as JSONClass : null;
        }
        catch (FormatException)
        {
            return null;
        }
    }
}
