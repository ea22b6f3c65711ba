namespace GreyBastion.Domain;

/// <summary>How the rules turn amounts into whole numbers. A plain cast cuts the fraction, and makes 0 of what is no number.</summary>
public static class Whole
{
    /// <summary>The nearest whole number; an exact half goes to the even neighbour.</summary>
    public static int Nearest(float amount) => (int)MathF.Round(amount);

    /// <summary>The smallest whole number not below the amount.</summary>
    public static int Up(float amount) => (int)MathF.Ceiling(amount);

    /// <summary>The largest whole number not above the amount.</summary>
    public static int Down(float amount) => (int)MathF.Floor(amount);

    /// <summary>A power taken in double precision and cut to single: the last digit decides many a price.</summary>
    public static float Power(float number, float exponent) => (float)Math.Pow(number, exponent);
}
