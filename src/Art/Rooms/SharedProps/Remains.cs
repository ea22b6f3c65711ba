namespace GreyBastion.Art;

/// <summary>Blood, bones and bodies.</summary>
internal static class Remains
{
    private static readonly Surface blood = new(Colour.Hex(0x3A0806), 0.16f),
        dried = new(Colour.Hex(0x2C0E0A), 0.6f),
        bone = new(Colour.Hex(0xB9B095), 0.7f),
        linen = new(Colour.Hex(0x9C9A90), 0.95f),
        soaked = new(Colour.Hex(0x541210), 0.6f);

    /// <summary>A pool of blood, with drops around it.</summary>
    public static RoomProp Pool { get; } =
        new(
            "blood",
            PropPlacement.Floor,
            new(1.6f, 0.1f, 1.6f),
            static builder =>
            {
                builder.Surface = blood;
                builder.Stain(Vector3.Zero, 0.62f, 3);
                for (var i = 0; i < 5; i++)
                    builder.Stain(Angles.Direction(i * 79) * (0.75f + 0.25f * Noise.Hash(i)), 0.05f + 0.06f * Noise.Hash(i + 7), i + 11);
            }
        )
        {
            Weight = 0.7f,
        };

    /// <summary>A trail of dried blood.</summary>
    public static RoomProp Trail { get; } =
        new(
            "trail",
            PropPlacement.Floor,
            new(1, 0.1f, 3.4f),
            static builder =>
            {
                builder.Surface = dried;
                builder.Stain(new(0, 0, -1.5f), 0.34f, 5);
                // Raked lines, side by side, that break off and begin again.
                for (var i = 0; i < 14; i++)
                {
                    var (aside, from, width) = ((i % 7 - 3) * 0.075f, (i < 7 ? -1.5f : 0.1f) + 0.5f * Noise.Hash(i), 0.05f + 0.06f * Noise.Hash(i + 20));
                    var length = (i < 7 ? 1.6f : 1) * (0.5f + 0.6f * Noise.Hash(i + 40));
                    builder.At(
                        Matrix4x4.CreateScale(width, 1, length / 2) * Matrix4x4.CreateTranslation(aside, 0, from + length / 2),
                        () => builder.Stain(Vector3.Zero, 1, i)
                    );
                }
                for (var i = 0; i < 4; i++)
                    builder.Stain(new(0.2f * Noise.Hash(i + 3), 0, 1.2f + 0.2f * i), 0.03f + 0.03f * Noise.Hash(i), i);
            }
        )
        {
            Weight = 0.5f,
        };

    /// <summary>A body under a sheet.</summary>
    public static RoomProp CoveredBody { get; } =
        new(
            "covered",
            PropPlacement.Floor,
            new(0.9f, 0.4f, 2.1f),
            static builder =>
            {
                builder.OccludeByPlane(Vector3.UnitY);
                builder.Surface = linen;
                builder.Patch(
                    14,
                    26,
                    static (x, z) =>
                    {
                        var (across, along) = ((x - 0.5f) * 0.95f, (z - 0.5f) * 2.1f);
                        var body =
                            0.2f * Gaussian(across, 0.22f) * Gaussian(along - 0.25f, 0.5f)
                            + 0.23f * Gaussian(across, 0.1f) * Gaussian(along - 0.84f, 0.13f)
                            + 0.12f * (Gaussian(across - 0.11f, 0.08f) + Gaussian(across + 0.11f, 0.08f)) * Gaussian(along + 0.45f, 0.42f)
                            + 0.16f * (Gaussian(across - 0.12f, 0.07f) + Gaussian(across + 0.12f, 0.07f)) * Gaussian(along + 0.88f, 0.08f);
                        return new(across, 0.015f + body + 0.012f * MathF.Sin(across * 40 + along * 9) * (1 - body * 3), along);
                    }
                );
                builder.Surface = soaked;
                builder.Stain(new(0.5f, 0, 0.45f), 0.3f, 9);
            }
        )
        {
            Weight = 0.35f,
        };

    /// <summary>Bones, gnawed clean.</summary>
    public static RoomProp Bones { get; } =
        new(
            "bones",
            PropPlacement.Floor,
            new(1, 0.3f, 1),
            static builder =>
            {
                builder.Surface = bone;
                for (var i = 0; i < 7; i++)
                {
                    var (at, direction) = (
                        new Vector3((Noise.Hash(i) - 0.5f) * 0.9f, 0.035f, (Noise.Hash(i + 9) - 0.5f) * 0.9f),
                        Angles.Direction(Noise.Hash(i + 19) * 360) * (0.1f + 0.1f * Noise.Hash(i + 29))
                    );
                    builder.Pipe([at - direction, at - direction * 0.6f, at + direction * 0.6f, at + direction], 0.02f, 6);
                    builder.Detail(1, () => builder.Rock(at + direction, new(0.07f, 0.055f, 0.06f), i, 5));
                }
                builder.Lathe(new(0.12f, 0, 0.05f), [(0, 0.05f), (0.03f, 0.075f), (0.1f, 0.095f), (0.16f, 0.08f), (0.19f, 0.03f)], 10);
                builder.Surface = new(Colour.Hex(0x14100C), 0.9f);
                builder.Box(new(0.085f, 0.1f, 0.135f), new(0.035f, 0.035f, 0.03f), 0.01f);
                builder.Box(new(0.155f, 0.1f, 0.135f), new(0.035f, 0.035f, 0.03f), 0.01f);
            }
        )
        {
            Weight = 0.5f,
        };

    /// <summary>All of them.</summary>
    public static IEnumerable<RoomProp> All => [Pool, Trail, CoveredBody, Bones];

    private static float Gaussian(float distance, float width) => MathF.Exp(-distance * distance / (width * width));
}
