namespace GreyBastion.Art;

/// <summary>Accessories that make an elite enemy or boss recognisable at a distance.</summary>
[Flags]
internal enum Accessories
{
    None = 0,

    /// <summary>A ring of light behind the head.</summary>
    Halo = 1,

    /// <summary>Shards that grow out of back and shoulders.</summary>
    Shards = 2,

    /// <summary>Rocket tubes over both shoulders.</summary>
    Rockets = 4,

    /// <summary>A fan of gun barrels on the back.</summary>
    Barrels = 8,

    /// <summary>Knives all around the belt and across the chest.</summary>
    Knives = 16,

    /// <summary>Hair that burns.</summary>
    Flames = 32,

    /// <summary>Long horns.</summary>
    Horns = 64,

    /// <summary>Two banners on the back.</summary>
    Banners = 128,

    /// <summary>Skulls on the shoulders and the belt.</summary>
    Skulls = 256,

    /// <summary>A boiler on the back, with pipes to the arms.</summary>
    Boiler = 512,

    /// <summary>A drum on the belly.</summary>
    Drum = 1024,

    /// <summary>A load of sacks and crates on the back.</summary>
    Backpack = 2048,
}
