namespace GreyBastion.Art;

/// <summary>Builds suits of armour from overlapping plates.</summary>
internal static class Armour
{
    /// <summary>Chest, shoulders and arms, over a padded jacket.</summary>
    public static void Chest(ClothingBuilder t, Harness suit)
    {
        suit = t.IsZombie ? suit.Rusty : suit;
        t.Top(suit.Cloth, 0.014f, 1.94f, 0.1f, 0.003f, 0.06f, cut: Garment.Quilt);
        BelowBelt(t, suit);
        Trunk(t, suit);
        Gorget(t, suit);
        t.Belt(suit.Strap, suit.Rim, 0, 0.046f, 0.014f);
        foreach (var side in ClothingBuilder.Sides)
        {
            Pauldron(t, side, suit.Plate, suit.Rim, suit.IsFull ? 3 : 2, suit.IsFull ? 1.2f : 1);
            Arm(t, side, suit);
        }
        t.Gloves(suit.Strap, true);
        foreach (var side in ClothingBuilder.Sides)
        {
            BackOfHand(t, side, suit);
        }
    }

    /// <summary>Thighs, knees and shins, over loose trousers and boots.</summary>
    public static void Legs(ClothingBuilder t, Harness suit)
    {
        suit = t.IsZombie ? suit.Rusty : suit;
        t.BootTop = 0.62f;
        t.Trousers(suit.Cloth, 0.01f);
        Footwear.Boots(t, Fabric.Leather(0x2A2624), Fabric.Rubber(0x17171A), 0.62f, null, suit.IsFull ? suit.Plate : null);
        foreach (var side in ClothingBuilder.Sides)
        {
            if (!t.HidesThighs)
                Thigh(t, side, suit);
            Shin(t, side, suit);
            Knee(t, side, suit.Plate, suit.Rim, suit.Strap);
            if (suit.HasRails)
                Rails(t, side, suit);
        }
        t.BeltLater(suit.Strap, suit.Rim, 0.012f, 0.05f);
    }

    /// <summary>Plates that lie over each other from the shoulder down the arm.</summary>
    public static void Pauldron(ClothingBuilder t, int side, Surface plate, Surface rim, int count, float size)
    {
        var joint = ClothingBuilder.On(side, Humanoid.RightArm);
        var (shoulder, elbow) = (t.Rest(joint), t.Rest(joint + 1));
        // It begins beside the neck.
        var axis = new BodyAxis(shoulder - Vector3.Normalize(elbow - shoulder) * (0.045f * t.Scale), elbow, joint, side, 0.14f * t.Scale);
        for (var i = count - 1; i >= 0; i--)
        {
            var (from, to) = i == 0 ? (-0.06f, 0.36f) : (0.12f + i * 0.1f, 0.38f + i * 0.11f);
            t.Fit.Plate(
                axis,
                (86, (i == 0 ? 84 : 78) - i * 3),
                (from, to),
                (0.019f - i * 0.003f) * size,
                i % 2 == 0 ? plate : plate.Tone(0.9f),
                // The lower edge stands off, and is longest in the middle.
                (u, v) =>
                    new(
                        u * (i == 0 ? 0.62f + 0.38f * MathF.Sin(MathF.Min(1, v * 1.6f) * MathF.PI / 2) : 1),
                        v - v * u * u * 0.16f,
                        (0.012f * v * v + (i == 0 ? 0.006f * v * MathF.Max(0, 1 - MathF.Abs(u) * 4) - 0.019f * (1 - v) * (1 - v) : 0)) * size
                    ),
                i == 0 ? (11, 7) : (11, 3),
                rim,
                SkinningMode.Bending
            );
        }
    }

    /// <summary>The plates over chest and belly.</summary>
    public static void Breastplate(ClothingBuilder t, Surface plate, Surface rim, bool isModern = false)
    {
        var chest = t.Torso with { Joint = Humanoid.Spine1 };
        var belly = t.Torso with { Joint = Humanoid.Spine };
        // Plates over the belly, each under the one above.
        for (var i = 0; i < 2; i++)
            t.Fit.Plate(
                i == 0 ? belly with { Joint = Humanoid.LowerBack } : belly,
                (0, 77),
                (0.18f + i * 0.115f, 0.35f + i * 0.115f),
                0.008f + i * 0.0055f,
                plate.Tone(0.9f),
                static (u, v) => new(u, v + (1 - v) * (u * u * 0.2f - 0.1f), 0.005f * MathF.Max(0, 1 - MathF.Abs(u) * 2.5f)),
                (11, 3),
                rim,
                SkinningMode.Bending
            );
        t.Fit.Plate(chest, (0, 80), (0.42f, 0.965f), 0.022f, plate, isModern ? ModernFront : Front, (13, 10), rim);

        // The arms and the neck are cut out, and a ridge runs down the middle.
        static Vector3 Front(float u, float v)
        {
            var arm = Math.Clamp((v - 0.3f) / 0.45f, 0, 1);
            return new(
                // It narrows to the waist.
                u * (1 - 0.46f * arm * arm * (3 - 2 * arm) - 0.16f * SmoothStep.Down(v, 0, 0.4f)),
                v - (v > 0.5f ? (v - 0.5f) * 0.34f * MathF.Max(0, 1 - u * u * 1.6f) : 0) + (1 - v) * (u * u * 0.16f - 0.1f),
                0.013f * Ridge(u) * (1 - 0.7f * v) + 0.006f * (1 - u * u) - 0.005f * SmoothStep.Down(v, 0, 0.5f)
            );
        }

        static Vector3 ModernFront(float u, float v)
        {
            var arm = Math.Clamp((v - 0.4f) / 0.25f, 0, 1);
            return new(u * (0.94f - 0.4f * arm), v - (v > 0.8f ? (v - 0.8f) * 0.9f * MathF.Max(0, 1 - u * u * 2.2f) : 0), 0.008f * (v > 0.45f ? 1 : 0));
        }
    }

    /// <summary>A cup over the knee, with a wing on its outer side and a strap behind.</summary>
    public static void Knee(ClothingBuilder t, int side, Surface plate, Surface rim, Surface strap)
    {
        var leg = t.Fit.Limb(ClothingBuilder.On(side, Humanoid.RightLeg), side, 0.15f);
        t.Fit.Band(leg, 0.13f, 0.022f, 0.005f, strap, default, 16);
        // Below the hem of a long coat it is low, flat and without a wing.
        var (top, thickness, size) = t.ReachesKnees ? (-0.04f, 0.007f, 0.4f) : (-0.16f, 0.012f, 1);
        t.Fit.Plate(
            leg,
            (6, 78),
            (0.16f, top),
            thickness,
            plate,
            (u, v) =>
            {
                // Narrow before the knee, and a wing beside it.
                var (high, wing) = (2 * v - 1, t.ReachesKnees ? 0 : SmoothStep.Up(u, 0, 0.85f));
                return new(u, 0.5f + high / 2 * (1 - 0.35f * u * u + 0.5f * wing), 0.02f * size * (1 - u * u) * (1 - high * high));
            },
            (11, 9),
            rim
        );
        // The plate below it.
        t.Fit.Plate(leg, (0, 54), (0.1f, 0.2f), 0.009f, plate.Tone(0.9f), static (u, v) => new(u, v - 0.2f * u * u, 0), (7, 3), rim);
    }

    // How high a ridge along the middle of a plate is. It runs out smoothly, or it would shine in stripes.
    private static float Ridge(float u) => (1 - MathF.Abs(u)) * (1 - MathF.Abs(u));

    private static void BelowBelt(ClothingBuilder t, Harness suit)
    {
        if (t.WearsPoncho)
            return;
        var (from, scale) = (t.Waist + 0.004f * t.Scale, t.Scale);
        for (var i = 0; suit.HasStrips && i < 14; i++)
        {
            var middle = (i + 0.5f) * 360 / 14;
            // The tabard covers the others.
            if (suit.Tabard != null && MathF.Abs(MathF.Cos(middle * MathF.PI / 180)) > 0.9f)
                continue;
            t.Fit.HangingCloth(suit.Strap.Tone(i % 2 == 0 ? 1.15f : 0.95f), from, from - 0.2f * scale, (middle, 11.8f), 0.022f, 0, 0, (3, 4));
        }
        if (suit.Tabard is not { } cloth)
            return;
        foreach (var behind in (ReadOnlySpan<float>)(t.HidesBack ? [0] : [0, 180]))
            t.Fit.HangingCloth(cloth, from, from - 0.44f * scale, (behind, 29), 0.058f, 0.007f, 0, (9, 6), lift: 0.01f);
    }

    // Steel rails that lie on the plates beside a leg, from joint to joint.
    private static void Rails(ClothingBuilder t, int side, Harness suit)
    {
        for (var i = t.HidesThighs ? 1 : 0; i < 2; i++)
        {
            var limb = t.Fit.Limb(ClothingBuilder.On(side, Humanoid.RightUpLeg) + i, side);
            var (angle, from, to) = i == 0 ? (74, 0.36f, 0.78f) : (58, 0.27f, 0.82f);
            t.Fit.Plate(limb, (angle, 6), (from, to), 0.022f, suit.Rim.Tone(0.6f), null, (3, 7), suit.Plate);
            t.Fit.Plate(limb, (angle, 2.4f), (float.Lerp(from, to, 0.35f), float.Lerp(from, to, 0.65f)), 0.0245f, suit.Light ?? suit.Rim, null, (3, 4));
            Joint(limb, from, angle);
            Joint(limb, to, angle);
        }

        void Joint(in BodyAxis limb, float part, float angle) =>
            t.Fit.Lathe(
                limb.Joint,
                t.Fit.OnSurface(limb, part, angle) + limb.Outward(angle) * (0.012f * t.Scale),
                limb.Outward(angle),
                suit.Rim,
                [(0, 0.017f), (0.013f, 0.017f), (0.016f, 0.014f), (0.016f, 0.008f), (0.013f, 0.0065f), (0.013f, 0)],
                14
            );
    }

    private static void Trunk(ClothingBuilder t, Harness suit)
    {
        var chest = t.Torso with { Joint = Humanoid.Spine1 };
        var belly = t.Torso with { Joint = Humanoid.Spine };
        Breastplate(t, suit.Plate, suit.Rim, suit.IsModern);
        if (!t.HidesBack)
            t.Fit.Plate(chest, (180, 80), (0.34f, 0.98f), 0.015f, suit.Plate.Tone(0.95f), Back, (11, 8), suit.Rim);
        foreach (var side in ClothingBuilder.Sides)
        {
            // Straps hold both together, beside the ribs and over the shoulder.
            for (var i = 0; i < 2; i++)
                Strap(t, belly with { Side = side }, (92, 26), 0.46f + i * 0.13f, suit);
            t.Strap(side, suit.Strap);
        }

        static Vector3 Back(float u, float v)
        {
            var arm = Math.Clamp((v - 0.35f) / 0.4f, 0, 1);
            return new(u * (1 - 0.4f * arm), v - (v > 0.8f ? (v - 0.8f) * 0.3f * MathF.Max(0, 1 - u * u * 2) : 0), 0);
        }
    }

    // A short leather strap with a buckle.
    private static void Strap(ClothingBuilder t, in BodyAxis axis, (float Middle, float Wide) angle, float part, Harness suit)
    {
        if (t.IsRough)
            return;
        var half = 0.011f * t.Scale / Vector3.Distance(axis.From, axis.To);
        t.Fit.Plate(axis, angle, (part - half, part + half), 0.006f, suit.Strap, null, (Math.Max(5, (int)angle.Wide / 12 | 1), 2), null, SkinningMode.Bending);
        t.Fit.Plate(axis, (angle.Middle - 2, 4.2f), (part - half * 1.5f, part + half * 1.5f), 0.0095f, suit.Rim, null, (2, 2), null, SkinningMode.Bending);
    }

    // A raised collar of two plates.
    private static void Gorget(ClothingBuilder t, Harness suit)
    {
        if (suit.Fur is { } fur)
        {
            t.FurCollar(fur);
            return;
        }
        t.Collar(suit.IsModern ? suit.Strap : suit.Plate, 0.073f * t.NeckWidth, 0.015f);
        t.Collar(suit.Rim, 0.066f * t.NeckWidth, 0.0085f);
    }

    private static void Arm(ClothingBuilder t, int side, Harness suit)
    {
        var arm = ClothingBuilder.On(side, Humanoid.RightArm);
        var (upper, lower) = (t.Fit.Limb(arm, side), t.Fit.Limb(arm + 1, side));
        if (suit.IsFull)
            t.Fit.Plate(upper, (88, 74), (0.56f, 0.88f), 0.01f, suit.Plate.Tone(0.95f), null, (9, 4), suit.Rim);
        // The elbow.
        t.Fit.Plate(
            lower,
            (130, 66),
            (0.13f, -0.15f),
            0.011f,
            suit.Plate,
            static (u, v) => new(u * (1 - 0.4f * (2 * v - 1) * (2 * v - 1)), v, 0.013f * (1 - u * u) * (1 - (2 * v - 1) * (2 * v - 1))),
            (7, 5),
            suit.Rim
        );
        // The forearm, wider at both ends.
        t.Fit.Plate(
            lower,
            (80, suit.IsFull ? 112 : 86),
            (0.2f, 0.93f),
            0.011f,
            suit.Plate,
            static (u, v) =>
                new(
                    u * (1 - 0.12f * v),
                    v - (1 - v) * 0.1f * (1 - u * u),
                    0.009f * MathF.Pow(MathF.Abs(2 * v - 1), 3) + 0.004f * MathF.Max(0, 1 - MathF.Abs(u) * 3)
                ),
            (9, 7),
            suit.Rim
        );
        Strap(t, lower, (260, 104), 0.4f, suit);
        Strap(t, lower, (260, 104), 0.72f, suit);
        if (suit.Light is { } light)
            t.Fit.Plate(lower, (80, 2.6f), (0.38f, 0.74f), 0.0165f, light, null, (2, 4));
    }

    private static void BackOfHand(ClothingBuilder t, int side, Harness suit)
    {
        var hand = t.Fit.Limb(ClothingBuilder.On(side, Humanoid.RightHand), side, 0.07f);
        t.Fit.Plate(
            hand,
            (88, 56),
            (0.08f, 0.98f),
            0.0085f,
            suit.Plate,
            static (u, v) => new(u * (0.8f + 0.3f * v), v - v * u * u * 0.16f, 0.002f * (1 - u * u)),
            (7, 4),
            suit.Rim
        );
    }

    private static void Thigh(ClothingBuilder t, int side, Harness suit)
    {
        var thigh = t.Fit.Limb(ClothingBuilder.On(side, Humanoid.RightUpLeg), side);
        t.Fit.Plate(
            thigh,
            (suit.IsFull ? 24 : 34, suit.IsFull ? 76 : 56),
            (0.34f, 0.84f),
            0.009f,
            suit.Plate,
            static (u, v) =>
                new(
                    u * (0.86f + 0.14f * MathF.Sin(v * MathF.PI)),
                    v - (1 - v) * 0.1f * u - v * (1 - u * u) * 0.08f,
                    0.007f * Ridge(u) + 0.003f * v * v - 0.004f * (1 - v) * (1 - v)
                ),
            (9, 7),
            suit.Rim,
            // The cloth at its upper end moves with the hips, too.
            SkinningMode.Bending
        );
        // A narrow plate that goes on below the kneecap's.
        t.Fit.Plate(
            thigh,
            (20, 84),
            (0.78f, 0.99f),
            0.005f,
            suit.Plate.Tone(0.85f),
            static (u, v) => new(u, v - v * u * u * 0.14f, 0.005f * v * Ridge(u)),
            (9, 4),
            suit.Rim
        );
        // They come out from below one edge of the plate and end below the other.
        Strap(t, thigh, (212, 132), 0.5f, suit);
        Strap(t, thigh, (212, 132), 0.7f, suit);
    }

    private static void Shin(ClothingBuilder t, int side, Harness suit)
    {
        var shin = t.Fit.Limb(ClothingBuilder.On(side, Humanoid.RightLeg), side);
        t.Fit.Plate(
            shin,
            (0, suit.IsFull ? 96 : 74),
            (0.13f, 0.9f),
            0.011f,
            suit.Plate,
            // A ridge runs down the front, and the plate opens over the foot.
            static (u, v) =>
                new(
                    u * (1 - 0.3f * SmoothStep.Up(v, 0.2f, 0.9f)),
                    v + (1 - v) * (u * u * 0.12f - 0.05f) - v * u * u * 0.06f,
                    0.015f * Ridge(u) + 0.006f * MathF.Sin(MathF.Min(1, v * 1.5f) * MathF.PI) + 0.008f * SmoothStep.Up(v, 0.86f, 1)
                ),
            (11, 8),
            suit.Rim
        );
        if (suit.IsFull)
            // It closes around the calf.
            t.Fit.Plate(
                shin,
                (180, 98),
                (0.2f, 0.885f),
                0.005f,
                suit.Plate.Tone(0.88f),
                static (u, v) => new(u * (1 + 0.1f * SmoothStep.Up(v, 0.1f, 0.9f)), v + (1 - v) * (1 - u * u) * 0.1f, 0.004f * MathF.Sin(v * MathF.PI)),
                (11, 7),
                suit.Rim
            );
        else
        {
            Strap(t, shin, (180, 122), 0.34f, suit);
            Strap(t, shin, (180, 132), 0.62f, suit);
        }
    }
}
