namespace GreyBastion.Engine;

/// <summary>What a surface is like close up, as the shaders know it by number.</summary>
public enum Grain : byte
{
    /// <summary>Stained and rubbed, as most hard things are.</summary>
    Worn,

    /// <summary>Pores, a little blood under the surface, and light that creeps around edges.</summary>
    Skin,

    /// <summary>Woven, with small creases and a soft sheen.</summary>
    Cloth,

    /// <summary>Creased and rubbed smooth where it stands out.</summary>
    Leather,

    /// <summary>Strands that run down.</summary>
    Hair,

    /// <summary>Brushed and scratched.</summary>
    Steel,
}
