namespace GreyBastion.Game;

/// <summary>Things at the press of a button, for developers.</summary>
public sealed class ForTestingAddItemManager : Behaviour
{
    private const int Floors = 20, BlueprintFloor = 2, Blueprints = 100000;

    private static readonly EquipmentType[] worn = [EquipmentType.Helmet, EquipmentType.Chest, EquipmentType.Legs];

    /// <summary>What <see cref="DropEquipmentButton"/> gives; below 1 it is left to chance.</summary>
    public int itemId { get; set; }

    private static int AnyFloor => Chance.Shared.Range(1, Floors + 1);

    /// <summary>A weapon for the bag.</summary>
    public void DropWeaponButton() => InventoryDataManager.AddItemToInventory(StaticFloorPlanData.RandomEnemyWeaponByFloor(AnyFloor).itemId, 1);

    /// <summary>Something to wear for the bag.</summary>
    public void DropEquipmentButton() =>
        InventoryDataManager.AddItemToInventory(itemId > 0 ? itemId : StaticFloorPlanData.RandomEnemyEquipByFloor(AnyFloor, worn[Chance.Shared.Range(0, worn.Length)]).itemId, 1);

    /// <summary>A blueprint at the player's feet.</summary>
    public void DropBlueprintButton()
    {
        if (BattleManager.instance is not { player: { } player } battle)
            return;
        var weapon = StaticFloorPlanData.RandomEnemyWeaponByFloor(BlueprintFloor);
        battle.DropItem(new GameItem { itemId = weapon.itemId + Blueprints, itemRarity = weapon.itemRarity }, player.Owner.Position);
    }
}
