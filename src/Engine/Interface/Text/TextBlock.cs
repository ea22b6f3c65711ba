using System.Numerics;
using System.Text;

namespace GreyBastion.Engine;

/// <summary>A text laid out into lines of positioned glyphs. It reuses its lists, so that laying out again allocates nothing.</summary>
internal sealed class TextBlock
{
    /// <summary>The line height as a multiple of the font size.</summary>
    public const float LineHeight = 1.28f;

    private readonly List<Letter> letters = [];
    private readonly List<Line> lines = [];

    /// <summary>The letters in order, each measured from the start of its line.</summary>
    public List<Letter> Letters => letters;

    /// <summary>The lines from top to bottom.</summary>
    public List<Line> Lines => lines;

    /// <summary>The size of the laid-out text.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>Whether a line had to wrap.</summary>
    public bool IsWrapped { get; private set; }

    /// <summary>Lays a text out.</summary>
    /// <param name="width">Where lines break; infinite for none.</param>
    /// <param name="hasTags">Whether rich-text tags are parsed.</param>
    public void LayOut(ReadOnlySpan<char> text, float size, bool isBold, float width, bool hasTags = true, float lineSpacing = 1)
    {
        letters.Clear();
        lines.Clear();
        IsWrapped = false;
        var tags = new TextTags(null, size, isBold);
        var (start, breakAt, x, top, widest, last) = (0, -1, 0f, 0f, 0f, 0);
        FontFile? lastFont = null;
        for (var i = 0; i < text.Length; )
        {
            if (hasTags && text[i] == '<' && tags.Take(text[i..]) is > 0 and var length)
            {
                i += length;
                continue;
            }
            Rune.DecodeFromUtf16(text[i..], out var rune, out var used);
            if (rune.Value == '\n')
            {
                EndLine(letters.Count, tags.Size);
                breakAt = -1;
                x = 0;
                last = 0;
                lastFont = null;
                i += used;
                continue;
            }
            if (rune.Value is '\r' or '\u200B' or '\uFEFF' || Fonts.For(rune.Value, tags.IsBold) is not { } font)
            {
                i += used;
                continue;
            }
            var glyph = font.GlyphOf(rune.Value);
            if (ReferenceEquals(font, lastFont))
                x += font.Kerning(last, glyph) * tags.Size;
            var advance = font.Advance(glyph) * tags.Size;
            // Brackets stay with what they hold.
            var isBeforeBracket = i + used < text.Length && text[i + used] == ')';
            var isAfterBracket = letters.Count > start && letters[^1].Rune.Value == '(';
            if (rune.Value is ' ' or '\t' && !isBeforeBracket && !isAfterBracket || rune.Value >= 0x2E80)
                breakAt = letters.Count;
            if (x + advance > width + 0.01f && letters.Count > start && rune.Value != ' ')
            {
                var end = breakAt > start ? breakAt : letters.Count;
                var next = end < letters.Count && letters[end].IsSpace ? end + 1 : end;
                var shift = next < letters.Count ? letters[next].X : x;
                EndLine(end, tags.Size, next);
                IsWrapped = true;
                for (var j = next; j < letters.Count; j++)
                    letters[j] = letters[j] with { X = letters[j].X - shift };
                (x, breakAt) = (x - shift, -1);
            }
            letters.Add(new(font, glyph, x, advance, tags.Size, tags.Colour, i, rune));
            x += advance;
            // "3/5" and "-2" stay whole.
            if (rune.Value is '-' or '/' && (i + used >= text.Length || !char.IsAsciiDigit(text[i + used])))
                breakAt = letters.Count;
            (last, lastFont) = (glyph, font);
            i += used;
        }
        EndLine(letters.Count, tags.Size);
        Size = new(widest, top);

        void EndLine(int end, float lineSize, int? next = null)
        {
            var (highest, length) = (0f, 0f);
            for (var i = start; i < end; i++)
            {
                highest = MathF.Max(highest, letters[i].Size);
                if (!letters[i].IsSpace)
                    length = letters[i].X + letters[i].Advance;
            }
            highest = highest == 0 ? lineSize : highest;
            var height = highest * LineHeight * lineSpacing;
            lines.Add(new(start, end, length, top, top + (height + (Fonts.Regular?.CapHeight ?? 0) * highest) / 2));
            top += height;
            widest = MathF.Max(widest, length);
            start = next ?? end;
        }
    }

    /// <summary>One glyph: its position in the line, its advance, and the index of its character.</summary>
    internal readonly record struct Letter(
        FontFile Font,
        int Glyph,
        float X,
        float Advance,
        float Size,
        Colour? Colour,
        int Index,
        Rune Rune
    )
    {
        public bool IsSpace => Rune.Value == ' ';
    }

    /// <summary>One line: its range of glyphs, its length, its top and its baseline.</summary>
    internal readonly record struct Line(int Start, int End, float Length, float Top, float Baseline);
}
