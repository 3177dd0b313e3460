/*
 * Offers the player's usable items on a board and hands the chosen one to the caller. Show has
 * UserItemData load first, then fills the list and opens the dialog from the load callback. A tap
 * on a row or on its button goes through Chosen, which closes the dialog and passes the item on
 * once that is done.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Quests.Play;

/// <summary>The items that can be used on a board.</summary>
public sealed class QuestItemDialog : CommonDialog
{
    private readonly ItemListView listView;

    public QuestItemDialog() : base("board/ui/Qst_UI_10001000_ItemListDialog") => listView = Need<ItemListView>("Scroll View");

    public delegate void OnItemClick(Item item);

    /// <summary>The listener gets the item when the dialog has closed.</summary>
    public void SetOnItemClickListener(OnItemClick onItemClick) => listView.Chosen = item => Close(() => onItemClick(item));

    public override void Show() => UserItemData.Load(() =>
    {
        List<Item> items = [.. UserItemData.All
            .Where(static item => item.GetUseEffect() is not null && item.count > 0)];
        listView.SetList(items);
        Need<View>("Text_ItemNone").SetVisible(items.Count == 0);
        base.Show();
    });

    private sealed class ItemListView(SceneObject obj) : ListView<Item>(obj)
    {
        /// <summary>
        /// Read at the moment of a tap, so the listener may be set after the dialog is shown; until
        /// then a tap does nothing.
        /// </summary>
        public Action<Item>? Chosen { get; set; }

        public override View GetView(int position, View? convertView, ViewGroup parent)
        {
            var row = convertView as ItemView ?? new();
            // A reused row gets a new listener here, or it would still answer for its earlier
            // position.
            row.SetData(GetItem(position), () => Chosen?.Invoke(GetItem(position)));
            return row;
        }
    }

    private sealed class ItemView() : View("board/ui/Qst_UI_10002000_ItemPanel")
    {
        public void SetData(Item item, Action onClick)
        {
            Write("Text_Name", item.ToString());
            Need<ImageView>("Img_Icon").SetImageSource("icon/" + item.GetImgPath());
            Write("Text_Note", item.GetItemData().desc);
            Write("Text_Possession", $"{Util.NumberString(item.count)}コ");
            Need<ButtonView>("BtnUse").SetOnClickListener(_ => onClick());
            SetOnClickListener(_ => onClick());
        }
    }
}
