namespace GreyBastion.Art;

/// <summary>A value from 0 to 1 for each <see cref="BodyShape"/>, 0.5 being neutral. Immutable, with value equality.</summary>
public sealed class ShapeValues : IEquatable<ShapeValues>
{
    private const int Count = (int)BodyShape.UpperWeight;

    /// <summary>How much further than its slider a saved look's girth goes, so that builds can be told apart at a glance.</summary>
    private const float GirthReach = 2;

    private static readonly HashSet<BodyShape> girths = [BodyShape.ArmWidth, BodyShape.ForearmWidth, BodyShape.LowerWeight, BodyShape.Belly, BodyShape.Waist];

    private readonly float[] values;

    private ShapeValues(float[] values) => this.values = values;

    /// <summary>All values at 0.5.</summary>
    public static ShapeValues Neutral { get; } = new([.. Enumerable.Repeat(0.5f, Count)]);

    /// <summary>One value.</summary>
    public float this[BodyShape shape] => values[(int)shape - 1];

    /// <summary>The values of a saved look, whose keys are the numbers of <see cref="BodyShape"/>. Other keys, such as colours, are ignored.</summary>
    public static ShapeValues From(IEnumerable<KeyValuePair<int, float>> look)
    {
        var values = Neutral.values.ToArray();
        foreach (var (key, value) in look)
            if (key is >= 1 and <= Count && float.IsFinite(value))
                values[key - 1] = 0.5f + (Math.Clamp(value, 0, 1) - 0.5f) * (girths.Contains((BodyShape)key) ? GirthReach : 1);
        return new(values);
    }

    /// <summary>The same with one value changed.</summary>
    public ShapeValues With(BodyShape shape, float value) => With((shape, value));

    /// <summary>The same with some values changed.</summary>
    public ShapeValues With(params ReadOnlySpan<(BodyShape Shape, float Value)> changes)
    {
        var changed = values.ToArray();
        foreach (var (shape, value) in changes)
            changed[(int)shape - 1] = Math.Clamp(value, 0, 1);
        return new(changed);
    }

    /// <summary>A copy with some values changed, without clamping to the slider range.</summary>
    internal ShapeValues WithUnclamped(params ReadOnlySpan<(BodyShape Shape, float Value)> changes)
    {
        var changed = values.ToArray();
        foreach (var (shape, value) in changes)
            changed[(int)shape - 1] = value;
        return new(changed);
    }

    /// <summary>A build from muscle and weight as offsets from average; values beyond 1 exceed the player's sliders.</summary>
    internal static ShapeValues Build(float muscle, float weight) =>
        Neutral.WithUnclamped(
            (BodyShape.UpperMuscle, 0.5f + muscle / 2),
            (BodyShape.LowerMuscle, 0.5f + muscle * 0.35f),
            (BodyShape.ArmWidth, 0.5f + muscle * 0.3f),
            (BodyShape.NeckThickness, 0.5f + muscle * 0.3f),
            (BodyShape.UpperWeight, 0.5f + weight / 2),
            (BodyShape.LowerWeight, 0.5f + weight / 2),
            (BodyShape.Belly, 0.5f + weight * 0.6f),
            (BodyShape.Waist, 0.5f + weight * 0.5f)
        );

    /// <inheritdoc/>
    public bool Equals(ShapeValues? other) => other is not null && values.AsSpan().SequenceEqual(other.values);

    /// <inheritdoc/>
    public override bool Equals(object? obj) => Equals(obj as ShapeValues);

    /// <inheritdoc/>
    public override int GetHashCode()
    {
        var hash = new HashCode();
        foreach (var value in values)
            hash.Add(value);
        return hash.ToHashCode();
    }
}
