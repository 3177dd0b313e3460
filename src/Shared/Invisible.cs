using System.Globalization;
using System.Text;

namespace Quorvel.Shared;

/// <summary>Characters that show nothing, not even a gap: a name of them would be no name.</summary>
public static class Invisible
{
    public static bool Is(Rune character) => character.Value is
            0x34F or 0x115F or 0x1160 or 0x2800 or 0x3164 or 0xFFA0 or (>= 0xFE00 and <= 0xFE0F)
        || Rune.GetUnicodeCategory(character) is UnicodeCategory.Control or UnicodeCategory.Format
            or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator
            or UnicodeCategory.PrivateUse or UnicodeCategory.OtherNotAssigned;
}
