namespace GreyBastion.Art;

/// <summary>Builds cloaks and capes, by item id.</summary>
internal static class Cloaks
{
    /// <summary>The long poncho.</summary>
    public const int RainPoncho = 15015;

    private static readonly Dictionary<int, Action<ClothingBuilder, Trim>> all = new()
    {
        [15001] = static (t, trim) => Cape(t, trim, Fabric.Cloth(0x4E5A3E), 0.75f),
        [15002] = static (t, trim) =>
        {
            Cape(t, trim, Fabric.Leather(0x5A4028, 0.8f), 0.72f, 0.05f);
            t.FurCollar(0x7A6248);
        },
        [15003] = static (t, trim) => Cape(t, trim, Fabric.Cloth(0x7A5C3A), 0.7f),
        [15004] = static (t, trim) =>
        {
            Cape(t, trim, Fabric.Cloth(0x1E2A44), 0.9f);
            Shoulders(t, Fabric.Cloth(0x1E2A44), trim);
        },
        [15005] = static (t, trim) =>
        {
            var cape = Cape(t, trim, Fabric.Cloth(0x8A1E22), 1, 0.03f);
            Emblem(t, trim.Metal, cape, Shoulders(t, Fabric.Cloth(0x8A1E22), trim));
        },
        [15006] = static (t, trim) =>
        {
            Cape(t, trim, Fabric.Cloth(0x16161C), 0.95f, 0.08f);
            Feathers(t);
        },
        [15007] = static (t, trim) =>
        {
            Cape(t, trim, Fabric.Cloth(0x6A1428), 1.05f);
            t.FurCollar(0xE8E2D4, 0.024f);
        },
        [15008] = static (t, trim) =>
        {
            var cape = Cape(t, trim, Fabric.Cloth(0x0C0C16), 1.05f);
            Stars(t, trim, cape, Shoulders(t, Fabric.Cloth(0x0C0C16), trim));
        },
        [15009] = static (t, trim) =>
        {
            Cape(t, trim, Fabric.Cloth(0x1A1630), 0.95f);
            Shoulders(t, Fabric.Cloth(0x1A1630), trim);
        },
        [15010] = static (t, trim) =>
        {
            Cape(t, trim, Fabric.Cloth(0x7A1E3C), 0.9f);
            t.FurCollar(0xA88A58);
        },
        [15011] = static (t, trim) => Cape(t, trim, Fabric.Cloth(0x7C8086), 0.85f),
        [15012] = static (t, trim) => Cape(t, trim, Fabric.Cloth(0x3E3A38), 0.85f, 0.07f),
        [15013] = static (t, trim) =>
        {
            Cape(t, trim, Fabric.Cloth(0x4A6A34), 0.82f, 0.06f);
            t.FurCollar(0x5A7A3A);
        },
        [15014] = static (t, trim) => Cape(t, trim, Fabric.Cloth(0x9A8468), 0.62f, 0.12f),
        [RainPoncho] = static (t, _) => t.Poncho(Fabric.Oilskin(0xA87A1C), 0.24f, 0),
        [15016] = static (t, trim) =>
        {
            Dots(t, Cape(t, trim, Fabric.Oilskin(0xA8C8D0), 0.8f, 0.02f));
        },
        [15017] = static (t, _) => t.Poncho(Fabric.Cloth(0xC4B090), 0.2f, 0.04f),
        [15018] = static (t, trim) =>
        {
            Emblem(t, Fabric.Cloth(0xD8D0C0), Cape(t, trim, Fabric.Cloth(0xB03A30), 0.68f, 0.2f));
        },
    };

    public static bool Has(int id) => all.ContainsKey(id);

    /// <summary>Whether it hangs only behind the back.</summary>
    public static bool IsCape(int id) => Has(id) && !IsPoncho(id);

    /// <summary>Whether it lies around the whole trunk.</summary>
    public static bool IsPoncho(int id) => id is RainPoncho or 15017;

    /// <summary>Whether it lies over the collar of what is worn below.</summary>
    public static bool HidesCollar(int id) => Has(id);

    public static void Build(ClothingBuilder tailor, int id) => all[id](tailor, GearRange.Cloaks.Trim(id));

    private static float Top(ClothingBuilder t) => t.Rest(Humanoid.Neck).Y + 0.03f * t.Scale;

    private static float End(ClothingBuilder t, float length) => Top(t) - (Top(t) - 0.1f * t.Scale) * MathF.Min(length, 1);

    // Returns the line down its middle, as does the cloth over the shoulders.
    private static Vector3[] Cape(ClothingBuilder t, Trim trim, Surface cloth, float length, float ragged = 0)
    {
        // Armour has straps over the shoulders.
        var lift = t.Fit.Bulk > 0 ? 0.021f : 0.013f;
        var line = t.Fit.HangingCloth(cloth, Top(t), End(t, length), (180, 86), 0.1f, 0.022f, ragged, (19, 9), 0.185f, lift);
        t.Collar(cloth.Tone(0.8f), 0.074f * t.NeckWidth, 0.016f);
        // A breastplate would half cover the clasps.
        if (t.Fit.Bulk > 0)
            return line;
        foreach (var side in ClothingBuilder.Sides)
            t.Fit.Lathe(
                Humanoid.Spine1,
                t.Front(t.Torso.At(0.9f).Y, 0.075f * side * t.Scale),
                Vector3.UnitZ,
                trim.Metal,
                [(0, 0), (0, 0.019f), (0.008f, 0.017f), (0.012f, 0.008f), (0.012f, 0)],
                12
            );
        t.Fit.Ribbon(
            Humanoid.Spine1,
            trim.Metal,
            [At(-0.07f, 0.9f), At(-0.035f, 0.872f), At(0, 0.862f), At(0.035f, 0.872f), At(0.07f, 0.9f)],
            0.01f,
            0.007f,
            Vector3.UnitY
        );
        return line;

        // The chain hangs from clasp to clasp over whatever is open between them.
        Vector3 At(float x, float part)
        {
            var (at, clasp) = (t.Front(t.Torso.At(part).Y, x * t.Scale), t.Front(t.Torso.At(0.9f).Y, 0.07f * t.Scale));
            return at with { Z = MathF.Max(at.Z, clasp.Z + 0.004f * t.Scale) };
        }
    }

    private static Vector3[] Shoulders(ClothingBuilder t, Surface cloth, Trim trim)
    {
        var line = t.Fit.HangingCloth(cloth.Tone(0.85f), Top(t) + 0.01f, Top(t) - 0.2f * t.Scale, (180, 66), 0.045f, 0.012f, 0, (13, 4), 0.2f, 0.021f);
        // A thin line shines around a dark ring.
        t.Collar(Fabric.Steel(0x2E2C36), 0.09f * t.NeckWidth, 0.0095f);
        t.Collar(Fabric.Light(trim.Colour.Mix(Colour.White, 0.3f), 7), 0.099f * t.NeckWidth, 0.0028f);
        return line;
    }

    // The point on the outermost of these cloths behind a part of the torso.
    private static Vector3 Behind(ClothingBuilder t, float part, float x, ReadOnlySpan<Vector3[]> cloths)
    {
        var (y, back) = (t.Torso.At(part).Y, 0f);
        foreach (var line in cloths)
            for (var i = 1; i < line.Length; i++)
                if (line[i - 1].Y >= y && line[i].Y <= y)
                    back = MathF.Min(back, float.Lerp(line[i - 1].Z, line[i].Z, (line[i - 1].Y - y) / (line[i - 1].Y - line[i].Y)));
        // It bends around the body.
        return new(x, y, back - 0.006f * t.Scale + t.Front(y, x, true).Z - t.Front(y, 0, true).Z);
    }

    private static void Feathers(ClothingBuilder t)
    {
        var feather = new Surface(Colour.Hex(0x1C1C26), 0.35f, 0, 0, Grain.Hair);
        for (var i = 0; i < 22; i++)
        {
            var (sin, cos) = MathF.SinCos((100 + i % 11 * 16) * MathF.PI / 180);
            var from = t.From(Humanoid.Neck, sin * 0.11f, 0.012f - i / 11 * 0.03f, cos * 0.08f - 0.01f);
            t.Fit.Tube(
                Humanoid.Spine1,
                feather,
                [from, from + new Vector3(sin * 0.05f, 0.012f, cos * 0.05f) * t.Scale, from + new Vector3(sin * 0.11f, -0.05f, cos * 0.1f) * t.Scale],
                [0.012f, 0.02f, 0.002f],
                5
            );
        }
    }

    private static void Emblem(ClothingBuilder t, Surface surface, params ReadOnlySpan<Vector3[]> cloths)
    {
        // A tower on the back.
        foreach (var (y, wide, high) in (ReadOnlySpan<(float, float, float)>)[(0.62f, 0.05f, 0.2f), (0.8f, 0.09f, 0.035f), (0.44f, 0.09f, 0.03f)])
        {
            var at = Behind(t, y, 0, cloths);
            t.Fit.Box(Humanoid.Spine, at, new(wide, high, 0.034f), surface, null, 0.003f);
        }
    }

    private static void Stars(ClothingBuilder t, Trim trim, params ReadOnlySpan<Vector3[]> cloths)
    {
        var random = new Random(5);
        for (var i = 0; i < 16; i++)
            t.Fit.Box(
                Humanoid.Spine,
                Behind(t, 0.1f + (float)random.NextDouble() * 0.75f, ((float)random.NextDouble() - 0.5f) * 0.26f * t.Scale, cloths),
                new(0.007f, 0.007f, 0.03f),
                trim.Light,
                Quaternion.CreateFromAxisAngle(Vector3.UnitZ, 0.78f),
                0.001f
            );
    }

    private static void Dots(ClothingBuilder t, Vector3[] cape)
    {
        for (var i = 0; i < 9; i++)
            t.Fit.Lathe(
                Humanoid.Spine,
                Behind(t, 0.15f + i / 3 * 0.27f, (i % 3 - 1) * 0.09f * t.Scale, [cape]) + new Vector3(0, 0, 0.038f) * t.Scale,
                -Vector3.UnitZ,
                Fabric.Rubber(i % 2 == 0 ? 0xE08A7A : 0xE8D890),
                [(0, 0), (0, 0.022f), (0.054f, 0.022f), (0.055f, 0)],
                10
            );
    }
}
