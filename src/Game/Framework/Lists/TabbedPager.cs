namespace Quorvel.Game.Framework;

/// <summary>Pages side by side in "Pager" and their "Tabs", which follow each other.</summary>
public sealed class TabbedPager : View
{
    private readonly ViewPager _pager;
    private readonly ToggleButtonGroup _tabs;
    private ViewPager.OnPageSelected? _onPageSelected;

    public TabbedPager(SceneObject obj) : base(obj)
    {
        _pager = Need<ViewPager>("Pager");
        _tabs = Need<ToggleButtonGroup>("Tabs");
        _tabs.SetOnCheckedChangeListener((_, page) =>
        {
            _pager.SetCurrentItem(page, true);
            TabChosen?.Invoke(page);
        });
        _pager.SetOnPageSelectedListener(page =>
        {
            _tabs.Check(page);
            _onPageSelected?.Invoke(page);
        });
    }

    /// <summary>The player has tapped a tab, and its page begins to slide in.</summary>
    public event ViewPager.OnPageSelected? TabChosen;

    /// <summary>Hears of a page when it has come to rest.</summary>
    public void SetOnPageSelectedListener(ViewPager.OnPageSelected? listener) => _onPageSelected = listener;

    public void ShowPage(int page) => _pager.SetCurrentItem(page, false);
}
