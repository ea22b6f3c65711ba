using System.Globalization;

namespace GreyBastion.Domain;

public static partial class FormulaManager
{
    /// <summary>A value of gear, and in yellow the part that its quality adds.</summary>
    /// <param name="zeroQualityValue">The value without quality; below 0 there is nothing to show.</param>
    public static string ExtraQualityText(int zeroQualityValue, float value)
    {
        if (zeroQualityValue < 0)
            return "";
        var extra = EquipGrowth.ExtraEquipmentQualityValue(zeroQualityValue, value);
        return (value - extra).ToString("n0", CultureInfo.InvariantCulture) + QualitySuffix(extra);
    }

    /// <summary>A weapon's damage range, with the quality bonus in yellow.</summary>
    /// <param name="variance">The damage variance, in percent.</param>
    /// <param name="format">The number format of the range.</param>
    /// <inheritdoc cref="ExtraQualityText"/>
    public static string WeaponQualityText(int zeroQualityValue, float variance, float value, string format = "0")
    {
        if (zeroQualityValue < 0)
            return "";
        var extra = EquipGrowth.ExtraEquipmentQualityValue(zeroQualityValue, value);
        var share = variance / 100;
        return $"{End(1 - share)} ~ {End(share + 1)}{QualitySuffix(extra)}";

        string End(float part) => ((int)(part * value) - extra).ToString(format, CultureInfo.InvariantCulture);
    }

    /// <summary>A colour by its name; white for an unknown one.</summary>
    public static Colour getColor(ColorType type) =>
        type switch
        {
            ColorType.Lime => Rgb(166, 254, 0),
            ColorType.Green => Rgb(0, 254, 111),
            ColorType.Aqua => Rgb(0, 201, 254),
            ColorType.Blue => Rgb(0, 122, 254),
            ColorType.Navy => Rgb(60, 0, 254),
            ColorType.Purple => Rgb(143, 0, 254),
            ColorType.Pink => Rgb(232, 0, 254),
            ColorType.Red => Rgb(254, 9, 0),
            ColorType.Orange => Rgb(254, 161, 0),
            ColorType.Yellow => Rgb(254, 224, 0),
            ColorType.Brown => Rgb(200, 90, 0, 255),
            _ => Colour.White,
        };

    /// <summary>The colour group of a node of the passive skill tree.</summary>
    public static SkillColorType getSkillColorType(SkillTreeType node) =>
        SkillTreeNodes.All.GetValueOrDefault(node)?.Colour ?? SkillColorType.Blue;

    private static string QualitySuffix(int extra) =>
        extra < 1 ? "" : string.Create(CultureInfo.InvariantCulture, $" <color=yellow>( +{extra:n0} )</color>");

    private static Colour Rgb(int r, int g, int b, int a = 254) => new(r / 255f, g / 255f, b / 255f, a / 255f);
}
