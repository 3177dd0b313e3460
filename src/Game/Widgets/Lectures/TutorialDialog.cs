/*
 * Shows a lecture's pages in a pager and closes after the last one. Show(id) loads the content and
 * goes to the first page; the pager's selection listener then calls UpdateButton, which rebinds
 * and moves both buttons to suit the page.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Widgets;

/// <summary>The pages of a lecture, turned with two buttons.</summary>
public sealed class TutorialDialog : CommonDialog
{
    private readonly ViewPager _pager;
    private readonly ButtonView _previous;
    private readonly ButtonView _next;
    private readonly TextView _pageNumber;
    /// <summary>
    /// UpdateButton moves the buttons, so their places in the layout are kept here for restoring.
    /// </summary>
    private readonly float _previousX;
    private readonly float _nextX;

    public TutorialDialog() : base("tutorial/ui/UI_TT_00021010_TutorialDialog")
    {
        _pager = Need<ViewPager>("Scroll View");
        _pager.SetOnPageSelectedListener(_ => UpdateButton());
        _pager.SetEnabled(false);
        _pageNumber = Need<TextView>("TxtPage");
        _previous = Need<ButtonView>("BtnPrev");
        _previous.SetClickSe(SeData.Get(SeData.ID.BUTTON_BACK)?.GetTop());
        _next = Need<ButtonView>("BtnNext");
        (_previousX, _nextX) = (_previous.GetPosX(), _next.GetPosX());
    }

    public void Show(int id)
    {
        // An unknown id is logged and the dialog closed without its animation, before any content
        // is loaded.
        if (TutorialData.Get(id) is not { } lecture)
        {
            GameLog.Error($"There is no lecture {id}.");
            EnableAnimation(false);
            Close();
            return;
        }

        Show();
        _pager.SetContentView(new View("tutorial/ui/" + lecture.dialogFile));
        _pager.SetCurrentItem(0, false);
        Sound.PlaySysVoice(lecture.voice);
    }

    public void UpdateButton()
    {
        var (page, count) = (_pager.GetCurrentItem(), _pager.ItemCount());
        // With no pages the test is 0 >= -1, so the button still reads OK and closes.
        var isLast = page >= count - 1;
        _next.SetText(isLast ? "OK" : "次へ");
        // The handlers capture this page number and must be bound again after each turn.
        _next.SetOnClickListener(isLast ? _ => Close() : _ => _pager.SetCurrentItem(page + 1, true));
        _previous.SetVisible(page > 0);
        _previous.SetOnClickListener(_ => _pager.SetCurrentItem(page - 1, true));
        _previous.SetPosX(page > 0 ? _previousX : 0);
        _next.SetPosX(page > 0 ? _nextX : 0);
        _pageNumber.SetText(count > 1 ? $"{page + 1} / {count}" : "");
    }
}
