/*
 * Forms a living mouth in two steps: it cuts the groove where the lips meet, then colours the
 * lips. The colouring starts with a soft tint and, for fine sculptures only, adds a grid of
 * painted points that is measured onto the surface and shaded row by row. The curves of the lips
 * come from MouthShape, so groove and paint follow the same line. Positions along the mouth are
 * given as u, which is 0 in the middle and -1 and 1 at the corners.
 */
namespace GreyBastion.Art;

/// <summary>Sculpts the mouth of the living, and paints its lips.</summary>
internal sealed class MouthSculptor
{
    /// <summary>
    /// Odd, so that one column falls on the middle: column 13 gives 13 * 2 / 26 - 1 = 0.
    /// </summary>
    private const int Columns = 27;

    private readonly Sculpture sculpture;
    private readonly HeadFrame head;
    private readonly BodyRecipe recipe;
    private readonly Brush fine;
    private readonly MouthShape shape;
    /// <summary>
    /// These stay in the head's own measure, as head.At and head.Radii are given them. Plain
    /// lengths handed to the sculpture are multiplied by size here.
    /// </summary>
    private readonly float size,
        halfWidth,
        middle,
        upper,
        lower;

    public MouthSculptor(Sculpture sculpture, HeadFrame head, Brush fine)
    {
        (this.sculpture, this.head, this.fine, recipe, size, shape) = (sculpture, head, fine, head.Recipe, head.Size, new(head));
        (halfWidth, middle, upper, lower) = (shape.HalfWidth, head.Mouth, shape.Upper, shape.Lower);
    }

    public void Sculpt()
    {
        // Lips need small triangles around them.
        sculpture.Ball(fine with { Mode = StrokeMode.Paint, Detail = 5 }, head.At(0, middle - 0.001f, 0.08f), head.Radii(halfWidth * 1.12f, 0.0125f, 0.022f));
        // The lips meet in a groove.
        sculpture.Sweep(
            fine.Cutting with
            {
                Blend = 0.0024f,
                Detail = 5,
            },
            Vector3.UnitY,
            Groove(-0.88f),
            Groove(-0.5f),
            Groove(0),
            Groove(0.5f),
            Groove(0.88f)
        );
        // Comes after the cut, because the painted points are measured against the sculpture's
        // surface.
        Paint();
    }

    // How far ahead the skin over the teeth is.
    private float Skin(float x) => head.Female ? 0.0822f - 17 * x * x : 0.0845f - 14 * x * x;

    private SweepSection Groove(float u)
    {
        // Skin takes x as a length, not as u. It falls with the square of x: for a man 0.0845 in
        // the middle, and 0.0789 at x = 0.02.
        var x = u * halfWidth;
        return new(head.At(x, shape.Line(u), Skin(x) + 0.0012f), 0.0004f * size, 0.0016f * size);
    }

    private Colour LipColour
    {
        get
        {
            // Rises from 0 at a green of about 0.16 to 1 at about 0.78.
            var fair = Math.Clamp(recipe.Skin.G * 1.6f - 0.25f, 0, 1);
            // The factors are multiplied with the skin, so lips darken with it. For a woman,
            // fairness only changes the rouged tint and has no effect when Rouge is 0.
            var natural = recipe.Skin.Times(
                head.Female
                    ? new Colour(0.9f, 0.8f, 0.81f).Mix(new Colour(0.88f, 0.68f, 0.78f).Mix(new(0.93f, 0.71f, 0.8f), fair), head.Face.Rouge)
                    : new Colour(0.87f, 0.79f, 0.79f).Mix(new(0.9f, 0.8f, 0.79f), fair)
            );
            // Painted lips keep a quarter of the natural colour; without paint it is used alone.
            return recipe.Mouth is { } painted ? natural.Mix(painted, 0.75f) : natural;
        }
    }

    private void Paint()
    {
        // From afar, a tint is left of it.
        var colour = LipColour;
        foreach (var x in HeadFrame.Sides)
            sculpture.Tint(
                colour,
                head.At(0, middle - 0.0005f, 0.089f),
                head.At(halfWidth * 0.62f * x, middle, 0.084f),
                (upper + lower) * 0.62f * size,
                0.8f,
                0.5f,
                1.6f,
                0,
                Grain.Skin
            );
        // With a minimum stroke size set, the tint above is all the lips get.
        if (sculpture.MinStrokeSize > 0)
            return;
        // From above the upper lip over the line between both to below the lower one.
        ReadOnlySpan<(float Edge, float Out, float Cover, float Tone)> rows =
        [
            (1, 0.0008f, 0, 0.97f),
            (1, -0.0007f, 0.8f, 0.98f),
            (0.5f, 0, 1, 0.97f),
            (0, 0.0013f, 1, 0.8f),
            (0, 0.0004f, 1, 0.58f),
            (0, 0, 1, 0.34f),
            (0, -0.0004f, 1, 0.6f),
            (0, -0.0014f, 1, 0.88f),
            (-0.5f, 0, 1, 1.05f),
            (-0.78f, 0, 1, 1.03f),
            (-1, 0.001f, 0.8f, 1.01f),
            (-1, -0.0009f, 0, 0.98f),
        ];
        // Points lie column by column, so a point's index is column * rows.Length + row. The
        // outermost rows have Cover 0, which lets the paint run out into the skin.
        var (from, directions, found) = (new Vector3[Columns * rows.Length], new Vector3[Columns * rows.Length], new float[Columns * rows.Length]);
        for (var i = 0; i < from.Length; i++)
        {
            // The integer division comes first and yields the column. The factor 1.02 carries the
            // grid slightly past both corners.
            var u = (i / rows.Length * 2f / (Columns - 1) - 1) * 1.02f;
            var row = rows[i % rows.Length];
            // Towards the corners the rows draw together, and must not cross.
            var thin = MathF.Min(1, row.Edge == 0 ? 1.7f * MouthShape.Round(u * 0.97f) - 0.1f : (1.06f - MathF.Abs(u)) * 3.5f);
            // Edge is a share of the lip's height, upper if positive, lower otherwise. For a man
            // with unchanged lips, Edge 0.5 in the middle lies 0.5 * 0.0072 * 0.77 = 0.0028 above
            // the line. Beyond the corners both heights are 0.
            var y = shape.Line(u) + (row.Edge > 0 ? row.Edge * upper * MathF.Max(0, shape.Bow(u)) : row.Edge * lower * MouthShape.Round(u)) + row.Out * thin;
            from[i] = head.At(u * halfWidth, y, 0.05f);
            directions[i] = Vector3.Normalize(new(u * 0.3f, 0, 1));
        }
        // The rays start inside the head and have unit length, so a found distance can be added
        // along them directly. The small extra lifts the paint off the surface.
        sculpture.MeasureOutward(from, directions, 0.07f * size, found);
        for (var i = 0; i < from.Length; i++)
            from[i] += directions[i] * (found[i] + 0.0005f * size);
        // A second loop is needed, as each normal reads neighbours that must already have been
        // moved.
        var points = new StrandPoint[from.Length];
        for (var i = 0; i < from.Length; i++)
        {
            var (column, row) = (i / rows.Length, rows[i % rows.Length]);
            // The outline and the line between the lips are shaded like what is beside them.
            var own = i % rows.Length;
            // Rows 0 and 1 borrow from row 2, 4 and 5 from 3, 6 from 7, and 10 and 11 from 9.
            var r =
                own < 2 ? 2
                : own is 4 or 5 ? 3
                : own == 6 ? 7
                : Math.Min(own, rows.Length - 3);
            var along = from[Math.Min(column + 1, Columns - 1) * rows.Length + r] - from[Math.Max(column - 1, 0) * rows.Length + r];
            // Down crossed with along points out of the face; the other order would turn the
            // normals inwards.
            var down = from[column * rows.Length + Math.Min(r + 1, rows.Length - 1)] - from[column * rows.Length + Math.Max(r - 1, 0)];
            // It fades towards the corners, the dark line first.
            var u = MathF.Abs(column * 2f / (Columns - 1) - 1);
            // Overtakes the dark line's 0.34 at about u = 0.75 and reaches 0.9 at the corner.
            var tone = MathF.Max(row.Tone, u * 2.2f - 1.3f);
            points[i] = new(
                from[i],
                // Its creases would catch single lights at the corners.
                Vector3.Normalize(Vector3.Lerp(Vector3.Normalize(Vector3.Cross(down, along)), Round(column), 0.6f + 0.35f * u * u)),
                new(colour * tone, tone < 0.5f ? 0.9f : 0.45f + 0.4f * u * u, 0, 0, Grain.Skin),
                MathF.Min(0.95f, tone),
                new(0.5f, 0.5f),
                row.Cover * Math.Clamp((1 - u) * (row.Tone < 0.7f ? 4.5f : 7), 0, 1)
            );
        }
        sculpture.Strands.Add(0, points, rows.Length, SkinningMode.Painted);

        // Where the skin over the teeth faces.
        Vector3 Round(int column) => Vector3.Normalize(new((column * 2f / (Columns - 1) - 1) * halfWidth * 34, 0, 1));
    }
}
