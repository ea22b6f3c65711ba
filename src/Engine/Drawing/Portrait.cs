using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Describes how a model is rendered into an icon.</summary>
/// <param name="subject">Builds the model; called once, on any thread.</param>
public sealed class Portrait(Template subject)
{
    /// <summary>The default lighting of icons.</summary>
    public static readonly Mood Light = new()
    {
        KeyFrom = new(-0.5f, 0.9f, -0.75f),
        KeyStrength = 1.05f,
        FogDensity = 0,
        FillStrength = 1.25f,
    };

    /// <summary>Lighting for people: warm from one side, so that it models their faces, and weaker than that of icons, which would bleach skin.</summary>
    public static readonly Mood PeopleLight = Light with
    {
        KeyFrom = new(-0.95f, 0.7f, -1),
        Key = Colour.Hex(0xFFF3E6),
        KeyStrength = 0.73f,
        KeySoftness = 0.55f,
        Sky = Colour.Hex(0x738BB2),
        Rim = Colour.Hex(0x9FBCE8),
        Ground = Colour.Hex(0x9C8A82),
        FillStrength = 0.38f,
        Exposure = 0.6f,
        HasFineShadows = true,
        ShadowStrength = 0.7f,
        HighlightTint = new Colour(0.525f, 0.5f, 0.49f),
    };

    /// <summary>How much below the camera somebody who poses turns his face, a metre before it: a lowered chin looks better than a raised one.</summary>
    public const float ChinDown = 0.075f;

    /// <summary>Builds the model.</summary>
    public Template Subject => subject;

    /// <summary>The model's rotation; the camera looks along +z.</summary>
    public Quaternion Rotation { get; init; } = Quaternion.Identity;

    /// <summary>The heights in metres at the lower and the upper edge; null fits the whole model.</summary>
    public (float Low, float High)? Frame { get; init; }

    /// <summary>The joint in the middle of the picture, which is turned to the camera before <see cref="Rotation"/>; null leaves the model as it stands.</summary>
    public int? Middle { get; init; }

    /// <summary>The zoom relative to fitting the whole model.</summary>
    public float Zoom { get; init; } = 1;

    /// <summary>The vertical field of view in degrees.</summary>
    public float FieldOfView { get; init; } = 24;

    /// <summary>Where the camera stands for an opaque picture of a whole scene; null fits it to the model.</summary>
    public Viewpoint? Eye { get; init; }

    /// <summary>The lighting.</summary>
    public Mood Mood { get; init; } = Light;
}
