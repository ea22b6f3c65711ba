namespace GreyBastion.Engine;

/// <summary>Ambient particles around the camera: dust, ash, embers, snow, rain.</summary>
/// <param name="Colour">Its colour.</param>
/// <param name="Count">How many there are within a few metres.</param>
/// <param name="Size">Metres across.</param>
/// <param name="Rise">Metres that they rise in a second; below 0 they fall.</param>
/// <param name="Emission">Above 0 they are emissive; otherwise lamps light them.</param>
public sealed record AmbientParticles(Colour Colour, int Count = 400, float Size = 0.02f, float Rise = 0.03f, float Emission = 0)
{
    /// <summary>Above 0 they are streaks of that many metres that fall aslant, and splash.</summary>
    public float Length { get; init; }

    /// <summary>Plain dust.</summary>
    public static readonly AmbientParticles Dust = new(Colour.Hex(0xC8C0B4));
}
