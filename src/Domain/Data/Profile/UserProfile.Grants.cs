namespace GreyBastion.Domain;

public sealed partial class UserProfile
{
    /// <summary>Adds an item to the warrior's bags without copying it, or its amount to the balance. False for null.</summary>
    public bool AddThisGameItem(GameItem? item)
    {
        if (item == null)
            return false;
        InventoryDataManager.Store(this, item, item.carryNumber);
        return true;
    }
}
