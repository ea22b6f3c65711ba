namespace GreyBastion.Art;

/// <summary>Sculpts the nose and the lips of the living.</summary>
internal sealed class FaceSculptor
{
    private readonly Sculpture sculpture;
    private readonly HeadFrame head;
    private readonly BodyRecipe recipe;
    private readonly bool female;
    private readonly Brush fine;
    private readonly float size,
        mouthWidth,
        fullness;

    public FaceSculptor(Sculpture sculpture, HeadFrame head, Brush fine)
    {
        (this.sculpture, this.head, this.fine, recipe, female, size) = (sculpture, head, fine, head.Recipe, head.Female, head.Size);
        mouthWidth = (female ? 0.92f : 1.06f) * (1 + head.By(BodyShape.MouthSize, 0.2f));
        fullness = (female ? 0.88f : 0.68f) * (1 + head.By(BodyShape.LipsSize, 0.35f));
    }

    private Colour LipColour =>
        recipe.Mouth is { } painted ? recipe.Skin.Mix(painted, 0.75f) : recipe.Skin.Times(female ? new(0.88f, 0.74f, 0.72f) : new(0.92f, 0.84f, 0.82f));

    public void Nose()
    {
        var big = (female ? 0.8f : 0.97f) * (1 + head.By(BodyShape.NoseSize, 0.18f));
        var wide = MathF.Min(1.35f, big * (1 + head.By(BodyShape.NoseWidth, 0.22f)));
        var up = head.By(BodyShape.NosePosition, 0.0045f) + (female ? 0.0015f : 0);
        var forward = MathF.Max(head.By(BodyShape.NosePronounced, 0.009f), head.By(BodyShape.NosePronounced, 0.0055f)) - (female ? 0.0032f : 0);
        var tip = head.By(BodyShape.NoseInclination, 0.004f) + (female ? 0.0015f : 0);
        var hump = head.By(BodyShape.NoseCurve, 0.0055f) + (female ? -0.0012f : 0.0003f);
        var flat = head.By(BodyShape.NoseFlatten, 0.006f);
        sculpture.Sweep(
            fine with
            {
                Blend = 0.01f,
            },
            Vector3.UnitX,
            new(head.At(0, 0.113f, 0.0752f - flat * 0.5f), 0.0064f * wide * size, 0.0062f * size),
            Bridge(0.099f + up * 0.3f, 0.0762f, hump * 0.3f - flat + forward * 0.15f, 0.0056f, 0.0066f),
            Bridge(0.0865f + up * 0.6f, 0.084f, hump - flat + forward * 0.45f, 0.0062f, 0.007f),
            Bridge(0.0735f + up + tip * 0.6f, 0.0912f, forward - flat * 0.3f, 0.0072f, 0.0072f)
        );
        sculpture.Ball(
            fine with
            {
                Blend = 0.006f,
            },
            head.At(0, 0.0652f + up + tip, 0.0958f + forward),
            head.Radii(0.0098f * wide, 0.0086f * big, 0.0088f * big)
        );
        // The column between the nostrils.
        sculpture.Cone(
            fine with
            {
                Blend = 0.005f,
            },
            head.At(0, 0.0605f + up + tip * 0.9f, 0.097f + forward * 0.9f),
            head.At(0, 0.0592f + up + tip * 0.7f, 0.0855f + forward * 0.4f),
            0.0034f * big * size,
            0.0036f * big * size
        );
        foreach (var x in HeadFrame.Sides)
        {
            // The wall from the corner of the eye to the wing.
            sculpture.Cone(
                fine with
                {
                    Blend = 0.014f,
                },
                head.At(0.0052f * wide * x, 0.0985f + up * 0.4f, 0.07f - flat * 0.5f),
                head.At(0.0078f * wide * x, 0.071f + up + tip * 0.5f, 0.0835f + forward * 0.6f),
                0.0048f * big * size,
                0.0062f * wide * size
            );
            sculpture.Ball(
                fine with
                {
                    Blend = 0.0065f,
                },
                head.At(0.0118f * wide * x, 0.0645f + up + tip * 0.6f, 0.0852f + forward * (forward > 0 ? 0.4f : 0.7f)),
                head.Radii(0.0056f * wide, 0.0068f * big, 0.0092f * big + MathF.Max(0, forward) * 0.5f),
                Quaternion.CreateFromAxisAngle(Vector3.UnitY, 0.35f * x)
            );
            var shadow = recipe.Skin.Times(new(0.4f, 0.27f, 0.25f));
            var nostril = head.At(0.0068f * wide * x, 0.0585f + up + tip * 0.75f, 0.0915f + forward * 0.8f);
            sculpture.Tint(shadow, nostril, nostril, 0.0044f * big * size, 0.9f, -1, 1.4f, 0, Grain.Skin);
        }

        // A protruding nose is made deeper, or a gap would open behind it.
        SweepSection Bridge(float y, float z, float ahead, float across, float deep)
        {
            var deeper = MathF.Max(0, ahead) * 0.65f;
            return new(head.At(0, y, z + ahead - deeper), across * wide * size, (deep + deeper) * size);
        }
    }

    public void Mouth()
    {
        // Full lips grow in height, not forward.
        var back = MathF.Max(0, fullness - 0.9f) * 0.0055f + (female ? 0.0046f : 0.002f);
        // The colour of the lips needs small triangles around them.
        sculpture.Ball(fine with { Mode = StrokeMode.Paint, Detail = 5 }, head.At(0, 0.036f, 0.08f), head.Radii(0.03f * mouthWidth, 0.012f, 0.022f));
        var lip = fine with { Blend = 0.0052f, Detail = 5 };
        sculpture.Sweep(
            lip,
            Vector3.UnitY,
            Lip(-0.0248f, 0.0383f, 0.0694f, 0.0007f),
            Lip(-0.016f, 0.0379f, 0.0805f, 0.0024f),
            Lip(-0.0058f, 0.0393f, 0.0863f, 0.0034f),
            Lip(0, 0.039f, 0.0868f, 0.0034f),
            Lip(0.0058f, 0.0393f, 0.0863f, 0.0034f),
            Lip(0.016f, 0.0379f, 0.0805f, 0.0024f),
            Lip(0.0248f, 0.0383f, 0.0694f, 0.0007f)
        );
        sculpture.Sweep(
            lip.On(Humanoid.Jaw),
            Vector3.UnitY,
            Lip(-0.0238f, 0.0375f, 0.069f, 0.0007f),
            Lip(-0.0145f, 0.0322f, 0.0804f, 0.0032f),
            Lip(-0.005f, 0.0308f, 0.0842f, 0.0044f),
            Lip(0.005f, 0.0308f, 0.0842f, 0.0044f),
            Lip(0.0145f, 0.0322f, 0.0804f, 0.0032f),
            Lip(0.0238f, 0.0375f, 0.069f, 0.0007f)
        );
        // The lips meet in a groove, and a shallow one leads up to the nose.
        sculpture.Sweep(
            fine.Cutting with
            {
                Blend = 0.0026f,
                Detail = 5,
            },
            Vector3.UnitY,
            Line(-0.0222f, 0.0382f, 0.0748f),
            Line(-0.012f, 0.0356f, 0.0875f),
            Line(0, 0.0347f, 0.0925f),
            Line(0.012f, 0.0356f, 0.0875f),
            Line(0.0222f, 0.0382f, 0.0748f)
        );
        sculpture.Cone(fine.Cutting with { Blend = 0.004f }, head.At(0, 0.0535f, 0.0914f), head.At(0, 0.0475f, 0.0938f), 0.0022f * size, 0.0028f * size);

        void Stain(Colour colour, float radius, float strength, float hard, params ReadOnlySpan<Vector3> line)
        {
            foreach (var x in HeadFrame.Sides)
                for (var i = 1; i < line.Length; i++)
                    sculpture.Tint(colour, On(line[i - 1], x), On(line[i], x), radius * size, strength, 0.5f, hard, 0, Grain.Skin);
        }
        Vector3 On(Vector3 place, int x) => head.At(place.X * mouthWidth * x, place.Y, place.Z - back - place.X * (mouthWidth - 1) * 0.7f);
        var full = fullness;
        Stain(
            LipColour.Times(female ? new(0.9f, 0.84f, 0.84f) : new(0.95f, 0.91f, 0.91f)),
            0.001f + 0.0034f * full,
            1,
            2,
            new(0, 0.0382f, 0.0895f),
            new(0.0056f, 0.0399f, 0.0892f),
            new(0.0145f, 0.0376f, 0.0855f),
            new(0.0215f, 0.038f, 0.0755f)
        );
        Stain(LipColour, 0.0062f * full, 1, 2.2f, new(0, 0.0312f, 0.088f), new(0.0115f, 0.0322f, 0.086f), new(0.0192f, 0.036f, 0.0775f));
        Stain(
            LipColour.Times(new(0.44f, 0.32f, 0.32f)),
            0.002f,
            0.75f,
            1.3f,
            new(0, 0.035f, 0.0875f),
            new(0.012f, 0.0356f, 0.084f),
            new(0.0215f, 0.038f, 0.075f)
        );

        SweepSection Lip(float x, float y, float z, float radius) =>
            new(head.At(x * mouthWidth, y, z - back - MathF.Abs(x) * (mouthWidth - 1) * 0.7f), radius * 1.1f * fullness * size, radius * fullness * size);

        SweepSection Line(float x, float y, float z) =>
            new(head.At(x * mouthWidth, y, z - back - MathF.Abs(x) * (mouthWidth - 1) * 0.7f), 0.0006f * size, 0.0022f * size);
    }
}
