using Quorvel.Game.Framework;

namespace Quorvel.Game.Widgets;

/// <summary>What captions and flashes have in common: they show only while their state "On" plays.</summary>
internal static class Captions
{
    public static View Hidden(this View parent, string name)
    {
        var view = parent.Need<View>(name);
        view.SetVisible(false);
        return view;
    }

    public static void PlayOnce(this View view, Action? callback = null)
    {
        view.SetVisible(true);
        view.Play("On", _ =>
        {
            view.SetVisible(false);
            callback?.Invoke();
        });
    }
}
