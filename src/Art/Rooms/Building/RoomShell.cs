/*
 * Turns a room plan and a theme into placed meshes: floor, terraces, pillars, walls, gates and, if
 * the theme has one, a ceiling. Build first registers the walls as occluders and then hands the
 * same baker to the FloorBuilder, so props must go through AddOccluder before Build is enumerated.
 * Build is lazy and does nothing until its result is read. Models from the theme pass through
 * Pieces, which splits them by mesh and picks the wear.
 */
namespace GreyBastion.Art;

/// <summary>Builds what encloses a room: floors, walls with their doorways, and ceilings.</summary>
public sealed class RoomShell(RoomPlan plan, Theme theme)
{
    private const float WallThickness = 0.8f;

    private readonly OcclusionBaker occlusion = new();

    /// <summary>Adds a prop that darkens the floor around it.</summary>
    public void AddOccluder(Vector3 middle, Vector3 size, float heading) =>
        occlusion.Add(new Occluder(Matrix4x4.CreateFromQuaternion(Angles.Rotation(heading)) * Matrix4x4.CreateTranslation(middle), Vector3.Zero, size / 2));

    /// <summary>All pieces.</summary>
    public IEnumerable<RoomPiece> Build()
    {
        // Kept as an array because the runs are walked twice: as occluders before the floor is
        // built, and as visible walls after it.
        var runs = plan.Walls().ToArray();
        foreach (var run in runs)
            AddOccluder(
                (run.From + run.To) / 2 - run.Inward * (WallThickness / 2) + new Vector3(0, run.Chamber.Height / 2, 0),
                new(run.Length, run.Chamber.Height, WallThickness),
                run.Heading
            );
        foreach (var mesh in new FloorBuilder(plan, theme.Floor, occlusion).Build())
            yield return new(PieceKind.Floor, mesh, Vector3.Zero, 0, theme.FloorWear);
        foreach (var terrace in plan.Terraces)
        {
            // TerraceBuilder marks its geometry as jointed, so the mesh is read from Jointed.
            // Kerbs are tested for null, as a terrace may have none.
            yield return new(PieceKind.Floor, TerraceBuilder.Build(terrace, theme).Jointed!, terrace.Centre, terrace.Heading, theme.FloorWear);
            if (TerraceBuilder.BuildKerbs(terrace, theme).Jointed is { } kerbs)
                yield return new(PieceKind.Pillar, kerbs, terrace.Centre, terrace.Heading, theme.WallWear);
        }
        foreach (var (at, run) in plan.Pillars(theme.BayWidth))
        foreach (var piece in Pieces(PieceKind.Pillar, theme.Pillar(run.Chamber.Height), at, run.Heading))
            yield return piece;
        foreach (var run in runs)
        foreach (var piece in Wall(run))
            yield return piece;
        foreach (var doorway in plan.Doorways)
        foreach (
            var piece in Pieces(
                PieceKind.Pillar,
                theme.Gate(doorway.Width, doorway.Height, doorway.Chamber.Height, doorway.LeadsToExit),
                doorway.Position,
                doorway.Heading
            )
        )
            yield return piece;
        if (theme.HasCeiling)
            foreach (var chamber in plan.Chambers)
            foreach (var piece in Ceiling(chamber))
                yield return piece;
    }

    private IEnumerable<RoomPiece> Wall(WallRun run)
    {
        foreach (var bay in run.Bays(theme.BayWidth))
        {
            var left = bay.Centre - run.Along * (bay.Width / 2);
            // The seed comes from the bay's end and its chamber, so the look depends on the place
            // and not on the order of building: an end at (4, 6) in chamber 2 gives 466 + 14 =
            // 480. Panel and pipes share the variant so that they match.
            var variant =
                bay.HasLamp || run.Chamber.Role == ChamberRole.Passage
                    ? 0
                    : (int)(Noise.Hash((int)(left.X * 31 + left.Z * 57) + run.Chamber.Index * 7) * theme.Bays);
            foreach (var piece in Pieces(PieceKind.Wall, theme.Bay(bay.Width, run.Chamber.Height, variant), bay.Centre, run.Heading))
                yield return piece;
            foreach (var piece in Pieces(PieceKind.Pipes, theme.Pipes(bay.Width, run.Chamber.Height, variant), bay.Centre, run.Heading))
                yield return piece;
        }
    }

    private IEnumerable<RoomPiece> Ceiling(Chamber chamber)
    {
        // A panel spans about two tiles, and the panels are stretched to fill the chamber: 5 tiles
        // give 3 panels.
        var (across, along) = ((chamber.Width + 1) / 2, (chamber.Depth + 1) / 2);
        var size = chamber.Size / new Vector2(across, along);
        for (var i = 0; i < across; i++)
        for (var j = 0; j < along; j++)
        {
            var at = new Vector3(chamber.X * RoomPlan.Tile + (i + 0.5f) * size.X, chamber.Height, chamber.Z * RoomPlan.Tile + (j + 0.5f) * size.Y);
            if (!CoversFloor(chamber, at, size))
                continue;
            foreach (var piece in Pieces(PieceKind.Ceiling, theme.CeilingPanel(size.X, size.Y, (i + j) % 2), at, 0))
                yield return piece;
        }
    }

    private bool CoversFloor(Chamber chamber, Vector3 centre, Vector2 size)
    {
        // Tests the four corners, pulled in from 0.5 to 0.49 of the size so that a corner on a
        // border isn't counted to the next tile. One corner in the chamber is enough to keep the
        // panel.
        for (var side = -1; side <= 1; side += 2)
        for (var end = -1; end <= 1; end += 2)
            if (plan.At(centre + new Vector3(side * size.X * 0.49f, 0, end * size.Y * 0.49f)) == chamber)
                return true;
        return false;
    }

    private IEnumerable<RoomPiece> Pieces(PieceKind kind, Model model, Vector3 at, float heading)
    {
        // A model may have either mesh or both, so this gives up to two pieces at the same spot,
        // which differ only in mesh and wear.
        if (model.Plain is { } plain)
            yield return new(kind, plain, at, heading, theme.Wear);
        if (model.Jointed is { } jointed)
            yield return new(kind, jointed, at, heading, theme.WallWear);
    }
}
