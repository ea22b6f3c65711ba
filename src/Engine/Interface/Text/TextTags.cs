/*
 * Reads one rich-text tag at a time and keeps the colour, size and weight that hold after it. The
 * caller offers the text at each '<' to Take, skips the length it returns, and treats 0 as
 * ordinary text. Opening a colour or size saves the current one in a small inline stack, and the
 * closing tag brings it back. Since this is a struct that changes itself, a copy goes its own way
 * from then on.
 */
using System.Globalization;

namespace GreyBastion.Engine;

/// <summary>Parses the rich-text tags for colour, size and weight. Anything else stays text.</summary>
internal ref struct TextTags(Colour? colour, float size, bool isBold)
{
    private const int MaxDepth = 8;

    /// <summary>
    /// The colours are written as Engine.Colour because the property Colour hides the type's name
    /// in here.
    /// </summary>
    private static readonly Dictionary<string, Colour> names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["red"] = Engine.Colour.Hex(0xFF4A3D),
        ["green"] = Engine.Colour.Hex(0x5BE37A),
        ["blue"] = Engine.Colour.Hex(0x4C9BFF),
        ["yellow"] = Engine.Colour.Hex(0xFFE04A),
        ["white"] = Engine.Colour.White,
        ["black"] = Engine.Colour.Black,
        ["grey"] = Engine.Colour.Hex(0x9AA6B6),
        ["gray"] = Engine.Colour.Hex(0x9AA6B6),
        ["orange"] = Engine.Colour.Hex(0xFF9A3D),
        ["purple"] = Engine.Colour.Hex(0xB070FF),
        ["fuchsia"] = Engine.Colour.Hex(0xFF4DFF),
        ["magenta"] = Engine.Colour.Hex(0xFF4DFF),
        ["cyan"] = Engine.Colour.Hex(0x49D6FF),
        ["aqua"] = Engine.Colour.Hex(0x49D6FF),
        ["lime"] = Engine.Colour.Hex(0x7CFF5A),
        ["silver"] = Engine.Colour.Hex(0xC6CCD6),
        ["brown"] = Engine.Colour.Hex(0xB07840),
        ["teal"] = Engine.Colour.Hex(0x2FB5A8),
        ["navy"] = Engine.Colour.Hex(0x5070C8),
        ["maroon"] = Engine.Colour.Hex(0xB03A48),
        ["olive"] = Engine.Colour.Hex(0xA8A840),
        ["lightblue"] = Engine.Colour.Hex(0xA8D8FF),
        ["darkblue"] = Engine.Colour.Hex(0x4060C0),
    };

    /// <summary>
    /// Finds a name from a span without making a string. Static fields are set in the order they
    /// are written, so this must stay below names.
    /// </summary>
    private static readonly Dictionary<string, Colour>.AlternateLookup<ReadOnlySpan<char>> byName = names.GetAlternateLookup<
        ReadOnlySpan<char>
    >();

    private Colours colours;
    private Sizes sizes;
    private int colourDepth,
        sizeDepth;

    /// <summary>The current colour; null for the label's own.</summary>
    public Colour? Colour { get; private set; } = colour;

    /// <summary>The current font size.</summary>
    public float Size { get; private set; } = size;

    /// <summary>Whether letters are bold now.</summary>
    public bool IsBold { get; private set; } = isBold;

    /// <summary>Applies the tag at the start of the text and returns its length; 0 when there is none.</summary>
    public int Take(ReadOnlySpan<char> text)
    {
        var end = text.IndexOf('>');
        // Covers both a missing '>' and the empty "<>", where end is 1.
        if (end < 2)
            return 0;
        var tag = text[1..end];
        if (tag.StartsWith("color=", StringComparison.OrdinalIgnoreCase))
        {
            // Depth counts on past eight so that closing tags still match, while deeper levels
            // share the last slot. An unknown colour name is saved as well, or its closing tag
            // would restore too much.
            colours[Math.Min(colourDepth++, MaxDepth - 1)] = Colour;
            var name = tag[6..].Trim('"');
            Colour =
                name.StartsWith('#') ? Engine.Colour.Parse(name)
                : byName.TryGetValue(name, out var known) ? known
                : Colour;
        }
        else if (tag.Equals("/color", StringComparison.OrdinalIgnoreCase))
            Colour = colourDepth > 0 ? colours[Math.Min(--colourDepth, MaxDepth - 1)] : Colour;
        else if (
            tag.StartsWith("size=", StringComparison.OrdinalIgnoreCase)
            && float.TryParse(tag[5..], CultureInfo.InvariantCulture, out var wanted)
        )
        {
            // Reached only once the number has parsed; "<size=big>" falls through to the end and
            // stays text.
            sizes[Math.Min(sizeDepth++, MaxDepth - 1)] = Size;
            Size = Math.Clamp(wanted, 1, 400);
        }
        else if (tag.Equals("/size", StringComparison.OrdinalIgnoreCase))
            Size = sizeDepth > 0 ? sizes[Math.Min(--sizeDepth, MaxDepth - 1)] : Size;
        else if (tag.Equals("b", StringComparison.OrdinalIgnoreCase) || tag.Equals("/b", StringComparison.OrdinalIgnoreCase))
            IsBold = tag.Length == 1;
        else if (
            !tag.Equals("VR", StringComparison.Ordinal)
            && !tag.Equals("i", StringComparison.OrdinalIgnoreCase)
            && !tag.Equals("/i", StringComparison.OrdinalIgnoreCase)
        )
            return 0;
        // Includes both brackets: for "<b>", end is 2 and the length 3.
        return end + 1;
    }

    /// <summary>
    /// The runtime repeats the single field eight times, so the stack needs no array on the heap.
    /// </summary>
    [System.Runtime.CompilerServices.InlineArray(MaxDepth)]
    private struct Colours
    {
        private Colour? first;
    }

    [System.Runtime.CompilerServices.InlineArray(MaxDepth)]
    private struct Sizes
    {
        private float first;
    }
}
