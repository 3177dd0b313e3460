/*
 * Runs one shop list, for the category that the intent carries. onCreate reads the category and
 * builds the list, which is built anew when the game day changes or a purchase makes a row
 * obsolete. A row's buy button leads to BuyCrystal, which creates the board for the category,
 * hands it the completion callback and shows it. The board does the purchase and reports to
 * BuyComplete, which refreshes the player's status and, if needed, the list.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Shop;

/// <summary>Lists the sleeves, decks or items that are on sale.</summary>
public sealed partial class SceneShop : HomeSceneBase
{
    public const string Scene = "scene/Shop";

    private const string CategoryKey = "pos";

    private ShopCategory type;
    private ItemListView listView = null!;

    /// <summary>
    /// The category travels as an int, which onCreate casts back; an intent without one means
    /// Items.
    /// </summary>
    public static Intent MakeIntent(ShopCategory category) => new Intent().Set(CategoryKey, (int)category);

    /// <summary>Always true: the boards do the buying, and the server the refusing.</summary>
    [Vocabulary]
    public bool BuyItem(ShopData buy) => true;

    protected override void onCreate()
    {
        base.onCreate();
        type = (ShopCategory)GetIntent().Get(CategoryKey, (int)ShopCategory.Items);
        listView = Need<ItemListView>("Scroll View");
        listView.onBuy = BuyCrystal;
        Need<ButtonView>("BtnLead").SetOnClickListener(_ => Finish());
        MakeShopList();
    }

    protected override void onResume()
    {
        base.onResume();
        SetTitle("ショップ - " + type switch
        {
            ShopCategory.Decks => "構築済みデッキ",
            ShopCategory.Sleeves => "スリーブ",
            _ => "アイテム",
        });
        SetCurrentTabButton(HomeUI.TAB_SHOP);
        if (HasMissedNewDay)
        {
            MakeShopList();
        }
    }

    protected override void onDayChanged()
    {
        base.onDayChanged();
        MakeShopList();
    }

    /// <summary>
    /// Only goods with a limit of 1 can be sold out, and they are once the player owns them.
    /// </summary>
    private static bool IsSoldOut(ShopData row) => row.limit == 1 && UserItemData.Contains(row.GetItemData());

    private void MakeShopList()
    {
        if (type == ShopCategory.Decks)
        {
            List(PrebuiltDeckData.All);
            return;
        }

        // Ownership decides what is sold out, so the cached items are dropped and loaded again
        // before the filter runs.
        UserItemData.ClearCache();
        // For Sleeves the comparison keeps the sleeves; for Items, false == false keeps the rest.
        UserItemData.Load(() => List(ShopData.All
            .Where(row => !IsSoldOut(row) && row.GetItemData().IsSleeve() == (type == ShopCategory.Sleeves))));
    }

    private void List(IEnumerable<ShopData> rows)
    {
        listView.SetList([.. rows.Where(static row => row.IsValid(ApiRequest.GetServerTime()))]);
        Need<View>("Empty").SetVisible(listView.ItemCount() == 0);
    }

    /// <summary>
    /// Handles a row of whatever category the list shows; where CreateBoard gives null, nothing
    /// happens.
    /// </summary>
    private void BuyCrystal(ShopData purchase)
    {
        var board = CreateBoard();
        board?.SetOnCompleteCallback(result => BuyComplete(purchase, result));
        board?.Show(purchase);
    }

    private ShopBoardBase? CreateBoard()
    {
        const int allDecks = 0;
        switch (type)
        {
            case ShopCategory.Crystals:
                return DialogController.CreateDialog<BuyCrystalBoard>();
            case ShopCategory.Stamina:
                return DialogController.CreateDialog<BuyStaminaConfirmBoard>();
            case ShopCategory.Sleeves:
                var sleeve = DialogController.CreateDialog<BuySleeveConfirmBoard>();
                sleeve.SetOnDeckCallback(() => StartScene("scene/Deck", null, 0));
                return sleeve;
            case ShopCategory.Decks:
                var deck = DialogController.CreateDialog<BuyDeckConfirmBoard>();
                deck.SetOnClickCallback(id => StartScene("scene/DeckList", new Intent().Set("Category", allDecks).Set(CardListIntents.DeckKey, id), 0));
                return deck;
            case ShopCategory.Items:
                return DialogController.CreateDialog<BuyItemConfirmBoard>();
            default:
                return null;
        }
    }

    /// <summary>
    /// Also runs with false, after a shortage or a refusal by the server. The status then stays as
    /// it is, but a row whose sale has ended still rebuilds the list.
    /// </summary>
    private void BuyComplete(ShopData purchase, bool result)
    {
        if (result)
        {
            RefreshPlayerStatus();
        }

        // What can be owned only once must not be offered again, nor what the shop has taken out of its list meanwhile.
        if ((result && purchase.limit == 1) || !purchase.IsValid(ApiRequest.GetServerTime()))
        {
            MakeShopList();
        }
    }
}
