using System.Numerics;
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Views;

/// <summary>A stack of banners that tell what skills and spells just did, the newest on top. A tap sends one away early.</summary>
public sealed class SimpleActionLogView : LinearLayout
{
    public const int REMOVE_DELAY = 5000;

    private readonly Stack<ItemView> pool = [];
    private readonly Vector2 _place;
    private readonly GivingWay _givingWay;
    private int _room = int.MaxValue;

    public SimpleActionLogView(SceneObject obj) : base(obj)
    {
        SetOrientation(VERTICAL);
        _place = GetPosition();
        _givingWay = new(this, 0.13f);
    }

    public void AddLog(string name, string desc, bool isSelf)
    {
        var item = pool.Count > 0 ? pool.Pop() : new ItemView();
        item.SetVisible(true);
        item.Fill(name, desc, isSelf ? InfoView.COLOR_BLUE : InfoView.COLOR_RED);
        item.SetOnClickListener(_ => item.PlayOut(Release, 0));
        AddView(item);
        item.PlayIn(() => item.PlayOut(Release, REMOVE_DELAY));

        void Release()
        {
            RemoveView(item);
            item.SetVisible(false);
            pool.Push(item);
        }
    }

    /// <summary>Fades the banners out while another text lies in their place, and in again.</summary>
    public void GiveWay(bool givesWay) => _givingWay.Set(givesWay);

    /// <summary>Hangs the log on a point of the screen, or back in its own place. Only so many of the newest banners are seen.</summary>
    public void HangOn(Vector2? screenPoint, int room)
    {
        if (_room != room)
        {
            _room = room;
            FadeOldest();
        }

        if (screenPoint is { } point)
        {
            SetScreenPosition(point);
        }
        else
        {
            SetPosition(_place);
        }
    }

    public override void AddView(View view) => Glide.Through(this, Easing.OutQuart, () => AddView(view, 0));

    public override void RemoveView(View view) => Glide.Through(this, Easing.OutQuart, () => base.RemoveView(view));

    protected override void Layout()
    {
        base.Layout();
        FadeOldest();
    }

    private void FadeOldest()
    {
        for (var i = 0; i < GetChildCount(); i++)
        {
            GetChildAt(i).SetAlpha(i < _room ? 1 : 0);
        }
    }

    /// <summary>The log moves the item up and down; its banner slides sideways within it.</summary>
    private sealed class ItemView : View
    {
        private readonly InfoView infoView = new();

        public ItemView() : base(new SceneObject("ItemView", rect: true)) => AddView(infoView);

        public void Fill(string title, string message, int color)
        {
            // A card's suit and number stand above its name.
            infoView.SetText(title.Replace(' ', '\n'), message);
            infoView.SetColor(color);
            SetWidth(infoView.GetWidth());
            SetHeight(infoView.GetHeight());
        }

        public void PlayIn(Action onComplete)
        {
            infoView.SetPosition(GetWidth(), 0);
            FadeByDistance();
            Slide(0).Then(onComplete);
        }

        public void PlayOut(Action onComplete, int delay) => Slide(GetWidth()).Delay(delay / 1000f).Then(onComplete);

        private Tween Slide(float x)
        {
            Tweens.Cancel(infoView);
            return Tweens.MoveAnchored(infoView, new(x, 0), Glide.Seconds).Ease(Easing.OutQuart).EachStep(_ => FadeByDistance());
        }

        /// <summary>The log keeps clear of the edge, so a banner's way out ends on the screen.</summary>
        private void FadeByDistance() => infoView.SetAlpha(1 - (infoView.GetPosX() / GetWidth()));
    }
}
