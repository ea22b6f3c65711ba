namespace GreyBastion.Ui;

/// <summary>The variants of one sound. It never picks the same one twice in a row.</summary>
/// <param name="name">Its name below "Sound/", without the number.</param>
/// <param name="count">The number of variants.</param>
public sealed class SoundSet(string name, int count)
{
    private readonly string[] names = [.. Enumerable.Range(1, count).Select(number => name + number)];
    private readonly WorldLocal<State> state = new(static () => new State());

    /// <summary>The full name of the next variant.</summary>
    public string Next()
    {
        var current = state.Value;
        return names[current.Last = (current.Last + current.Random.Next(1, Math.Max(2, names.Length))) % names.Length];
    }

    private sealed class State
    {
        public readonly Random Random = new(1);
        public int Last;
    }
}
