namespace GreyBastion.Fight;

/// <summary>Keeps the view on the player free of what stands between him and the camera, which turns see-through.</summary>
public sealed class RoomCutaways : Behaviour
{
    private static readonly Singleton<RoomCutaways> singleton = new();

    private readonly List<CutawayPart> parts;
    private readonly MovingCutaways moving;
    private readonly CutawayView view = new();

    internal RoomCutaways(IReadOnlyList<CutawayPart> parts) => moving = new(this.parts = [.. parts]);

    /// <summary>Those of the room that the player is in.</summary>
    public static RoomCutaways? instance => singleton.Value;

    /// <summary>How many walls are left out.</summary>
    public int GoneWalls => parts.Count(static part => part is { Wall: not null, IsGone: true });

    /// <summary>Adds something that isn't part of the room's plan, and returns what fades it.</summary>
    /// <param name="foot">The middle of its foot.</param>
    /// <param name="heading">Which way it faces.</param>
    /// <param name="size">Its width, height and depth.</param>
    /// <param name="isThing">Whether it is a thing in the room, and not a building.</param>
    public Cutaway Add(Vector3 foot, float heading, Vector3 size, bool isThing = false)
    {
        parts.Add(new(isThing ? CutawayKind.Thing : CutawayKind.Pillar, foot, heading, size));
        return parts[^1].Cutaway;
    }

    /// <summary>Whether what stands at a point has made way.</summary>
    public bool IsGoneAt(Vector3 point) => parts.Concat(moving.Parts).Any(part => part.IsGone && part.Holds(point));

    /// <summary>Whether a wall stands at a point, though a doorway in it may have made way.</summary>
    public bool IsWallAt(Vector3 point) => parts.Any(part => part is { Wall: not null, IsGone: false } && part.Holds(point));

    /// <summary>Whether something other than a wall stands before a point, see-through or not.</summary>
    internal bool Covers(Vector3 point, Vector3 eye)
    {
        foreach (var part in parts)
            if (part.Wall == null && part.MayHide(eye, point) && part.Hides(eye, point))
                return true;
        return false;
    }

    /// <summary>Whether the face of a wall, as it is seen from one point, covers another. The backs of walls aren't drawn.</summary>
    public bool IsCovered(Vector3 point, Vector3 eye)
    {
        foreach (var part in parts)
            if (
                part.Wall is { } wall
                && Vector3.Dot(eye - wall.From, wall.Inward) is > 0 and var before
                && Vector3.Dot(point - wall.From, wall.Inward) is < 0 and var behind
                && Vector3.Dot(Vector3.Lerp(eye, point, before / (before - behind)) - wall.From, wall.Along) is > 0 and var along
                && along < wall.Length
            )
                return true;
        return false;
    }

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;

    /// <inheritdoc/>
    protected override void OnView()
    {
        // Nothing comes or goes while a cut-scene fades out the view that it began with.
        if (Camera.Main is not { } main || AnimationCameraHandler.ShowsFirstPose(main))
            return;
        view.Update(main);
        foreach (var part in parts)
            part.Step(view);
        foreach (var part in moving.Find())
            part.Step(view);
    }
}
