namespace GreyBastion.Art;

/// <summary>The game's icon: the tower before the moon.</summary>
public static class GameIcon
{
    private const int SamplesPerSide = 4;

    private static readonly Colour sky = Colour.Hex(0x2C4470),
        ground = Colour.Hex(0x0B1220),
        moon = Colour.Hex(0xDDE3EE),
        wall = Colour.Hex(0x4C6796),
        shade = Colour.Hex(0x22304C),
        light = Colour.Hex(0xFFC24A);

    /// <summary>The storeys from the top: half their width, and where they begin.</summary>
    private static readonly (float HalfWidth, float Top)[] storeys = [(0.13f, 0.3f), (0.18f, 0.52f), (0.23f, 0.75f)];

    /// <summary>Draws it in one size, as RGBA bytes from the top left.</summary>
    public static Picture Draw(int size)
    {
        var pixels = new byte[size * size * 4];
        for (var i = 0; i < size * size; i++)
        {
            var (sum, opacity) = (Vector3.Zero, 0f);
            for (var sample = 0; sample < SamplesPerSide * SamplesPerSide; sample++)
            {
                var x = (i % size + (sample % SamplesPerSide + 0.5f) / SamplesPerSide) / size;
                var y = (i / size + (sample / SamplesPerSide + 0.5f) / SamplesPerSide) / size;
                if (IsOutside(x, y))
                    continue;
                var colour = At(x, y);
                sum += new Vector3(colour.R, colour.G, colour.B);
                opacity++;
            }
            sum *= 255 / MathF.Max(1, opacity);
            (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 2]) = ((byte)sum.X, (byte)sum.Y, (byte)sum.Z);
            pixels[i * 4 + 3] = (byte)(255 * opacity / (SamplesPerSide * SamplesPerSide));
        }
        return new(size, size, pixels);
    }

    /// <summary>Whether a point lies beyond the round corners.</summary>
    private static bool IsOutside(float x, float y)
    {
        const float corner = 0.18f;
        var beyond = Vector2.Max(Vector2.Abs(new Vector2(x, y) - new Vector2(0.5f)) - new Vector2(0.5f - corner), Vector2.Zero);
        return beyond.Length() > corner;
    }

    private static Colour At(float x, float y)
    {
        var aside = MathF.Abs(x - 0.5f);
        var stone = wall.Mix(shade, Math.Clamp((x - 0.3f) / 0.4f, 0, 1));
        // The roof.
        if (y is > 0.08f and < 0.3f && aside < (y - 0.08f) * 0.75f)
            return stone.Mix(shade, 0.5f);
        for (var i = storeys.Length - 1; i >= 0; i--)
        {
            var (halfWidth, top) = storeys[i];
            if (y < top)
                continue;
            // A gate below, windows above.
            var (isOpen, height) = i == storeys.Length - 1 ? (aside < 0.08f, 1f) : (aside is > 0.03f and < 0.09f, top + 0.17f);
            if (isOpen && y > top + 0.08f && y < height)
                return light;
            var isLedge = y < top + 0.045f;
            if (aside < halfWidth + (isLedge ? 0.035f : 0))
                return isLedge ? stone.Mix(Colour.White, 0.2f) : stone;
            break;
        }
        return new Vector2(x - 0.68f, y - 0.34f).Length() < 0.22f ? moon : sky.Mix(ground, y);
    }
}
