namespace GreyBastion.Engine;

/// <summary>The kinds of surface detail; the shaders use the same numbers.</summary>
public enum Grain : byte
{
    /// <summary>Stained and rubbed, as most hard things are.</summary>
    Worn,

    /// <summary>Pores, blotches and subsurface scattering.</summary>
    Skin,

    /// <summary>Woven, with small creases and a soft sheen.</summary>
    Cloth,

    /// <summary>Creased and rubbed smooth where it stands out.</summary>
    Leather,

    /// <summary>Strands that run down.</summary>
    Hair,

    /// <summary>Brushed and scratched.</summary>
    Steel,

    /// <summary>Like worn things, but over many metres.</summary>
    Stage,
}
