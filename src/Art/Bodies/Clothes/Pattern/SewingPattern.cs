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
            () => DrawButtoned(new(sheet, PatternPiece.Buttoned, 31)),
            () => DrawJumper(new(sheet, PatternPiece.Jumper, 32)),
            () => DrawJacket(new(sheet, PatternPiece.Jacket, 40)),
            () => DrawLeather(new(sheet, PatternPiece.Leather, 70)),
            () => DrawQuilt(new(sheet, PatternPiece.Quilt, 80)),
            () => DrawDiamonds(new(sheet, PatternPiece.Diamonds, 85)),
            () => DrawCloak(new(sheet, PatternPiece.Cloak, 95)),
            () => DrawSleeve(new(sheet, PatternPiece.ShirtSleeve, 50), 1),
            () => DrawSleeve(new(sheet, PatternPiece.JacketSleeve, 60), 1.3f),
            () =>
            {
                DrawBend(new(sheet, PatternPiece.Bend, 90));
                new PieceDrawing(sheet, PatternPiece.Collar, 0).Seam((0.04f, 0), (-0.05f, 0), (-0.05f, 0.29f));
                var band = new PieceDrawing(sheet, PatternPiece.FrontBand, 0);
                band.Seam((-0.015f, 0), (-0.015f, 0.57f));
                band.Seam((0.0135f, 0), (0.0135f, 0.57f));
            }
        );
        return new(PatternSheet.Width, PatternSheet.Height, sheet.Finish());
    }

    // Across a leg, the fly is at -0.176, the front at -0.118, the outer seam at 0, the back at 0.118; the knee is 0.55 down, the hem 0.94.
    private static void DrawJeans(PieceDrawing leg, bool hasFly)
    {
        Leg(leg);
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
        Leg(leg);
        leg.Seam((0, 0.02f), (0.002f, 0.98f));
        leg.Seam((-0.176f, 0.02f), (-0.177f, 0.17f));
        leg.Seam((0.176f, 0.02f), (0.178f, 0.21f));
        leg.Seam((-0.235f, 0.064f), (0.235f, 0.064f));
        leg.Seam((-0.075f, 0.064f), (-0.012f, 0.215f));
        if (hasFly)
            leg.Seam((-0.148f, 0.064f), (-0.15f, 0.15f), (-0.178f, 0.18f));
        leg.Patch((0.055f, 0.15f), (0.14f, 0.155f), (0.14f, 0.168f), (0.055f, 0.163f));
    }

    private static void Leg(PieceDrawing leg)
    {
        // The cloth falls straight from the hip. Folds above the crotch would look like bulges.
        leg.Hold((-0.08f, 0.06f), 95, 22, (0.22f, 0.6f), 2.2f, 0.0135f, -5);
        // Short ones at the bend of the hip.
        leg.Hold((-0.225f, 0.235f), 14, 40, (0.03f, 0.22f), 3, 0.0085f, 10);
        // Below the seat.
        leg.Hold((0.2f, 0.25f), 165, 48, (0.03f, 0.24f), 2.6f, 0.0115f, -20);
        // From the hollow of the knee around to its front.
        leg.Hold((0.135f, 0.555f), 0, 50, (0.02f, 0.24f), 3, 0.019f, 10);
        leg.Hold((0.1f, 0.555f), 180, 50, (0.02f, 0.24f), 3, 0.019f, -10);
        // From the calf on the cloth piles up, from one side and the other.
        leg.Hold((-0.23f, 0.74f), 12, 44, (0.02f, 0.21f), 2, 0.008f, 8);
        leg.Hold((-0.01f, 0.8f), 170, 44, (0.02f, 0.21f), 2, 0.0086f, -8);
        leg.Hold((-0.22f, 0.86f), 8, 44, (0.02f, 0.21f), 2, 0.0092f, 8);
        leg.Hold((0, 0.91f), 188, 44, (0.02f, 0.21f), 2, 0.008f, -8);
        leg.Hold((0.23f, 0.77f), 170, 44, (0.02f, 0.21f), 2, 0.0086f, 8);
        leg.Hold((0.02f, 0.84f), 10, 44, (0.02f, 0.21f), 2, 0.0092f, -8);
        leg.Hold((0.22f, 0.9f), 172, 44, (0.02f, 0.21f), 2, 0.008f, 8);
        leg.Drape();
    }

    // Across a trunk, the front is in the middle, and the sides are at 0.235; the neck is 0.05 down, the breast 0.24, the waist 0.51.
    private static void DrawShirt(PieceDrawing shirt)
    {
        SideSeams(shirt);
        // The shoulders, a little before their ridge.
        shirt.Seam((-0.205f, 0.02f), (-0.2f, 0.13f));
        shirt.Seam((0.205f, 0.02f), (0.2f, 0.13f));
        // The armpits, in front and behind.
        shirt.HoldBoth((0.235f, 0.165f), 140, 58, (0.03f, 0.25f), 2.2f, 0.0072f, -14);
        shirt.HoldBoth((0.25f, 0.165f), 40, 58, (0.03f, 0.25f), 2.2f, 0.0072f, 14);
        // It hangs from the breast and the shoulder blades.
        shirt.HoldBoth((0.11f, 0.03f), 85, 20, (0.24f, 0.66f), 1.7f, 0.0085f, 5);
        shirt.HoldBoth((0.36f, 0.03f), 88, 24, (0.22f, 0.66f), 1.9f, 0.0095f, -6);
        // Above the hips it is pushed together.
        shirt.HoldBoth((0.26f, 0.5f), 200, 50, (0.03f, 0.24f), 2.4f, 0.0075f, -16);
        shirt.HoldBoth((0.26f, 0.6f), 178, 38, (0.03f, 0.22f), 1.6f, 0.0065f, -10);
        shirt.HoldBoth((0.22f, 0.54f), -10, 50, (0.03f, 0.24f), 2.4f, 0.0075f, 12);
        shirt.Drape();
    }

    private static void DrawButtoned(PieceDrawing shirt)
    {
        SideSeams(shirt);
        shirt.HoldBoth((0.235f, 0.165f), 150, 60, (0.02f, 0.24f), 3, 0.0062f, -10);
        shirt.HoldBoth((0.25f, 0.165f), 40, 60, (0.02f, 0.24f), 3, 0.0062f, 10);
        shirt.HoldBoth((0.16f, 0.05f), 110, 28, (0.05f, 0.3f), 1.5f, 0.005f);
        // Each button pulls.
        for (var i = 0; i < 4; i++)
            shirt.HoldBoth((0, 0.22f + i * 0.085f), 8 + i * 5, 42, (0.02f, 0.17f), 1.8f, 0.0048f, 12);
        shirt.HoldBoth((0.26f, 0.47f), 205, 52, (0.03f, 0.27f), 3.2f, 0.007f, -12);
        shirt.HoldBoth((0.26f, 0.6f), 175, 40, (0.03f, 0.22f), 2, 0.0065f);
        // The yoke over the shoulders and their blades, and the pleat below it.
        shirt.Seam((0.05f, 0.036f), (0.24f, 0.086f));
        shirt.Seam((-0.05f, 0.036f), (-0.24f, 0.086f));
        shirt.Seam((0.471f, 0.15f), (0.27f, 0.16f));
        shirt.Seam((-0.471f, 0.15f), (-0.27f, 0.16f));
        shirt.HoldBoth((0.44f, 0.1f), 95, 20, (0.06f, 0.6f), 1.5f, 0.008f);
        shirt.HoldBoth((0.22f, 0.52f), -5, 50, (0.03f, 0.26f), 3, 0.007f, 12);
        shirt.Drape();
    }

    private static void DrawJumper(PieceDrawing jumper)
    {
        SideSeams(jumper);
        jumper.HoldBoth((0.24f, 0.19f), 150, 64, (0.05f, 0.27f), 1.6f, 0.0095f, -16);
        jumper.HoldBoth((0.24f, 0.19f), 30, 64, (0.05f, 0.27f), 1.6f, 0.0095f, 16);
        // It sinks down in rolls.
        jumper.HoldBoth((0.36f, 0.42f), 190, 26, (0.12f, 0.5f), 2.1f, 0.011f, -10);
        jumper.HoldBoth((0.33f, 0.55f), 183, 24, (0.1f, 0.46f), 1.8f, 0.0115f, -8);
        jumper.HoldBoth((0.14f, 0.5f), 0, 30, (0.12f, 0.5f), 2.4f, 0.011f, 8);
        jumper.Drape();
    }

    private static void SideSeams(PieceDrawing trunk)
    {
        trunk.Seam((-0.235f, 0.18f), (-0.235f, 0.68f));
        trunk.Seam((0.235f, 0.18f), (0.235f, 0.68f));
    }

    private static void DrawJacket(PieceDrawing jacket)
    {
        Trunk(jacket, 1);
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
        Trunk(jacket, 1.25f);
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

    // Cloth is pushed together on the inner side of a joint, and goes around it from there.
    private static void DrawBend(PieceDrawing joint)
    {
        joint.Hold((0.085f, 0.14f), 180, 66, (0.015f, 0.09f), 3.6f, 0.0085f);
        joint.Drape();
    }

    // From the middle of the back at the left to that of the front at the right, and from the neck to the floor.
    private static void DrawCloak(PieceDrawing cloak)
    {
        // They widen towards the floor.
        for (var i = 0; i < 3; i++)
            cloak.Hold((-0.31f + i * 0.3f, -0.22f), 90, 22, (0.3f + i * 0.06f, 1.5f), 1.5f, 0.009f, i * 4 - 4);
        cloak.Drape();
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

    // Jackets are stiff: their folds are short, and most of them lie at the sides.
    private static void Trunk(PieceDrawing trunk, float sharp)
    {
        trunk.HoldBoth((0.24f, 0.17f), 140, 60, (0.02f, 0.2f), 2.6f * sharp, 0.0062f, -10);
        trunk.HoldBoth((0.25f, 0.17f), 40, 60, (0.02f, 0.2f), 2.6f * sharp, 0.0062f, 10);
        trunk.HoldBoth((0.27f, 0.42f), 195, 55, (0.02f, 0.24f), 3.2f * sharp, 0.0068f, -14);
        trunk.HoldBoth((0.27f, 0.53f), 175, 45, (0.02f, 0.24f), 2.4f * sharp, 0.0068f, 8);
        trunk.HoldBoth((0.21f, 0.46f), -10, 55, (0.02f, 0.25f), 3.2f * sharp, 0.0068f, 12);
        trunk.HoldBoth((0.06f, 0.2f), 95, 20, (0.1f, 0.4f), 1.2f, 0.0045f);
        trunk.HoldBoth((0.4f, 0.14f), 92, 24, (0.1f, 0.45f), 1.6f, 0.006f);
        trunk.Drape();
    }

    // Across a sleeve, the outer side is in the middle and the seam at both edges; the armhole is 0.05 down, the elbow 0.333, the wrist 0.59.
    private static void DrawSleeve(PieceDrawing sleeve, float sharp)
    {
        // Sewn twice to the trunk, from where it falls over the shoulder.
        sleeve.Seam((-0.19f, 0.052f), (0.19f, 0.052f));
        sleeve.Seam((-0.19f, 0.061f), (0.19f, 0.061f));
        sleeve.Hold((0, 0.02f), 90, 62, (0.045f, 0.19f), 3 * sharp, 0.006f);
        sleeve.Seam((-0.182f, 0.05f), (-0.182f, 0.62f));
        sleeve.Seam((0.182f, 0.05f), (0.182f, 0.62f));
        // The armpit, and the inner side of the elbow, from which they go around the arm both ways.
        sleeve.Hold((-0.172f, 0.1f), 28, 50, (0.02f, 0.2f), 2.2f * sharp, 0.007f, -12);
        sleeve.Hold((0.172f, 0.1f), 152, 50, (0.02f, 0.2f), 2.2f * sharp, 0.007f, 12);
        sleeve.Hold((-0.13f, 0.335f), 4, 55, (0.02f, 0.2f), 2.6f * sharp, 0.0078f, 14);
        sleeve.Hold((-0.16f, 0.335f), 176, 55, (0.02f, 0.17f), 2.6f * sharp, 0.007f, -14);
        // It piles up on the wrist.
        sleeve.Hold((-0.17f, 0.53f), 8, 46, (0.02f, 0.2f), 2.4f * sharp, 0.0068f, 8);
        sleeve.Hold((0.05f, 0.49f), 172, 46, (0.02f, 0.18f), 2 * sharp, 0.006f, -8);
        sleeve.Hold((0.06f, 0.55f), 10, 46, (0.02f, 0.18f), 2 * sharp, 0.006f, 8);
        sleeve.Drape();
    }
}
