using System.Runtime.CompilerServices;

namespace GreyBastion.Art;

/// <summary>The folds of one piece of cloth. Where several fans meet, the stronger one wins, so that folds run into each other instead of crossing.</summary>
/// <param name="width">The piece's width; its sides are sewn together.</param>
/// <param name="seed">Varies the folds.</param>
internal sealed class Drapery(float width, int seed)
{
    private const int Cells = 64;

    // How often the cloth changes across the piece: in long waves and in patches.
    private readonly (int Waves, int Patches) changes = ((int)MathF.Round(width / 0.14f), (int)MathF.Round(width / 0.09f));
    private readonly float[] random = [.. Enumerable.Range(0, Cells * Cells).Select(i => Noise.Hash(seed * 7919 + i) * 2 - 1)];

    /// <summary>All that pulls at the cloth.</summary>
    public List<FoldFan> Fans { get; } = [];

    /// <summary>The cloth's height at a place.</summary>
    [MethodImpl(HotPath.Loop)]
    public float Height(Vector2 at)
    {
        // No fold is quite straight.
        var x = at.X + Wander(at, changes.Waves, 0) * 0.026f;
        var y = at.Y + Wander(at, changes.Waves, 2) * 0.03f;
        var (sum, weights) = (0f, 0.0001f);
        for (var i = 0; i < Fans.Count; i++)
        {
            var fan = Fans[i];
            var (aside, down) = (x - fan.From.X, y - fan.From.Y);
            aside -= width * MathF.Round(aside / width);
            var far = aside * aside + down * down;
            if (far > fan.Far * fan.Far || far < fan.Near * fan.Near * 0.16f)
                continue;
            far = MathF.Sqrt(far);
            var turned = MathF.Atan2(down, aside) - fan.Towards - fan.Bend * far / fan.Far;
            turned = (turned - MathF.Tau * MathF.Round(turned / MathF.Tau)) / fan.Spread;
            if (MathF.Abs(turned) >= 1)
                continue;
            var strength =
                SmoothStep.Up(far, fan.Near * 0.4f, fan.Near)
                * SmoothStep.Down(far, fan.Far * 0.4f, fan.Far)
                * SmoothStep.Down(MathF.Abs(turned), 0.55f, 1)
                * (0.65f + 0.55f * Wander(at, changes.Patches, 4 + i * 2));
            if (strength <= 0)
                continue;
            // They begin thin, and widen.
            var thick = fan.Near < 0.06f ? MathF.Sqrt(MathF.Min(1, far / (fan.Far * 0.5f))) : 1;
            var crest = Crest(turned * fan.Count * MathF.PI + Wander(at, changes.Waves, 5 + i * 2) * 1.5f + random[i] * 3);
            sum += strength * strength * strength * crest * thick * fan.Height;
            weights += strength * strength;
        }
        return sum / weights;
    }

    // Across a fold: a broad crest that rolls over into a narrow crease.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static float Crest(float across)
    {
        var crest = 0.5f + 0.5f * MathF.Cos(across + 0.7f * MathF.Sin(across));
        var crease = MathF.Max(0, MathF.Cos(across - 3.6f));
        crease *= crease;
        crease *= crease;
        return crest * (1.55f - 0.4f * crest) - 0.62f - 0.25f * crease * crease;
    }

    // Smooth noise from -1 to 1, with so many changes across the piece.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private float Wander(Vector2 at, int across, int kind)
    {
        var (x, y) = ((at.X / width + 0.5f) * across, at.Y / width * across);
        var (left, top) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        (x, y) = (x - left, y - top);
        (x, y) = (x * x * (3 - 2 * x), y * y * (3 - 2 * y));
        var (first, next) = ((left + across) % across, (left + 1 + across) % across);
        var (above, below) = ((top + kind * 13 & Cells - 1) * Cells, (top + 1 + kind * 13 & Cells - 1) * Cells);
        return float.Lerp(float.Lerp(random[above + first], random[above + next], x), float.Lerp(random[below + first], random[below + next], x), y);
    }
}
