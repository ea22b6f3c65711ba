using System.Globalization;

namespace GreyBastion.Domain;

/// <summary>A large number with a short display form for damage text: 1234567 reads 1.23m.</summary>
public readonly record struct UnitValue(double realValue)
{
    /// <summary>An amount of damage. It passes through single precision, so above 16,777,216 the last digits are lost.</summary>
    public UnitValue(int amount)
        : this((double)(float)amount) { }

    /// <summary>The short form.</summary>
    public string value => LongToRealMoneyValue(realValue);

    /// <summary>The full form.</summary>
    public string FullValue => LongToFullRealMoneyValue(realValue);

    /// <summary>The amount in its largest unit, truncated to two decimals, with the unit in red.</summary>
    public static string LongToRealMoneyValue(double amount)
    {
        var whole = (long)amount;
        var (unit, size) = Math.Abs(whole) switch
        {
            >= 1_000_000_000_000 => ("T", 1_000_000_000_000),
            >= 1_000_000_000 => ("B", 1_000_000_000),
            >= 1_000_000 => ("m", 1_000_000),
            _ => ("", 1L),
        };
        var decimals = size == 1 ? "" : $".{Math.Abs(whole % size) / (size / 100):00}";
        return $"{LongToFullRealMoneyValue(whole / size)}{decimals}<color=red>{unit}</color>";
    }

    /// <summary>Every digit of the whole part, in groups of three.</summary>
    public static string LongToFullRealMoneyValue(double amount) => ((long)amount).ToString("#,0", CultureInfo.InvariantCulture);

    public static implicit operator UnitValue(double amount) => new(amount);

    public static UnitValue operator +(UnitValue left, UnitValue right) => new(left.realValue + right.realValue);

    public static UnitValue operator -(UnitValue left, UnitValue right) => new(left.realValue - right.realValue);

    public static UnitValue operator +(UnitValue left, long right) => new(left.realValue + right);

    public static UnitValue operator -(UnitValue left, long right) => new(left.realValue - right);

    public static UnitValue operator *(UnitValue left, UnitValue right) => new(left.realValue * right.realValue);

    public static UnitValue operator /(UnitValue left, UnitValue right) => new(left.realValue / right.realValue);

    public static bool operator >(UnitValue left, UnitValue right) => left.realValue > right.realValue;

    public static bool operator <(UnitValue left, UnitValue right) => left.realValue < right.realValue;

    public static bool operator >=(UnitValue left, UnitValue right) => left.realValue >= right.realValue;

    public static bool operator <=(UnitValue left, UnitValue right) => left.realValue <= right.realValue;

    /// <summary>A fractional amount is floored before it is added or subtracted.</summary>
    public static UnitValue operator +(UnitValue left, float right) => new(left.realValue + MathF.Floor(right));

    /// <inheritdoc cref="operator +(UnitValue, float)"/>
    public static UnitValue operator -(UnitValue left, float right) => new(left.realValue - MathF.Floor(right));

    /// <summary>Squares the amount the given number of times.</summary>
    public static UnitValue operator ^(UnitValue left, int times)
    {
        var amount = left.realValue;
        for (; times > 0; times--)
            amount *= amount;
        return new(amount);
    }

    /// <summary>Squares the amount the rounded-up number of times, then scales it by one plus the fraction.</summary>
    public static UnitValue operator ^(UnitValue left, float times) => (left ^ Rounding.Up(times)) * (1 + (times - MathF.Floor(times)));
}
