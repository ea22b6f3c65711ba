using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>When a part of the scenery is in the way of the camera.</summary>
internal static class CutawayRules
{
    /// <summary>Whether it should make way in this tick.</summary>
    public static bool IsInTheWay(CutawayPart part, CutawayView view) =>
        part switch
        {
            { Kind.IsPartOfWall: true } => view.IsPlayers
                && (part.Hides(view.Eye, view.Subject) || part.Holds(view.Eye, part.Kind.Closest)),
            // The player's camera keeps to the room, and the backs of walls aren't drawn.
            { Wall: { } wall } when view.IsPlayers => view.IsBehindWall && StandsIn(wall, view.Eye)
                || view.IsCloseUp && CoversHead(part, view),
            _ => IsTooClose(part, view) || FillsView(part, view) || Hides(part, view) || WouldSoonGo(part, view),
        };

    /// <summary>Whether the camera stands in a wall.</summary>
    private static bool StandsIn(in WallRun wall, Vector3 eye)
    {
        const float Deepest = 3f,
            PastEnds = 1.5f;
        var at = eye - wall.From;
        return Vector3.Dot(at, wall.Inward) is > -Deepest and var away
            && away < 0
            && Vector3.Dot(at, wall.Along) is var along
            && along > -PastEnds
            && along < wall.Length + PastEnds;
    }

    /// <summary>Whether a wall stands before the player's head in a close-up, or is about to: its edge would sweep across him.</summary>
    private static bool CoversHead(CutawayPart wall, CutawayView view)
    {
        const float ToGo = 0.45f,
            ToReturn = 0.8f;
        var (eye, head) = (view.Eye, view.Subject);
        var side = view.IsInWall ? default : view.Right * (wall.IsGone ? ToReturn : ToGo);
        return wall.Hides(eye, head)
            || wall.Hides(eye, head + side)
            || wall.Hides(eye, head - side)
            || wall.Hides(view.EyeAhead, head + view.SubjectStep);
    }

    private static bool IsTooClose(CutawayPart part, CutawayView view)
    {
        var closest =
            !view.IsPlayers ? part.Kind.ClosestInScene
            : part.IsUnder(view.EyeAhead) ? part.Kind.ClosestAbove
            : part.Kind.Closest;
        return closest > 0 && part.Holds(view.EyeAhead, closest);
    }

    /// <summary>Whether it covers more than a quarter of the picture from close by. Once it has gone, it stays away until it covers little.</summary>
    private static bool FillsView(CutawayPart part, CutawayView view)
    {
        const int MostSights = 11;
        if (part.Kind.MayFillView || view.Sights.Count == 0 || part.DistanceTo(view.Eye) > Vector3.Distance(view.Eye, view.Sights[0]))
            return false;
        var left = part.IsGone ? MostSights / 2 : MostSights;
        foreach (var sight in view.Sights)
            if (part.Hides(view.Eye, sight) && --left == 0)
                return true;
        return false;
    }

    /// <summary>Whether it hides what must be seen, or is about to.</summary>
    private static bool Hides(CutawayPart part, CutawayView view)
    {
        if (view.Points.Count == 0 || !part.MayHide(view.Eye, view.Subject))
            return false;
        var (eye, step) = (Vector3.Lerp(view.Eye, view.EyeAhead, part.Kind.Ahead), view.SubjectStep * part.Kind.Ahead);
        foreach (var point in view.Points)
            if (
                !MayCover(part, view, point)
                && (part.Hides(view.Eye, point.At) || part.Hides(eye, point.At + step) && !StopsPlayer(part, view, point.At, step))
            )
                return true;
        return false;
    }

    /// <summary>Whether a point may be covered by such a part.</summary>
    private static bool MayCover(CutawayPart part, CutawayView view, SightPoint point)
    {
        const float BesideKnees = 1.5f,
            AroundTarget = 0.4f,
            BeforePlayer = 1.2f;
        return part.Kind.IsShelter && part.Holds(point.At)
            || point.Kind switch
            {
                SightPointKind.Knees => part.IsLow && part.DistanceTo(point.At) < BesideKnees,
                SightPointKind.Side => part.Kind.IsThing,
                SightPointKind.Target => part.Kind.IsTarget && part.Holds(point.At, AroundTarget),
                SightPointKind.Ahead => part.IsLow
                    || !part.Kind.IsThing
                    || part.Kind.IsTarget
                    || part.DistanceTo(view.Subject) > BeforePlayer,
                _ => false,
            };
    }

    /// <summary>
    /// Whether the player can't run so far, as the part is in his way. What lies in and behind it doesn't count then, or a closed gate would
    /// seem to open. It may also stop only his head, as the shutter above a counter does.
    /// </summary>
    private static bool StopsPlayer(CutawayPart part, CutawayView view, Vector3 from, Vector3 step) =>
        part.Hides(from, from + step) || part.Hides(view.Subject, view.Subject + step) || part.Kind.IsThing && part.Holds(from + step);

    /// <summary>Whether something that has gone is still so near to the camera or its line to the player that it would soon go again.</summary>
    private static bool WouldSoonGo(CutawayPart part, CutawayView view)
    {
        const float BeforePlayer = 0.75f;
        if (!view.IsPlayers || !part.IsGone)
            return false;
        for (var along = 0f; along <= BeforePlayer; along += 0.25f)
            if (part.DistanceTo(Vector3.Lerp(view.Eye, view.Subject, along)) < part.Kind.Clearance)
                return true;
        return false;
    }
}
