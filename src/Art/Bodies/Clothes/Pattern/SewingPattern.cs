namespace GreyBastion.Art;

/// <summary>
/// The flat pieces of all clothes with their folds, seams and pockets, drawn once. Bodies carry their places on it, and the shaders bend the cloth accordingly.
/// </summary>
internal static class SewingPattern
{
    private static readonly Lazy<Picture> picture = new(Draw);
    private static int isBegun;

    /// <summary>The whole pattern; <see cref="MeshData.Pattern"/> tells what its colours mean.</summary>
    public static Picture Picture => picture.Value;

    /// <summary>Begins to draw it on another thread. It is finished while the first body is sculpted, and the game's start needn't share its time.</summary>
    public static void Prepare()
    {
        if (Interlocked.Exchange(ref isBegun, 1) == 0)
            WorkerPool.Enqueue(static () => _ = Picture, isUrgent: true);
    }

    private static Picture Draw()
    {
        var sheet = new PatternSheet();
        // Each piece has its own place on the sheet, so threads don't meet.
        Parallel.Invoke(
            () => DrawJeans(new(sheet, PatternPiece.Jeans[0], 10), hasFly: true),
            () => DrawJeans(new(sheet, PatternPiece.Jeans[1], 11), hasFly: false),
            () => DrawSlacks(new(sheet, PatternPiece.Slacks[0], 20), hasFly: true),
            () => DrawSlacks(new(sheet, PatternPiece.Slacks[1], 21), hasFly: false),
            () => DrawShirt(new(sheet, PatternPiece.Shirt, 30)),
            () => DrawJacket(new(sheet, PatternPiece.Jacket, 40)),
            () => DrawLeather(new(sheet, PatternPiece.Leather, 70)),
            () => DrawQuilt(new(sheet, PatternPiece.Quilt, 80)),
            () => DrawDiamonds(new(sheet, PatternPiece.Diamonds, 85)),
            () => DrawCloak(new(sheet, PatternPiece.Cloak, 95)),
            () => DrawSleeve(new(sheet, PatternPiece.ShirtSleeve, 50), 1.5f),
            () => DrawSleeve(new(sheet, PatternPiece.JacketSleeve, 60), 2f),
            () => DrawBend(new(sheet, PatternPiece.Bend, 90))
        );
        return new(PatternSheet.Width, PatternSheet.Height, sheet.Finish());
    }

    // Across a leg, the fly is at -0.176, the front at -0.118, the outer seam at 0, the back at 0.118; the knee is 0.55 down, the hem 0.94.
    private static void DrawJeans(PieceDrawing leg, bool hasFly)
    {
        Leg(leg, 1.7f);
        leg.Seam((0, 0.02f), (0.002f, 0.98f));
        leg.Seam((-0.235f, 0.25f), (-0.233f, 0.98f));
        leg.Seam((0.235f, 0.25f), (0.233f, 0.98f));
        leg.Seam((-0.176f, 0.02f), (-0.177f, 0.17f));
        leg.Seam((0.176f, 0.02f), (0.178f, 0.21f));
        leg.Seam((-0.235f, 0.118f), (0.235f, 0.118f));
        // The fly, the front pocket, the yoke and the back pocket.
        if (hasFly)
            leg.Seam((-0.148f, 0.118f), (-0.148f, 0.15f), (-0.156f, 0.164f), (-0.178f, 0.17f));
        leg.Seam((-0.1f, 0.118f), (-0.094f, 0.138f), (-0.07f, 0.158f), (0, 0.17f));
        leg.Seam((0, 0.132f), (0.178f, 0.16f));
        leg.Patch((0.052f, 0.17f), (0.146f, 0.18f), (0.146f, 0.275f), (0.1f, 0.3f), (0.054f, 0.27f));
        leg.Seam((-0.235f, 0.925f), (0.235f, 0.925f));
    }

    private static void DrawSlacks(PieceDrawing leg, bool hasFly)
    {
        Leg(leg, 1.6f);
        leg.Seam((0, 0.02f), (0.002f, 0.98f));
        leg.Seam((-0.176f, 0.02f), (-0.177f, 0.17f));
        leg.Seam((0.176f, 0.02f), (0.178f, 0.21f));
        leg.Seam((-0.235f, 0.064f), (0.235f, 0.064f));
        leg.Seam((-0.075f, 0.064f), (-0.012f, 0.215f));
        if (hasFly)
            leg.Seam((-0.148f, 0.064f), (-0.15f, 0.15f), (-0.178f, 0.18f));
        leg.Patch((0.055f, 0.15f), (0.14f, 0.155f), (0.14f, 0.168f), (0.055f, 0.163f));
    }

    private static void Leg(PieceDrawing leg, float deep)
    {
        // From the crotch they fan out to the hip and down the thigh. Deeper ones would look like bulges.
        leg.Folds((-0.145f, 0.17f), (-0.145f, 0.17f), (-0.02f, 0.085f), (-0.02f, 0.085f), 1, 0.008f, 0.012f, 0.0004f * deep);
        leg.Folds((-0.12f, 0.2f), (-0.12f, 0.2f), (0.01f, 0.175f), (0.01f, 0.175f), 1, -0.012f, 0.013f, 0.0007f * deep);
        leg.Folds((-0.155f, 0.235f), (-0.165f, 0.26f), (-0.02f, 0.31f), (-0.07f, 0.42f), 2, -0.012f, 0.013f, 0.001f * deep);
        // The cloth falls straight from the thigh.
        leg.Folds((-0.13f, 0.26f), (-0.13f, 0.26f), (-0.105f, 0.53f), (-0.105f, 0.53f), 1, 0.008f, 0.02f, 0.0026f * deep);
        leg.Folds((-0.03f, 0.2f), (-0.03f, 0.2f), (-0.045f, 0.5f), (-0.045f, 0.5f), 1, 0.01f, 0.018f, 0.0022f * deep);
        // Below the seat.
        leg.Folds((0.195f, 0.23f), (0.195f, 0.275f), (0.05f, 0.275f), (0.06f, 0.37f), 3, 0.014f, 0.014f, 0.0038f * deep);
        // From the hollow of the knee around to its front.
        leg.Folds((0.075f, 0.525f), (0.075f, 0.59f), (-0.075f, 0.485f), (-0.07f, 0.66f), 4, 0.006f, 0.0115f, 0.0038f * deep);
        leg.Folds((0.15f, 0.525f), (0.15f, 0.59f), (0.31f, 0.535f), (0.305f, 0.655f), 3, -0.006f, 0.0115f, 0.0036f * deep);
        // Long pulls down the shin; from the calf on the cloth piles up, from one side and the other.
        leg.Folds((-0.2f, 0.64f), (0.05f, 0.64f), (-0.09f, 0.84f), (-0.02f, 0.82f), 2, 0.012f, 0.016f, 0.0026f * deep);
        for (var i = 0; i < 5; i++)
        {
            var (y, sign, high) = (0.725f + i * 0.044f, i % 2 * 2 - 1, (0.0028f + i * 0.0005f) * deep);
            leg.Folds((-0.118f - 0.1f * sign, y), (0, y), (-0.118f + 0.085f * sign, y + 0.022f), (0, y), 1, 0.01f * sign, 0.0115f, high);
            leg.Folds((0.118f + 0.1f * sign, y + 0.01f), (0, y), (0.118f - 0.085f * sign, y + 0.028f), (0, y), 1, 0.01f * sign, 0.0115f, high);
        }
    }

    // Across a trunk, the front is in the middle, and the sides are at 0.235; the neck is 0.05 down, the breast 0.24, the waist 0.51.
    private static void DrawShirt(PieceDrawing shirt)
    {
        Trunk(shirt, 1.9f);
        // Across the belly.
        shirt.Folds((-0.13f, 0.43f), (-0.1f, 0.47f), (0.07f, 0.455f), (0.1f, 0.52f), 2, 0.014f, 0.014f, 0.0048f);
        shirt.Folds((0.12f, 0.5f), (0.12f, 0.5f), (-0.05f, 0.57f), (-0.05f, 0.57f), 1, -0.012f, 0.014f, 0.0048f);
        for (var side = -1; side <= 1; side += 2)
        {
            shirt.Seam((side * 0.235f, 0.18f), (side * 0.235f, 0.68f));
            // The shoulder, a little before its ridge.
            shirt.Seam((side * 0.205f, 0.02f), (side * 0.2f, 0.13f));
            // From the shoulder over the breast, and short pulls at the armpit.
            shirt.Folds((side * 0.1f, 0.07f), (side * 0.165f, 0.08f), (side * 0.03f, 0.25f), (side * 0.1f, 0.3f), 4, side * 0.012f, 0.012f, 0.0046f);
            shirt.Folds((side * 0.2f, 0.165f), (side * 0.205f, 0.23f), (side * 0.085f, 0.2f), (side * 0.11f, 0.31f), 3, side * -0.008f, 0.009f, 0.0046f);
            // It rests on the hips, and piles up there.
            shirt.Folds((side * 0.225f, 0.53f), (side * 0.225f, 0.585f), (side * 0.07f, 0.555f), (side * 0.1f, 0.6f), 3, side * 0.012f, 0.009f, 0.0052f);
            shirt.Folds((side * 0.25f, 0.53f), (side * 0.25f, 0.585f), (side * 0.4f, 0.55f), (side * 0.37f, 0.6f), 3, side * -0.012f, 0.009f, 0.0052f);
        }
    }

    private static void DrawJacket(PieceDrawing jacket)
    {
        Trunk(jacket, 1.7f);
        for (var side = -1; side <= 1; side += 2)
        {
            jacket.Seam((side * 0.235f, 0.18f), (side * 0.235f, 0.68f));
            // The yoke and two darts in front, with a pocket and its flap between them.
            jacket.Seam((side * 0.02f, 0.2f), (side * 0.2f, 0.19f));
            jacket.Seam((side * 0.075f, 0.2f), (side * 0.05f, 0.55f));
            jacket.Seam((side * 0.16f, 0.195f), (side * 0.12f, 0.55f));
            jacket.Patch((side * 0.075f, 0.2f), (side * 0.16f, 0.195f), (side * 0.16f, 0.225f), (side * 0.118f, 0.245f), (side * 0.075f, 0.23f));
            // The back.
            jacket.Seam((side * 0.47f, 0.17f), (side * 0.3f, 0.185f));
            jacket.Seam((side * 0.41f, 0.175f), (side * 0.43f, 0.55f));
        }
        jacket.Seam((-0.47f, 0.55f), (0.47f, 0.55f));
    }

    private static void DrawLeather(PieceDrawing jacket)
    {
        Trunk(jacket, 1.4f);
        for (var side = -1; side <= 1; side += 2)
        {
            jacket.Seam((side * 0.235f, 0.18f), (side * 0.235f, 0.68f));
            // Panels down from the armholes, a shoulder patch, and a slanted pocket with a zip.
            jacket.Seam((side * 0.19f, 0.2f), (side * 0.145f, 0.3f), (side * 0.13f, 0.55f));
            jacket.Seam((side * 0.06f, 0.12f), (side * 0.2f, 0.155f));
            jacket.Patch((side * 0.075f, 0.42f), (side * 0.12f, 0.5f), (side * 0.11f, 0.508f), (side * 0.064f, 0.428f));
            jacket.Seam((side * 0.28f, 0.2f), (side * 0.33f, 0.29f), (side * 0.35f, 0.55f));
        }
        jacket.Seam((-0.47f, 0.16f), (-0.3f, 0.18f));
        jacket.Seam((0.47f, 0.16f), (0.3f, 0.18f));
        jacket.Patch((-0.12f, 0.235f), (-0.06f, 0.245f), (-0.06f, 0.255f), (-0.12f, 0.245f));
    }

    // Cloth is pushed together on the inner side of a joint, and pulled around it from the outer one.
    private static void DrawBend(PieceDrawing joint)
    {
        for (var i = -2; i <= 2; i++)
        {
            var (y, spread, deep) = (0.14f + i * 0.026f, i * 0.014f, 0.0085f - MathF.Abs(i) * 0.0018f);
            joint.Folds((0.096f, y), (0.096f, y), (0, y + spread), (0, y + spread), 1, i % 2 * 0.004f, 0.0105f, deep);
        }
        joint.Folds((0.01f, 0.11f), (0.01f, 0.17f), (-0.06f, 0.06f), (-0.06f, 0.22f), 2, 0.004f, 0.012f, 0.0034f);
    }

    // From the middle of the back at the left to that of the front at the right, and from the neck to the floor.
    private static void DrawCloak(PieceDrawing cloak)
    {
        for (var i = 0; i < 5; i++)
        {
            var (x, high) = (-0.4f + i * 0.2f + i % 2 * 0.03f, i % 3 * 0.07f);
            cloak.Folds((x, 0.02f + high), (x, 0), (x + 0.025f, 0.72f), (x, 0.72f), 1, 0.01f, 0.036f, 0.0072f);
            cloak.Folds((x + 0.09f, 0.7f), (x, 0), (x + 0.08f, 0.3f + high), (x, 0), 1, 0.01f, 0.028f, 0.0048f);
        }
    }

    // Padding swells between the seams, sinks to the lower one, and wrinkles where they pull. No seam runs quite straight.
    private static void DrawQuilt(PieceDrawing quilt)
    {
        const float Step = 0.05f;
        Span<(float X, float Y)> line = stackalloc (float, float)[33];
        for (var row = 0; row < 14; row++)
        {
            for (var x = -0.46f; x < 0.46f; x += 0.056f)
            {
                var y = Seam(row, x);
                quilt.Folds((x, y + 0.003f), (x + 0.02f, y + 0.003f), (x + 0.009f, y + 0.03f), (x + 0.024f, y + 0.02f), 2, 0.002f, 0.006f, 0.0015f);
                quilt.Folds((x, y - 0.003f), (x + 0.02f, y - 0.003f), (x - 0.006f, y - 0.02f), (x + 0.02f, y - 0.026f), 2, 0.002f, 0.006f, 0.0015f);
            }
            for (var i = 0; i < line.Length; i++)
                line[i] = (-0.48f + i * 0.03f, Seam(row, -0.48f + i * 0.03f));
            quilt.Seam(line);
            var above = row;
            quilt.Swell(x => Seam(above, x), x => Seam(above + 1, x), 0.0072f);
        }

        static float Seam(int row, float x) =>
            0.02f + row * Step + 0.0013f * MathF.Sin(x / 0.942f * MathF.Tau * 3 + row * 2.1f) + 0.0009f * MathF.Sin(x / 0.942f * MathF.Tau * 8 + row * 4.4f);
    }

    // Trousers that are sewn through crosswise. Once around the leg is half as wide as the piece.
    private static void DrawDiamonds(PieceDrawing quilt)
    {
        const float Wide = 0.942f / 2 / 7,
            High = 0.085f * PatternPiece.DiamondHeight;
        quilt.Cover(
            static (x, y) =>
            {
                var (falling, rising) = (x / Wide + y / High, x / Wide - y / High);
                var (one, other) = (MathF.Abs(falling - MathF.Round(falling)), MathF.Abs(rising - MathF.Round(rising)));
                // It sags in each diamond.
                var swollen = MathF.Sqrt(MathF.Sin(MathF.PI * one) * MathF.Sin(MathF.PI * other));
                return (0.0085f * swollen, MathF.Min(one, other) * Wide * High / MathF.Sqrt(Wide * Wide + High * High));
            }
        );
    }

    private static void Trunk(PieceDrawing trunk, float deep)
    {
        for (var side = -1; side <= 1; side += 2)
        {
            // From the armpits over the breast and down the flanks, in front and behind.
            trunk.Folds((side * 0.185f, 0.19f), (side * 0.205f, 0.28f), (side * 0.02f, 0.34f), (side * 0.1f, 0.54f), 4, side * -0.014f, 0.016f, 0.0036f * deep);
            trunk.Folds((side * 0.29f, 0.2f), (side * 0.27f, 0.28f), (side * 0.44f, 0.33f), (side * 0.36f, 0.54f), 4, side * 0.014f, 0.016f, 0.0036f * deep);
            // Down from the shoulders.
            trunk.Folds((side * 0.15f, 0.07f), (side * 0.15f, 0.07f), (side * 0.08f, 0.25f), (side * 0.08f, 0.25f), 1, side * 0.01f, 0.017f, 0.0026f * deep);
            trunk.Folds((side * 0.33f, 0.07f), (side * 0.33f, 0.07f), (side * 0.39f, 0.28f), (side * 0.39f, 0.28f), 1, side * 0.01f, 0.017f, 0.0026f * deep);
            // It hangs from the breast and the shoulder blades.
            trunk.Folds((side * 0.07f, 0.7f), (side * 0.16f, 0.7f), (side * 0.075f, 0.3f), (side * 0.15f, 0.38f), 2, side * 0.01f, 0.02f, 0.0036f * deep);
            trunk.Folds((side * 0.43f, 0.7f), (side * 0.33f, 0.7f), (side * 0.42f, 0.27f), (side * 0.35f, 0.36f), 2, side * 0.01f, 0.02f, 0.0036f * deep);
            // Pushed together above the hips.
            trunk.Folds(
                (side * 0.235f, 0.455f),
                (side * 0.235f, 0.54f),
                (side * 0.06f, 0.5f),
                (side * 0.09f, 0.575f),
                3,
                side * 0.01f,
                0.0125f,
                0.0036f * deep
            );
            trunk.Folds((side * 0.24f, 0.45f), (side * 0.24f, 0.54f), (side * 0.41f, 0.49f), (side * 0.38f, 0.57f), 3, side * -0.01f, 0.0125f, 0.0036f * deep);
        }
    }

    // Across a sleeve, the outer side is in the middle and the seam at both edges; the armhole is 0.05 down, the elbow 0.333, the wrist 0.59.
    private static void DrawSleeve(PieceDrawing sleeve, float deep)
    {
        sleeve.Seam((-0.19f, 0.052f), (0.19f, 0.052f));
        sleeve.Seam((-0.182f, 0.05f), (-0.182f, 0.62f));
        sleeve.Seam((0.182f, 0.05f), (0.182f, 0.62f));
        // From the armpit around the arm.
        sleeve.Folds((-0.15f, 0.11f), (-0.15f, 0.18f), (0.01f, 0.13f), (-0.02f, 0.27f), 3, 0.01f, 0.013f, 0.0034f * deep);
        sleeve.Folds((0.15f, 0.11f), (0.15f, 0.18f), (0.03f, 0.14f), (0.05f, 0.27f), 3, -0.01f, 0.013f, 0.0032f * deep);
        // From the inner side of the elbow.
        sleeve.Folds((-0.15f, 0.315f), (-0.15f, 0.355f), (-0.01f, 0.28f), (-0.01f, 0.41f), 3, 0.006f, 0.0125f, 0.0036f * deep);
        sleeve.Folds((0.165f, 0.315f), (0.165f, 0.355f), (0.04f, 0.285f), (0.04f, 0.4f), 2, -0.006f, 0.0135f, 0.003f * deep);
        // It piles up on the wrist.
        sleeve.Folds((-0.16f, 0.525f), (-0.16f, 0.565f), (0.1f, 0.535f), (0.1f, 0.575f), 2, 0.008f, 0.0115f, 0.0036f * deep);
    }
}
