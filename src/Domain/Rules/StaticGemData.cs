namespace GreyBastion.Domain;

/// <summary>Gem prices of revives and of skipping waits.</summary>
public static partial class StaticGemData
{
    /// <summary>A revive in a mission: 30 gems more for each death after the first.</summary>
    public static int getRespawnTotalGem(int deaths) => Math.Max(0, deaths - 1) * 30 + 50;
}
