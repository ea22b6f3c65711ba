namespace GreyBastion.Domain;

/// <summary>One reward of a <see cref="RewardDetail"/>.</summary>
public sealed class AddReward : AbstractContent
{
    public int RewardID;
    public int RewardQuantity;
}
