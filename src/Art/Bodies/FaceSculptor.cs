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
        mouthWidth = (female ? 0.96f : 1.04f) * (1 + head.By(BodyShape.MouthSize, 0.2f));
        fullness = (female ? 1.1f : 0.92f) * (1 + head.By(BodyShape.LipsSize, 0.35f));
    }

    private Colour LipColour =>
        recipe.Mouth is { } painted ? recipe.Skin.Mix(painted, 0.75f) : recipe.Skin.Times(female ? new(0.89f, 0.69f, 0.67f) : new(0.85f, 0.72f, 0.69f));

    public void Nose()
    {
        var big = (female ? 0.84f : 0.97f) * (1 + head.By(BodyShape.NoseSize, 0.22f));
        var wide = big * (1 + head.By(BodyShape.NoseWidth, 0.3f));
        var up = head.By(BodyShape.NosePosition, 0.0065f) + (female ? 0.0015f : 0);
        var forward = MathF.Max(head.By(BodyShape.NosePronounced, 0.009f), head.By(BodyShape.NosePronounced, 0.0055f)) - (female ? 0.0022f : 0);
        var tip = head.By(BodyShape.NoseInclination, 0.006f) + (female ? 0.0015f : 0);
        var hump = head.By(BodyShape.NoseCurve, 0.0055f) + (female ? -0.0012f : 0.0003f);
        var flat = head.By(BodyShape.NoseFlatten, 0.006f);
        sculpture.Sweep(
            fine with
            {
                Blend = 0.012f,
            },
            Vector3.UnitX,
            new(head.At(0, 0.113f, 0.0735f - flat * 0.5f), 0.0062f * wide * size, 0.0068f * size),
            Bridge(0.1f + up * 0.3f, 0.0742f, hump * 0.3f - flat + forward * 0.15f, 0.0052f, 0.0068f),
            Bridge(0.0865f + up * 0.6f, 0.0815f, hump - flat + forward * 0.45f, 0.0056f, 0.0072f),
            Bridge(0.073f + up + tip * 0.6f, 0.0883f, forward - flat * 0.3f, 0.0066f, 0.0072f)
        );
        sculpture.Ball(
            fine with
            {
                Blend = 0.007f,
            },
            head.At(0, 0.0648f + up + tip, 0.0915f + forward),
            head.Radii(0.0092f * wide, 0.0088f * big, 0.0088f * big)
        );
        // The column between the nostrils.
        sculpture.Cone(
            fine with
            {
                Blend = 0.005f,
            },
            head.At(0, 0.061f + up + tip * 0.9f, 0.0915f + forward * 0.9f),
            head.At(0, 0.057f + up + tip * 0.8f, 0.083f + forward * 0.6f),
            0.0036f * big * size,
            0.0036f * big * size
        );
        foreach (var x in HeadFrame.Sides)
        {
            // The wall from the corner of the eye to the wing.
            sculpture.Cone(
                fine with
                {
                    Blend = 0.019f,
                },
                head.At(0.0065f * wide * x, 0.0965f + up * 0.4f, 0.0688f - flat * 0.5f),
                head.At(0.0088f * wide * x, 0.0685f + up + tip * 0.5f, 0.0782f + forward * 0.6f),
                0.0048f * size,
                0.0066f * size
            );
            sculpture.Ball(
                fine with
                {
                    Blend = 0.006f,
                },
                head.At(0.0119f * wide * x, 0.061f + up + tip * 0.6f, 0.0845f + forward * 0.7f),
                head.Radii(0.006f * wide, 0.0068f * big, 0.0084f * big),
                Quaternion.CreateFromAxisAngle(Vector3.UnitY, 0.35f * x)
            );
            sculpture.Ball(
                fine.Cutting with
                {
                    Blend = 0.0025f,
                },
                head.At(0.0068f * wide * x, 0.0538f + up + tip * 0.75f, 0.0885f + forward * 0.8f),
                head.Radii(0.0031f * wide, 0.0024f, 0.0048f)
            );
            var shadow = recipe.Skin.Times(new(0.46f, 0.31f, 0.28f));
            var nostril = head.At(0.0066f * wide * x, 0.0543f + up + tip * 0.75f, 0.0885f + forward * 0.8f);
            sculpture.Tint(shadow, nostril, nostril, 0.0036f * big * size, 0.9f, -1, 1.6f, 0, Grain.Skin);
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
        var back = MathF.Max(0, fullness - 0.9f) * 0.0055f + (female ? 0.0012f : 0);
        var lip = fine with { Blend = 0.0045f, Detail = 5 };
        sculpture.Sweep(
            lip,
            Vector3.UnitY,
            Lip(-0.0238f, 0.0358f, 0.0712f, 0.0016f),
            Lip(-0.0065f, 0.04f, 0.0834f, 0.0036f),
            Lip(0, 0.0394f, 0.0846f, 0.0036f),
            Lip(0.0065f, 0.04f, 0.0834f, 0.0036f),
            Lip(0.0238f, 0.0358f, 0.0712f, 0.0016f)
        );
        sculpture.Sweep(
            lip.On(Humanoid.Jaw),
            Vector3.UnitY,
            Lip(-0.0226f, 0.0345f, 0.0708f, 0.0016f),
            Lip(-0.0072f, 0.0301f, 0.0812f, 0.0045f),
            Lip(0.0072f, 0.0301f, 0.0812f, 0.0045f),
            Lip(0.0226f, 0.0345f, 0.0708f, 0.0016f)
        );
        // The lips meet in a groove, and a shallow one leads up to the nose.
        sculpture.Sweep(
            fine.Cutting with
            {
                Blend = 0.0016f,
                Detail = 5,
            },
            Vector3.UnitY,
            Line(-0.022f, 0.0354f, 0.0745f),
            Line(0, 0.0348f, 0.0895f),
            Line(0.022f, 0.0354f, 0.0745f)
        );
        sculpture.Cone(fine.Cutting with { Blend = 0.004f }, head.At(0, 0.0525f, 0.0872f), head.At(0, 0.0452f, 0.0892f), 0.0024f * size, 0.003f * size);

        void Stain(Colour colour, float x, float y, float toX, float toY, float radius, float strength, float hard) =>
            sculpture.Tint(
                colour,
                head.At(x * mouthWidth, y, 0.0845f - MathF.Abs(x) * 0.3f),
                head.At(toX * mouthWidth, toY, 0.0845f - MathF.Abs(toX) * 0.4f),
                radius * size,
                strength,
                0.4f,
                hard,
                0,
                Grain.Skin
            );
        var full = fullness;
        foreach (var x in HeadFrame.Sides)
        {
            Stain(LipColour.Times(new(0.9f, 0.84f, 0.84f)), 0.004f * x, 0.0382f, 0.0185f * x, 0.0367f, 0.0015f + 0.0034f * full, 1, 3);
            Stain(LipColour, 0.001f * x, 0.0308f, 0.0145f * x, 0.0326f, 0.0062f * full, 1, 3);
        }
        var between = LipColour.Times(new(0.44f, 0.32f, 0.32f));
        foreach (var x in HeadFrame.Sides)
            Stain(between, 0, 0.0347f, 0.0215f * x, 0.0354f, 0.0019f, 0.8f, 1.5f);

        SweepSection Lip(float x, float y, float z, float radius) =>
            new(head.At(x * mouthWidth, y, z - back - MathF.Abs(x) * (mouthWidth - 1) * 0.7f), radius * 1.1f * fullness * size, radius * fullness * size);

        SweepSection Line(float x, float y, float z) =>
            new(head.At(x * mouthWidth, y, z - back - MathF.Abs(x) * (mouthWidth - 1) * 0.7f), 0.0007f * size, 0.0035f * size);
    }
}
