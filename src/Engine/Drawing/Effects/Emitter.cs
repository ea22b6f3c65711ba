using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A range of chance: each particle takes a value between the two.</summary>
public readonly record struct Extent(float Low, float High)
{
    /// <summary>Always the same value.</summary>
    public static implicit operator Extent(float value) => new(value, value);

    /// <summary>From the lower to the higher one.</summary>
    public static implicit operator Extent((float Low, float High) range) => new(range.Low, range.High);

    /// <summary>The value a part of the way up.</summary>
    public float At(float part) => Low + (High - Low) * part;
}

/// <summary>What a particle looks like.</summary>
public enum ParticleShape { Dot, Spark, Smoke, Flame, Drop, Shard, Ring, Star, Bolt, Cross, Flake, Streak }

/// <summary>One source of particles within an effect.</summary>
public sealed record Emitter(ParticleShape Shape)
{
    /// <summary>How many come out at once at the beginning.</summary>
    public int Burst { get; init; }

    /// <summary>How many come out each second, for as long as <see cref="Stream"/> says.</summary>
    public float Rate { get; init; }

    /// <summary>Seconds for which the stream flows; 0 is as long as the effect.</summary>
    public float Stream { get; init; }

    /// <summary>Seconds before it begins.</summary>
    public float Delay { get; init; }

    /// <summary>Seconds that a particle lives.</summary>
    public Extent Life { get; init; } = 0.5f;

    /// <summary>Metres a second at its birth.</summary>
    public Extent Speed { get; init; }

    /// <summary>Metres across at its birth.</summary>
    public Extent Size { get; init; } = 0.1f;

    /// <summary>Its size at the end, as a multiple of the first.</summary>
    public float Growth { get; init; } = 1;

    /// <summary>Where it flies, in the effect's own space.</summary>
    public Vector3 Direction { get; init; } = Vector3.UnitY;

    /// <summary>How far it may stray from there, in degrees; 180 is everywhere.</summary>
    public float Spread { get; init; } = 180;

    /// <summary>Half the size of the box in which particles are born.</summary>
    public Vector3 Room { get; init; }

    /// <summary>The middle of that box.</summary>
    public Vector3 Offset { get; init; }

    /// <summary>Metres a second gained downwards each second; below 0 it rises.</summary>
    public float Gravity { get; init; }

    /// <summary>How soon the air stops it: at 1, a third of its speed is left after a second.</summary>
    public float Drag { get; init; }

    /// <summary>Its colour at birth.</summary>
    public Colour From { get; init; } = Colour.White;

    /// <summary>Its colour at the end.</summary>
    public Colour To { get; init; } = Colour.Clear;

    /// <summary>Above 0 it shines by itself and adds its light, 1 being as bright as white paper; 0 is matter, lit by the room.</summary>
    public float Light { get; init; }

    /// <summary>How long it is drawn along its way, in seconds of flight.</summary>
    public float Stretch { get; init; }

    /// <summary>Degrees that it turns in a second, either way.</summary>
    public float Spin { get; init; }

    /// <summary>Whether it lies still once it falls to the floor below the effect.</summary>
    public bool LandsOnFloor { get; init; }

    /// <summary>Whether living particles move along with the effect.</summary>
    public bool Follows { get; init; }

    /// <summary>Whether it lies flat on the floor instead of facing the camera.</summary>
    public bool IsFlat { get; init; }
}
