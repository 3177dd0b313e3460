using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Cards;

/// <summary>Tells how many copies go, or have gone, and what they yield.</summary>
public abstract class DisenchantsConfirmDialogBase(string path) : CommonDialog(path)
{
    public static int ConvMarkCode(Item card) => Disenchantment.MarkOf(card);

    public void Show(Disenchantment what) => ShowTotals(what.Copies, what.Yield);

    public void Show(List<UserCardData> cardData) => Show(new Disenchantment(cardData.Select(card => (card, CopiesOf(card)))));

    /// <param name="mark">The materials of the suits, each at the place that <see cref="ConvMarkCode"/> tells.</param>
    public void Show(int count, int gold, int[] mark, int medal) => ShowTotals(
        count, [new(ItemIds.ID_GOLD, gold), new(ItemIds.ID_MEDAL, medal), .. Disenchantment.Marks.Zip(mark, static (id, total) => new Item(id, total))]);

    /// <summary>
    /// Names what is easily overlooked among many cards: those of which no copy stays, and those that still evolve and can then
    /// use their copies again.
    /// </summary>
    public void Warn(List<UserCardData> cards)
    {
        var (lost, growing) = (cards.Count(card => CopiesOf(card) == card.count), cards.Count(card => CopiesOf(card) > 0 && card.isEvolve()));
        var warnings = new List<string>();
        if (lost > 0)
        {
            warnings.Add($"{lost}種類の札が、すべてなくなります");
        }

        if (growing > 0)
        {
            warnings.Add($"覚醒後の合成に使える札が{growing}種類、含まれています");
        }

        if (warnings.Count > 0)
        {
            SetMessage(string.Join('\n', warnings));
        }
    }

    protected virtual int CopiesOf(UserCardData card) => card.count;

    protected virtual void ShowTotals(int copies, IReadOnlyList<Item> yield)
    {
        Write("Text_CardValue", Util.NumberString(copies));
        Need<YieldView>("Yield").Show(yield);
        Show();
    }
}

public sealed class DisenchantsConfirmDialog() : DisenchantsConfirmDialogBase("deck/UI_DE_40013000_LiquifyCheck")
{
    protected override int CopiesOf(UserCardData card) => Disenchantment.SpareCopies(card);
}

public sealed class DisenchantsMaxConfirmDialog() : DisenchantsConfirmDialogBase("deck/UI_DE_40015000_LiquifyChanceMaxCheck")
{
    protected override int CopiesOf(UserCardData card) => card.count - 1;
}

public class DisenchantsResultDialog(string path) : DisenchantsConfirmDialogBase(path)
{
    public const string Chime = "sound/se/se_083";

    public DisenchantsResultDialog() : this("deck/UI_DE_40014000_LiquifyChecked")
    {
    }

    protected override void ShowTotals(int copies, IReadOnlyList<Item> yield)
    {
        Sound.PlaySe(Chime);
        base.ShowTotals(copies, yield);
    }
}

[Vocabulary]
public sealed class DisenchantsMaxResultDialog() : DisenchantsResultDialog("deck/UI_DE_40016000_LiquifyChanceMaxChecked");
