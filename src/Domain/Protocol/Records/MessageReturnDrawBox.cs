namespace GreyBastion.Domain;

/// <summary>The reply to a draw of boxes.</summary>
public sealed class MessageReturnDrawBox
{
    /// <summary>The <see cref="ItemType"/> that was drawn.</summary>
    public int missionId;

    /// <summary>The new gem total.</summary>
    public int addGem;
    public int latestIntroStep;

    /// <summary>The new count of draws of that type, "#" and a number that isn't used.</summary>
    public string threeStarReward = "";
    public List<GameItem> loot = [];
}
