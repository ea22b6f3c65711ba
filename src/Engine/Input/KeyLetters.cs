namespace GreyBastion.Engine;

/// <summary>Finds out what is written on the player's keys. The game knows them by their places on a US keyboard.</summary>
public static class KeyLetters
{
    /// <summary>Fewer Latin letters than these mean another script, whose keyboards show the Latin ones of a US keyboard too.</summary>
    private const int FewestLatin = 13;

    /// <summary>The places with letters and signs, by the scan code of each row's first key. Digits are called digits everywhere.</summary>
    private static readonly (int FirstScanCode, string Keys)[] rows =
    [
        (0x0c, "-="),
        (0x10, "QWERTYUIOP[]"),
        (0x1e, "ASDFGHJKL;'`"),
        (0x2b, "\\ZXCVBNM,./"),
        // The key beside the left Shift, by the numbers of Key; US keyboards lack it.
        (0x56, "¡"),
        (0x56, "¢"),
    ];

    /// <summary>The keys that have another letter or sign than on a US keyboard.</summary>
    /// <param name="characterOn">The character that the key with a scan code types by itself; 0 for none.</param>
    public static IReadOnlyDictionary<Key, string> Read(Func<int, char> characterOn)
    {
        var (letters, latin) = (new Dictionary<Key, string>(), 0);
        foreach (var (first, keys) in rows)
            for (var i = 0; i < keys.Length; i++)
            {
                var own = char.ToUpperInvariant(characterOn(first + i));
                latin += char.IsAsciiLetter(own) ? 1 : 0;
                if (own != keys[i] && own is > ' ' and < 'ɐ' && !char.IsControl(own))
                    letters[(Key)keys[i]] = own.ToString();
            }
        return latin < FewestLatin ? new Dictionary<Key, string>() : letters;
    }
}
