namespace Quorvel.Tools.Art.Drawing;

/// <summary>The enamels of a figure. Each has a lit paint for the left half and a shaded one for the right.</summary>
public enum Paint
{
    Main,
    Second,
    Third,
    Face,
    Dark,
    Metal,
    Bone,
    Horn,
    Hair,

    /// <summary>The face's colour, warmed, with a fold so faint that it does not cut a smile in two.</summary>
    Skin,
}
