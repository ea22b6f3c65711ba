namespace GreyBastion.Fight;

/// <summary>Finds the doors, gates, crates and whatever else can move in a room, and follows them.</summary>
/// <param name="still">The parts of the room that stand still.</param>
internal sealed class MovingCutaways(IReadOnlyList<CutawayPart> still)
{
    /// <summary>What is lower, such as a crate, is no door.</summary>
    private const float LowestDoor = 2;

    /// <summary>How many that are gone may be kept.</summary>
    private const int Slack = 20;

    private readonly Dictionary<MeshRenderer, CutawayPart> parts = [];
    private readonly List<MeshRenderer> found = [];
    private readonly List<CutawayPart> present = [];

    /// <summary>All that have been found.</summary>
    public IEnumerable<CutawayPart> Parts => parts.Values;

    /// <summary>Those that are there now, where they are now.</summary>
    public List<CutawayPart> Find()
    {
        found.Clear();
        present.Clear();
        World.Current.Stage.FindMovingMeshes(Layers.SeeThrough, found);
        foreach (var mesh in found)
            // The moving parts of a prop fade with it.
            if ((mesh.Cutaway == null || parts.ContainsKey(mesh)) && Follow(mesh) is { } part)
                present.Add(part);
        if (parts.Count > found.Count + Slack)
            foreach (var gone in parts.Keys.Where(static mesh => mesh.IsDestroyed).ToArray())
                parts.Remove(gone);
        return present;
    }

    /// <summary>Moves the part of a mesh to where that is now; null for what goes with something else.</summary>
    private CutawayPart? Follow(MeshRenderer mesh)
    {
        if (mesh.Bounds is not var (low, high) || !Matrix4x4.Invert(mesh.Owner.WorldMatrix, out var toLocal))
            return null;
        var (centre, height) = (mesh.Owner.ToWorld((low + high) / 2), HeightOf(high - low, mesh.Owner.WorldMatrix));
        if ((parts.GetValueOrDefault(mesh) ?? Add(mesh, centre, height)) is not { } part)
            return null;
        var (foot, reach) = (centre.Y - height / 2, 0f);
        if (!part.Kind.IsThing)
        {
            // A falling gate makes way before it is down.
            if (centre.Y < part.Centre.Y - 0.01f)
                reach = foot;
            // The shadow of a raised gate would seem to come from nothing.
            mesh.CastsShadow = foot < LowestDoor;
        }
        part.Follow(new(toLocal, low - Vector3.UnitY * reach, high), centre, (high - low).Length() + reach, foot, height);
        return part;
    }

    private CutawayPart? Add(MeshRenderer mesh, Vector3 centre, float height)
    {
        // A stall's shutter goes with the stall.
        if (mesh.Owner.Layer == Layers.Prop && still.FirstOrDefault(part => part.Kind.IsShelter && part.Holds(centre)) is { } stall)
        {
            mesh.Cutaway = stall.Cutaway;
            return null;
        }
        var isDoor = height >= LowestDoor && mesh.Owner.Layer is not (Layers.IgnoreRaycast or Layers.ProtectedObject);
        var part = isDoor ? new CutawayPart(CutawayKind.Door) { Holders = WallsBeside(centre) } : new(CutawayKind.Loose);
        mesh.Cutaway = part.Cutaway;
        return parts[mesh] = part;
    }

    /// <summary>The walls with which a door or gate goes.</summary>
    private CutawayPart[] WallsBeside(Vector3 door)
    {
        const float Reach = 2.7f;
        return [.. still.Where(part => part.Wall is { } wall && CutawayPlanner.DistanceTo(wall, door) < Reach)];
    }

    /// <summary>How high a box is, however it is turned.</summary>
    private static float HeightOf(Vector3 size, in Matrix4x4 turn) =>
        MathF.Abs(turn.M12) * size.X + MathF.Abs(turn.M22) * size.Y + MathF.Abs(turn.M32) * size.Z;
}
