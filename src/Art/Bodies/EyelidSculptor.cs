namespace GreyBastion.Art;

/// <summary>Lays the lids of the living over the skin around their eyes, into which they fade. The upper ones blink.</summary>
internal sealed class EyelidSculptor(Sculpture sculpture, HeadFrame head, EyeShape eye)
{
    // A little of the skin beyond the corners belongs to the lids.
    private const int Columns = 17;
    private const float Beyond = 1.18f;

    private readonly float mm = 0.001f * head.Size;
    private readonly Colour skin = head.Recipe.Skin;

    public void Sculpt()
    {
        var isFine = sculpture.MinStrokeSize == 0;
        foreach (var side in HeadFrame.Sides)
        {
            CoarseUpperLid(side, isFine ? HardSurfaceBuilder.Coarse : -1);
            CoarseLowerLid(side, isFine ? HardSurfaceBuilder.Coarse : -1);
        }
        if (!isFine)
            return;
        Shadow();
        Lid(UpperRows(), eye.UpperEdge, SkinningMode.Lid);
        Lid(LowerRows(), eye.LowerEdge, SkinningMode.Painted);
        Lashes();
    }

    // From the edge over the fold into the skin below the brow.
    private LidRow[] UpperRows()
    {
        // Under low folds, too, a shut lid must cover the whole eye.
        var brow = MathF.Max(eye.Fold + 2 * mm, 5.5f * mm);
        return
        [
            new(0, mm, 0, 1, new(0.82f, 0.75f, 0.74f)),
            new(0.5f * mm, 1.4f * mm, 0, 1, new(0.88f, 0.79f, 0.78f)),
            new(eye.Fold * 0.6f, 1.7f * mm, 0, 1, new(0.91f, 0.83f, 0.82f)),
            new(eye.Fold * 0.92f, 1.35f * mm, 0.1f, 1, new(0.84f, 0.77f, 0.75f)),
            new(eye.Fold * 1.15f, 1.7f * mm, 0.35f, 1, new(0.87f, 0.82f, 0.8f)),
            new(brow, 2.1f * mm, 0.8f, 0.95f, new(0.93f, 0.89f, 0.88f)),
            new(brow + 2 * mm, 2.1f * mm, 1, 0.6f, new(0.94f, 0.9f, 0.89f)),
            new(brow + 5 * mm, 2.1f * mm, 1, 0, new(0.95f, 0.91f, 0.9f)),
        ];
    }

    // From the moist rim, which lies on the ball, down into the cheek.
    private LidRow[] LowerRows() =>
        [
            new(0.7f * mm, 0.1f * mm, 0, 1, new(0.86f, 0.7f, 0.69f)),
            new(0, 0.9f * mm, 0, 1, new(0.76f, 0.64f, 0.62f)),
            new(-0.8f * mm, 1.2f * mm, 0.15f, 1, new(0.85f, 0.76f, 0.75f)),
            new(-2 * mm, 1.4f * mm, 0.7f, 0.95f, new(0.94f, 0.89f, 0.88f)),
            new(-3.6f * mm, 2 * mm, 1, 0.6f, new(0.95f, 0.91f, 0.9f)),
            new(-6 * mm, 2 * mm, 1, 0, new(0.95f, 0.91f, 0.9f)),
        ];

    private void Lid(LidRow[] rows, Func<float, float> edge, SkinningMode skinning)
    {
        var places = Places(rows, edge);
        var points = new StrandPoint[places.Length];
        Colour corner = new(0.92f, 0.86f, 0.85f);
        foreach (var x in HeadFrame.Sides)
        {
            var mirror = new Vector3(x, 1, 1);
            for (var i = 0; i < points.Length; i++)
            {
                var (column, r) = (i / rows.Length, i % rows.Length);
                var (u, row) = (MathF.Abs(Across(column)), rows[r]);
                // Beside the nose, folds run out sooner.
                var (fades, ends) = Across(column) < 0 ? (2 * u - 1, 1.08f) : (4 * u - 3.2f, Beyond);
                var along = At(column + 1, r) - At(column - 1, r);
                var normal = Vector3.Normalize(Vector3.Cross(along, At(column, r + 1) - At(column, r - 1)));
                points[i] = new(
                    eye.Centre(x) + places[i] * mirror,
                    normal * mirror * (normal.Z < 0 ? -1 : 1),
                    new(skin.Times(row.Tone.Mix(corner, Math.Clamp(fades, 0, 1))), 0.6f, 0, 0, Grain.Skin),
                    0.85f,
                    new(0.5f, 0.5f),
                    row.Cover * Math.Clamp((ends - u) * 8, 0, 1)
                );
            }
            sculpture.Strands.Add(0, points, rows.Length, skinning);
        }

        Vector3 At(int column, int row) => places[Math.Clamp(column, 0, Columns - 1) * rows.Length + Math.Clamp(row, 0, rows.Length - 1)];
    }

    // The points of the right lid, as seen from the middle of the eye.
    private Vector3[] Places(LidRow[] rows, Func<float, float> edge)
    {
        const float Inside = 0.02f;
        var places = new Vector3[Columns * rows.Length];
        var (from, onSkin) = (new List<Vector3>(), new List<(int Place, float Share)>());
        for (var i = 0; i < places.Length; i++)
        {
            var (u, row) = (Across(i / rows.Length), rows[i % rows.Length]);
            var across = u * eye.HalfWidth * (1 + MathF.Abs(row.Up) * 12);
            places[i] = Vector3.Transform(eye.OnBall(1, across, edge(u) + row.Up, row.Above), eye.Turn(1));
            var share = MathF.Max(row.OnSkin, Math.Clamp(5 * MathF.Abs(u) - 4.6f, 0, 1));
            if (share == 0)
                continue;
            from.Add(eye.Centre(1) + places[i] with { Z = -Inside });
            onSkin.Add((i, share));
        }
        var (directions, found) = (new Vector3[from.Count], new float[from.Count]);
        directions.AsSpan().Fill(Vector3.UnitZ);
        sculpture.MeasureOutward(from.ToArray(), directions, 0.08f * head.Size, found);
        for (var i = 0; i < found.Length; i++)
        {
            ref var place = ref places[onSkin[i].Place];
            place.Z = float.Lerp(place.Z, MathF.Max(found[i] - Inside, place.Z) + 0.2f * mm, onSkin[i].Share);
        }
        return places;
    }

    private static float Across(int column) => (column * 2f / (Columns - 1) - 1) * Beyond;

    // The dark line along the upper lid, thickest at its outer third.
    private void Lashes()
    {
        const int Steps = 17;
        var (thick, far) = head.Female ? (1.8f * mm, 2.4f * mm) : (1.2f * mm, 1.2f * mm);
        var dark = new Surface(Colour.Hex(0x1A120E).Mix(skin, head.Female ? 0 : 0.1f), 0.9f, 0, 0, Grain.Hair);
        var points = new List<StrandPoint>();
        foreach (var x in HeadFrame.Sides)
        {
            points.Clear();
            for (var i = 0; i < Steps; i++)
            {
                var u = i * 1.96f / (Steps - 1) - 0.9f;
                var full = Math.Clamp((u + 0.9f) / 1.3f, 0, 1);
                var line = thick * (0.3f + 0.7f * full) * Math.Clamp(4.5f - 4 * u, 0.25f, 1);
                // Women's rise a little beyond the corner.
                var edge = eye.UpperEdge(u) + MathF.Max(0, u - 0.75f) * (head.Female ? 5 : 1) * mm;
                Add(line * 1.5f, 2.1f * mm, 0);
                Add(line * 0.8f, 2.1f * mm, 0.85f);
                Add(0, 2 * mm, 1);
                Add(-0.3f * mm, 2 * mm + far * full * 0.5f, 1);
                Add(-0.1f * mm, 2 * mm + far * full, 0.4f);

                // At the corner, the lid lies on the skin and would come through.
                void Add(float up, float above, float cover)
                {
                    above += MathF.Max(0, u - 0.6f) * 3.5f * mm;
                    var on = Vector3.Transform(eye.OnBall(x, u * eye.HalfWidth, edge + up, above), eye.Turn(x));
                    points.Add(new(eye.Centre(x) + on, Vector3.Normalize(on), dark, 1, new(0.5f, 0.5f), cover * Math.Clamp(3 * u + 2.76f, 0, 1)));
                }
            }
            sculpture.Strands.Add(0, points.ToArray(), points.Count / Steps, SkinningMode.Lid);
        }
    }

    // The upper lid and its lashes shade the ball.
    private void Shadow()
    {
        const int Steps = 9;
        ReadOnlySpan<(float Down, float Cover)> rows = [(0, 0.4f), (-1.6f, 0.22f), (-3.6f, 0.06f), (-6, 0)];
        var dark = new Surface(Colour.Hex(0x2A1712), 0.6f, 0, 0, Grain.Skin);
        var points = new StrandPoint[Steps * rows.Length];
        foreach (var x in HeadFrame.Sides)
        {
            for (var i = 0; i < points.Length; i++)
            {
                var (u, row) = (i / rows.Length * 2f / (Steps - 1) - 1, rows[i % rows.Length]);
                var on = Vector3.Transform(eye.OnBall(x, u * eye.HalfWidth * 0.98f, eye.UpperEdge(u) + row.Down * mm, 0.5f * mm), eye.Turn(x));
                points[i] = new(eye.Centre(x) + on, Vector3.Normalize(on), dark, 0.8f, new(0.5f, 0.5f), row.Cover * (1 - u * u));
            }
            sculpture.Strands.Add(0, points, rows.Length, SkinningMode.Lid);
        }
    }

    // Simplified skin needs lids above it, or it would come through and hide the dark line of the lashes.
    private void CoarseUpperLid(int x, int level)
    {
        const int Steps = 7;
        var (lash, thick, above) = head.Female ? (5.6f * mm, 3.2f * mm, 2.4f * mm) : (2.8f * mm, 2.2f * mm, 2.4f * mm);
        // From under the skin down to the lashes, and back to the ball.
        var rows = new Vector3[Steps][];
        for (var i = 0; i < Steps; i++)
        {
            var u = i * 2f / (Steps - 1) - 1;
            var (edge, across) = (eye.UpperEdge(u) * (1 + 1.2f * mm / eye.Upper), u * eye.HalfWidth * 1.02f);
            // Beside the nose it runs out under the skin, and has no lashes.
            var thin = float.Lerp(0.2f, 1, Math.Clamp((u + 1) / 0.4f, 0, 1));
            var line = thick * Math.Clamp((u + 0.6f) / 0.8f, 0.04f, 1);
            rows[i] =
            [
                On(across, edge + 21 * mm, mm * thin),
                Fold(edge + 12 * mm, (1.4f * mm + above * 0.8f) * thin),
                Fold(edge + eye.Fold * 1.4f, (3.1f * mm + above) * thin),
                Fold(edge + float.Lerp(line, eye.Fold * 1.4f, 0.4f), (2.7f * mm + above) * thin),
                On(across, edge + line, (1.8f * mm + above) * thin),
                On(across, edge, (1.7f * mm + above) * thin),
            ];

            Vector3 On(float across, float up, float above) => eye.OnBall(x, across, up, above);

            // Flatter than the ball beside the nose, or a gap would outline the shut eye.
            Vector3 Fold(float up, float above) => On(across * (u < 0 ? 1 + u * 0.05f : 1), up, above) with { X = across * x };
        }
        var lid = new Surface(skin.Times(new(0.78f, 0.7f, 0.67f)), 0.5f, 0, 0, Grain.Skin);
        var lashes = new Surface(Colour.Hex(0x1A120E).Mix(skin, head.Female ? 0 : 0.12f), 1);
        var parts = sculpture.Parts;
        (parts.Skinning, parts.Crease, parts.Level) = (SkinningMode.Lid, 0.2f, level);
        parts.Transform = Matrix4x4.CreateFromQuaternion(eye.Turn(x)) * Matrix4x4.CreateTranslation(eye.Centre(x));
        // Beside the nose there are no lashes, which would end in a hook.
        parts.Sheet(rows, default, (column, row) => row < 4 || column < Steps / 4 ? lid : lashes);
        (parts.Skinning, parts.Level) = (SkinningMode.Rigid, -1);
        (parts.Transform, parts.Crease) = (Matrix4x4.Identity, 0.72f);
    }

    // Hides the ragged edge that simplified skin has below the eye.
    private void CoarseLowerLid(int x, int level)
    {
        const int Steps = 7;
        var above = 3.2f * mm;
        var rows = new Vector3[Steps][];
        for (var i = 0; i < Steps; i++)
        {
            var u = i * 2f / (Steps - 1) - 1;
            var (edge, across) = (-eye.Lower * MathF.Sqrt(MathF.Max(0, 1 - u * u)) * 0.96f, u * eye.HalfWidth * 1.02f);
            var thin = float.Lerp(0.3f, 1, Math.Clamp((u + 1) / 0.4f, 0, 1));
            rows[i] =
            [
                eye.OnBall(x, across, edge, above * thin),
                eye.OnBall(x, across, edge - 1.1f * mm, (above + 0.6f * mm) * thin),
                eye.OnBall(x, across, edge - 6 * mm, 1.6f * mm),
            ];
        }
        var cheek = new Surface(skin, 0.6f, 0, 0, Grain.Skin);
        var rim = cheek with { Albedo = skin.Times(new(0.85f, 0.76f, 0.73f)) };
        var parts = sculpture.Parts;
        (parts.Joint, parts.Crease, parts.Level) = (Humanoid.Head, 0.2f, level);
        parts.Transform = Matrix4x4.CreateFromQuaternion(eye.Turn(x)) * Matrix4x4.CreateTranslation(eye.Centre(x));
        parts.Sheet(rows, default, (_, row) => row == 0 ? rim : cheek);
        (parts.Transform, parts.Crease, parts.Level) = (Matrix4x4.Identity, 0.72f, -1);
    }

    /// <summary>A line of a lid that runs from corner to corner.</summary>
    /// <param name="Up">How far above the lid's edge it is.</param>
    /// <param name="Above">How far it lies above the ball.</param>
    /// <param name="OnSkin">How much it lies on the skin instead.</param>
    /// <param name="Cover">How much of that it covers.</param>
    /// <param name="Tone">Its colour beside the skin's.</param>
    private readonly record struct LidRow(float Up, float Above, float OnSkin, float Cover, Colour Tone);
}
