namespace Quorvel.Engine.Ui;

/// <summary>Makes its rectangle as high as a text below it needs; the text keeps its distances from the upper and lower edge.</summary>
public sealed class HeightByText : Behaviour
{
    [NotCopied] private (string? Text, float Width) _fitted;

    /// <summary>The text, which stretches with the rectangle.</summary>
    public TextGraphic? Text { get; set; }

    /// <summary>The smallest height.</summary>
    public float Least { get; set; }

    /// <summary>The largest height.</summary>
    public float Most { get; set; } = float.PositiveInfinity;

    /// <summary>Takes its height now, not only at the end of the frame.</summary>
    public void Fit()
    {
        if (Text is not { } text || _fitted == (text.Text, text.Rect.Size.X))
        {
            return;
        }

        _fitted = (text.Text, text.Rect.Size.X);
        var rect = Object.UseRect();
        var around = rect.Size.Y - text.Rect.Size.Y;
        var height = Math.Clamp(around + text.Measure(text.Rect.Size.X).Y, Least, Most);
        rect.SizeDelta = rect.SizeDelta with { Y = rect.SizeDelta.Y + height - rect.Size.Y };
    }

    /// <inheritdoc/>
    protected override void OnEnabled() => Fit();

    /// <inheritdoc/>
    protected internal override void OnLateFrame() => Fit();
}
