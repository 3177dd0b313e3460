/*
 * Mixes ordinary reward rows with gaps and a closing message in a single list. Markers travel as
 * items with a negative count, and GetItemType turns that count into the row type by which GetView
 * picks the view. ConfirmAllDialog appends Ending to the presents.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Menu;

/// <summary>A list of received things, in which items without an id stand for a gap or for the closing message.</summary>
public sealed class MiniItemListViewWithMessageBase(SceneObject obj) : MiniItemListViewBase<PresentItemView>(obj)
{
    private const int Spacing = -1;
    private const int Message = -2;
    private const int Thing = 0;

    public static Item[] Ending => [new(0, Spacing), new(0, Message), new(0, Spacing)];

    /// <summary>
    /// Only the count is tested, so a real item must never carry -1 or -2.
    /// </summary>
    public override int GetItemType(int position) => GetItem(position) is { count: Spacing or Message } marker ? marker.count : Thing;

    /// <summary>
    /// A reused view of the wrong kind fails the cast and is replaced by a new one.
    /// </summary>
    public override View GetView(int position, View? convertView, ViewGroup parent) => GetItemType(position) switch
    {
        Spacing => convertView as PresentReceivedSpacingView ?? new(),
        Message => convertView as PresentReceivedMessageView ?? new(),
        _ => base.GetView(position, convertView, parent),
    };

    private sealed class PresentReceivedSpacingView() : View("menu/ui/UI_Menu_00033230_Spacing");

    private sealed class PresentReceivedMessageView() : View("menu/ui/UI_Menu_00033220_Message");
}
