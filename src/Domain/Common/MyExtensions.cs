namespace GreyBastion.Domain;

/// <summary>Bit flag helpers. A negative index is never set; an index past the word's width wraps around.</summary>
public static class MyExtensions
{
    /// <summary>Whether a bit is set. The sign bit of a signed word never counts.</summary>
    public static bool ContainBit<T>(this T word, int bit)
        where T : IBinaryInteger<T> => bit >= 0 && (word & (T.One << bit)) > T.Zero;

    /// <summary>The word with a bit set.</summary>
    public static T AddBit<T>(this T word, int bit)
        where T : IBinaryInteger<T> => bit < 0 ? word : word | (T.One << bit);

    /// <summary>The word with a bit cleared.</summary>
    public static T RemoveBit<T>(this T word, int bit)
        where T : IBinaryInteger<T> => word.ContainBit(bit) ? word & ~(T.One << bit) : word;

    /// <summary>Whether exactly the lowest <paramref name="count"/> bits are set.</summary>
    public static bool ContainAllBits<T>(this T word, int count)
        where T : IBinaryInteger<T> => count >= 0 && word == (T.One << count) - T.One;
}
