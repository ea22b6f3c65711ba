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
            () => DrawJeans(new(sheet, PatternPiece.Jeans[0], 10)),
            () => DrawJeans(new(sheet, PatternPiece.Jeans[1], 11)),
            () => DrawSlacks(new(sheet, PatternPiece.Slacks[0], 20)),
            () => DrawSlacks(new(sheet, PatternPiece.Slacks[1], 21)),
            () => DrawShirt(new(sheet, PatternPiece.Shirt, 30)),
            () => DrawJacket(new(sheet, PatternPiece.Jacket, 40)),
            () => DrawLeather(new(sheet, PatternPiece.Leather, 70)),
            () => DrawQuilt(new(sheet, PatternPiece.Quilt, 80)),
            () => DrawCloak(new(sheet, PatternPiece.Cloak, 95)),
            () => DrawSleeve(new(sheet, PatternPiece.ShirtSleeve, 50), 0.9f),
            () => DrawSleeve(new(sheet, PatternPiece.JacketSleeve, 60), 1.6f),
            () => DrawBend(new(sheet, PatternPiece.Bend, 90))
        );
        return new(PatternSheet.Width, PatternSheet.Height, sheet.Finish());
    }

    // Across a leg, the fly is at -0.176, the front at -0.118, the outer seam at 0, the back at 0.118; the knee is 0.55 down, the hem 0.94.
    private static void DrawJeans(PieceDrawing leg)
    {
        Leg(leg, 1.25f);
        leg.Seam((0, 0.02f), (0.002f, 0.98f));
        leg.Seam((-0.235f, 0.2f), (-0.233f, 0.98f));
        leg.Seam((0.235f, 0.2f), (0.233f, 0.98f));
        leg.Seam((-0.176f, 0.02f), (-0.178f, 0.21f));
        leg.Seam((0.176f, 0.02f), (0.178f, 0.21f));
        leg.Seam((-0.235f, 0.064f), (0.235f, 0.064f));
        // The fly, the front pocket, the yoke and the back pocket.
        leg.Seam((-0.15f, 0.064f), (-0.15f, 0.135f), (-0.158f, 0.16f), (-0.178f, 0.172f));
        leg.Seam((-0.095f, 0.064f), (-0.088f, 0.1f), (-0.06f, 0.122f), (0, 0.128f));
        leg.Seam((0, 0.095f), (0.178f, 0.125f));
        leg.Patch((0.052f, 0.14f), (0.146f, 0.15f), (0.146f, 0.25f), (0.1f, 0.275f), (0.054f, 0.245f));
        leg.Seam((-0.235f, 0.925f), (0.235f, 0.925f));
    }

    private static void DrawSlacks(PieceDrawing leg)
    {
        Leg(leg, 1.15f);
        leg.Seam((0, 0.02f), (0.002f, 0.98f));
        leg.Seam((-0.176f, 0.02f), (-0.178f, 0.21f));
        leg.Seam((0.176f, 0.02f), (0.178f, 0.21f));
        leg.Seam((-0.235f, 0.064f), (0.235f, 0.064f));
        leg.Seam((-0.07f, 0.064f), (-0.012f, 0.2f));
        leg.Patch((0.055f, 0.15f), (0.14f, 0.155f), (0.14f, 0.168f), (0.055f, 0.163f));
    }

    private static void Leg(PieceDrawing leg, float deep)
    {
        // From the crotch to the hip, as trousers pull when somebody stands.
        leg.Folds((-0.178f, 0.17f), (-0.165f, 0.29f), (-0.05f, 0.11f), (-0.02f, 0.25f), 4, -0.012f, 0.011f, 0.0038f * deep);
        // Below the seat.
        leg.Folds((0.2f, 0.22f), (0.2f, 0.31f), (0.06f, 0.27f), (0.04f, 0.34f), 3, 0.014f, 0.012f, 0.0036f * deep);
        // Long pulls down the thigh.
        leg.Folds((-0.2f, 0.3f), (-0.09f, 0.3f), (-0.14f, 0.5f), (-0.04f, 0.46f), 3, 0.012f, 0.014f, 0.0026f * deep);
        leg.Folds((0.06f, 0.33f), (0.17f, 0.36f), (0.03f, 0.47f), (0.1f, 0.5f), 2, -0.01f, 0.014f, 0.0024f * deep);
        // Around the knee: crumpled behind, slack in front.
        leg.Folds((0.03f, 0.5f), (0.03f, 0.62f), (0.21f, 0.515f), (0.21f, 0.6f), 5, 0.012f, 0.0085f, 0.0042f * deep);
        leg.Folds((-0.21f, 0.5f), (-0.2f, 0.64f), (-0.05f, 0.48f), (-0.03f, 0.66f), 4, -0.01f, 0.0105f, 0.003f * deep);
        // Down the calf to the ankle, where the cloth piles up.
        leg.Folds((-0.2f, 0.66f), (-0.12f, 0.67f), (-0.08f, 0.8f), (0, 0.78f), 3, 0.01f, 0.012f, 0.0028f * deep);
        leg.Folds((0.2f, 0.64f), (0.1f, 0.66f), (0.1f, 0.79f), (0.02f, 0.8f), 3, 0.01f, 0.012f, 0.0028f * deep);
        leg.Folds((-0.235f, 0.8f), (-0.235f, 0.91f), (-0.03f, 0.82f), (-0.02f, 0.92f), 5, 0.01f, 0.0085f, 0.0045f * deep);
        leg.Folds((0.01f, 0.79f), (0, 0.9f), (0.235f, 0.8f), (0.235f, 0.915f), 5, -0.01f, 0.0085f, 0.0045f * deep);
    }

    // Across a trunk, the front is in the middle, and the sides are at 0.235; the neck is 0.05 down, the breast 0.24, the waist 0.51.
    private static void DrawShirt(PieceDrawing shirt)
    {
        Trunk(shirt, 0.8f);
        for (var side = -1; side <= 1; side += 2)
            shirt.Seam((side * 0.235f, 0.18f), (side * 0.235f, 0.68f));
    }

    private static void DrawJacket(PieceDrawing jacket)
    {
        Trunk(jacket, 1.15f);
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
        Trunk(jacket, 0.9f);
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
        for (var i = -3; i <= 3; i++)
        {
            var (y, spread, deep) = (0.14f + i * 0.021f, i * 0.011f, 0.0085f - MathF.Abs(i) * 0.0014f);
            joint.Folds((0.002f, y + spread), (0.002f, y + spread), (0.096f, y + spread), (0.096f, y + spread), 1, i % 2 * 0.004f, 0.0075f, deep);
        }
        joint.Folds((-0.05f, 0.1f), (-0.05f, 0.18f), (0, 0.05f), (0, 0.23f), 4, 0.004f, 0.008f, 0.0035f);
        joint.Folds((-0.06f, 0.1f), (-0.06f, 0.18f), (-0.1f, 0.06f), (-0.1f, 0.22f), 4, 0.004f, 0.008f, 0.0035f);
    }

    // From the middle of the back at the left to that of the front at the right, and from the neck to the floor.
    private static void DrawCloak(PieceDrawing cloak)
    {
        for (var i = 0; i < 8; i++)
        {
            var x = -0.44f + i * 0.125f;
            cloak.Folds((x, 0.1f + i % 3 * 0.07f), (x, 0.1f), (x + 0.025f, 0.68f), (x, 0.68f), 1, 0.008f, 0.024f + i % 2 * 0.008f, 0.0075f);
        }
        cloak.Folds((-0.45f, 0.1f), (-0.4f, 0.3f), (0, 0.14f), (0.1f, 0.36f), 4, 0.02f, 0.012f, 0.003f);
        cloak.Folds((0.45f, 0.1f), (0.4f, 0.3f), (0.05f, 0.14f), (0, 0.36f), 4, -0.02f, 0.012f, 0.003f);
    }

    // Padding swells between the seams, and wrinkles where they pull.
    private static void DrawQuilt(PieceDrawing quilt)
    {
        const float Step = 0.062f;
        for (var y = 0.03f; y < 0.72f; y += Step)
        {
            quilt.Seam((-0.48f, y), (0.48f, y));
            quilt.Swell(y + Step / 2, Step / 2, 0.0095f);
            for (var x = -0.46f; x < 0.46f; x += 0.05f)
            {
                quilt.Folds((x, y + 0.004f), (x + 0.03f, y + 0.004f), (x + 0.006f, y + 0.026f), (x + 0.032f, y + 0.03f), 2, 0.002f, 0.005f, 0.0016f);
                quilt.Folds((x, y - 0.004f), (x + 0.03f, y - 0.004f), (x - 0.004f, y - 0.026f), (x + 0.03f, y - 0.03f), 2, 0.002f, 0.005f, 0.0016f);
            }
        }
    }

    private static void Trunk(PieceDrawing trunk, float deep)
    {
        for (var side = -1; side <= 1; side += 2)
        {
            // From the armholes to the breast and down the flanks, in front and behind.
            trunk.Folds((side * 0.14f, 0.15f), (side * 0.215f, 0.3f), (side * 0.01f, 0.27f), (side * 0.07f, 0.5f), 5, side * -0.012f, 0.0125f, 0.0031f * deep);
            trunk.Folds((side * 0.33f, 0.15f), (side * 0.255f, 0.3f), (side * 0.455f, 0.28f), (side * 0.4f, 0.5f), 5, side * 0.012f, 0.0125f, 0.0031f * deep);
            // It hangs from the breast and the shoulder blades.
            trunk.Folds((side * 0.03f, 0.27f), (side * 0.15f, 0.3f), (side * 0.045f, 0.6f), (side * 0.16f, 0.62f), 3, side * 0.01f, 0.014f, 0.0028f * deep);
            trunk.Folds((side * 0.44f, 0.2f), (side * 0.33f, 0.26f), (side * 0.43f, 0.5f), (side * 0.31f, 0.56f), 3, side * 0.01f, 0.014f, 0.0028f * deep);
            // Pushed together above the hips.
            trunk.Folds((side * 0.235f, 0.42f), (side * 0.235f, 0.55f), (side * 0.1f, 0.45f), (side * 0.08f, 0.54f), 4, side * 0.01f, 0.0095f, 0.0036f * deep);
            trunk.Folds((side * 0.235f, 0.4f), (side * 0.235f, 0.54f), (side * 0.42f, 0.44f), (side * 0.45f, 0.52f), 4, side * -0.01f, 0.0095f, 0.0036f * deep);
        }
    }

    // Across a sleeve, the outer side is in the middle and the seam at both edges; the armhole is 0.05 down, the elbow 0.333, the wrist 0.59.
    private static void DrawSleeve(PieceDrawing sleeve, float deep)
    {
        sleeve.Seam((-0.19f, 0.052f), (0.19f, 0.052f));
        sleeve.Seam((-0.182f, 0.05f), (-0.182f, 0.62f));
        sleeve.Seam((0.182f, 0.05f), (0.182f, 0.62f));
        // Down from the shoulder, and around the arm towards the elbow.
        sleeve.Folds((-0.16f, 0.07f), (-0.04f, 0.07f), (-0.1f, 0.19f), (0.02f, 0.17f), 3, 0.01f, 0.011f, 0.0032f * deep);
        sleeve.Folds((0.16f, 0.07f), (0.06f, 0.08f), (0.08f, 0.21f), (0.03f, 0.2f), 3, -0.01f, 0.011f, 0.003f * deep);
        // The elbow is crumpled on its inner side.
        sleeve.Folds((-0.17f, 0.27f), (-0.17f, 0.4f), (0, 0.25f), (0.01f, 0.42f), 6, 0.008f, 0.0085f, 0.004f * deep);
        sleeve.Folds((0.17f, 0.25f), (0.17f, 0.41f), (0.03f, 0.27f), (0.02f, 0.4f), 5, -0.008f, 0.0095f, 0.0032f * deep);
        sleeve.Folds((-0.16f, 0.42f), (-0.05f, 0.42f), (-0.08f, 0.52f), (0.05f, 0.52f), 3, 0.008f, 0.01f, 0.0028f * deep);
        // It piles up on the wrist.
        sleeve.Folds((-0.17f, 0.5f), (-0.17f, 0.58f), (0.16f, 0.51f), (0.16f, 0.585f), 4, 0.01f, 0.0075f, 0.0036f * deep);
    }
}
