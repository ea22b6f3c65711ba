/*
 * Builds the body below the head from balls, cones and sweeps that blend into one sculpture. The
 * constructor turns the recipe into a scale and a few weight and muscle factors, which the other
 * methods only read. Sculpt then does the torso with the neck, followed by arm, hand, leg and,
 * where no footwear covers it, foot for each side. Strokes are placed relative to the skeleton's
 * joints at rest and carry the joint that they follow. Order matters where a step reads or paints
 * what is already there: the abdominal muscles are found by casting rays at the torso, and the
 * finger tints come after the fingers.
 */
namespace GreyBastion.Art;

/// <summary>Sculpts a body from the neck down, into the current layer.</summary>
internal sealed class BodySculptor
{
    private readonly Sculpture sculpture;
    /// <summary>
    /// Joint positions at rest, indexed by the Humanoid numbers. They fix where the limbs are and
    /// how long; the recipe's factors mostly set how thick they are.
    /// </summary>
    private readonly Vector3[] rest;
    private readonly ShapeValues shape;
    private readonly bool female;
    /// <summary>
    /// The four factors are the plain slider values, taken with amount 1, so that each part can add
    /// its own share, such as weight * 0.15 for the girth. The upper pair shapes trunk and arms,
    /// the lower pair hips and legs.
    /// </summary>
    private readonly float scale,
        weight,
        muscle,
        lowWeight,
        lowMuscle;
    /// <summary>
    /// The base brush that other strokes are derived from. On and with give a changed copy, so a
    /// stroke can set its own joint, blend or detail without affecting the next.
    /// </summary>
    private readonly Brush skin;
    private readonly BodyRecipe recipe;

    public BodySculptor(Sculpture sculpture, Skeleton skeleton, BodyRecipe recipe)
    {
        this.sculpture = sculpture;
        this.recipe = recipe;
        rest = skeleton.Rest;
        shape = recipe.Shape;
        female = recipe.Female;
        scale = Proportions.Scale(recipe);
        (weight, muscle) = (shape.By(BodyShape.UpperWeight, 1), shape.By(BodyShape.UpperMuscle, 1));
        (lowWeight, lowMuscle) = (shape.By(BodyShape.LowerWeight, 1), shape.By(BodyShape.LowerMuscle, 1));
        skin = new(Skin(recipe), Humanoid.Hips, 0.03f);
    }

    /// <summary>The skin material.</summary>
    public static Surface Skin(BodyRecipe recipe) => new(recipe.Skin, 0.6f, 0, 0, Grain.Skin);

    /// <summary>Neck thickness; 1 is an average man's.</summary>
    public static float NeckWidth(BodyRecipe recipe) =>
        (
            recipe.Decay != null ? 0.86f
            : recipe.Female ? 0.73f
            : 0.97f
        )
        * (1 + recipe.Shape.By(BodyShape.NeckThickness, 0.2f) + recipe.Shape.By(BodyShape.UpperMuscle, 0.08f) + recipe.Shape.By(BodyShape.UpperWeight, 0.07f));

    /// <summary>Upper arm thickness; 1 is slender.</summary>
    public static float ArmWidth(ShapeValues shape) =>
        1.13f + shape.By(BodyShape.ArmWidth, 0.2f) + shape.By(BodyShape.UpperMuscle, 0.14f) + shape.By(BodyShape.UpperWeight, 0.09f);

    /// <summary>Knee and shin thickness; 1 is average.</summary>
    public static float ShinWidth(ShapeValues shape) => 1 + shape.By(BodyShape.LowerWeight, 0.1f) + shape.By(BodyShape.LowerMuscle, 0.13f);

    /// <summary>
    /// Side 1 is the right, at positive x, and -1 the left. Feet are left out when the wardrobe
    /// covers them, while the hands are sculpted under gloves as well.
    /// </summary>
    public void Sculpt()
    {
        Torso();
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            Arm(side);
            Hand(side);
            Leg(side);
            if (!Wardrobe.CoversFeet(recipe))
                Foot(side);
        }
    }

    /// <summary>
    /// Offsets grow with the body's scale but not with its weight or muscle. Strokes that must stay
    /// on a fatter surface multiply their offset by the chest or belly factor themselves.
    /// </summary>
    private Vector3 From(int joint, float x, float y, float z) => rest[joint] + new Vector3(x, y, z) * scale;

    private void Torso()
    {
        // Weight widens chest and waist alike, by 0.15, but muscle adds 0.075 to the chest and
        // only 0.02 to the waist. With both at 1, a man's chest grows by 22.5 percent and his
        // waist by 17, so muscle gives a tapered trunk.
        var girth = scale * (1 + weight * 0.15f + muscle * 0.075f);
        var waist = scale * (female ? 0.86f : 0.95f) * (1 + shape.By(BodyShape.Waist, 0.13f) + weight * 0.15f + muscle * 0.02f);
        var belly = shape.By(BodyShape.Belly, 1);
        var hips = scale * (female ? 1.02f : 0.93f) * (1 + lowWeight * 0.13f);
        var chest = girth * (female ? 0.85f : 1);

        // Seven sections from the crotch to the base of the neck, in rising order, each bound to
        // the nearest joint so the trunk can bend. The fourth uses the mean of waist and chest,
        // which avoids a step between the two factors.
        sculpture.Sweep(
            skin,
            Vector3.UnitX,
            new(From(Humanoid.Hips, 0, -0.075f, -0.005f), 0.118f * hips, 0.088f * hips, Humanoid.Hips),
            new(From(Humanoid.Hips, 0, -0.005f, -0.005f), 0.156f * hips, 0.108f * hips, Humanoid.Hips),
            new(From(Humanoid.LowerBack, 0, 0.05f, 0.002f), 0.137f * waist, 0.095f * waist, Humanoid.LowerBack),
            new(From(Humanoid.Spine, 0, 0.04f, 0.008f), 0.144f * (waist + chest) / 2, 0.105f * (waist + chest) / 2, Humanoid.Spine),
            new(From(Humanoid.Spine1, 0, 0.04f, 0.004f), (female ? 0.157f : 0.17f) * chest, 0.118f * chest, Humanoid.Spine1),
            new(From(Humanoid.Spine1, 0, 0.12f, -0.008f), 0.155f * chest, 0.1f * chest, Humanoid.Spine1),
            new(From(Humanoid.Spine1, 0, 0.185f, -0.018f), 0.09f * chest, 0.064f * chest, Humanoid.Spine1)
        );

        // Belly, and the chest's own shape.
        sculpture.Ball(
            skin.On(Humanoid.LowerBack) with
            {
                Blend = 0.06f,
            },
            // A man's clothes fall straight from his chest.
            From(Humanoid.LowerBack, 0, 0.03f, (female || IsBare ? 0.03f : 0.016f) + 0.018f * belly),
            new Vector3(0.1f, 0.1f, 0.062f) * waist * (1 + 0.32f * belly + 0.12f * weight)
        );
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            if (female)
            {
                // Uses the body's scale instead of the chest factor, so weight counts only 0.05
                // here; the ribcage below already grows with it.
                var size = scale * (1 + shape.By(BodyShape.BreastSize, 0.32f) + weight * 0.05f);
                sculpture.Ball(
                    skin.On(Humanoid.Spine1) with
                    {
                        Blend = 0.045f,
                    },
                    From(Humanoid.Spine1, 0.058f * side, 0.022f, 0.068f),
                    new Vector3(0.058f, 0.056f, 0.05f) * size
                );
            }
            else
            {
                // Under a top it blends so widely that only the chest's breadth remains.
                var size = chest * (1 + shape.By(BodyShape.BreastSize, 0.16f) + muscle * 0.05f);
                var pec = skin.On(Humanoid.Spine1) with { Blend = IsBare ? 0.012f : 0.04f };
                // Breadth and depth follow the chest factor, so the muscle stays on the surface of
                // a heavier chest. Its height follows only the scale, as weight doesn't move the
                // ribs up.
                sculpture.Ball(
                    pec,
                    rest[Humanoid.Spine1] + new Vector3(0.068f * side * chest, 0.064f * scale, (IsBare ? 0.1f : 0.089f) * chest),
                    new Vector3(0.073f, 0.05f, 0.036f) * size,
                    Quaternion.CreateFromYawPitchRoll(0.34f * side, -0.12f, 0.2f * side)
                );
                // Joins the chest muscle to the arm: it ends a tenth of the way from shoulder to
                // elbow, so the front of the armpit has no hollow between trunk and limb.
                sculpture.Cone(
                    pec,
                    rest[Humanoid.Spine1] + new Vector3(0.082f * side * chest, 0.085f * scale, 0.074f * chest),
                    Vector3.Lerp(rest[Arm(side, 0)], rest[Arm(side, 1)], 0.1f) + new Vector3(-0.03f * side, -0.012f, 0.022f) * scale,
                    0.04f * size,
                    0.026f * size
                );
            }
            // The collarbone, from beside the pit of the throat to just short of the shoulder
            // joint, 12 percent of the way back to the neck. The small blend keeps it visible as a
            // ridge.
            sculpture.Cone(
                skin.On(Humanoid.Spine1) with
                {
                    Blend = 0.014f,
                },
                From(Humanoid.Neck, 0.014f * side, -0.028f, 0.042f),
                Vector3.Lerp(rest[Arm(side, 0)], rest[Humanoid.Neck], 0.12f) + new Vector3(0, 0.022f, 0.03f) * scale,
                0.0095f * scale,
                0.0085f * scale
            );
            // The muscle from the pit of the throat to behind the ear. Its upper end moves inwards
            // with a narrow head but not outwards with a wide one: a width of 0.9 gives 0.037
            // instead of 0.0415, and 1.2 still gives 0.0415.
            sculpture.Cone(
                skin.On(Humanoid.Neck) with
                {
                    Blend = 0.016f,
                },
                From(Humanoid.Neck, 0.013f * side, -0.018f, 0.045f),
                From(Humanoid.Head, 0.0415f * side * MathF.Min(1, HeadSculptor.Width(recipe)), 0.052f, -0.022f),
                0.0095f * scale * (female ? 0.75f : 1),
                0.0135f * scale * (female ? 0.8f : 1)
            );
            // Must come after the trunk, belly and chest strokes, because Abs casts rays at the
            // surface that they form.
            if (IsBare && !female)
                Abs(side);

            // Trapezius, flanks and buttocks.
            var back = girth * (female ? 0.8f : 1) * (1 + muscle * 0.12f);
            sculpture.Cone(
                skin.On(Humanoid.Spine1) with
                {
                    Blend = 0.034f,
                },
                From(Humanoid.Neck, 0.036f * side, female ? 0.02f : 0.028f, -0.02f),
                rest[Arm(side, 0)] + new Vector3(-0.026f * side, 0.021f, -0.004f) * scale,
                0.036f * back,
                0.04f * back
            );
            // The flank tapers from the ribs down to the waist. Its ends are bound to the chest
            // joint alone, so it moves with the ribs.
            sculpture.Cone(
                skin.On(Humanoid.Spine1) with
                {
                    Blend = 0.04f,
                },
                From(Humanoid.Spine1, (female ? 0.092f : 0.132f) * side, 0.06f, -0.03f),
                From(Humanoid.Spine, (female ? 0.07f : 0.092f) * side, 0.01f, -0.03f),
                0.05f * back,
                0.038f * back
            );
            // Depends on the lower weight, so that the seat matches the hips and thighs instead of
            // the belly.
            var seat = scale * (female ? 1.08f : 1) * (1 + shape.By(BodyShape.GluteusSize, 0.2f) + lowWeight * 0.06f);
            sculpture.Ball(skin with { Blend = 0.035f }, From(Humanoid.Hips, 0.07f * side, -0.045f, -0.052f), new Vector3(0.082f, 0.085f, 0.074f) * seat);
        }

        // The neck comes last and with a higher detail, as it is thin next to the trunk. Its top
        // section is bound to the head, so the skin stretches between the two joints when the head
        // turns.
        var neck = scale * NeckWidth(recipe);
        sculpture.Sweep(
            skin.On(Humanoid.Neck) with
            {
                Blend = 0.03f,
                Detail = 1,
            },
            Vector3.UnitX,
            new(From(Humanoid.Neck, 0, -0.03f, -0.005f), 0.064f * neck, 0.058f * neck),
            new(From(Humanoid.Neck, 0, 0.04f, -0.004f), 0.051f * neck, 0.055f * neck),
            // A narrow head hides its top, too.
            new(
                From(Humanoid.Head, 0, 0.025f, -0.014f),
                (female ? 0.038f : 0.043f) * neck * MathF.Min(1, HeadSculptor.Width(recipe)),
                0.055f * neck,
                Humanoid.Head
            )
        );
    }

    /// <summary>
    /// True for no top at all and for the one top that leaves the chest open. It decides whether
    /// muscles get sharp edges or are smoothed away under cloth.
    /// </summary>
    private bool IsBare => recipe.Chest is 0 or Tops.Fighter;

    // Three pairs of muscles, and ribs beside them.
    private void Abs(int side)
    {
        var build = (1 + muscle * 0.5f) * scale;
        for (var row = 0; row < 3; row++)
        {
            // The ray starts 0.5 in front of the spine and runs backwards, so each muscle lands on
            // the real surface whatever the belly's size. The rows are 0.064 apart, beginning 0.03
            // above the lower back.
            var at = sculpture.Raycast(From(Humanoid.LowerBack, 0.032f * side, 0.03f + row * 0.064f, 0.5f), -Vector3.UnitZ);
            // The centre sinks 0.013 below the surface and the ball is 0.0165 deep, so only 0.0035
            // stands out, times the build. The lowest row follows the lower back, the others the
            // spine, so they bend with the trunk.
            sculpture.Ball(
                skin.On(row == 0 ? Humanoid.LowerBack : Humanoid.Spine) with
                {
                    Blend = 0.014f,
                    Detail = 1,
                },
                at - new Vector3(0, 0, 0.013f) * build,
                new Vector3(0.033f, 0.03f, 0.0165f) * build
            );
        }
    }

    /// <summary>
    /// Relies on the order of the joints in the skeleton: after the upper arm come forearm (1),
    /// hand (2), fingers (3) and thumb (4), on both sides. The overload with one argument sculpts
    /// the arm instead.
    /// </summary>
    private static int Arm(int side, int further) => (side > 0 ? Humanoid.RightArm : Humanoid.LeftArm) + further;

    private void Arm(int side)
    {
        var (shoulder, elbow, wrist) = (rest[Arm(side, 0)], rest[Arm(side, 1)], rest[Arm(side, 2)]);
        // Decay makes only a woman's arms thinner, from 0.82 to 0.71; a man keeps 0.83 in both
        // cases.
        var build =
            scale
            * (
                !female ? 0.83f
                : recipe.Decay == null ? 0.82f
                : 0.71f
            );
        var upper = build * ArmWidth(shape);
        // If the sliders add nothing, a man's factors are 0.83 * 1.13 = 0.94 for the upper arm and
        // 0.83 * 1.16 = 0.96 for the forearm. Both are below the scale, so the sweep at the end
        // raises its detail whenever the sculpture has a minimum stroke size.
        var lower = build * (1.16f + shape.By(BodyShape.ForearmWidth, 0.2f) + muscle * 0.09f + weight * 0.05f);
        var along = Vector3.Normalize(elbow - shoulder);

        var strong = female ? 0.8f : 1;
        // The shoulder muscle. The balls on the arm are longest along y, so they are turned from
        // the y axis onto the bone. Under a top it is slightly smaller and blends further, so the
        // cloth lies smooth.
        sculpture.Ball(
            skin.On(Arm(side, 0)) with
            {
                Blend = IsBare ? 0.014f : 0.028f,
            },
            shoulder + (along * 0.036f + new Vector3(0.004f * side, 0.004f, 0)) * scale,
            new Vector3(0.05f, 0.077f, 0.056f) * upper * (female ? 0.92f : 1) * (IsBare ? 1 : 0.93f),
            HardSurfaceBuilder.RotationBetween(Vector3.UnitY, along)
        );
        // Biceps in front of the bone and, a little higher up, triceps behind it. Both are offset
        // along z, which is the front of the body in the rest pose.
        sculpture.Ball(
            skin.On(Arm(side, 0)) with
            {
                Blend = 0.02f,
            },
            Vector3.Lerp(shoulder, elbow, 0.56f) + new Vector3(0, 0, 0.019f) * scale,
            new Vector3(0.031f, 0.066f, 0.031f) * upper * strong,
            HardSurfaceBuilder.RotationBetween(Vector3.UnitY, along)
        );
        sculpture.Ball(
            skin.On(Arm(side, 0)) with
            {
                Blend = 0.02f,
            },
            Vector3.Lerp(shoulder, elbow, 0.46f) + new Vector3(0, 0, -0.021f) * scale,
            new Vector3(0.032f, 0.072f, 0.029f) * upper * strong,
            HardSurfaceBuilder.RotationBetween(Vector3.UnitY, along)
        );
        // The forearm muscle turns along its own bone, since elbow and wrist needn't lie in line
        // with the upper arm.
        sculpture.Ball(
            skin.On(Arm(side, 1)) with
            {
                Blend = 0.018f,
            },
            Vector3.Lerp(elbow, wrist, 0.2f) + new Vector3(0.008f * side, 0.006f, 0.012f) * scale,
            new Vector3(0.028f, 0.062f, 0.028f) * lower * strong,
            HardSurfaceBuilder.RotationBetween(Vector3.UnitY, Vector3.Normalize(wrist - elbow))
        );
        sculpture.Ball(skin.On(Arm(side, 0)) with { Blend = 0.012f }, elbow + new Vector3(0, 0, -0.027f) * lower, 0.0135f * lower);

        // A thin arm would vanish between the cells of a low-detail mesh.
        sculpture.Sweep(
            skin with
            {
                Blend = 0.022f,
                Detail = sculpture.MinStrokeSize > 0 && MathF.Min(upper, lower) < scale ? 1 : 0,
            },
            Vector3.UnitZ,
            new(shoulder - new Vector3(0, 0.004f, 0) * scale, 0.046f * upper, 0.04f * upper, Arm(side, 0)),
            new(Vector3.Lerp(shoulder, elbow, 0.5f), 0.047f * upper, 0.041f * upper, Arm(side, 0)),
            new(Vector3.Lerp(shoulder, elbow, 0.92f), 0.037f * lower, 0.038f * lower, Arm(side, 0)),
            new(Vector3.Lerp(elbow, wrist, 0.2f), 0.044f * lower, 0.041f * lower, Arm(side, 1)),
            new(Vector3.Lerp(elbow, wrist, 0.6f), 0.036f * lower, 0.032f * lower, Arm(side, 1)),
            new(Vector3.Lerp(elbow, wrist, 1.02f), 0.027f * lower, 0.02f * lower, Arm(side, 1))
        );
    }

    private void Hand(int side)
    {
        // The hand is built in its own frame: along runs to the knuckles, front towards the
        // thumb's side, and palm out of the palm. Wrist and knuckles must be apart, as the
        // direction between them is normalised.
        var (hand, fingers, thumb) = (Arm(side, 2), Arm(side, 3), Arm(side, 4));
        var (wrist, knuckles) = (rest[hand], rest[fingers]);
        var along = Vector3.Normalize(knuckles - wrist);
        // The hand takes its size from the skeleton and not from the recipe's scale: 0.085 between
        // wrist and knuckles counts as 1, so 0.0935 gives a hand that is a tenth larger in all its
        // parts.
        var size = Vector3.Distance(wrist, knuckles) / 0.085f;
        var front = Vector3.UnitZ;
        // The cross product points to opposite sides of the hand for the two arms, so the sign is
        // turned by side. For hanging arms both palms then face the body.
        var palm = Vector3.Normalize(Vector3.Cross(front, along)) * -side;
        var fine = skin.On(hand) with { Detail = 2, Blend = 0.012f };
        var slim = female ? 0.88f : 1;

        sculpture.Sweep(
            fine,
            front,
            new(wrist, 0.027f * size * slim, 0.02f * size * slim),
            new(Vector3.Lerp(wrist, knuckles, 0.5f) + front * 0.002f * size, 0.037f * size * slim, 0.0165f * size * slim),
            new(knuckles + front * 0.002f * size, 0.0405f * size * slim, 0.0135f * size * slim)
        );
        // The ball of the thumb.
        sculpture.Cone(
            fine,
            wrist + (along * 0.012f + front * 0.014f + palm * 0.008f) * size,
            rest[thumb] + (along * 0.022f + palm * 0.008f + front * 0.002f) * size,
            0.0155f * size * slim,
            0.013f * size * slim
        );

        // From the forefinger to the little finger. Neighbours hardly clear each other: the first
        // two are 0.0197 apart and their radii add up to 0.0187, so thicker fingers need wider
        // places.
        ReadOnlySpan<(float Front, float Length, float Radius)> four =
        [
            (0.0305f, 0.074f, 0.0092f),
            (0.0108f, 0.083f, 0.0095f),
            (-0.009f, 0.077f, 0.009f),
            (-0.0275f, 0.06f, 0.0078f),
        ];
        // A resting hand closes more towards the little finger.
        var curl = 0.62f;
        foreach (var (place, length, radius) in four)
        {
            // Moves the outer fingers back more than the inner ones, which gives the knuckles
            // their arc: 0.0077 for the forefinger, 0.0053 for the middle finger.
            var at = knuckles + front * place * size * slim - along * (0.004f + MathF.Abs(place) * 0.12f) * size;
            var angle = 0.16f * curl;
            var thickness = radius * size * slim;
            // Share of the finger's length for each bone, which add up to 1, and the bend after
            // it. The forefinger, with curl 0.62, goes from 0.10 to 0.46 radians at its last bone;
            // the little finger, with 1.34, from 0.21 to 0.99.
            foreach (var (part, bend) in (ReadOnlySpan<(float, float)>)[(0.46f, 0.3f), (0.31f, 0.28f), (0.23f, 0)])
            {
                // The last term leans each finger towards the middle of the hand, more so the
                // further out it starts, so the tips gather as in a relaxed hand.
                var to = at + (along * MathF.Cos(angle) + palm * MathF.Sin(angle) + front * place * -0.4f) * length * part * size;
                // The blend is tiny, as the fingers almost touch and a wider one would join them.
                // Each bone ends at 0.94 of its thickness, and the next one starts with that
                // value, so there is no step at the joint.
                sculpture.Cone(skin.On(fingers) with { Detail = 2, Blend = 0.0024f }, at, to, thickness, thickness * 0.94f);
                // The third argument is at right angles to the bone and points to the back of the
                // finger. It turns with the angle, so knuckle colour and nail stay on top of a
                // bent finger. A bend of 0 marks the last bone.
                if (sculpture.IsCloseUp)
                    FingerTints(at, to, along * MathF.Sin(angle) - palm * MathF.Cos(angle), thickness, isTip: bend == 0);
                (at, angle, thickness) = (to, angle + bend * curl, thickness * 0.94f);
            }
            curl += 0.24f;
        }
        if (sculpture.IsCloseUp)
            foreach (var (place, _, radius) in four)
            {
                // Knuckles and the tendons behind them.
                var knuckle = knuckles + (front * place * slim - palm * 0.0078f - along * 0.004f) * size;
                sculpture.Ball(fine with { Blend = 0.007f }, knuckle, radius * 0.82f * size * slim);
                sculpture.Cone(
                    fine with
                    {
                        Blend = 0.006f,
                    },
                    knuckle - along * 0.006f * size,
                    Vector3.Lerp(knuckle, wrist - palm * 0.012f * size, 0.72f),
                    0.0036f * size * slim,
                    0.0026f * size * slim
                );
                // The same point at both ends makes a round spot instead of a stripe.
                sculpture.Tint(Flushed, knuckle, knuckle, 0.012f * size, 0.45f, -1, 1, 0, Grain.Skin);
            }
        // The thumb has two bones of its own and leans forward and into the palm. It starts inside
        // the ball of the thumb, so the parts join without a gap.
        var start = rest[thumb] + (along * 0.016f + palm * 0.006f + front * 0.004f) * size;
        var middle = start + (along * 0.024f + front * 0.019f + palm * 0.009f) * size;
        sculpture.Cone(skin.On(thumb) with { Detail = 2, Blend = 0.006f }, start, middle, 0.0118f * size * slim, 0.0102f * size * slim);
        sculpture.Cone(
            skin.On(thumb) with
            {
                Detail = 2,
                Blend = 0.004f,
            },
            middle,
            middle + (along * 0.023f + front * 0.007f + palm * 0.012f) * size,
            0.0102f * size * slim,
            0.0085f * size * slim
        );
    }

    // Where blood shows through.
    private Colour Flushed => recipe.Skin.Times(new(1, 0.78f, 0.74f));

    // Joints are redder than the skin between them, and the nail is paler and smooth.
    private void FingerTints(Vector3 from, Vector3 to, Vector3 back, float thickness, bool isTip)
    {
        sculpture.Tint(Flushed, from + back * thickness, from + back * thickness, thickness * 1.1f, 0.5f, -1, 1, 0, Grain.Skin);
        // The nail covers the last quarter of the bone. It is centred one thickness above the
        // bone, on the skin of the back, so the fingertip's underside keeps its colour.
        if (isTip)
            sculpture.Tint(
                recipe.Skin.Mix(Colour.Hex(0xF2D2C8), 0.55f),
                Vector3.Lerp(from, to, 0.75f) + back * thickness,
                to + back * thickness * 0.9f,
                thickness * 0.75f,
                0.9f,
                0.3f,
                2.4f,
                0,
                Grain.Skin
            );
    }

    /// <summary>
    /// The joints after the hip are knee and ankle, in that order on both sides, which is why hip +
    /// 1 and hip + 2 reach them.
    /// </summary>
    private void Leg(int side)
    {
        var hip = side > 0 ? Humanoid.RightUpLeg : Humanoid.LeftUpLeg;
        var (top, knee, ankle) = (rest[hip], rest[hip + 1], rest[hip + 2]);
        var thigh = scale * (female ? 1 : 1.05f) * (1 + lowWeight * 0.17f + lowMuscle * 0.11f);
        var shin = scale * (female ? 0.92f : 1) * ShinWidth(shape);
        // The section at the knee already has the shin's thickness but still follows the thigh, so
        // the joint doesn't jump in width. The calf's widest section lies 0.014 behind the bone.
        sculpture.Sweep(
            skin with
            {
                Blend = 0.035f,
            },
            Vector3.UnitX,
            new(top + new Vector3(0, 0.01f, 0) * scale, 0.07f * thigh, 0.086f * thigh, hip),
            new(Vector3.Lerp(top, knee, 0.35f) + new Vector3(0.004f * side, 0, 0.006f) * scale, 0.071f * thigh, 0.081f * thigh, hip),
            new(Vector3.Lerp(top, knee, 0.75f) + new Vector3(0, 0, 0.004f) * scale, 0.059f * thigh, 0.062f * thigh, hip),
            new(knee, 0.052f * shin, 0.054f * shin, hip),
            new(Vector3.Lerp(knee, ankle, 0.28f) + new Vector3(0.003f * side, 0, -0.014f) * scale, 0.053f * shin, 0.056f * shin, hip + 1),
            new(Vector3.Lerp(knee, ankle, 0.62f) + new Vector3(0, 0, -0.006f) * scale, 0.041f * shin, 0.043f * shin, hip + 1),
            new(ankle + new Vector3(0, 0.015f, 0) * scale, 0.031f * shin, 0.036f * shin, hip + 1)
        );
        sculpture.Ball(skin.On(hip + 1) with { Blend = 0.016f }, knee + new Vector3(0, 0.005f, 0.03f) * scale, 0.029f * shin);
        // Beside and above the knee, and both heads of the calf.
        sculpture.Ball(
            skin.On(hip) with
            {
                Blend = 0.022f,
            },
            Vector3.Lerp(top, knee, 0.82f) + new Vector3(-0.026f * side, 0, 0.024f) * scale,
            new Vector3(0.027f, 0.05f, 0.028f) * thigh
        );
        sculpture.Ball(
            skin.On(hip) with
            {
                Blend = 0.022f,
            },
            Vector3.Lerp(top, knee, 0.6f) + new Vector3(0.03f * side, 0, 0.024f) * scale,
            new Vector3(0.036f, 0.11f, 0.036f) * thigh
        );
        // Positive x is the outer side of the leg. The inner head of the calf sits lower, at 0.3
        // of the shin instead of 0.25, and is 8 percent larger.
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(0.019f, 0.25f, 1), (-0.02f, 0.3f, 1.08f)])
            sculpture.Ball(
                skin.On(hip + 1) with
                {
                    Blend = 0.02f,
                },
                Vector3.Lerp(knee, ankle, y) + new Vector3(x * side, 0, -0.034f) * scale,
                new Vector3(0.029f, 0.068f, 0.031f) * shin * size
            );
        // Shoes would cut into the ankles.
        foreach (var x in (ReadOnlySpan<float>)(Wardrobe.CoversFeet(recipe) ? [] : [0.027f, -0.028f]))
            sculpture.Ball(skin.On(hip + 2) with { Blend = 0.012f, Detail = 1 }, ankle + new Vector3(x * side, 0.004f, 0) * scale, 0.0115f * scale);
    }

    private void Foot(int side)
    {
        var ankle = side > 0 ? Humanoid.RightFoot : Humanoid.LeftFoot;
        var size = scale * (female ? 0.92f : 1) * (1 + shape.By(BodyShape.FeetSize, 0.16f));
        var at = rest[ankle];
        var foot = skin.On(ankle) with { Detail = 1, Blend = 0.02f };
        // Takes x and z from the ankle but measures height from the ground at y = 0, so the sole
        // stays on the floor wherever the ankle is. Multiplying by side mirrors the foot.
        Vector3 Place(float x, float y, float z) => at with { Y = 0 } + new Vector3(x * side, y, z) * size;
        // The heel. Its upper end uses the ankle's true height, which connects the foot to the
        // shin for any length of leg.
        sculpture.Cone(foot, Place(0, 0.034f, -0.034f), at + new Vector3(0, 0.01f, -0.004f) * size, 0.029f * size, 0.034f * size);
        sculpture.Sweep(
            foot,
            Vector3.UnitX,
            new(Place(0, 0.036f, -0.02f), 0.03f * size, 0.034f * size, ankle),
            new(Place(0.002f, 0.047f, 0.03f), 0.034f * size, 0.034f * size, ankle),
            new(Place(0.004f, 0.034f, 0.08f), 0.04f * size, 0.024f * size, ankle),
            new(Place(0.004f, 0.022f, 0.125f), 0.044f * size, 0.0175f * size, ankle + 1)
        );
        for (var i = 0; i < 5; i++)
        {
            // The big toe is on the inner side.
            var (x, strandLength, thick) = (
                -0.03f + i * 0.0165f + (i > 0 ? 0.004f : 0),
                0.178f - i * 0.0085f - i * i * 0.0012f,
                i == 0 ? 0.0135f : 0.0092f - i * 0.0004f
            );
            // Despite its name, strandLength is how far in front of the ankle the toe ends: 0.178
            // for the big toe and 0.1683 for the next. The factor 1.06 spreads the tips a little.
            // The big toe ends at a height of 0.012 with a radius of 0.0119, so it just rests on
            // the ground, and a thicker one would sink in.
            sculpture.Cone(
                skin.On(ankle + 1) with
                {
                    Detail = 2,
                    Blend = 0.005f,
                },
                Place(x, 0.019f, 0.13f),
                Place(x * 1.06f, 0.012f, strandLength),
                thick * size,
                thick * 0.88f * size
            );
        }
    }
}
