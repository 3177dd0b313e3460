namespace Quorvel.Game.Framework;

/// <summary>A bar that is as wide as the progress it shows. Its width in the layout is that of a full bar.</summary>
[Vocabulary]
public class ProgressBar : View
{
    private readonly float maxWidth;
    private int progress;
    private int max = 100;

    public ProgressBar(SceneObject obj) : base(obj) => maxWidth = GetWidth();

    public void SetProgress(int progress)
    {
        this.progress = progress;
        UpdateProgress();
    }

    public void SetMax(int max)
    {
        this.max = max;
        UpdateProgress();
    }

    public void UpdateProgress() => SetWidth(max > 0 ? maxWidth * progress / max : 0);
}
