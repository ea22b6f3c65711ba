namespace GreyBastion.Ui;

/// <summary>The colour and name of each rarity. Values outside 2 to 6 count as the lowest.</summary>
public static class RarityColor
{
    private const int FirstName = 2001;

    /// <summary>The rarity as an index from 0 to 5.</summary>
    public static int ConvertRarityToIntZeroBase(RarityType rarity) => CommonUtil.ConvertRarityToInt(rarity) - 1;

    /// <summary>The colour of texts.</summary>
    public static Colour ConvertRarityToColor(RarityType rarity) => Palette.Rarity[ConvertRarityToIntZeroBase(rarity)];

    /// <summary>The same colour as six hex digits, for rich text.</summary>
    public static string ConvertRarityToHexColor(RarityType rarity) => HexConverter(ConvertRarityToColor(rarity));

    /// <summary>The rarity's name.</summary>
    public static string ConvertRarityToString(RarityType rarity) =>
        GameLanguageManager.GetStringById(FirstName + ConvertRarityToIntZeroBase(rarity));

    /// <summary>A colour as six upper-case hex digits.</summary>
    public static string HexConverter(Colour colour) =>
        $"{(int)MathF.Round(colour.R * 255):X2}{(int)MathF.Round(colour.G * 255):X2}{(int)MathF.Round(colour.B * 255):X2}";
}
