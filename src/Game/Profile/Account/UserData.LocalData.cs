using System.Security.Cryptography;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Profile;

/// <summary>Files of this machine that only the signed-in player can open.</summary>
public static partial class UserData
{
    private static string LocalPassword => profile.uid.ToString();

    public static string LoadLocalDataText(string name)
    {
        RequireLogin("LoadLocalData");
        return SaveData.LoadText(LocalPath(name), LocalPassword);
    }

    /// <summary>
    /// The text of a file, or null when the player has none or it is damaged. A file that only cannot be read at this moment throws:
    /// who took it for missing would write over it.
    /// </summary>
    public static string? FindLocalDataText(string name)
    {
        try
        {
            return LoadLocalDataText(name);
        }
        catch (Exception failure) when (failure is FileNotFoundException or DirectoryNotFoundException or CryptographicException)
        {
            return null;
        }
    }

    public static JSONObject? LoadLocalData(string name) => JSONObject.Parse(LoadLocalDataText(name));

    /// <summary>False when the file could not be written.</summary>
    public static bool SaveLocalData(string name, string text)
    {
        RequireLogin("SaveLocalData");
        return SaveData.ChangeRecords(() => SaveData.Save(LocalPath(name), text, LocalPassword));
    }

    // Generic, because every JSON node would also pass for a text.
    public static bool SaveLocalData<TNode>(string name, TNode? obj) where TNode : JSONObject =>
        !obj.IsNothing() && SaveLocalData(name, obj.ToString());

    /// <summary>Writes in the background; one file at a time.</summary>
    public static void AsyncSaveLocalData(string name, string text) =>
        SaveData.AsyncSave(LocalPath(name), text, LocalPassword);

    public static void AsyncSaveLocalData<TNode>(string name, TNode obj) where TNode : JSONObject =>
        AsyncSaveLocalData(name, obj.ToString());

    public static void DeleteLocalData(string name) => SaveData.ChangeRecords(() => SaveData.Delete(LocalPath(name)));

    private static string LocalPath(string name) => $"{App.DataFolder}/{name}";

    private static void RequireLogin(string operation)
    {
        if (profile.uid == 0)
        {
            throw new InvalidOperationException(operation + ": user not login");
        }
    }
}
