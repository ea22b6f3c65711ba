using System.Runtime.CompilerServices;

namespace GreyBastion.Game;

/// <summary>All design tables. Each builds itself on first use; the start builds them together, so that no page has to wait.</summary>
public static class GameTables
{
    private static readonly Type[] all =
    [
        typeof(StaticWeaponData), typeof(StaticRuneData), typeof(StaticCardData), typeof(CardSkill), typeof(GameItemStaticData), typeof(ItemNames),
        typeof(RuneStoneHelper), typeof(GiftStaticData), typeof(ShopPacks), typeof(StaticSecretShopData), typeof(StaticEventChangeShopData),
        typeof(StaticSpecialDrawData), typeof(StaticCardPoolData),
        typeof(StaticEnemyData), typeof(StaticMapMissionData), typeof(StaticMissionLoot), typeof(StaticFloorLootDataNew),
    ];

    /// <summary>Builds the tables that nobody has used yet.</summary>
    public static void Build()
    {
        foreach (var table in all)
            RuntimeHelpers.RunClassConstructor(table.TypeHandle);
    }
}
