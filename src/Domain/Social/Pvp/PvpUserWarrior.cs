namespace GreyBastion.Domain;

/// <summary>A warrior's snapshot for a PvP match.</summary>
public sealed class PvpUserWarrior
{
    public int warriorRank;
    public string warriorName = "";
    public int warriorLv;
    public int warriorVigor = 5;
    public int warriorStrength = 5;
    public int warriorStamina = 5;
    public int warriorResistance = 5;
    public int warriorIntelligence = 5;
    public int warriorBodyId;
    public SubActionButtonMode combatItemType = SubActionButtonMode.HpPotion;
    public int combatItemlevel = 1;
    public Dictionary<int, QP_CardData> skillCard = [];
    public Dictionary<int, int> skillCardSlot = [];
    public Dictionary<int, int> combatSlot = [];
    public int warriorCurrentWeapon;
    public Dictionary<int, int> warriorWeaponSlot = [];
    public Dictionary<int, GameItem> warriorGearSlot = [];
    public Dictionary<EquipmentType, int> warriorEquipSlot = [];
    public Dictionary<CharacterDNAType, float> warriorMorph = [];
    public int gender;
}
