using System.Buffers.Binary;
using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>The "CFF" table of a font: glyphs as small programs of cubic curves, as most fonts for Chinese, Japanese and Korean have them.</summary>
internal sealed class PostScriptOutlines
{
    private const int EscapeOperator = 12,
        CharStrings = 17,
        Private = 18,
        Subroutines = 19,
        FontArray = EscapeOperator << 8 | 36,
        FontOfGlyph = EscapeOperator << 8 | 37;

    private readonly ReadOnlyMemory<byte> data;
    private readonly ReadOnlyMemory<byte>[] glyphs,
        shared;

    /// <summary>The subroutines of each part of the font; most have one part.</summary>
    private readonly ReadOnlyMemory<byte>[][] own;

    private readonly int fontOfGlyph;

    /// <summary>Reads the table.</summary>
    public PostScriptOutlines(ReadOnlyMemory<byte> data)
    {
        this.data = data;
        var at = (int)data.Span[2];
        List(ref at);
        var top = Dictionary(List(ref at)[0]);
        List(ref at);
        shared = List(ref at);
        glyphs = ListAt(top[CharStrings][0]);
        own = top.TryGetValue(FontArray, out var fonts)
            ? [.. ListAt(fonts[0]).Select(font => SubroutinesOf(Dictionary(font)))]
            : [SubroutinesOf(top)];
        fontOfGlyph = top.TryGetValue(FontOfGlyph, out var place) ? place[0] : 0;
    }

    /// <summary>Draws a glyph.</summary>
    public void Draw(int glyph, Outline into, Matrix3x2 transform)
    {
        if (glyph >= glyphs.Length)
            return;
        var pen = new PostScriptPen(into, transform);
        try
        {
            pen.Run(glyphs[glyph].Span, shared, own[Math.Min(PartOf(glyph), own.Length - 1)]);
        }
        catch (Exception error) when (error is ArgumentException or IndexOutOfRangeException)
        {
            Debug.LogError($"A font is damaged: {error.Message}");
        }
        pen.Close();
    }

    private int PartOf(int glyph)
    {
        if (fontOfGlyph == 0)
            return 0;
        var table = data.Span[fontOfGlyph..];
        if (table[0] == 0)
            return table[1 + glyph];
        // Ranges, each by its first glyph.
        var range = 0;
        while (range + 1 < Short(table[1..]) && Short(table[(3 + (range + 1) * 3)..]) <= glyph)
            range++;
        return table[3 + range * 3 + 2];
    }

    private ReadOnlyMemory<byte>[] SubroutinesOf(Dictionary<int, int[]> font)
    {
        if (!font.TryGetValue(Private, out var place))
            return [];
        var found = Dictionary(data.Slice(place[1], place[0])).TryGetValue(Subroutines, out var offset);
        return found ? ListAt(place[1] + offset![0]) : [];
    }

    private ReadOnlyMemory<byte>[] ListAt(int at) => List(ref at);

    /// <summary>Reads a list of parts, and moves behind it.</summary>
    private ReadOnlyMemory<byte>[] List(ref int at)
    {
        var count = Short(data.Span[at..]);
        if (count == 0)
        {
            at += 2;
            return [];
        }
        var (size, offsets) = (data.Span[at + 2], at + 3);
        var start = offsets + (count + 1) * size - 1;
        var parts = new ReadOnlyMemory<byte>[count];
        for (var i = 0; i < count; i++)
            parts[i] = data[(start + Offset(i))..(start + Offset(i + 1))];
        at = start + Offset(count);
        return parts;

        int Offset(int index)
        {
            var value = 0;
            foreach (var part in data.Span.Slice(offsets + index * size, size))
                value = value << 8 | part;
            return value;
        }
    }

    /// <summary>The whole numbers before each operator. Fractions aren't needed.</summary>
    private static Dictionary<int, int[]> Dictionary(ReadOnlyMemory<byte> content)
    {
        var (entries, values) = (new Dictionary<int, int[]>(), new List<int>());
        var text = content.Span;
        for (var i = 0; i < text.Length; i++)
            switch (text[i])
            {
                case EscapeOperator:
                    Add(EscapeOperator << 8 | text[++i]);
                    break;
                case < 22 and var name:
                    Add(name);
                    break;
                case 28:
                    values.Add((short)Short(text[(i + 1)..]));
                    i += 2;
                    break;
                case 29:
                    values.Add(BinaryPrimitives.ReadInt32BigEndian(text[(i + 1)..]));
                    i += 4;
                    break;
                case 30:
                    while ((text[++i] & 15) != 15) { }
                    values.Add(0);
                    break;
                case >= 32 and <= 246 and var small:
                    values.Add(small - 139);
                    break;
                case >= 247 and <= 250 and var high:
                    values.Add((high - 247) * 256 + text[++i] + 108);
                    break;
                case >= 251 and <= 254 and var high:
                    values.Add(-(high - 251) * 256 - text[++i] - 108);
                    break;
            }
        return entries;

        void Add(int name)
        {
            entries[name] = [.. values];
            values.Clear();
        }
    }

    private static int Short(ReadOnlySpan<byte> at) => BinaryPrimitives.ReadUInt16BigEndian(at);
}
