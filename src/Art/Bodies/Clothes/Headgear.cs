/*
 * Models the pieces worn on the head, looked up by item id. A table maps each id to a recipe that
 * adds parts to a HeadgearBuilder, with the more involved shapes moved into methods that several
 * recipes share. Build finds the recipe and hands it the trim that the item's rarity and element
 * give. Apart from the table, hand-kept id sets answer how much hair a piece covers and whether it
 * hides the jaw, so a new recipe has to be entered there too when it covers either. Angles are in
 * degrees, with 0 around at the front and 90 up at the top of the head.
 */
namespace GreyBastion.Art;

/// <summary>Hats, masks and helmets.</summary>
internal static class Headgear
{
    /// <summary>
    /// Made once and shared by the recipes. The two gems copy a glass and change only its glow.
    /// </summary>
    private static readonly Surface black = Fabric.Rubber(0x17171A),
        brown = Fabric.Leather(0x4A2E1C),
        steel = Fabric.Steel(),
        glass = Fabric.Glass(0x1C2630),
        ruby = Fabric.Glass(0xB01020) with { Glow = 0.25f },
        sapphire = Fabric.Glass(0x2A50B0) with { Glow = 0.2f };

    /// <summary>
    /// The recipes by item id. The lambdas are static and capture nothing, so what differs from
    /// item to item comes in through the trim, while sizes and colours without it are fixed here.
    /// Later parts are laid over earlier ones by a larger distance from the scalp.
    /// </summary>
    private static readonly Dictionary<int, Action<HeadgearBuilder, Trim>> all = new()
    {
        [321] = static (h, _) =>
        {
            h.Bowl(Fabric.Cloth(0xE4E0D6), 0.006f);
            h.Band(Fabric.Cloth(0xE4E0D6), 0.006f, HeadgearBuilder.Rim(), HeadgearBuilder.Rim(32), 0.005f);
            h.Fit.Dome(Humanoid.Head, h.At(0, 0.235f, -0.02f), new(0.15f, 1, -0.1f), new(0.125f, 0.085f, 0.125f), 125, Fabric.Cloth(0xE4E0D6));
        },
        [322] = static (h, _) => Bell(h),
        [323] = static (h, _) =>
        {
            h.Hood(Fabric.Leather(0x1C1614, 0.6f), 0.01f, 0.01f);
            foreach (var x in (ReadOnlySpan<int>)[1, -1])
                h.FaceGuard(Fabric.Light(Colour.Hex(0xE04020), 0.5f), (18 * x, 6), (-3, 2), 0.018f, 0.003f, null, (3, 3));
        },
        [324] = static (h, _) => Bucket(h),
        [325] = static (h, trim) =>
        {
            HardHat(h, Fabric.Paint(0x8A6A2A, 0.7f));
            // Each pair of the profile is a distance along the axis and a radius. Six points make
            // five strips, numbered from 0, so `ring >= 4` picks the last strip: a flat disc at
            // 0.02, set back from the front edge at 0.026. That is the glowing lens; the rest is
            // the steel case.
            h.Fit.Lathe(
                Humanoid.Head,
                h.On(0, 36, 0.018f),
                Scalp.Direction(0, 15),
                steel,
                [(0, 0), (0, 0.026f), (0.02f, 0.03f), (0.026f, 0.026f), (0.02f, 0.022f), (0.02f, 0)],
                12,
                1,
                static ring => ring >= 4 ? Fabric.Light(Colour.Hex(0xFFE0A0), 1) : Fabric.Steel()
            );
        },
        [326] = static (h, _) =>
        {
            h.Bowl(Fabric.Steel(0x6A7690, 0.3f), 0.015f, steel);
            h.FaceGuard(Fabric.Light(Colour.Hex(0x8A5CFF), 0.4f), (0, 64), (-4, 10), 0.016f, 0.006f, null, (9, 3), steel);
            // The shape function gets u from -1 to 1 across and v from 0 to 1 upwards, and returns
            // the new u and v and an extra lift. Here the plate narrows to 70 percent at the chin,
            // so its 66 degrees to each side become about 46, and its middle bulges by 0.008.
            h.FaceGuard(
                Fabric.Steel(0x4A5468, 0.35f),
                (0, 66),
                (-66, -6),
                0.012f,
                0.007f,
                static (u, v) => new(u * (0.7f + v * 0.3f), v, 0.008f * (1 - u * u)),
                (9, 6),
                steel
            );
            Crest(h, steel, 0.02f);
        },
        [327] = static (h, _) =>
        {
            h.Band(Fabric.Cloth(0xE8E4DC), 0.005f, HeadgearBuilder.Rim(12), HeadgearBuilder.Rim(34), 0.004f);
            h.Shell(Fabric.Paint(0xC02020), (0, 10), (16, 34), 0.01f, 0.003f, Heart, (11, 9));
            Mask(h, Fabric.Cloth(0xD8DCD8));
        },
        [328] = static (h, _) => DivingHelmet(h),
        [12001] = static (h, _) => Beanie(h, Fabric.Cloth(0x7A766E)),
        [12002] = static (h, _) => HardHat(h, Fabric.Paint(0xE0B020)),
        [12003] = static (h, _) => StrawHat(h, Fabric.Cloth(0x9AA04A)),
        [12004] = static (h, trim) => Headphones(h, trim),
        [12005] = static (h, trim) =>
        {
            Cap(h, Fabric.Cloth(0x3A6A4A), 0.055f);
            // The lift falls by 0.004 from the lower edge to the upper one, so the badge leans
            // back against the cap.
            h.Shell(trim.Metal, (0, 14), (24, 35), 0.0155f, 0.004f, static (u, v) => new(u, v, -0.004f * v), (7, 3));
        },
        [12006] = static (h, trim) => FireHelmet(h, trim),
        [12007] = static (h, _) =>
        {
            h.Bowl(Fabric.Paint(0x4C5238, 0.8f), 0.016f);
            h.Band(Fabric.Paint(0x3E4430, 0.8f), 0.016f, HeadgearBuilder.Rim(-2.5f), HeadgearBuilder.Rim(5), 0.002f);
            Straps(h);
        },
        [12008] = static (h, _) => Mask(h, Fabric.Cloth(0xA8C8CC)),
        [12009] = static (h, trim) =>
        {
            Goggles(h, trim, brown);
            // The width factor runs from 0.55 at the chin to 1.05 at the nose, so 64 degrees to
            // each side become about 35 below and 67 above, slightly more than the range that is
            // passed in.
            h.FaceGuard(
                Fabric.Leather(0x5A3C26),
                (0, 64),
                (-66, -16),
                0.008f,
                0.008f,
                static (u, v) => new(u * (0.55f + v * 0.5f), v, 0.012f * (1 - u * u)),
                null,
                trim.Metal
            );
            Filters(h, trim.Metal);
        },
        [12010] = static (h, trim) =>
        {
            var wool = Fabric.Cloth(0xA03C2C);
            Beanie(h, wool);
            // The glowing stripe lies between 25 and 30, clear of the cuff, which Beanie ends at
            // 22.
            h.Band(trim.Light, 0.007f, HeadgearBuilder.Rim(25), HeadgearBuilder.Rim(30), 0.002f);
            h.Pompom(wool.Tone(1.25f) with { Grain = Grain.Hair }, 0.026f);
        },
        [12011] = static (h, trim) =>
        {
            FacePlate(h, Fabric.Paint(0x3A3C40, 0.6f), trim, 0.03f);
            // The slit takes the same room as the plate before it. If one is changed without the
            // other, the slit sinks into the plate or floats before it.
            EyeSlit(h, trim.Light, 0.03f, -5);
        },
        [12012] = static (h, trim) =>
        {
            HardHat(h, Fabric.Paint(0xD8D8D0));
            h.Band(trim.Light, 0.016f, HeadgearBuilder.Rim(10), HeadgearBuilder.Rim(17), 0.002f);
            Earcups(h, Fabric.Paint(0x2E2E34), 0.014f);
        },
        [12013] = static (h, trim) => HockeyMask.Build(h, trim),
        [12014] = static (h, trim) =>
        {
            h.Hood(Fabric.Cloth(0x4C82A8), 0.015f, 0.96f, new Surface(Colour.Hex(0xDCE4E8), 0.95f, 0, 0, Grain.Hair), true);
            Goggles(h, trim, black);
        },
        [12015] = static (h, _) => Ushanka(h, Fabric.Cloth(0x4A4E58), 0xB8B0A4, false),
        [12016] = static (h, trim) => RiotHelmet(h, trim, Fabric.Paint(0x1C1F26, 0.25f)),
        [12017] = static (h, trim) =>
        {
            h.Hood(Fabric.Rubber(0x443E56), 0.01f, 0.92f, trim.Light);
            Goggles(h, trim, black);
        },
        [12018] = static (h, trim) => GasMask(h, trim),
        [12019] = static (h, trim) =>
        {
            h.Bowl(Fabric.Paint(0x4A4440, 0.5f), 0.013f, trim.Metal);
            h.FaceGuard(Fabric.Glass(0x8A3A10), (0, 80), (-62, 30), 0.026f, 0.005f, null, (10, 5), trim.Metal);
            Bolts(h, trim.Metal);
        },
        [12020] = static (h, trim) =>
        {
            // Only the colour is replaced; the rest of the surface still comes from the item's
            // trim.
            FullHelmet(h, trim, trim.Plate with { Albedo = Colour.Hex(0x5A4A48) });
            Horns(h, Fabric.Leather(0x3A2820, 0.5f), trim.Light with { Glow = trim.Light.Glow * 0.5f }, 0.06f, 0.5f);
        },
        [12021] = static (h, trim) => h.Hood(Fabric.Rubber(0xC8A62E), 0.01f, 0.98f, trim.Light),
        [12022] = static (h, trim) =>
        {
            FacePlate(h, Fabric.Steel(0x5A4238, 0.6f), trim, 0.022f);
            // Five glowing bars over the mouth, from 0.012 to 0.068 high. Bars are 0.006 tall and
            // 0.014 apart, which leaves gaps of 0.008, and each stands 0.0035 farther forward than
            // the one below.
            for (var i = 0; i < 5; i++)
                h.Fit.Box(Humanoid.Head, h.At(0, 0.012f + i * 0.014f, 0.116f + i * 0.0035f), new(0.06f, 0.006f, 0.014f), trim.Light);
            EyeSlit(h, trim.Light, 0.022f, -5);
        },
        [12023] = static (h, _) => PaperHat(h),
        [12024] = static (h, _) => Cap(h, Fabric.Cloth(0xA83A34), 0.06f),
        [12025] = static (h, _) =>
        {
            h.Bowl(Fabric.Paint(0x2C6A9A), 0.018f, black);
            // Five dark strips, centred at -48, -24, 0, 24 and 48 degrees, lie on the shell at
            // 0.021, just above its 0.018.
            for (var i = -2; i <= 2; i++)
                h.Shell(black, (i * 24, 5), (38, 80), 0.021f, 0.004f, null, (3, 5));
            Straps(h);
        },
        [12026] = static (h, trim) => Ushanka(h, Fabric.Cloth(0x3C5A78), 0xE4E8EC, true),
        [12027] = static (h, trim) =>
        {
            Cap(h, Fabric.Cloth(0x3A4A5E), 0.055f);
            h.Fit.Lathe(
                Humanoid.Head,
                h.On(0, 30, 0.012f),
                Scalp.Direction(0, 15),
                trim.Light,
                [(0, 0), (0, 0.016f), (0.014f, 0.018f), (0.018f, 0.012f), (0.018f, 0)],
                10
            );
        },
        [12028] = static (h, trim) => CrashHelmet(h, Fabric.Paint(0xB8321E, 0.2f), trim),
        [12029] = static (h, trim) =>
        {
            h.Hood(Fabric.Cloth(0xC4D0D8), 0.013f, 0.98f);
            h.FaceGuard(Fabric.Glass(0x4A90C0), (0, 72), (-12, 22), 0.02f, 0.007f, null, (10, 4), trim.Light);
        },
        [12030] = static (h, trim) =>
        {
            h.Bowl(Fabric.Paint(0x20242C, 0.3f), 0.015f, trim.Metal);
            h.Peak(black, 0.015f, HeadgearBuilder.Rim(), 0.045f, 0.016f);
            // The width shrinks with `1 - v` to nothing at the upper edge, which makes the badge a
            // triangle.
            h.Shell(trim.Metal, (0, 10), (30, 56), 0.02f, 0.006f, static (u, v) => new(u * (1 - v), v, 0), (4, 5));
            h.Band(trim.Metal, 0.015f, HeadgearBuilder.Rim(1), HeadgearBuilder.Rim(10), 0.002f);
        },
        [12031] = static (h, trim) =>
        {
            FullHelmet(h, trim, trim.Plate);
            Crest(h, trim.Metal, 0.05f);
        },
        [12032] = static (h, trim) =>
        {
            h.Hood(Fabric.Rubber(0x1E3844), 0.006f, 0.9f, trim.Light);
            Goggles(h, trim, black);
        },
        [12033] = static (h, trim) =>
        {
            h.Hood(Fabric.Cloth(0x4A4C38), 0.015f, 0.98f, Fabric.Cloth(0x34361F));
            Scope(h, trim);
        },
        [12034] = static (h, trim) => Crown(h, trim),
        [12035] = static (h, trim) =>
        {
            h.Bowl(Fabric.Paint(0x141416, 0.15f), 0.016f, trim.Metal);
            Goggles(h, trim, black);
            Straps(h);
        },
        [12036] = static (h, trim) => FencingMask(h, trim),
        [12037] = static (h, trim) =>
        {
            FullHelmet(h, trim, trim.Plate with { Albedo = Colour.Hex(0xA9C4D8) });
            Horns(h, Fabric.Glass(0x4A7A9C), Fabric.Glass(0x8AC8F0), 0.075f, 1.1f);
        },
        [12038] = static (h, trim) =>
        {
            FullHelmet(h, trim, trim.Plate with { Albedo = Colour.Hex(0x8A80B4) });
            Crest(h, trim.Light, 0.065f);
        },
        [12039] = static (h, trim) =>
        {
            FacePlate(h, Fabric.Paint(0x18181E, 0.12f), trim, 0.02f);
            h.Hood(Fabric.Cloth(0x141418), 0.012f, 1.05f);
        },
        [12040] = static (h, trim) =>
        {
            h.Bowl(Fabric.Paint(0x22262C, 0.45f), 0.014f, black);
            NightVision(h, trim);
        },
    };

    /// <summary>
    /// The ids for which HidesJaw is true. This is separate from the hair: 12016 has a visor down
    /// over the chin and is listed here, yet it is in neither set below, so CoverOf gives it Crown.
    /// An id that is left out counts as showing mouth and chin.
    /// </summary>
    private static readonly HashSet<int> closed =
    [
        12008,
        12009,
        12011,
        12013,
        12016,
        12018,
        12019,
        12020,
        12022,
        12028,
        12031,
        12036,
        12037,
        12038,
        12039,
        322,
        323,
        324,
        326,
        327,
        328,
    ];

    // Hoods and helmets down to the neck, and what is only strapped around the head.
    private static readonly HashSet<int> overall =
    [
        12014,
        12017,
        12018,
        12020,
        12021,
        12028,
        12029,
        12031,
        12032,
        12033,
        12036,
        12037,
        12038,
        12039,
        322,
        323,
        324,
        328,
    ];
    /// <summary>
    /// CoverOf looks in `overall` first, so an id entered in both sets would count as covering all
    /// the hair. An id in neither, and not one of the two bands named there, falls through to
    /// Crown.
    /// </summary>
    private static readonly HashSet<int> strapped = [12004, 12008, 12009, 12011, 12013, 12022];

    /// <summary>
    /// Build needs this to be true; CoverOf treats an id without a recipe as bare hair.
    /// </summary>
    public static bool Has(int id) => all.ContainsKey(id);

    /// <summary>What a piece leaves to see of the hair.</summary>
    public static HairCover CoverOf(int id) =>
        !Has(id) ? HairCover.None
        : overall.Contains(id) ? HairCover.All
        : strapped.Contains(id) ? HairCover.Strap
        : id is 327 or 12034 ? HairCover.Band
        : HairCover.Crown;

    /// <summary>Whether a piece hides mouth and chin.</summary>
    public static bool HidesJaw(int id) => closed.Contains(id);

    /// <summary>
    /// Throws for an id without a recipe, so ask Has first. Helmets from 12001 to 12040 get their
    /// own trim: 12006 is the sixth of the range, which reads as rarity 2 and fire. Ids outside it,
    /// such as 321 to 328, get rarity 2 without an element.
    /// </summary>
    public static void Build(HeadgearBuilder builder, int id) =>
        all[id](builder, GearRange.Helmets.Has(id) ? GearRange.Helmets.Trim(id) : new(2, Elemental.None));

    // Across from -1 to 1 and up from 0 to 1.
    private static Vector3 Heart(float u, float v)
    {
        // `v` blends from the lower edge to the upper one. In the middle they lie at 0 and about
        // 0.83, which gives the point and the notch; halfway out at about 0.30 and 0.98, the top
        // of a lobe; at the side both are 0.7, so the outline closes. The root needs `side` to be
        // at most 1, beyond which it has no real value.
        var side = MathF.Abs(u);
        return new(u, float.Lerp(0.7f * MathF.Pow(side, 1.2f), 0.7f + 0.3f * MathF.Sqrt(4 * side * (1 - side) * 0.8f + 0.2f * (1 - side)), v), 0);
    }

    private static void HardHat(HeadgearBuilder h, Surface shell)
    {
        // Crown, peak and brim parts take the same rim, so that they meet along one line around
        // the head.
        var rim = HeadgearBuilder.Rim();
        // Three ridges run over the top.
        h.Crown(
            shell,
            0.016f,
            rim,
            HeadgearBuilder.Even(48),
            static (around, down) =>
            {
                // `down` runs from 0 at the top to 1 at the rim. Turning it into a direction first
                // lets the ridges depend on the sideways distance X, so they run parallel from
                // front to back instead of meeting at the top.
                var n = Scalp.Direction(around, 90 - 97 * down);
                var across = MathF.Abs(n.X);
                // One ridge along the middle, and one on each side at X = 0.3 with 0.8 of its
                // height. `across` has no sign, so a single term serves both sides.
                var ridge = MathF.Max(MathF.Exp(-across * across * 160), 0.8f * MathF.Exp(-(across - 0.3f) * (across - 0.3f) * 220));
                // The last factor is 1 until `down` is about 0.72 and reaches 0 at 0.86, so the
                // ridges run out before the rim and leave it smooth for peak and band.
                return 0.006f * ridge * Math.Clamp((0.86f - down) * 7, 0, 1);
            },
            null,
            shell.Tone(0.85f),
            13
        );
        h.Peak(shell.Tone(0.94f), 0.017f, rim, 0.034f, 0.007f, 74);
        h.Band(shell.Tone(0.9f), 0.016f, HeadgearBuilder.Rim(-2.5f), HeadgearBuilder.Rim(5), 0.0025f);
    }

    private static void Cap(HeadgearBuilder h, Surface cloth, float peak)
    {
        // In the relief below, the clipped cosine lifts only the front half, by up to 0.011 a
        // little above the middle and by nothing at the top or near the rim. The small sine adds
        // wrinkles, which `down * (1 - down)` also fades out at both ends. Each fifth strip is
        // darker and reads as a seam.
        var rim = HeadgearBuilder.Rim();
        // Six panels, of which the front ones stand up.
        h.Crown(
            cloth,
            0.006f,
            rim,
            HeadgearBuilder.Panels(6),
            static (around, down) =>
                MathF.Max(0, MathF.Cos(around * MathF.PI / 180)) * 0.011f * MathF.Sin(MathF.PI * MathF.Min(1, down * 1.1f))
                + 0.002f * MathF.Sin(around * 0.21f + down * 9) * down * (1 - down),
            strip => strip % 5 == 0 ? cloth.Tone(0.68f) : cloth,
            cloth.Tone(0.75f),
            11
        );
        h.Band(cloth.Tone(0.9f), 0.0055f, HeadgearBuilder.Rim(-2.5f), HeadgearBuilder.Rim(6), 0.0012f);
        // The peak is 0.012 longer than the caller asks: 0.055 becomes 0.067.
        h.Peak(cloth.Tone(0.8f), 0.006f, rim, peak + 0.012f, 0.018f);
        // The button's profile starts at -0.002, below the cloth, so no gap shows under it.
        h.Fit.Lathe(Humanoid.Head, h.Top(0.007f), Vector3.UnitY, cloth.Tone(0.7f), [(-0.002f, 0), (-0.002f, 0.008f), (0.003f, 0.007f), (0.0045f, 0)], 10);
    }

    private static void StrawHat(HeadgearBuilder h, Surface straw)
    {
        var rim = HeadgearBuilder.Rim();
        // Rings of the brim alternate between a darker and a lighter straw.
        Surface Woven(int ring) => straw.Tone(ring % 2 == 0 ? 0.82f : 1.05f);
        // The exponential halves the lift right at the top, from 0.012 to 0.006. It rises to about
        // 0.0086 at a fifth of the way down and then falls to 0 at the rim, which leaves a dent in
        // the crown.
        h.Crown(straw, 0.012f, rim, HeadgearBuilder.Even(36), static (around, down) => 0.012f * (1 - down) * (1 - 0.5f * MathF.Exp(-down * down * 40)));
        // The function gives width and height for `u`, which is 0 in front and 1 or -1 at the
        // back. The cosine raises front and back to 0.003 and lets the sides, at a half, droop to
        // -0.019.
        h.WideBrim(straw, 0.012f, rim, static u => (0.085f + 0.004f * MathF.Sin(u * 17), -0.008f + 0.011f * MathF.Cos(u * MathF.PI * 2)), Woven);
        h.Band(Fabric.Cloth(0x6A4A2A), 0.012f, HeadgearBuilder.Rim(1), HeadgearBuilder.Rim(14), 0.0035f);
    }

    private static void Headphones(HeadgearBuilder h, Trim trim)
    {
        // Eleven points, 18 degrees apart, from -90 to 90: half an ellipse that starts beside one
        // ear at 0.122, passes over the head at 0.236 and ends beside the other.
        Span<Vector3> line = stackalloc Vector3[11];
        for (var i = 0; i < line.Length; i++)
        {
            var (sin, cos) = MathF.SinCos((i * 18 - 90) * MathF.PI / 180);
            line[i] = h.At(sin * 0.094f, 0.122f + cos * 0.114f, -0.006f);
        }
        h.Fit.Ribbon(Humanoid.Head, black, line, 0.026f, 0.007f, Vector3.UnitZ);
        Earcups(h, trim.Metal, 0.024f);
    }

    /// <summary>
    /// `thick` moves only the outer points of the profile, so the cushion keeps its shape while the
    /// shell grows: 0.024 gives a cup 0.04 deep, 0.014 one of 0.03. The first two strips, up to
    /// 0.012, are the soft cushion.
    /// </summary>
    private static void Earcups(HeadgearBuilder h, Surface surface, float thick)
    {
        var soft = black;
        h.Pair(
            surface,
            0.079f,
            0.098f,
            -0.008f,
            Vector3.UnitX,
            [(0, 0), (0, 0.034f), (0.012f, 0.037f), (0.014f, 0.032f), (0.012f + thick, 0.03f), (0.016f + thick, 0.022f), (0.016f + thick, 0)],
            ring => ring < 2 ? soft : surface,
            14
        );
    }

    private static void FireHelmet(HeadgearBuilder h, Trim trim)
    {
        var red = Fabric.Paint(0xA82818, 0.3f);
        // Shared by shell and brim. The cube in the brim's width keeps it narrow until far back:
        // 0.03 in front, about 0.036 at the sides and 0.08 behind, where it also hangs down to
        // -0.028.
        var rim = HeadgearBuilder.Rim();
        h.Bowl(red, 0.016f, high: 0.012f);
        // It reaches farthest down the neck.
        h.WideBrim(red.Tone(0.85f), 0.016f, rim, static u => (0.03f + 0.05f * u * u * MathF.Abs(u), -0.006f - 0.022f * u * u));
        // The crest starts at 58 because the badge in front takes the room from 20 to 56.
        Crest(h, red, 0.022f, 58);
        // Full width up to 0.6 of the height, then narrowing to 0.4 at the upper edge.
        h.Shell(trim.Light, (0, 13), (20, 56), 0.028f, 0.005f, static (u, v) => new(u * (1 - MathF.Max(0, v - 0.6f) * 1.5f), v, 0), (5, 6), trim.Metal);
    }

    private static void Mask(HeadgearBuilder h, Surface cloth)
    {
        // The ball bounds the cloth to the part around mouth and nose. Its radii are multiplied by
        // the head's size here, as they are plain lengths.
        h.Cloth(cloth, 0.004f, keep => h.Sculpture.Ball(keep, h.At(0, 0.028f, 0.07f), new Vector3(0.062f, 0.043f, 0.07f) * h.Size), 0.003f);
        h.Ring(cloth.Tone(1.1f), 0.052f, 0.006f, 0.003f, -4);
        // A trim without an element gives clear glass lenses, whatever item wears the mask.
        Goggles(h, new(2, Elemental.None), black);
    }

    private static void Goggles(HeadgearBuilder h, Trim trim, Surface strap)
    {
        h.Ring(strap, 0.104f, 0.022f, 0.006f, -4);
        // An element turns the lenses into lights of its colour, dimmed to 0.7.
        var lens = trim.Element == Elemental.None ? glass : Fabric.Light(trim.Element.Light() * 0.7f, 0.35f);
        // One eyepiece on each side, turned slightly outwards. Of the five strips the last is the
        // lens, set back 0.004 behind the front; strip 3, the slope down to it, is metal; the
        // outer wall takes the strap's surface.
        h.Pair(
            trim.Metal,
            0.033f,
            0.1f,
            0.082f,
            new(0.16f, 0, 1),
            [(0, 0), (0, 0.027f), (0.018f, 0.027f), (0.024f, 0.023f), (0.02f, 0.02f), (0.02f, 0)],
            ring =>
                ring >= 4 ? lens
                : ring >= 3 ? trim.Metal
                : strap,
            14
        );
        // The bridge between the two eyepieces.
        h.Fit.Box(Humanoid.Head, h.At(0, 0.102f, 0.1f), new(0.02f, 0.008f, 0.008f), trim.Metal);
    }

    /// <summary>
    /// The canisters point outwards, down and forwards. The profile is a neck of radius 0.02 that
    /// steps out to a can of 0.024.
    /// </summary>
    private static void Filters(HeadgearBuilder h, Surface metal) =>
        h.Pair(
            metal,
            0.034f,
            0.018f,
            0.086f,
            new(0.75f, -0.25f, 0.6f),
            [(0, 0), (0, 0.02f), (0.012f, 0.02f), (0.014f, 0.024f), (0.034f, 0.024f), (0.036f, 0.018f), (0.036f, 0)],
            null,
            12
        );

    private static void Beanie(HeadgearBuilder h, Surface wool)
    {
        // The crown gets 88 steps around, one for each rib and one for each groove. At a step of
        // 360 / 88 degrees, `around * Ribs / 180` is the step's number, and the rounding absorbs
        // float errors before the test for even. The ribs fade in over the first quarter from the
        // top. Another step count would break the pattern.
        const int Ribs = 44;
        // Knitted in ribs, with a cuff that is turned up.
        h.Crown(
            wool,
            0.004f,
            HeadgearBuilder.Rim(),
            HeadgearBuilder.Even(Ribs * 2),
            static (around, down) =>
                (MathF.Round(around * Ribs / 180) % 2 == 0 ? 0.0022f : 0) * MathF.Min(1, down * 4)
                + 0.012f * (1 - down) * (1 - down)
                + 0.005f * MathF.Sin(down * 8 + around * 0.035f) * down * (1 - down),
            strip => wool
        );
        // The cuff takes the same 88 steps, so its ribs are as wide as those of the crown.
        h.Band(wool.Tone(0.82f), 0.0045f, HeadgearBuilder.Rim(-3), HeadgearBuilder.Rim(22), 0.0035f, Ribs * 2, static i => i % 2 == 0 ? 0.002f : 0);
    }

    // A plate that covers the whole face.
    private static void FacePlate(HeadgearBuilder h, Surface metal, Trim trim, float room)
    {
        // The lower 35 percent taper towards the chin: the factor starts at 0.62, about 52 of the
        // 84 degrees, and reaches 0.998 at 0.35, where the full width takes over without a visible
        // step. The middle stands out by 0.005.
        h.FaceGuard(
            metal,
            (0, 84),
            (-72, 40),
            room,
            0.007f,
            static (u, v) => new(u * (v < 0.35f ? 0.62f + v * 1.08f : 1), v, (1 - u * u) * 0.005f),
            (11, 10),
            trim.Metal
        );
        h.Ring(brown, 0.15f, 0.022f, 0.006f);
    }

    /// <summary>
    /// `room` must be the room of the plate it lies on. The added 0.0075 is more than the 0.005 by
    /// which FacePlate bulges in the middle, so the slit stays in front of it. It is 12 degrees
    /// high, from -5 to 7 for a rise of -5.
    /// </summary>
    private static void EyeSlit(HeadgearBuilder h, Surface light, float room, float rise) =>
        h.FaceGuard(light, (0, 34), (rise, rise + 12), room + 0.0075f, 0.005f, null, (7, 3), black);

    private static void Ushanka(HeadgearBuilder h, Surface cloth, int colour, bool down)
    {
        var fur = new Surface(Colour.Hex(colour), 0.95f, 0, 0, Grain.Hair);
        // The band and the fur share these two edges, so the hair grows exactly on the darker band
        // beneath it.
        var (low, high) = (HeadgearBuilder.Rim(), HeadgearBuilder.Rim(28));
        // In the relief function `down` is the way from top to rim and hides the method's flag of
        // the same name, which only the flaps use.
        h.Crown(
            cloth,
            0.013f,
            low,
            HeadgearBuilder.Panels(4),
            static (_, down) => 0.012f * (1 - down * down),
            strip => strip % 5 == 0 ? cloth.Tone(0.7f) : cloth
        );
        h.Band(fur.Tone(0.85f), 0.013f, low, high, 0.008f);
        h.FurBand(fur, 0.02f, low, high, 0.026f);
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
            h.FurFlap(fur, cloth, side, down);
    }

    private static void RiotHelmet(HeadgearBuilder h, Trim trim, Surface shell)
    {
        h.Bowl(shell, 0.02f, trim.Metal);
        // The visor's lower edge stands 0.008 farther out than its upper one.
        h.FaceGuard(Fabric.Glass(0x2E4A66), (0, 82), (-68, 26), 0.03f, 0.005f, static (u, v) => new(u, v, 0.008f * (1 - v)), (12, 6), trim.Metal);
        h.Ring(trim.Light, 0.16f, 0.008f, 0.026f, -10);
        Crest(h, shell.Tone(1.5f), 0.01f);
    }

    private static void GasMask(HeadgearBuilder h, Trim trim)
    {
        var rubber = Fabric.Rubber(0x23262A);
        h.Hood(Fabric.Cloth(0x3A3E36), 0.008f, 0.96f);
        // Lies over the hood, at 0.01 against 0.008. It widens from 0.6 at the chin to 1.05 at the
        // top, and it bulges most in the middle of the chin, where the large filter sits.
        h.FaceGuard(
            rubber,
            (0, 66),
            (-70, 20),
            0.01f,
            0.008f,
            static (u, v) => new(u * (0.6f + v * 0.45f), v, 0.012f * (1 - u * u) * (1 - v)),
            (10, 8),
            rubber.Tone(1.5f)
        );
        Goggles(h, trim, rubber);
        h.Fit.Lathe(
            Humanoid.Head,
            h.At(0, 0.022f, 0.1f),
            new(0, -0.3f, 1),
            trim.Metal,
            [(0, 0), (0, 0.024f), (0.014f, 0.024f), (0.016f, 0.03f), (0.044f, 0.03f), (0.046f, 0.022f), (0.046f, 0)],
            14
        );
        h.Pair(trim.Metal, 0.044f, 0.022f, 0.076f, new(1, -0.1f, 0.35f), [(0, 0), (0, 0.016f), (0.01f, 0.018f), (0.012f, 0)], null, 10);
    }

    /// <summary>
    /// The profile starts at -0.006, inside the helmet, so the bolts look driven in rather than
    /// laid on.
    /// </summary>
    private static void Bolts(HeadgearBuilder h, Surface metal) =>
        h.Pair(metal, 0.098f, 0.13f, 0.01f, Vector3.UnitX, [(-0.006f, 0), (-0.006f, 0.018f), (0.006f, 0.018f), (0.009f, 0.013f), (0.009f, 0)], null, 10);

    // A close helmet with a dark slit for the eyes, and slots to breathe through.
    private static void FullHelmet(HeadgearBuilder h, Trim trim, Surface plate)
    {
        // Keeps the plate at a roughness of at least 0.46, whatever the caller passes. The pieces
        // toned from it below follow suit.
        plate = plate with { Roughness = MathF.Max(plate.Roughness, 0.46f) };
        h.Bowl(plate, 0.0115f, trim.Metal);
        // Narrows to 0.8 at the chin, about 62 degrees to each side. Ridge lifts the middle by
        // 0.014, falling evenly to 0 at the edges.
        h.FaceGuard(plate.Tone(0.94f), (0, 78), (-62, -7), 0.011f, 0.007f, static (u, v) => new(u * (0.8f + v * 0.2f), v, Ridge(u)), (13, 7), trim.Metal);
        // A dark sheet beneath both neighbours, at 0.006 against 0.011 and 0.018. The face plate
        // ends at -7 and the brow starts at 7, so the sheet shows between them as the eye slit.
        // Moving either plate changes the slit.
        h.FaceGuard(black, (0, 75), (-16, 20), 0.006f, 0.004f, null, (11, 3));
        // The lower edge rises towards the sides by 12 percent of the height, about 3 degrees,
        // while the upper edge stays level; the slit opens a little outwards.
        h.FaceGuard(plate, (0, 76), (7, 34), 0.018f, 0.007f, static (u, v) => new(u, v + (1 - v) * u * u * 0.12f, 0), (11, 4), trim.Metal);
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            // Reaches from 72 to 152 degrees, so it overlaps the face plate, which ends at 78, and
            // the neck plate, which starts at 138. No gap opens between them.
            h.FaceGuard(plate.Tone(0.9f), (112 * side, 40), (-58, 14), 0.006f, 0.007f, null, (6, 5), trim.Metal);
            for (var slot = 0; slot < 4; slot++)
            {
                // Slots at 13, 22, 31 and 40 degrees, each shorter than the last. They must follow
                // the bent plate: dividing by its 78 degrees gives the place that Ridge expects,
                // so the first is lifted by about 0.0117 and the last by 0.0068, and all lie just
                // above the metal.
                var aside = 13 + slot * 9;
                h.FaceGuard(black, (aside * side, 2), (-36 + slot * 2, -19), 0.0118f + Ridge(aside / 78f), 0.003f, null, (2, 4));
            }
        }
        // The neck plate flares: its lower edge stands out by 0.012, its upper one by nothing.
        h.FaceGuard(plate.Tone(0.9f), (180, 42), (-48, 14), 0.005f, 0.007f, static (u, v) => new(u, v, 0.012f * (1 - v)), (6, 5), trim.Metal);
        Bolts(h, trim.Metal);

        // The face plate is bent along its middle.
        static float Ridge(float aside) => (1 - MathF.Abs(aside)) * 0.014f;
    }

    // They grow out of a ringed root, and only their tips have their full colour.
    private static void Horns(HeadgearBuilder h, Surface root, Surface tip, float length, float up)
    {
        const int Rings = 17;
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            var (points, radii) = (new Vector3[Rings], new float[Rings]);
            for (var i = 0; i < Rings; i++)
            {
                var part = i / (Rings - 1f);
                // Weights of a quadratic Bézier curve, which add up to 1. `a` holds the root on
                // the helmet, `b` pulls the middle outwards and `c` sets the tip. With a length of
                // 0.06 and `up` of 0.5 the tip lies 0.137 aside and 0.255 high, less far out than
                // the pulling point at 0.164, so the horn turns upwards.
                var (a, b, c) = ((1 - part) * (1 - part), 2 * part * (1 - part), part * part);
                points[i] = h.At(
                    (0.078f * a + (0.11f + length * 0.9f) * b + (0.1f + length * 0.62f) * c) * side,
                    0.178f * a + (0.185f + length * 0.2f * up) * b + (0.21f + length * 1.5f * up) * c,
                    0.014f * a + 0.02f * b
                );
                // Odd rings are up to 10 percent thinner, which makes the grooves; the difference
                // fades out towards the tip.
                var ridge = i % 2 == 0 ? 1 : 1 - 0.1f * (1 - part);
                // From 0.0175 at the root to 0.001 at the tip. The constant keeps the last ring
                // from shrinking to a point.
                radii[i] = 0.001f + 0.0165f * MathF.Pow(1 - part, 0.75f) * ridge;
            }
            h.Fit.Tube(Humanoid.Head, root, points, radii, 12, surfaces: Blend);
        }

        Surface Blend(int ring)
        {
            // Seventeen rings have sixteen strips between them, numbered 0 to 15, so dividing by
            // `Rings - 2` gives 1 at the last. The power holds back the tip's colour: halfway
            // along only about a third is mixed in.
            var part = MathF.Pow(ring / (Rings - 2f), 1.6f);
            return root with
            {
                Albedo = root.Albedo.Mix(tip.Albedo, part) * (ring % 2 == 0 ? 1 : 0.8f),
                Glow = tip.Glow * part * part,
                Roughness = float.Lerp(root.Roughness, tip.Roughness, part),
            };
        }
    }

    /// <summary>
    /// Angles above 90 run on over the top, so 152 lies at the back of the head. The fin starts at
    /// about 19 percent of its height, is highest at 0.38 of its length and is flat from about 0.82
    /// on. `1 - u * u` brings its sides down to the shell, and a higher crest also starts from a
    /// greater distance.
    /// </summary>
    private static void Crest(HeadgearBuilder h, Surface surface, float height, float from = 24) =>
        h.Shell(
            surface,
            (0, 4),
            (from, 152),
            0.018f + height * 0.2f,
            0.006f,
            (u, v) => new(u * 0.4f, v, height * MathF.Sin(MathF.Min(1, v * 1.15f + 0.06f) * MathF.PI) * (1 - u * u)),
            (5, 12)
        );

    // Folded from a newspaper, as printers wear it: low, square and grey. A white one with a point would look like a hood.
    private static void PaperHat(HeadgearBuilder h)
    {
        var paper = Fabric.Cloth(0x8A8574);
        // Loft takes its surface and joint from this state, so both are set before it is called.
        var parts = h.Sculpture.Parts;
        (parts.Surface, parts.Joint) = (paper, Humanoid.Head);
        // Four rings with the same twelve angles, so that each point has its partner in the next
        // ring: the hat line, two steps up the sides at 14 and 44, and a flat oval at a height of
        // 0.24.
        var rings = new Vector3[4][];
        for (var ring = 0; ring < rings.Length; ring++)
            rings[ring] =
            [
                .. HeadgearBuilder
                    .Even(12)
                    .Select(around =>
                        ring == 0 ? h.On(around, Scalp.HatLine(around), 0.013f)
                        : ring == 1 ? h.On(around, 14, 0.015f)
                        : ring == 2 ? h.On(around, 44, 0.024f)
                        : h.At(0.066f * Scalp.Direction(around, 0).X, 0.24f, 0.085f * Scalp.Direction(around, 0).Z - 0.01f)
                    ),
            ];
        parts.Loft(rings);
        h.Band(paper.Tone(0.62f), 0.012f, HeadgearBuilder.Rim(-2.5f), HeadgearBuilder.Rim(20), 0.006f);
    }

    private static void CrashHelmet(HeadgearBuilder h, Surface shell, Trim trim)
    {
        h.Bowl(shell, 0.022f, black);
        h.FaceGuard(shell, (0, 74), (-70, -24), 0.024f, 0.012f, static (u, v) => new(u * (0.88f + v * 0.12f), v, 0.006f * (1 - u * u)), (10, 4), black);
        // The glass lies at 0.02 behind the chin guard's 0.024 and starts 2 degrees below its
        // upper edge, so the two overlap.
        h.FaceGuard(glass, (0, 76), (-26, 28), 0.02f, 0.005f, null, (10, 5), trim.Metal);
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
            h.FaceGuard(shell.Tone(0.9f), (112 * side, 44), (-58, 20), 0.02f, 0.01f, null, (6, 5));
        // A stripe from the brow over the top to the back, just above the shell's 0.022.
        h.Shell(trim.Metal, (0, 8), (24, 150), 0.0245f, 0.003f, null, (3, 10));
    }

    private static void Straps(HeadgearBuilder h)
    {
        // Each ribbon runs from the temple to under the chin. The last point lies on the middle
        // line for both sides, so the two halves join.
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
            h.Fit.Ribbon(
                Humanoid.Head,
                black,
                [
                    h.At(0.082f * side, 0.14f, 0.01f),
                    h.At(0.079f * side, 0.09f, 0.022f),
                    h.At(0.062f * side, 0.03f, 0.036f),
                    h.At(0.03f * side, -0.014f, 0.052f),
                    h.At(0, -0.018f, 0.056f),
                ],
                0.012f,
                0.003f,
                Vector3.UnitZ
            );
    }

    private static void Scope(HeadgearBuilder h, Trim trim)
    {
        h.Ring(brown, 0.108f, 0.016f, 0.006f, -4);
        // A single tube before one eye. Its seven points make six strips, and only the last, the
        // disc set back 0.004 from the front, glows.
        h.Fit.Lathe(
            Humanoid.Head,
            h.At(0.033f, 0.1f, 0.09f),
            Vector3.UnitZ,
            trim.Metal,
            [(0, 0), (0, 0.024f), (0.02f, 0.024f), (0.022f, 0.018f), (0.04f, 0.02f), (0.036f, 0.016f), (0.036f, 0)],
            12,
            1,
            ring => ring >= 5 ? trim.Light : trim.Metal
        );
    }

    private static void Crown(HeadgearBuilder h, Trim trim)
    {
        const float room = 0.004f;
        const int points = 8;
        var gold = trim.Metal;
        // Both edges are functions of the angle around the head, so whatever is placed from them
        // follows the slope of the rim.
        var (low, high) = (HeadgearBuilder.Rim(13), HeadgearBuilder.Rim(27));
        h.Band(gold.Tone(0.8f), room, low, high, 0.003f, 48);
        // Two beaded rims.
        h.Band(gold, room, low, around => low(around) + 3.2f, 0.0055f, 48, static i => i % 2 * 0.0012f);
        // The odd steps of the 48 stand out by 0.0012, which makes the beads; the lower rim has
        // the same.
        h.Band(gold, room, around => high(around) - 3, high, 0.0055f, 48, static i => i % 2 * 0.0012f);
        for (var i = 0; i < points; i++)
        {
            // Eight points, 45 degrees apart. The even ones, at 0, 90, 180 and 270, are tall and
            // bear rubies; those between are low and bear sapphires.
            var (around, isTall) = (i * 360f / points, i % 2 == 0);
            var away = Scalp.Direction(around, 0);
            var tall = isTall ? 0.058f : 0.036f;
            // The leaf is rooted 2 degrees below the upper edge, so it grows out of the rim
            // without a gap.
            var foot = h.On(around, high(around) - 2, room + 0.002f);
            // Leans outwards by about 7 degrees.
            var up = Vector3.Normalize(away * 0.12f + Vector3.UnitY);
            // A leaf, and the pearl on its tip.
            h.Fit.Leaf(Humanoid.Head, foot, up, away, new(isTall ? 0.05f : 0.037f, tall), 0.015f, gold);
            // Starts 0.003 below the leaf's tip, so that the two touch. This offset is added to a
            // finished point and so has to be multiplied by the head's size here.
            h.Fit.Lathe(
                Humanoid.Head,
                foot + up * ((tall - 0.003f) * h.Size),
                up,
                isTall ? gold : Fabric.Paint(0xE8E0D0, 0.25f),
                [(0, 0), (0.0015f, 0.0042f), (0.005f, 0.0058f), (0.0085f, 0.0042f), (0.01f, 0)],
                10
            );
            Stone(around, (low(around) + high(around)) / 2, room + 0.003f, isTall ? 0.0095f : 0.0062f, isTall ? ruby : sapphire);
        }

        // A cut stone in its setting.
        void Stone(float around, float up, float lift, float size, Surface stone) =>
            h.Fit.Lathe(
                Humanoid.Head,
                h.On(around, up, lift),
                Scalp.Direction(around, 0),
                stone,
                [(0, 0), (0, size * 1.3f), (0.003f, size * 1.25f), (0.0035f, size), (0.0065f, size * 0.62f), (0.007f, 0)],
                8,
                1,
                ring => ring < 3 ? gold : stone
            );
    }

    private static void FencingMask(HeadgearBuilder h, Trim trim)
    {
        var mesh = new Surface(Colour.Hex(0x3A3E44), 0.5f, 0.7f, 0, Grain.Cloth);
        // Tapers to 0.7 at the chin, about 62 of the 88 degrees, and has its full width from 0.3
        // upwards. It stands at 0.024, well clear of the hood at 0.01.
        h.FaceGuard(mesh, (0, 88), (-72, 60), 0.024f, 0.005f, static (u, v) => new(u * (v < 0.3f ? 0.7f + v : 1), v, 0), (12, 9), trim.Metal);
        h.Hood(Fabric.Cloth(0xD4D0C4), 0.01f, 1);
        // The bib overlaps the lower edge of the mesh, from -72 to -66, and lies in front of it.
        h.FaceGuard(Fabric.Cloth(0xD4D0C4), (0, 60), (-88, -66), 0.03f, 0.01f, null, (8, 3));
    }

    private static void Bell(HeadgearBuilder h)
    {
        var bronze = Fabric.Steel(0x9A6A30, 0.4f);
        // The profile begins inside the mouth and turns around the lip at 0 before it climbs,
        // which gives the open edge some thickness. It ends on the axis, and that closes the top.
        h.Fit.Lathe(
            Humanoid.Head,
            h.At(0, -0.01f, 0),
            Vector3.UnitY,
            bronze,
            [(0.02f, 0.13f), (0, 0.158f), (0.02f, 0.16f), (0.06f, 0.138f), (0.16f, 0.118f), (0.23f, 0.1f), (0.27f, 0.06f), (0.28f, 0)],
            20
        );
        // Sits at 0.27, where the bell ends: 0.28 above its foot at -0.01.
        h.Fit.Lathe(Humanoid.Head, h.At(0, 0.27f, 0), Vector3.UnitY, bronze.Tone(0.8f), [(0, 0), (0, 0.022f), (0.03f, 0.022f), (0.04f, 0)], 10);
        // The eye slit is a dark box half sunk into the wall, whose radius at this height is about
        // 0.127.
        h.Fit.Box(Humanoid.Head, h.At(0, 0.105f, 0.126f), new(0.13f, 0.014f, 0.014f), black);
    }

    private static void DivingHelmet(HeadgearBuilder h)
    {
        var brass = Fabric.Steel(0xB07A34, 0.32f);
        // From below: a broad collar of radius 0.2, a neck of 0.128, the globe of 0.152 and the
        // closed top.
        h.Fit.Lathe(
            Humanoid.Head,
            h.At(0, -0.05f, -0.004f),
            Vector3.UnitY,
            brass,
            [
                (0, 0.15f),
                (0, 0.2f),
                (0.025f, 0.19f),
                (0.04f, 0.14f),
                (0.06f, 0.128f),
                (0.1f, 0.145f),
                (0.19f, 0.152f),
                (0.26f, 0.125f),
                (0.3f, 0.07f),
                (0.31f, 0),
            ],
            20
        );
        Port(h.At(0, 0.1f, 0.126f), Vector3.UnitZ, 0.062f);
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
            Port(h.At(0.125f * side, 0.1f, 0.02f), new(side, 0, 0.2f), 0.046f);

        // A round window with a raised rim and three upright bars. The last strip is the glass,
        // set back 0.01 or more behind the rim's 0.03. `direction` may have any length, as the
        // bars normalize it, but it must not be vertical, or the cross product that spaces them
        // sideways would be zero.
        void Port(Vector3 at, Vector3 direction, float radius)
        {
            h.Fit.Lathe(
                Humanoid.Head,
                at,
                direction,
                brass,
                [(0, 0), (0, radius * 1.25f), (0.024f, radius * 1.22f), (0.03f, radius), (0.02f, radius * 0.94f), (0.018f, 0)],
                14,
                1,
                ring => ring >= 4 ? Fabric.Glass(0x2A5A50) with { Glow = 0.12f } : brass
            );
            for (var i = -1; i <= 1; i++)
                h.Fit.Box(
                    Humanoid.Head,
                    at + Vector3.Normalize(direction) * 0.028f + Vector3.Cross(Vector3.Normalize(direction), Vector3.UnitY) * (i * radius * 0.55f),
                    new(0.008f, radius * 1.8f, 0.008f),
                    brass
                );
        }
    }

    private static void Bucket(HeadgearBuilder h)
    {
        var rust = Fabric.Steel(0x6A5A50, 0.6f);
        h.Fit.Lathe(
            Humanoid.Head,
            h.At(0, -0.02f, 0),
            Vector3.UnitY,
            rust,
            [(0.01f, 0.1f), (0, 0.118f), (0.012f, 0.122f), (0.14f, 0.118f), (0.25f, 0.112f), (0.262f, 0.1f), (0.262f, 0)],
            12
        );
        h.Fit.Box(Humanoid.Head, h.At(0, 0.102f, 0.112f), new(0.15f, 0.016f, 0.02f), black);
        // The upright bar crosses the slit below its middle and completes the helmet's face.
        h.Fit.Box(Humanoid.Head, h.At(0, 0.05f, 0.114f), new(0.016f, 0.1f, 0.02f), rust.Tone(1.3f));
        // Breathing holes in two columns of three. `i % 2` picks the side and the whole-number `i
        // / 2` the row, so 3 is the second hole on the positive side, 0.044 out and 0.048 high.
        // Higher rows lie farther out and a little farther back.
        for (var i = 0; i < 6; i++)
            h.Fit.Box(
                Humanoid.Head,
                h.At((i % 2 * 2 - 1) * (0.03f + i / 2 * 0.014f), 0.03f + i / 2 * 0.018f, 0.11f - i / 2 * 0.004f),
                new(0.007f, 0.007f, 0.02f),
                black
            );
    }

    private static void NightVision(HeadgearBuilder h, Trim trim)
    {
        h.Ring(black, 0.12f, 0.022f, 0.008f, -6);
        h.Fit.Box(Humanoid.Head, h.At(0, 0.128f, 0.106f), new(0.07f, 0.03f, 0.024f), black, null, 0.006f);
        // Four tubes that fan out: the direction grows with x, about 5 degrees for the inner pair
        // and 15 for the outer, which also sits farther back. The last strip, inside the mouth of
        // each tube, glows.
        foreach (var x in (ReadOnlySpan<float>)[-0.045f, -0.016f, 0.016f, 0.045f])
            h.Fit.Lathe(
                Humanoid.Head,
                h.At(x, 0.104f, 0.092f - MathF.Abs(x) * 0.25f),
                new(x * 6, 0, 1),
                black,
                [(0, 0), (0, 0.013f), (0.036f, 0.013f), (0.04f, 0.011f), (0.034f, 0.009f), (0.034f, 0)],
                10,
                1,
                ring => ring >= 4 ? trim.Light : black
            );
    }
}
