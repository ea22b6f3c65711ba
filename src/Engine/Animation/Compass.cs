namespace GreyBastion.Engine;

/// <summary>Clips for eight directions of a stick, and one for its rest: the two nearest directions mix.</summary>
/// <param name="right">The parameter that grows to the right.</param>
/// <param name="forward">The parameter that grows forward.</param>
/// <param name="centre">What plays when both are 0; none stretches the directions inwards.</param>
/// <param name="directions">Forward first, then by even steps to the right and round.</param>
public sealed class Compass(string right, string forward, Motion? centre, params Motion[] directions) : Motion
{
    /// <inheritdoc/>
    public override IEnumerable<Clip> Clips => directions.SelectMany(static motion => motion.Clips).Concat(centre?.Clips ?? []);

    /// <inheritdoc/>
    public override IEnumerable<string> Parameters => [right, forward, .. directions.SelectMany(static motion => motion.Parameters), .. centre?.Parameters ?? []];

    internal override void Mix(Parameters parameters, float weight, ref ClipMix mix)
    {
        var (x, z) = (parameters[right], parameters[forward]);
        var length = MathF.Min(1, MathF.Sqrt(x * x + z * z));
        if (centre != null && length < 1)
            centre.Mix(parameters, weight * (1 - length), ref mix);
        if (centre != null)
            weight *= length;
        if (weight <= 0)
            return;
        var turn = length < 1e-4f ? 0 : MathF.Atan2(x, z) / MathF.Tau * directions.Length;
        var low = MathF.Floor(turn);
        var share = turn - low;
        var place = ((int)low + directions.Length) % directions.Length;
        directions[place].Mix(parameters, weight * (1 - share), ref mix);
        if (share > 0)
            directions[(place + 1) % directions.Length].Mix(parameters, weight * share, ref mix);
    }
}
