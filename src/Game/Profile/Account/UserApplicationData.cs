namespace Quorvel.Game.Profile;

/// <summary>How the player sorts lists, what is unsaved of decks, and when each mark of the home screen was last seen.</summary>
public sealed class UserApplicationData : LocalOptions<UserApplicationData>, ILocalFile
{
    public static string filename => "option";
}
