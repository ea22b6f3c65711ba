namespace GreyBastion.Game;

/// <summary>What sorts of things there are for physics and sight.</summary>
public static class Layers
{
    public const int Default = 0, TransparentFx = 1, IgnoreRaycast = 2, Water = 4, Ground = 6, Enemy = 8, Player = 9, Npc = 10, ProtectedObject = 11, Weapon = 12, OtherPlayer = 13, Area = 17, Door = 18;

    /// <summary>What a bullet, or somebody's sight, can meet.</summary>
    public const uint Sight = 1u << Default | 1u << Water | 1u << Enemy | 1u << Ground | 1u << Npc | 1u << ProtectedObject | 1u << OtherPlayer | 1u << Door;

    /// <summary>What the room is made of.</summary>
    public const uint Room = 1u << Default | 1u << Ground | 1u << Door;

    /// <summary>What stops whoever walks: all of that but doors, which open for him, and crates and barrels, which eyes and cameras pass.</summary>
    public const uint Ways = 1u << Default | 1u << Ground | 1u << IgnoreRaycast;
}
