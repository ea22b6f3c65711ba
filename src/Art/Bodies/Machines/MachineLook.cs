namespace GreyBastion.Art;

/// <summary>A machine as plain data: how large it is, what it is made of, and which parts it was given.</summary>
internal sealed record MachineLook(float Size, int Hull, int Accent, int Light, Chassis Chassis, Visage Head, Tool Right, Tool Left)
{
    /// <summary>How broad its shoulders are beside a man's.</summary>
    public float Shoulders { get; init; } = 1.55f;

    public float Arms { get; init; } = 1.12f;

    public float Legs { get; init; } = 0.86f;

    /// <summary>How thick its limbs are.</summary>
    public float Bulk { get; init; } = 1;

    /// <summary>How worn it is: paint that went, and rust that came.</summary>
    public float Wear { get; init; } = 0.3f;

    public Extra Extras { get; init; }
}

/// <summary>What a machine's trunk is.</summary>
internal enum Chassis { Loader, Barrel, Bunker, Core, Tower }

/// <summary>What a machine looks with.</summary>
internal enum Visage { Cab, Eye, Slit, Lamp, Twin, Dome }

/// <summary>What a machine has for a hand.</summary>
internal enum Tool { Claw, Fist, Cannon, Beam, Bolter, Launcher, Torch, Hammer, Brush, Drill, Shears }

/// <summary>What else a machine carries.</summary>
[Flags]
internal enum Extra { None = 0, Crown = 1, Pods = 2, Chimneys = 4, Lamps = 8, Stripes = 16, Spikes = 32, Ice = 64, Coils = 128, Skirt = 256, Wings = 512 }
