using Quorvel.Game.Framework;

namespace Quorvel.Game.Widgets;

/// <summary>
/// The light around whatever the player may use or choose. Its template may have the pictures "Wave1" and "Wave2", which
/// its states animate, and the mark "TargetIcon".
/// </summary>
public class ViewNavigationEffect : View
{
    public const int GREEN = 1;
    public const int ORANGE = 2;
    public const int RED = 3;

    private readonly ImageView[] wave;
    private readonly ImageView? targetIcon;
    private bool isPlayable;
    private bool isSelectable;
    private bool isSelect;
    private bool isShow = true;
    private int playableColor = GREEN;

    public ViewNavigationEffect(SceneObject obj) : base(obj)
    {
        wave = FindView<ImageView>("Wave1") is { } first ? [first, Need<ImageView>("Wave2")] : [];
        targetIcon = FindView<ImageView>("TargetIcon");
        Refresh(restart: true);
    }

    public ViewNavigationEffect(string path) : this(Inflate(path))
    {
    }

    /// <summary>Being a possible target counts for more than being playable.</summary>
    private string? LightState => isSelectable ? "NavigationEffect_Orange" : playableColor switch
    {
        GREEN => "NavigationEffect_EmeraldGreen",
        RED => "NavigationEffect_CoralRed",
        _ => null,
    };

    public void Select() => SetSelect(true);

    public void Unselect() => SetSelect(false);

    public bool ToggleSelect()
    {
        SetSelect(!isSelect);
        return isSelect;
    }

    public bool IsSelect() => isSelect;

    public void SetSelectable(bool selectable)
    {
        isSelectable = selectable;
        Refresh(restart: true);
    }

    public bool IsSelectable() => isSelectable;

    public void SetPlayable(bool playable)
    {
        isPlayable = playable;
        Refresh(restart: true);
    }

    public bool IsPlayable() => isPlayable;

    /// <summary>Shows with the next change of a flag, so it is set before <see cref="SetPlayable"/>.</summary>
    public void SetPlayableColor(int color) => playableColor = color;

    /// <summary>Hides or shows all lights and the mark; the flags stay as they are.</summary>
    public void ShowNavigation(bool show)
    {
        isShow = show;
        Refresh(restart: true);
    }

    [Vocabulary]
    public void SetImageSource(string path) => Array.ForEach(wave, image => image.SetImageSource(path));

    private void SetSelect(bool select)
    {
        isSelect = select;
        Refresh(restart: false);
    }

    private void Refresh(bool restart)
    {
        if (restart)
        {
            Stop();
            ShowWaves(false);
            targetIcon?.SetActive(false);
        }

        if (!isShow)
        {
            return;
        }

        targetIcon?.SetActive(isSelect);

        // Without a light nothing is played: a grid of resting cards must cost nothing.
        if (isSelectable || isPlayable)
        {
            ShowWaves(true);
            if (LightState is { } state)
            {
                Play(state);
            }
        }
    }

    private void ShowWaves(bool show)
    {
        foreach (var image in wave)
        {
            image.SetActive(show);
        }
    }
}
