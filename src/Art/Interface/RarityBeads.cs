namespace GreyBastion.Art;

/// <summary>As many beads on a lower border as the rarity has grades, since not everybody can tell its colours apart.</summary>
public static class RarityBeads
{
    private const float Pitch = 10;

    /// <summary>Draws them over everything else in an element of a size.</summary>
    public static void Draw(Painter painter, Vector2 size, int rarity)
    {
        var pitch = MathF.Min(Pitch, (size.X - 8) / Palette.Rarity.Length);
        var left = (size.X - rarity * pitch) / 2;
        for (var i = 0; i < rarity; i++)
        {
            var bead = new Box(left + i * pitch + 1, size.Y - 3, pitch - 2, 5);
            painter.Fill(new(bead.Left - 1, bead.Top - 1, bead.Width + 2, bead.Height + 2), Colour.Hex(0x0A0F17), null, 3);
            painter.Fill(bead, Palette.Rarity[rarity - 1].Mix(Colour.White, 0.42f), null, 2);
        }
    }
}
