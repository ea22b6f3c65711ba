using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>
/// Keeps the view on the player free of what stands between him and the camera, which turns see-through.
/// </summary>
public sealed class RoomCutaways : Behaviour
{
    /// <summary>How far the view may move within a tick before it counts as a cut to another one.</summary>
    private const float Jump = 2.5f;

    /// <summary>The same for the camera of a cut-scene, which never flicks round.</summary>
    private const float JumpInScene = 0.3f;

    /// <summary>How long it takes something to fade, and for which part of that it looks ahead where things may cover the player for a moment.</summary>
    private const float TicksAhead = 9,
        LessAhead = 0.5f;

    /// <summary>Lower things than this, such as crates, only go when they hide the player himself.</summary>
    private const float LowestDoor = 2;

    /// <summary>How many points are the player's own, and from which on they are his sides, which things in the room may cover.</summary>
    private const int OfPlayer = 5,
        Sides = 3;

    /// <summary>How near the point of a locked target may be to one of that target's parts, which then doesn't hide it.</summary>
    private const float AroundLocked = 0.4f;

    /// <summary>Which of the points is the lowest one of the player, and how near low things may stay before it.</summary>
    private const int Knees = 1;

    private const float BesidePlayer = 1.5f;

    /// <summary>How near the player may come to a wall.</summary>
    private const float AtWall = 0.3f;

    /// <summary>How near to a wall the camera looks along it.</summary>
    private const float AlongWall = 0.6f;

    /// <summary>How high above the floor the face of somebody to talk to is.</summary>
    private const float KeeperHeight = 1.5f;

    /// <summary>
    /// How close the player's camera may come to a pillar, a window or lamp on a wall, a thing or door, a doorway or the top of something tall
    /// before that fills the picture.
    /// </summary>
    private const float Close = 1.2f,
        CloseToWindow = 0.9f,
        CloseToThing = 0.5f,
        CloseToDoorway = 1.5f,
        CloseToTop = 1.8f;

    /// <summary>The same for the camera of a cut-scene.</summary>
    private const float CloseInScene = 0.5f;

    /// <summary>How near to the player's camera the shader begins to fade what stands in the room.</summary>
    private const float FadesWithin = 1.5f;

    /// <summary>How near to the player the camera is when it's right behind him.</summary>
    private const float RightBehind = 3;

    /// <summary>How far before him he must see then: the back of a stall or a pillar would fill the picture.</summary>
    private const float SeesAhead = 8,
        CloseAhead = 1.2f;

    /// <summary>Lines of sight across the picture, and how many of them a thing may cut on this side of the player.</summary>
    private const int Columns = 8,
        Rows = 5,
        MostCovered = 11;

    private static readonly Singleton<RoomCutaways> singleton = new();

    /// <summary>How near the edge of a wall may come to the player's head before the wall goes, and how far it must be from him to come back.</summary>
    private const float AtEdge = 0.45f,
        PastEdge = 0.8f;

    private readonly List<CutawayPart> parts;
    private readonly Dictionary<MeshRenderer, CutawayPart> loose = [];
    private readonly List<MeshRenderer> found = [];
    private readonly List<Vector3> points = [],
        sights = [];
    private readonly Vector3[] eyes = new Vector3[2],
        shifts = new Vector3[2];
    private Camera? camera;
    private Vector3 lastPoint;
    private Vector3? sightAhead;
    private bool isPlayers;

    internal RoomCutaways(IReadOnlyList<CutawayPart> parts) => this.parts = [.. parts];

    /// <summary>Those of the room that the player is in.</summary>
    public static RoomCutaways? instance => singleton.Value;

    /// <summary>How many walls are left out.</summary>
    public int GoneWalls => parts.Count(static part => part is { Wall: not null, IsGone: true });

    /// <summary>Adds something that isn't part of the room's plan, and returns what fades it.</summary>
    /// <param name="foot">The middle of its foot.</param>
    /// <param name="heading">Which way it faces.</param>
    /// <param name="size">Its width, height and depth.</param>
    /// <param name="isSmall">Whether it only goes when it hides the player himself.</param>
    public Cutaway Add(Vector3 foot, float heading, Vector3 size, bool isSmall = false)
    {
        var part = new CutawayPart { IsSmall = isSmall };
        part.Place([CutawayBox.Standing(foot, heading, size)], foot + Vector3.UnitY * (size.Y / 2), size.Length() / 2, foot.Y, size.Y);
        parts.Add(part);
        return part.Cutaway;
    }

    /// <summary>Whether what stands at a point has made way.</summary>
    public bool IsGoneAt(Vector3 point) => parts.Concat(loose.Values).Any(part => part.IsGone && part.Holds(point));

    /// <summary>Whether a wall stands at a point, though a doorway in it may have made way.</summary>
    public bool IsWallAt(Vector3 point) => parts.Any(part => part is { Wall: not null, IsGone: false } && part.Holds(point));

    /// <summary>Whether something other than a wall stands before a point, see-through or not.</summary>
    internal bool Covers(Vector3 point, Vector3 eye)
    {
        foreach (var part in parts)
            if (part.Wall == null && IsNear(part, eye, point) && part.Hides(eye, point))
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
    protected override void OnLate()
    {
        // Nothing comes or goes while a cut-scene fades out the view that it began with.
        if (Camera.Main is not { } main || AnimationCameraHandler.ShowsFirstPose(main))
            return;
        ChoosePoints(main);
        var (eye, point) = (main.Owner.Position, points.Count > 0 ? points[0] : default);
        isPlayers = main == v3rdPersonCamera.instance?.myCamera || IsCloseUp(main);
        var hasJumped = Vector3.Distance(eye, eyes[0]) > (isPlayers ? Jump : JumpInScene);
        // However fast the player turns his camera, things come and go softly.
        var isTurned = isPlayers && Vector3.Distance(point, lastPoint) < Jump;
        var isAtOnce = main != camera && eye != eyes[0] || hasJumped && !isTurned;
        // Looks ahead, so that things are out of the way in time.
        var (eyeStep, pointStep) =
            isAtOnce || hasJumped ? default : ((eye - eyes[0]) * TicksAhead, SlideStep(point, (point - lastPoint) * TicksAhead));
        (eyes[0], eyes[1], shifts[1]) = (eye, eye + eyeStep, pointStep);
        (camera, lastPoint) = (main, point);
        FindSights(main, Vector3.Distance(eye, point));
        var isInWall = isPlayers && IsInWall(eye, point);
        var isBehindWall = isInWall && World.Current.Physics.Cast(point, eye - point, Vector3.Distance(eye, point), Layers.View) != null;
        foreach (var part in parts)
        {
            // The player's camera keeps to the room, and sees none of the wall in which it stands, nor a window's frame or a lamp right
            // beside it. In a corner, posts would stand on both sides of the picture.
            var isHiding =
                part.Host != null ? isPlayers && (part.Hides(eye, point) || part.Holds(eye, CloseToWindow))
                : isPlayers && part.Wall is { } wall
                    ? isBehindWall && StandsIn(wall, eye, 0)
                        || IsCloseUp(main) && CoversHead(part, eye, isInWall ? default : main.Owner.Right)
                : isInWall && StandsOut(part, eye) || IsTooClose(part) || IsLarge(part) || IsHiding(part) || MayHideAgain(part);
            part.Step(isHiding, isAtOnce, eye, isPlayers);
            part.Cutaway.IsNear = isPlayers && part.DistanceTo(eye) < FadesWithin;
        }
        UpdateLoose(isAtOnce);
    }

    /// <summary>Whether it is the camera of a short shot of the player, which begins where his own is.</summary>
    private static bool IsCloseUp(Camera camera) => camera == MotionCameraHandler.current?.myCamera;

    /// <summary>Where the player gets while he slides along a wall.</summary>
    private static Vector3 SlideStep(Vector3 from, Vector3 step)
    {
        if (
            step.Length() is not (var length and > 0.01f)
            || World.Current.Physics.Cast(from, step, length + AtWall, Layers.View) is not { } hit
        )
            return step;
        var into = -Vector3.Dot(step, hit.Normal);
        return step + hit.Normal * MathF.Max(0, into - MathF.Max(0, into / length * hit.Distance - AtWall));
    }

    /// <summary>Collects what must be seen: the player, his locked enemy and whom he can talk to, or a cut-scene's subject.</summary>
    private void ChoosePoints(Camera main)
    {
        points.Clear();
        sightAhead = null;
        if (v3rdPersonCamera.instance is { target: { } player } view && (main == view.myCamera || IsCloseUp(main)))
        {
            var (at, right) = (player.Position, main.Owner.Right);
            points.Add(at + Vector3.UnitY * 1.6f);
            points.Add(at + Vector3.UnitY * 0.7f);
            points.Add(at + Vector3.UnitY * 1.1f);
            points.Add(at + Vector3.UnitY * 1.2f + right * 0.35f);
            points.Add(at + Vector3.UnitY * 1.2f - right * 0.35f);
            if (main == view.myCamera && Vector3.Distance(main.Owner.Position, points[0]) < RightBehind)
                sightAhead = points[0] + Vector3.Normalize(main.Owner.Forward with { Y = 0 }) * SeesAhead;
            if (view.Locked is { } enemy)
                points.Add(enemy.Owner.Position + Vector3.UnitY);
            if (CharacterJoystickHandler.instance is { ContextPlace: { } place, currentActionMode: not ActionButtonMode.Info })
                points.Add(place + Vector3.UnitY * KeeperHeight);
        }
        else if (AnimationCameraHandler.Focus(main) is { } focus)
            points.Add(focus);
    }

    /// <summary>Finds where the lines of sight of the player's camera are almost as far away as he is.</summary>
    private void FindSights(Camera main, float toPlayer)
    {
        const float BeforePlayer = 0.7f;
        sights.Clear();
        var cell = World.Current.Stage.ScreenSize / new Vector2(Columns, Rows);
        for (var i = 0; isPlayers && i < Columns * Rows; i++)
            sights.Add(
                main.Owner.Position
                    + main.DirectionThrough(cell * new Vector2(i % Columns + 0.5f, i / Columns + 0.5f)) * (toPlayer - BeforePlayer)
            );
    }

    /// <summary>Whether a thing covers much of the picture from close by. Once it has gone, it stays away until it covers little.</summary>
    private bool IsLarge(CutawayPart part)
    {
        if (
            part.Wall != null
            || part.IsDoor
            || part.IsDoorway
            || sights.Count == 0
            || part.DistanceTo(eyes[0]) > Vector3.Distance(eyes[0], sights[0])
        )
            return false;
        var left = part.IsGone ? MostCovered / 2 : MostCovered;
        foreach (var sight in sights)
            if (part.Hides(eyes[0], sight) && --left == 0)
                return true;
        return false;
    }

    /// <summary>Whether the player's camera has gone into a wall, or touches one, as there is no room behind him.</summary>
    private static bool IsInWall(Vector3 eye, Vector3 player)
    {
        var way = (eye - player) with { Y = 0 };
        return way.Length() is > 0.01f and var length && World.Current.Physics.Cast(player, way, length + AtWall, Layers.View) != null;
    }

    /// <summary>Whether a wall stands before the player's head, or is about to: its edge would sweep across him.</summary>
    private bool CoversHead(CutawayPart wall, Vector3 eye, Vector3 right)
    {
        var (head, side) = (points[0], right * (wall.IsGone ? PastEdge : AtEdge));
        return wall.Hides(eye, head)
            || wall.Hides(eye, head + side)
            || wall.Hides(eye, head - side)
            || wall.Hides(eyes[1], head + shifts[1]);
    }

    /// <summary>Whether it is this wall, or at most so far before it.</summary>
    private static bool StandsIn(in WallRun wall, Vector3 eye, float before)
    {
        const float Deepest = 3f,
            PastEnds = 1.5f;
        var at = eye - wall.From;
        return Vector3.Dot(at, wall.Inward) is > -Deepest and var away
            && away < before
            && Vector3.Dot(at, wall.Along) is var along
            && along > -PastEnds
            && along < wall.Length + PastEnds;
    }

    /// <summary>Whether it is a pillar or a pipe of the wall along which the camera looks, and would cover what happens beside that.</summary>
    private static bool StandsOut(CutawayPart part, Vector3 eye)
    {
        if (!part.IsSmall && !part.IsDoorway)
            foreach (var holder in part.Holders)
                if (holder.Wall is { } wall && StandsIn(wall, eye, AlongWall))
                    return true;
        return false;
    }

    /// <summary>Whether the camera almost touches a pillar, or the player's one an open door or a stall.</summary>
    private bool IsTooClose(CutawayPart part) =>
        part.Wall == null
        && (!part.IsSmall || isPlayers)
        && part.Holds(
            eyes[1],
            !isPlayers ? CloseInScene
                : part.IsDoor ? CloseToThing
                : part.IsDoorway ? CloseToDoorway
                : part.IsSmall ? CloseToThing
                : part.IsUnder(eyes[1]) ? CloseToTop
                : Close
        );

    /// <summary>Whether something that has gone is still so near to the camera or its line to the player that it would soon go again.</summary>
    private bool MayHideAgain(CutawayPart part)
    {
        const float Beside = 0.7f,
            BesideThing = 0.4f,
            BeforePlayer = 0.75f;
        if (!isPlayers || !part.IsGone)
            return false;
        var reach = part.IsSmall ? BesideThing : Beside;
        for (var along = 0f; along <= BeforePlayer; along += 0.25f)
            if (part.DistanceTo(Vector3.Lerp(eyes[0], lastPoint, along)) < reach)
                return true;
        return false;
    }

    private bool IsHiding(CutawayPart part)
    {
        if (points.Count == 0 || !IsNear(part, eyes[0], points[0]))
            return false;
        if (
            sightAhead is { } before
            && part is { IsSmall: true, IsLow: false, IsLoose: false }
            && part.DistanceTo(points[0]) < CloseAhead
            && part.Hides(eyes[0], before)
        )
            return true;
        // Things beside the player would go whenever he makes a step towards them.
        var ahead = isPlayers && part.IsSmall ? LessAhead : 1;
        for (var time = 0; time < eyes.Length; time++)
        for (var i = 0; i < points.Count; i++)
        {
            var (eye, then) = (Vector3.Lerp(eyes[0], eyes[time], ahead), points[i] + shifts[time] * ahead);
            if (
                !(i == Knees && part.IsLow && part.DistanceTo(points[i]) < BesidePlayer)
                && !(i is >= Sides and < OfPlayer && part.IsSmall)
                && part.Hides(eye, then)
                // A person inside a stall can be seen below its awning.
                && !(part.Facing != null && part.Holds(points[i]))
                // Nor does the thing that he has locked on to hide itself.
                && !(part.IsLoose && i >= OfPlayer && part.Holds(points[i], AroundLocked))
                // The player can't run into or through this part: places in and behind it don't count, or a closed gate would seem to open.
                // The same goes for what only stops his head, such as the shutter above a counter.
                && (
                    time == 0
                    || !part.Hides(points[i], then)
                        && !part.Hides(points[0], points[0] + shifts[time] * ahead)
                        && !(part.IsSmall && part.Holds(then))
                )
            )
                return true;
        }
        return false;
    }

    /// <summary>A quick test that leaves few parts for the exact one.</summary>
    private static bool IsNear(CutawayPart part, Vector3 eye, Vector3 point)
    {
        const float Around = 3;
        var sight = point - eye;
        var along = Math.Clamp(Vector3.Dot(part.Centre - eye, sight) / MathF.Max(0.01f, sight.LengthSquared()), 0, 1);
        return Vector3.Distance(part.Centre, eye + sight * along) < part.Radius + Around;
    }

    /// <summary>The walls with which a door or gate goes.</summary>
    private CutawayPart[] WallsBeside(Vector3 door)
    {
        const float Reach = 2.7f;
        return [.. parts.Where(part => part.Wall is { } wall && CutawayPlanner.DistanceTo(wall, door) < Reach)];
    }

    /// <summary>The stall, or other thing with its back to a wall, that a point belongs to.</summary>
    private CutawayPart? StallAt(Vector3 point) => parts.Find(part => part.Facing != null && part.Holds(point));

    /// <summary>How high a box is, however it is turned.</summary>
    private static float HeightOf(Vector3 size, in Matrix4x4 turn) =>
        MathF.Abs(turn.M12) * size.X + MathF.Abs(turn.M22) * size.Y + MathF.Abs(turn.M32) * size.Z;

    /// <summary>Doors, gates, crates and whatever else can move.</summary>
    private void UpdateLoose(bool isAtOnce)
    {
        found.Clear();
        World.Current.Stage.FindMovingMeshes(Layers.SeeThrough, found);
        foreach (var mesh in found)
        {
            // The moving parts of a prop fade with it.
            if (mesh.Cutaway != null && !loose.ContainsKey(mesh))
                continue;
            if (mesh.Bounds is not var (low, high) || !Matrix4x4.Invert(mesh.Owner.WorldMatrix, out var toLocal))
                continue;
            var (centre, height) = (mesh.Owner.ToWorld((low + high) / 2), HeightOf(high - low, mesh.Owner.WorldMatrix));
            if (!loose.TryGetValue(mesh, out var part))
            {
                // A stall's shutter goes with the stall.
                if (mesh.Owner.Layer == Layers.Prop && StallAt(centre) is { } stall)
                {
                    mesh.Cutaway = stall.Cutaway;
                    continue;
                }
                var isSmall = height < LowestDoor || mesh.Owner.Layer is Layers.IgnoreRaycast or Layers.ProtectedObject;
                loose[mesh] = part = new()
                {
                    IsLoose = true,
                    IsSmall = isSmall,
                    IsDoor = !isSmall,
                    Holders = isSmall ? [] : WallsBeside(centre),
                };
                mesh.Cutaway = part.Cutaway;
            }
            var foot = centre.Y - height / 2;
            // A falling gate makes way before it is down.
            var reach = centre.Y < part.Centre.Y - 0.01f && !part.IsSmall ? foot : 0;
            part.Follow(new(toLocal, low with { Y = low.Y - reach }, high), centre, (high - low).Length() + reach, foot, height);
            // The shadow of a raised gate would seem to come from nothing.
            if (!part.IsSmall)
                mesh.CastsShadow = foot < LowestDoor;
            part.Step(IsTooClose(part) || IsLarge(part) || IsHiding(part), isAtOnce, eyes[0], isPlayers);
        }
        if (loose.Count > found.Count + 20)
            foreach (var gone in loose.Keys.Where(static mesh => mesh.IsDestroyed).ToArray())
                loose.Remove(gone);
    }
}
