/*
 * Adds flat-sided parts to the builder's lists of corners and faces: boxes, beams, tapered boxes
 * and extruded outlines. A shape first hands an occluder to the baker if Occludes is set, then
 * adds its vertices and quads to every level of detail that shows it. Box goes through Block,
 * which has Side lay the faces and then joins them with bevels, using the vertex indices that Side
 * leaves in a shared table. Occlusion is measured only in Finish, so parts added later still
 * darken earlier ones. Triangles take their winding from the vertex normals, so normals must point
 * outwards.
 */
namespace GreyBastion.Art;

public sealed partial class ModelBuilder
{
    /// <summary>
    /// Margin must stay below half of InsetThreshold by more than the bevel, or the inner vertices
    /// would cross over: at 0.7 they stand 0.35 - 0.22 = 0.13 from the middle, less the bevel.
    /// </summary>
    private const float InsetThreshold = 0.7f,
        Margin = 0.22f;

    /// <summary>Adds a box, bevelled at the finer levels of detail.</summary>
    public void Box(Vector3 centre, Vector3 size, float bevel = 0.025f, Sides without = Sides.None)
    {
        var half = size / 2;
        // The bevel takes at most 60% of the smallest half, so that opposite bevels never meet. A
        // board 0.02 thick has a half of 0.01 and gets 0.006 instead of 0.025.
        bevel = MathF.Min(bevel, MathF.Min(half.X, MathF.Min(half.Y, half.Z)) * 0.6f);
        if (Occludes)
            occlusion.Add(new Occluder(transform, centre, half));
        for (var level = FirstLevel(MedianSize(size), MathF.Max(size.X, MathF.Max(size.Y, size.Z))); level < Levels; level++)
            Block(level, centre, half, level == 0 ? 0 : bevel, without);
    }

    /// <summary>Adds a box between two points; its width is horizontal.</summary>
    public void Beam(Vector3 from, Vector3 to, float width, float height, float bevel = 0.015f, Sides without = Sides.None)
    {
        // The two points must differ, since the direction is divided by its length.
        var direction = to - from;
        var length = direction.Length();
        // Turns the z axis onto the direction without any roll, which keeps the width horizontal.
        // A positive pitch would tip z downwards, hence the minus; the clamp keeps rounding from
        // pushing the sine past 1.
        var rotation = Quaternion.CreateFromYawPitchRoll(MathF.Atan2(direction.X, direction.Z), -MathF.Asin(Math.Clamp(direction.Y / length, -1, 1)), 0);
        var (before, middle) = (transform, (from + to) / 2);
        // Row vectors apply the leftmost matrix first: turn, move to the middle, then the
        // surrounding transform.
        transform = Matrix4x4.CreateFromQuaternion(rotation) * Matrix4x4.CreateTranslation(middle) * transform;
        Box(Vector3.Zero, new(width, height, length), bevel, without);
        transform = before;
    }

    /// <summary>Adds a box that narrows towards its top: a cabin, a roof.</summary>
    public void TaperedBox(Vector3 foot, Vector3 size, float inset)
    {
        if (Occludes)
            occlusion.Add(new Occluder(transform, foot + new Vector3(0, size.Y / 2, 0), size / 2 - new Vector3(inset / 2, 0, inset / 2)));
        // The corners run around the rectangle, so that i and i + 1 always share a side. The top
        // draws in by 0.6 of the inset in x and 1.4 in z: with a size of 2 by 3 and an inset of
        // 0.25 its halves are 0.85 and 1.15.
        Span<Vector3> low = stackalloc Vector3[4],
            high = stackalloc Vector3[4];
        for (var i = 0; i < 4; i++)
        {
            var (x, z) = (i is 1 or 2 ? 1 : -1, i > 1 ? 1 : -1);
            low[i] = foot + new Vector3(x * size.X / 2, 0, z * size.Z / 2);
            high[i] = foot + new Vector3(x * (size.X / 2 - inset * 0.6f), size.Y, z * (size.Z / 2 - inset * 1.4f));
        }
        // Starts at MinDetail and not at FirstLevel, so its size never drops it from a coarse
        // level.
        for (var level = MinDetail; level < Levels; level++)
        {
            for (var i = 0; i < 4; i++)
            {
                var next = (i + 1) % 4;
                var normal = Vector3.Cross(high[i] - low[i], low[next] - low[i]);
                // The sum minus twice the foot points from the foot to the middle of the lower
                // edge, which tells outwards from inwards.
                normal = Vector3.Dot(normal, low[i] + low[next] - foot * 2) < 0 ? -normal : normal;
                Quad(
                    level,
                    AddVertex(level, low[i], normal),
                    AddVertex(level, low[next], normal),
                    AddVertex(level, high[next], normal),
                    AddVertex(level, high[i], normal)
                );
            }
            // Only the top is closed; the underside stays open.
            Quad(
                level,
                AddVertex(level, high[0], Vector3.UnitY),
                AddVertex(level, high[1], Vector3.UnitY),
                AddVertex(level, high[2], Vector3.UnitY),
                AddVertex(level, high[3], Vector3.UnitY)
            );
        }
    }

    /// <summary>Extrudes an outline in x and y along z. The outline must be star-shaped about its centre.</summary>
    public void Plate(ReadOnlySpan<Vector2> outline, float front, float back, bool hasBack = false)
    {
        // The first point seeds the bounds, so the outline can't be empty.
        var (low, high) = (outline[0], outline[0]);
        foreach (var point in outline)
            (low, high) = (Vector2.Min(low, point), Vector2.Max(high, point));
        if (Occludes)
            occlusion.Add(new Occluder(transform, new((low + high) / 2, (front + back) / 2), new((high - low) / 2 * 0.8f, MathF.Abs(front - back) / 2)));
        // The centre is that of the bounding box, not the average of the points, and the outline
        // must be star-shaped about it. Front may lie at a higher or lower z than back; the sign
        // turns the normal to suit, so the two must differ.
        var (middle, ahead) = ((low + high) / 2, Vector3.UnitZ * MathF.Sign(front - back));
        for (var level = MinDetail; level < Levels; level++)
        {
            Face(level, outline, front, ahead);
            if (hasBack)
                Face(level, outline, back, -ahead);
            for (var i = 0; i < outline.Length; i++)
            {
                var (a, b) = (outline[i], outline[(i + 1) % outline.Length]);
                // The edge turned by a right angle, flipped if it points towards the middle. The
                // outline may therefore run either way round.
                var outward = new Vector2(b.Y - a.Y, a.X - b.X);
                var normal = new Vector3(Vector2.Dot(outward, (a + b) / 2 - middle) < 0 ? -outward : outward, 0);
                Quad(
                    level,
                    AddVertex(level, new(a, front), normal),
                    AddVertex(level, new(b, front), normal),
                    AddVertex(level, new(b, back), normal),
                    AddVertex(level, new(a, back), normal)
                );
            }
        }

        void Face(int level, ReadOnlySpan<Vector2> outline, float z, Vector3 normal)
        {
            // The outline's vertices follow the centre without a gap, so the fan can count on from
            // the first. They aren't shared with the rim, whose normals differ.
            var centre = AddVertex(level, new(middle, z), normal);
            var first = corners[level].Count;
            foreach (var point in outline)
                AddVertex(level, new(point, z), normal);
            for (var i = 0; i < outline.Length; i++)
                Triangle(level, centre, first + i, first + (i + 1) % outline.Length);
        }
    }

    // The median dimension tells best how visible a part is.
    private static float MedianSize(Vector3 size) => MathF.Max(MathF.Min(size.X, size.Y), MathF.Min(MathF.Max(size.X, size.Y), size.Z));

    /// <summary>
    /// The table holds four vertex indices for each of the six sides, at (axis * 2 + side) * 4 +
    /// corner. A side that is left out keeps its -1, and the bevels that would touch it are
    /// skipped.
    /// </summary>
    private void Block(int level, Vector3 centre, Vector3 half, float bevel, Sides without)
    {
        Span<int> found = stackalloc int[24];
        found.Fill(-1);
        for (var axis = 0; axis < 3; axis++)
        for (var side = 0; side < 2; side++)
            if ((without & (Sides)(1 << (axis * 2 + side))) == 0)
                Side(level, centre, half, bevel, axis, side, found);
        // Without a bevel the sides already meet at the edges.
        if (bevel <= 0)
            return;
        for (var axis = 0; axis < 3; axis++)
        {
            // The edges along this axis, between the sides of the two others.
            var (b, c) = ((axis + 1) % 3, (axis + 2) % 3);
            for (var i = 0; i < 4; i++)
            {
                var (sb, sc) = (i & 1, i >> 1);
                var (low, high) = (Signs(axis, 0, b, sb, c, sc), Signs(axis, 1, b, sb, c, sc));
                var (p, q, r, s) = (
                    found[(b * 2 + sb) * 4 + CornerIndex(b, low)],
                    found[(b * 2 + sb) * 4 + CornerIndex(b, high)],
                    found[(c * 2 + sc) * 4 + CornerIndex(c, high)],
                    found[(c * 2 + sc) * 4 + CornerIndex(c, low)]
                );
                // Side fills all four entries or none, so one index tells for each side. For the
                // edge between top and front, these are entries 11 and 10 of the top and 18 and 19
                // of the front.
                if (p >= 0 && r >= 0)
                    Quad(level, p, q, r, s);
            }
        }
        // A set bit means the high side, which has the index 0, hence the ^ 1. Corner 7 joins
        // right, top and front through entries 3, 11 and 19.
        for (var corner = 0; corner < 8; corner++)
        {
            var (p, q, r) = (
                found[(corner & 1 ^ 1) * 4 + CornerIndex(0, corner)],
                found[(2 + (corner >> 1 & 1 ^ 1)) * 4 + CornerIndex(1, corner)],
                found[(4 + (corner >> 2 ^ 1)) * 4 + CornerIndex(2, corner)]
            );
            if (p >= 0 && q >= 0 && r >= 0)
                Triangle(level, p, q, r);
        }
    }

    // Bit by bit which side of each axis a corner lies on. "Right", "Top" and "Front" are the high sides and come first in the list of sides.
    private static int Signs(int a, int sa, int b, int sb, int c, int sc) => (sa ^ 1) << a | (sb ^ 1) << b | (sc ^ 1) << c;

    // The corner's index among the four of a side.
    private static int CornerIndex(int axis, int corner) =>
        axis switch
        {
            0 => corner >> 1,
            1 => corner & 1 | corner >> 1 & 2,
            _ => corner & 3,
        };

    private void Side(int level, Vector3 centre, Vector3 half, float bevel, int axis, int side, Span<int> found)
    {
        // The lower axis must go with the low bit of i, as CornerIndex expects. For the y axis
        // this swaps z and x; without it the bevels would join the wrong corners.
        var (b, c) = ((axis + 1) % 3, (axis + 2) % 3);
        if (b > c)
            (b, c) = (c, b);
        var normal = new Vector3 { [axis] = 1 - side * 2 };
        var middle = centre + normal * half;
        Span<int> outer = [0, 0, 0, 0];
        for (var i = 0; i < 4; i++)
        {
            // The coarsest level has no inner vertices, so it measures occlusion at 75% of the way
            // to the corner. Otherwise the dark of a corner would spread over the whole face.
            var away = new Vector3 { [b] = ((i & 1) * 2 - 1) * (half[b] - bevel), [c] = ((i >> 1) * 2 - 1) * (half[c] - bevel) };
            outer[i] = found[(axis * 2 + side) * 4 + i] = AddVertex(level, middle + away, normal, level == 0 ? middle + away * 0.75f : null);
        }
        if (level == 0 || MathF.Min(half[b], half[c]) * 2 < InsetThreshold)
        {
            // Corners 1 and 2 are diagonal, so the way around is 0, 1, 3, 2.
            Quad(level, outer[0], outer[1], outer[3], outer[2]);
            return;
        }
        // A large face gets inner vertices, so that only its margin is darkened by occlusion.
        Span<int> inner = [0, 0, 0, 0];
        for (var i = 0; i < 4; i++)
            inner[i] = AddVertex(
                level,
                middle + new Vector3 { [b] = ((i & 1) * 2 - 1) * (half[b] - bevel - Margin), [c] = ((i >> 1) * 2 - 1) * (half[c] - bevel - Margin) },
                normal
            );
        Quad(level, inner[0], inner[1], inner[3], inner[2]);
        Quad(level, outer[0], outer[1], inner[1], inner[0]);
        Quad(level, outer[1], outer[3], inner[3], inner[1]);
        Quad(level, outer[3], outer[2], inner[2], inner[3]);
        Quad(level, outer[2], outer[0], inner[0], inner[2]);
    }
}
