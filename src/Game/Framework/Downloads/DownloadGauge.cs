namespace Quorvel.Game.Framework;

/// <summary>A bar and a line of text that say how far a download is. Both are empty until a number is set.</summary>
public sealed class DownloadGauge
{
    private readonly ImageView _bar;
    private readonly Action<string> _write;
    private int _max;
    private int _progress;

    public DownloadGauge(ImageView bar, Action<string> write)
    {
        (_bar, _write) = (bar, write);
        bar.SetFillAmount(0);
        write("");
    }

    public void SetMax(int max) => Set(_progress, max);

    public void SetProgress(int progress) => Set(progress, _max);

    public void Set(int progress, int max)
    {
        (_progress, _max) = (progress, max);
        _bar.SetFillAmount(max > 0 ? (float)progress / max : 0);
        _write($"{Util.NumberString(progress)} / {Util.NumberString(max)}");
    }
}
