/*
 * Builds a fixed room from constant tables instead of generating one. Make lays out the chambers
 * with MakePlan, lets RoomFactory build them with the furnished props, then adds the sky, the
 * loose crates and the caller's components. Chamber positions are counted in tiles, and Centre
 * converts them to world units, so the crates and the scene code that places fighters can work
 * with offsets from the middle of the floor.
 */
using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>A lit hall full of props, with a narrow side gallery for testing the camera.</summary>
internal static class TrainingHall
{
    /// <summary>
    /// Measured in tiles. The middle is 33 + 10 / 2 = 38 across and 33 + 9 / 2 = 37.5 deep, which
    /// Centre multiplies by the tile size.
    /// </summary>
    private const int West = 33,
        South = 33,
        Width = 10,
        Depth = 9;
    /// <summary>
    /// Gatehouse also selects the theme of the hall itself.
    /// </summary>
    private const int Gatehouse = 1,
        Barracks = 5,
        Arsenal = 13;
    /// <summary>
    /// Height is for the hall and LowHeight for the passages; the gallery gets 3.6 + 0.8 = 4.4.
    /// </summary>
    private const float Height = 5.5f,
        LowHeight = 3.6f;

    private static readonly HallProp[] props =
    [
        new(Gatehouse, "brazier", -4.2f, 4.4f, 0),
        new(Gatehouse, "sandbags", 0.2f, 4.6f, 8),
        new(Gatehouse, "stakes", 4.6f, 3.4f, -25),
        new(Gatehouse, "cart", 7.9f, 6.4f, 205),
        new(Gatehouse, "drums", -8.3f, 7.6f, 0),
        new(Gatehouse, "drums", 8.4f, -7.4f, 70),
        new(Gatehouse, "sandbags", 5.5f, -4.5f, -60),
        new(Gatehouse, "drums", -15, 8, 40),
        new(Gatehouse, "rack", -4.7f, 8.4f, 180),
        new(Gatehouse, "rack", 4.7f, 8.4f, 180),
        new(Gatehouse, "rack", 9.4f, 2.2f, 270),
        new(Gatehouse, "rack", -9.4f, 0, 90),
        new(Arsenal, "armour", -2.9f, 7.9f, 180),
        new(Arsenal, "armour", 2.9f, 7.9f, 180),
        new(Arsenal, "gun", -7.2f, 6.6f, 150),
        new(Arsenal, "ammunition", -7.6f, -7.8f, 10),
        new(Arsenal, "rifle rack", 9.4f, -2.2f, 270),
        new(Barracks, "lockers", -4, -8.4f, 0),
        new(Barracks, "lockers", 4, -8.4f, 0),
        new(Barracks, "field crates", -15, -7.9f, 0),
        new(Gatehouse, "rubble", -6, -2.5f, 0),
        new(Gatehouse, "rubble", 6.6f, 1, 80),
        new(Gatehouse, "rubble", -14.5f, 2, 30),
        new(Gatehouse, "blood", 1.8f, 2.4f, 0),
        new(Gatehouse, "trail", -8, 4, 70),
        new(Gatehouse, "bones", -2, 2.6f, 40),
        new(Gatehouse, "covered", 8.3f, -4.6f, 5),
        new(Barracks, "papers", -3.5f, -5, 0),
    ];

    /// <summary>The physics crates; y is the number of crates underneath.</summary>
    private static readonly (Vector3 At, float Heading)[] crates =
    [
        (new(-4.5f, 0, -0.3f), 4),
        (new(-3.45f, 0, -0.2f), -5),
        (new(-4, 1, -0.25f), 14),
        (new(3.4f, 0, -0.8f), 25),
        (new(5.6f, 0, 0.4f), 0),
        (new(5.6f, 1, 0.4f), 20),
        (new(7.6f, 0, 3.6f), -12),
    ];

    /// <summary>The centre of the floor.</summary>
    public static Vector3 Centre { get; } = new Vector3(West + Width / 2f, 0, South + Depth / 2f) * RoomPlan.Tile;

    /// <summary>Creates the hall.</summary>
    /// <param name="components">Components to attach to it.</param>
    public static SceneObject Make(params Behaviour[] components)
    {
        var (plan, theme) = (MakePlan(), Themes.Of(Gatehouse));
        // Chambers[0] is the hall only because MakePlan adds it first; keep that order, or the
        // props furnish another chamber.
        var hall = RoomFactory.Make("Hall", plan, theme, HallProp.Furnish(plan, plan.Chambers[0], theme, props));
        hall.Attach(
            new Sky { Mood = theme.Mood with { Key = Colour.Hex(0xD8DCE8), KeyStrength = 0.6f, FillStrength = 0.8f, FogDensity = 0.45f } }
        );
        // Y is turned from a count of crates into a height before Centre is added, so a crate with
        // y 1 rests one crate size above the floor, on top of those with y 0.
        foreach (var (at, heading) in crates)
            hall.Add(LooseCrate.Make(Centre + at with { Y = at.Y * Crates.Size }, heading));
        // Attached after the crates are in place, since TrainingGround collects them from below
        // its owner.
        foreach (var part in components)
            hall.Attach(part);
        return hall;
    }

    private static RoomPlan MakePlan()
    {
        var plan = new RoomPlan();
        var hall = plan.AddChamber(ChamberRole.Hall, West, South, Width, Depth, Height, isOnMainPath: false);
        // The gallery covers columns 30 and 31 and the passages column 32, so they reach exactly
        // to the hall at column 33. Changing one offset or width opens a gap or an overlap.
        var gallery = plan.AddChamber(ChamberRole.Corridor, West - 3, South, 2, Depth, LowHeight + 0.8f, isOnMainPath: false);
        // The passages take rows 34 to 35 and 39 to 40 of the hall's rows 33 to 41. Having two of
        // them makes a loop through the gallery and back.
        foreach (var z in (ReadOnlySpan<int>)[South + 1, South + Depth - 3])
        {
            var passage = plan.AddChamber(ChamberRole.Passage, West - 1, z, 1, 2, LowHeight, isOnMainPath: false);
            // The hall and the gallery do not touch, so both links of a passage are needed to join
            // them.
            plan.Connect(passage, hall);
            plan.Connect(passage, gallery);
        }
        return plan;
    }
}
