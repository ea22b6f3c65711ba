namespace GreyBastion.Game;

/// <summary>Developer commands that add items.</summary>
public sealed class ForTestingAddItemManager : Behaviour
{
    private const int Floors = 20,
        BlueprintFloor = 2;

    private static readonly EquipmentType[] worn = [EquipmentType.Helmet, EquipmentType.Chest, EquipmentType.Legs];

    /// <summary>The item that <see cref="DropEquipmentButton"/> adds; below 1 it is random.</summary>
    public int itemId { get; set; }

    private static int RandomFloor => SeededRandom.Shared.Range(1, Floors + 1);

    /// <summary>Adds a random weapon to the bag.</summary>
    public void DropWeaponButton() =>
        InventoryDataManager.AddItemToInventory(StaticFloorPlanData.RandomEnemyWeaponByFloor(RandomFloor).itemId, 1);

    /// <summary>Adds a piece of gear to the bag.</summary>
    public void DropEquipmentButton()
    {
        var id =
            itemId > 0
                ? itemId
                : StaticFloorPlanData.RandomEnemyEquipByFloor(RandomFloor, worn[SeededRandom.Shared.Range(0, worn.Length)])?.itemId;
        if (id is { } found)
            InventoryDataManager.AddItemToInventory(found, 1);
    }

    /// <summary>Drops a blueprint at the player's feet.</summary>
    public void DropBlueprintButton()
    {
        if (BattleManager.instance is not { player: { } player } battle)
            return;
        var weapon = StaticFloorPlanData.RandomEnemyWeaponByFloor(BlueprintFloor);
        battle.DropItem(
            new GameItem { itemId = weapon.itemId + GameLanguageManager.FirstBlueprint, itemRarity = weapon.itemRarity },
            player.Owner.Position
        );
    }
}
