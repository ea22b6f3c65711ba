namespace GreyBastion.Art;

/// <summary>Capital letters bent from glowing tubes, for signs.</summary>
internal static class NeonLetters
{
    private const float Columns = 4,
        Rows = 6,
        Advance = 6;

    // A letter is a list of strokes; a stroke is a run of corners, each a column and a row counted from the lower left.
    private static readonly string[] letters =
    [
        "000516364540 0242",
        "00063645443303 3342413000",
        "4536160501103041",
        "00063645413000",
        "46060040 0333",
        "460600 0333",
        "45361605011030414323",
        "0006 4046 0343",
        "2026 1030 1636",
        "4641301001",
        "0006 460340",
        "060040",
        "0006234640",
        "00064046",
        "100105163645413010",
        "00063645443303",
        "100105163645413010 2240",
        "00063645443303 2340",
        "453616050413334241301001",
        "0646 2620",
        "060110304146",
        "062046",
        "0610233046",
        "0046 0640",
        "062346 2320",
        "06460040",
    ];

    /// <summary>The width of a text in metres.</summary>
    public static float Width(string text, float height) => (text.Length * Advance - (Advance - Columns)) * height / Rows;

    /// <summary>Builds a centred text that is read from +z.</summary>
    public static void Build(ModelBuilder builder, string text, Vector3 centre, float height, Colour colour)
    {
        var (unit, occluded) = (height / Rows, builder.Occludes);
        var origin = centre + new Vector3(Width(text, height) / 2, -height / 2, 0);
        (builder.Surface, builder.Occludes) = (new(colour.Mix(Colour.White, 0.12f), 0.4f, 0, 2 + height * 4), false);
        for (var place = 0; place < text.Length; place++)
            foreach (var stroke in char.IsAsciiLetterUpper(text[place]) ? letters[text[place] - 'A'].Split(' ') : [])
                for (var i = 2; i < stroke.Length; i += 2)
                {
                    var (from, to) = (Corner(stroke, i - 2, place), Corner(stroke, i, place));
                    var (along, middle) = (to - from, (from + to) / 2);
                    builder.At(
                        Matrix4x4.CreateRotationZ(MathF.Atan2(along.Y, along.X)) * Matrix4x4.CreateTranslation(middle),
                        () => builder.Box(Vector3.Zero, new(along.Length() + unit * 0.6f, unit * 0.75f, 0.02f), 0, Sides.All & ~Sides.Front)
                    );
                }
        builder.Occludes = occluded;

        Vector3 Corner(string stroke, int i, int place) => origin + new Vector3(-(place * Advance + stroke[i] - '0'), stroke[i + 1] - '0', 0) * unit;
    }

    /// <summary>
    /// Builds a text on a dark board with a glowing edge, which parts it from the next one. All of it is seen from the front only, or it would
    /// hang across the picture where the camera is behind it.
    /// </summary>
    public static void Sign(ModelBuilder builder, string text, Vector3 centre, float height, Colour colour)
    {
        const Sides unseen = Sides.All & ~Sides.Front;
        var size = new Vector3(Width(text, height) + height * 1.1f, height * 1.8f, 0.08f);
        builder.Surface = new(Colour.Hex(0x101216), 0.9f);
        builder.Box(centre, size, 0, unseen);
        builder.Surface = Walls.Light(colour, 1.5f);
        foreach (var side in (ReadOnlySpan<float>)[-0.5f, 0.5f])
        {
            builder.Box(centre + new Vector3(0, size.Y * side, 0), new(size.X, 0.025f, 0.1f), 0, unseen);
            builder.Box(centre + new Vector3(size.X * side, 0, 0), new(0.025f, size.Y, 0.1f), 0, unseen);
        }
        Build(builder, text, centre + new Vector3(0, 0, 0.05f), height, colour);
    }
}
