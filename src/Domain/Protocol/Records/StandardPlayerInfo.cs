/*
 * Holds another player's public data and turns it into a UserWarrior. ToWarrior copies the plain
 * values, then passes each equipped item through Keep, which files the item under its item id and
 * returns that id for the slot.
 */
namespace GreyBastion.Domain;

/// <summary>What is public about another player.</summary>
public class StandardPlayerInfo
{
    public long userGameID;
    public int warriorLv;
    public int warriorPower;
    public string warriorName = "";
    public int warriorCurrentWeapon;
    public Dictionary<int, GameItem?> warriorWeaponSlot = [];
    public Dictionary<EquipmentType, GameItem> warriorEquipSlot = [];
    public Dictionary<int, GameItem> warriorAccessorySlot = [];
    public Dictionary<CharacterDNAType, float> warriorMorph = [];
    public int gender;
    public int serverIndex = -1;
    public Country userCountry;
    public int pvpLevel = 1;
    public Dictionary<MultiPlayMode, PVP_TotalModeRecordData> ModeRecord = [];

    /// <summary>A warrior who looks like the player. Items that the catalogue doesn't know are left out.</summary>
    public UserWarrior ToWarrior()
    {
        // The weapon index is forced into the range of weapon slots: with three slots, 7 becomes 2
        // and -1 becomes 0.
        var warrior = new UserWarrior
        {
            warriorLv = warriorLv,
            warriorPower = warriorPower,
            warriorCurrentWeapon = Math.Clamp(warriorCurrentWeapon, 0, GearSlot.Weapons.Count - 1),
            warriorMorph = warriorMorph,
            gender = gender,
        };
        foreach (var (slot, item) in warriorEquipSlot)
            warrior.warriorEquipSlot[slot] = Keep(item);
        foreach (var (slot, item) in warriorWeaponSlot)
            warrior.warriorWeaponSlot[slot] = Keep(item);
        return warrior;

        int Keep(GameItem? item)
        {
            // The null test must come first, because weapon slots may hold null; 0 then marks the
            // slot as empty.
            if (item == null || StaticWeaponData.instance.GetItemById(item.itemId) == null)
                return 0;
            item.SetBackStaticContent();
            // Two slots with the same item id share this entry, and the later item replaces the
            // earlier.
            warrior.warriorGearSlot[item.itemId] = item;
            return item.itemId;
        }
    }
}
