/*
 * Turns a unit's state into its highlight: waves in one of two colours and a target icon. Four
 * flags hold that state, and Refresh is where they become something seen. A change to playable,
 * selectable or shown goes through Restart, which stops the animation and hides the waves before
 * Refresh draws anew. A change of selection goes straight to Refresh.
 */
using Quorvel.Engine.Drawing;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>A unit's highlight: green when it can act, orange when it can be chosen, and a mark once it is.</summary>
public sealed class NavigationEffect : ObjectWrapper
{
    public const int WAVE_NUM = 2;

    private readonly SpriteObject[] wave;
    private readonly SpriteObject targetIcon;
    private bool isPlayable;
    private bool isSelectable;
    private bool isSelect;
    private bool isShow;

    public NavigationEffect(SceneObject obj) : base(obj)
    {
        // Children are numbered from 1, so with WAVE_NUM at 2 these are Wave/Wave1 and Wave/Wave2.
        wave = [.. Enumerable.Range(1, WAVE_NUM).Select(number => Need<SpriteObject>("Wave/Wave" + number))];
        targetIcon = Need<SpriteObject>("TargetIcon");
        // Comes last, as it already draws on the waves and the icon found above.
        Clear();
    }

    public bool IsSelect() => isSelect;

    public bool IsSelectable() => isSelectable;

    public bool IsPlayable() => isPlayable;

    public void Select() => SetSelect(true);

    public void Unselect() => SetSelect(false);

    public bool ToggleSelect()
    {
        SetSelect(!isSelect);
        return isSelect;
    }

    public void SetSelectable(bool selectable)
    {
        isSelectable = selectable;
        Restart();
    }

    public void SetPlayable(bool playable)
    {
        isPlayable = playable;
        Restart();
    }

    public void ShowNavigation(bool show)
    {
        isShow = show;
        Restart();
    }

    [Vocabulary]
    public void SetImageSource(string path) => SetImageSource(AssetManager.Load<Sprite>(path));

    public void SetImageSource(Sprite? sprite) => Array.ForEach(wave, each => each.SetImageSource(sprite));

    public void SetTargetIconScale(float scale) => targetIcon.SetScale(scale);

    public void SetTargetIconCenter(float x, float y, float z) => targetIcon.SetPosition(x, y, z);

    public void SetTargetIconGlobalCenter(float x, float y, float z) => targetIcon.SetGlobalPosition(new(x, y, z));

    public void EnableZTest(bool enabled)
    {
        foreach (var picture in wave.Append(targetIcon))
        {
            picture.GetMaterial().DepthTest = enabled;
        }
    }

    internal void Clear()
    {
        isPlayable = false;
        isSelectable = false;
        isSelect = false;
        // Showing is the resting state: with the other flags false no wave appears, and a later
        // SetPlayable(true) is seen at once.
        isShow = true;
        Restart();
    }

    private void SetSelect(bool select)
    {
        isSelect = select;
        Refresh();
    }

    private void Restart()
    {
        Stop();
        ShowWaves(false);
        Refresh();
    }

    private void Refresh()
    {
        // While hidden, the flags are still stored, so ShowNavigation(true) later draws whatever
        // they have become.
        if (!isShow)
        {
            return;
        }

        targetIcon.SetVisible(isSelect);
        if (isSelectable || isPlayable)
        {
            ShowWaves(true);
            // Orange wins when both flags are set: a unit that is playable and selectable shows as
            // selectable.
            Play(isSelectable ? "NavigationEffect_Orange" : "NavigationEffect_EmeraldGreen");
        }
    }

    private void ShowWaves(bool show) => Array.ForEach(wave, each => each.SetVisible(show));
}
