namespace Quorvel.Engine.World;

/// <summary>
/// When a camera draws something: by sorting layer, then by order in the layer, then solids before everything flat, then
/// from far to near.
/// </summary>
internal readonly record struct DrawOrder(int Layer, int Order, bool IsFlat, float Depth) : IComparable<DrawOrder>
{
    public int CompareTo(DrawOrder other) =>
        Layer != other.Layer ? Layer.CompareTo(other.Layer)
        : Order != other.Order ? Order.CompareTo(other.Order)
        : IsFlat != other.IsFlat ? IsFlat.CompareTo(other.IsFlat)
        : other.Depth.CompareTo(Depth);
}
