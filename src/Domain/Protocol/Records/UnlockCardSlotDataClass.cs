namespace GreyBastion.Domain;

/// <summary>The reply to unlocking a card slot.</summary>
public sealed class UnlockCardSlotDataClass
{
    public int result;
    public int slotIndex = 1;
    public int warriorCardSlot;
    public double profileGem;
}
