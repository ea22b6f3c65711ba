namespace GreyBastion.Art;

/// <summary>Finds the place on the <see cref="SewingPattern"/> of each point of a body's clothes. It follows the joints, so it fits all builds.</summary>
internal sealed class PatternFitter(Skeleton skeleton, int seed)
{
    /// <summary>The heights of an average man's joints and waist, from the soles up.</summary>
    private static readonly float[] heights = [0.08f, 0.49f, 0.92f, 1.012f, 1.28f, 1.47f];

    private const float UpperArm = 0.283f,
        ForeArm = 0.255f,
        TrunkTop = 1.52f,
        ShoulderSeam = 0.012f,
        LegTop = 1.04f;

    private readonly Vector3[] rest = skeleton.Rest;
    private readonly float scale = (skeleton.Rest[Humanoid.Neck].Y - skeleton.Rest[Humanoid.Hips].Y) / 0.505f;
    private readonly float[] own =
    [
        skeleton.Rest[Humanoid.RightFoot].Y,
        skeleton.Rest[Humanoid.RightLeg].Y,
        skeleton.Rest[Humanoid.RightUpLeg].Y,
        skeleton.Rest[Humanoid.LowerBack].Y - 0.018f,
        skeleton.Rest[Humanoid.Spine1].Y,
        skeleton.Rest[Humanoid.Neck].Y,
    ];

    // Folds lie a little elsewhere on everybody, and the sides of some are exchanged.
    private readonly bool isMirrored = Noise.Hash(seed) > 0.5f;
    private readonly Vector4 drift = new(Noise.Hash(seed + 1), Noise.Hash(seed + 2), Noise.Hash(seed + 3), Noise.Hash(seed + 4));

    // Each point belongs to several triangles, at each level of detail.
    private Known[] known = [];

    private enum Part : byte
    {
        Trunk,
        Front,
        Back,
        RightLeg,
        LeftLeg,
        RightSleeve,
        LeftSleeve,
    }

    private readonly record struct Known(Garment Garment, Part Part, float X, float Y, PatternPlace Place);

    /// <summary>The places of a triangle's corners on one piece.</summary>
    /// <param name="garment">How the garment is cut.</param>
    /// <param name="points">The positions of all points.</param>
    /// <param name="three">The triangle's points.</param>
    /// <param name="places">Receives their places.</param>
    public void Fit(Garment garment, Vector3[] points, ReadOnlySpan<int> three, Span<PatternPlace> places)
    {
        if (garment == Garment.Cloak)
        {
            for (var i = 0; i < 3; i++)
                places[i] = Hang(points[three[i]]);
            return;
        }
        var (a, b, c) = (points[three[0]], points[three[1]], points[three[2]]);
        var isLeg = garment is Garment.Jeans or Garment.Slacks or Garment.QuiltedTrousers;
        var isRight = isLeg ? a.X + b.X + c.X > 0 : a.X > 0;
        var side = isRight ? 1 : -1;
        var part = isLeg
            ? isRight
                ? Part.RightLeg
                : Part.LeftLeg
            : IsOnArm(a, side) || IsOnArm(b, side) || IsOnArm(c, side)
                ? isRight
                    ? Part.RightSleeve
                    : Part.LeftSleeve
                // Shirts have a seam on the shoulders.
                : garment != Garment.Buttoned
                    ? Part.Trunk
                    : BeforeShoulders(a) + BeforeShoulders(b) + BeforeShoulders(c) > 0
                        ? Part.Front
                        : Part.Back;
        if (known.Length < points.Length)
            known = new Known[points.Length];
        var (least, most) = (1f, -1f);
        foreach (var point in three)
        {
            ref var last = ref known[point];
            if (last.Garment != garment || last.Part != part)
            {
                var at = Flatten(points[point], part, garment == Garment.QuiltedTrousers);
                last = new(garment, part, at.X, at.Y, Place(Piece(garment, part), at, part));
            }
            (least, most) = (MathF.Min(least, last.X), MathF.Max(most, last.X));
        }
        for (var i = 0; i < 3; i++)
        {
            ref readonly var at = ref known[three[i]];
            // A triangle across the seam where a piece closes lies beyond its edge.
            places[i] = most - least > 0.5f && at.X < 0 ? Place(Piece(garment, part), new(at.X + 1, at.Y), part) : at.Place;
        }
    }

    private Vector2 Flatten(Vector3 point, Part part, bool isQuilted) =>
        part switch
        {
            Part.RightLeg => OnLeg(point, 1, isQuilted),
            Part.LeftLeg => OnLeg(point, -1, isQuilted),
            Part.RightSleeve => OnSleeve(point, 1),
            Part.LeftSleeve => OnSleeve(point, -1),
            Part.Front => OnShirt(point, true),
            Part.Back => OnShirt(point, false),
            _ => OnTrunk(point),
        };

    private PatternPiece Piece(Garment garment, Part part) =>
        garment switch
        {
            Garment.Jeans => PatternPiece.Jeans[part == Part.RightLeg != isMirrored ? 0 : 1],
            Garment.Slacks => PatternPiece.Slacks[part == Part.RightLeg != isMirrored ? 0 : 1],
            Garment.Quilt => PatternPiece.Quilt,
            Garment.QuiltedTrousers or Garment.DiamondQuilt => PatternPiece.Diamonds,
            Garment.Shirt or Garment.Buttoned or Garment.Jumper when part >= Part.RightSleeve => PatternPiece.ShirtSleeve,
            Garment.Shirt => PatternPiece.Shirt,
            Garment.Buttoned => PatternPiece.Buttoned,
            Garment.Jumper => PatternPiece.Jumper,
            _ when part != Part.Trunk => PatternPiece.JacketSleeve,
            Garment.Leather => PatternPiece.Leather,
            _ => PatternPiece.Jacket,
        };

    /// <summary>The place of a point on cloth that hangs around the body. Both sides lie on the same piece, so that it has no edge.</summary>
    public PatternPlace Hang(Vector3 point) =>
        PatternPiece.Cloak.At(
            (MathF.Abs(MathF.Atan2(point.X, -point.Z)) / MathF.PI - 0.5f) * PatternPiece.Cloak.Width,
            Math.Clamp((TrunkTop - Height(point.Y)) * 0.42f, 0, 0.63f)
        );

    private PatternPlace Place(in PatternPiece piece, Vector2 at, Part part)
    {
        // Seams and edges stay where they are, padding keeps its rows, and the checks of sleeves and legs stay straight.
        var (inside, free) = (MathF.Sin(at.X * 2 * MathF.Tau), Math.Clamp((at.Y - 0.1f) * 5, 0, 1) * Math.Clamp((piece.Height - 0.12f - at.Y) * 5, 0, 1));
        free *= piece == PatternPiece.Quilt || piece == PatternPiece.Diamonds || part != Part.Trunk ? 0.3f : 1;
        var across = at.X * piece.Width + inside * free * 0.034f * MathF.Sin((at.Y * 2.3f + drift.X) * MathF.Tau);
        var down = at.Y + free * 0.042f * MathF.Sin((at.X * 2 + at.Y * 0.9f + drift.Y) * MathF.Tau);
        // Once around a limb are half as many diamonds as around the trunk.
        return piece == PatternPiece.Diamonds ? piece.At(part == Part.Trunk ? across : across / 2, down * PatternPiece.DiamondHeight) : piece.At(across, down);
    }

    // Around a leg, from -0.5 at the inner seam over the front to 0.5; above the crotch, around that half of the trunk.
    private Vector2 OnLeg(Vector3 point, int side, bool isQuilted)
    {
        // Both legs' diamonds meet in the middle, where triangles reach over to the other side.
        if (isQuilted)
            point.X = MathF.Abs(point.X) * side;
        var (hip, knee, ankle) = (
            rest[ClothingBuilder.On(side, Humanoid.RightUpLeg)],
            rest[ClothingBuilder.On(side, Humanoid.RightLeg)],
            rest[ClothingBuilder.On(side, Humanoid.RightFoot)]
        );
        var axis =
            point.Y > knee.Y
                ? Vector3.Lerp(knee, hip, MathF.Min(1, (point.Y - knee.Y) / (hip.Y - knee.Y)))
                : Vector3.Lerp(ankle, knee, (point.Y - ankle.Y) / (knee.Y - ankle.Y));
        var around = MathF.Atan2(point.Z - axis.Z, (point.X - axis.X) * side) / MathF.Tau; // 0 outside, 0.25 in front
        var above = Math.Clamp((point.Y - hip.Y + 0.1f * scale) / (0.05f * scale), 0, 1);
        if (above > 0)
            around = float.Lerp(around, MathF.Atan2(point.Z, point.X * side) / MathF.Tau * 1.5f, above);
        return new(-around, LegTop - Height(point.Y));
    }

    private Vector2 OnTrunk(Vector3 point) =>
        new(MathF.Atan2(isMirrored ? -point.X : point.X, (point.Z + 0.005f) * 1.4f) / MathF.Tau, TrunkTop - Height(point.Y));

    // Over the breast and the shoulder blades it is flat cloth, which ends at the shoulders' seam.
    private Vector2 OnShirt(Vector3 point, bool isFront)
    {
        var around = OnTrunk(point);
        var (flat, down) = (SmoothStep.Down(around.Y, 0.12f, 0.2f), around.Y + 0.5f * MathF.Min(MathF.Abs(BeforeShoulders(point)), 0.06f));
        var across = (isMirrored ? -point.X : point.X) / scale / PatternPiece.Buttoned.Width;
        across = isFront ? across : MathF.CopySign(0.5f, across) - across;
        return new(float.Lerp(around.X, across, flat), down);
    }

    private float BeforeShoulders(Vector3 point) => (point.Z - rest[Humanoid.Neck].Z) / scale - ShoulderSeam;

    private Vector2 OnSleeve(Vector3 point, int side)
    {
        var (shoulder, elbow, wrist) = (
            rest[ClothingBuilder.On(side, Humanoid.RightArm)],
            rest[ClothingBuilder.On(side, Humanoid.RightForeArm)],
            rest[ClothingBuilder.On(side, Humanoid.RightHand)]
        );
        var direction = Vector3.Normalize(wrist - shoulder);
        var (along, bend) = (Vector3.Dot(point - shoulder, direction), Vector3.Dot(elbow - shoulder, direction));
        var from =
            point
            - (
                along < bend
                    ? Vector3.Lerp(shoulder, elbow, along / bend)
                    : Vector3.Lerp(elbow, wrist, (along - bend) / (Vector3.Distance(wrist, shoulder) - bend))
            );
        var outward = Vector3.Normalize(new Vector3(-direction.Y, direction.X, 0) * side);
        var down = along < bend ? along / bend * UpperArm : UpperArm + (along - bend) / (Vector3.Distance(wrist, shoulder) - bend) * ForeArm;
        // The sleeve begins at the armhole, which is no right angle to the arm.
        down = float.Lerp(BeyondArmhole(point, side) / scale, down, Math.Clamp(down / 0.14f, 0, 1));
        return new(MathF.Atan2(from.Z, Vector3.Dot(from, outward)) / MathF.Tau, 0.05f + down);
    }

    // How far a point is outside the plane of the armhole.
    private float BeyondArmhole(Vector3 point, int side)
    {
        var from = point - rest[ClothingBuilder.On(side, Humanoid.RightArm)];
        return from.X * side * 0.995f - from.Y * 0.1f + 0.002f * scale;
    }

    // Below the armpit, the gap between trunk and arm is the border.
    private bool IsOnArm(Vector3 point, int side)
    {
        var from = (point - rest[ClothingBuilder.On(side, Humanoid.RightArm)]) / scale;
        return BeyondArmhole(point, side) > 0 && (from.X * side + 0.012f) * 0.92f + (from.Y + 0.11f) * 0.38f > 0;
    }

    // The same height on an average man.
    private float Height(float y)
    {
        var part = 1;
        while (part < own.Length - 1 && y > own[part])
            part++;
        return heights[part - 1] + (y - own[part - 1]) / (own[part] - own[part - 1]) * (heights[part] - heights[part - 1]);
    }
}
