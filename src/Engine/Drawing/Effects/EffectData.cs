namespace GreyBastion.Engine;

/// <summary>An effect: sources of particles, and what else belongs to it.</summary>
public sealed record EffectData(params Emitter[] Emitters)
{
    /// <summary>Seconds for which its sources may flow; the last particles live on after that. 0 flows until it is stopped.</summary>
    public float Length { get; init; } = 1;

    /// <summary>A light that flares up and dies away.</summary>
    public Flash? Flash { get; init; }

    /// <summary>What it leaves on the floor below it.</summary>
    public Mark? Mark { get; init; }

    /// <summary>How strongly it shakes the cameras near by.</summary>
    public float Shake { get; init; }
}

/// <summary>The light of an effect: its colour, strength, reach in metres, and the seconds until it is gone; 0 seconds lasts as long as the effect flows.</summary>
public sealed record Flash(Colour Colour, float Strength, float Reach, float Seconds);

/// <summary>A stain on the floor or a wall: its kind, colour, metres across, and the seconds until it is gone.</summary>
public sealed record Mark(MarkShape Shape, Colour Colour, Extent Size, float Seconds = 20);

/// <summary>What a stain looks like.</summary>
public enum MarkShape { Splash, Scorch, Crack, Puddle, Ring, Soft }
