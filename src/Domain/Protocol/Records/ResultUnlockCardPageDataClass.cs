namespace GreyBastion.Domain;

/// <summary>The reply to unlocking a card page.</summary>
public sealed class ResultUnlockCardPageDataClass
{
    public int result;
    public int unlockedCardPage;
    public double profileGem;
}
