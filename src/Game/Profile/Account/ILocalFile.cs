namespace Quorvel.Game.Profile;

/// <summary>Names the file of a store.</summary>
public interface ILocalFile
{
    static abstract string filename { get; }
}
