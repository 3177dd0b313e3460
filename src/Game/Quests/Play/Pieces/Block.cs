using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Quests.Play;

/// <summary>A square of the board. Its item and the player's piece stand on its mount; while it is pressed a balloon names it.</summary>
public sealed class Block : Model
{
    private const int HideDelay = 200;

    // How far above the square the balloon floats, in units of the canvas.
    private const float BalloonLift = 100;

    // How high it reaches from there, how near its tail may come to the sides, and how much larger than drawn it grows.
    private const float BalloonHeight = 206;
    private const float TailMargin = 53;
    private const float BalloonGrowth = 1.2f;

    private readonly ObjectWrapper mntPlayer = new(new SceneObject("MtpPlayer"));

    private BoardItem? item;
    private View? mntBalloon;
    private Routine? delayHide;

    public Block(string path) : base(path)
    {
        var ctrl = Need<ObjectWrapper>("Global_SRT");
        ctrl.AddChild(mntPlayer);
        mntPlayer.SetPosY(ctrl.GetBounds().Max.Y);
        Play("Loop");
    }

    public delegate bool OnClickCheckCallback();

    /// <summary>Gives way under the piece.</summary>
    public void Step() => Play("On");

    public ObjectWrapper GetPlayerMount() => mntPlayer;

    public BoardItem? GetItem() => item;

    public void SetItem(BoardItem item)
    {
        this.item = item;
        mntPlayer.AddChild(item);
    }

    public void DeleteItem()
    {
        item?.Destroy();
        item = null;
    }

    public void SetBalloon(int id, View layer, OnClickCheckCallback isBlockClick)
    {
        if (BoardData.GetBalloonPath(id) is not { } path)
        {
            return;
        }

        mntBalloon = new(path);
        mntBalloon.SetActive(false);
        layer.AddView(mntBalloon);
        SetOnTouchListener((_, touch) =>
        {
            if (touch.action != TouchEvent.ACTION_DOWN)
            {
                HideBalloon();
            }
            else if (isBlockClick())
            {
                ShowBalloon();
            }
        });
    }

    public void ShowBalloon()
    {
        if (mntBalloon is null)
        {
            return;
        }

        Runnable.Cancel(delayHide);
        PlaceBalloon(mntBalloon);
        mntBalloon.SetActive(true);
        mntBalloon.Play("On");
    }

    public void HideBalloon()
    {
        if (mntBalloon?.IsActive() == true)
        {
            Runnable.Cancel(delayHide);
            delayHide = Runnable.Delay(() => mntBalloon.Play("Off", static balloon => balloon.SetActive(false)), HideDelay, this);
        }
    }

    /// <summary>Near the edges of its layer the balloon stays whole: it comes down, and its picture moves inward over the tail.</summary>
    private void PlaceBalloon(View balloon)
    {
        balloon.SetScreenPosition(mntPlayer.GetScreenPosition());
        var (layer, picture) = (balloon.GetParent()!.GetRect().Size / 2, balloon.Need<View>("Picture"));
        var tail = Math.Clamp(balloon.GetPosX(), TailMargin - layer.X, layer.X - TailMargin);
        balloon.SetPosition(tail, Math.Min(balloon.GetPosY() + BalloonLift, layer.Y - BalloonHeight));
        var room = layer.X - (picture.GetWidth() * BalloonGrowth / 2);
        picture.SetPosX((Math.Clamp(tail, -room, room) - tail) / BalloonGrowth);
    }
}
