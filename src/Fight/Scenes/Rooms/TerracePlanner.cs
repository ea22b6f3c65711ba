using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Raises parts of the floor: a stage or dais for the floor's landmark, and galleries or a dais in other halls.</summary>
internal sealed class TerracePlanner(RoomPlan plan, ILookup<Chamber, WallRun> walls, Theme theme, IRandom random)
{
    /// <summary>A chamber at least as high as this holds the landmark.</summary>
    public const float LandmarkCeiling = 8;

    private const Sides AllSides = Sides.Front | Sides.Back | Sides.Left | Sides.Right;
    private const float FromDoorways = 3.9f,
        WayRound = 1.6f;
    private const float StageDepth = 4.4f,
        StageHeight = 1,
        DaisHeight = 0.8f,
        WidestDais = 6,
        NarrowestDais = 2;
    private const float GalleryDepth = 3,
        GalleryHeight = 1.2f,
        FlightWidth = 3,
        ShortestGallery = 7;

    /// <summary>Raises the floor of all halls, and returns where the landmark stands; null if it has no room.</summary>
    public Spot? Raise()
    {
        Spot? landmark = null;
        foreach (
            var chamber in plan.Chambers.Where(static chamber =>
                chamber is { IsOnMainPath: true, Role: ChamberRole.Hall or ChamberRole.Arena }
            )
        )
            if (landmark == null && chamber.Height >= LandmarkCeiling)
                landmark = RaiseLandmark(chamber);
            else if (chamber.Role == ChamberRole.Hall)
                RaiseGallery(chamber);
        if (plan.Terraces.Count == 0)
            RaiseDais();
        return landmark;
    }

    /// <summary>Gives a plan without galleries a dais in the middle or a corner of a hall, as large as fits.</summary>
    private void RaiseDais()
    {
        foreach (var chamber in plan.Chambers.Where(static chamber => chamber is { IsOnMainPath: true, Role: ChamberRole.Hall }))
            for (var width = WidestDais; width >= NarrowestDais; width--)
                foreach (var (x, z) in new[] { (0, 0), (1, 1), (-1, 1), (1, -1), (-1, -1) })
                {
                    var fromMiddle = (chamber.Size - new Vector2(width)) / 2;
                    var dais = new Terrace(
                        chamber.Centre + new Vector3(x * fromMiddle.X, 0, z * fromMiddle.Y),
                        0,
                        new(width),
                        DaisHeight,
                        (x, z) switch
                        {
                            (0, 0) => AllSides,
                            _ => (x > 0 ? Sides.Left : Sides.Right) | (z > 0 ? Sides.Back : Sides.Front),
                        }
                    );
                    if (!Fits(chamber, dais, WayRound))
                        continue;
                    plan.Add(dais);
                    return;
                }
    }

    /// <summary>A stage against the wall that the player faces on entering, or else a dais in the middle.</summary>
    private Spot? RaiseLandmark(Chamber chamber)
    {
        const float FromWall = 0.3f;
        var (entry, size) = (plan.Doorways.First(doorway => doorway.Chamber == chamber), Landmarks.Of(theme).Size);
        var heading = MathF.Round(Angles.Of(entry.Position - chamber.Centre) / 90) * 90;
        foreach (var (wayRound, daisHeight) in new[] { (WayRound, DaisHeight), (WayRound / 2, DaisHeight / 2) })
        {
            var stage = walls[chamber]
                .Where(static run => MathF.Abs(run.Inward.X * run.Inward.Z) < 0.01f)
                .SelectMany(run => Stages(run, size.X + 1.6f))
                .Where(stage => Fits(chamber, stage, wayRound))
                .OrderByDescending(stage => View(entry, stage))
                .FirstOrDefault();
            if (stage != null)
            {
                plan.Add(stage);
                return new(stage.Centre - Angles.Direction(stage.Heading) * (stage.Top.Y / 2 - size.Z / 2 - FromWall), stage.Heading);
            }
            var dais = new Terrace(chamber.Centre, heading, new(size.X + 1.6f, size.Z + 1.6f), daisHeight, AllSides);
            if (!Fits(chamber, dais, wayRound))
                continue;
            plan.Add(dais);
            return new(dais.Centre, heading);
        }
        return null;
    }

    // From wall to wall with steps in front, or narrower with steps all round.
    private IEnumerable<Terrace> Stages(WallRun run, float width)
    {
        if (run.Length >= width && run.Length < width * 2 && IsBetweenWalls(run, StageDepth + StageHeight * 2))
            yield return new(
                (run.From + run.To) / 2 + run.Inward * (StageDepth / 2),
                run.Heading,
                new(run.Length, StageDepth),
                StageHeight,
                Sides.Front
            );
        for (var along = width / 2; along <= run.Length - width / 2; along++)
            yield return new(
                run.From + run.Along * along + run.Inward * (StageDepth / 2),
                run.Heading,
                new(width, StageDepth),
                StageHeight,
                Sides.Front | Sides.Left | Sides.Right
            );
    }

    /// <summary>How well a stage is seen from a doorway.</summary>
    private static float View(Doorway entry, Terrace stage)
    {
        var away = stage.Centre - entry.Position;
        return -Vector3.Dot(Angles.Direction(stage.Heading), entry.Inward) * 12
            - MathF.Abs(Vector3.Dot(away, Angles.Direction(entry.Heading + 90)))
            + stage.Top.X * 0.2f;
    }

    /// <summary>A raised strip along a whole wall, behind a kerb, with one flight of steps.</summary>
    private void RaiseGallery(Chamber chamber)
    {
        foreach (
            var run in walls[chamber]
                .Where(run => run.Length >= ShortestGallery && IsBetweenWalls(run, GalleryDepth))
                .OrderBy(_ => random.Range(0, 100))
        )
        {
            var left = random.Range(0, 3) * (run.Length - FlightWidth) / 2;
            Terrace[] parts =
            [
                .. new[] { (0, left, false), (left, left + FlightWidth, true), (left + FlightWidth, run.Length, false) }
                    .Where(static part => part.Item2 - part.Item1 > 0.1f)
                    .Select(part => new Terrace(
                        run.From + run.Along * ((part.Item1 + part.Item2) / 2) + run.Inward * (GalleryDepth / 2),
                        run.Heading,
                        new(part.Item2 - part.Item1, GalleryDepth),
                        GalleryHeight,
                        part.Item3 ? Sides.Front : Sides.None
                    )
                    {
                        Kerbs = part.Item3 ? Sides.None : Sides.Front,
                    }),
            ];
            if (!Array.TrueForAll(parts, part => Fits(chamber, part, WayRound)))
                continue;
            foreach (var part in parts)
                plan.Add(part);
            return;
        }
    }

    /// <summary>Whether other walls meet both ends of a wall, and reach so far into the room.</summary>
    private bool IsBetweenWalls(WallRun run, float depth)
    {
        for (var ahead = 0.5f; ahead < depth; ahead++)
            if (
                plan.At(run.From - run.Along * 0.5f + run.Inward * ahead) != null
                || plan.At(run.To + run.Along * 0.5f + run.Inward * ahead) != null
            )
                return false;
        return true;
    }

    /// <summary>Whether a terrace lies in a chamber with a way round it, and away from doorways and other terraces.</summary>
    private bool Fits(Chamber chamber, Terrace terrace, float wayRound)
    {
        const float Grain = 0.8f,
            Inset = 0.05f;
        var turn = Angles.Rotation(terrace.Heading);
        var (low, high) = terrace.Foot;
        var (from, to) = terrace.Outline(terrace.Reach + wayRound);
        (from, to) = (from + new Vector2(Inset), to - new Vector2(Inset));
        if (terrace.Steps == Sides.None)
            to.Y += wayRound * 2;
        var (across, along) = ((int)MathF.Ceiling((to.X - from.X) / Grain), (int)MathF.Ceiling((to.Y - from.Y) / Grain));
        for (var i = 0; i <= across; i++)
        for (var j = 0; j <= along; j++)
        {
            var local = new Vector3(float.Lerp(from.X, to.X, i / (float)across), 0, float.Lerp(from.Y, to.Y, j / (float)along));
            var at = terrace.Centre + Vector3.Transform(local, turn);
            if (!chamber.Contains(at) || plan.FloorAt(at) > 0)
                return false;
            var isBelow = local.X >= low.X && local.X <= high.X && local.Z >= low.Y && local.Z <= high.Y;
            if (
                isBelow && plan.Doorways.Any(doorway => doorway.Chamber == chamber && Vector3.Distance(doorway.Position, at) < FromDoorways)
            )
                return false;
        }
        return true;
    }
}
