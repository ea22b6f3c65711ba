namespace GreyBastion.Art;

/// <summary>What screens show, as sheets of 16 frames that repeat without a seam. White, to be tinted.</summary>
public static class ScreenPictures
{
    private const int InRow = 4,
        Frames = InRow * InRow,
        Width = 96,
        Height = 64;
    private const float Background = 0.07f;

    private static readonly Func<int, int, float, float>[] shows = [Text, Wave, Sweep];

    /// <summary>All of them in one picture, so that a room's screens are drawn together.</summary>
    private static readonly Lazy<Picture> all = new(Draw);

    /// <summary>Lines of text that scroll by.</summary>
    public static Lazy<Picture> Log { get; } = new(static () => Part(0));

    /// <summary>Two waves that run across a grid.</summary>
    public static Lazy<Picture> Scope { get; } = new(static () => Part(1));

    /// <summary>A beam that sweeps round and lights up echoes.</summary>
    public static Lazy<Picture> Radar { get; } = new(static () => Part(2));

    private static Picture Part(int index) => new(all.Value, 0, index * Height * InRow, Width * InRow, Height * InRow);

    private static Picture Draw()
    {
        var pixels = new byte[Width * InRow * Height * InRow * shows.Length * 4];
        for (var show = 0; show < shows.Length; show++)
        for (var frame = 0; frame < Frames; frame++)
        for (var y = 0; y < Height; y++)
        for (var x = 0; x < Width; x++)
        {
            var isEdge = x == 0 || y == 0 || x == Width - 1 || y == Height - 1;
            var light = isEdge ? Background : Math.Clamp(shows[show](x, y, frame / (float)Frames), Background, 1) * (y % 2 == 0 ? 1 : 0.82f);
            var at = (((show * InRow + frame / InRow) * Height + y) * Width * InRow + frame % InRow * Width + x) * 4;
            pixels[at] = pixels[at + 1] = pixels[at + 2] = (byte)(light * 255);
            pixels[at + 3] = 255;
        }
        return new(Width * InRow, Height * InRow * shows.Length, pixels);
    }

    private static float Text(int x, int y, float time)
    {
        const int Line = 8,
            Letter = 4;
        var row = (y + (int)(time * Height)) % Height;
        var (line, column) = (row / Line, x / Letter);
        var length = 5 + (int)(16 * Noise.Hash(line * 7 + 3));
        var isInk = row % Line is >= 2 and < 6 && x % Letter < Letter - 1 && column > 0 && column < length && Noise.Hash(line * 41 + column) > 0.18f;
        return isInk ? (line % 5 == 2 ? 1 : 0.62f) : 0;
    }

    private static float Wave(int x, int y, float time)
    {
        var phase = (x / (float)Width * 2 - time) * MathF.Tau;
        var (first, second) = (
            Height * (0.5f + 0.26f * MathF.Sin(phase) * (0.6f + 0.4f * MathF.Sin(phase * 3))),
            Height * (0.5f + 0.34f * MathF.Cos(phase * 2) * MathF.Sin(x * MathF.PI / Width))
        );
        var grid = x % 16 == 0 || y % 16 == 0 ? 0.16f : 0;
        return MathF.Max(grid, MathF.Max(1.3f - 0.5f * MathF.Abs(y - first), 0.6f - 0.35f * MathF.Abs(y - second)));
    }

    private static float Sweep(int x, int y, float time)
    {
        var (across, down) = (x - Width / 2f, y - Height / 2f);
        var radius = MathF.Sqrt(across * across + down * down) / (Height * 0.47f);
        if (radius > 1.03f)
            return 0;
        var behind = (time - MathF.Atan2(down, across) / MathF.Tau + 2) % 1;
        var ring = MathF.Abs(radius * 3 - MathF.Round(radius * 3)) < 0.06f ? 0.28f : 0;
        var echo = 0f;
        for (var i = 0; i < 5; i++)
        {
            var (turn, far) = (Noise.Hash(i * 3 + 1) * MathF.Tau, 0.3f + 0.6f * Noise.Hash(i * 3 + 2));
            var near = new Vector2(across / (Height * 0.47f) - MathF.Cos(turn) * far, down / (Height * 0.47f) - MathF.Sin(turn) * far).Length();
            echo = MathF.Max(echo, near < 0.09f ? 1.2f * MathF.Exp(-behind * 2.2f) : 0);
        }
        return MathF.Max(echo, MathF.Max(ring, 0.75f * MathF.Exp(-behind * 9)));
    }
}
