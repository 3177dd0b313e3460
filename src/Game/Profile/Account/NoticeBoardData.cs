namespace Quorvel.Game.Profile;

/// <summary>When the notice board was shown last.</summary>
public sealed class NoticeBoardData : LocalOptions<NoticeBoardData>, ILocalFile
{
    public static string filename => "notice";
}
