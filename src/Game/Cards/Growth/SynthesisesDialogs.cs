/*
 * Shows a batch of syntheses as rows of old and new chance above a total in gold. The two dialogs
 * at the end differ in how they build the lines: one looks ahead from the cards as they are, the
 * other looks back from cards already grown. Both pass them to the shared Show, which sizes the
 * dialog and fills a list view that reuses its rows.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>Lists cards with their chance before and after a synthesis, and what all of it costs.</summary>
public abstract class SynthesisesConfirmDialogBase(string path) : CommonDialog(path)
{
    private const float RowPitch = 128;
    private const float MostRowsInView = 5.5f;

    [Vocabulary]
    public static int ConvMarkCode(Item card) => Disenchantment.MarkOf(card);

    /// <summary>Takes the totals that a disenchanting has; a synthesis has only the gold of them.</summary>
    public void Show(int count, int gold, int[] mark, int medal) => Show([], gold);

    /// <summary>
    /// The total is copies times the price per copy, summed over the lines, so it always fits the
    /// rows shown.
    /// </summary>
    protected void Show(List<Line> lines) => Show(lines, lines.Sum(static line => line.Copies * line.Card.GetSynthesizeGold()));

    private void Show(List<Line> lines, int gold)
    {
        // The dialog's own height has room for one row, and each further one adds a pitch, up to
        // 5.5 rows; the rest is scrolled to. 4 rows add 3 × 128 = 384, 10 rows add 4.5 × 128 =
        // 576, and an empty list adds nothing. The sum builds on the present height, so a second
        // Show on the same dialog would add to it again.
        SetHeight(GetHeight() + (RowPitch * (Math.Clamp(lines.Count, 1, MostRowsInView) - 1)));
        Write("Text_GoldValue", Util.NumberString(gold));
        Show();
        Need<SynthesisesCardListView>("Scroll View").SetList(lines);
    }

    protected sealed record Line(Card Card, int Copies, int LevelBefore, int LevelAfter)
    {
        public string Text =>
            $"{Card.GetName()}  {Card.ConvChanceValue(LevelBefore)}→{Card.ConvChanceValue(LevelAfter)}{(Card.CanEvolve() ? "  覚醒可能" : "")}";
    }

    private sealed class SynthesisesCardListView(SceneObject obj) : ListView<Line>(obj)
    {
        public override View GetView(int position, View? convertView, ViewGroup parent)
        {
            // A row that scrolled out comes back as convertView with its old content, so SetData
            // must overwrite everything that depends on the line.
            var row = convertView as SynthesisesCardListItem ?? new();
            row.SetData(GetItem(position));
            return row;
        }
    }

    private sealed class SynthesisesCardListItem : View
    {
        private readonly CardIcon _face;

        public SynthesisesCardListItem() : base("deck/ui/DeckEdit_Common/UI_DE_50000000_SynthesisListItem") => _face = Need<CardIcon>("Face");

        public void SetData(Line line)
        {
            _face.SetCard(line.Card);
            var text = Need<TextView>("Text_Line");
            text.SetText(line.Text);
            text.SetTextColor(Palette.Of(text, line.Card.CanEvolve()));
        }
    }
}

public sealed class SynthesisesConfirmDialog() : SynthesisesConfirmDialogBase("deck/UI_DE_40011000_SynthesisCheck")
{
    /// <summary>Each card takes all the copies that it can.</summary>
    public void Show(List<UserCardData> cardData) => Show(
    [
        .. from card in cardData
           let copies = card.GetSynthesisCount()
           where copies >= 1
           select new Line(card, copies, card.lv, card.lv + (copies * card.GetChanceStep())),
    ]);
}

public sealed class SynthesisesResultDialog() : SynthesisesConfirmDialogBase("deck/UI_DE_40012000_SynthesisChecked")
{
    /// <summary>Shows a request that has been booked.</summary>
    public void Show(List<UserCardData.IDSList> lst)
    {
        Sound.PlaySe(SynthesisResultDialog.Chime);
        Show(lst.ConvertAll(static entry =>
        {
            var card = UserCardData.Get(entry.id)!;
            // The card already has its new level, so the old one is reckoned back from the
            // request: level 30 after 4 copies with a step of 5 gives 30 - 20 = 10.
            return new Line(card, entry.count, card.lv - (entry.count * entry.step), card.lv);
        }));
    }
}
