using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>A prop in a hall that is furnished by hand: the floor whose theme has it, and its offset from the hall's centre.</summary>
public readonly record struct HallProp(int Floor, string Name, float X, float Z, float Heading)
{
    /// <summary>Places the props, a gate in the far wall, and lamps over the gate, in every other bay and over each half of the floor.</summary>
    public static IReadOnlyList<PlacedProp> Furnish(RoomPlan plan, Chamber hall, Theme theme, IEnumerable<HallProp> props)
    {
        var gate = hall.Centre + Vector3.UnitZ * (hall.Size.Y / 2);
        List<PlacedProp> placed =
        [
            .. props.Select(prop => prop.In(hall)),
            new(theme.Portal, gate - Vector3.UnitZ * (theme.Portal.Size.Z / 2), 180),
            new(theme.GuideLamp, gate - new Vector3(0, 0.1f, 0.1f), 180),
        ];
        foreach (var run in plan.Walls())
        foreach (var bay in run.Bays(theme.BayWidth))
            if (bay.HasLamp && Vector3.Distance(bay.Centre, gate) > 1)
                placed.Add(new(theme.WallLamp, bay.Centre + run.Inward * 0.1f, run.Heading));
        for (var side = -1; side <= 1; side += 2)
            placed.Add(new(theme.HangingLamp, hall.Centre + new Vector3(side * 4, hall.Height, -1), 0));
        return placed;
    }

    private PlacedProp In(Chamber hall)
    {
        var name = Name;
        return new(Themes.Of(Floor).Props.First(prop => prop.Name == name), hall.Centre + new Vector3(X, 0, Z), Heading);
    }
}
