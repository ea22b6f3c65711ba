namespace GreyBastion.Engine;

/// <summary>What floats in the air around the eye: dust, ash, embers, snow.</summary>
/// <param name="Colour">Its colour.</param>
/// <param name="Count">How many there are within a few metres.</param>
/// <param name="Size">Metres across.</param>
/// <param name="Rise">Metres that they rise in a second; below 0 they fall.</param>
/// <param name="Light">Above 0 they glow by themselves; otherwise they are seen in the light of lamps.</param>
public sealed record Motes(Colour Colour, int Count = 400, float Size = 0.02f, float Rise = 0.03f, float Light = 0)
{
    /// <summary>What any old room has.</summary>
    public static readonly Motes Dust = new(Colour.Hex(0xC8C0B4));
}
