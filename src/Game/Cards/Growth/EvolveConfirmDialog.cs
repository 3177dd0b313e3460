/*
 * Compares a card with a preview one evolution higher and lists the items and gold needed. Show
 * sets canEvolve from the items alone, while CanEvolveWithItem decides whether the player can
 * confirm; Obstacle uses both the card and canEvolve to word the reason.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>Shows a card beside what it would become, what that takes, and what is still missing.</summary>
public sealed class EvolveConfirmDialog : ReplaceConfirmDialog
{
    private const int Slots = 3;

    /// <summary>False when an item is short.</summary>
    private bool canEvolve;

    public EvolveConfirmDialog() : base("deck/UI_Board_00002600_EvolveCheck", before: "Src", after: "Dst")
    {
    }

    public void Show(UserCardData card)
    {
        // The level is raised on a new object, so the player's own card keeps its evoLv while the
        // preview supplies the right-hand side.
        var evolved = new UserCardData(card) { evoLv = card.evoLv + 1 };
        ShowLevel(Need<View>("Src"), card);
        ShowLevel(Need<View>("Dst"), evolved);

        var items = card.GetNextEvolveNeedItems() ?? [];
        // A null list becomes empty, and All is true for an empty one, so a card that needs no
        // items never counts as short of them.
        canEvolve = items.All(UserItemData.IsValid);
        for (var i = 0; i < Slots; i++)
        {
            // Places past the end of the list get null and are hidden: two items leave AwakeItem03
            // inactive.
            ShowItem(Need<View>($"AwakeItem{i + 1:D2}"), items.ElementAtOrDefault(i));
        }

        var (cost, gold) = (card.GetNextEvolveNeedGold(), UserData.GetGold());
        Need<TextView>("Text_GoldValue").Show(Util.NumberString(cost), isShort: gold < cost);
        Write("Text_PossessionGoldValue", Util.NumberString(gold));

        var isPossible = card.CanEvolveWithItem();
        Need<View>("Question").SetActive(isPossible);
        Need<View>("DisableMask").SetActive(!isPossible);
        Write("Status", Obstacle(card));
        btnPositive!.SetEnabled(isPossible);
        Show(card, evolved);
    }

    private static void ShowLevel(View side, Card card)
    {
        side.Write("Text_MaxChance", card.GetMaxChance().ToString());
        for (var level = 1; level <= Card.MAX_EVOLVE_LV; level++)
        {
            side.Need<View>($"Awakened{level}").SetActive(card.evoLv >= level);
        }
    }

    private static void ShowItem(View slot, Item? item)
    {
        slot.SetActive(item is not null);
        if (item is null)
        {
            return;
        }

        var owned = UserItemData.Get(item.GetId()).count;
        slot.Need<ImageView>("Img_Icon").SetImageSource(ItemIcon.PictureOf(item));
        slot.Write("Text_AwakeName", item.GetName());
        // Owning exactly the needed number is not short: 5/5 passes, 4/5 is marked.
        slot.Need<TextView>("Text_AwakeValue").Show($"{Util.NumberString(owned)}/{Util.NumberString(item.count)}", isShort: owned < item.count);
    }

    /// <summary>
    /// Needs canEvolve to be set first. Missing chance is named before items, and gold is what
    /// remains once both are ruled out, so the text only holds when the evolution is not possible.
    /// At lv 3 with 5 needed, it asks for 2 more.
    /// </summary>
    private string Obstacle(Card card) =>
        !card.CanEvolve() ? $"チャンスがあと{card.GetNextEvolveNeedLv() - card.lv}必要です（あと{card.GetNextEvolveNeedCount()}枚合成）"
        : canEvolve ? "ゴールドが足りません"
        : "覚醒素材が足りません";
}
