namespace GreyBastion.Art;

/// <summary>A moulded face mask. Places on it are degrees: to the side, and up from the eyes.</summary>
internal static class HockeyMask
{
    private const float Room = 0.013f,
        Wide = 78,
        Low = -56,
        High = 41,
        HoleDepth = 0.016f,
        Slant = 0.24f;

    private static readonly (float Aside, float Up) eye = (18.5f, -1),
        hole = (10, 5.6f);

    public static void Build(HeadgearBuilder h, Trim trim)
    {
        var (paint, black, leather) = (Fabric.Paint(0x2A6470, 0.5f), Fabric.Rubber(0x0A0A0B), Fabric.Leather(0x4A2E1C));
        var cream = Fabric.Paint(0xD8CCA8, 0.55f);
        h.FaceGuard(paint, (0, Wide), (Low, High), Room, 0.007f, Plate, h.Sculpture.IsCloseUp ? (81, 81) : (21, 17), trim.Metal);
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            // What is behind the holes lies in the dark.
            h.FaceGuard(black, (eye.Aside * side, hole.Aside * 1.15f), (eye.Up - hole.Up * 1.5f, eye.Up + hole.Up * 1.5f), Room - HoleDepth + 0.003f, 0.002f);
            for (var i = 0; i < 3; i++)
                Mark(black, ((30 + i * 8) * side, -17 + i * 2), 1.3f, 6, static v => MathF.Sqrt(4 * v * (1 - v)));
            Mark(cream, (25 * side, 26), 3.4f, 9, static _ => 1, 1.5f * side);
            Disc(trim.Metal, (66 * side, 20), 3, 3, 0.003f);
            Disc(trim.Metal, (62 * side, -22), 3, 3, 0.003f);
        }
        // A painted bite.
        for (var tooth = -3; tooth <= 3; tooth++)
        {
            Mark(cream, (tooth * 7.4f, -27 + tooth * tooth * 0.7f), 3.4f, 4.5f, static v => v);
            Mark(cream, ((tooth + 0.5f) * 6.6f, -40 + tooth * tooth * 0.7f), 3, 4, static v => 1 - v);
        }
        // What many blows have left.
        var worn = Fabric.Paint(0x6A6254, 0.8f);
        Mark(worn, (33, 24), 0.8f, 9, static v => 4 * v * (1 - v), 0.9f);
        Mark(worn, (37, 21), 0.6f, 6, static v => 4 * v * (1 - v), 0.9f);
        Mark(worn, (-38, -14), 0.9f, 8, static v => 4 * v * (1 - v), -0.7f);
        Mark(worn, (-12, -47), 0.7f, 5, static v => 4 * v * (1 - v), 1.2f);
        h.Ring(leather, 0.15f, 0.022f, 0.009f);

        void Disc(Surface surface, (float Aside, float Up) at, float wide, float high, float thickness = 0.0018f) =>
            h.FaceGuard(
                surface,
                (at.Aside, wide),
                (at.Up - high, at.Up + high),
                Room,
                thickness,
                (u, v) =>
                {
                    var up = v * 2 - 1;
                    var (x, y) = (u * MathF.Sqrt(1 - up * up / 2), up * MathF.Sqrt(1 - u * u / 2));
                    return new(x, (y + 1) / 2, Relief(at.Aside + x * wide, at.Up + y * high) + thickness);
                },
                (5, 5)
            );

        // Its width changes from the lower end to the upper one.
        void Mark(Surface surface, (float Aside, float Up) at, float wide, float high, Func<float, float> width, float slant = 0) =>
            h.FaceGuard(
                surface,
                (at.Aside, wide),
                (at.Up - high, at.Up + high),
                Room,
                0.0008f,
                (u, v) =>
                {
                    var x = u * width(v) + (v - 0.5f) * slant * high / wide;
                    return new(x, v, Relief(at.Aside + x * wide, at.Up + (v * 2 - 1) * high) + 0.0016f);
                },
                (5, 9)
            );
    }

    // Points near the edge of an eye's hole move onto it, some above and some below, so that it is round and has a wall.
    private static Vector3 Plate(float u, float v)
    {
        var (below, above) = (MathF.Max(0, 1 - v * 1.7f), MathF.Max(0, v * 2.6f - 1.6f));
        var narrow = MathF.Sqrt(1 - 0.78f * below * below - 0.55f * above * above);
        var (aside, up) = (u * narrow * Wide, float.Lerp(Low, High, v));
        var side = MathF.CopySign(1, aside);
        // They slant towards the nose.
        var (x, y) = ((aside * side - eye.Aside) / hole.Aside, (up - eye.Up - (aside * side - eye.Aside) * Slant) / hole.Up);
        var far = MathF.Sqrt(x * x + y * y);
        if (far is > 0.66f and < 1.36f)
        {
            var by = (far < 1 ? 0.97f : 1.03f) / far;
            (aside, up) = ((eye.Aside + x * by * hole.Aside) * side, eye.Up + y * by * hole.Up + x * by * hole.Aside * Slant);
        }
        return new(aside / Wide, (up - Low) / (High - Low), Relief(aside, up) - (far < 1 ? HoleDepth : 0));
    }

    // How far the plate stands out: brow, nose and cheekbones, and hollows around the eyes and the mouth.
    private static float Relief(float aside, float up)
    {
        aside = MathF.Abs(aside);
        return 0.0105f * Bump((aside - 17) / 19, (up - 9 - aside * 0.16f) / 4.8f)
            - 0.009f * Bump((aside - 19) / 13, (up + 3) / 8)
            + 0.015f * Bump(aside / 6.5f, MathF.Max(0, MathF.Abs(up + 7) - 7) / 5)
            + 0.009f * Bump((aside - 33) / 13, (up + 15) / 7)
            - 0.006f * Bump(aside / 26, (up + 32) / 9);
    }

    private static float Bump(float x, float y) => MathF.Exp(-x * x - y * y);
}
