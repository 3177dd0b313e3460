/*
 * Shows an item on a two-sided view whose front and back are separate touch targets. SetIcon
 * stores the item and fills picture, name and count; subclasses override it and reach the shared
 * parts through the protected properties. SetShow turns the icon over, and IsShow reads that state
 * back from the rotation.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Widgets;

/// <summary>An item's picture with its name and count; like a card it can lie face down.</summary>
public class ItemIcon : View
{
    private readonly View front;
    private readonly View back;
    private readonly TextView txtName;

    public ItemIcon() : this(Inflate("item/Icon"))
    {
    }

    /// <summary>
    /// SetIcon is virtual, so a subclass's version runs here; the parts it needs have already been
    /// looked up by the chained constructor.
    /// </summary>
    public ItemIcon(Item item) : this() => SetIcon(item);

    public ItemIcon(SceneObject obj) : base(obj)
    {
        front = Need<View>("Front");
        back = Need<View>("Back");
        image = Need<ImageView>("Image");
        txtName = Need<TextView>("TxtName");
        txtMessage = Need<TextView>("TextMessage");
    }

    protected ImageView image { get; }

    protected TextView txtMessage { get; }

    protected Item? item { get; set; }

    /// <summary>The picture of anything but a card.</summary>
    public static string PictureOf(Item item) => "icon/" + (item.GetImgPath() is { Length: > 0 } name ? name : $"{item.GetId()}");

    public virtual void SetIcon(Item item)
    {
        this.item = item;
        image.SetVisible(true);
        // A card gets its name and count here, but its picture is left as it was.
        if (!item.IsCard())
        {
            image.SetImageSource(PictureOf(item));
        }

        txtName.SetText(item.GetName());
        SetItemCount(item.count);
    }

    public void SetItemCount(int count) => txtMessage.SetText($"{Util.NumberString(count)}コ");

    [Vocabulary]
    public void ShowLabel(bool mode)
    {
        txtName.SetVisible(mode);
        txtMessage.SetVisible(mode);
        // The picture leaves room for the labels only while they are there.
        image.SetPosY(mode ? 24 : 0);
        image.SetScale(mode ? 1 : 1.2f);
    }

    public override void SetOnClickListener(OnClick? listener)
    {
        // Listeners receive this icon as the sender, not the face that was hit. Null is passed on
        // as null rather than wrapped.
        OnClick? asIcon = listener is null ? null : _ => listener(this);
        front.SetOnClickListener(asIcon);
        back.SetOnClickListener(asIcon);
    }

    public override void SetOnTouchListener(OnTouch? listener)
    {
        OnTouch? asIcon = listener is null ? null : (_, touch) => listener(this, touch);
        front.SetOnTouchListener(asIcon);
        back.SetOnTouchListener(asIcon);
    }

    [Vocabulary]
    public Item? GetItem() => item;

    /// <summary>
    /// Gives 0 until an item has been set.
    /// </summary>
    [Vocabulary]
    public int GetId() => item?.GetId() ?? 0;

    [Vocabulary]
    public void SetShow(bool show)
    {
        SetRotationY(show ? 0 : 180);
        front.SetVisible(show);
        back.SetVisible(!show);
    }

    /// <summary>
    /// The margin of one degree absorbs float error around 0; a face-down icon stands at 180 and
    /// gives false.
    /// </summary>
    [Vocabulary]
    public bool IsShow() => GetRotationY() is > -1 and < 1;
}
