namespace GreyBastion.Domain;

/// <summary>Slots of gear and of looks; the name is also the wardrobe slot.</summary>
public enum EquipmentType
{
    NotDefined = -1,
    FullOutfit = 0,
    Face = 1,
    Tattoo = 2,
    Hair = 3,
    Beard = 4,
    Feet = 5,
    Cape = 6,
    Helmet = 11,
    Chest = 13,
    Hands = 15,
    Legs = 18,
    AlternateHands = 19,
    AlternateHead = 20,
    Glasses = 22,
    Gloves = 23,
    Shoes = 24,
    Necklace = 25,
    Ring = 26,
    Cloak = 27,
    CombatItem = 28,
    Skin = 29,
}
