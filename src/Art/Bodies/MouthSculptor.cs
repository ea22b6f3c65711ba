namespace GreyBastion.Art;

/// <summary>Sculpts the mouth of the living, and paints its lips.</summary>
internal sealed class MouthSculptor
{
    private const int Columns = 27;

    private readonly Sculpture sculpture;
    private readonly HeadFrame head;
    private readonly BodyRecipe recipe;
    private readonly Brush fine;
    private readonly float size,
        halfWidth,
        middle,
        upper,
        lower;

    public MouthSculptor(Sculpture sculpture, HeadFrame head, Brush fine)
    {
        (this.sculpture, this.head, this.fine, recipe, size) = (sculpture, head, fine, head.Recipe, head.Size);
        var full = 1 + head.By(BodyShape.LipsSize, 0.28f);
        halfWidth = head.HalfMouth;
        middle = head.Mouth;
        (upper, lower) = (head.Female ? (0.0066f * full, 0.008f * full) : (0.0058f * full, 0.0076f * full));
    }

    public void Sculpt()
    {
        // Lips need small triangles around them.
        sculpture.Ball(fine with { Mode = StrokeMode.Paint, Detail = 5 }, head.At(0, middle - 0.001f, 0.08f), head.Radii(halfWidth * 1.12f, 0.0125f, 0.022f));
        var lip = fine with { Blend = 0.0045f, Detail = 5 };
        sculpture.Sweep(lip, Vector3.UnitY, Upper(-0.98f), Upper(-0.62f), Upper(-0.24f), Upper(0), Upper(0.24f), Upper(0.62f), Upper(0.98f));
        sculpture.Sweep(lip.On(Humanoid.Jaw), Vector3.UnitY, Lower(-0.94f), Lower(-0.55f), Lower(-0.2f), Lower(0.2f), Lower(0.55f), Lower(0.94f));
        // The lips meet in a groove, and a shallow one leads up to the nose.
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
        sculpture.Cone(
            fine.Cutting with
            {
                Blend = 0.004f,
            },
            head.At(0, middle + 0.0165f, 0.0922f),
            head.At(0, middle + upper + 0.0035f, 0.0925f),
            0.0022f * size,
            0.0026f * size
        );
        Paint();
    }

    // How far ahead the skin over the teeth is.
    private float Skin(float x) => head.Female ? 0.0837f - 21 * x * x : 0.0855f - 16.5f * x * x;

    // Where the lips meet.
    private float Line(float u) =>
        middle + 0.0019f * u * u + (head.Face.Smile * u * u + head.Face.Wry * 0.45f * u) * 0.0024f - 0.0009f * MathF.Exp(-u * u * 30);

    // The upper lip's edge has two peaks.
    private float Bow(float u)
    {
        var a = MathF.Abs(u);
        return (1 - MathF.Pow(a, head.Female ? 1.6f : 1.8f)) * (1 - 0.3f * MathF.Exp(-u * u * 60)) * 1.1f;
    }

    private static float Round(float u) => MathF.Pow(MathF.Max(0, 1 - u * u), 0.9f);

    private SweepSection Upper(float u)
    {
        var (x, high) = (u * halfWidth, MathF.Max(0.12f, Bow(u)));
        var corner = u * u * u * u;
        return new(
            head.At(x, Line(u) + upper * high * 0.42f, Skin(x) - 0.0012f - corner * 0.003f),
            upper * high * 0.5f * size,
            (0.0036f * high + 0.0004f) * size
        );
    }

    private SweepSection Lower(float u)
    {
        var (x, high) = (u * halfWidth, MathF.Max(0.12f, Round(u)));
        var corner = u * u * u * u;
        return new(
            head.At(x, Line(u) - lower * high * 0.48f, Skin(x) - 0.002f - corner * 0.003f),
            lower * high * 0.5f * size,
            (0.0044f * high + 0.0004f) * size
        );
    }

    private SweepSection Groove(float u)
    {
        var x = u * halfWidth;
        return new(head.At(x, Line(u), Skin(x) + 0.0042f - u * u * u * u * 0.003f), 0.0005f * size, 0.0022f * size);
    }

    private Colour LipColour
    {
        get
        {
            var fair = Math.Clamp(recipe.Skin.G * 1.6f - 0.25f, 0, 1);
            var natural = recipe.Skin.Times(
                head.Female
                    ? new Colour(0.88f, 0.68f, 0.78f).Mix(new(0.93f, 0.71f, 0.8f), fair)
                    : new Colour(0.87f, 0.79f, 0.79f).Mix(new(0.9f, 0.8f, 0.79f), fair)
            );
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
        if (sculpture.MinStrokeSize > 0)
            return;
        // From above the upper lip over the line between both to below the lower one.
        ReadOnlySpan<(float Edge, float Out, float Cover, float Tone)> rows =
        [
            (1, 0.0008f, 0, 0.97f),
            (1, -0.0007f, 0.8f, 0.98f),
            (0.5f, 0, 1, 0.97f),
            (0, 0.0013f, 1, 0.8f),
            (0, 0.0004f, 1, 0.46f),
            (0, 0, 1, 0.26f),
            (0, -0.0004f, 1, 0.48f),
            (0, -0.0014f, 1, 0.88f),
            (-0.5f, 0, 1, 1.05f),
            (-0.78f, 0, 1, 1.03f),
            (-1, 0.001f, 0.8f, 1.01f),
            (-1, -0.0009f, 0, 0.98f),
        ];
        var (from, directions, found) = (new Vector3[Columns * rows.Length], new Vector3[Columns * rows.Length], new float[Columns * rows.Length]);
        for (var i = 0; i < from.Length; i++)
        {
            var u = (i / rows.Length * 2f / (Columns - 1) - 1) * 1.02f;
            var row = rows[i % rows.Length];
            // Towards the corners the rows draw together, and must not cross.
            var thin = MathF.Min(1, row.Edge == 0 ? 1.7f * Round(u * 0.97f) - 0.1f : (1.06f - MathF.Abs(u)) * 3.5f);
            var y = Line(u) + (row.Edge > 0 ? row.Edge * upper * MathF.Max(0, Bow(u)) : row.Edge * lower * Round(u)) + row.Out * thin;
            from[i] = head.At(u * halfWidth, y, 0.05f);
            directions[i] = Vector3.Normalize(new(u * 0.3f, 0, 1));
        }
        sculpture.MeasureOutward(from, directions, 0.07f * size, found);
        for (var i = 0; i < from.Length; i++)
            from[i] += directions[i] * (found[i] + 0.0005f * size);
        var points = new StrandPoint[from.Length];
        for (var i = 0; i < from.Length; i++)
        {
            var (column, row) = (i / rows.Length, rows[i % rows.Length]);
            // The outline and the line between the lips are shaded like what is beside them.
            var own = i % rows.Length;
            var r =
                own < 2 ? 2
                : own is 4 or 5 ? 3
                : own == 6 ? 7
                : Math.Min(own, rows.Length - 3);
            var along = from[Math.Min(column + 1, Columns - 1) * rows.Length + r] - from[Math.Max(column - 1, 0) * rows.Length + r];
            var down = from[column * rows.Length + Math.Min(r + 1, rows.Length - 1)] - from[column * rows.Length + Math.Max(r - 1, 0)];
            // It fades towards the corners.
            var u = MathF.Abs(column * 2f / (Columns - 1) - 1);
            var tone = MathF.Max(row.Tone, u * 2.2f - 1.3f);
            points[i] = new(
                from[i],
                // Its creases would catch single lights at the corners.
                Vector3.Normalize(Vector3.Lerp(Vector3.Normalize(Vector3.Cross(down, along)), directions[i], 0.25f + 0.5f * u * u)),
                new(colour * tone, tone < 0.5f ? 0.9f : 0.45f + 0.4f * u * u, 0, 0, Grain.Skin),
                MathF.Min(0.95f, tone),
                new(0.5f, 0.5f),
                row.Cover * Math.Clamp((1 - u) * 7, 0, 1)
            );
        }
        sculpture.Strands.Add(0, points, rows.Length, SkinningMode.Painted);
    }
}
