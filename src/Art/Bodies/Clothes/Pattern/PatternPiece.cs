namespace GreyBastion.Art;

/// <summary>
/// A flat piece of the <see cref="SewingPattern"/>, in metres of an average man's clothes. Across, 0 is the middle of the piece; down, it begins where the garment does.
/// </summary>
/// <param name="Middle">The middle of its upper edge on the whole pattern.</param>
/// <param name="Width">Once around the body or limb.</param>
/// <param name="Height">From its upper edge to its lower one.</param>
internal readonly record struct PatternPiece(Vector2 Middle, float Width, float Height)
{
    /// <summary>How wide and high the whole pattern is.</summary>
    public const float FullWidth = 2.048f,
        FullHeight = 4.1748f;

    private const float LegWidth = 0.47f,
        LegHeight = 0.98f,
        TrunkWidth = 0.942f,
        TrunkHeight = 0.68f,
        SleeveWidth = 0.364f,
        SleeveHeight = 0.62f;

    /// <summary>The right and the left leg: the inner seam is at both sides, the outer one in the middle.</summary>
    public static readonly PatternPiece[] Jeans = [new(new(0.255f, 0.004f), LegWidth, LegHeight), new(new(0.755f, 0.004f), LegWidth, LegHeight)],
        Slacks = [new(new(0.255f, 1), LegWidth, LegHeight), new(new(0.755f, 1), LegWidth, LegHeight)];

    /// <summary>The trunk, with its front in the middle, and a sleeve, with its outer side in the middle.</summary>
    public static readonly PatternPiece Shirt = new(new(1.52f, 0.004f), TrunkWidth, TrunkHeight),
        Jacket = new(new(1.52f, 0.7f), TrunkWidth, TrunkHeight),
        Leather = new(new(0.52f, 2.06f), TrunkWidth, TrunkHeight),
        Quilt = new(new(1.52f, 2.06f), TrunkWidth, TrunkHeight),
        Diamonds = new(new(1.52f, 2.76f), TrunkWidth, 0.64f),
        Cloak = new(new(0.52f, 2.76f), TrunkWidth, 0.64f),
        Buttoned = new(new(0.52f, 3.49f), TrunkWidth, TrunkHeight),
        Jumper = new(new(1.52f, 3.49f), TrunkWidth, TrunkHeight),
        ShirtSleeve = new(new(1.23f, 1.4f), SleeveWidth, SleeveHeight),
        JacketSleeve = new(new(1.64f, 1.4f), SleeveWidth, SleeveHeight);

    /// <summary>
    /// What a bent knee or elbow adds, narrower than it is on the limb: the inner side of the joint is at 0.05, the outer one at -0.05, and the joint 0.14 down. The vertex shader
    /// knows where it is.
    /// </summary>
    public static readonly PatternPiece Bend = new(new(1.935f, 1.42f), 0.18f, 0.28f);

    /// <summary>One half of a collar, from its point to the middle of the back, and the strip along a front edge. Their outer edges are at the left.</summary>
    public static readonly PatternPiece Collar = new(new(1.94f, 1.74f), 0.1f, 0.28f),
        FrontBand = new(new(1.019f, 1.46f), 0.03f, 0.56f);

    /// <summary>The place of steel that somebody wears. It has no folds, but shows its age, unlike a machine's.</summary>
    public static readonly PatternPlace Armour = new(1, 1);

    /// <summary>How high a leg's metre is drawn on that piece, which has no room for all of it.</summary>
    public const float DiamondHeight = 0.64f;

    /// <summary>A place on the whole pattern, as vertices carry it.</summary>
    public PatternPlace At(float across, float down) =>
        new(
            (ushort)(Math.Clamp((Middle.X + across) / FullWidth, 0.0001f, 1) * 65_535),
            (ushort)(Math.Clamp((Middle.Y + down) / FullHeight, 0.0001f, 1) * 65_535)
        );
}
