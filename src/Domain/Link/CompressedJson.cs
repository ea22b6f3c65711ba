using System.Text.Json.Nodes;
using ICSharpCode.SharpZipLib.BZip2;

namespace GreyBastion.Domain;

/// <summary>Reads the form in which login replies carry a profile: Base64 text of a bzip2 stream of a binary JSON tree.</summary>
public static class CompressedJson
{
    /// <summary>How deep a server's JSON may nest.</summary>
    public const int MaxDepth = 32;

    private const int MaxTextLength = 2 << 20,
        MaxUnpackedSize = 16 << 20,
        MaxNodes = 1 << 20;

    private enum Tag : byte
    {
        Array = 1,
        Object,
        String,
        Number,
        Null,
        Boolean,
    }

    /// <summary>The record in a compressed text.</summary>
    /// <exception cref="InvalidDataException">The text is damaged or too large.</exception>
    public static T Read<T>(JsonNode? text)
        where T : class, new()
    {
        try
        {
            return MyJsonConverter.Read<T>(ReadTree(Unpack(text?.ToString() ?? "")));
        }
        // The decompressor meets damaged input with exceptions of many kinds.
        catch (Exception error) when (error is not InvalidDataException)
        {
            throw new InvalidDataException($"Damaged compressed JSON: {error.GetType().Name}", error);
        }
    }

    /// <summary>The tree in unpacked bytes.</summary>
    /// <exception cref="InvalidDataException">The bytes are damaged or too many.</exception>
    public static JsonNode? ReadTree(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        var nodes = 0;
        try
        {
            return Node(0);
        }
        catch (Exception error) when (error is IOException or FormatException)
        {
            throw new InvalidDataException("The binary JSON is cut short or has a wrong length", error);
        }

        JsonNode? Node(int depth)
        {
            if (depth > MaxDepth || ++nodes > MaxNodes)
                throw new InvalidDataException("The binary JSON is too deep or too large");
            switch ((Tag)reader.ReadByte())
            {
                case Tag.Array:
                    var array = new JsonArray();
                    for (var left = Count(); left > 0; left--)
                        array.Add(Node(depth + 1));
                    return array;
                case Tag.Object:
                    var entries = new JsonObject();
                    for (var left = Count(); left > 0; left--)
                        entries[reader.ReadString()] = Node(depth + 1);
                    return entries;
                case Tag.String:
                    return reader.ReadString();
                case Tag.Number:
                    var number = reader.ReadDouble();
                    // A whole number may fill a long, which can't be read from an exponent.
                    return !double.IsFinite(number) ? throw new InvalidDataException("A number is not finite")
                        : double.IsInteger(number) && Math.Abs(number) < long.MaxValue ? JsonValue.Create((long)number)
                        : JsonValue.Create(number);
                case Tag.Null:
                    return null;
                case Tag.Boolean:
                    return reader.ReadBoolean();
                case var tag:
                    throw new InvalidDataException($"Error deserializing JSON. Unknown tag: {tag:D}");
            }
        }

        int Count() =>
            reader.ReadInt32() is >= 0 and var count && count <= bytes.Length - reader.BaseStream.Position
                ? count
                : throw new InvalidDataException("A count exceeds the bytes left");
    }

    private static byte[] Unpack(string text)
    {
        if (text.Length > MaxTextLength)
            throw new InvalidDataException("The compressed JSON is too long");
        using var packed = new BZip2InputStream(new MemoryStream(Convert.FromBase64String(text)));
        using var unpacked = new MemoryStream();
        Span<byte> buffer = stackalloc byte[4096];
        while (packed.Read(buffer) is > 0 and var length)
        {
            if (unpacked.Length + length > MaxUnpackedSize)
                throw new InvalidDataException("The compressed JSON unpacks to too many bytes");
            unpacked.Write(buffer[..length]);
        }
        return unpacked.ToArray();
    }
}
