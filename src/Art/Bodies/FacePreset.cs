namespace GreyBastion.Art;

/// <summary>A preset face, as slider offsets from -1 to 1.</summary>
/// <param name="Brow">How heavy the brow is.</param>
/// <param name="Eyes">The natural colour of the eyes.</param>
/// <param name="Beard">The style of facial hair.</param>
internal sealed record FacePreset(float Brow, Colour Eyes, Beard Beard, params (BodyShape Shape, float By)[] Offsets)
{
    private static readonly FacePreset[] men =
    [
        new(
            0.4f,
            Colour.Hex(0x5C3D22),
            Beard.None,
            (BodyShape.JawsSize, -0.1f),
            (BodyShape.ChinSize, 0.3f),
            (BodyShape.MandibleSize, -0.2f),
            (BodyShape.CheekSize, 0.5f)
        )
        {
            Thick = 0.85f,
        },
        new(
            0.9f,
            Colour.Hex(0x3E6A86),
            Beard.Short,
            (BodyShape.HeadWidth, 0.4f),
            (BodyShape.JawsSize, 0.9f),
            (BodyShape.ChinSize, 0.7f),
            (BodyShape.NoseSize, 0.5f),
            (BodyShape.NoseWidth, 0.3f),
            (BodyShape.EyeSize, -0.35f)
        )
        {
            Hooded = 0.4f,
            Thick = 1.15f,
            Arch = -0.001f,
            Age = 0.3f,
        },
        new(
            0.4f,
            Colour.Hex(0x4F6B3A),
            Beard.Stubble,
            (BodyShape.HeadWidth, -0.8f),
            (BodyShape.NosePronounced, 0.6f),
            (BodyShape.NoseCurve, 0.6f),
            (BodyShape.LowCheekPronounced, -0.8f),
            (BodyShape.CheekSize, 0.6f),
            (BodyShape.MandibleSize, 0.6f),
            (BodyShape.ChinPronounced, 0.3f)
        )
        {
            Hooded = 0.3f,
            Thick = 0.75f,
            Arch = 0.0016f,
            Age = 0.7f,
        },
        new(
            0.6f,
            Colour.Hex(0x2E1D12),
            Beard.Goatee,
            (BodyShape.NoseWidth, 0.9f),
            (BodyShape.NoseFlatten, 0.6f),
            (BodyShape.LipsSize, 0.9f),
            (BodyShape.MouthSize, 0.3f),
            (BodyShape.CheekSize, 0.4f),
            (BodyShape.JawsSize, 0.2f),
            (BodyShape.EyeSize, 0.2f)
        )
        {
            Arch = 0.001f,
        },
        new(
            0.1f,
            Colour.Hex(0x47708C),
            Beard.Stubble,
            (BodyShape.JawsSize, -0.5f),
            (BodyShape.ChinSize, -0.3f),
            (BodyShape.NoseSize, -0.5f),
            (BodyShape.NoseInclination, 0.6f),
            (BodyShape.EyeSize, 0.5f),
            (BodyShape.LowCheekPronounced, 0.5f),
            (BodyShape.HeadWidth, 0.1f)
        )
        {
            Thick = 0.7f,
            IsFreckled = true,
        },
        new(
            1.2f,
            Colour.Hex(0x6B6E70),
            Beard.Full,
            (BodyShape.HeadWidth, 0.6f),
            (BodyShape.NoseSize, 0.8f),
            (BodyShape.NoseCurve, 0.5f),
            (BodyShape.EyeSize, -0.6f),
            (BodyShape.MandibleSize, 0.6f),
            (BodyShape.JawsSize, 0.6f),
            (BodyShape.LowCheekPronounced, 0.5f),
            (BodyShape.MouthSize, 0.4f)
        )
        {
            Hooded = 1f,
            Thick = 1.3f,
            Age = 1,
        },
    ];

    private static readonly FacePreset[] women =
    [
        new(
            -0.3f,
            Colour.Hex(0x5C3D22),
            Beard.None,
            (BodyShape.JawsSize, -0.2f),
            (BodyShape.ChinSize, 0.1f),
            (BodyShape.CheekSize, 0.3f),
            (BodyShape.LipsSize, 0.2f),
            (BodyShape.EyeSize, 0.15f)
        )
        {
            Thick = 1.05f,
            Arch = 0.0006f,
        },
        new(
            -0.2f,
            Colour.Hex(0x3E7A6A),
            Beard.None,
            (BodyShape.HeadWidth, -0.4f),
            (BodyShape.CheekSize, 1.2f),
            (BodyShape.LowCheekPronounced, -0.5f),
            (BodyShape.JawsSize, -0.3f),
            (BodyShape.EyeRotation, 0.6f),
            (BodyShape.NoseSize, -0.4f),
            (BodyShape.LipsSize, 0.5f)
        )
        {
            Hooded = 0.2f,
            Thick = 0.8f,
            Arch = 0.0014f,
        },
        new(
            0f,
            Colour.Hex(0x44708F),
            Beard.None,
            (BodyShape.HeadWidth, -0.7f),
            (BodyShape.MandibleSize, 0.7f),
            (BodyShape.NosePronounced, 0.6f),
            (BodyShape.NoseCurve, 0.6f),
            (BodyShape.ChinPronounced, 0.4f),
            (BodyShape.LipsSize, -0.4f),
            (BodyShape.EyeSize, -0.1f)
        )
        {
            Hooded = 0.3f,
            Thick = 1.1f,
            Arch = -0.0006f,
            Age = 0.4f,
        },
        new(
            -0.3f,
            Colour.Hex(0x2A1A10),
            Beard.None,
            (BodyShape.HeadWidth, 0.4f),
            (BodyShape.LowCheekPronounced, 0.5f),
            (BodyShape.JawsSize, 0.2f),
            (BodyShape.LipsSize, 1.1f),
            (BodyShape.MouthSize, 0.25f),
            (BodyShape.NoseWidth, 1.1f),
            (BodyShape.NoseFlatten, 0.6f),
            (BodyShape.CheekSize, 0.6f),
            (BodyShape.EyeSize, 0.2f)
        )
        {
            Thick = 1.35f,
            Arch = 0.0004f,
        },
        new(
            0.3f,
            Colour.Hex(0x6A7B44),
            Beard.None,
            (BodyShape.HeadWidth, 0.3f),
            (BodyShape.JawsSize, 0.7f),
            (BodyShape.ChinSize, 0.6f),
            (BodyShape.CheekSize, 0.6f),
            (BodyShape.EyeSize, -0.3f),
            (BodyShape.MouthSize, 0.5f),
            (BodyShape.LipsSize, -0.2f),
            (BodyShape.NoseSize, 0.4f),
            (BodyShape.NoseCurve, 0.3f)
        )
        {
            Hooded = 0.4f,
            Thick = 1.3f,
            Arch = -0.0014f,
            Age = 0.6f,
        },
        new(
            -0.5f,
            Colour.Hex(0x6B5A3A),
            Beard.None,
            (BodyShape.HeadWidth, 0.3f),
            (BodyShape.JawsSize, -0.5f),
            (BodyShape.MandibleSize, -0.6f),
            (BodyShape.ChinSize, -0.3f),
            (BodyShape.LowCheekPronounced, 0.3f),
            (BodyShape.NoseSize, -0.8f),
            (BodyShape.NoseInclination, 0.9f),
            (BodyShape.EyeSize, 0.3f),
            (BodyShape.EyeRotation, 0.1f),
            (BodyShape.MouthSize, -0.4f),
            (BodyShape.LipsSize, 0.3f)
        )
        {
            Thick = 0.85f,
            Arch = 0.0012f,
            IsFreckled = true,
        },
    ];

    /// <summary>How far the brow hangs over the upper lid, from 0 to 1.</summary>
    public float Hooded { get; init; }

    /// <summary>How thick the eyebrows are beside others.</summary>
    public float Thick { get; init; } = 1;

    /// <summary>How high the eyebrows are arched beside others, in metres.</summary>
    public float Arch { get; init; }

    /// <summary>How deep the lines of age are, from 0 to 1.</summary>
    public float Age { get; init; }

    /// <summary>Whether it has freckles.</summary>
    public bool IsFreckled { get; init; }

    /// <summary>The face of a head id, 201 to 206.</summary>
    public static FacePreset Of(bool female, int head) => (female ? women : men)[Math.Clamp(head - 201, 0, 5)];

    /// <summary>The preset's offset for one slider.</summary>
    public float By(BodyShape shape)
    {
        foreach (var step in Offsets)
            if (step.Shape == shape)
                return step.By;
        return 0;
    }
}

internal enum Beard
{
    None,
    Stubble,
    Short,
    Goatee,
    Full,
}
