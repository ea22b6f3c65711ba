namespace GreyBastion.Fight;

/// <summary>Brings a value to a goal that moves: it starts and stops softly, and never runs past.</summary>
internal static class Glide
{
    /// <summary>How far the value goes in this tick.</summary>
    /// <param name="missing">From the value to its goal.</param>
    /// <param name="speed">Its speed a second; kept from tick to tick.</param>
    /// <param name="seconds">How far it trails behind a goal that moves evenly.</param>
    /// <param name="fastest">Its highest speed.</param>
    public static Vector3 Step(Vector3 missing, ref Vector3 speed, float seconds, float fastest)
    {
        if (missing.Length() is var length && length > fastest * seconds)
            missing *= fastest * seconds / length;
        var rate = 2 / seconds;
        var (shift, left) = ((speed - missing * rate) * Clock.Delta, MathF.Exp(-rate * Clock.Delta));
        speed = (speed - shift * rate) * left;
        return missing + (shift - missing) * left;
    }

    /// <inheritdoc cref="Step(Vector3, ref Vector3, float, float)"/>
    public static float Step(float missing, ref float speed, float seconds, float fastest)
    {
        var way = new Vector3(speed, 0, 0);
        var step = Step(new(missing, 0, 0), ref way, seconds, fastest).X;
        speed = way.X;
        return step;
    }
}
