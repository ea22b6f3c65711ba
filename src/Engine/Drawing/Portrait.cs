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

    /// <summary>Builds the model.</summary>
    public Template Subject => subject;

    /// <summary>The model's rotation; the camera looks along +z.</summary>
    public Quaternion Rotation { get; init; } = Quaternion.Identity;

    /// <summary>The zoom relative to fitting the whole model.</summary>
    public float Zoom { get; init; } = 1;

    /// <summary>Where the camera stands for an opaque picture of a whole scene; null fits it to the model.</summary>
    public Viewpoint? Eye { get; init; }

    /// <summary>The lighting.</summary>
    public Mood Mood { get; init; } = Light;
}
