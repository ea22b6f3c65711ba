namespace GreyBastion.Art;

/// <summary>Gives soft garments a cut of their own: they hang from chest, shoulders and knees instead of following the skin.</summary>
internal sealed partial class ClothingBuilder
{
    /// <summary>Garments with folds at least this deep hang loose; the others are skin-tight.</summary>
    private const float LooseFolds = 0.004f;

    private void LoosenTop(Brush cloth, float thickness, float sleeves, float bottom)
    {
        var shape = recipe.Shape;
        var chest = scale * (Female ? 0.85f : 1.03f) * (1 + shape.By(BodyShape.UpperWeight, 0.15f) + shape.By(BodyShape.UpperMuscle, 0.075f));
        var waist = scale * (Female ? 0.9f : 1.02f) * (1 + shape.By(BodyShape.Waist, 0.1f) + shape.By(BodyShape.UpperWeight, 0.15f));
        var bust = Female ? (0.012f + shape.By(BodyShape.BreastSize, 0.008f)) * scale : 0;
        // It hangs from the chest, narrows a little and rests on the hips.
        var hips = scale * (Female ? 1.02f : 0.94f) * (1 + shape.By(BodyShape.LowerWeight, 0.13f));
        Sculpture.Sweep(
            cloth,
            Vector3.UnitX,
            new(new(0, Waist + 0.012f * scale, -0.004f * scale), 0.153f * hips + thickness, 0.109f * hips + thickness, Humanoid.Hips),
            new(new(0, Waist + 0.085f * scale, 0), 0.146f * waist + thickness, 0.108f * waist + thickness, Humanoid.LowerBack),
            new(
                From(Humanoid.Spine1, 0, 0.025f, 0.008f) + new Vector3(0, 0, bust),
                0.148f * chest + thickness,
                0.114f * chest + thickness + bust,
                Humanoid.Spine1
            )
        );
        if (Sculpture.IsCloseUp)
            FoldTop(cloth);
        Sculpture.Box(cloth with { Mode = StrokeMode.Cut, Blend = 0.003f }, new(0, bottom - 0.1f * scale, 0), new Vector3(0.56f, 0.2f, 0.8f) * scale, 0.003f);

        if (sleeves < 0.5f)
            return;
        var arm = scale * (Female ? 0.82f : 1.02f) * BodySculptor.ArmWidth(shape);
        foreach (var side in Sides)
        {
            var joint = On(side, Humanoid.RightArm);
            var sleeve = cloth.On(joint) with { Blend = 0.008f };
            // Cloth spans the armpit, where skin has a crease.
            Sculpture.Cone(
                cloth.On(Humanoid.Spine1) with
                {
                    Blend = 0.03f,
                },
                Arm(side, 0.12f),
                From(Humanoid.Spine1, 0.115f * side, 0.02f, 0) with
                {
                    X = 0.1f * chest * side,
                },
                0.04f * arm + thickness,
                0.055f * chest
            );
            var end = Arm(side, MathF.Min(sleeves, 1.6f));
            if (sleeves > 1)
                Sculpture.Sweep(
                    sleeve,
                    Vector3.UnitZ,
                    new(Arm(side, 0.25f), 0.046f * arm + thickness, 0.044f * arm + thickness, joint),
                    new(Arm(side, 1), 0.047f * arm + thickness, 0.045f * arm + thickness, joint),
                    new(end, 0.036f * arm + thickness, 0.035f * arm + thickness, joint + 1)
                );
            else
                Sculpture.Cone(sleeve, Arm(side, 0.2f), end, 0.046f * arm + thickness, 0.054f * arm + thickness);
            if (sleeves < 1.8f)
                Along(sleeve with { Mode = StrokeMode.Cut, Blend = 0.002f, Detail = 1 }, Arm(side, sleeves), Arm(side, sleeves + 0.4f), 0, 0.16f * ArmScale);
        }
    }

    // Where a shirt is pulled, from the armpits, and where it is pushed together, above the belt.
    private void FoldTop(Brush cloth)
    {
        var (chest, belt) = (rest[Humanoid.Spine1].Y / scale, Waist / scale);
        var folds = new List<Vector3[]>();
        foreach (var side in Sides)
        {
            // Both sides alike would look printed.
            var uneven = side > 0 ? 0 : 0.014f;
            Add(false, (0.122f, chest + 0.045f), (0.088f, chest - 0.01f - uneven), (0.045f, chest - 0.085f - uneven));
            Add(false, (0.128f, chest - 0.02f + uneven), (0.105f, chest - 0.07f), (0.078f, chest - 0.125f - uneven));
            Add(false, (0.122f, belt + 0.085f + uneven), (0.085f, belt + 0.058f + uneven), (0.035f, belt + 0.05f + uneven));
            Add(false, (0.128f, belt + 0.045f), (0.1f, belt + 0.03f), (0.06f, belt + 0.026f + uneven));
            Add(true, (0.12f, chest + 0.02f), (0.085f, chest - 0.05f), (0.04f, chest - 0.1f - uneven));
            Add(true, (0.115f, belt + 0.09f), (0.07f, belt + 0.066f + uneven), (0.01f, belt + 0.06f));
            Add(true, (0.12f, belt + 0.045f + uneven), (0.08f, belt + 0.032f), (0.03f, belt + 0.03f + uneven));

            void Add(bool behind, params ReadOnlySpan<(float X, float Y)> line)
            {
                var fold = new Vector3[line.Length];
                var width = side * scale * (Female ? 0.88f : 1);
                // A ray beside a slim body hits nothing.
                var facing = behind ? -1 : 1;
                while (MathF.Min(Touch(line[0].X, line[0].Y).Z * facing, Touch(line[0].X, line[^1].Y).Z * facing) < 0.01f * scale)
                    width *= 0.9f;
                for (var i = 0; i < fold.Length; i++)
                    fold[i] = Touch(line[i].X, line[i].Y) - new Vector3(0, 0, 0.0065f * facing * scale);
                folds.Add(fold);

                Vector3 Touch(float x, float y) => Front(y * scale, x * width, behind);
            }
        }
        foreach (var fold in folds)
            Sculpture.Sweep(
                cloth with
                {
                    Blend = 0.016f,
                    Detail = 1,
                },
                Vector3.UnitY,
                new(fold[0], 0.004f * scale),
                new(fold[1], 0.0105f * scale),
                new(fold[2], 0.004f * scale)
            );
    }

    private void LoosenTrousers(Brush cloth, float thickness, float bottom)
    {
        var (thigh, shin) = (
            scale * (1 + recipe.Shape.By(BodyShape.LowerWeight, 0.15f) + recipe.Shape.By(BodyShape.LowerMuscle, 0.1f)),
            scale * (Female ? 0.92f : 1) * BodySculptor.ShinWidth(recipe.Shape)
        );
        foreach (var side in Sides)
        {
            var hip = On(side, Humanoid.RightUpLeg);
            var (knee, down) = (Leg(side, 1), Leg(side, 2) - Leg(side, 1));
            var end = knee + down * ((bottom + 0.055f * scale - knee.Y) / down.Y) - new Vector3(0, 0, 0.008f * scale);
            Sculpture.Sweep(
                cloth,
                Vector3.UnitX,
                new(Leg(side, 0.45f), 0.062f * thigh + thickness, 0.076f * thigh + thickness, hip),
                new(knee, 0.057f * shin + thickness, 0.064f * shin + thickness, hip),
                new(end, 0.05f * shin + thickness, 0.056f * shin + thickness, hip + 1)
            );
        }
        if (Sculpture.IsCloseUp)
            FoldTrousers(cloth, bottom / scale);
    }

    // Trousers crease where the thigh meets the trunk and behind the knee, and pile up on the boots.
    private void FoldTrousers(Brush cloth, float end)
    {
        var (hip, knee) = (rest[Humanoid.RightUpLeg].Y / scale, rest[Humanoid.RightLeg].Y / scale);
        var (thigh, shin) = (rest[Humanoid.RightUpLeg].X / scale, rest[Humanoid.RightLeg].X / scale);
        var folds = new List<(Vector3[] Line, int Joint)>();
        foreach (var side in Sides)
        {
            var uneven = side > 0 ? 0 : 0.011f;
            Add(0, false, (0.022f, hip - 0.075f), (thigh - 0.02f, hip - 0.045f - uneven), (thigh + 0.035f, hip - 0.005f));
            Add(0, false, (0.03f, hip - 0.105f - uneven), (thigh - 0.005f, hip - 0.1f), (thigh + 0.045f, hip - 0.07f + uneven));
            Add(0, true, (0.03f, hip - 0.13f), (thigh, hip - 0.15f - uneven), (thigh + 0.045f, hip - 0.13f));
            Add(1, true, (shin - 0.04f, knee + 0.03f), (shin, knee + 0.012f + uneven), (shin + 0.04f, knee + 0.028f));
            Add(1, true, (shin - 0.04f, knee - 0.012f), (shin, knee - 0.024f), (shin + 0.04f, knee - uneven));
            Add(1, false, (shin - 0.035f, knee - 0.1f), (shin, knee - 0.092f - uneven), (shin + 0.04f, knee - 0.075f));
            for (var i = 0; i < 3; i++)
                Add(
                    1,
                    i == 1,
                    (shin - 0.038f, end + 0.035f + i * 0.026f + uneven),
                    (shin, end + 0.024f + i * 0.03f),
                    (shin + 0.038f, end + 0.04f + i * 0.025f - uneven)
                );

            void Add(int part, bool behind, params ReadOnlySpan<(float X, float Y)> line)
            {
                var fold = new Vector3[line.Length];
                for (var i = 0; i < fold.Length; i++)
                    fold[i] = Front(line[i].Y * scale, line[i].X * side * scale, behind) - new Vector3(0, 0, behind ? -0.006f : 0.006f) * scale;
                folds.Add((fold, On(side, Humanoid.RightUpLeg) + part));
            }
        }
        foreach (var (line, joint) in folds)
            Sculpture.Sweep(
                cloth.On(joint) with
                {
                    Blend = 0.02f,
                    Detail = 1,
                },
                Vector3.UnitY,
                new(line[0], 0.003f * scale),
                new(line[1], 0.0115f * scale),
                new(line[2], 0.003f * scale)
            );
    }
}
