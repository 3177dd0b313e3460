/*
 * Runs the valid banners as an endless loop. Open picks them and shows the first; SetPage shows a
 * page and arms a timer that calls Slide. Slide moves the picture out, calls SetPage halfway and
 * brings the new picture in, which keeps the loop going. Timer, swipes and taps share bannerData
 * and pageIdx, while _slide holds the id of the running tween and keeps a second slide from
 * starting.
 */
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Home;

/// <summary>The banners that are valid now, one at a time. They slide by themselves and follow swipes; a tap follows the link.</summary>
public sealed class HomeBannerView : View
{
    private const int AUTO_SLIDE_TIME = 5000;
    private const float SLIDE_DURATION = 0.2f;

    private readonly ImageView image;
    private readonly View slideNavi;
    private readonly PageCountView pageCount;
    private readonly GestureDetector gesture = new();
    private List<HomeBannerData> bannerData = [];
    private int pageIdx;
    private Routine? autoSlideRun;
    private Action? onClose;
    private bool isDrag;
    private int _slide;

    public HomeBannerView(SceneObject obj) : base(obj)
    {
        image = Need<ImageView>("Img_Banner");
        slideNavi = Need<View>("Guide_Arrow");
        pageCount = Need<PageCountView>("CountBG");
        Need<ButtonView>("Btn_Close").SetOnClickListener(_ => Close());
        var tapArea = Need<View>("TapArea");
        tapArea.SetOnClickListener(_ =>
        {
            // A touch that counts as a drag must not open the link as well.
            if (!isDrag && IsValid())
            {
                WebDialog.JumpLink(bannerData[pageIdx].link);
            }
        });
        tapArea.SetOnDragListener((_, ev) =>
        {
            gesture.onDragEvent(ev);
            isDrag = ev.GetAction() is _DragEvent.ACTION_DRAG_START or _DragEvent.ACTION_DRAG;
        });
        gesture.SetOnSwipeListener((_, velocityX, velocityY) =>
        {
            // Mostly vertical swipes are ignored. A positive x velocity goes one page back, and
            // the picture leaves in that same direction.
            if (Math.Abs(velocityX) >= Math.Abs(velocityY))
            {
                Slide(velocityX > 0 ? -1 : 1);
            }
        });
        SetVisible(false);
    }

    public bool IsValid() => bannerData.Count > 0;

    public void SetOnCloseListener(Action? listener) => onClose = listener;

    public void Open(long time)
    {
        // A slide still under way would otherwise turn the page of the new list when its first
        // half ends.
        Tweens.Cancel(_slide);
        bannerData = [.. HomeBannerData.All.Where(banner => banner.IsValid(time))];
        if (!IsValid())
        {
            // Goes through Close so that the close listener hears of an empty list too.
            Close();
            return;
        }

        SetVisible(true);
        pageCount.SetPageCount(bannerData.Count);
        pageCount.SetVisible(bannerData.Count > 1);
        slideNavi.SetVisible(bannerData.Count > 1);
        slideNavi.Play("On");
        // A cancelled slide may have left the picture off its place and faint.
        Shift(0);
        SetPage(0);
        Play("On");
    }

    public void Close()
    {
        Runnable.Cancel(autoSlideRun);
        Tweens.Cancel(_slide);
        // The view stays visible until the closing animation reports its end; only then is the
        // listener told.
        Play("Off", _ =>
        {
            SetVisible(false);
            onClose?.Invoke();
        });
    }

    /// <summary>Before the first page comes the last, and after the last the first.</summary>
    public void SetPage(int idx)
    {
        if (!IsValid())
        {
            return;
        }

        // With three pages, -1 becomes 2 and 3 becomes 0.
        pageIdx = idx < 0 ? bannerData.Count - 1 : idx < bannerData.Count ? idx : 0;
        image.SetImageSource("home/ui/Banner/" + bannerData[pageIdx].img);
        pageCount.SetPage(pageIdx);
        StartAutoSlide();
    }

    public void StartAutoSlide()
    {
        // Each page change restarts the wait, so a page reached by a swipe also gets its full
        // time. A single banner has no timer.
        Runnable.Cancel(autoSlideRun);
        if (bannerData.Count > 1)
        {
            autoSlideRun = Runnable.Delay(() => Slide(1), AUTO_SLIDE_TIME, content);
        }
    }

    /// <summary>Goes one page on, or back with -1.</summary>
    public void Slide(int count)
    {
        // A request during a slide is dropped, not queued.
        if (Tweens.IsRunning(_slide) || !IsValid())
        {
            return;
        }

        // For count 1 the picture goes from 0 to -1, changes while fully faded, and returns from 1
        // to 0. The id of the second half replaces the first, so cancelling works in either half.
        _slide = Tweens.Value(image, 0, -count, SLIDE_DURATION, Shift).Ease(Easing.InQuart).Then(() =>
        {
            SetPage(pageIdx + count);
            _slide = Tweens.Value(image, count, 0, SLIDE_DURATION, Shift).Ease(Easing.OutQuart).Id;
        }).Id;
    }

    /// <summary>Moves the picture by a part of the panel's width; the farther out, the fainter it is.</summary>
    private void Shift(float part)
    {
        image.SetPosX(part * GetWidth());
        image.SetAlpha(1 - Math.Abs(part));
    }

    /// <summary>A dot for each page.</summary>
    private sealed class PageCountView(SceneObject obj) : View(obj)
    {
        private const float Distance = 28;

        private readonly List<PageView> _dots = [];

        public void SetPageCount(int count)
        {
            _dots.ForEach(static dot => dot.Destroy());
            _dots.Clear();
            for (var i = 0; i < count; i++)
            {
                var dot = new PageView();
                AddView(dot);
                // Centres the row on zero: three dots stand at -28, 0 and 28, two at -14 and 14.
                dot.SetPosition((i - ((count - 1) / 2f)) * Distance, 0);
                _dots.Add(dot);
            }
        }

        public void SetPage(int page)
        {
            foreach (var (index, dot) in _dots.Index())
            {
                dot.Switch(index == page);
            }
        }

        private sealed class PageView() : View("home/ui/Banner/UI_Banner_00001200_Count")
        {
            private bool isOn;

            public void Switch(bool on)
            {
                // Dots whose state stays the same do not replay their animation.
                if (on != isOn)
                {
                    isOn = on;
                    Play(on ? "On" : "Off");
                }
            }
        }
    }
}
