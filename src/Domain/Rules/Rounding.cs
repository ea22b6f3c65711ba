namespace GreyBastion.Domain;

/// <summary>Float-to-int rounding for the rules. A plain cast truncates, and turns NaN into 0.</summary>
public static class Rounding
{
    /// <summary>Rounds to the nearest integer; halves go to even.</summary>
    public static int Nearest(float amount) => (int)MathF.Round(amount);

    /// <summary>Rounds up.</summary>
    public static int Up(float amount) => (int)MathF.Ceiling(amount);

    /// <summary>Rounds down.</summary>
    public static int Down(float amount) => (int)MathF.Floor(amount);

    /// <summary>A power computed in double precision and narrowed to float; many prices depend on the last digit.</summary>
    public static float Power(float number, float exponent) => (float)Math.Pow(number, exponent);
}
