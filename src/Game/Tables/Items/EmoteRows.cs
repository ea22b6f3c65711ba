using static GreyBastion.Game.RarityType;

namespace GreyBastion.Game;

/// <summary>The emotes that can be owned. An emote's id is 29000 and the number of its <see cref="EmojiType"/>.</summary>
internal static class EmoteRows
{
    public static readonly ItemRow[] All =
    [
        Emote(29001, Rare, "Angry"),
        Emote(29002, Uncommon, "Rude Gesture"),
        Emote(29003, Uncommon, "Uprock"),
        Emote(29004, Legendary, "Blow a Kiss"),
        Emote(29005, Uncommon, "Card Trick"),
        Emote(29006, Worn, "Charge!"),
        Emote(29007, Worn, "Cheer"),
        Emote(29008, Rare, "Chicken Dance"),
        Emote(29009, Worn, "Applause"),
        Emote(29010, Superior, "Cry"),
        Emote(29011, Legendary, "Electrocuted"),
        Emote(29012, Uncommon, "Throw Fire"),
        Emote(29013, Worn, "Hello"),
        Emote(29014, Superior, "Hip-Hop"),
        Emote(29019, Legendary, "You're Next"),
        Emote(29020, Rare, "Look Around"),
        Emote(29021, Worn, "Loser"),
        Emote(29023, Superior, "Over There"),
        Emote(29024, Legendary, "Power Up"),
        Emote(29025, Worn, "Robot"),
        Emote(29026, Uncommon, "Shrug"),
        Emote(29027, Rare, "Salute"),
        Emote(29028, Rare, "Samba"),
        Emote(29029, Superior, "Sway"),
        Emote(29030, Uncommon, "Shake"),
        Emote(29031, Rare, "Sing"),
        Emote(29033, Rare, "Chat"),
        Emote(29034, Superior, "Thank You"),
        Emote(29036, Legendary, "Victory"),
        Emote(29037, Legendary, "The Wave"),
    ];

    private static ItemRow Emote(int id, RarityType rarity, string name) => new(id, rarity, ItemType.Emoji, name, 0, 0, 0);
}
