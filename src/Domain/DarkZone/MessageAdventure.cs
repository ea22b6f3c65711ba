namespace GreyBastion.Domain;

/// <summary>The reply to the start of a dark-zone run.</summary>
public sealed class MessageAdventure : AbstractContent
{
    /// <summary>The area.</summary>
    public int missionId;

    /// <summary>The seconds of oxygen.</summary>
    public int foodLeft;
    public int startMapId;
    public int randomSeedId;
    public int energyLeft;
}
