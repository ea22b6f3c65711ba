using System.Globalization;

namespace GreyBastion.Domain;

/// <summary>An amount that can grow large, as it floats up over a struck enemy: 1234567 reads 1.23m.</summary>
public readonly record struct UnitValue(double realValue)
{
    /// <summary>An amount of damage. It passes through single precision, so above 16,777,216 the last digits are lost.</summary>
    public UnitValue(int amount) : this((double)(float)amount) { }

    /// <summary>The short form.</summary>
    public string value => LongToRealMoneyValue(realValue);

    /// <summary>The full form.</summary>
    public string FullValue => LongToFullRealMoneyValue(realValue);

    /// <summary>The amount in its largest unit with two decimals, cut and never rounded up; the unit stands in red.</summary>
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

    public static UnitValue operator *(UnitValue left, UnitValue right) => new(left.realValue * right.realValue);

    public static UnitValue operator /(UnitValue left, UnitValue right) => new(left.realValue / right.realValue);

    public static bool operator >(UnitValue left, UnitValue right) => left.realValue > right.realValue;

    public static bool operator <(UnitValue left, UnitValue right) => left.realValue < right.realValue;

    public static bool operator >=(UnitValue left, UnitValue right) => left.realValue >= right.realValue;

    public static bool operator <=(UnitValue left, UnitValue right) => left.realValue <= right.realValue;

    /// <summary>A broken amount counts as the whole number below it when it is added or taken away.</summary>
    public static UnitValue operator +(UnitValue left, float right) => new(left.realValue + MathF.Floor(right));

    /// <inheritdoc cref="operator +(UnitValue, float)"/>
    public static UnitValue operator -(UnitValue left, float right) => new(left.realValue - MathF.Floor(right));

    /// <summary>Squares the amount so many times.</summary>
    public static UnitValue operator ^(UnitValue left, int times)
    {
        var amount = left.realValue;
        for (; times > 0; times--)
            amount *= amount;
        return new(amount);
    }

    /// <summary>Squares the amount as often as the next whole number says, then adds its fraction of the result.</summary>
    public static UnitValue operator ^(UnitValue left, float times) => (left ^ Whole.Up(times)) * (1 + (times - MathF.Floor(times)));
}
