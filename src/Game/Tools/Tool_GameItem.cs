/*
 * Prints the item catalogue as text in two ways: one method writes a '#'-separated line per item
 * to a file and reports where it is, the other reports each id with its name. Both take their
 * items from the maps of StaticWeaponData and use an item's id as the text id of its name. Neither
 * keeps state; the output goes to the folder and callback that the caller hands in.
 */
namespace GreyBastion.Game;

/// <summary>Lists the item catalogue.</summary>
internal static class Tool_GameItem
{
    private const string ListFile = "Test_ShowItems.txt";

    /// <summary>
    /// Each read joins the four maps anew, and their order here is the order of the lines in the
    /// file.
    /// </summary>
    public static IEnumerable<GameItem> Catalogue =>
        [
            .. StaticWeaponData.itemMap.Values,
            .. StaticWeaponData.weaponMap.Values,
            .. StaticWeaponData.equipMap.Values,
            .. StaticWeaponData.accessoryMap.Values,
        ];

    /// <summary>Writes each item's id, name, whether it has an icon, rarity and type.</summary>
    public static void ShowAllItems(UserFiles folder, Action<string> report)
    {
        TableTools.Save(
            folder,
            ListFile,
            string.Concat(
                Catalogue.Select(static item =>
                    string.Join(
                        '#',
                        item.itemId,
                        GameLanguageManager.GetStringById(item.itemId),
                        Sprites.CheckHasSprite(item) ? "YES" : "NO",
                        item.itemRarity,
                        item.itemType
                    ) + Environment.NewLine
                )
            )
        );
        report($"The items are in {TableTools.Folder}/{ListFile}.");
    }

    public static void LogCatalogue(Action<string> report)
    {
        Log("Weapon", StaticWeaponData.weaponMap.Keys);
        Log("Equip", StaticWeaponData.equipMap.Keys);
        Log("Access", StaticWeaponData.accessoryMap.Keys);
        Log("Item", StaticWeaponData.itemMap.Keys);

        void Log(string kind, IEnumerable<int> ids)
        {
            foreach (var id in ids)
                report($"{kind} ({id}) = {GameLanguageManager.GetStringById(id)}");
        }
    }
}
