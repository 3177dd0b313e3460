using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quorvel.Game.Framework;

[Vocabulary]
public static class CloneHelper
{
    private static readonly JsonSerializerOptions Whole = new()
    {
        IncludeFields = true,
        ReferenceHandler = ReferenceHandler.Preserve,
    };

    /// <summary>Copies an object with everything it refers to; a graph that cannot be serialised throws.</summary>
    public static T DeepCopy<T>(T target) => JsonSerializer.SerializeToElement(target, Whole).Deserialize<T>(Whole)!;
}
