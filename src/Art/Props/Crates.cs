namespace GreyBastion.Art;

/// <summary>Crates that any blow breaks: one whole, and the boards that fly when it bursts.</summary>
public static class Crates
{
    /// <summary>The side of a crate in metres.</summary>
    public const float Size = 0.95f;

    private const float Half = Size / 2;

    private static readonly Surface wood = new(Colour.Hex(0x8A6A42), 0.85f), frame = new(Colour.Hex(0x6B4E2E), 0.85f), iron = new(Colour.Hex(0x34363C), 0.5f, 0.8f);

    private static readonly Lazy<Model> whole = new(static () => Model.Of(static mason =>
    {
        mason.Against(Vector3.UnitY);
        Nail(mason);
    }));

    private static readonly Lazy<Model> closed = new(static () => Model.Of(static mason =>
    {
        Nail(mason);
        mason.At(Matrix4x4.CreateRotationX(MathF.PI) * Matrix4x4.CreateTranslation(0, 0.025f, 0), () => Lid(mason));
    }));

    private static readonly Lazy<Mechanism> bursting = new(static () => Mechanism.Of(
        [
            new("Foot", -1, Vector3.Zero),
            new("Front", 0, new(0, 0, Half)), new("Right", 0, new(Half, 0, 0)), new("Back", 0, new(0, 0, -Half)), new("Left", 0, new(-Half, 0, 0)),
            new("Lid", 0, new(Half + 0.35f, 0, 0.2f)),
        ],
        [
            Model.Of(static mason => Splinters(mason)),
            .. Enumerable.Range(0, 4).Select(static side => Model.Of(mason => mason.At(Vector3.Zero, side * 90, () => Panel(mason)))),
            Model.Of(static mason => mason.At(new(-Half - 0.35f, Size, -0.2f), 0, () => Lid(mason))),
        ],
        new("death01", 0.7f, static (part, pose) => Burst(part, pose, 1)),
        new("death02", 0.7f, static (part, pose) => Burst(part, pose, -1))));

    /// <summary>A whole one, standing on the floor.</summary>
    public static Model Whole => whole.Value;

    /// <summary>One with a bottom, which may come to lie on any side.</summary>
    public static Model Closed => closed.Value;

    /// <summary>The same crate as it bursts.</summary>
    public static Mechanism Bursting => bursting.Value;

    private static void Nail(Mason mason)
    {
        for (var side = 0; side < 4; side++)
            mason.At(Vector3.Zero, side * 90, () => mason.At(new(0, 0, Half), 0, () => Panel(mason)));
        mason.At(new(0, Size, 0), 0, () => Lid(mason));
    }

    // The sides fall outwards, one a little after the other; the lid is thrown over.
    private static void Burst(float part, Pose pose, int hand)
    {
        for (var side = 0; side < 4; side++)
        {
            var fallen = Fall(Math.Clamp((part - side * 0.05f) / 0.6f, 0, 1)) * (86 + Noise.Of(side + hand * 9) * 4) * MathF.PI / 180;
            var axis = Vector3.Transform(Vector3.UnitX, Angles.Turn(side * 90));
            pose.Turns[side + 1] = Quaternion.CreateFromAxisAngle(axis, fallen) * Angles.Turn(hand * (side * 7 - 12) * part);
        }
        pose.Turns[5] = Quaternion.CreateFromAxisAngle(new(0.2f * hand, 0, -1), Fall(Math.Clamp(part * 1.1f, 0, 1)) * 174 * MathF.PI / 180);
    }

    private static float Fall(float part) => part < 0.75f ? part * part / 0.5625f : 1 - 0.1f * MathF.Sin((part - 0.75f) * 4 * MathF.PI) * (1 - part) * 4;

    // A side, built at its foot, looking along +z.
    private static void Panel(Mason mason)
    {
        for (var i = 0; i < 4; i++)
        {
            mason.Surface = wood with { Albedo = wood.Albedo * (0.85f + 0.3f * Noise.Of(i + 40)) };
            mason.Box(new(0, (i + 0.5f) * Size / 4, -0.06f), new(Size - 0.08f, Size / 4 - 0.012f, 0.03f), 0.006f, Sides.Left | Sides.Right);
        }
        mason.Surface = frame;
        mason.Box(new(0, 0.05f, -0.03f), new(Size, 0.1f, 0.05f), 0.01f, Sides.Bottom);
        mason.Box(new(0, Size - 0.05f, -0.03f), new(Size, 0.1f, 0.05f), 0.01f);
        for (var x = -1; x <= 1; x += 2)
        {
            mason.Surface = frame;
            mason.Box(new(x * (Half - 0.05f), Half, -0.025f), new(0.1f, Size, 0.05f), 0.01f, Sides.Bottom);
            mason.Surface = iron;
            mason.Finer(1, () => mason.Box(new(x * (Half - 0.07f), Size - 0.07f, 0.002f), new(0.14f, 0.14f, 0.012f), 0.004f, Sides.Back));
        }
        mason.Surface = frame;
        mason.Finer(1, () => mason.Beam(new(0.08f - Half, 0.1f, -0.035f), new(Half - 0.08f, Size - 0.1f, -0.035f), 0.03f, 0.09f, 0.006f));
    }

    private static void Lid(Mason mason)
    {
        for (var i = 0; i < 4; i++)
        {
            mason.Surface = wood with { Albedo = wood.Albedo * (0.85f + 0.3f * Noise.Of(i + 50)) };
            mason.Box(new((i - 1.5f) * Size / 4, -0.02f, 0), new(Size / 4 - 0.012f, 0.03f, Size - 0.04f), 0.006f);
        }
        mason.Surface = frame;
        mason.Box(new(0, 0.01f, Half - 0.12f), new(Size - 0.02f, 0.035f, 0.1f), 0.008f);
        mason.Box(new(0, 0.01f, 0.12f - Half), new(Size - 0.02f, 0.035f, 0.1f), 0.008f);
    }

    private static void Splinters(Mason mason)
    {
        mason.Surface = wood;
        for (var i = 0; i < 9; i++)
            mason.At(new((Noise.Of(i) - 0.5f) * 0.9f, 0.02f, (Noise.Of(i + 20) - 0.5f) * 0.9f), Noise.Of(i + 30) * 360, () => mason.Box(Vector3.Zero, new(0.04f, 0.02f, 0.1f + Noise.Of(i + 60) * 0.25f), 0.005f));
    }
}
