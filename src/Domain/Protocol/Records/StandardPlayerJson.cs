/*
 * Decodes positional JSON into a StandardPlayerInfo. In d0, plain values sit at fixed indexes, and
 * the maps at 3, 4 and 5 go from slot to bag id. The items themselves are listed in d1, d2 and d3.
 * ToStandardPlayerInfo builds each item through Items, then asks SlotsOf which slots name its bag
 * id.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace GreyBastion.Domain;

/// <summary>The compact form in which the server describes another player.</summary>
public sealed class StandardPlayerJson
{
    /// <summary>The player's values, then the equipped weapons, gear and accessories.</summary>
    public JsonNode? d0,
        d1,
        d2,
        d3;

    /// <summary>The player; null when the server knows none. Missing values read as 0 or empty.</summary>
    public StandardPlayerInfo? ToStandardPlayerInfo()
    {
        if (d0 is not JsonArray)
            return null;
        // The id is parsed as a long because Number goes through double and int, which can't hold
        // large ids.
        var player = new StandardPlayerInfo
        {
            userGameID = long.TryParse(At(d0, 0)?.ToString(), CultureInfo.InvariantCulture, out var id) ? id : 0,
            warriorLv = Number(d0, 1),
            warriorPower = Number(d0, 2),
            warriorCurrentWeapon = Number(d0, 6),
            warriorMorph = Map(7).ToDictionary(static pair => (CharacterDNAType)pair.Key, static pair => (float)Parse(pair.Value)),
            gender = Number(d0, 8),
            warriorName = At(d0, 9)?.ToString() ?? "",
            ModeRecord = Map(10)
                .ToDictionary(
                    static pair => (MultiPlayMode)pair.Key,
                    static pair => MyJsonConverter.Read<PVP_TotalModeRecordData>(pair.Value)
                ),
            serverIndex = Number(d0, 11),
            userCountry = (Country)Number(d0, 12),
            pvpLevel = Number(d0, 13),
        };
        // Take(1) gives a weapon only the first slot that names it, while gear and accessories
        // below fill each matching slot. TryAdd keeps the first item if two claim one slot.
        foreach (
            var weapon in Items(d1, static (values, runes) => new GameWeapon { weaponAttack = Number(values, 4), stone = Runes(runes) })
        )
        foreach (var slot in SlotsOf(weapon, 3).Take(1))
            player.warriorWeaponSlot.TryAdd(slot, weapon);
        foreach (
            var gear in Items(
                d2,
                static (values, runes) =>
                    new GameEquip
                    {
                        equipDef = Number(values, 4),
                        extraMorph = Number(values, 5),
                        stone = Runes(runes),
                    }
            )
        )
        foreach (var slot in SlotsOf(gear, 4))
            player.warriorEquipSlot.TryAdd((EquipmentType)slot, gear);
        foreach (var accessory in Items(d3, static (_, _) => new GameItem()))
        foreach (var slot in SlotsOf(accessory, 5))
            player.warriorAccessorySlot.TryAdd(slot, accessory);
        // Ensures at least one weapon entry; ToWarrior reads the null as item id 0.
        if (player.warriorWeaponSlot.Count == 0)
            player.warriorWeaponSlot[0] = null;
        return player;
    }

    private static JsonNode? At(JsonNode? array, int index) => (array as JsonArray)?.ElementAtOrDefault(index);

    /// <summary>
    /// Parsing the text form lets 5 and "5" both give 5, while null or non-numeric text gives 0.
    /// </summary>
    private static double Parse(JsonNode? value) =>
        double.TryParse(value?.ToString(), CultureInfo.InvariantCulture, out var number) ? number : 0;

    private static int Number(JsonNode? array, int index) => (int)Parse(At(array, index));

    /// <summary>
    /// Elements that aren't objects are skipped. The callback picks the item's type and its special
    /// fields from d1 and the runes in d2; the fields common to the types are filled in afterwards.
    /// </summary>
    private static IEnumerable<GameItem> Items(JsonNode? elements, Func<JsonNode?, JsonNode?, GameItem> make)
    {
        foreach (var element in (elements as JsonArray ?? []).OfType<JsonObject>())
        {
            var values = element["d1"];
            var item = make(values, element["d2"]);
            (item.bagId, item.itemId) = (Number(values, 0), Number(values, 1));
            (item.itemMainLevel, item.itemResearchLv) = (Number(values, 2), Number(values, 3));
            yield return item;
        }
    }

    /// <summary>
    /// A rune is an array of bag id, item id and dictionary key. DistinctBy keeps the first rune of
    /// a key, since ToDictionary throws on duplicates.
    /// </summary>
    private static Dictionary<int, GameStone> Runes(JsonNode? runes) =>
        (runes as JsonArray ?? [])
            .DistinctBy(static rune => Number(rune, 2))
            .ToDictionary(
                static rune => Number(rune, 2),
                static rune => new GameStone { bagId = Number(rune, 0), itemId = Number(rune, 1) }
            );

    /// <summary>
    /// Duplicates are dropped after the keys are parsed, so callers can build a dictionary even if
    /// two texts give the same number.
    /// </summary>
    private IEnumerable<(int Key, JsonNode? Value)> Map(int index) =>
        (At(d0, index) as JsonObject ?? [])
            .Select(static pair => (Key: CommonFunctions.ParseIntString2Value(pair.Key), pair.Value))
            .DistinctBy(static pair => pair.Key);

    /// <summary>
    /// For bag id 17, a map of slots 0 and 1 that both hold 17 yields 0 and 1.
    /// </summary>
    private IEnumerable<int> SlotsOf(GameItem item, int mapIndex) =>
        Map(mapIndex).Where(pair => (int)Parse(pair.Value) == item.bagId).Select(static pair => pair.Key);
}
