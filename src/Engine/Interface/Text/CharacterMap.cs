using System.Buffers.Binary;
using System.Text;

namespace GreyBastion.Engine;

/// <summary>Which glyph a font has for a character. It is small, so a system's fonts can be searched without reading them whole.</summary>
internal sealed class CharacterMap
{
    private const int GroupedFormat = 12,
        SegmentedFormat = 4;

    private readonly ReadOnlyMemory<byte> data;
    private readonly int map;

    /// <summary>Reads the font's "cmap" table.</summary>
    public CharacterMap(ReadOnlyMemory<byte> data)
    {
        this.data = data;
        // The most complete Unicode map.
        for (var i = 0; i < Short(2); i++)
        {
            var table = (int)Long(8 + i * 8);
            if (Short(table) == GroupedFormat || Short(table) == SegmentedFormat && map == 0)
                map = table;
        }
    }

    /// <summary>Reads the map of a font file; null when the file has no outlines.</summary>
    public static CharacterMap? Read(string path)
    {
        try
        {
            using var file = File.OpenRead(path);
            var head = Part(file, 0, 16);
            var start = Encoding.ASCII.GetString(head, 0, 4) == "ttcf" ? BinaryPrimitives.ReadUInt32BigEndian(head.AsSpan(12)) : 0;
            var count = BinaryPrimitives.ReadUInt16BigEndian(Part(file, start + 4, 2));
            var directory = Part(file, start + 12, count * 16);
            var rows = Enumerable
                .Range(0, count)
                .ToDictionary(row => Encoding.ASCII.GetString(directory, row * 16, 4), row => directory.AsMemory(row * 16 + 8, 8));
            if (!rows.ContainsKey("glyf") && !rows.ContainsKey("CFF ") || !rows.TryGetValue("cmap", out var place))
                return null;
            return new(
                Part(file, BinaryPrimitives.ReadUInt32BigEndian(place.Span), (int)BinaryPrimitives.ReadUInt32BigEndian(place.Span[4..]))
            );
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return null;
        }
    }

    /// <summary>The glyph of a character; 0 when the font has none.</summary>
    public int GlyphOf(int character) =>
        map == 0 ? 0
        : Short(map) == GroupedFormat ? InGroups(character)
        : character <= 0xFFFF ? InSegments(character)
        : 0;

    private int InGroups(int character)
    {
        var (low, high) = (0, (int)Long(map + 12) - 1);
        while (low <= high)
        {
            var middle = (low + high) / 2;
            var group = map + 16 + middle * 12;
            if (character < Long(group))
                high = middle - 1;
            else if (character > Long(group + 4))
                low = middle + 1;
            else
                return (int)Long(group + 8) + character - (int)Long(group);
        }
        return 0;
    }

    private int InSegments(int character)
    {
        var count = Short(map + 6) / 2;
        for (var i = 0; i < count; i++)
        {
            if (Short(map + 14 + i * 2) < character)
                continue;
            var first = Short(map + 16 + (count + i) * 2);
            if (first > character)
                return 0;
            var shift = Short(map + 16 + (count * 2 + i) * 2);
            var range = map + 16 + (count * 3 + i) * 2;
            if (Short(range) == 0)
                return (character + shift) & 0xFFFF;
            var glyph = Short(range + Short(range) + (character - first) * 2);
            return glyph == 0 ? 0 : (glyph + shift) & 0xFFFF;
        }
        return 0;
    }

    private static byte[] Part(FileStream file, long from, int length)
    {
        if (from + length > file.Length)
            throw new EndOfStreamException();
        var part = new byte[length];
        file.Position = from;
        file.ReadExactly(part);
        return part;
    }

    private int Short(int at) => BinaryPrimitives.ReadUInt16BigEndian(data.Span[at..]);

    private uint Long(int at) => BinaryPrimitives.ReadUInt32BigEndian(data.Span[at..]);
}
