/*
 * Measures a skinned mesh once, in its rest pose, so that later questions only read tables. The
 * constructor sorts vertices by their first joint: those of the trunk go into a grid of heights
 * and directions around the vertical axis through the origin, those of the limbs into one radius
 * per joint. FillGaps and then CloseDents complete the grid before anything reads it. Trunk blends
 * between four cells for a smooth surface, while TrunkSkin takes the nearest cell, as joints can't
 * be blended that way.
 */
using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>The outside of a dressed body, on which a hand can rest.</summary>
internal sealed class BodySurface
{
    private const int Rows = 28,
        Columns = 24,
        MinPoints = 6;
    private const float Below = 0.45f,
        Above = 0.15f,
        ThighTop = 0.28f;

    /// <summary>
    /// Distance from the vertical axis, by height and direction. 0 means that no vertex fell into
    /// the cell.
    /// </summary>
    private readonly float[,] trunk = new float[Rows, Columns];
    private readonly Skinning[,] skins = new Skinning[Rows, Columns];
    private readonly float[] limbs = new float[Humanoid.Count];
    private readonly float low,
        rowHeight;

    /// <summary>Measures a mesh in its rest pose.</summary>
    public BodySurface(MeshData mesh, Skeleton skeleton)
    {
        Mesh = mesh;
        low = skeleton.Rest[Humanoid.Hips].Y - Below;
        // Dividing by Rows - 1 puts row 0 at the lower edge and the last row exactly at the upper
        // one.
        rowHeight = (skeleton.Rest[Humanoid.Spine1].Y + Above - low) / (Rows - 1);
        var around = new List<float>[Humanoid.Count];
        for (var i = 0; i < mesh.Vertices.Length; i++)
        {
            // A vertex counts only if its first joint holds more than half of its weight, so that
            // those around a bend don't blur the measure. The mesh must have a skin.
            if (mesh.Skin![i] is not { Weights.X: > 0.5f, A: < HangingJoints.Hair } skin)
                continue;
            var (place, joint) = (mesh.Vertices[i].Position, skin.A);
            // The top of the thighs belongs to the hips.
            if (
                joint is <= Humanoid.Spine1 or >= Humanoid.Count
                || joint is Humanoid.RightUpLeg or Humanoid.LeftUpLeg && place.Y > skeleton.Rest[joint].Y - ThighTop
            )
            {
                // Heights beyond the grid give a row outside the range and are dropped below. Of
                // several vertices in a cell the farthest wins, which is the outermost layer of
                // clothing, and its skinning is kept with it.
                var (row, column) = ((int)MathF.Round((place.Y - low) / rowHeight), Column(place));
                var far = new Vector2(place.X, place.Z).Length();
                if (row is >= 0 and < Rows && far > trunk[row, column])
                    (trunk[row, column], skins[row, column]) = (far, skin);
            }
            else if (joint is >= Humanoid.RightArm and < Humanoid.RightUpLeg && joint + 1 < Humanoid.Count)
            {
                // The cross product with a unit vector along the bone has the length of the
                // distance to the bone's line. The bone ends at the next joint in the list, so the
                // last joint can't be measured.
                var bone = Vector3.Normalize(skeleton.Rest[joint + 1] - skeleton.Rest[joint]);
                (around[joint] ??= []).Add(Vector3.Cross(place - skeleton.Rest[joint], bone).Length());
            }
        }
        // Gaps go first: CloseDents averages neighbours, and empty cells would pull those averages
        // towards 0.
        FillGaps();
        CloseDents();
        for (var joint = 0; joint < around.Length; joint++)
            if (around[joint] is { Count: >= MinPoints } distances)
            {
                distances.Sort();
                // The median keeps a few vertices that stand out from widening the limb. Joints
                // with fewer than MinPoints vertices keep the radius 0.
                limbs[joint] = distances[distances.Count / 2];
            }
    }

    /// <summary>The mesh that was measured.</summary>
    public MeshData Mesh { get; }

    /// <summary>How thick a limb is around its bone.</summary>
    public float Radius(int joint) => limbs[joint];

    /// <summary>The point of the trunk outside a point, and the direction away from the body there; both in the rest pose.</summary>
    public (Vector3 Point, Vector3 Normal) Trunk(Vector3 place)
    {
        const float Step = 0.22f;
        var angle = MathF.Atan2(place.X, place.Z);
        var (up, across) = (
            At(angle, place.Y + rowHeight) - At(angle, place.Y - rowHeight),
            At(angle + Step, place.Y) - At(angle - Step, place.Y)
        );
        // The order of the factors makes it point outwards: in front, across runs along +X and up
        // along +Y, and their cross product is +Z.
        return (At(angle, place.Y), Vector3.Normalize(Vector3.Cross(across, up)));
    }

    /// <summary>The joints that a point of the trunk moves with.</summary>
    public Skinning TrunkSkin(Vector3 place) =>
        skins[Math.Clamp((int)MathF.Round((place.Y - low) / rowHeight), 0, Rows - 1), Column(place)];

    /// <summary>
    /// Column 0 faces +Z and the numbers grow towards +X. Atan2 gives -12 to 12 columns, so adding
    /// 24 before the remainder wraps negative ones: -X is -6 and becomes 18.
    /// </summary>
    private static int Column(Vector3 place) => ((int)MathF.Round(MathF.Atan2(place.X, place.Z) / MathF.Tau * Columns) + Columns) % Columns;

    private Vector3 At(float angle, float height)
    {
        // Stopping just short of the last row keeps r + 1 inside the grid: at most 26.999, so rows
        // 26 and 27. Only the lookup is clamped; the returned point keeps the height asked for.
        var row = Math.Clamp((height - low) / rowHeight, 0, Rows - 1.001f);
        var column = (angle / MathF.Tau * Columns + Columns) % Columns;
        var (r, c) = ((int)row, (int)column % Columns);
        var next = (c + 1) % Columns;
        var far = float.Lerp(
            float.Lerp(trunk[r, c], trunk[r, next], column - (int)column),
            float.Lerp(trunk[r + 1, c], trunk[r + 1, next], column - (int)column),
            row - r
        );
        return new(MathF.Sin(angle) * far, height, MathF.Cos(angle) * far);
    }

    /// <summary>A coarse mesh has no vertex in some of the cells.</summary>
    private void FillGaps()
    {
        // Cells are filled in place, so each pass builds on values found just before and wide gaps
        // close from their edges. A cell with one filled neighbour copies it, and one with none
        // takes the row below. Row 0 has no row below and can only fill from its sides.
        for (var pass = 0; pass < Columns / 2; pass++)
        for (var row = 0; row < Rows; row++)
        for (var column = 0; column < Columns; column++)
            if (trunk[row, column] == 0)
            {
                var (right, left) = (trunk[row, (column + 1) % Columns], trunk[row, (column + Columns - 1) % Columns]);
                trunk[row, column] =
                    right > 0 && left > 0 ? (right + left) / 2
                    : right + left > 0 ? right + left
                    : trunk[Math.Max(0, row - 1), column];
                skins[row, column] =
                    right > 0 ? skins[row, (column + 1) % Columns]
                    : left > 0 ? skins[row, (column + Columns - 1) % Columns]
                    : skins[Math.Max(0, row - 1), column];
            }
    }

    /// <summary>Between the few vertices of a wide coat, the body below it was measured.</summary>
    private void CloseDents()
    {
        const int Passes = 4;
        const float Dent = 0.006f;
        // The first and last rows are left out because they lack a neighbour above or below. Cells
        // are only ever raised, and later cells already see the raised ones, so repeated passes
        // close dents wider than one cell.
        for (var pass = 0; pass < Passes; pass++)
        for (var row = 1; row < Rows - 1; row++)
        for (var column = 0; column < Columns; column++)
        {
            var (right, left) = ((column + 1) % Columns, (column + Columns - 1) % Columns);
            var (around, along) = ((trunk[row, right] + trunk[row, left]) / 2, (trunk[row - 1, column] + trunk[row + 1, column]) / 2);
            // With 0.10 in the cell, 0.12 as the mean of its sides and 0.11 as that of above and
            // below, 0.12 exceeds 0.106 and becomes the new distance.
            if (MathF.Max(around, along) < trunk[row, column] + Dent)
                continue;
            trunk[row, column] = MathF.Max(around, along);
            // What is below a vest's edge doesn't move with the vest.
            skins[row, column] = around > along ? skins[row, right] : skins[row - 1, column];
        }
    }
}
