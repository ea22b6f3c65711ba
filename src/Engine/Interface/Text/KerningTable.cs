using System.Buffers.Binary;
using System.Numerics;
using System.Text;

namespace GreyBastion.Engine;

/// <summary>A font's kerning table, for pairs such as "AV".</summary>
internal sealed class KerningTable
{
    private const int Pairs = 2,
        Extension = 9,
        MovesPen = 4;

    private readonly byte[] data;
    private readonly int[] subtables = [];

    public KerningTable(byte[] data, int table)
    {
        this.data = data;
        if (table == 0)
            return;
        var (features, lookups) = (table + Short(table + 6), table + Short(table + 8));
        var used = new SortedSet<int>();
        for (var i = 0; i < Short(features); i++)
            if (Encoding.ASCII.GetString(data, features + 2 + i * 6, 4) == "kern")
            {
                var feature = features + Short(features + 6 + i * 6);
                for (var j = 0; j < Short(feature + 2); j++)
                    used.Add(Short(feature + 4 + j * 2));
            }
        subtables = [.. used.SelectMany(lookup => SubtablesOf(lookups + Short(lookups + 2 + lookup * 2)))];
    }

    /// <summary>The kerning of a pair in font units; 0 for most pairs.</summary>
    public int Between(int left, int right)
    {
        foreach (var part in subtables)
        {
            var index = CoverageIndex(part + Short(part + 2), left);
            if (index >= 0 && Find(part, index, left, right) is { } change)
                return change;
        }
        return 0;
    }

    private int? Find(int part, int index, int left, int right)
    {
        var (first, second) = (Short(part + 4), Short(part + 6));
        if ((first & MovesPen) == 0)
            return null;
        var length = Length(first) + Length(second);
        var pen = Length(first & (MovesPen - 1));
        if (Short(part) == 2)
        {
            var (leftClass, rightClass) = (Class(part + Short(part + 8), left), Class(part + Short(part + 10), right));
            return Signed(part + 16 + (leftClass * Short(part + 14) + rightClass) * length + pen);
        }
        var set = part + Short(part + 10 + index * 2);
        var (low, high) = (0, Short(set) - 1);
        while (low <= high)
        {
            var middle = (low + high) / 2;
            var record = set + 2 + middle * (length + 2);
            if (Short(record) == right)
                return Signed(record + 2 + pen);
            if (Short(record) < right)
                low = middle + 1;
            else
                high = middle - 1;
        }
        return null;
    }

    private IEnumerable<int> SubtablesOf(int lookup)
    {
        for (var i = 0; i < Short(lookup + 4); i++)
        {
            var part = lookup + Short(lookup + 6 + i * 2);
            var kind = Short(lookup);
            if (kind == Extension)
                (kind, part) = (Short(part + 2), part + (int)BinaryPrimitives.ReadUInt32BigEndian(data.AsSpan(part + 4)));
            if (kind == Pairs)
                yield return part;
        }
    }

    /// <summary>A glyph's index in a coverage table; -1 when it isn't there.</summary>
    private int CoverageIndex(int list, int glyph)
    {
        var isRanges = Short(list) == 2;
        var (low, high) = (0, Short(list + 2) - 1);
        while (low <= high)
        {
            var middle = (low + high) / 2;
            var entry = list + 4 + middle * (isRanges ? 6 : 2);
            if (glyph < Short(entry))
                high = middle - 1;
            else if (glyph > Short(isRanges ? entry + 2 : entry))
                low = middle + 1;
            else
                return isRanges ? Short(entry + 4) + glyph - Short(entry) : middle;
        }
        return -1;
    }

    private int Class(int table, int glyph)
    {
        if (Short(table) == 1)
            return glyph - Short(table + 2) is >= 0 and var index && index < Short(table + 4) ? Short(table + 6 + index * 2) : 0;
        var (low, high) = (0, Short(table + 2) - 1);
        while (low <= high)
        {
            var middle = (low + high) / 2;
            var range = table + 4 + middle * 6;
            if (glyph < Short(range))
                high = middle - 1;
            else if (glyph > Short(range + 2))
                low = middle + 1;
            else
                return Short(range + 4);
        }
        return 0;
    }

    private static int Length(int format) => BitOperations.PopCount((uint)format) * 2;

    private int Short(int at) => BinaryPrimitives.ReadUInt16BigEndian(data.AsSpan(at));

    private int Signed(int at) => BinaryPrimitives.ReadInt16BigEndian(data.AsSpan(at));
}
