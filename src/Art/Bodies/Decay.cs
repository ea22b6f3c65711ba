namespace GreyBastion.Art;

/// <summary>What death did to a body.</summary>
/// <param name="Eyes">What glimmers in its eyes.</param>
/// <param name="Seed">Where its wounds are.</param>
/// <param name="Wounds">How many there are.</param>
/// <param name="Ribs">Whether a flank lies open to the bone.</param>
/// <param name="Hunch">How far the head hangs forward, 0 to 1.</param>
internal sealed record Decay(Colour Eyes, int Seed, int Wounds = 3, bool Ribs = false, float Hunch = 0.4f)
{
    public static readonly Surface Flesh = new(Colour.Hex(0x5E1512), 0.35f), Bone = new(Colour.Hex(0xC9BC9C), 0.6f), Blood = new(Colour.Hex(0x3C0A0A), 0.3f);
}
