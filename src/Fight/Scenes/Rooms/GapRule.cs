using System.Runtime.InteropServices;
using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>
/// Keeps solid things so close together that nobody gets between them, or so far apart that everybody does. Through a gap of nearly a
/// fighter's width he can be pushed in one direction and not walk back.
/// </summary>
internal sealed class GapRule
{
    private const float Narrow = 0.32f,
        Wide = 0.68f;
    private const int Moves = 4;

    private readonly List<Footprint> all = [];
    private readonly int fixtures;

    /// <summary>Starts with the walls, posts and raised floors of a plan.</summary>
    public GapRule(RoomPlan plan, Theme theme)
    {
        foreach (var wall in plan.Walls())
            all.Add(
                new(
                    (wall.From + wall.To - wall.Inward * RoomFactory.WallThickness) / 2,
                    wall.Heading,
                    new(wall.Length / 2, RoomFactory.WallThickness / 2)
                )
            );
        foreach (var (foot, radius, _) in RoomFactory.Posts(plan, theme))
            all.Add(new(foot, 0, default, radius));
        foreach (var terrace in plan.Terraces)
        foreach (var (centre, size) in terrace.UprightEdges())
            all.Add(Outline(new(terrace.Centre, terrace.Heading), centre, size));
        fixtures = all.Count;
    }

    /// <summary>Adds something that stands in the room for good.</summary>
    public void Add(Spot spot, Vector3 size, IReadOnlyList<(Vector3 Middle, Vector3 Size)> solids)
    {
        foreach (var (middle, part) in Parts(size, solids))
            all.Add(Outline(spot, middle, part));
    }

    /// <summary>Whether something that belongs to a wall leaves no gap of the wrong width to what stands in the room.</summary>
    public bool FitsWall(Spot spot, Vector3 size, IReadOnlyList<(Vector3 Middle, Vector3 Size)> solids) =>
        FindBadGap(spot, size, solids, fixtures) == null;

    /// <summary>The places closest to a spot where something leaves no gap of the wrong width, if there are any.</summary>
    /// <param name="spot">Where it should stand.</param>
    /// <param name="size">How large it is.</param>
    /// <param name="solids">Its collision boxes, if it isn't a single one of its size.</param>
    public IEnumerable<Spot> Settle(Spot spot, Vector3 size, IReadOnlyList<(Vector3 Middle, Vector3 Size)> solids)
    {
        if (FindBadGap(spot, size, solids) is not { } gap)
        {
            yield return spot;
            yield break;
        }
        var closesFirst = gap.Length() < (Narrow + Wide) / 2;
        foreach (var closes in new[] { closesFirst, !closesFirst })
            if (MoveOn(Move(spot, gap, closes)) is { } settled)
                yield return settled;

        Spot? MoveOn(Spot place)
        {
            for (var move = 0; move < Moves; move++)
            {
                if (FindBadGap(place, size, solids) is not { } next)
                    return place;
                place = Move(place, next, next.Length() < (Narrow + Wide) / 2);
            }
            return null;
        }
    }

    /// <summary>Closes a gap so far that nobody gets in, or opens it so far that everybody gets through.</summary>
    private static Spot Move(Spot spot, Vector3 gap, bool closes)
    {
        const float Hair = 0.01f;
        var width = gap.Length();
        return spot with { Position = spot.Position + gap / width * (closes ? width - Narrow + Hair : width - Wide - Hair) };
    }

    /// <param name="first">The first of the others that count.</param>
    private Vector3? FindBadGap(Spot spot, Vector3 size, IReadOnlyList<(Vector3 Middle, Vector3 Size)> solids, int first = 0)
    {
        foreach (var (middle, part) in Parts(size, solids))
        {
            var own = Outline(spot, middle, part);
            foreach (var other in CollectionsMarshal.AsSpan(all)[first..])
                if (
                    Vector3.Distance(own.Centre, other.Centre) < own.Reach + other.Reach + Wide
                    && own.GapTo(other) is var gap
                    && gap.Length() is > Narrow and < Wide
                )
                    return gap;
        }
        return null;
    }

    private static IReadOnlyList<(Vector3 Middle, Vector3 Size)> Parts(
        Vector3 size,
        IReadOnlyList<(Vector3 Middle, Vector3 Size)> solids
    ) => solids.Count > 0 ? solids : [(default, size)];

    private static Footprint Outline(Spot spot, Vector3 middle, Vector3 size) =>
        new(
            spot.Position + Vector3.Transform(middle with { Y = 0 }, Angles.Rotation(spot.Heading)),
            spot.Heading,
            new(size.X / 2, size.Z / 2)
        );
}
