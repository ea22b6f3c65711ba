namespace GreyBastion.Art;

/// <summary>Sculpts the eyes: sockets, balls and lids. The upper lid is a part of its own, which slides out from under its fold.</summary>
internal sealed class EyeSculptor
{
    private readonly Sculpture sculpture;
    private readonly HeadFrame head;
    private readonly BodyRecipe recipe;
    private readonly Brush fine;
    private readonly float radius,
        halfWidth,
        upper,
        lower,
        iris,
        tilt,
        fold;

    public EyeSculptor(Sculpture sculpture, HeadFrame head, Brush fine)
    {
        (this.sculpture, this.head, this.fine, recipe) = (sculpture, head, fine, head.Recipe);
        var (female, face) = (head.Female, head.Face);
        // Narrow heads have room for smaller eyes only.
        var big = (1 + head.By(BodyShape.EyeSize, 0.13f)) * (0.45f + 0.576f * head.Width) * head.Size;
        // The upper lid covers a part of the iris, and the lower one touches it.
        (radius, halfWidth, iris, upper, lower) =
            recipe.Decay != null ? (0.02f, 0.0188f, 0.0086f, 0.0068f, 0.007f)
            : female ? (0.0225f, 0.019f, 0.0099f, 0.0062f, 0.0095f)
            : (0.0205f, 0.0172f, 0.0089f, 0.0062f, 0.0087f);
        (radius, halfWidth, iris, upper, lower) = (radius * big, halfWidth * big, iris * big, upper * big * (1 - face.Hooded * 0.2f), lower * big);
        tilt = head.By(BodyShape.EyeRotation, 0.16f) + (female ? 0.14f : 0.08f);
        fold = (female ? 0.0046f : 0.0034f) * (1 - face.Hooded * 0.6f) * big;
    }

    private Vector3 Centre(int x) => head.Origin + HeadFrame.Eye(recipe) * new Vector3(x, 1, 1);

    public void Sculpt()
    {
        foreach (var side in HeadFrame.Sides)
        {
            Socket(side);
            Ball(side);
            if (recipe.Decay == null)
            {
                UpperLid(side, 13, isCoarse: false);
                UpperLid(side, 7, isCoarse: true);
                LowerLid(side, 13, isCoarse: false);
                LowerLid(side, 7, isCoarse: true);
                if (sculpture.MinStrokeSize == 0)
                {
                    Shadow(side);
                    Corner(side);
                }
            }
        }
    }

    private void Socket(int x)
    {
        var size = head.Size;
        if (recipe.Decay != null)
            Hollow(x);

        // Skin over the ball, with an opening from the lower lashes to the fold of the upper lid.
        var (eye, turn) = (Centre(x), Quaternion.CreateFromAxisAngle(Vector3.UnitZ, tilt * x));
        sculpture.Ball(fine with { Blend = 0.008f }, eye, radius + 0.0021f * size);
        var (top, bottom) = (upper + fold, -lower);
        var opening = eye + Vector3.Transform(new Vector3(0, (top + bottom) / 2, radius * 0.9f), turn);
        sculpture.Ball(fine.Cutting with { Blend = 0.0036f }, opening, new(halfWidth, (top - bottom) / 2, radius * 0.95f), turn);

        // The lower lashes.
        var shade = recipe.Skin.Times(new(0.5f, 0.38f, 0.35f));
        for (var u = -0.9f; u < 0.8f; u += 0.45f)
            sculpture.Tint(shade, Below(u), Below(u + 0.45f), 0.0028f * size, head.Female ? 0.25f : 0.15f, -1, 1, 0, Grain.Skin);

        Vector3 Below(float u)
        {
            var (across, up) = (u * halfWidth, (top + bottom) / 2 - (top - bottom) / 2 * MathF.Sqrt(1 - u * u));
            return eye + Vector3.Transform(new(across, up, MathF.Sqrt(radius * radius * 1.25f - across * across - up * up)), turn);
        }
    }

    // A zombie's heavy brow over a sunken eye.
    private void Hollow(int x)
    {
        var heavy = head.Face.Brow + (head.Female ? 0 : 0.7f);
        sculpture.Sweep(
            fine with
            {
                Blend = 0.016f,
                Detail = 3,
            },
            Vector3.UnitZ,
            new(head.At(0.009f * x, 0.1185f, 0.0765f + heavy * 0.002f), 0.0062f * head.Size),
            new(head.At(0.03f * x, 0.124f, 0.0732f + heavy * 0.0035f), (0.0066f + heavy * 0.002f) * head.Size),
            new(head.At(0.052f * x, 0.1165f, 0.0535f + heavy * 0.0015f), 0.0068f * head.Size)
        );
        sculpture.Ball(fine.Cutting with { Blend = 0.014f, Detail = 3 }, head.At(0.027f * x, 0.1025f, 0.0878f), head.Radii(0.021f, 0.0135f, 0.0195f));
    }

    // Lower levels of detail have a lid of their own, or the dark line of the lashes would be lost.
    private void UpperLid(int x, int columns, bool isCoarse)
    {
        var (parts, size) = (sculpture.Parts, head.Size);
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, tilt * x);
        // Simplified skin must not come through.
        var above = (isCoarse ? 0.0024f : 0.0009f) * size;
        var (lash, thick) = ((head.Female ? 0.0056f : 0.0028f) * size, (head.Female ? 0.0028f : 0.0019f) * (isCoarse ? 1.15f : 1) * size);
        // From under the skin down to the lashes, and back to the ball.
        var rows = new Vector3[columns][];
        for (var i = 0; i < columns; i++)
        {
            var u = i * 2f / (columns - 1) - 1;
            var edge = (upper + (isCoarse ? 0.0012f * size : 0)) * Arch(u);
            var across = u * halfWidth * 1.02f;
            // Beside the nose it runs out under the skin, and has no lashes.
            var thin = float.Lerp(0.2f, 1, Math.Clamp((u + 1) / 0.4f, 0, 1));
            var line = thick * Math.Clamp((u + 0.6f) / 0.8f, 0.04f, 1);
            rows[i] =
            [
                On(across, edge + 0.021f * size, 0.001f * size * thin),
                Fold(edge + 0.012f * size, (0.0014f * size + above * 0.8f) * thin),
                Fold(edge + fold * 1.4f, (0.0031f * size + above) * thin),
                Fold(edge + float.Lerp(line, fold * 1.4f, 0.4f), (0.0027f * size + above) * thin),
                On(across, edge + line, (0.0018f * size + above) * thin),
                On(across, edge, (0.0017f * size + above) * thin),
                On(across * 1.03f, edge - lash * 0.4f, 0.0015f * size + lash * (0.8f + u * 0.45f)),
            ];

            // Flatter than the ball beside the nose, or a gap would outline the shut eye.
            Vector3 Fold(float up, float above) => On(across * (u < 0 ? 1 + u * 0.05f : 1), up, above) with { X = across * x };
        }
        var skin = new Surface(recipe.Skin.Times(isCoarse ? new(0.78f, 0.7f, 0.67f) : new(0.95f, 0.89f, 0.88f)), 0.5f, 0, 0, Grain.Skin);
        var crease = skin with { Albedo = recipe.Skin.Times(new(0.86f, 0.8f, 0.78f)) };
        var lashes = new Surface(Colour.Hex(0x1A120E).Mix(recipe.Skin, head.Female ? 0 : 0.12f), 1);
        (parts.Skinning, parts.Crease, parts.Level) = (SkinningMode.Lid, 0.2f, isCoarse ? HardSurfaceBuilder.Coarse : 0);
        parts.Transform = Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(Centre(x));
        // Beside the nose there are no lashes, which would end in a hook.
        parts.Sheet(
            [.. rows.Select(static row => row[..6])],
            default,
            (column, row) =>
                row == 2 && !isCoarse ? crease
                : row < 4 || column < columns / 4 ? skin
                : lashes
        );
        if (!isCoarse)
        {
            (parts.Surface, parts.Level) = (lashes, HardSurfaceBuilder.Hair);
            parts.Sheet([.. rows.Skip(columns / 4).Select(static row => row[5..])], new(0, -0.05f, 0.016f));
        }
        (parts.Skinning, parts.Level) = (SkinningMode.Rigid, -1);
        (parts.Transform, parts.Crease) = (Matrix4x4.Identity, 0.72f);

        Vector3 On(float across, float up, float above) => OnBall(x, across, up, above);
    }

    // The upper lid is highest beside the iris, towards the nose.
    private static float Arch(float u) => 1 - MathF.Pow(MathF.Abs(u + 0.12f) / (u < -0.12f ? 0.88f : 1.12f), 2.2f);

    // Light from above leaves the iris at its lower side.
    private void Shine(int x, Surface iris)
    {
        const int Columns = 11;
        ReadOnlySpan<(float Radius, float Cover)> rows = [(0.42f, 0), (0.6f, 0.55f), (0.76f, 0.5f), (0.92f, 0)];
        var points = new StrandPoint[Columns * rows.Length];
        for (var i = 0; i < points.Length; i++)
        {
            var (t, row) = (i / rows.Length / (Columns - 1f), rows[i % rows.Length]);
            var (sin, cos) = MathF.SinCos(MathF.PI * (1.05f + 0.9f * t));
            var (across, up) = (cos * row.Radius * this.iris, sin * row.Radius * this.iris);
            var on = Vector3.Normalize(new(across, up, MathF.Sqrt(radius * radius - across * across - up * up))) * (radius * 1.009f);
            points[i] = new(
                Centre(x) + on,
                Vector3.UnitZ,
                new(iris.Albedo * (1.2f * Brightening(iris)), 0.4f, 0, 0.1f, Grain.Skin),
                1,
                new(0.5f, 0.5f),
                row.Cover * MathF.Sin(MathF.PI * t)
            );
        }
        sculpture.Strands.Add(0, points, rows.Length, SkinningMode.Rigid, joint: x > 0 ? FaceJoints.RightEye : FaceJoints.LeftEye);
    }

    // The small pink bulge beside the nose.
    private void Corner(int x)
    {
        var (parts, r) = (sculpture.Parts, 0.0034f * head.Size);
        var at = Vector3.Transform(OnBall(x, -halfWidth * 0.98f, -0.0004f * head.Size, -r * 0.15f), Quaternion.CreateFromAxisAngle(Vector3.UnitZ, tilt * x));
        (parts.Joint, parts.Level, parts.Surface) = (Humanoid.Head, 0, new(recipe.Skin.Times(new(0.95f, 0.72f, 0.68f)), 0.35f, 0, 0, Grain.Skin));
        parts.Transform = Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(Centre(x) + at);
        parts.Lathe([(r, 0), (r * 0.7f, r * 0.7f), (0, r), (-r, 0)], 8);
        (parts.Transform, parts.Level) = (Matrix4x4.Identity, -1);
    }

    // The upper lid and its lashes shade the ball.
    private void Shadow(int x)
    {
        const int Columns = 9;
        ReadOnlySpan<(float Down, float Cover)> rows = [(0, 0.5f), (-0.0016f, 0.32f), (-0.0036f, 0.1f), (-0.006f, 0)];
        var points = new StrandPoint[Columns * rows.Length];
        var (turn, dark) = (Quaternion.CreateFromAxisAngle(Vector3.UnitZ, tilt * x), new Surface(Colour.Hex(0x2A1712), 0.6f, 0, 0, Grain.Skin));
        for (var i = 0; i < points.Length; i++)
        {
            var (u, row) = (i / rows.Length * 2f / (Columns - 1) - 1, rows[i % rows.Length]);
            var edge = upper * Arch(u);
            var on = Vector3.Transform(OnBall(x, u * halfWidth * 0.98f, edge + row.Down * head.Size, 0.0005f * head.Size), turn);
            points[i] = new(Centre(x) + on, Vector3.Normalize(on), dark, 0.8f, new(0.5f, 0.5f), row.Cover * (1 - u * u));
        }
        sculpture.Strands.Add(0, points, rows.Length, SkinningMode.Lid);
    }

    // Hides the ragged edge that simplified skin has below the eye.
    private void LowerLid(int x, int columns, bool isCoarse)
    {
        var (parts, size) = (sculpture.Parts, head.Size);
        var above = (isCoarse ? 0.0032f : 0.0022f) * size;
        var rows = new Vector3[columns][];
        for (var i = 0; i < columns; i++)
        {
            var u = i * 2f / (columns - 1) - 1;
            var edge = -lower * MathF.Sqrt(MathF.Max(0, 1 - u * u)) * 0.96f;
            var across = u * halfWidth * 1.02f;
            var thin = float.Lerp(0.3f, 1, Math.Clamp((u + 1) / 0.4f, 0, 1));
            rows[i] =
            [
                OnBall(x, across, edge, above * thin),
                OnBall(x, across, edge - 0.0011f * size, (above + 0.0006f * size) * thin),
                OnBall(x, across, edge - 0.006f * size, 0.0016f * size),
            ];
        }
        var skin = new Surface(recipe.Skin, 0.6f, 0, 0, Grain.Skin);
        var rim = skin with { Albedo = recipe.Skin.Times(isCoarse ? new(0.85f, 0.76f, 0.73f) : new(0.9f, 0.79f, 0.76f)) };
        (parts.Joint, parts.Crease, parts.Level) = (Humanoid.Head, 0.2f, isCoarse ? HardSurfaceBuilder.Coarse : 0);
        parts.Transform = Matrix4x4.CreateFromAxisAngle(Vector3.UnitZ, tilt * x) * Matrix4x4.CreateTranslation(Centre(x));
        parts.Sheet(rows, default, (_, row) => row == 0 ? rim : skin);
        (parts.Transform, parts.Crease, parts.Level) = (Matrix4x4.Identity, 0.72f, -1);
    }

    // A point on a ball around the eye, at a height along its surface from the middle.
    private Vector3 OnBall(int x, float across, float up, float above)
    {
        var r = radius + above;
        across = Math.Clamp(across, -r * 0.995f, r * 0.995f);
        var ring = MathF.Sqrt(r * r - across * across);
        var (sin, cos) = MathF.SinCos(up / r);
        return new(across * x, ring * sin, ring * cos);
    }

    // Pale eyes would glow.
    private static float Brightening(Surface iris) => Math.Clamp(2.1f - 2.2f * iris.Albedo.G, 1.1f, 1.6f);

    private void Ball(int x)
    {
        const int Bands = 6;
        var (parts, eye) = (sculpture.Parts, Centre(x));
        parts.Joint =
            recipe.Decay != null ? Humanoid.Head
            : x > 0 ? FaceJoints.RightEye
            : FaceJoints.LeftEye;
        parts.Transform = Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateRotationY(-0.05f * x) * Matrix4x4.CreateTranslation(eye);
        var white = new Surface(Dye.EyeWhite, 0.4f, 0, 0.1f);
        var corner = white with { Albedo = Dye.EyeCorner };
        var coloured = new Surface((recipe.Eyes ?? head.Face.Eyes).Mix(Colour.Hex(0x2E2A26), recipe.Eyes == null ? 0.27f : 0.42f), 0.3f, 0, 0.1f);
        var pupil = new Surface(Dye.Pupil, 0.3f);
        // Zombie eyes glow.
        if (recipe.Decay is { } decay)
        {
            white = corner = new(Colour.Hex(0x8A8468), 0.3f);
            coloured = new(decay.Eyes, 0.3f, 0, 1.1f);
            pupil = new(decay.Eyes.Mix(Colour.White, 0.4f), 0.3f, 0, 1.8f);
        }
        var (i, p) = (iris, iris * 0.4f);
        parts.Level = 0;
        parts.Lathe(
            [
                (radius * 1.02f, 0),
                (radius * 1.01f, p),
                .. Enumerable.Range(1, Bands).Select(band => float.Lerp(p, i, (float)band / Bands)).Select(r => (Height(r), r)),
                (Height(radius * 0.66f), radius * 0.66f),
                (Height(radius * 0.75f), radius * 0.75f),
                (Height(radius * 0.84f), radius * 0.84f),
                (0, radius),
                (-radius, 0),
            ],
            24,
            1,
            ring =>
                ring switch
                {
                    0 => pupil,
                    <= Bands => Band((ring - 0.5f) / Bands),
                    Bands + 1 => white,
                    Bands + 2 => white with { Albedo = white.Albedo.Mix(corner.Albedo, 0.35f) },
                    Bands + 3 => white with { Albedo = white.Albedo.Mix(corner.Albedo, 0.7f) },
                    _ => corner,
                }
        );
        // Simplified by the mesher, it would lose its pupil.
        parts.Level = HardSurfaceBuilder.Coarse;
        parts.Lathe(
            [
                (radius * 1.05f, 0),
                (radius * 1.045f, p * 1.2f),
                (Height(i) + radius * 0.03f, i),
                (Height(radius * 0.7f), radius * 0.7f),
                (0, radius),
                (-radius, 0),
            ],
            8,
            1,
            ring =>
                ring switch
                {
                    0 => pupil,
                    1 => coloured,
                    _ => white,
                }
        );
        parts.Level = -1;
        // A glint where a lamp above would be mirrored brings the eye to life.
        if (sculpture.IsCloseUp)
        {
            (parts.Surface, parts.Level, parts.Joint) = (new(Dye.Glint, 0.2f, 0, 0.3f), 0, Humanoid.Head);
            parts.Transform = Matrix4x4.CreateTranslation(eye);
            foreach (var (across, up, wide) in (ReadOnlySpan<(float, float, float)>)[(0.14f, 0.16f, 0.1f), (-0.15f, -0.2f, 0.042f)])
            {
                Vector3 On(float turn, float far) => Vector3.Normalize(new(across + far * MathF.Cos(turn), up + far * MathF.Sin(turn), 1)) * (radius * 1.024f);
                parts.Sheet([.. Enumerable.Range(0, 8).Select(i => new[] { On(i * MathF.Tau / 8, 0.001f), On(i * MathF.Tau / 8, wide) })], default, null, true);
            }
            Shine(x, coloured);
        }
        (parts.Transform, parts.Level) = (Matrix4x4.Identity, -1);

        float Height(float r) => MathF.Sqrt(radius * radius - r * r);

        // The iris is bright around the pupil and dark at its rim.
        Surface Band(float t) => coloured with { Albedo = coloured.Albedo * (float.Lerp(Brightening(coloured), 1, t) - 0.65f * MathF.Pow(t, 6)) };
    }
}
