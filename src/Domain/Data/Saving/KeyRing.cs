using System.Security.Cryptography;

namespace GreyBastion.Domain;

/// <summary>
/// The encryption keys of this installation, in the files key, key.old, key.3 and so on. A key file is never overwritten, because
/// a save may need it: when one is damaged, the working key is copied to the next free name.
/// </summary>
internal sealed class KeyRing
{
    private const int KeyLength = 32,
        Copies = 2;

    private readonly UserFiles files;

    /// <summary>The content of every key file that exists, by name; null where it can't be read.</summary>
    private readonly Dictionary<string, byte[]?> stored = [];

    public KeyRing(UserFiles files)
    {
        this.files = files;
        for (var index = 0; index < Copies || files.Exists(FileName(index)); index++)
        {
            if (files.Exists(FileName(index)))
                stored[FileName(index)] = files.Read(FileName(index));
        }
        Current = Stored.FirstOrDefault() ?? RandomNumberGenerator.GetBytes(KeyLength);
    }

    /// <summary>The key to encrypt with: the last one that decrypted a file.</summary>
    public byte[] Current { get; set; }

    /// <summary>Every key that a file may have been encrypted with.</summary>
    public IEnumerable<byte[]> Stored => stored.Values.OfType<byte[]>().Where(static key => key.Length == KeyLength);

    /// <summary>Whether a key file exists but can't be read, for example for lack of permission.</summary>
    public bool HasUnreadableKey => stored.ContainsValue(null);

    /// <summary>Makes sure that the current key is on disk twice; false when not even one copy is.</summary>
    public bool StoreCurrent()
    {
        var copies = Stored.Count(key => key.SequenceEqual(Current));
        for (var index = 0; copies < Copies; index++)
        {
            if (files.Exists(FileName(index)))
                continue;
            if (!files.Write(FileName(index), Current))
                break;
            stored[FileName(index)] = Current;
            copies++;
        }
        return copies > 0;
    }

    private static string FileName(int index) =>
        index switch
        {
            0 => "key",
            1 => "key.old",
            _ => $"key.{index + 1}",
        };
}
