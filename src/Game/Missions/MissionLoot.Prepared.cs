/*
 * Dark-zone drops come back as null, so callers must handle no item.
 */
namespace GreyBastion.Game;

public sealed partial record MissionLoot
{
    public static LootItem? GetDarkZoneDropItem() => null;
}
