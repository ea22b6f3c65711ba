namespace GreyBastion.Domain;

/// <summary>Rewards that are granted when a count is reached.</summary>
public sealed class RewardDetail : AbstractContent
{
    public List<AddReward> Reward = [];
    public int GainRequirement;
    public bool Got;

    /// <summary>Reads a table cell such as "7001_500,7003_10=3=0": rewards, requirement, and whether it was collected.</summary>
    public void UnpackStaticData(string text)
    {
        if (text.Split('=') is not [var rewards, var requirement, var collected, ..])
            throw new FormatException($"'{text}' is no reward step");
        Reward =
        [
            .. rewards
                .Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
                .Select(RewardsItemClass.UnpackStaticData)
                .Select(pair => new AddReward { RewardID = pair.ID, RewardQuantity = pair.Value }),
        ];
        GainRequirement = CommonFunctions.ParseIntString2Value(requirement);
        Got = CommonFunctions.ParseIntString2Value(collected) > 0;
    }
}
