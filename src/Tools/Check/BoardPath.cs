/*
 * Tests the shape of a board by counting how many of the four side neighbours of each square are
 * squares too. FindFaults first compares row lengths and square types and stops if they are wrong,
 * since the later steps rely on an even grid; then it looks at the corner, the neighbours and the
 * number of starts and bosses.
 */
using Quorvel.Game.Master;

namespace Quorvel.Tools.Check;

/// <summary>A board is one line of squares from the start to the boss. Lanes that touch would open a second way.</summary>
internal sealed class BoardPath(string file, IReadOnlyList<Row> rows)
{
    private static readonly int[] Types =
        [.. Enumerable.Range(BoardData.TYPE_NONE, BoardData.TYPE_RANDOM + 1), BoardData.TYPE_RLT1, BoardData.TYPE_RLT2, BoardData.TYPE_RLT3];

    /// <summary>
    /// Each row must be a JSON array of whole numbers; anything else throws while the object is
    /// being built, before FindFaults can report.
    /// </summary>
    private readonly int[][] _squares = [.. rows.Select(row => row.Value!.AsArray().Select(square => square!.GetValue<int>()).ToArray())];

    public IEnumerable<Finding> FindFaults()
    {
        if (_squares.Any(row => row.Length != _squares[0].Length || row.Except(Types).Any()))
        {
            yield return new(file, 1, "all rows are equally long and hold known squares");
            yield break;
        }

        // The message states the rule, so it appears when the corner holds something other than 0.
        if (_squares[0][0] != 0)
        {
            yield return rows[0].Says("the first square is a hole");
        }

        for (var y = 0; y < _squares.Length; y++)
        {
            for (var x = 0; x < _squares[y].Length; x++)
            {
                var type = _squares[y][x];
                var neighbours = Neighbours(x, y);
                // The two ends touch one square and those between touch two: start, middle, boss
                // in a line count 1, 2, 1. A lane brushing against another raises a count to 3.
                if (type != BoardData.TYPE_NONE && neighbours != (type is BoardData.TYPE_START or BoardData.TYPE_BOSS ? 1 : 2))
                {
                    yield return rows[y].Says($"the square in column {x + 1} touches {neighbours} others");
                }
            }
        }

        var all = _squares.SelectMany(row => row).ToList();
        if (all.Count(type => type == BoardData.TYPE_START) != 1 || all.Count(type => type == BoardData.TYPE_BOSS) != 1)
        {
            yield return new(file, 1, "a board has one start and one boss");
        }
    }

    private int Neighbours(int x, int y) => IsSquare(x - 1, y) + IsSquare(x + 1, y) + IsSquare(x, y - 1) + IsSquare(x, y + 1);

    /// <summary>
    /// Places outside the grid count as 0, so squares on the edge need no case of their own.
    /// </summary>
    private int IsSquare(int x, int y) => y >= 0 && y < _squares.Length && x >= 0 && x < _squares[y].Length && _squares[y][x] != BoardData.TYPE_NONE ? 1 : 0;
}
