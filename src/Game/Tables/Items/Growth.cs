namespace GreyBastion.Game;

/// <summary>A value of a skill, from its first step to its last.</summary>
public readonly record struct Growth(int From, int To)
{
    /// <summary>Whether the value stays the same.</summary>
    public bool IsFlat => From == To;

    /// <summary>The value after some of the steps, cut to a whole number.</summary>
    public int Whole(int step, int steps) => IsFlat || steps == 0 ? From : From + (To - From) * step / steps;

    /// <summary>The value after some of the steps.</summary>
    public float At(int step, int steps) => From + step * (To - From) / (float)steps;

    public static implicit operator Growth((int From, int To) range) => new(range.From, range.To);

    public static implicit operator Growth(int value) => new(value, value);
}
