using System.Numerics;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Quests.Play;

/// <summary>The chests of one kind of reward, in rows.</summary>
internal sealed class ChestFrame : View
{
    private const int Columns = 5;

    /// <summary>Chests that do not fill a row grow until they do, up to this.</summary>
    private const float LargestScale = 1.6f;

    /// <summary>Room above the first row, where NEW reaches over a card's corner, and as much below the last.</summary>
    private const float Margin = 24;
    private static readonly Vector2 Pitch = new(180, 248);

    private readonly View _none;
    private List<ChestItem>? _chests;

    public ChestFrame(SceneObject obj) : base(obj)
    {
        _none = Need<View>("Text_ItemNone");
        _none.SetVisible(false);
    }

    /// <summary>Sets the chests down, unless they stand already.</summary>
    public void Fill(List<Item> items)
    {
        if (_chests is not null)
        {
            return;
        }

        _chests = items.ConvertAll(static item => new ChestItem(item));
        _none.SetVisible(items.Count == 0);
        var grid = Need<View>("Content");
        var rows = (items.Count + Columns - 1) / Columns;
        grid.SetHeight(Math.Max(grid.GetHeight(), (rows * Pitch.Y) + (2 * Margin)));
        var across = Math.Min(items.Count, Columns);
        var scale = Math.Min(LargestScale, (float)Columns / Math.Max(across, 1));
        foreach (var (index, chest) in _chests.Index())
        {
            grid.AddView(chest);
            chest.SetScale(scale);
            chest.SetPosition(((index % Columns) - ((across - 1) / 2f)) * Pitch.X * scale, (((rows - 1) / 2f) - (index / Columns)) * Pitch.Y);
        }
    }

    /// <summary>Opens one chest after the other; a marvel among them has its moment before the next.</summary>
    public IEnumerator<object?> OpenInTurn(NewCardShow show)
    {
        foreach (var chest in _chests ?? [])
        {
            yield return Steps.Await(chest.Open);
            if (chest.Marvel is { } card)
            {
                yield return Steps.Await(done => show.Show(card, chest, done));
            }
        }
    }

    public void OpenAll() => _chests?.ForEach(static chest => chest.Open());
}
