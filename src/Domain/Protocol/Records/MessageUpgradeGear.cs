namespace GreyBastion.Domain;

/// <summary>What the game reads of a server's reply to a store upgrade of a weapon or of armour.</summary>
public sealed class MessageUpgradeGear
{
    public double coinLeft;
    public int totalCoinSpent;
    public int introStep;
}
