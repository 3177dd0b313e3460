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

    /// <summary>An empty chest.</summary>
    public ChestItem() : base("quest/ui/UI_QR_00004200_Icon_TresureBox")
    {
        Need<View>("Plain").SetVisible(false);
        SetEnabled(false);
    }

    public ChestItem(Item item) : this()
    {
        isCard = item.IsCard();
        Write(isCard ? "TxtCopies" : "TxtCount", isCard && item.count == 1 ? "" : $"×{Util.NumberString(item.count)}");
        if (isCard)
        {
            var reward = new Card(item.GetId(), 0);
            var face = CardView.FlatIn(Need<View>("Mnt_Item"));
            face.SetCard(reward);
            card = face;
            var isNew = UserCardData.Get(item.GetId()) is not { isNew: false };
            Need<View>("New").SetActive(isNew);
            Marvel = isNew && (reward.IsSummon() || reward.GetRare() > HighestCommonRarity) ? reward : null;
        }
        else
        {
            Need<View>("Plain").SetVisible(true);
            var icon = Need<RewardIcon>("Reward");
            icon.Show(item);
            card = icon;
        }

        SetOnClickListener(_ => ShowDetail(item));
    }

    /// <summary>The view of the reward, be it a card or not; null in an empty chest.</summary>
    [Vocabulary]
    public View? card { get; }

    public bool isCard { get; }

    /// <summary>The card in it, when that is new and rare enough to be shown large.</summary>
    public Card? Marvel { get; }

    [Vocabulary]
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
            Write("Text_Name", item.GetAmount());
            SetMessage(item.GetItemData().desc);
            Show();
        }
    }
}
