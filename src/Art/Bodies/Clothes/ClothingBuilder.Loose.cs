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
        var (high, low) = (From(Humanoid.Spine1, 0, 0.025f, 0.008f) + new Vector3(0, 0, bust), new Vector3(0, Waist + 0.045f * scale, -0.002f * scale));
        Sculpture.Sweep(
            cloth,
            Vector3.UnitX,
            new(low, 0.143f * waist + thickness, 0.104f * waist + thickness, Humanoid.LowerBack),
            new(high, 0.148f * chest + thickness, 0.114f * chest + thickness + bust, Humanoid.Spine1)
        );
        Sculpture.Box(cloth with { Mode = StrokeMode.Cut, Blend = 0.003f }, new(0, bottom - 0.1f * scale, 0), new Vector3(0.56f, 0.2f, 0.8f) * scale, 0.003f);

        if (sleeves < 0.5f)
            return;
        var arm = scale * (Female ? 0.82f : 1.02f) * BodySculptor.ArmWidth(shape);
        foreach (var side in Sides)
        {
            var joint = On(side, Humanoid.RightArm);
            var sleeve = cloth.On(joint) with { Blend = 0.008f };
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
    }
}
