/*
 * Builds the rows of a deck list, which are of two kinds: banners for decks and a creation row for
 * entries without one. GetItemType and GetView both decide by whether the entry has a deck, so the
 * two tests must stay alike. Taps reach the listeners through fields read at the time of the tap.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Widgets;

/// <summary>A list of decks, in which an entry without a deck offers to make one.</summary>
public sealed class DeckListView(SceneObject obj) : ListView<DeckDispData>(obj)
{
    private OnItemClick? onItemClick;
    private DeckListRow.OnImageClick? onImageClick;
    private bool showSettingIcon = true;

    public override void SetOnItemClickListener(OnItemClick? listener) => onItemClick = listener;

    public void SetOnImageClickListener(DeckListRow.OnImageClick? listener) => onImageClick = listener;

    /// <summary>Whether rows that are filled from now on offer their settings.</summary>
    public void ShowSettingIcon(bool mode) => showSettingIcon = mode;

    public override int GetItemType(int position) => GetItem(position).deck is null ? 1 : 0;

    public override View GetView(int position, View? convertView, ViewGroup parent)
    {
        var summary = GetItem(position);
        // A missing row or one of the other kind casts to null, and a new row is made.
        View row = summary.deck is null ? convertView as DeckListNewRow ?? new() : Fill(convertView as DeckListRow ?? new(), summary);
        // Set on each pass, since a reused row would otherwise report its former position.
        row.SetOnClickListener(_ => onItemClick?.Invoke(this, row, position));
        return row;
    }

    private DeckListRow Fill(DeckListRow row, DeckDispData summary)
    {
        row.SetData(summary);
        row.ShowSettingIcon(showSettingIcon);
        row.SetOnImageClickListener(showSettingIcon ? id => onImageClick?.Invoke(id) : null);
        return row;
    }
}
