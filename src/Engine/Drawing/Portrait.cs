using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>How a thing is drawn into a picture of its own: icons are renders of their models.</summary>
/// <param name="subject">Puts the thing together; called once, on any thread.</param>
public sealed class Portrait(Template subject)
{
    /// <summary>The light in which things are shown.</summary>
    public static readonly Mood Light = new() { KeyFrom = new(-0.5f, 0.9f, -0.75f), KeyStrength = 1.05f, FogDensity = 0, FillStrength = 1.25f };

    /// <summary>Puts the thing together.</summary>
    public Template Subject => subject;

    /// <summary>Its turn before it is drawn; the eye looks along +z.</summary>
    public Quaternion Turn { get; init; } = Quaternion.Identity;

    /// <summary>How much nearer the eye is than it takes to see all.</summary>
    public float Zoom { get; init; } = 1;

    /// <summary>The light on it.</summary>
    public Mood Mood { get; init; } = Light;
}
