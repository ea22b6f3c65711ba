namespace GreyBastion.Game;

/// <summary>Gives the samples of pages something to show.</summary>
public static class SampleGear
{
    /// <summary>Puts a rolled piece, or a stack, into the bag.</summary>
    public static GameItem Add(int itemId, int count = 1)
    {
        var item = InventoryDataManager.AddItemToInventory(SaveDataManager.GetProfile(), itemId, count)!;
        return item.IsGear ? MissionItemGenerator.InitBasicAndAddOn(item, null, isLock: true) : item;
    }
}
