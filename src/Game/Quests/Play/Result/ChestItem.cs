using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Quests.Play;

/// <summary>A treasure chest with a reward in it. Once open, a tap tells more about the reward.</summary>
public sealed class ChestItem : View
{
    private const int SoundDelay = 240;
    private const int HighestCommonRarity = 4;

    private bool _isOpening;

    public ChestItem(Item item) : base("quest/ui/UI_QR_00004200_Icon_TresureBox")
    {
        var (mount, plain) = (Need<View>("Mnt_Item"), Need<View>("Plain"));
        plain.SetVisible(!item.IsCard());
        Need<TextView>(item.IsCard() ? "TxtCopies" : "TxtCount").SetText(item.IsCard() && item.count == 1 ? "" : $"×{Util.NumberString(item.count)}");
        if (item.IsCard())
        {
            var card = new Card(item.GetId(), 0);
            CardView.FlatIn(mount).SetCard(card);
            var isNew = UserCardData.Get(item.GetId()) is not { isNew: false };
            Need<View>("New").SetActive(isNew);
            Marvel = isNew && (card.IsSummon() || card.GetRare() > HighestCommonRarity) ? card : null;
        }
        else
        {
            plain.Need<RewardIcon>("Reward").Show(item);
        }

        SetOnClickListener(_ => ShowDetail(item));
        SetEnabled(false);
    }

    /// <summary>The card in it, when that is new and rare enough to be shown large.</summary>
    public Card? Marvel { get; }

    public bool isOpen { get; private set; }

    /// <summary>Opens it, unless it is opening already.</summary>
    public void Open(Action? callback = null)
    {
        if (_isOpening)
        {
            return;
        }

        _isOpening = true;
        Runnable.Delay(static () => Sound.PlaySeOnce("sound/se/se_074"), SoundDelay, content);
        Play("On", _ =>
        {
            isOpen = true;
            SetEnabled(true);
            callback?.Invoke();
        });
    }

    private static void ShowDetail(Item item)
    {
        if (item.IsCard())
        {
            CardDetailBoard.ShowDetail(new Card(item.GetId(), 0), true, null, null, null, false, true, null);
        }
        else
        {
            DialogController.CreateDialog<ItemDetailDialog>().Show(item);
        }
    }

    private sealed class ItemDetailDialog() : CommonDialog("quest/ui/UI_QR_00014000_ItemDetails")
    {
        public void Show(Item item)
        {
            Need<RewardIcon>("mtp").Show(item);
            Need<TextView>("Text_Name").SetText(item.GetAmount());
            SetMessage(item.GetItemData().desc);
            Show();
        }
    }
}
