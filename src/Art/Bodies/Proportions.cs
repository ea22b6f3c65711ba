namespace GreyBastion.Art;

/// <summary>Builds the skeleton of a body from its shape values.</summary>
internal static class Proportions
{
    /// <summary>The body's scale; 1 is an average man.</summary>
    public static float Scale(BodyRecipe recipe) => (recipe.Female ? 0.945f : 1) * (1 + recipe.Shape.By(BodyShape.Height, 0.1f)) * recipe.Size;

    /// <summary>The skeleton of a recipe.</summary>
    public static Skeleton Of(BodyRecipe recipe)
    {
        var shape = recipe.Shape;
        var scale = Scale(recipe);
        var legs = 1 + shape.By(BodyShape.LegsSize, 0.09f);
        var joints = Humanoid
            .Standard.Joints.Select((joint, place) => joint with { Offset = (joint.Offset * Stretch(place) + Shift(place)) * scale })
            .ToArray();
        var foot = joints[Humanoid.RightUpLeg].Offset.Y + joints[Humanoid.RightLeg].Offset.Y + joints[Humanoid.RightFoot].Offset.Y;
        joints[Humanoid.Hips] = joints[Humanoid.Hips] with { Offset = new(0, 0.08f * scale - foot, 0) };
        if (recipe.Decay is { } decay)
            foreach (var (joint, by) in (ReadOnlySpan<(int, Vector3)>)[(Humanoid.Neck, new(0, -0.035f, 0.03f)), (Humanoid.Head, new(0, -0.03f, 0.055f))])
                joints[joint] = joints[joint] with { Offset = joints[joint].Offset + by * decay.Hunch * scale };
        return new(joints)
        {
            Eye = recipe.Decay == null ? HeadFrame.Eye(recipe) : default,
            EyeOpening = EyeShape.Opening(recipe),
            Lids = recipe.Lids,
        };

        Vector3 Stretch(int joint) =>
            joint switch
            {
                Humanoid.Spine or Humanoid.Spine1 => new(1, 0.94f, 1),
                Humanoid.Neck => new(1, 0.965f, 1),
                Humanoid.Head => new(1, (recipe.Female ? 0.69f : 0.79f) * recipe.Neck, 1),
                Humanoid.RightShoulder or Humanoid.LeftShoulder => new(1, recipe.Female ? 0.97f : 1, 1),
                Humanoid.RightForeArm or Humanoid.LeftForeArm => new(1 + shape.By(BodyShape.ArmLength, 0.14f)),
                Humanoid.RightHand or Humanoid.LeftHand => new(1 + shape.By(BodyShape.ForearmLength, 0.14f)),
                Humanoid.RightFingers or Humanoid.LeftFingers or Humanoid.RightThumb or Humanoid.LeftThumb => new(
                    (recipe.Female ? 1.01f : 1.09f) * (1 + shape.By(BodyShape.HandsSize, 0.2f))
                ),
                Humanoid.RightArm or Humanoid.LeftArm => new(
                    (recipe.Female ? 0.87f : 0.97f) * (1 + shape.By(BodyShape.UpperWeight, 0.05f) + shape.By(BodyShape.UpperMuscle, 0.06f)),
                    1,
                    1
                ),
                Humanoid.RightUpLeg or Humanoid.LeftUpLeg => new((recipe.Female ? 1.03f : 1) * LegSpacing(shape), 1, 1),
                // Long shins below short thighs; the hips stay where they are.
                Humanoid.RightLeg or Humanoid.LeftLeg => new(1, 0.965f * legs, 1),
                Humanoid.RightFoot or Humanoid.LeftFoot => new(1, 1.037f * legs, 1),
                Humanoid.RightToe or Humanoid.LeftToe => new(1, 1, 1 + shape.By(BodyShape.FeetSize, 0.2f)),
                _ => Vector3.One,
            };

        // The living have square shoulders, and carry the head a little ahead of them.
        Vector3 Shift(int joint) =>
            joint switch
            {
                Humanoid.RightArm or Humanoid.LeftArm => new(0, recipe.Decay == null ? 0.009f : -0.02f, 0),
                Humanoid.Head => new(0, 0.004f, 0.01f),
                _ => Vector3.Zero,
            };
    }

    // Legs that touch would merge into one mesh, so thick legs are set farther apart.
    private static float LegSpacing(ShapeValues shape)
    {
        var apart = shape.By(BodyShape.LegSeparation, 0.25f);
        var thick = MathF.Max(0, shape.By(BodyShape.LowerWeight, 0.15f) + shape.By(BodyShape.LowerMuscle, 0.11f));
        return 1 + MathF.Max(apart, apart * 0.3f + thick);
    }

    /// <summary>A shape value as an offset: 0 in the middle, up to the given amount at the ends.</summary>
    public static float By(this ShapeValues shape, BodyShape value, float amount) => (shape[value] - 0.5f) * 2 * amount;
}
