using System.Globalization;

namespace GreyBastion.Domain;

/// <content>
/// Every digit of an amount, and arithmetic with it. The game only shows <see cref="value"/>, and calculates in plain numbers.
/// </content>
public readonly partial record struct UnitValue
{
    /// <summary>All digits of the whole part, in groups of three.</summary>
    public string FullValue => ((long)realValue).ToString("#,0", CultureInfo.InvariantCulture);

    public static UnitValue operator +(UnitValue left, UnitValue right) => new(left.realValue + right.realValue);

    public static UnitValue operator +(UnitValue left, long right) => new(left.realValue + right);

    /// <summary>Adds the whole part of a fraction, rounded down.</summary>
    public static UnitValue operator +(UnitValue left, float right) => new(left.realValue + MathF.Floor(right));

    public static UnitValue operator -(UnitValue left, UnitValue right) => new(left.realValue - right.realValue);

    public static UnitValue operator -(UnitValue left, long right) => new(left.realValue - right);

    /// <summary>Subtracts the whole part of a fraction, rounded down.</summary>
    public static UnitValue operator -(UnitValue left, float right) => new(left.realValue - MathF.Floor(right));

    public static UnitValue operator *(UnitValue left, UnitValue right) => left * right.realValue;

    public static UnitValue operator *(UnitValue left, double right) => new(left.realValue * right);

    public static UnitValue operator /(UnitValue left, UnitValue right) => left / right.realValue;

    public static UnitValue operator /(UnitValue left, double right) => new(left.realValue / right);

    /// <summary>Squares the amount so many times.</summary>
    public static UnitValue operator ^(UnitValue left, int times)
    {
        var amount = left.realValue;
        for (; times > 0 && !double.IsInfinity(amount); times--)
            amount *= amount;
        return new(amount);
    }

    /// <summary>Squares the amount so many times, rounded up, and then adds the fraction of the result.</summary>
    public static UnitValue operator ^(UnitValue left, float times)
    {
        var squared = (left ^ Rounding.Up(times)).realValue;
        return new(squared + squared * (times - MathF.Floor(times)));
    }

    public static bool operator >(UnitValue left, UnitValue right) => left.realValue > right.realValue;

    public static bool operator <(UnitValue left, UnitValue right) => left.realValue < right.realValue;

    public static bool operator >=(UnitValue left, UnitValue right) => left.realValue >= right.realValue;

    public static bool operator <=(UnitValue left, UnitValue right) => left.realValue <= right.realValue;

    public static bool operator >(UnitValue left, double right) => left.realValue > right;

    public static bool operator <(UnitValue left, double right) => left.realValue < right;

    public static bool operator >=(UnitValue left, double right) => left.realValue >= right;

    public static bool operator <=(UnitValue left, double right) => left.realValue <= right;

    public static bool operator ==(UnitValue left, double right) => left.realValue == right;

    public static bool operator !=(UnitValue left, double right) => left.realValue != right;
}
