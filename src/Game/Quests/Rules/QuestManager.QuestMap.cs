using Quorvel.Game.Master;

namespace Quorvel.Game.Quests.Rules;

public static partial class QuestManager
{
    /// <summary>A square by its column and its row; row 0 is the far end of the board.</summary>
    public readonly record struct Vector2Int(int x, int y)
    {
        internal Vector2Int(JSONObject json) : this(json.Int("x"), json.Int("y")) { }

        internal JSONObject ToJson() => new JSONClass { ["x"] = x, ["y"] = y };
    }

    /// <summary>A square of the board in play.</summary>
    public sealed class BlockInfo(int id)
    {
        /// <summary>One of the types of <see cref="BoardData"/>.</summary>
        public readonly int id = id;

        /// <summary>The square has acted at least once.</summary>
        public bool isGet;

        public BlockInfo(JSONObject json) : this(json.Int("id")) => isGet = json["get"].AsBool;

        public JSONObject ToJson() => new JSONClass { ["id"] = id, ["get"] = isGet };
    }

    /// <summary>The board in play, with its random squares drawn.</summary>
    public sealed class QuestMap(int width, int height, IEnumerable<BlockInfo> blocks)
    {
        public readonly int width = width;
        public readonly int height = height;

        /// <summary>The squares, row by row.</summary>
        public readonly IReadOnlyList<BlockInfo> blocks = [.. blocks];

        public QuestMap(JSONObject json)
            : this(json.Int("width"), json.Int("height"), json["blocks"].Childs.Select(static block => new BlockInfo(block))) { }

        /// <summary>Where there are squares, in reading order.</summary>
        public IEnumerable<Vector2Int> Squares => Enumerable.Range(0, blocks.Count)
            .Where(index => blocks[index].id != BoardData.TYPE_NONE).Select(index => new Vector2Int(index % width, index / width));

        [Vocabulary]
        public int GetWidth() => width;

        [Vocabulary]
        public int GetHeight() => height;

        /// <summary>Off the board there are only holes.</summary>
        public BlockInfo GetBlock(int x, int y) =>
            x >= 0 && x < width && y >= 0 && y < height ? blocks[x + (y * width)] : new(BoardData.TYPE_NONE);

        public BlockInfo GetBlock(Vector2Int pos) => GetBlock(pos.x, pos.y);

        public Vector2Int GetStartPos() => Squares.FirstOrDefault(pos => GetBlock(pos).id == BoardData.TYPE_START);

        /// <summary>Whether a piece that came from a square may step onto another: it never turns back.</summary>
        public bool CanGo(Vector2Int to, Vector2Int prevPos) => to != prevPos && GetBlock(to).id != BoardData.TYPE_NONE;

        /// <summary>Where the way leads from a square: up before down before left before right. Null at its end.</summary>
        public Vector2Int? GetNext(Vector2Int pos, Vector2Int prevPos)
        {
            Vector2Int[] neighbours = [new(pos.x, pos.y - 1), new(pos.x, pos.y + 1), new(pos.x - 1, pos.y), new(pos.x + 1, pos.y)];
            return neighbours.Where(next => CanGo(next, prevPos)).Cast<Vector2Int?>().FirstOrDefault();
        }

        /// <summary>How far the way still is; null when it does not lead to a boss.</summary>
        public int? StepsToBoss(Vector2Int pos, Vector2Int prevPos)
        {
            // A way that is longer has entered some square twice from the same side, and goes round for ever.
            for (var steps = 0; steps <= blocks.Count * 4; steps++)
            {
                if (GetBlock(pos).id == BoardData.TYPE_BOSS)
                {
                    return steps;
                }

                if (GetNext(pos, prevPos) is not { } next)
                {
                    break;
                }

                (prevPos, pos) = (pos, next);
            }

            return null;
        }

        public JSONObject ToJson() => new JSONClass
        {
            ["width"] = width,
            ["height"] = height,
            ["blocks"] = blocks.ToJSON(static block => block.ToJson()),
        };
    }
}
