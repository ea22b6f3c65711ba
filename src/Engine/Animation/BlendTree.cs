namespace GreyBastion.Engine;

/// <summary>A one-dimensional blend tree: mixes the two motions nearest to a parameter's value.</summary>
public sealed class BlendTree : Motion
{
    private readonly ParameterKey parameter;
    private readonly (float At, Motion Motion)[] parts;

    /// <summary>Motions at values of a parameter.</summary>
    public BlendTree(ParameterKey parameter, params (float At, Motion Motion)[] parts)
    {
        this.parameter = parameter;
        this.parts = [.. parts.OrderBy(static part => part.At)];
    }

    /// <summary>Motions at the values 0, 1, 2 and so on.</summary>
    public BlendTree(ParameterKey parameter, params Motion[] parts)
        : this(parameter, [.. parts.Select(static (part, index) => ((float)index, part))]) { }

    /// <summary>Whether it picks the nearest motion instead of mixing two.</summary>
    public bool IsChoice { get; init; }

    /// <inheritdoc/>
    public override IEnumerable<Clip> Clips => parts.SelectMany(static part => part.Motion.Clips);

    /// <inheritdoc/>
    public override IEnumerable<ParameterKey> Parameters => [parameter, .. parts.SelectMany(static part => part.Motion.Parameters)];

    internal override void Mix(AnimatorParameters parameters, float weight, ref ClipMix mix)
    {
        var value = parameters[parameter];
        var next = 0;
        while (next < parts.Length && parts[next].At <= value)
            next++;
        if (next == 0 || next == parts.Length)
        {
            parts[Math.Max(0, next - 1)].Motion.Mix(parameters, weight, ref mix);
            return;
        }
        var (low, high) = (parts[next - 1], parts[next]);
        var share = (value - low.At) / (high.At - low.At);
        if (IsChoice)
            share = MathF.Round(share);
        if (share < 1)
            low.Motion.Mix(parameters, weight * (1 - share), ref mix);
        if (share > 0)
            high.Motion.Mix(parameters, weight * share, ref mix);
    }
}
