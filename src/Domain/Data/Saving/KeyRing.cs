using System.Security.Cryptography;

namespace GreyBastion.Domain;

/// <summary>
/// The encryption keys of this installation, in the files key, key.old, key.3 and so on. A key file is never overwritten, because
/// a save may need it: when one is damaged, the working key is copied to the next free name. The files may vanish or be exchanged while
/// the game runs, so they are read anew each time.
/// </summary>
internal sealed class KeyRing
{
    private const int KeyLength = 32,
        Copies = 2,
        NamesSearched = 12;

    private readonly UserFiles files;
    private readonly List<byte[]> known = [];

    public KeyRing(UserFiles files)
    {
        this.files = files;
        Read();
        Current = known.FirstOrDefault() ?? RandomNumberGenerator.GetBytes(KeyLength);
    }

    /// <summary>The key to encrypt with: the last one that decrypted a file.</summary>
    public byte[] Current { get; set; }

    /// <summary>Every key that a file may have been encrypted with.</summary>
    public IEnumerable<byte[]> Known => known.Prepend(Current);

    /// <summary>Whether a key file exists but can't be read, for example for lack of permission.</summary>
    public bool HasUnreadableKey { get; private set; }

    /// <summary>Learns the keys that are on disk now.</summary>
    public void Read()
    {
        HasUnreadableKey = false;
        for (var index = 0; index < NamesSearched || files.Exists(FileName(index)); index++)
        {
            if (!files.Exists(FileName(index)))
                continue;
            if (files.Read(FileName(index)) is not { } key)
                HasUnreadableKey = true;
            else if (key.Length == KeyLength && !known.Exists(key.SequenceEqual))
                known.Add(key);
        }
    }

    /// <summary>Makes sure that the current key is on disk twice; false when not even one copy is.</summary>
    public bool StoreCurrent()
    {
        var copies = 0;
        for (var index = 0; copies < Copies; index++)
        {
            if (files.Exists(FileName(index)) && files.Read(FileName(index))?.SequenceEqual(Current) != true)
                continue;
            if (!files.Exists(FileName(index)) && !files.Write(FileName(index), Current))
                break;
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
