namespace GreyBastion.Art;

/// <summary>The dark city as it is seen from the roof of the tower: its streets, the harbour, the sea under the moon, and the night sky.</summary>
public static class SleepingCity
{
    /// <summary>How far below the roof its streets are.</summary>
    public const float Depth = 70;

    /// <summary>How far it can be seen.</summary>
    public const float Horizon = 1400;

    private const float Block = 17,
        Street = 6,
        Avenue = 13,
        Coast = 330,
        MoonRadius = 42,
        Storey = 3.4f,
        Ahead = 0.2f,
        SeenWindows = 260;

    private static readonly Vector3 moon = new(210, 125, 1200);

    private static readonly Colour haze = Colour.Hex(0x2C3E5C),
        night = Colour.Hex(0x060A16),
        moonlight = Colour.Hex(0xBCD0F0);

    private static readonly Lazy<MeshData> land = new(BuildLand),
        sea = new(BuildSea),
        sky = new(BuildSky);

    /// <summary>The city with its streets.</summary>
    public static MeshData Land => land.Value;

    /// <summary>The sea behind it.</summary>
    public static MeshData Sea => sea.Value;

    /// <summary>The sky with its stars, and the moon over the sea.</summary>
    public static MeshData Sky => sky.Value;

    /// <summary>The direction towards the moon.</summary>
    public static Vector3 MoonFrom => Vector3.Normalize(moon);

    private static MeshData BuildLand()
    {
        var mesh = new QuadMesh();
        // The ground, and a straight avenue from the tower to the harbour.
        mesh.Add(new(-700, -Depth, -300), new(-700, -Depth, Coast), new(700, -Depth, Coast), new(700, -Depth, -300), Glowing(Colour.Hex(0x131A28), 0.35f));
        mesh.Add(
            new(-Avenue / 2, -Depth + 0.3f, 10),
            new(-Avenue / 2, -Depth + 0.3f, Coast),
            new(Avenue / 2, -Depth + 0.3f, Coast),
            new(Avenue / 2, -Depth + 0.3f, 10),
            Glowing(Colour.Hex(0x34435E), 0.45f)
        );
        for (var row = -8; row * Block < Coast - Block; row++)
        for (var column = -22; column < 22; column++)
        {
            var (x, z) = ((column + 0.5f) * Block + (column >= 0 ? 1 : -1) * (Avenue - Street) / 2, (row + 0.5f) * Block);
            var seed = row * 61 + column * 7 + 5000;
            if (new Vector2(x, z).Length() < 24 || Noise.Hash(seed) < 0.06f)
                continue;
            AddBlock(mesh, new(x, -Depth, z), seed);
        }
        return mesh.Build();
    }

    private static void AddBlock(QuadMesh mesh, Vector3 foot, int seed)
    {
        var far = Math.Clamp(new Vector2(foot.X, foot.Z).Length() / 420, 0, 1);
        var size = Block - Street;
        // Now and then a high-rise, fewer towards the harbour.
        var height = 7 + 17 * Noise.Hash(seed + 1) * (1.1f - 0.6f * far) + (Noise.Hash(seed + 2) > 0.92f ? 26 : 0);
        var wide = new Vector3(size * (0.75f + 0.25f * Noise.Hash(seed + 3)), height, size * (0.75f + 0.25f * Noise.Hash(seed + 4)));
        // Mist lies in the streets, and the moon on the roofs.
        var (wall, mist) = (Colour.Hex(0x080C16).Mix(haze, 0.5f * far), Colour.Hex(0x1C2940).Mix(haze, 0.6f * far));
        var roof = Colour.Hex(0x28364F).Mix(haze, 0.6f * far) * (0.7f + 0.5f * Noise.Hash(seed + 5));
        mesh.AddTower(foot, wide, Glowing(mist, 0.5f), Glowing(wall, 0.5f), Glowing(roof, 0.5f));
        // Rows of dark windows, on the two sides that the tower sees.
        var glass = Glowing(Colour.Hex(0x04070E).Mix(haze, 0.5f * far), 0.5f);
        for (var storey = Storey; storey < height - 2 && foot.Length() < SeenWindows; storey += Storey)
        {
            var (front, side) = (foot - new Vector3(0, 0, wide.Z / 2 + Ahead), foot - new Vector3(MathF.Sign(foot.X) * (wide.X / 2 + Ahead), 0, 0));
            var (right, along) = (Vector3.UnitX * (wide.X * 0.44f), Vector3.UnitZ * (wide.Z * 0.44f * MathF.Sign(foot.X)));
            Row(front, right);
            Row(side, -along);

            void Row(Vector3 middle, Vector3 half)
            {
                var (low, high) = (middle + Vector3.UnitY * storey, middle + Vector3.UnitY * (storey + Storey * 0.45f));
                mesh.Add(low - half, high - half, high + half, low + half, glass);
            }
        }
        if (Noise.Hash(seed + 6) > 0.4f)
            mesh.AddTower(
                foot + new Vector3(wide.X * 0.15f, height, -wide.Z * 0.1f),
                new(wide.X * 0.45f, 2 + 5 * Noise.Hash(seed + 7), wide.Z * 0.5f),
                Glowing(wall, 0.5f),
                Glowing(wall, 0.5f),
                Glowing(roof, 0.6f)
            );
    }

    /// <summary>Dark water, in which the moon glitters towards the tower.</summary>
    private static MeshData BuildSea()
    {
        var mesh = new QuadMesh();
        const int Rows = 24,
            Columns = 120;
        const float Width = 2.2f;
        for (var row = 0; row < Rows; row++)
        for (var column = 0; column < Columns; column++)
            mesh.Add(Corner(row, column), Corner(row + 1, column), Corner(row + 1, column + 1), Corner(row, column + 1));
        AddGlitter(mesh);
        return mesh.Build();

        static (Vector3, Surface) Corner(int row, int column)
        {
            var distance = Coast + (Horizon - Coast) * MathF.Pow(row / (float)Rows, 1.7f);
            var across = (column / (float)Columns - 0.5f) * Width;
            var aside = across - moon.X / moon.Z;
            var path = MathF.Exp(-aside * aside * 500);
            var water = Colour.Hex(0x0B1424).Mix(haze, row / (float)Rows * 0.8f).Mix(moonlight, 0.22f * path);
            return (new(across * distance, -Depth - 0.5f, distance), Glowing(water, 0.55f + 0.2f * path));
        }
    }

    /// <summary>The waves that mirror the moon, close together towards the horizon as the eye sees them.</summary>
    private static void AddGlitter(QuadMesh mesh)
    {
        const int Waves = 2600;
        const float PathWidth = 0.034f;
        for (var wave = 0; wave < Waves; wave++)
        {
            var distance = 1 / float.Lerp(1 / Horizon, 1 / Coast, Noise.Hash(wave));
            // The sum of several random numbers gathers in the middle.
            var spread = Noise.Hash(wave + 3000) + Noise.Hash(wave + 6000) + Noise.Hash(wave + 9000) - 1.5f;
            var middle = new Vector3((moon.X / moon.Z + spread * 2 * PathWidth) * distance, -Depth - 0.3f, distance);
            var size = distance * (0.0008f + 0.0022f * Noise.Hash(wave + 12000));
            var (right, ahead) = (Vector3.UnitX * size, Vector3.UnitZ * (size * 1.2f));
            mesh.Add(middle - right, middle + ahead, middle + right, middle - ahead, Glowing(moonlight, 0.5f + 1.1f * Noise.Hash(wave + 15000)));
        }
    }

    private static MeshData BuildSky()
    {
        const int Around = 36,
            Up = 14;
        var mesh = new QuadMesh();
        for (var turn = 0; turn < Around; turn++)
        for (var ring = 0; ring < Up; ring++)
        {
            var (left, right) = (turn * 360f / Around, (turn + 1) * 360f / Around);
            mesh.Add(
                (Dome(left, ring), Air(left, ring)),
                (Dome(left, ring + 1), Air(left, ring + 1)),
                (Dome(right, ring + 1), Air(right, ring + 1)),
                (Dome(right, ring), Air(right, ring))
            );
        }
        for (var star = 0; star < 260; star++)
        {
            var way = Angles.Rotation(-4 - 70 * Noise.Hash(star) * Noise.Hash(star + 300), 360 * Noise.Hash(star + 600), 0);
            var (centre, size) = (Vector3.Transform(Vector3.UnitZ, way) * (Horizon * 0.96f), 0.8f + 1.6f * Noise.Hash(star + 900) * Noise.Hash(star + 901));
            var (right, up) = (Vector3.Transform(Vector3.UnitX, way) * size, Vector3.Transform(Vector3.UnitY, way) * size);
            mesh.Add(centre - right, centre + up, centre + right, centre - up, Glowing(moonlight, 0.8f + 2 * Noise.Hash(star + 1200)));
        }
        mesh.Add(Moon.Build(moon, MoonRadius, tilt: MathF.Atan2(moon.Y, moon.Z), seaDepth: 0.35f, glow: 2));
        return mesh.Build();

        static Vector3 Dome(float heading, int ring)
        {
            var height = -5 + 95 * MathF.Pow(ring / (float)Up, 1.6f);
            return Vector3.Transform(Vector3.UnitZ, Angles.Rotation(-height, heading, 0)) * Horizon;
        }

        // Brightest over the sea, below the moon.
        static Surface Air(float heading, int ring)
        {
            var height = MathF.Pow(ring / (float)Up, 1.6f);
            var towardsMoon = 0.5f + 0.5f * MathF.Cos((heading - Angles.Of(moon)) * MathF.PI / 180);
            return Glowing(night.Mix(haze, MathF.Exp(-height * 7) * (0.5f + 0.6f * towardsMoon * towardsMoon)), 0.55f);
        }
    }

    /// <summary>What is too far away for lamps, and shows its own colour.</summary>
    private static Surface Glowing(Colour colour, float glow) => new(colour, 1, 0, glow);
}
