namespace GreyBastion.Game;

/// <summary>A family of sounds that stand for the same thing. It never names the same one twice in a row.</summary>
/// <param name="name">Its name below "Sound/", without the number.</param>
/// <param name="count">How many there are.</param>
internal sealed class SoundSet(string name, int count)
{
    private readonly string[] names = [.. Enumerable.Range(1, count).Select(number => name + number)];
    private readonly WorldLocal<Turn> turn = new(static () => new Turn());

    /// <summary>The full name of another one.</summary>
    public string Next()
    {
        var own = turn.Value;
        return names[own.Last = (own.Last + own.Chance.Next(1, Math.Max(2, names.Length))) % names.Length];
    }

    private sealed class Turn
    {
        public readonly Random Chance = new(1);
        public int Last;
    }
}
