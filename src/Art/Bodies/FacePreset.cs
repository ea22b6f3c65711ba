namespace GreyBastion.Art;

/// <summary>A preset face, as slider offsets from -1 to 1.</summary>
/// <param name="Brow">How heavy the brow is.</param>
/// <param name="Eyes">The natural colour of the eyes.</param>
/// <param name="Beard">The style of facial hair.</param>
internal sealed partial record FacePreset(float Brow, Colour Eyes, Beard Beard, params (BodyShape Shape, float By)[] Offsets)
{
    private static readonly FacePreset[] men =
    [
        // The rogue.
        new(
            0.6f,
            Colour.Hex(0x5C3D22),
            Beard.None,
            (BodyShape.JawsSize, 0.5f),
            (BodyShape.ChinSize, 0.6f),
            (BodyShape.ChinPronounced, 0.3f),
            (BodyShape.MandibleSize, -0.1f),
            (BodyShape.CheekSize, 0.9f),
            (BodyShape.LowCheekPronounced, -0.4f),
            (BodyShape.NoseSize, 0.3f),
            (BodyShape.MouthSize, -0.5f)
        )
        {
            Hooded = 0.3f,
            Smile = 0.2f,
            Wry = 0.3f,
        },
        // The boxer.
        new(
            1.2f,
            Colour.Hex(0x4E6470),
            Beard.Short,
            (BodyShape.HeadWidth, 0.4f),
            (BodyShape.JawsSize, 1.6f),
            (BodyShape.ChinSize, 0.9f),
            (BodyShape.NoseSize, 0.5f),
            (BodyShape.NoseWidth, 0.7f),
            (BodyShape.NoseFlatten, 0.9f),
            (BodyShape.NoseCurve, 0.5f),
            (BodyShape.EyeSize, -0.2f),
            (BodyShape.EarsSize, 0.4f)
        )
        {
            Hooded = 0.6f,
            Thick = 1.2f,
            Smile = -0.2f,
            Arch = -0.001f,
            Age = 0.25f,
        },
        // The outlaw.
        new(
            0.8f,
            Colour.Hex(0x4F6B3A),
            Beard.Stubble,
            (BodyShape.HeadWidth, -0.6f),
            (BodyShape.MandibleSize, 0.1f),
            (BodyShape.JawsSize, 0.3f),
            (BodyShape.CheekSize, 1.2f),
            (BodyShape.LowCheekPronounced, -0.8f),
            (BodyShape.NosePronounced, 0.4f),
            (BodyShape.NoseCurve, 1),
            (BodyShape.LipsSize, -0.6f),
            (BodyShape.MouthSize, 0.3f),
            (BodyShape.EyeRotation, 0.4f),
            (BodyShape.EyeSize, -0.2f)
        )
        {
            Hooded = 0.7f,
            Thick = 0.8f,
            Smile = 0.4f,
            Wry = -0.5f,
            Age = 0.5f,
            Scars = [(new(0.0425f, 0.0885f), new(0.046f, 0.063f))],
        },
        // The musician.
        new(
            0.4f,
            Colour.Hex(0x2E1D12),
            Beard.Goatee,
            (BodyShape.HeadWidth, 0.2f),
            (BodyShape.NoseWidth, 1.2f),
            (BodyShape.NoseFlatten, 0.7f),
            (BodyShape.LipsSize, 1.2f),
            (BodyShape.MouthSize, 0.5f),
            (BodyShape.CheekSize, 1.1f),
            (BodyShape.JawsSize, 0.3f),
            (BodyShape.EyeSize, 0.2f)
        )
        {
            Hooded = 0.2f,
            Thick = 1.1f,
            Smile = 1.6f,
            Arch = 0.001f,
        },
        // The farm boy.
        new(
            0.9f,
            Colour.Hex(0x46565E),
            Beard.Short,
            (BodyShape.HeadWidth, -0.4f),
            (BodyShape.JawsSize, 0.9f),
            (BodyShape.ChinSize, 0.5f),
            (BodyShape.MandibleSize, -0.9f),
            (BodyShape.LowCheekPronounced, -0.7f),
            (BodyShape.CheekSize, 1.5f),
            (BodyShape.MouthSize, -0.1f),
            (BodyShape.NoseInclination, 0.2f),
            (BodyShape.NoseSize, 0.1f),
            (BodyShape.LipsSize, 0.4f),
            (BodyShape.EyeSize, 0.5f),
            (BodyShape.EarsSize, 0.2f),
            (BodyShape.EarsRotation, 0.2f)
        )
        {
            Thick = 1.2f,
            Hooded = -0.1f,
            Smile = 0.3f,
            Arch = 0,
            IsFreckled = true,
        },
        // The captain.
        new(
            1.5f,
            Colour.Hex(0x68747C),
            Beard.Full,
            (BodyShape.HeadWidth, 0.2f),
            (BodyShape.NoseSize, 1.2f),
            (BodyShape.NoseCurve, 0.8f),
            (BodyShape.NoseWidth, 0.3f),
            (BodyShape.EyeSize, -0.3f),
            (BodyShape.MandibleSize, 0.5f),
            (BodyShape.JawsSize, 0.9f),
            (BodyShape.LowCheekPronounced, 0.5f),
            (BodyShape.EarsSize, 0.5f)
        )
        {
            Hooded = 0.8f,
            Thick = 1.45f,
            Smile = -0.3f,
            Wry = 0.3f,
            Arch = -0.0005f,
            Age = 0.6f,
        },
    ];

    private static readonly FacePreset[] women =
    [
        // The girl next door.
        new(
            -0.3f,
            Colour.Hex(0x5C3D22),
            Beard.None,
            (BodyShape.CheekSize, 0.4f),
            (BodyShape.LipsSize, 0.3f),
            (BodyShape.MouthSize, -0.5f),
            (BodyShape.NoseWidth, 0.5f),
            (BodyShape.EyeSize, -0.25f),
            (BodyShape.MandibleSize, -0.4f)
        )
        {
            Hooded = 0.1f,
            Rouge = 0.7f,
            Smile = 1.3f,
        },
        // The duellist.
        new(
            -0.1f,
            Colour.Hex(0x3E7462),
            Beard.None,
            (BodyShape.NoseSize, 0.5f),
            (BodyShape.HeadWidth, -0.5f),
            (BodyShape.CheekSize, 1.8f),
            (BodyShape.LowCheekPronounced, -1),
            (BodyShape.EyeRotation, 1),
            (BodyShape.NosePronounced, 0.8f),
            (BodyShape.NoseCurve, 0.5f),
            (BodyShape.NoseWidth, -0.1f),
            (BodyShape.MandibleSize, -0.9f),
            (BodyShape.ChinSize, -0.2f),
            (BodyShape.LipsSize, -0.8f),
            (BodyShape.MouthSize, 0.5f),
            (BodyShape.EyeSize, -0.3f)
        )
        {
            Hooded = 0.6f,
            Thick = 0.8f,
            Rouge = 0.3f,
            Smile = 0.6f,
            Wry = 0.3f,
            Arch = 0.0022f,
            IsFreckled = true,
        },
        // The detective.
        new(
            0.5f,
            Colour.Hex(0x50697A),
            Beard.None,
            (BodyShape.NoseWidth, -0.5f),
            (BodyShape.MouthSize, -0.8f),
            (BodyShape.HeadWidth, -0.1f),
            (BodyShape.JawsSize, 1.3f),
            (BodyShape.MandibleSize, -0.2f),
            (BodyShape.CheekSize, 1.2f),
            (BodyShape.NosePronounced, 0.7f),
            (BodyShape.NoseCurve, 0.7f),
            (BodyShape.NoseSize, 0.6f),
            (BodyShape.LipsSize, 0.6f),
            (BodyShape.ChinSize, 0.8f),
            (BodyShape.EyeSize, -0.5f),
            (BodyShape.LowCheekPronounced, -0.7f)
        )
        {
            Hooded = 0.9f,
            Thick = 1.25f,
            Rouge = 0.9f,
            Smile = -0.4f,
            Wry = -0.3f,
            Arch = -0.0004f,
        },
        // The singer.
        new(
            -0.3f,
            Colour.Hex(0x2A1A10),
            Beard.None,
            (BodyShape.HeadWidth, 0.7f),
            (BodyShape.LowCheekPronounced, 1.2f),
            (BodyShape.LipsSize, 1.5f),
            (BodyShape.MouthSize, 0.4f),
            (BodyShape.NoseWidth, 1.6f),
            (BodyShape.NoseFlatten, 0.8f),
            (BodyShape.CheekSize, 1.1f),
            (BodyShape.EyeSize, 0.1f)
        )
        {
            Hooded = 0.35f,
            Thick = 1.1f,
            Smile = 1.4f,
            Arch = 0.0016f,
        },
        // The sailor.
        new(
            0.3f,
            Colour.Hex(0x667848),
            Beard.None,
            (BodyShape.LipsSize, -0.2f),
            (BodyShape.HeadWidth, 0.6f),
            (BodyShape.JawsSize, 1.6f),
            (BodyShape.ChinSize, 0.9f),
            (BodyShape.MouthSize, 1.1f),
            (BodyShape.NoseSize, 0.5f),
            (BodyShape.NoseWidth, 0.5f),
            (BodyShape.NoseCurve, 0.5f),
            (BodyShape.EyeSize, -0.3f),
            (BodyShape.LowCheekPronounced, 0.2f),
            (BodyShape.CheekSize, 1)
        )
        {
            Hooded = 0.7f,
            Thick = 1.45f,
            Rouge = 0.35f,
            Smile = 2.3f,
            Wry = 0.4f,
            Arch = -0.0008f,
            Scars = [(new(-0.0445f, 0.0885f), new(-0.0465f, 0.068f))],
        },
        // The tinkerer.
        new(
            -0.6f,
            Colour.Hex(0x6B5A3A),
            Beard.None,
            (BodyShape.HeadWidth, 1.3f),
            (BodyShape.MandibleSize, -0.9f),
            (BodyShape.ChinSize, -0.4f),
            (BodyShape.LowCheekPronounced, 1.5f),
            (BodyShape.NoseSize, -0.8f),
            (BodyShape.NoseInclination, 0.7f),
            (BodyShape.EyeSize, 0.35f),
            (BodyShape.MouthSize, -1.1f),
            (BodyShape.LipsSize, 0.9f)
        )
        {
            Thick = 0.75f,
            Rouge = 0.4f,
            Smile = 1.7f,
            Arch = 0.0024f,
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

    /// <summary>How red a woman's lips are, from 0 for bare ones.</summary>
    public float Rouge { get; init; } = 1;

    /// <summary>How much higher the right brow is than the left one.</summary>
    public float Wry { get; init; }

    /// <summary>How deep the lines of age are, from 0 to 1.</summary>
    public float Age { get; init; }

    /// <summary>The ends of its scars, in metres to the right of and above the head joint.</summary>
    public (Vector2 From, Vector2 To)[] Scars { get; init; } = [];

    /// <summary>Whether it has freckles.</summary>
    public bool IsFreckled { get; init; }

    /// <summary>The face of a head id: 201 to 206, or that of one person.</summary>
    public static FacePreset Of(bool female, int head) =>
        head switch
        {
            Healer => healer,
            Jeweller => jeweller,
            Smith => smith,
            _ => (female ? women : men)[Math.Clamp(head - 201, 0, 5)],
        };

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
