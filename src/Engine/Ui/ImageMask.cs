namespace Quorvel.Engine.Ui;

/// <summary>Hides what lies below its object and outside the shape of its image.</summary>
public sealed class ImageMask : Behaviour
{
    /// <summary>Also draws the image itself.</summary>
    public bool ShowImage { get; set; } = true;
}
