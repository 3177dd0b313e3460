using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Shop;

/// <summary>Base of the dialogs that show what was bought.</summary>
public abstract class BuyResultBoardBase(string path, string icon = "Img_Icon") : CommonDialog(path)
{
    public void Show(ShopData item)
    {
        Need<ImageView>(icon).SetImageSource(item.Picture());
        Write("TxtMessage_SubTitle", $"{item.Name()}を購入しました。");
        Show();
    }
}

public sealed class BuyItemResultBoard() : BuyResultBoardBase("shop/ui/UI_SP_00021000_Dialog_ItemChecked");

/// <summary>Its positive button leads to the decks, where the sleeve is put on.</summary>
public sealed class BuySleeveResultBoard() : BuyResultBoardBase("shop/ui/UI_SP_00017000_Dialog_SleeveChecked", "Dummy_Card")
{
    public void SetOnClickCallback(Action? onClick) => SetOnPositiveClickListener(onClick);
}

/// <summary>Its positive button leads to the new deck.</summary>
public sealed class BuyDeckResultBoard() : BuyResultBoardBase("shop/ui/UI_SP_00019000_Dialog_DeckChecked")
{
    private int deckId;

    public void SetDeckID(int id) => deckId = id;

    public void SetOnClickCallback(Action<int>? onClick) => SetOnPositiveClickListener(() => onClick?.Invoke(deckId));
}
