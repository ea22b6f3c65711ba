using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Divides a room into the parts that make way for the camera, and finds the part to which a piece of it belongs.</summary>
internal sealed class CutawayPlanner
{
    private const float WallDepth = 0.9f,
        CeilingDepth = 0.5f,
        PostWidth = 0.7f,
        AtWall = 1;

    /// <summary>What lies on the floor and is no higher hides nobody. What starts higher hangs.</summary>
    private const float Litter = 0.6f;

    private readonly Dictionary<(PieceKind Kind, Vector3 At), CutawayPart> pieces = [];
    private readonly Dictionary<PlacedProp, CutawayPart> placed = [];
    private readonly Dictionary<Chamber, CutawayPart> ceilings = [];
    private readonly List<CutawayPart> walls = [],
        parts;

    public CutawayPlanner(RoomPlan plan, Theme theme, IReadOnlyList<PlacedProp> props)
    {
        foreach (var run in plan.Walls())
        {
            walls.Add(Wall(run));
            foreach (var bay in run.Bays(theme.BayWidth))
                pieces[(PieceKind.Wall, bay.Centre)] = walls[^1];
        }
        var postWidth = MathF.Max(PostWidth, theme.PillarRadius * 2 + 0.1f);
        foreach (var (at, run) in plan.Pillars(theme.BayWidth))
            pieces[(PieceKind.Pillar, at)] = new(CutawayKind.Pillar, at, run.Heading, new(postWidth, run.Chamber.Height, postWidth))
            {
                Holders = WallsAt(at, PostWidth),
            };
        foreach (var doorway in plan.Doorways)
            pieces[(PieceKind.Pillar, doorway.Position)] = Doorway(doorway, postWidth);
        foreach (var chamber in theme.HasCeiling ? plan.Chambers : [])
            ceilings[chamber] = Ceiling(chamber, plan);
        foreach (var terrace in plan.Terraces)
            pieces[(PieceKind.Pillar, terrace.Centre)] = Kerbs(terrace);
        foreach (var prop in props)
            if (prop.Prop.Placement != PropPlacement.Floor || prop.Prop.Size.Y > Litter)
                placed[prop] = Prop(prop, plan);
        parts = [.. walls, .. pieces.Values.Where(static part => part.Wall == null), .. ceilings.Values, .. placed.Values];
    }

    /// <summary>All parts; those that hold others come first. Pipes belong to them once they have been asked for.</summary>
    public IReadOnlyList<CutawayPart> Parts => parts;

    /// <summary>What fades a piece of the shell; null for floors, which stay.</summary>
    public Cutaway? Of(in RoomPiece piece)
    {
        if (piece.Kind == PieceKind.Pipes)
            return Pipes(piece).Cutaway;
        if (piece.Kind != PieceKind.Ceiling)
            return pieces.GetValueOrDefault((piece.Kind, piece.Position))?.Cutaway;
        foreach (var (chamber, part) in ceilings)
            if (chamber.Outline.DistanceTo(piece.Position) < 0)
                return part.Cutaway;
        return null;
    }

    /// <summary>What fades a prop; null for litter.</summary>
    public Cutaway? Of(in PlacedProp prop) => placed.GetValueOrDefault(prop)?.Cutaway;

    private static CutawayPart Wall(WallRun run) =>
        new(
            CutawayKind.Wall,
            (run.From + run.To) / 2 - run.Inward * (WallDepth / 2),
            run.Heading,
            new(run.Length, run.Chamber.Height, WallDepth)
        )
        {
            Wall = run,
        };

    /// <summary>The pipes of a piece of wall. They reach farther into the room than the camera keeps away from walls.</summary>
    private CutawayPart Pipes(in RoomPiece piece)
    {
        var (low, high) = piece.Mesh.Bounds;
        var foot = piece.Position + Vector3.Transform(((low + high) / 2) with { Y = low.Y }, Angles.Rotation(piece.Heading));
        parts.Add(
            new(foot.Y > Litter ? CutawayKind.Overhead : CutawayKind.Pillar, foot, piece.Heading, high - low)
            {
                Holders = [pieces[(PieceKind.Wall, piece.Position)]],
            }
        );
        return parts[^1];
    }

    /// <summary>A doorway's two posts, the wall above it, and what one sees through it: nothing of it frames a fight that lies behind.</summary>
    private CutawayPart Doorway(Doorway doorway, float postWidth)
    {
        var (at, heading, chamber) = (doorway.Position, doorway.Heading, doorway.Chamber);
        var across = Angles.Direction(heading + 90) * (doorway.Width / 2);
        var lintel = MathF.Max(0.5f, chamber.Height - doorway.Height);
        var (post, whole) = (new Vector3(postWidth, chamber.Height, WallDepth), new Vector3(doorway.Width, chamber.Height, WallDepth));
        return new(
            CutawayKind.Doorway,
            at,
            heading,
            whole,
            CutawayBox.Standing(at + across, heading, post),
            CutawayBox.Standing(at - across, heading, post),
            CutawayBox.Standing(at + Vector3.UnitY * (chamber.Height - lintel), heading, whole with { Y = lintel }),
            CutawayBox.Standing(at, heading, whole)
        )
        {
            Holders = [.. WallsAt(at + across, PostWidth), .. WallsAt(at - across, PostWidth)],
        };
    }

    /// <summary>A chamber's ceiling. That of a passage goes with its doorways, or it would hang before a fight that lies behind.</summary>
    private CutawayPart Ceiling(Chamber chamber, RoomPlan plan) =>
        new(
            CutawayKind.Overhead,
            chamber.Centre + Vector3.UnitY * (chamber.Height - CeilingDepth),
            0,
            new(chamber.Size.X, 2 * CeilingDepth, chamber.Size.Y)
        )
        {
            Holders = chamber.Role == ChamberRole.Passage ? DoorwaysOf(chamber, plan) : [],
        };

    private CutawayPart[] DoorwaysOf(Chamber passage, RoomPlan plan) =>
        [
            .. plan
                .Doorways.Where(doorway => passage.Outline.DistanceTo(doorway.Position) < AtWall)
                .Select(doorway => pieces[(PieceKind.Pillar, doorway.Position)]),
        ];

    private static CutawayPart Kerbs(Terrace terrace) =>
        new(
            CutawayKind.Thing,
            terrace.Centre,
            terrace.Heading,
            new(terrace.Top.X, terrace.Height + 1, terrace.Top.Y),
            BoxesAt(terrace.Centre, terrace.Heading, terrace.KerbBoxes())
        );

    private CutawayPart Prop(in PlacedProp placed, RoomPlan plan)
    {
        var (prop, at, heading) = placed;
        var (foot, size) = (at, prop.Size);
        var hangs = prop.Placement == PropPlacement.Ceiling;
        // A lamp begins where it is seen, not at the floor below it.
        if ((hangs || !prop.IsSolid) && World.Current.Stage.IsDrawn && BoundsOf(prop) is var (low, high))
            (foot, size) = (at + Vector3.Transform(((low + high) / 2) with { Y = low.Y }, Angles.Rotation(heading)), high - low);
        IEnumerable<(Vector3 Middle, Vector3 Size)> blocks =
            hangs ? []
            : prop.Overhangs.Count > 0 ? [(Vector3.UnitY * (size.Y / 2), size), .. prop.Overhangs]
            : prop.Colliders;
        var wall = prop.IsPartOfWall ? WallBehind(at, heading) : null;
        var kind =
            wall != null ? CutawayKind.WallPart
            : foot.Y - plan.FloorAt(at) > Litter ? CutawayKind.Hanging
            : prop.Placement == PropPlacement.Wall ? CutawayKind.Stall
            : CutawayKind.Thing;
        return new(kind, foot, heading, size, BoxesAt(at, heading, blocks))
        {
            Holders = prop.Placement switch
            {
                _ when wall != null => [wall],
                PropPlacement.Wall => WallsAt(at - Angles.Direction(heading) * (size.Z / 2), AtWall),
                // A lamp over a doorway goes with the wall that it hangs on.
                PropPlacement.Ceiling when pieces.TryGetValue((PieceKind.Pillar, at), out var doorway) => [doorway, .. doorway.Holders],
                PropPlacement.Ceiling when plan.At(at) is { } chamber && ceilings.TryGetValue(chamber, out var ceiling) => [ceiling],
                _ => [],
            },
        };
    }

    private static CutawayBox[] BoxesAt(Vector3 at, float heading, IEnumerable<(Vector3 Middle, Vector3 Size)> blocks) =>
        [
            .. blocks.Select(block =>
                CutawayBox.Standing(
                    at + Vector3.Transform(block.Middle - Vector3.UnitY * (block.Size.Y / 2), Angles.Rotation(heading)),
                    heading,
                    block.Size
                )
            ),
        ];

    /// <summary>What a prop and its moving parts take up.</summary>
    private static (Vector3 Low, Vector3 High)? BoundsOf(RoomProp prop)
    {
        var whole = prop.Model.Plain?.Bounds;
        foreach (var part in prop.Moving)
            if (part.Look.Model.Plain?.Bounds is var (low, high))
                whole = whole is var (lowest, highest)
                    ? (Vector3.Min(lowest, part.Middle + low), Vector3.Max(highest, part.Middle + high))
                    : (part.Middle + low, part.Middle + high);
        return whole;
    }

    private CutawayPart? WallBehind(Vector3 at, float heading) =>
        walls
            .Where(wall => Vector3.Dot(wall.Wall!.Value.Inward, Angles.Direction(heading)) > 0.9f)
            .MinBy(wall => DistanceTo(wall.Wall!.Value, at));

    private CutawayPart[] WallsAt(Vector3 at, float reach) => [.. walls.Where(wall => DistanceTo(wall.Wall!.Value, at) < reach)];

    internal static float DistanceTo(WallRun run, Vector3 at)
    {
        var along = Math.Clamp(Vector3.Dot(at - run.From, run.Along), 0, run.Length);
        return Vector3.Distance(run.From + run.Along * along, at with { Y = 0 });
    }
}
