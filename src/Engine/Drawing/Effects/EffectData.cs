namespace GreyBastion.Engine;

/// <summary>An effect's definition: particle emitters, with an optional light, decal and camera shake.</summary>
public sealed record EffectData(params Emitter[] Emitters)
{
    /// <summary>Seconds for which it emits; particles live on after that. 0 emits until stopped.</summary>
    public float Length { get; init; } = 1;

    /// <summary>Whether it looks as if it had always been there, like a fire in a room.</summary>
    public bool IsSteady { get; init; }

    /// <summary>A light that flashes and fades.</summary>
    public Flash? Flash { get; init; }

    /// <summary>The decal that it leaves on the floor.</summary>
    public DecalData? Decal { get; init; }

    /// <summary>How strongly it shakes nearby cameras.</summary>
    public float Shake { get; init; }
}

/// <summary>An effect's light: colour, intensity, range in metres and duration; a duration of 0 lasts while the effect emits.</summary>
public sealed record Flash(Colour Colour, float Strength, float Reach, float Seconds);

/// <summary>A decal's definition: shape, colour, size in metres and lifetime.</summary>
public sealed record DecalData(DecalShape Shape, Colour Colour, FloatRange Size, float Seconds = 20);

/// <summary>The decal textures.</summary>
public enum DecalShape
{
    Splash,
    Scorch,
    Crack,
    Puddle,
    Ring,
    Soft,
}
