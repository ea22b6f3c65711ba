using System.Buffers.Binary;
using System.Numerics;
using System.Text;

namespace GreyBastion.Engine;

/// <summary>An immutable TrueType or OpenType font: glyph outlines, advances and kerning.</summary>
internal sealed class FontFile
{
    private readonly byte[] data;
    private readonly Dictionary<string, int> tables = [];
    private readonly int wideMetrics,
        longOffsets,
        glyphCount;
    private readonly CharacterMap characters;
    private readonly KerningTable kerning;
    private readonly PostScriptOutlines? postScript;

    /// <summary>Reads a font; fails with <see cref="InvalidDataException"/> when it has no outlines.</summary>
    public FontFile(byte[] data)
    {
        this.data = data;
        var start = data.Length > 16 && Encoding.ASCII.GetString(data, 0, 4) == "ttcf" ? (int)Long(12) : 0;
        for (var i = 0; i < Short(start + 4); i++)
            tables[Encoding.ASCII.GetString(data, start + 12 + i * 16, 4)] = (int)Long(start + 20 + i * 16);
        if (tables.TryGetValue("CFF ", out var programs))
            postScript = new(data.AsMemory(programs));
        if (postScript == null && !tables.ContainsKey("glyf") || !tables.TryGetValue("cmap", out var map))
            throw new InvalidDataException("The font has no outlines");
        Units = Short(tables["head"] + 18);
        longOffsets = Short(tables["head"] + 50);
        wideMetrics = Short(tables["hhea"] + 34);
        glyphCount = Short(tables["maxp"] + 4);
        CapHeight = tables.TryGetValue("OS/2", out var metrics) && Short(metrics) >= 2 ? Signed(metrics + 88) / (float)Units : 0.7f;
        characters = new(data.AsMemory(map));
        kerning = new(data, tables.GetValueOrDefault("GPOS"));
    }

    /// <summary>Font units per em.</summary>
    public int Units { get; }

    /// <summary>The height of capitals as a fraction of the font size.</summary>
    public float CapHeight { get; }

    /// <summary>The glyph of a character; 0 when the font has none.</summary>
    public int GlyphOf(int character) => characters.GlyphOf(character);

    /// <summary>A glyph's advance as a fraction of the font size.</summary>
    public float Advance(int glyph) => Short(tables["hmtx"] + Math.Min(glyph, wideMetrics - 1) * 4) / (float)Units;

    /// <summary>The kerning of two glyphs as a fraction of the font size.</summary>
    public float Kerning(int left, int right) => kerning.Between(left, right) / (float)Units;

    /// <summary>A glyph's shape in font units, with the pen at 0, 0; empty for a space.</summary>
    public Outline Shape(int glyph)
    {
        var outline = new Outline();
        var upright = Matrix3x2.CreateScale(1, -1);
        if (postScript != null)
            postScript.Draw(glyph, outline, upright);
        else
            Draw(glyph, outline, upright, 0);
        return outline;
    }

    private void Draw(int glyph, Outline into, Matrix3x2 transform, int depth)
    {
        if (glyph >= glyphCount || depth > 6)
            return;
        var (from, to) =
            longOffsets != 0
                ? ((int)Long(tables["loca"] + glyph * 4), (int)Long(tables["loca"] + glyph * 4 + 4))
                : (Short(tables["loca"] + glyph * 2) * 2, Short(tables["loca"] + glyph * 2 + 2) * 2);
        if (from == to)
            return;
        var at = tables["glyf"] + from;
        if (Signed(at) < 0)
            DrawComposite(at + 10, into, transform, depth);
        else
            DrawContours(at, Signed(at), into, transform);
    }

    /// <summary>A glyph made of others, such as a letter and its accent.</summary>
    private void DrawComposite(int at, Outline into, Matrix3x2 transform, int depth)
    {
        int flags;
        do
        {
            flags = Short(at);
            var part = Short(at + 2);
            at += 4;
            var (x, y) = (flags & 1) != 0 ? (Signed(at), Signed(at + 2)) : ((sbyte)data[at], (sbyte)data[at + 1]);
            at += (flags & 1) != 0 ? 4 : 2;
            var own = Matrix3x2.Identity;
            if ((flags & 0x8) != 0)
                own = Matrix3x2.CreateScale(Fraction(ref at));
            else if ((flags & 0x40) != 0)
                own = Matrix3x2.CreateScale(Fraction(ref at), Fraction(ref at));
            else if ((flags & 0x80) != 0)
                own = new(Fraction(ref at), Fraction(ref at), Fraction(ref at), Fraction(ref at), 0, 0);
            Draw(part, into, own * Matrix3x2.CreateTranslation(x, y) * transform, depth + 1);
        } while ((flags & 0x20) != 0);
    }

    private void DrawContours(int at, int contours, Outline into, Matrix3x2 transform)
    {
        var ends = at + 10;
        var count = Short(ends + (contours - 1) * 2) + 1;
        var cursor = ends + contours * 2;
        cursor += 2 + Short(cursor);
        var flags = new byte[count];
        for (var i = 0; i < count; i++)
        {
            var flag = flags[i] = data[cursor++];
            if ((flag & 8) != 0)
                for (var left = data[cursor++]; left > 0 && i + 1 < count; left--)
                    flags[++i] = flag;
        }
        var xs = Coordinates(flags, ref cursor, 2, 16);
        var ys = Coordinates(flags, ref cursor, 4, 32);
        var first = 0;
        for (var contour = 0; contour < contours; contour++)
        {
            var last = Short(ends + contour * 2);
            DrawContour(first, last);
            first = last + 1;
        }

        void DrawContour(int from, int to)
        {
            var length = to - from + 1;
            if (length < 2)
                return;
            var begin = 0;
            while (begin < length && !IsOn(begin))
                begin++;
            var start = begin < length ? At(begin) : (At(0) + At(1)) / 2;
            begin %= length;
            into.MoveTo(start.X, start.Y);
            for (var i = 1; i <= length; i++)
            {
                var point = At(begin + i);
                if (IsOn(begin + i))
                {
                    into.LineTo(point.X, point.Y);
                    continue;
                }
                var next =
                    i == length ? start
                    : IsOn(begin + i + 1) ? At(begin + ++i)
                    : (point + At(begin + i + 1)) / 2;
                into.CurveTo(point.X, point.Y, next.X, next.Y);
            }
            into.Close();

            bool IsOn(int i) => (flags[from + i % length] & 1) != 0;

            Vector2 At(int i) => Vector2.Transform(new(xs[from + i % length], ys[from + i % length]), transform);
        }
    }

    private short[] Coordinates(byte[] flags, ref int cursor, int isShort, int isSame)
    {
        var values = new short[flags.Length];
        var value = 0;
        for (var i = 0; i < flags.Length; i++)
        {
            if ((flags[i] & isShort) != 0)
                value += (flags[i] & isSame) != 0 ? data[cursor++] : -data[cursor++];
            else if ((flags[i] & isSame) == 0)
            {
                value += Signed(cursor);
                cursor += 2;
            }
            values[i] = (short)value;
        }
        return values;
    }

    private float Fraction(ref int at)
    {
        at += 2;
        return Signed(at - 2) / 16384f;
    }

    private int Short(int at) => BinaryPrimitives.ReadUInt16BigEndian(data.AsSpan(at));

    private short Signed(int at) => BinaryPrimitives.ReadInt16BigEndian(data.AsSpan(at));

    private uint Long(int at) => BinaryPrimitives.ReadUInt32BigEndian(data.AsSpan(at));
}
