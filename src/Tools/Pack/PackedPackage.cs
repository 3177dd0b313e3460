namespace Quorvel.Tools.Pack;

/// <summary>What is known about a package since it was built last.</summary>
/// <param name="Fingerprint">Changes with everything that went into it.</param>
/// <param name="Hash">MD5 of the package file.</param>
/// <param name="Size">Size of the package file.</param>
/// <param name="Assets">The paths of its assets, lower case, without endings.</param>
/// <param name="References">Paths that its assets may refer to, lower case, without endings.</param>
/// <param name="UsesStyles">True when it holds scenes or templates.</param>
/// <param name="LinkScenes">Its scenes that links may open.</param>
public sealed record PackedPackage(
    string Fingerprint, string Hash, long Size, string[] Assets, string[] References, bool UsesStyles, string[] LinkScenes);
