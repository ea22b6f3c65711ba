using System.IO.Compression;
using System.Security.Cryptography;

namespace GreyBastion.Domain;

/// <summary>
/// Content kept in encrypted files among the player's own. The key is made by chance, once for each installation.
/// A file that was changed, cut or written with another key is found out and never read in part.
/// </summary>
public sealed class SecretFiles
{
    private const string KeyFile = "key", KeyCopy = "key.old";
    private const int NonceLength = 12, TagLength = 16, KeyLength = 32;

    private readonly UserFiles files;
    private readonly byte[] key;

    /// <summary>Finds the key among the files, or makes one. It lies there twice: without it everything else is lost.</summary>
    public SecretFiles(UserFiles files)
    {
        this.files = files;
        key = Held(KeyFile) ?? Held(KeyCopy) ?? RandomNumberGenerator.GetBytes(KeyLength);
        foreach (var name in new[] { KeyFile, KeyCopy })
            if (Held(name) == null)
                files.Write(name, key);

        byte[]? Held(string name) => files.Read(name) is { Length: KeyLength } held ? held : null;
    }

    /// <summary>Writes content whole or not at all; the one before is kept under the name of <paramref name="backup"/>. Safe on any thread.</summary>
    public bool Save(string name, ReadOnlyMemory<byte> content, string? backup = null)
    {
        var plain = Pack(content.Span);
        var nonce = RandomNumberGenerator.GetBytes(NonceLength);
        var tag = new byte[TagLength];
        var cipher = new byte[plain.Length];
        using var aes = new AesGcm(key, TagLength);
        aes.Encrypt(nonce, plain, cipher, tag);
        return files.Write(name, [.. nonce, .. tag, .. cipher], backup);
    }

    /// <summary>Reads content; null when the file is missing, unreadable or not as it was written.</summary>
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
            return Unpack(plain);
        }
        catch (Exception error) when (error is CryptographicException or InvalidDataException or InvalidOperationException or ArgumentOutOfRangeException)
        {
            Debug.LogError($"{name} was damaged: {error.Message}");
            return null;
        }
    }

    private static byte[] Pack(ReadOnlySpan<byte> content)
    {
        using var packed = new MemoryStream();
        using (var packer = new BrotliStream(packed, CompressionLevel.Fastest))
            packer.Write(content);
        return packed.ToArray();
    }

    private static byte[] Unpack(byte[] plain)
    {
        using var content = new MemoryStream();
        using (var unpacker = new BrotliStream(new MemoryStream(plain), CompressionMode.Decompress))
            unpacker.CopyTo(content);
        return content.ToArray();
    }
}
