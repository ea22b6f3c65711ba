using System.IO.Compression;
using System.Security.Cryptography;

namespace GreyBastion.Domain;

/// <summary>
/// Reads and writes encrypted save files. The key is random and made once per installation. A file that was modified, truncated or written
/// with another key is rejected whole.
/// </summary>
public sealed class EncryptedFiles
{
    private const string KeyFile = "key",
        KeyCopy = "key.old";
    private const int NonceLength = 12,
        TagLength = 16,
        KeyLength = 32;

    private readonly UserFiles files;
    private readonly byte[] key;

    /// <summary>Loads or creates the key. It is stored twice, because losing it loses every file.</summary>
    public EncryptedFiles(UserFiles files)
    {
        this.files = files;
        key = ReadKey(KeyFile) ?? ReadKey(KeyCopy) ?? RandomNumberGenerator.GetBytes(KeyLength);
        foreach (var name in new[] { KeyFile, KeyCopy })
            if (ReadKey(name) == null)
                files.Write(name, key);

        byte[]? ReadKey(string name) => files.Read(name) is { Length: KeyLength } held ? held : null;
    }

    /// <summary>Writes a file atomically and keeps the previous one as <paramref name="backup"/>. Thread-safe.</summary>
    public bool Save(string name, ReadOnlyMemory<byte> content, string? backup = null)
    {
        var plain = Compress(content.Span);
        var nonce = RandomNumberGenerator.GetBytes(NonceLength);
        var tag = new byte[TagLength];
        var cipher = new byte[plain.Length];
        using var aes = new AesGcm(key, TagLength);
        aes.Encrypt(nonce, plain, cipher, tag);
        return files.Write(name, [.. nonce, .. tag, .. cipher], backup);
    }

    /// <summary>Reads a file; null when it is missing, unreadable or modified.</summary>
    public byte[]? Load(string name)
    {
        if (files.Read(name) is not { } written)
            return null;
        try
        {
            var cipher = written.AsSpan(NonceLength + TagLength);
            var plain = new byte[cipher.Length];
            using var aes = new AesGcm(key, TagLength);
            aes.Decrypt(written.AsSpan(0, NonceLength), cipher, written.AsSpan(NonceLength, TagLength), plain);
            return Decompress(plain);
        }
        catch (Exception error)
            when (error is CryptographicException or InvalidDataException or InvalidOperationException or ArgumentOutOfRangeException)
        {
            Debug.LogError($"{name} was damaged: {error.Message}");
            return null;
        }
    }

    private static byte[] Compress(ReadOnlySpan<byte> content)
    {
        using var packed = new MemoryStream();
        using (var packer = new BrotliStream(packed, CompressionLevel.Fastest))
            packer.Write(content);
        return packed.ToArray();
    }

    private static byte[] Decompress(byte[] plain)
    {
        using var content = new MemoryStream();
        using (var unpacker = new BrotliStream(new MemoryStream(plain), CompressionMode.Decompress))
            unpacker.CopyTo(content);
        return content.ToArray();
    }
}
