/*
 * Sorts a yield into gold, medals and the remaining materials: the first two are summed into
 * texts, the rest become icons in a centred row. Show may be called again, since it clears the
 * icons of the call before; _slots remembers them for that.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>What disenchanting yields: materials in a row of slots, gold and medals below.</summary>
internal sealed class YieldView(SceneObject obj) : View(obj)
{
    private const float SlotScale = 0.74f;
    private const float SlotPitch = 218;

    private readonly List<ItemIcon> _slots = [];

    /// <summary>Leaves the gold alone in the middle, for a card that yields no medals.</summary>
    public void HideMedals()
    {
        Need<View>("Medal").SetActive(false);
        var gold = Need<View>("Gold");
        gold.SetAnchor(0.5f, 0.5f, 0, 0);
        // Corrects for the pivot so that the middle of the view, not its pivot, sits on the
        // anchor. With pivot 0 and width 200 the position is -100.
        gold.SetPosX((gold.GetPivot().X - 0.5f) * gold.GetWidth());
    }

    public void Show(IReadOnlyList<Item> yield)
    {
        Write("Text_GoldValue", Util.NumberString(yield.Where(static item => item.IsGold()).Sum(static item => item.count)));
        Write("Text_MedalValue", Util.NumberString(yield.Where(static item => item.itemData.IsMedal()).Sum(static item => item.count)));

        _slots.ForEach(static slot => slot.Destroy());
        _slots.Clear();
        var row = Need<View>("Marks");
        // Items with a mark code of 0 or more are sorted by that code, others by their id.
        var materials = yield.Where(static item => item.count != 0 && !item.IsGold() && !item.itemData.IsMedal())
            .OrderBy(static item => Disenchantment.MarkOf(item) is >= 0 and var mark ? mark : item.GetId()).ToList();
        // The row only ever shrinks: 5 slots need 1090, so a width of 872 gives 0.8.
        row.SetScale(Math.Min(1, GetWidth() / (SlotPitch * Math.Max(materials.Count, 1))));
        foreach (var (index, item) in materials.Index())
        {
            var slot = new ItemIcon(item);
            row.AddView(slot);
            slot.SetScale(SlotScale);
            // Offsets are taken from the middle of the row: 3 slots lie at -218, 0 and 218.
            slot.SetPosition((index - ((materials.Count - 1) / 2f)) * SlotPitch, 0);
            _slots.Add(slot);
        }
    }
}
