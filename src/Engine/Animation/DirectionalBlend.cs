namespace GreyBastion.Engine;

/// <summary>A directional blend tree: mixes the two motions nearest to a stick's direction, and a centre motion.</summary>
/// <param name="right">The parameter that grows to the right.</param>
/// <param name="forward">The parameter that grows forward.</param>
/// <param name="centre">The motion when both are 0; if null, the directions play at full weight.</param>
/// <param name="directions">Forward first, then by even steps to the right and round.</param>
public sealed class DirectionalBlend(ParameterKey right, ParameterKey forward, Motion? centre, params Motion[] directions) : Motion
{
    /// <inheritdoc/>
    public override IEnumerable<Clip> Clips => directions.SelectMany(static motion => motion.Clips).Concat(centre?.Clips ?? []);

    /// <inheritdoc/>
    public override IEnumerable<ParameterKey> Parameters =>
        [right, forward, .. directions.SelectMany(static motion => motion.Parameters), .. centre?.Parameters ?? []];

    internal override void Mix(AnimatorParameters parameters, float weight, ref ClipMix mix)
    {
        var (x, z) = (parameters[right], parameters[forward]);
        var length = MathF.Min(1, MathF.Sqrt(x * x + z * z));
        if (centre != null && length < 1)
            centre.Mix(parameters, weight * (1 - length), ref mix);
        if (centre != null)
            weight *= length;
        if (weight <= 0)
            return;
        var rotation = length < 1e-4f ? 0 : MathF.Atan2(x, z) / MathF.Tau * directions.Length;
        var low = MathF.Floor(rotation);
        var share = rotation - low;
        var place = ((int)low + directions.Length) % directions.Length;
        directions[place].Mix(parameters, weight * (1 - share), ref mix);
        if (share > 0)
            directions[(place + 1) % directions.Length].Mix(parameters, weight * share, ref mix);
    }
}
