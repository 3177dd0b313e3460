namespace Quorvel.Shared;

/// <summary>The byte before each node of a document's binary form.</summary>
public enum JSONBinaryTag : byte
{
    Array = 1,
    Class = 2,
    Value = 3,
    IntValue = 4,
    DoubleValue = 5,
    BoolValue = 6,
    FloatValue = 7,
}
