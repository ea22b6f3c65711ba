using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>A lit hall full of props, with a narrow side gallery for testing the camera.</summary>
internal static class TrainingHall
{
    private const int West = 33,
        South = 33,
        Width = 10,
        Depth = 9;
    private const int Gatehouse = 1,
        Barracks = 5,
        Arsenal = 13;
    private const float Height = 5.5f,
        LowHeight = 3.6f;

    /// <summary>The props: the floor whose theme has them, and their offset from the centre of the hall.</summary>
    private static readonly (int Floor, string Name, float X, float Z, float Heading)[] props =
    [
        (Gatehouse, "brazier", -4.2f, 4.4f, 0),
        (Gatehouse, "sandbags", 0.2f, 4.6f, 8),
        (Gatehouse, "stakes", 4.6f, 3.4f, -25),
        (Gatehouse, "cart", 7.9f, 6.4f, 205),
        (Gatehouse, "drums", -8.3f, 7.6f, 0),
        (Gatehouse, "drums", 8.4f, -7.4f, 70),
        (Gatehouse, "sandbags", 5.5f, -4.5f, -60),
        (Gatehouse, "drums", -15, 8, 40),
        (Gatehouse, "rack", -4.7f, 8.4f, 180),
        (Gatehouse, "rack", 4.7f, 8.4f, 180),
        (Gatehouse, "rack", 9.4f, 2.2f, 270),
        (Gatehouse, "rack", -9.4f, 0, 90),
        (Arsenal, "armour", -2.9f, 7.9f, 180),
        (Arsenal, "armour", 2.9f, 7.9f, 180),
        (Arsenal, "gun", -7.2f, 6.6f, 150),
        (Arsenal, "ammunition", -7.6f, -7.8f, 10),
        (Arsenal, "rifle rack", 9.4f, -2.2f, 270),
        (Barracks, "lockers", -4, -8.4f, 0),
        (Barracks, "lockers", 4, -8.4f, 0),
        (Barracks, "field crates", -15, -7.9f, 0),
        (Gatehouse, "rubble", -6, -2.5f, 0),
        (Gatehouse, "rubble", 6.6f, 1, 80),
        (Gatehouse, "rubble", -14.5f, 2, 30),
        (Gatehouse, "blood", 1.8f, 2.4f, 0),
        (Gatehouse, "trail", -8, 4, 70),
        (Gatehouse, "bones", -2, 2.6f, 40),
        (Gatehouse, "covered", 8.3f, -4.6f, 5),
        (Barracks, "papers", -3.5f, -5, 0),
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
        var hall = RoomFactory.Make("Hall", plan, theme, [.. Props(), .. Fittings(plan, theme)]);
        hall.Attach(
            new Sky { Mood = theme.Mood with { Key = Colour.Hex(0xD8DCE8), KeyStrength = 0.6f, FillStrength = 0.8f, FogDensity = 0.45f } }
        );
        foreach (var (at, heading) in crates)
            hall.Add(LooseCrate.Make(Centre + at with { Y = at.Y * Crates.Size }, heading));
        foreach (var part in components)
            hall.Attach(part);
        return hall;
    }

    private static RoomPlan MakePlan()
    {
        var plan = new RoomPlan();
        var hall = plan.AddChamber(ChamberRole.Hall, West, South, Width, Depth, Height, isOnMainPath: false);
        var gallery = plan.AddChamber(ChamberRole.Corridor, West - 3, South, 2, Depth, LowHeight + 0.8f, isOnMainPath: false);
        foreach (var z in (ReadOnlySpan<int>)[South + 1, South + Depth - 3])
        {
            var passage = plan.AddChamber(ChamberRole.Passage, West - 1, z, 1, 2, LowHeight, isOnMainPath: false);
            plan.Connect(passage, hall);
            plan.Connect(passage, gallery);
        }
        return plan;
    }

    private static IEnumerable<PlacedProp> Props() =>
        props.Select(static prop => new PlacedProp(
            Themes.Of(prop.Floor).Props.First(fixture => fixture.Name == prop.Name),
            Centre + new Vector3(prop.X, 0, prop.Z),
            prop.Heading
        ));

    /// <summary>A gate in the far wall, and lamps over the gate, in every other bay and over each half of the floor.</summary>
    private static IEnumerable<PlacedProp> Fittings(RoomPlan plan, Theme theme)
    {
        var gate = Centre + Vector3.UnitZ * (Depth * RoomPlan.Tile / 2);
        yield return new(theme.Portal, gate - Vector3.UnitZ * (theme.Portal.Size.Z / 2), 180);
        yield return new(theme.GuideLamp, gate - new Vector3(0, -0.45f, 0.1f), 180);
        foreach (var run in plan.Walls())
        foreach (var bay in run.Bays(theme.BayWidth))
            if (bay.HasLamp && Vector3.Distance(bay.Centre, gate) > 1)
                yield return new(theme.WallLamp, bay.Centre + run.Inward * 0.1f, run.Heading);
        for (var side = -1; side <= 1; side += 2)
            yield return new(theme.HangingLamp, Centre + new Vector3(side * 4, Height, -1), 0);
    }
}
