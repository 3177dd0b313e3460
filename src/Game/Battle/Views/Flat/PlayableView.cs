/*
 * Turns four flags into one outline colour. The flag setters go through Change, which stores the
 * value and has Refresh pick the colour and decide whether onUpdate should pulse its alpha.
 * SetOutlineColor writes the colour and marks the vertices dirty.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>A picture whose outline tells that it can be played, can be chosen, or is chosen.</summary>
[Vocabulary]
public sealed class PlayableView : ImageView
{
    private const int PulseMilliseconds = 1000;

    private readonly Outline _outline;
    private bool isPlayable;
    private bool isSelectable;
    private bool isSelect;
    private bool isShow = true;
    private bool animAlpha;

    public PlayableView(SceneObject obj) : base(obj)
    {
        _outline = obj.GetOrAdd<Outline>();
        SetOutline(4, 16);
        Refresh();
    }

    public bool IsSelect() => isSelect;

    public void Select() => Change(ref isSelect, true);

    public void Unselect() => Change(ref isSelect, false);

    public bool ToggleSelect()
    {
        Change(ref isSelect, !isSelect);
        return isSelect;
    }

    public void SetSelectable(bool selectable) => Change(ref isSelectable, selectable);

    public void SetPlayable(bool playable) => Change(ref isPlayable, playable);

    public void ShowNavigation(bool show) => Change(ref isShow, show);

    public void SetOutline(float radius, int division)
    {
        (_outline.effectRadius, _outline.effectDivision) = (radius, division);
        SetVerticesDirty();
    }

    public void SetOutlineColor(float red, float green, float blue, float alpha)
    {
        _outline.effectColor = new(red, green, blue, alpha);
        SetVerticesDirty();
    }

    protected override void onUpdate()
    {
        if (animAlpha)
        {
            // Alpha swings between 0 and 0.5 once in 1000 ms: 250 ms into the cycle it is 0.5, at
            // 750 ms it is 0. Reading the clock, not a start time of its own, keeps pulsing views
            // in step.
            var (colour, turn) = (_outline.effectColor, UnixTime.MSec() % PulseMilliseconds / (float)PulseMilliseconds);
            SetOutlineColor(colour.R, colour.G, colour.B, 0.25f + (0.25f * MathF.Sin(MathF.Tau * turn)));
        }
    }

    private void Change(ref bool flag, bool value)
    {
        flag = value;
        Refresh();
    }

    private void Refresh()
    {
        animAlpha = isShow && !isSelect && (isSelectable || isPlayable);
        // The first match wins: hidden, chosen, selectable, playable. The alpha of 0 for the last
        // two holds only until onUpdate pulses it, while the chosen red stays steady because
        // animAlpha is off.
        var (red, green, blue, alpha) = !isShow ? default
            : isSelect ? (1, 0, 0, 1)
            : isSelectable ? (1, 0.5f, 0.25f, 0)
            : isPlayable ? (0, 0.25f, 1, 0)
            : (0f, 0f, 0f, 0f);
        SetOutlineColor(red, green, blue, alpha);
    }
}
