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
            0.5f,
            Colour.Hex(0x5C3D22),
            Beard.None,
            (BodyShape.JawsSize, 0.2f),
            (BodyShape.ChinSize, 0.2f),
            (BodyShape.CheekSize, 0.5f),
            (BodyShape.NosePronounced, 0.2f)
        )
        {
            Thick = 0.95f,
            Smile = 0.8f,
            Wry = 0.15f,
        },
        new(
            1.2f,
            Colour.Hex(0x3E6A86),
            Beard.Short,
            (BodyShape.HeadWidth, 0.8f),
            (BodyShape.JawsSize, 1.7f),
            (BodyShape.ChinSize, 1.2f),
            (BodyShape.NoseSize, 0.7f),
            (BodyShape.NoseWidth, 0.7f),
            (BodyShape.NoseFlatten, 0.4f),
            (BodyShape.EyeSize, -0.3f),
            (BodyShape.EarsSize, 0.3f)
        )
        {
            Hooded = 0.6f,
            Thick = 1.3f,
            Smile = -1.4f,
            Wry = 0,
            Arch = -0.0014f,
            Age = 0.35f,
        },
        new(
            0.7f,
            Colour.Hex(0x4F6B3A),
            Beard.Stubble,
            (BodyShape.HeadWidth, -0.7f),
            (BodyShape.NoseSize, 0.4f),
            (BodyShape.NosePronounced, 0.9f),
            (BodyShape.NoseCurve, 1.2f),
            (BodyShape.LowCheekPronounced, -1f),
            (BodyShape.CheekSize, 1.3f),
            (BodyShape.MandibleSize, 1f),
            (BodyShape.ChinPronounced, 0.5f),
            (BodyShape.LipsSize, -0.5f),
            (BodyShape.EyeRotation, -0.4f)
        )
        {
            Hooded = 0.5f,
            Thick = 0.8f,
            Smile = -0.2f,
            Wry = -0.8f,
            Arch = 0.0018f,
            Age = 0.6f,
        },
        new(
            0.6f,
            Colour.Hex(0x2E1D12),
            Beard.Goatee,
            (BodyShape.HeadWidth, 0.2f),
            (BodyShape.NoseWidth, 1.4f),
            (BodyShape.NoseFlatten, 0.9f),
            (BodyShape.LipsSize, 1.5f),
            (BodyShape.MouthSize, 0.5f),
            (BodyShape.CheekSize, 1f),
            (BodyShape.JawsSize, 0.4f),
            (BodyShape.EyeSize, 0.3f)
        )
        {
            Thick = 1.15f,
            Smile = 1.8f,
            Wry = 0,
            Arch = 0.0012f,
        },
        new(
            -0.1f,
            Colour.Hex(0x47708C),
            Beard.None,
            (BodyShape.HeadWidth, 0.2f),
            (BodyShape.JawsSize, -0.9f),
            (BodyShape.ChinSize, -0.6f),
            (BodyShape.MandibleSize, -0.6f),
            (BodyShape.NoseSize, -0.8f),
            (BodyShape.NoseInclination, 1.1f),
            (BodyShape.EyeSize, 0.6f),
            (BodyShape.LowCheekPronounced, 0.9f),
            (BodyShape.EarsSize, 0.5f),
            (BodyShape.EarsRotation, 0.5f)
        )
        {
            Thick = 0.7f,
            Smile = 1,
            Wry = 0.2f,
            Arch = 0.001f,
            IsFreckled = true,
        },
        new(
            1.4f,
            Colour.Hex(0x6B6E70),
            Beard.Full,
            (BodyShape.HeadWidth, 0.7f),
            (BodyShape.NoseSize, 1.1f),
            (BodyShape.NoseCurve, 0.7f),
            (BodyShape.NoseWidth, 0.4f),
            (BodyShape.EyeSize, -0.5f),
            (BodyShape.MandibleSize, 0.6f),
            (BodyShape.JawsSize, 0.8f),
            (BodyShape.LowCheekPronounced, 0.7f),
            (BodyShape.EarsSize, 0.6f),
            (BodyShape.MouthSize, 0.4f)
        )
        {
            Hooded = 1,
            Thick = 1.5f,
            Smile = -0.9f,
            Wry = 0.15f,
            Arch = -0.001f,
            Age = 1,
        },
    ];

    private static readonly FacePreset[] women =
    [
        new(
            -0.3f,
            Colour.Hex(0x5C3D22),
            Beard.None,
            (BodyShape.JawsSize, -0.36f),
            (BodyShape.ChinSize, 0.19f),
            (BodyShape.CheekSize, 0.55f),
            (BodyShape.LipsSize, 0.36f),
            (BodyShape.EyeSize, 0.2f)
        )
        {
            Thick = 1.05f,
            Smile = 1,
            Wry = 0,
            Arch = 0.0006f,
        },
        new(
            -0.2f,
            Colour.Hex(0x3E7A6A),
            Beard.None,
            (BodyShape.HeadWidth, -0.73f),
            (BodyShape.CheekSize, 1.22f),
            (BodyShape.LowCheekPronounced, 0.47f),
            (BodyShape.JawsSize, -0.55f),
            (BodyShape.EyeRotation, 0.81f),
            (BodyShape.NoseSize, -0.73f),
            (BodyShape.LipsSize, 0.54f),
            (BodyShape.EyeSize, -0.1f)
        )
        {
            Hooded = 0.55f,
            Thick = 1.05f,
            Smile = -0.9f,
            Wry = 0.1f,
            Arch = 0.0004f,
        },
        new(
            0f,
            Colour.Hex(0x44708F),
            Beard.None,
            (BodyShape.HeadWidth, -0.68f),
            (BodyShape.MandibleSize, 0.47f),
            (BodyShape.NosePronounced, 1.09f),
            (BodyShape.NoseCurve, 0.68f),
            (BodyShape.ChinPronounced, 0.73f),
            (BodyShape.LipsSize, -0.14f),
            (BodyShape.EyeSize, -0.14f)
        )
        {
            Hooded = 0.3f,
            Thick = 1.1f,
            Smile = -0.5f,
            Wry = -0.2f,
            Arch = -0.0006f,
            Age = 0.15f,
        },
        new(
            -0.3f,
            Colour.Hex(0x2A1A10),
            Beard.None,
            (BodyShape.HeadWidth, 0.41f),
            (BodyShape.LowCheekPronounced, 0.92f),
            (BodyShape.JawsSize, -0.14f),
            (BodyShape.LipsSize, 2.01f),
            (BodyShape.MouthSize, 0.46f),
            (BodyShape.NoseWidth, 2.01f),
            (BodyShape.NoseFlatten, 1.09f),
            (BodyShape.CheekSize, 1.09f),
            (BodyShape.EyeSize, 0.27f)
        )
        {
            Thick = 1.35f,
            Smile = 1.5f,
            Wry = 0,
            Arch = 0.0004f,
        },
        new(
            0.3f,
            Colour.Hex(0x6A7B44),
            Beard.None,
            (BodyShape.HeadWidth, 0.55f),
            (BodyShape.JawsSize, 0.27f),
            (BodyShape.ChinSize, 0.41f),
            (BodyShape.CheekSize, 0.81f),
            (BodyShape.LowCheekPronounced, 0.54f),
            (BodyShape.EyeSize, -0.1f),
            (BodyShape.MouthSize, 0.92f),
            (BodyShape.LipsSize, -0.36f),
            (BodyShape.NoseSize, 0.73f),
            (BodyShape.NoseCurve, 0.55f)
        )
        {
            Hooded = 0.4f,
            Thick = 1.3f,
            Smile = 0.2f,
            Wry = 0.8f,
            Arch = -0.0014f,
            Age = 0.3f,
        },
        new(
            -0.5f,
            Colour.Hex(0x6B5A3A),
            Beard.None,
            (BodyShape.HeadWidth, 0.55f),
            (BodyShape.JawsSize, -0.6f),
            (BodyShape.MandibleSize, -0.7f),
            (BodyShape.ChinSize, -0.55f),
            (BodyShape.LowCheekPronounced, 0.3f),
            (BodyShape.NoseSize, -1.46f),
            (BodyShape.NoseInclination, 1.65f),
            (BodyShape.EyeSize, 0.41f),
            (BodyShape.EyeRotation, 0.14f),
            (BodyShape.MouthSize, -0.73f),
            (BodyShape.LipsSize, 0.55f)
        )
        {
            Thick = 0.85f,
            Smile = 1.6f,
            Wry = 0,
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

    /// <summary>How far the corners of the mouth rise beside others.</summary>
    public float Smile { get; init; }

    /// <summary>How much higher the right corner of the mouth and the right brow are than the left ones.</summary>
    public float Wry { get; init; }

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
