using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A range from which each particle takes a random value.</summary>
public readonly record struct FloatRange(float Low, float High)
{
    /// <summary>Always the same value.</summary>
    public static implicit operator FloatRange(float value) => new(value, value);

    /// <summary>From the lower to the higher one.</summary>
    public static implicit operator FloatRange((float Low, float High) range) => new(range.Low, range.High);

    /// <summary>Interpolates between the two ends.</summary>
    public float At(float fraction) => Low + (High - Low) * fraction;
}

/// <summary>The particle textures.</summary>
public enum ParticleShape
{
    Dot,
    Spark,
    Smoke,
    Flame,
    Drop,
    Shard,
    Ring,
    Star,
    Bolt,
    Cross,
    Flake,
    Streak,
}

/// <summary>One source of particles within an effect.</summary>
public sealed record Emitter(ParticleShape Shape)
{
    /// <summary>Particles emitted at once at the start.</summary>
    public int Burst { get; init; }

    /// <summary>Particles emitted per second for <see cref="Duration"/> seconds.</summary>
    public float Rate { get; init; }

    /// <summary>Seconds for which it emits; 0 is the effect's length.</summary>
    public float Duration { get; init; }

    /// <summary>Seconds before it begins.</summary>
    public float Delay { get; init; }

    /// <summary>Seconds that a particle lives.</summary>
    public FloatRange Life { get; init; } = 0.5f;

    /// <summary>The initial speed in metres per second.</summary>
    public FloatRange Speed { get; init; }

    /// <summary>The initial size in metres.</summary>
    public FloatRange Size { get; init; } = 0.1f;

    /// <summary>Its size at the end, as a multiple of the first.</summary>
    public float Growth { get; init; } = 1;

    /// <summary>The emission direction in the effect's local space.</summary>
    public Vector3 Direction { get; init; } = Vector3.UnitY;

    /// <summary>The cone's half angle in degrees; 180 emits in all directions.</summary>
    public float Spread { get; init; } = 180;

    /// <summary>The half extents of the spawn box.</summary>
    public Vector3 SpawnExtents { get; init; }

    /// <summary>The centre of the spawn box.</summary>
    public Vector3 Offset { get; init; }

    /// <summary>The downward acceleration in m/s²; negative rises.</summary>
    public float Gravity { get; init; }

    /// <summary>Air resistance: at 1, a third of the speed is left after a second.</summary>
    public float Drag { get; init; }

    /// <summary>The start colour.</summary>
    public Colour From { get; init; } = Colour.White;

    /// <summary>The end colour.</summary>
    public Colour To { get; init; } = Colour.Clear;

    /// <summary>Above 0 the particle is additive with this brightness; at 0 it is alpha-blended and lit by the room.</summary>
    public float Emission { get; init; }

    /// <summary>How far it is stretched along its velocity, in seconds of flight.</summary>
    public float Stretch { get; init; }

    /// <summary>The largest rotation speed in degrees per second, in either direction.</summary>
    public float Spin { get; init; }

    /// <summary>Whether it lies still once it falls to the floor below the effect.</summary>
    public bool LandsOnFloor { get; init; }

    /// <summary>Whether particles are simulated in the effect's local space.</summary>
    public bool IsLocal { get; init; }

    /// <summary>Whether it lies flat on the floor instead of facing the camera.</summary>
    public bool IsFlat { get; init; }
}
