using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Menu;

/// <summary>The records of what the player has got, newest first.</summary>
public sealed class HistoryItemListView(SceneObject obj) : ListView<UserItemHistoryData>(obj)
{
    private Func<UserItemHistoryData, (string Title, string Note)> _describe = static _ => ("", "");

    /// <summary>Shows the first records of the history that was loaded last.</summary>
    public void ShowHistory(int most, Func<UserItemHistoryData, (string Title, string Note)> describe)
    {
        _describe = describe;
        SetList([.. UserItemHistoryData.All.Take(most)]);
    }

    public override View GetView(int position, View? convertView, ViewGroup parent)
    {
        var row = convertView as HistoryItemRow ?? new();
        var (title, note) = _describe(GetItem(position));
        row.SetData(GetItem(position), title, note);
        return row;
    }
}
