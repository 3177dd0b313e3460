namespace Quorvel.Game.Framework;

/// <summary>The heights of many rows; those not seen yet count with a common one. Every question takes a few steps only.</summary>
internal sealed class RowHeights
{
    private float[] _seen = [];

    // A binary indexed tree over what the seen heights differ from the common one.
    private double[] _differences = [0];
    private float _common;

    public int Count { get; private set; }

    /// <summary>Free room before the first row.</summary>
    public float Start { get; set; }

    /// <summary>The height of a row.</summary>
    public float this[int row]
    {
        get => _seen[row] > 0 ? _seen[row] : _common;
        set
        {
            var difference = value - this[row];
            _seen[row] = value;
            if (difference != 0)
            {
                for (var i = row + 1; i <= Count; i += i & -i)
                {
                    _differences[i] += difference;
                }
            }
        }
    }

    /// <summary>Sets the number of rows and the common height. Heights seen before are kept.</summary>
    public void Reset(int count, float common)
    {
        var seen = _seen;
        _seen = new float[count];
        _differences = new double[count + 1];
        Count = count;
        _common = common;
        for (var row = 0; row < Math.Min(seen.Length, count); row++)
        {
            if (seen[row] > 0)
            {
                this[row] = seen[row];
            }
        }
    }

    /// <summary>How far below the start a row begins; for the row after the last one, the height of them all.</summary>
    public float TopOf(int row)
    {
        var top = Start + ((double)row * _common);
        for (var i = row; i > 0; i -= i & -i)
        {
            top += _differences[i];
        }

        return (float)top;
    }

    /// <summary>The row at a distance from the start.</summary>
    public int RowAt(float distance)
    {
        var row = 0;
        var rest = (double)distance - Start;
        for (var step = (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)Count + 1); step > 0; step /= 2)
        {
            if (row + step <= Count && _differences[row + step] + ((double)step * _common) is var height && height <= rest)
            {
                row += step;
                rest -= height;
            }
        }

        return row;
    }
}
