namespace GreyBastion.Fight;

/// <summary>Layer numbers and masks for physics and line of sight.</summary>
public static class Layers
{
    public const int Default = 0,
        TransparentFx = 1,
        IgnoreRaycast = 2,
        Water = 4,
        Ground = 6,
        Enemy = 8,
        Player = 9,
        Npc = 10,
        ProtectedObject = 11,
        Weapon = 12,
        OtherPlayer = 13,
        Prop = 14,
        Area = 17,
        Door = 18,
        Follower = 19;

    /// <summary>Loot, rewards and numbers, which cut-scenes leave out.</summary>
    public const int Gameplay = 20;

    /// <summary>A door that nobody runs through by chance.</summary>
    public const int ShutDoor = 21;

    /// <summary>What blocks bullets and line of sight.</summary>
    public const uint Sight =
        1u << Default
        | 1u << Water
        | 1u << Enemy
        | 1u << Ground
        | 1u << Npc
        | 1u << ProtectedObject
        | 1u << OtherPlayer
        | 1u << Door
        | 1u << Prop;

    /// <summary>The room's own geometry.</summary>
    public const uint Room = Walls | 1u << Door | 1u << Prop;

    /// <summary>Walls, floors and ceilings.</summary>
    public const uint Walls = 1u << Default | 1u << Ground;

    /// <summary>What keeps the player's camera in his room.</summary>
    public const uint View = Walls | 1u << ShutDoor;

    /// <summary>The things of a room that can move. Where they hide the player from the camera, they are see-through, as all that can't is.</summary>
    public const uint Scenery = 1u << Prop | 1u << Door | 1u << IgnoreRaycast | 1u << ProtectedObject;

    /// <summary>
    /// What blocks walking: the room without its doors, which open, plus crates and barrels, which sight and cameras ignore.
    /// </summary>
    public const uint Obstacles = Walls | 1u << Prop | 1u << IgnoreRaycast | 1u << ProtectedObject;

    /// <summary>Moves an object and everything below it to another layer, except weapons.</summary>
    public static void SetLayer(SceneObject root, int layer)
    {
        if (root.Layer != Weapon)
            root.Layer = layer;
        foreach (var child in root.Children)
            SetLayer(child, layer);
    }
}
