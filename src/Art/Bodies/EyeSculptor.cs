/*
 * Shapes each eye in two steps: Socket models the skin with brushes and cuts the gap between the
 * lids, then Ball turns the eyeball on a lathe. For close-ups, Ball adds glints and the thin
 * strand shells of White and Shine just above the ball. A recipe with Decay gets a hollow and a
 * glowing ball, but no White. Ball works through the shared state of sculpture.Parts, so Transform
 * and Level are set before each shape and put back at the end.
 */
namespace GreyBastion.Art;

/// <summary>Sculpts the sockets and balls of the eyes.</summary>
internal sealed class EyeSculptor(Sculpture sculpture, HeadFrame head, EyeShape eye, Brush fine)
{
    private readonly BodyRecipe recipe = head.Recipe;

    public void Sculpt()
    {
        foreach (var side in HeadFrame.Sides)
        {
            Socket(side);
            Ball(side);
        }
    }

    private void Socket(int x)
    {
        // Has to come before the skin ball, or its cut would take away skin that belongs over the
        // eye.
        if (recipe.Decay != null)
            Hollow(x);

        // Skin over the ball, with an opening between the lashes.
        var centre = eye.Centre(x);
        sculpture.Ball(fine with { Blend = 0.008f }, centre, eye.Radius + 0.0021f * head.Size);
        // Decay opens the eye up to the fold. With an upper lid at 0.0068, a fold of 0.0034 and a
        // lower lid at 0.007, the gap runs from -0.007 to 0.0102, so its middle is at 0.0016 and
        // its half height 0.0086.
        var (top, bottom) = (eye.Upper + (recipe.Decay != null ? eye.Fold : 0), -eye.Lower);
        // Centred 0.9 radii ahead and 0.95 deep, the cut goes right through the skin in front but
        // barely passes the middle of the ball.
        var opening = centre + Vector3.Transform(new Vector3(0, (top + bottom) / 2, eye.Radius * 0.9f), eye.Turn(x));
        var size = new Vector3(eye.HalfWidth * 0.96f, (top - bottom) / 2, eye.Radius * 0.95f);
        sculpture.Ball(fine.Cutting with { Blend = 0.0036f }, opening, size, eye.Turn(x));
    }

    // A zombie's heavy brow over a sunken eye.
    private void Hollow(int x)
    {
        // For a face with Brow 0, a man's 0.7 thickens the middle of the brow from 0.0066 to
        // 0.008, before scaling by head size.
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

    // Light from above leaves the iris at its lower side.
    private void Shine(int x, Surface iris)
    {
        const int Columns = 11;
        var radius = eye.Radius;
        // Distances from the middle as shares of the iris radius. Cover is 0 in the first and last
        // row, so the crescent has no hard edge.
        ReadOnlySpan<(float Radius, float Cover)> rows = [(0.42f, 0), (0.6f, 0.55f), (0.76f, 0.5f), (0.92f, 0)];
        var points = new StrandPoint[Columns * rows.Length];
        for (var i = 0; i < points.Length; i++)
        {
            // Points run row by row within a column, hence the division for the column and the
            // remainder for the row. The angle goes from 189 to 351 degrees, which is the lower
            // half of the iris.
            var (t, row) = (i / rows.Length / (Columns - 1f), rows[i % rows.Length]);
            var (sin, cos) = MathF.SinCos(MathF.PI * (1.05f + 0.9f * t));
            var (across, up) = (cos * row.Radius * eye.Iris, sin * row.Radius * eye.Iris);
            // The root lifts the flat point onto the ball, and 1.009 keeps it clear of the
            // surface.
            var on = Vector3.Normalize(new(across, up, MathF.Sqrt(radius * radius - across * across - up * up))) * (radius * 1.009f);
            // The sine fades the crescent out at both ends. Brightening lies between 1.1 and 1.6,
            // so the colour is raised 1.32 to 1.92 times, least for pale irises.
            points[i] = new(
                eye.Centre(x) + on,
                Vector3.UnitZ,
                new(iris.Albedo * (1.2f * Brightening(iris)), 0.4f, 0, 0.1f, Grain.Skin),
                1,
                new(0.5f, 0.5f),
                row.Cover * MathF.Sin(MathF.PI * t)
            );
        }
        sculpture.Strands.Add(0, points, rows.Length, SkinningMode.Rigid, joint: x > 0 ? FaceJoints.RightEye : FaceJoints.LeftEye);
    }

    // A ball's white would be dark beside the nose, where it turns away from the light; a real one lets light through.
    private void White(int x, Surface white)
    {
        const int Columns = 24;
        // Angles away from the line of sight. The first lies just outside the iris, about 0.43 for
        // an iris of 0.0084 on a ball of 0.0208, and the last is a little past the ball's widest
        // ring.
        ReadOnlySpan<float> rows = [1.03f * MathF.Asin(eye.Iris / eye.Radius), 0.65f, 0.95f, 1.3f, 1.65f];
        // One column more than Columns, because the last repeats the first to close the ring.
        var points = new StrandPoint[(Columns + 1) * rows.Length];
        for (var i = 0; i < points.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i / rows.Length) / Columns);
            var (far, ahead) = MathF.SinCos(rows[i % rows.Length]);
            var on = Vector3.Transform(new Vector3(cos * far, sin * far, ahead), Matrix4x4.CreateRotationY(Aside(x)));
            // Reddens towards the sides: the row at 0.65 gets 0, the one at 0.95 about 0.19, and
            // the two outermost the limit of 0.6.
            var blood = Math.Clamp(1 - ahead * 1.4f, 0, 0.6f);
            // Adding 1.6 to Z bends the normals forwards, so that the sides are lit nearly like
            // the front.
            points[i] = new(
                eye.Centre(x) + on * (eye.Radius * 1.005f),
                Vector3.Normalize(on with { Z = on.Z + 1.6f }),
                white with
                {
                    Albedo = white.Albedo.Mix(Dye.EyeCorner, blood),
                    Grain = Grain.Skin,
                },
                0.9f,
                new(0.5f, 0.5f),
                1
            );
        }
        sculpture.Strands.Add(0, points, rows.Length, SkinningMode.Rigid, joint: x > 0 ? FaceJoints.RightEye : FaceJoints.LeftEye);
    }

    // Eyes look a little apart at rest.
    private static float Aside(int x) => -0.05f * x;

    // Pale eyes would glow.
    private static float Brightening(Surface iris) => Math.Clamp(2.1f - 2.2f * iris.Albedo.G, 1.1f, 1.6f);

    private void Ball(int x)
    {
        const int Bands = 6;
        var (parts, centre, radius) = (sculpture.Parts, eye.Centre(x), eye.Radius);
        // Only living eyes hang on joints of their own; a zombie's stay fixed to the head.
        parts.Joint =
            recipe.Decay != null ? Humanoid.Head
            : x > 0 ? FaceJoints.RightEye
            : FaceJoints.LeftEye;
        // The quarter turn points the lathe's axis out of the face. Moving to the centre must come
        // last, or the turns would swing the ball around the origin.
        parts.Transform = Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateRotationY(Aside(x)) * Matrix4x4.CreateTranslation(centre);
        var white = new Surface(Dye.EyeWhite, 0.4f, 0, 0.1f);
        var corner = white with { Albedo = Dye.EyeCorner };
        var coloured = new Surface((recipe.Eyes ?? head.Face.Eyes).Mix(Colour.Hex(0x2E2A26), 0.42f), 0.3f, 0, 0.1f);
        var pupil = new Surface(Dye.Pupil, 0.3f);
        // Zombie eyes glow.
        if (recipe.Decay is { } decay)
        {
            // With white and corner alike, the rings that mix them below show no gradient.
            white = corner = new(Colour.Hex(0x8A8468), 0.3f);
            coloured = new(decay.Eyes, 0.3f, 0, 1.1f);
            pupil = new(decay.Eyes.Mix(Colour.White, 0.4f), 0.3f, 0, 1.8f);
        }
        var (i, p) = (eye.Iris, eye.Iris * 0.4f);
        parts.Level = 0;
        // Ring numbers count the gaps between profile points: 0 is the pupil, 1 to 6 the iris
        // bands, 7 to 9 the white as it shifts to the corner colour. A change to Bands or the
        // points must keep both lists in step. Band takes the middle of its ring, so ring 1 gives
        // 0.083 and ring 6 gives 0.917.
        if (sculpture.MinStrokeSize == 0)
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
        // Built whatever the stroke size, with one ring for the whole iris and a pupil widened by
        // a fifth.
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
            // Without the turn aside and on the head's joint, glints stay put while the eye moves.
            // Their offsets are not mirrored by side, so both eyes reflect the same lamp.
            parts.Transform = Matrix4x4.CreateTranslation(centre);
            foreach (var (across, up, wide) in (ReadOnlySpan<(float, float, float)>)[(0.12f, 0.115f, 0.088f), (-0.14f, -0.18f, 0.04f)])
            {
                // At 1.036 radii, a glint clears the pupil's tip at 1.02.
                Vector3 On(float turn, float far) => Vector3.Normalize(new(across + far * MathF.Cos(turn), up + far * MathF.Sin(turn), 1)) * (radius * 1.036f);
                parts.Sheet([.. Enumerable.Range(0, 8).Select(i => new[] { On(i * MathF.Tau / 8, 0.001f), On(i * MathF.Tau / 8, wide) })], default, null, true);
            }
            if (recipe.Decay == null)
                White(x, white);
            Shine(x, coloured);
        }
        (parts.Transform, parts.Level) = (Matrix4x4.Identity, -1);

        // Height of the ball's surface at a distance r from its axis, which must not exceed the
        // radius or the root is not a number. At 0.66 radii it gives 0.75 radii.
        float Height(float r) => MathF.Sqrt(radius * radius - r * r);

        // The iris is bright around the pupil and dark at its rim.
        Surface Band(float t) => coloured with { Albedo = coloured.Albedo * (float.Lerp(Brightening(coloured), 1, t) - 0.65f * MathF.Pow(t, 6)) };
    }
}
