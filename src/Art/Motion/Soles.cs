namespace GreyBastion.Art;

/// <summary>What somebody walks on, for those who hear him.</summary>
public enum Soles
{
    Boots,
    Skin,

    /// <summary>One foot is fetched along the floor.</summary>
    DeadLeg,

    /// <summary>Too much flesh for any floor.</summary>
    Giant,
    Steel,
}
