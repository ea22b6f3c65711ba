namespace GreyBastion.Domain;

/// <summary>What weapons and armour have in common.</summary>
public static class GearExtensions
{
    private const int Socket = 1;

    extension(GameItem item)
    {
        /// <summary>Whether it is a weapon or a piece of equipment.</summary>
        public bool IsGear => item is GameWeapon or GameEquip;

        /// <summary>Whether it can be worn, so that each piece has a place of its own in the bag.</summary>
        public bool IsWearable => item.IsGear || item.itemType == ItemType.Accessory;

        /// <summary>Whether it is a cloak or a skin, which has no level and no socket.</summary>
        public bool IsCosmetic => item is GameEquip { equipType: EquipmentType.Cloak or EquipmentType.Skin };

        /// <summary>Its add-ons; none for what isn't gear.</summary>
        public List<AddonEffectClass> AddOns => (item as GameWeapon)?.addOnEffect ?? (item as GameEquip)?.addOnEffect ?? [];

        /// <summary>A copy with its own lists of add-ons and runes.</summary>
        public GameItem Copy()
        {
            var copy = GameItem.OfKind(item.itemType);
            copy.copyFrom(item);
            return copy;
        }

        /// <summary>The rune in its socket.</summary>
        public GameStone? Rune
        {
            get => SocketsOf(item)?.GetValueOrDefault(Socket) is { itemId: > 0 } rune ? rune : null;
            set
            {
                if (value == null)
                    SocketsOf(item)?.Remove(Socket);
                else
                    SocketsOf(item)?[Socket] = value;
            }
        }
    }

    private static Dictionary<int, GameStone>? SocketsOf(GameItem item) => (item as GameWeapon)?.stone ?? (item as GameEquip)?.stone;
}
