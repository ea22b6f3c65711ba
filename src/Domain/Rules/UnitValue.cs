using System.Globalization;

namespace GreyBastion.Domain;

/// <summary>A large number with a short display form for damage text: 1234567 reads 1.23m.</summary>
public readonly partial record struct UnitValue(double realValue)
{
    /// <summary>An amount of damage. It passes through single precision, so above 16,777,216 the last digits are lost.</summary>
    public UnitValue(int amount)
        : this((double)(float)amount) { }

    /// <summary>The amount in its largest unit, truncated to two decimals, with the unit in red.</summary>
    public string value
    {
        get
        {
            var whole = (long)realValue;
            var (unit, size) = Math.Abs(whole) switch
            {
                >= 1_000_000_000_000 => ("T", 1_000_000_000_000),
                >= 1_000_000_000 => ("B", 1_000_000_000),
                >= 1_000_000 => ("m", 1_000_000),
                _ => ("", 1L),
            };
            var decimals = size == 1 ? "" : $".{Math.Abs(whole % size) / (size / 100):00}";
            return string.Create(CultureInfo.InvariantCulture, $"{whole / size:#,0}{decimals}<color=red>{unit}</color>");
        }
    }
}
