using System.IO.Compression;
using System.Security.Cryptography;

namespace GreyBastion.Domain;

/// <summary>
/// Compressed and encrypted files in the player's folder, with a random key for each installation. A file that was changed,
/// truncated or written with another key is detected and never read in part. Safe on any thread.
/// </summary>
public sealed class EncryptedFiles(UserFiles files)
{
    private const int NonceLength = 12,
        TagLength = 16;

    private static readonly WorldLocal<EncryptedFiles> current = new(static () => new(World.Current.Files));

    private readonly KeyRing keys = new(files);

    /// <summary>The current world's files.</summary>
    public static EncryptedFiles Current => current.Value;

    /// <summary>Writes a file whole or not at all, and keeps the previous one as <paramref name="backup"/>. False when it failed.</summary>
    public bool Save(string name, ReadOnlyMemory<byte> content, string? backup = null)
    {
        byte[] key;
        lock (keys)
        {
            if (!keys.StoreCurrent())
                return false;
            key = keys.Current;
        }
        var plain = Compress(content.Span);
        var nonce = RandomNumberGenerator.GetBytes(NonceLength);
        var tag = new byte[TagLength];
        var cipher = new byte[plain.Length];
        using var aes = new AesGcm(key, TagLength);
        aes.Encrypt(nonce, plain, cipher, tag);
        return files.Write(name, [.. nonce, .. tag, .. cipher], backup);
    }

    /// <summary>Puts the key back if its files have vanished since the last write.</summary>
    public void KeepKey()
    {
        lock (keys)
            keys.StoreCurrent();
    }

    /// <summary>Reads a file, trying every known key.</summary>
    public FileStatus Load(string name, out byte[] content)
    {
        content = [];
        if (!files.Exists(name))
            return FileStatus.Missing;
        if (files.Read(name) is not { } written)
            return FileStatus.Unreadable;
        lock (keys)
        {
            keys.Read();
            foreach (var key in keys.Known)
            {
                if (Decrypt(written, key) is not { } plain)
                    continue;
                keys.Current = key;
                content = Decompress(plain);
                return FileStatus.Loaded;
            }
            Debug.LogError($"No readable key decrypts {name}");
            return keys.HasUnreadableKey ? FileStatus.Unreadable : FileStatus.Damaged;
        }
    }

    private static byte[]? Decrypt(byte[] written, byte[] key)
    {
        if (written.Length < NonceLength + TagLength)
            return null;
        var cipher = written.AsSpan(NonceLength + TagLength);
        var plain = new byte[cipher.Length];
        using var aes = new AesGcm(key, TagLength);
        try
        {
            aes.Decrypt(written.AsSpan(0, NonceLength), cipher, written.AsSpan(NonceLength, TagLength), plain);
            return plain;
        }
        catch (AuthenticationTagMismatchException)
        {
            return null;
        }
    }

    private static byte[] Compress(ReadOnlySpan<byte> content)
    {
        using var compressed = new MemoryStream();
        using (var brotli = new BrotliStream(compressed, CompressionLevel.Fastest))
            brotli.Write(content);
        return compressed.ToArray();
    }

    private static byte[] Decompress(byte[] compressed)
    {
        using var content = new MemoryStream();
        using (var brotli = new BrotliStream(new MemoryStream(compressed), CompressionMode.Decompress))
            brotli.CopyTo(content);
        return content.ToArray();
    }
}
