/*
 * Adds round and free-form parts to the same lists of corners and faces: lathed shapes, pipes,
 * surfaces and rocks. Cylinder is a short form of Lathe, while Ring and Rope only work out a path
 * and pass it to Pipe. Each level of detail is built anew with its own count of segments, rather
 * than thinned out from a finer one. Vertices are shared where a surface should look smooth and
 * added again where it should show an edge. As elsewhere in the builder, normals decide the
 * winding, and the current transform and Surface go into each vertex as it is added.
 */
namespace GreyBastion.Art;

public sealed partial class ModelBuilder
{
    /// <summary>
    /// The cosine between the normals of two strips above which their edge is smoothed, about 41
    /// degrees. A right angle gives 0 and stays sharp.
    /// </summary>
    private const float Crease = 0.75f;

    /// <summary>Adds a lathed shape around a vertical axis from pairs of height and radius.</summary>
    /// <param name="isBand">Whether it lies around something and needs no caps. They would be seen when the camera looks through it.</param>
    public void Lathe(Vector3 foot, ReadOnlySpan<(float Y, float Radius)> profile, int sides = 12, bool isBand = false)
    {
        var (widest, low, high) = (0f, float.MaxValue, float.MinValue);
        foreach (var (y, radius) in profile)
            (widest, low, high) = (MathF.Max(widest, radius), MathF.Min(low, y), MathF.Max(high, y));
        // The rounding makes the box nearly a cylinder: a tall shape of radius 1 keeps a core with
        // a half of 0.95 - 0.9 = 0.05 sideways. The rounding must stay below each half, or the
        // core would turn negative.
        if (Occludes)
            occlusion.Add(
                new Occluder(
                    transform,
                    foot + new Vector3(0, (low + high) / 2, 0),
                    new(widest * 0.95f, (high - low) / 2, widest * 0.95f),
                    MathF.Min(widest, (high - low) / 2) * 0.9f
                )
            );
        // Height counts up to three times the radius, so that a slim post outlasts a ball of its
        // width. In a backdrop, a radius of 0.15 and a height of 0.5 count as 0.45, enough for
        // level 0, where the diameter of 0.3 wouldn't be.
        for (var level = FirstLevel(MathF.Max(widest * 2, MathF.Min(widest * 3, high - low)), high - low); level < Levels; level++)
        {
            var around = SegmentCount(sides, level, widest);
            var before = -1;
            for (var i = 0; i + 1 < profile.Length; i++)
            {
                var normal = ProfileNormal(profile, i);
                // A soft edge shares its ring with the strip before.
                var start = before >= 0 && Vector2.Dot(normal, ProfileNormal(profile, i - 1)) > Crease ? before : Ring(profile[i], normal);
                // A shared ring needs the mean of both normals. This test must match the one the
                // next strip makes for its start, or it would reuse a ring with the wrong normals.
                var next =
                    i + 2 < profile.Length && Vector2.Dot(normal, ProfileNormal(profile, i + 1)) > Crease
                        ? Vector2.Normalize(normal + ProfileNormal(profile, i + 1))
                        : normal;
                before = Ring(profile[i + 1], next);
                for (var s = 0; s < around; s++)
                    Quad(level, start + s, start + (s + 1) % around, before + (s + 1) % around, before + s);
            }
            // The end with the lower height faces down, whichever way the profile runs.
            Cap(profile[0], profile[0].Y <= profile[^1].Y ? -1 : 1);
            Cap(profile[^1], profile[0].Y <= profile[^1].Y ? 1 : -1);

            // Within Lathe this hides the public Ring. The half step turns flat sides, not
            // corners, towards the axes: with 4 sides the shape is a box square to x and z.
            int Ring((float Y, float Radius) at, Vector2 normal)
            {
                var first = corners[level].Count;
                for (var s = 0; s < around; s++)
                {
                    var (sin, cos) = MathF.SinCos(MathF.Tau * (s + 0.5f) / around);
                    AddVertex(level, foot + new Vector3(at.Radius * cos, at.Y, at.Radius * sin), new(normal.X * cos, normal.Y, normal.X * sin));
                }
                return first;
            }

            void Cap((float Y, float Radius) at, int up)
            {
                // An end that runs to a point has nothing to close.
                if (isBand || at.Radius < 0.005f)
                    return;
                // The cap needs a ring of its own, since its normals are vertical.
                var first = Ring(at, new(0, up));
                for (var s = 2; s < around; s++)
                    Triangle(level, first, first + s - 1, first + s);
            }
        }
    }

    /// <summary>Adds an upright cylinder.</summary>
    public void Cylinder(Vector3 foot, float radius, float height, int sides = 10) => Lathe(foot, [(0, radius), (height, radius)], sides);

    /// <summary>A pipe, a cable or a rope along some points.</summary>
    public void Pipe(ReadOnlySpan<Vector3> path, float radius, int sides = 8, bool isClosed = false)
    {
        if (Occludes)
            for (var i = 0; i + 1 < path.Length; i++)
            {
                var (direction, middle) = (path[i + 1] - path[i], (path[i] + path[i + 1]) / 2);
                var turn =
                    Matrix4x4.CreateFromYawPitchRoll(MathF.Atan2(direction.X, direction.Z), -MathF.Asin(Math.Clamp(direction.Y / direction.Length(), -1, 1)), 0)
                    * Matrix4x4.CreateTranslation(middle);
                // Each stretch gets its own box, with z along it, so that a bent pipe doesn't
                // darken the space it encloses.
                occlusion.Add(new Occluder(turn * transform, Vector3.Zero, new(radius, radius, direction.Length() / 2), radius * 0.9f));
            }
        // The ends of a ring meet, but it isn't short.
        var length = 0f;
        foreach (var point in path)
            length = MathF.Max(length, Vector3.Distance(path[0], point));
        // In a backdrop a radius of 0.02 counts as 0.07 and shows only at the finest level. In a
        // prop 1 long it counts as sqrt(0.07) * 1.8 = 0.48 and shows at all.
        for (var level = FirstLevel(radius * 3.5f, length); level < Levels; level++)
        {
            var around = SegmentCount(sides, level);
            var before = 0;
            var side = new Vector3();
            for (var i = 0; i < path.Length; i++)
            {
                // The path needs two points or more. Neighbours must differ and the path can't
                // turn straight back, as either would leave a zero vector to normalize. Both ends
                // use their only stretch, which cuts them off square.
                var incoming = i > 0 ? Vector3.Normalize(path[i] - path[i - 1]) : Vector3.Normalize(path[1] - path[0]);
                var outgoing = i + 1 < path.Length ? Vector3.Normalize(path[i + 1] - path[i]) : incoming;
                var along = Vector3.Normalize(incoming + outgoing);
                side =
                    i == 0
                        ? MathF.Abs(along.Y) > 0.9f
                            ? Vector3.UnitX
                            : Vector3.UnitY
                        : side;
                // Keeps the part of the last ring's up that is square to the new direction.
                // Carrying it along the path stops the rings from turning against each other,
                // which would twist the strips between them.
                var up = Vector3.Normalize(Vector3.Cross(Vector3.Cross(along, side), along));
                side = up;
                var right = Vector3.Cross(up, along);
                // At a bend the ring lies on the half angle and must widen to keep the pipe's
                // thickness. A right angle gives 1 / 0.707 = 1.41; bends beyond 120 degrees stop
                // at 2, so that no spike grows.
                var mitre = Math.Min(2, 1 / MathF.Max(0.3f, Vector3.Dot(along, outgoing)));
                // The direction within the plane of the bend in which the ring widens. A nearly
                // straight joint has no clear plane and isn't widened.
                var bend =
                    Vector3.Cross(incoming, outgoing) is var axis && axis.LengthSquared() > 1e-4f
                        ? Vector3.Normalize(Vector3.Cross(along, axis))
                        : Vector3.Zero;
                var first = corners[level].Count;
                for (var s = 0; s < around; s++)
                {
                    var (sin, cos) = MathF.SinCos(MathF.Tau * s / around);
                    var outward = up * cos + right * sin;
                    AddVertex(level, path[i] + (outward + bend * (Vector3.Dot(outward, bend) * (mitre - 1))) * radius, outward);
                }
                if (i > 0)
                    for (var s = 0; s < around; s++)
                        Quad(level, before + s, before + (s + 1) % around, first + (s + 1) % around, first + s);
                before = first;
                // Closed means a lid on each end, not a path joined into a loop.
                if (isClosed && (i == 0 || i + 1 == path.Length))
                {
                    var lid = corners[level].Count;
                    // Stored corners are already transformed and AddVertex would do it again, so
                    // they are taken back first. The lid has its own vertices because its normals
                    // run along the pipe.
                    for (var s = 0; s < around; s++)
                        AddVertex(level, corners[level][first + s].At is var at ? ToLocal(at) : default, i == 0 ? -along : along);
                    for (var s = 2; s < around; s++)
                        Triangle(level, lid, lid + s - 1, lid + s);
                }
            }
        }
    }

    /// <summary>Adds an upright ring that faces z: a wheel, a hoop.</summary>
    public void Ring(Vector3 centre, float radius, float thickness, int corners = 12)
    {
        // One point more than there are corners, because the last repeats the first to close the
        // circle.
        Span<Vector3> path = stackalloc Vector3[corners + 1];
        for (var i = 0; i <= corners; i++)
            path[i] = centre + new Vector3(MathF.Sin(i * MathF.Tau / corners), MathF.Cos(i * MathF.Tau / corners), 0) * radius;
        Pipe(path, thickness, 6);
    }

    /// <summary>Adds a cable or chain that sags between two points.</summary>
    public void Rope(Vector3 from, Vector3 to, float sag, float radius, int steps = 6)
    {
        Span<Vector3> path = stackalloc Vector3[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var t = i / (float)steps;
            // The parabola is 0 at both ends and 1 halfway, so the sag is the drop in the middle.
            // With a sag of 0.4, a quarter of the way hangs 0.3 lower.
            path[i] = Vector3.Lerp(from, to, t) - new Vector3(0, sag * 4 * t * (1 - t), 0);
        }
        Pipe(path, radius, 5);
    }

    /// <summary>
    /// Adds a parametric surface: cloth, heaps, curved sheets. Both parameters of the shape run from 0 to 1, and its material may change with them.
    /// </summary>
    public void Patch(int across, int along, Func<float, float, Vector3> shape, bool isTwoSided = false, Func<float, float, Surface>? material = null)
    {
        for (var level = MinDetail; level < Levels; level++)
        {
            // The levels get 2, 3 and 4 quarters of the steps, but at least one: 6 across become
            // 3, 4 and 6.
            var (u, v) = (Math.Max(1, across * (level + 2) / 4), Math.Max(1, along * (level + 2) / 4));
            for (var side = 0; side < (isTwoSided ? 2 : 1); side++)
            {
                var first = corners[level].Count;
                for (var j = 0; j <= v; j++)
                for (var i = 0; i <= u; i++)
                {
                    var (x, y) = (i / (float)u, j / (float)v);
                    // The slopes come from points just beside this one, held within 0 to 1, so at
                    // a rim they are one-sided. The shape is called five times for each vertex and
                    // must give the same point for the same parameters.
                    var (a, b) = (
                        shape(Math.Min(1, x + 0.01f), y) - shape(Math.Max(0, x - 0.01f), y),
                        shape(x, Math.Min(1, y + 0.01f)) - shape(x, Math.Max(0, y - 0.01f))
                    );
                    // The order sets the front: a sheet with x across and z along faces up.
                    var normal = Vector3.Cross(b, a);
                    Surface = material?.Invoke(x, y) ?? Surface;
                    // Where the surface shrinks to a point the slopes vanish, and up stands in for
                    // the normal.
                    AddVertex(level, shape(x, y), normal.LengthSquared() > 1e-14f ? (side == 0 ? normal : -normal) : Vector3.UnitY);
                }
                for (var j = 0; j < v; j++)
                for (var i = 0; i < u; i++)
                {
                    var at = first + j * (u + 1) + i;
                    // A row has u + 1 vertices, so at + u + 1 lies one row further on.
                    Quad(level, at, at + 1, at + u + 2, at + u + 1);
                }
            }
        }
    }

    /// <summary>A boulder, a lump of ice or a shard, with flat sides; the seed gives its shape.</summary>
    public void Rock(Vector3 centre, Vector3 size, int seed, int sides = 7)
    {
        if (Occludes)
            occlusion.Add(new Occluder(transform, centre, size * 0.42f, MathF.Min(size.X, MathF.Min(size.Y, size.Z)) * 0.3f));
        for (var level = FirstLevel(MedianSize(size)); level < Levels; level++)
        {
            var (around, rings) = (SegmentCount(sides, level), level == 0 ? 2 : 3);
            for (var ring = 0; ring <= rings; ring++)
            for (var s = 0; s < around; s++)
            {
                // At the first ring a and b are the same pole, so Flat drops that triangle and the
                // second one closes the top. The last ring needs only the first triangle, as c and
                // d meet at the other pole.
                var (a, b, c, d) = (Point(ring, s), Point(ring, s + 1), Point(ring + 1, s + 1), Point(ring + 1, s));
                Flat(a, b, c);
                if (ring < rings)
                    Flat(a, c, d);
            }

            Vector3 Point(int ring, int s)
            {
                // Wraps before hashing, so that the last side meets the first without a gap.
                s %= around;
                var polar = MathF.PI * ring / (rings + 1);
                // The poles stay smooth, since every s must give the same point there.
                var rough = ring == 0 || ring > rings ? 1 : 0.72f + 0.5f * Noise.Hash(seed * 97 + ring * 13 + s);
                var (sin, cos) = MathF.SinCos(MathF.Tau * (s + ring * 0.5f + Noise.Hash(seed * 31 + s) * 0.5f) / around);
                return centre
                    + new Vector3(cos * MathF.Sin(polar) * rough, MathF.Cos(polar) * (0.8f + 0.2f * rough), sin * MathF.Sin(polar) * rough) * size / 2;
            }

            void Flat(Vector3 a, Vector3 b, Vector3 c)
            {
                // Each triangle has its own three vertices with one normal, which gives the flat
                // sides. Slivers without a usable normal are left out.
                var normal = Vector3.Cross(b - a, c - a);
                if (normal.LengthSquared() < 1e-12f)
                    return;
                if (Vector3.Dot(normal, (a + b + c) / 3 - centre) < 0)
                    normal = -normal;
                Triangle(level, AddVertex(level, a, normal), AddVertex(level, b, normal), AddVertex(level, c, normal));
            }
        }
    }

    // A wheel or a barrel stays round at every level; only thin things may have few corners.
    private static int SegmentCount(int wanted, int level, float radius = 0)
    {
        // Never more than was wanted, even at a large radius. For 12 sides and a radius of 0.4 the
        // levels get 10, 10 and 12; a pipe of 8 sides gets 5, 6 and 8.
        var fewest = Math.Min(
            wanted,
            radius > 0.35f ? 10
                : radius > 0.2f ? 8
                : 5
        );
        return level == 0 ? Math.Max(fewest, wanted * 4 / 9)
            : level == 1 ? Math.Max(fewest, wanted * 3 / 4)
            : wanted;
    }

    /// <summary>
    /// The normal of the strip from point i to the next, with x away from the axis and y up. A wall
    /// that rises straight gives (1, 0); one that narrows by as much as it rises gives (0.71,
    /// 0.71).
    /// </summary>
    private static Vector2 ProfileNormal(ReadOnlySpan<(float Y, float Radius)> profile, int i)
    {
        var (rise, wider) = (profile[i + 1].Y - profile[i].Y, profile[i + 1].Radius - profile[i].Radius);
        var normal = Vector2.Normalize(new(rise, -wider));
        // A profile may run up or down: what it encloses lies towards the axis.
        var isFalling = profile[0].Y > profile[^1].Y;
        return isFalling ? -normal : normal;
    }

    /// <summary>
    /// A transform that can't be inverted leaves the point as it is.
    /// </summary>
    private Vector3 ToLocal(Vector3 at) => Matrix4x4.Invert(transform, out var back) ? Vector3.Transform(at, back) : at;
}
