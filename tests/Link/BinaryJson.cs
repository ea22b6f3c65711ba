using System.Text.Json;
using System.Text.Json.Nodes;
using ICSharpCode.SharpZipLib.BZip2;

namespace GreyBastion.Tests;

/// <summary>Writes records the way a server's login reply carries them.</summary>
internal static class BinaryJson
{
    public static string Compress(object record)
    {
        using var packed = new MemoryStream();
        BZip2.Compress(new MemoryStream(record as byte[] ?? Bytes(record)), packed, isStreamOwner: false, level: 1);
        return Convert.ToBase64String(packed.ToArray());
    }

    public static byte[] Bytes(object record)
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        Write(MyJsonConverter.ClassToJson(record));
        return bytes.ToArray();

        void Write(JsonNode? node)
        {
            switch (node?.GetValueKind())
            {
                case JsonValueKind.Array:
                    writer.Write([1, .. BitConverter.GetBytes(node.AsArray().Count)]);
                    node.AsArray().ToList().ForEach(Write);
                    break;
                case JsonValueKind.Object:
                    writer.Write([2, .. BitConverter.GetBytes(node.AsObject().Count)]);
                    foreach (var (key, value) in node.AsObject())
                    {
                        writer.Write(key);
                        Write(value);
                    }
                    break;
                case JsonValueKind.String:
                    writer.Write((byte)3);
                    writer.Write((string)node!);
                    break;
                case JsonValueKind.Number:
                    writer.Write([4, .. BitConverter.GetBytes((double)node)]);
                    break;
                case null:
                    writer.Write((byte)5);
                    break;
                default:
                    writer.Write([6, (byte)((bool)node ? 1 : 0)]);
                    break;
            }
        }
    }
}
