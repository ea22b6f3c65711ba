/*
 * Turns an item id into clothes for the trunk and arms, drawn through a ClothingBuilder. Build
 * looks the id up in a table of recipes and runs the one it finds with the trim for that id; a
 * recipe layers a base garment with bands, pockets, plates, belts and gloves, partly through the
 * shared helpers further down. The builder carries state between the steps: long garments set
 * HasSkirt on it, and the raincoat also sets Room. Order matters within a recipe, since some steps
 * work on what is already there: an open front is shaded before the outer layer goes on, and studs
 * are dropped onto a finished jacket.
 */
namespace GreyBastion.Art;

/// <summary>Builds shirts, jackets, chest armour and matching gloves, by item id.</summary>
internal static class Tops
{
    /// <summary>The pit fighters' straps, which leave the chest bare.</summary>
    public const int Fighter = 301;

    // How far each front edge of a coat moves aside at its hem.
    private const float Slit = 0.045f;

    // How many degrees a closed skirt reaches to each side of the back, more than half way around.
    private const float Overlap = 187;

    private static readonly Surface black = Fabric.Rubber(0x17171A),
        brown = Fabric.Leather(0x4A2E1C),
        dark = Fabric.Leather(0x2A2523, 0.68f),
        steel = Fabric.Steel();

    /// <summary>
    /// The lambdas capture nothing, so one table serves all builders. A key that is written twice
    /// would not fail: the later entry would silently replace the earlier one. A new garment that
    /// falls over the thighs, or ends above the belt, must also be entered in IsLong or IsShort,
    /// because neither can be told from the recipe.
    /// </summary>
    private static readonly Dictionary<int, Action<ClothingBuilder, Trim>> all = new()
    {
        [2] = static (t, _) =>
        {
            Shirt(t, Fabric.Cloth(0x7C3430), 0.55f);
            t.Gloves(dark, false);
        },
        [5] = static (t, _) => Shirt(t, Fabric.Cloth(0xB9B4A8), 0.55f),
        [Fighter] = static (t, trim) => PitFighter(t, trim),
        [302] = static (t, _) => Chef(t),
        [303] = static (t, trim) => Scrap(t, trim),
        [304] = static (t, trim) => Storm(t, trim),
        [305] = static (t, trim) =>
        {
            Shirt(t, Fabric.Cloth(0x4A5A6A), 0.4f);
            t.Top(Fabric.Cloth(0xD8DCD8), 0.009f, 1.9f, 0.07f, 0.005f, 0.07f, 0.035f);
            // The skirt opens by 0.036 and the top by 0.035, so that their front edges run on in
            // one line below the waist.
            Skirt(t, Fabric.Cloth(0xD8DCD8), 0.4f, open: 0.036f);
            ChestPockets(t, Fabric.Cloth(0xC0C6C2), 2);
            t.Gloves(Fabric.Rubber(0x3A6A6A), true, null, 0.4f);
        },
        [306] = static (t, trim) =>
        {
            Jacket(t, Fabric.Leather(0x3A3228, 0.75f), 0x6A5A40, trim, 0.02f);
            // This must follow Jacket, as the bands are measured to lie over its front edges.
            ReflectiveBands(t, Fabric.Paint(0xD89A28, 0.36f));
            t.Bandolier(brown, 1, thickness: 0.015f);
            t.Gloves(brown, true, null, 0.45f, 0.007f);
        },
        [307] = static (t, _) => OpenShirt(t, Fabric.Checked(0x3A6456), Fabric.Cloth(0x7E786C)),
        [14001] = static (t, _) => OpenShirt(t, Fabric.Checked(0x8E3228), Fabric.Cloth(0x3A3E44)),
        [14002] = static (t, _) =>
        {
            Shirt(t, Fabric.Cloth(0x5A6E86), 1.5f, 0.08f);
            Buttons(t, Fabric.Cloth(0x566A82), Fabric.Paint(0xD8D4C8));
        },
        [14003] = static (t, _) => Shirt(t, Fabric.Cloth(0x747A6C), 0, 0.06f, neck: 0.078f),
        [14004] = static (t, trim) => Jacket(t, Fabric.Leather(0x5A3822), 0xB0A890, trim),
        [14005] = static (t, trim) => Jacket(t, Fabric.Cloth(0x3A5474), 0xB8AE9C, trim),
        [14006] = static (t, _) =>
        {
            Shirt(t, Fabric.Cloth(0x39424E), 1.9f);
            PaddedJacket(t, Fabric.Cloth(0x2C6484), 0);
        },
        [14007] = static (t, _) =>
        {
            Shirt(t, Fabric.Cloth(0x6E6A56), 1.4f);
            Vest(t, Fabric.Cloth(0x5A4A30), 4);
        },
        [14008] = static (t, _) =>
        {
            Shirt(t, Fabric.Cloth(0x2E3338), 1.9f);
            Ballistic(t, Fabric.Cloth(0x23282C));
            t.Gloves(dark, true);
        },
        [14009] = static (t, _) =>
        {
            Parka(t, Fabric.Cloth(0x464E3E));
            t.Gloves(dark, true);
        },
        [14010] = static (t, trim) =>
        {
            Jacket(t, Fabric.Leather(0x8A6844, 0.86f), 0x39424E, trim, 0.016f, hasCollar: false);
            t.FurCollar(0xD8D4CA);
        },
        [14011] = static (t, _) => Raincoat(t, Fabric.Oilskin(0xCC9420), 0.36f),
        [14012] = static (t, _) => PaddedJacket(t, Fabric.Cloth(0x5A5C44), 1.95f, Garment.DiamondQuilt),
        [14013] = static (t, _) =>
        {
            Shirt(t, Fabric.Cloth(0x3C342C), 1.9f);
            Vest(t, Fabric.Cloth(0xA8622C), 2);
            HighVisibility(t);
            t.Gloves(dark, true);
        },
        [14014] = static (t, _) => Armour.Chest(t, Harness.Riot),
        [14015] = static (t, _) => Armour.Chest(t, Harness.Bastion),
        [14016] = static (t, _) => Armour.Chest(t, Harness.Insulated),
        [14017] = static (t, trim) => Officer(t, trim, Fabric.Cloth(0x1E2430)),
        [14018] = static (t, _) => Armour.Chest(t, Harness.Frostguard),
        [14019] = static (t, _) =>
        {
            Shirt(t, Fabric.Cloth(0x4A4658), 1.4f);
            Vest(t, Fabric.Cloth(0xD08A20), 3);
            HighVisibility(t);
        },
        [14020] = static (t, trim) =>
        {
            Jacket(t, Fabric.Cloth(0x2C2A2A), 0x4A2A20, trim, 0.018f);
            ReflectiveBands(t, Fabric.Paint(0xD8D03C, 0.36f));
            t.Gloves(dark, true);
        },
        [14021] = static (t, trim) => Tracksuit(t, trim),
        [14022] = static (t, _) =>
        {
            Shirt(t, Fabric.Cloth(0x6A5E50), 0.7f);
            Apron(t, Fabric.Leather(0x4A3020));
            t.Gloves(brown, true, null, 0.5f, 0.006f);
        },
        [14023] = static (t, _) =>
        {
            // Scrubs with dark edges, and in the pocket a pen and the ward's pass.
            var (cloth, edge, paper) = (Fabric.Cloth(0x6E988E), Fabric.Cloth(0x2E5650), Fabric.Paint(0xD8D8D0));
            t.Top(cloth, 0.009f, 0.7f, 0.1f, 0.0045f, 0.074f, hem: edge);
            ChestPockets(t, cloth, 1);
            Pen(t, 0.05f, 0x28406A);
            Pen(t, 0.067f, 0xB03028);
            var left = t.Torso with { Side = -1 };
            // The two plates share their angles. The second is lifted to 0.0055 instead of 0.004,
            // so it lies on the first and covers its upper quarter, from 0.675 to 0.7 of the
            // trunk.
            t.Fit.Plate(left, (32, 13), (0.6f, 0.7f), 0.004f, paper, null, (5, 3), edge, SkinningMode.Bending, true);
            t.Fit.Plate(left, (32, 13), (0.675f, 0.7f), 0.0055f, edge, null, (5, 2), edge, SkinningMode.Bending, true);
        },
        [14024] = static (t, _) => Armour.Chest(t, Harness.WinterWarden),
        [14025] = static (t, trim) =>
        {
            Jacket(t, Fabric.Leather(0x1C1A1C, 0.66f), 0x8A2A24, trim);
            Studs(t, trim.Metal);
            t.Gloves(dark, true);
        },
        [14026] = static (t, trim) =>
        {
            Shirt(t, Fabric.Cloth(0x3A4036), 1.9f);
            ChestRig(t, trim);
            t.Gloves(dark, false);
        },
        [14027] = static (t, _) => Armour.Chest(t, Harness.Exosuit),
        [14028] = static (t, trim) => Chainmail(t, trim),
        [14029] = static (t, _) =>
        {
            Shirt(t, Fabric.Cloth(0x55585E), 1.9f);
            Ballistic(t, Fabric.Leather(0x2A2C32), false);
        },
        [14030] = static (t, _) => Armour.Chest(t, Harness.Ember),
        [14031] = static (t, _) => Armour.Chest(t, Harness.Storm),
        [14032] = static (t, _) => Armour.Chest(t, Harness.King),
        [14033] = static (t, trim) =>
        {
            Coat(t, Fabric.Leather(0x4A4A32, 0.7f), 0.42f, trim);
            t.Belt(brown, trim.Metal, 0, 0.045f, 0.0135f);
            t.Bandolier(brown, 1, thickness: 0.015f);
            t.Gloves(brown, true);
        },
    };

    /// <summary>
    /// Ask this before calling Build, which has no fallback for an id without a recipe.
    /// </summary>
    public static bool Has(int id) => all.ContainsKey(id);

    /// <summary>Whether it is a coat or an apron that falls over the thighs.</summary>
    public static bool IsLong(int id) => id is 302 or 304 or 305 or 307 or 14011 or 14017 or 14022 or 14033;

    /// <summary>Whether it ends on the hips, just above a belt.</summary>
    public static bool IsShort(int id) => id == 14001;

    /// <summary>
    /// The id picks both the recipe and the trim. The recipe is looked up first, so an unknown id
    /// throws a KeyNotFoundException before anything is built.
    /// </summary>
    public static void Build(ClothingBuilder tailor, int id) => all[id](tailor, tailor.Trim(GearRange.Chests, id));

    /// <summary>
    /// Sleeve lengths run from 0, which means none, past 1 at the elbow to nearly 2 at the wrist.
    /// Above 1.2 the cut changes from Shirt to Jumper, so 0.7 makes a shirt and 1.4 a jumper.
    /// Without a hem, null is passed on in place of the cloth.
    /// </summary>
    private static void Shirt(ClothingBuilder t, Surface cloth, float sleeves, float below = 0.085f, float neck = 0.06f, bool hem = true) =>
        t.Top(cloth, 0.009f, sleeves, below, 0.0045f, neck, 0, hem ? cloth : null, sleeves > 1.2f ? Garment.Jumper : Garment.Shirt);

    // Bare but for bandages and a strap that holds one great shoulder plate.
    private static void PitFighter(ClothingBuilder t, Trim trim)
    {
        var wrap = Fabric.Cloth(0xC8BCA4);
        // The callback hands over a box around the chest joint as the region to keep, which
        // reduces the coat to a band across the breast.
        if (t.Female)
            t.Coat(
                wrap,
                0.005f,
                0,
                Humanoid.Spine1,
                keep => t.Sculpture.Box(keep, t.From(Humanoid.Spine1, 0, 0.015f, 0), new Vector3(0.34f, 0.15f, 0.5f) * t.Scale, 0.004f)
            );
        // Six narrow rings sit at 1.42, 1.52 and so on up to 1.92, down the forearm. Every other
        // one is darker, so that they read as turns of one bandage.
        foreach (var side in ClothingBuilder.Sides)
            for (var i = 0; i < 6; i++)
                t.Sleeve(side, 1.42f + i * 0.1f, 0.034f, 0.003f, wrap.Tone(i % 2 == 0 ? 1 : 0.85f));
        t.Gloves(wrap, false, wrap);
        t.Bandolier(brown, 1, 0.05f);
        Armour.Pauldron(t, 1, trim.Plate, trim.Metal, 3, 1.3f);
    }

    private static void Chef(ClothingBuilder t)
    {
        var white = Fabric.Cloth(0xE4E0D6);
        t.Top(white, 0.01f, 1.5f, 0.06f, 0.004f, 0.062f, 0, white.Tone(0.8f));
        // Two columns of four buttons, at 0.3, 0.45, 0.6 and 0.75 of the trunk. The lower two rows
        // hang on Spine and the upper two on Spine1, so they move with the part of the trunk they
        // sit on. The profile lists pairs of height along the axis and radius: a disc 0.006 high
        // that narrows from 0.009 to 0.008 and is then closed.
        foreach (var side in ClothingBuilder.Sides)
            for (var i = 0; i < 4; i++)
                t.Fit.Lathe(
                    i < 2 ? Humanoid.Spine : Humanoid.Spine1,
                    t.Front(t.Torso.At(0.3f + i * 0.15f).Y, 0.05f * side * t.Scale),
                    Vector3.UnitZ,
                    black,
                    [(0, 0), (0, 0.009f), (0.005f, 0.008f), (0.006f, 0)],
                    8
                );
        // The cloth reaches 78 degrees to each side of the front and leaves the back open. Its
        // upper edge lies at the waist, where the belt that follows covers it.
        t.Fit.HangingCloth(Fabric.Cloth(0xC8C2B4), t.Waist, t.Waist - 0.5f * t.Scale, (0, 78), 0.03f, 0.008f, 0, (11, 5));
        t.Belt(Fabric.Cloth(0xB8B2A4), steel, 0, 0.034f, 0.014f);
        t.Collar(Fabric.Cloth(0xB03028), 0.066f * t.NeckWidth, 0.014f);
    }

    // Armour of car doors and pipes, hung on chains.
    private static void Scrap(ClothingBuilder t, Trim trim)
    {
        Shirt(t, Fabric.Cloth(0x4A4038), 1.5f, hem: false);
        var (rust, paint) = (Fabric.Steel(0x7A4A30, 0.75f), Fabric.Paint(0x3A6A72, 0.55f));
        // A plate is given by its middle angle and half its width in degrees, then by the parts of
        // the trunk between which it stands. In the shape function u runs from -1 to 1 across and
        // v from 0 to 1 upwards. Here the door narrows above v = 0.55, much more on one side: at
        // the top, u = -1 becomes -0.505 and u = 1 becomes 0.91.
        t.Fit.Plate(
            t.Torso with
            {
                Joint = Humanoid.Spine1,
            },
            (4, 58),
            (0.3f, 0.94f),
            0.03f,
            paint,
            static (u, v) => new(u * (1 - MathF.Max(0, v - 0.55f) * (u < 0 ? 1.1f : 0.2f)), v, 0),
            (9, 8),
            rust
        );
        // The dark pane is lifted 0.003 more than the door, so it lies on it and does not flicker
        // through it.
        t.Fit.Plate(t.Torso with { Joint = Humanoid.Spine1 }, (-6, 30), (0.66f, 0.84f), 0.033f, black, null, (6, 4), steel);
        t.Fit.Box(Humanoid.Spine1, t.Front(t.Torso.At(0.56f).Y, 0.07f * t.Scale) + new Vector3(0, 0, 0.036f) * t.Scale, new(0.06f, 0.018f, 0.022f), steel);
        // The angle 180 turns the plate to the back.
        t.Fit.Plate(t.Torso with { Joint = Humanoid.Spine1 }, (180, 60), (0.3f, 0.9f), 0.024f, rust, null, (8, 6), steel);
        foreach (var side in ClothingBuilder.Sides)
        {
            t.Strap(side, Fabric.Steel(0x6A6460, 0.5f));
            t.Fit.Plate(
                t.Fit.Limb(ClothingBuilder.On(side, Humanoid.RightForeArm), side),
                (70, 90),
                (0.1f, 0.9f),
                0.014f,
                side > 0 ? rust : paint,
                null,
                (7, 4),
                steel
            );
        }
        // A wheel on one shoulder, half a barrel on the other.
        var arm = t.Rest(Humanoid.RightArm);
        // The profile goes around the tyre first and then inwards over rim and hub. Points are
        // counted from 0, so the colour function makes everything from the sixth point on, at
        // radius 0.075, steel and leaves the tyre black. If points are added before it, the 5 must
        // move with them.
        t.Fit.Lathe(
            Humanoid.RightArm,
            arm + new Vector3(0.05f, 0.035f, 0) * t.Scale,
            new(0.8f, 0.75f, 0),
            black,
            [
                (0, 0.06f),
                (0, 0.115f),
                (0.012f, 0.13f),
                (0.04f, 0.13f),
                (0.05f, 0.115f),
                (0.05f, 0.075f),
                (0.03f, 0.07f),
                (0.03f, 0.02f),
                (0.04f, 0.018f),
                (0.04f, 0),
            ],
            18,
            1,
            ring => ring >= 5 ? steel : black
        );
        Armour.Pauldron(t, -1, rust, steel, 2, 1.4f);
        t.Gloves(brown, true, rust);
    }

    // The storm guards' long coat, below steel.
    private static void Storm(ClothingBuilder t, Trim trim)
    {
        var cloth = Fabric.Cloth(0x2E3A52);
        // Skirt sets this too, but only after Top has run. Set here, it already holds for Top.
        t.HasSkirt = true;
        t.Top(cloth, 0.006f, 1.94f, 0.035f, 0.004f, 0.064f, 0, cloth, Garment.Jacket);
        Skirt(t, cloth, 0.46f);
        var plate = Fabric.Steel(0x7C88A0, 0.42f);
        Armour.Breastplate(t, plate, trim.Metal);
        foreach (var side in ClothingBuilder.Sides)
        {
            Armour.Pauldron(t, side, plate, trim.Metal, 2, 1);
            t.Fit.Plate(t.Fit.Limb(ClothingBuilder.On(side, Humanoid.RightForeArm), side), (70, 80), (0.16f, 0.9f), 0.01f, plate, null, (7, 4), trim.Metal);
        }
        t.Belt(dark, trim.Light, -0.008f, 0.05f, 0.0135f);
        t.Gloves(dark, true);
    }

    // A shirt that stands open over a T-shirt, with its sleeves rolled up.
    private static void OpenShirt(ClothingBuilder t, Surface cloth, Surface below)
    {
        // The same two numbers go to the top, the waistband and the front edges. They have to
        // agree, or the trimmings would stand away from the cloth they finish.
        const float Open = 0.042f,
            Below = 0.091f;
        // The T-shirt is thinner than the shirt and ends higher, at 0.038 below the waist instead
        // of 0.091, so it shows only in the open front.
        t.Top(below, 0.005f, 0.4f, 0.038f, 0.0045f, 0.064f, hem: below);
        ShadeFront(t, Open);
        t.Top(cloth, 0.009f, 0.9f, Below, 0.0045f, 0.068f, Open, null, Garment.Buttoned);
        // Everybody has torn it elsewhere, and mended it badly.
        var (torn, up) = (Noise.Hash(t.Sculpture.Seed) > 0.5f ? 1 : -1, Noise.Hash(t.Sculpture.Seed + 9) * 0.04f);
        // Both values come from the sculpture's seed, so one person has the same damage whenever
        // the clothes are rebuilt. The hole and the mended tear use opposite signs of the same
        // number and therefore land on opposite sides.
        t.Hole(t.Waist + (0.02f + up) * t.Scale, 0.105f * torn, new(0.018f, 0.008f), Fabric.Cloth(0x9A5240));
        t.MendedTear(t.Torso.At(0.62f).Y - up, -0.1f * torn, Fabric.Cloth(0xC8BCA0));
        Waistband(t, cloth, Below, 0.016f, Open, isThin: true);
        foreach (var side in ClothingBuilder.Sides)
        {
            t.RolledSleeve(side, 0.835f, 0.058f, cloth);
            // With the collar showing, the edge runs up to 1.06 to meet it. Otherwise it stops at
            // 0.9, below what covers the neck.
            t.FrontEdge(side, Open, 0.028f, 0.003f, cloth, Below, t.ShowsCollar ? 1.06f : 0.9f, isBelowCollar: true);
        }
        // The condition is true for any height; it only gives the height a name. The buttons sit
        // in the middle of the front edge, as 0.042 + 0.028 / 2 = 0.056, and Apart moves them with
        // the edge where the front gapes wider. There is no factor for the side, so only one edge
        // has them.
        for (var i = 0; i < 5; i++)
            if (t.Torso.At(0.12f + i * 0.16f).Y is var y)
                t.Button(y, 0.056f + t.Apart(y), Fabric.Paint(0xD8CDB8), 0.003f);
        if (t.ShowsCollar)
            t.OpenCollar(cloth, 0.068f, Open);
        t.Bandage(-1);
    }

    // A jacket that stands open over a shirt.
    private static void Jacket(ClothingBuilder t, Surface cloth, int shirt, Trim trim, float thick = 0.012f, bool hasCollar = true)
    {
        // The front edges end at Below - Band = 0.051 below the waist, just where the waistband
        // takes over. At the neck they end at 0.95 without a collar, at 0.86 where the collar is
        // hidden, and at 1.025 otherwise, which includes a zombie with a hidden collar.
        const float Open = 0.034f,
            Below = 0.082f,
            Band = 0.031f;
        // Leather gets its own cut and no buttons.
        var isLeather = cloth.Grain == Grain.Leather;
        // Short sleeves are enough for the shirt, since the jacket's reach to 1.9 and hide the
        // arms.
        t.Top(Fabric.Cloth(shirt), 0.004f, 0.4f, 0.05f, 0.0045f, hem: Fabric.Cloth(shirt));
        // This comes between the two layers: the shirt is there to receive the shade, and the
        // jacket is not yet in the way.
        ShadeFront(t, Open);
        // The front edges end below whatever lies around the neck.
        var top =
            !hasCollar ? 0.95f
            : !t.ShowsCollar && !t.IsZombie ? 0.86f
            : 1.025f;
        t.Top(cloth, thick, 1.9f, Below, 0.006f, 0.068f, Open, null, isLeather ? Garment.Leather : Garment.Jacket);
        // The band stops 0.004 short of the front edge on each side, so its ends do not stick out
        // into the opening.
        Waistband(t, cloth.Tone(0.94f), Below, Band, Open + 0.004f, isThin: true);
        foreach (var side in ClothingBuilder.Sides)
        {
            t.Sleeve(side, 1.87f, 0.036f, 0.0028f, cloth.Tone(0.94f));
            // The edge, with buttons or a zip.
            t.FrontEdge(
                side,
                Open,
                0.03f,
                // It is pressed flat by what lies over it.
                t.ShowsCollar
                    ? 0.0065f
                    : 0.004f,
                cloth.Tone(0.94f) with
                {
                    Roughness = MathF.Max(cloth.Roughness, 0.8f),
                },
                Below - Band,
                top,
                isBelowCollar: true,
                band: Band
            );
            // Both edges have five buttons, in the middle of the strip: 0.034 + 0.03 / 2 = 0.049.
            // Multiplying by the side also mirrors what Apart adds.
            if (!isLeather)
                for (var i = 0; i < 5; i++)
                    if (t.Torso.At(0.16f + i * 0.15f).Y is var y)
                        t.Button(y, (0.049f + t.Apart(y)) * side, trim.Metal, 0.005f);
        }
        if (hasCollar && t.ShowsCollar)
            t.OpenCollar(cloth, 0.068f, Open, 0.002f);
    }

    // A long coat, buttoned and belted.
    private static void Coat(ClothingBuilder t, Surface cloth, float length, Trim trim)
    {
        // Set before Top, so that the trunk is already built as one with a skirt below it.
        t.HasSkirt = true;
        t.Top(cloth, 0.012f, 1.94f, 0.035f, 0.005f, 0.064f, 0, cloth, cloth.Grain == Grain.Leather ? Garment.Leather : Garment.Jacket);
        Skirt(t, cloth, length);
        // The strip and its buttons cover the middle, where both ends of the closed skirt and the
        // two halves of the top would meet.
        t.Placket(cloth.Tone(0.94f), trim.Metal, 0, 0.95f);
        if (t.ShowsCollar)
            t.ClosedCollar(cloth, 0.064f, 14, 0.038f, 0.045f);
    }

    // It widens a little from the waist, and a flap with buttons closes it from the neck to the hem.
    private static void Raincoat(ClothingBuilder t, Surface cloth, float length)
    {
        const float Flare = 0.008f;
        var flap = cloth.Tone(0.94f);
        (t.HasSkirt, t.Room) = (true, 0.014f);
        // HasSkirt and Room have to be set by now, because they are read from the builder and not
        // passed along. They stay set for the steps that follow.
        t.Top(cloth, 0.012f, 1.94f, 0.035f, 0.005f, 0.064f, 0, cloth);
        // The cloth starts a little above the waist, under the belt, and ends 0.05 lower than the
        // length says: a length of 0.36 puts the hem 0.41 below the waist. Rough sculptures get
        // about half the rows.
        var (from, to, rows) = (t.Waist + 0.014f * t.Scale, t.Waist - (length + 0.05f) * t.Scale, t.IsRough ? 6 : 11);
        // This takes the place of Skirt because the coat flares more, by 0.008 instead of 0.003.
        // Reaching 187 degrees to each side of the back makes 374 in all, so the ends lie over
        // each other for 14 degrees in front.
        t.Fit.HangingCloth(
            cloth,
            from,
            to,
            (180, Overlap),
            Flare,
            t.IsRough ? 0 : 0.0075f,
            0,
            (t.IsRough ? 19 : 61, rows),
            lift: 0.004f,
            isHemmed: true,
            isStiff: true,
            slit: Slit
        );
        // The flap hides the overlap of the skirt below it, and the belt then goes over both.
        t.Placket(flap, black, 0.08f, 0.95f, 4);
        t.Belt(cloth.Tone(0.8f), black, 0.014f, 0.045f, 0.011f);
        // Rain runs off a second layer over the shoulder blades.
        if (!t.HidesBack)
            t.Fit.Plate(
                t.Torso,
                (180, 64),
                (0.6f, 1.11f),
                0.006f,
                flap,
                static (u, v) => new(u, v - (1 - v) * 0.12f * (1 - u * u), 0),
                (15, 9),
                flap.Tone(0.8f),
                SkinningMode.Bending,
                true
            );
        if (t.ShowsCollar)
            t.ClosedCollar(flap, 0.064f, 14, 0.038f, 0.045f, 0.004f);
    }

    // What an open garment shows lies in its shade.
    private static void ShadeFront(ClothingBuilder t, float open)
    {
        // Rough sculptures skip this altogether, by looping over an empty list.
        foreach (var side in t.IsRough ? [] : ClothingBuilder.Sides)
        {
            // The four points lie on the front edge of the garment, at the height of a part of the
            // trunk and with the gap that Apart adds there. Two strokes, one above the breast and
            // one below it, follow the curve of the body better than a single straight line from
            // neck to waist would.
            var (top, breast, belly, end) = (At(0.95f), At(0.64f), At(0.58f), At(0.02f));
            t.Sculpture.Tint(Colour.Hex(0x141010), top, breast, 0.03f * t.Scale, 0.4f);
            t.Sculpture.Tint(Colour.Hex(0x141010), belly, end, 0.03f * t.Scale, 0.4f);

            Vector3 At(float part) => t.Front(t.Torso.At(part).Y, (open + t.Apart(t.Torso.At(part).Y)) * side * t.Scale);
        }
    }

    // A waistband at the end of a garment that is open in front.
    private static void Waistband(ClothingBuilder t, Surface surface, float below, float width, float open, bool isThin = false)
    {
        // The garment's end is known as a distance below the waist. OnTorso turns that height into
        // a part of the trunk, the measure that Hem works with, and Gap turns the opening into
        // degrees. The band hangs on the hips, since it lies below the waist.
        var end = t.Waist - below * t.Scale;
        t.Fit.Hem(t.Torso with { Joint = Humanoid.Hips, MaxRadius = 0.5f * t.Scale }, t.OnTorso(end), 0.003f, surface, 30, Gap(t, end, open), width, isThin);
    }

    // Degrees from the middle to the front edge of an open garment.
    private static float Gap(ClothingBuilder t, float y, float open)
    {
        // The distance from the middle and the depth of the body's front at that point form a
        // right-angled triangle, whose angle at the body's axis is the result. With an edge at
        // 0.034 and a front at 0.12, that is about 16 degrees. A deeper body gives a smaller angle
        // for the same opening.
        var edge = (open + t.Apart(y)) * t.Scale;
        return MathF.Atan2(edge, t.Front(y, edge).Z) * 180 / MathF.PI;
    }

    private static void Buttons(ClothingBuilder t, Surface strip, Surface button)
    {
        // On zombies, clean strips would cover the blood stains.
        if (t.IsZombie)
        {
            // The buttons sit on the bare shirt, from 0.1 up to 0.825 of the trunk.
            for (var i = 0; i < 6; i++)
                t.Button(t.Torso.At(0.1f + i * 0.145f).Y, 0, button);
            // Leaving here also spares the zombie the collar and the pocket below.
            return;
        }
        t.Placket(strip, button, -0.02f, 0.975f);
        if (t.ShowsCollar)
            t.ClosedCollar(strip, 0.06f, 12, 0.03f, 0.026f);
        ChestPockets(t, strip, 1);
    }

    private static void ChestPockets(ClothingBuilder t, Surface cloth, int count, float from = 0.56f)
    {
        // The count picks that many entries from the start of Sides: 1 gives a single pocket, 2 a
        // pair. More than Sides holds would throw.
        foreach (var side in ClothingBuilder.Sides[..count])
        {
            // The side mirrors the trunk, so the same angle of 32 degrees serves left and right.
            var trunk = t.Torso with { Side = side };
            // The shape function lifts the lower corners by 0.14 of the pocket's height, as u * u
            // is 1 there, and leaves the middle where it is. The term 1 - v lets this fade to
            // nothing at the upper edge, which stays straight.
            t.Fit.Plate(
                trunk,
                (32, 17),
                (from, from + 0.18f),
                0.004f,
                cloth,
                // It ends in a point.
                static (u, v) => new(u, v + (1 - v) * 0.14f * u * u, 0),
                (7, 4),
                cloth.Tone(0.8f),
                SkinningMode.Bending,
                true
            );
            // The flap is one degree wider on each side and lifted further, so it covers the
            // pocket's upper edge. It spans 0.14 to 0.19 above the start, while the pocket ends at
            // 0.18.
            t.Fit.Plate(trunk, (32, 18), (from + 0.14f, from + 0.19f), 0.0066f, cloth.Tone(0.94f), null, (5, 3), cloth.Tone(0.8f), SkinningMode.Bending, true);
        }
    }

    // It looks out of the right one.
    private static void Pen(ClothingBuilder t, float x, int colour)
    {
        // A pocket that starts at 0.56 ends at 0.74 and its flap at 0.75, so a pen centred at
        // 0.755 stands half out of it. Rough sculptures leave out so small a thing.
        if (!t.IsRough)
            t.Fit.Box(Humanoid.Spine1, t.Front(t.Torso.At(0.755f).Y, x * t.Scale), new(0.0075f, 0.036f, 0.0075f), Fabric.Paint(colour), null, 0.001f);
    }

    private static void Vest(ClothingBuilder t, Surface cloth, int pockets)
    {
        t.Top(cloth, 0.011f, 0, 0.05f, 0.004f, 0.075f, 0.02f);
        Waistband(t, cloth.Tone(0.8f), 0.05f, 0.024f, 0.02f);
        foreach (var side in ClothingBuilder.Sides)
        {
            t.FrontEdge(side, 0.02f, 0.011f, 0.003f, cloth.Tone(0.84f), 0.05f, 1.04f);
            // Pouches come in pairs, one to a side, and an odd number is rounded up: 2 gives one
            // row, 3 and 4 both give two. The rows start at 0.22 and 0.54 of the trunk.
            for (var i = 0; i < pockets / 2 + pockets % 2; i++)
                Pouch(t, side, 46 - i * 2, 0.22f + i * 0.32f, cloth.Tone(0.85f), 0.02f);
        }
    }

    private static void Pouch(ClothingBuilder t, int side, float angle, float part, Surface cloth, float deep)
    {
        // The joint follows from the height, so that a pouch moves with the part of the spine
        // behind it: one at 0.22 hangs on LowerBack, one at 0.34 on Spine.
        var trunk = t.Torso with
        {
            Side = side,
            Joint =
                part < 0.3f ? Humanoid.LowerBack
                : part < 0.55f ? Humanoid.Spine
                : Humanoid.Spine1,
        };
        // It bulges, and its flap lies over it.
        t.Fit.Plate(
            trunk,
            (angle, 14),
            (part, part + 0.17f),
            deep * 0.5f,
            cloth,
            (u, v) => new(u * (1 - 0.1f * MathF.Pow(2 * v - 1, 4)), v, deep * 0.5f * (1 - u * u * u * u) * (1 - MathF.Pow(2 * v - 1, 4))),
            t.IsRough ? (4, 4) : (7, 7)
        );
        // The pouch stands out by deep at its middle, half from its thickness and half from the
        // bulge. The flap repeats that bulge in full at its lower edge, 0.003 further out, and
        // lets it sink to nothing at the top, where it is sewn on. It reaches 0.01 above the pouch
        // and so closes it.
        t.Fit.Plate(
            trunk,
            (angle, 15),
            (part + 0.1f, part + 0.18f),
            deep * 0.5f + 0.003f,
            cloth.Tone(0.8f),
            (u, v) => new(u, v + (1 - v) * 0.25f * u * u, deep * 0.5f * (1 - u * u * u * u) * (1 - v * v * v)),
            t.IsRough ? (4, 3) : (7, 4)
        );
    }

    private static void Ballistic(ClothingBuilder t, Surface cloth, bool pouches = true)
    {
        // These are the points of a plate across and up. Webbing reads the finished front by them,
        // so the plate and the lookup must use the same numbers.
        const int Across = 9,
            Up = 8;
        var trunk = t.Torso with { Joint = Humanoid.Spine1 };
        // From v = 0.55 to 0.95 the plate narrows smoothly to 70 percent, which frees the arms.
        // With eight rows, only the top one lies above 0.9; its middle drops by 0.1 and makes room
        // for the neck.
        Vector3[] Plate(float back) =>
            t.Fit.Plate(
                trunk,
                (back, 62),
                (0.24f, 0.92f),
                0.024f,
                cloth,
                static (u, v) => new(u * (1 - 0.3f * SmoothStep.Up(v, 0.55f, 0.95f)), v - (v > 0.9f ? (1 - u * u) * 0.1f : 0), 0),
                (Across, Up),
                cloth.Tone(0.7f)
            );
        if (!t.HidesBack)
            Plate(180);
        // The points are kept, because the webbing is laid exactly on this plate.
        var front = Plate(0);
        t.Fit.Band(t.Torso, 0.4f, 0.07f, 0.014f, cloth.Tone(0.8f));
        // Rows of webbing, on which pouches hang.
        for (var i = pouches ? 1 : 0; i < 3 && !t.IsRough; i++)
        {
            // Counted in rows of the plate's points, the strips start at 2.15, 3.18 and 4.21. With
            // pouches the first is left out, since they hang in front of it. The highest point
            // asked for is in row 4.69, well inside the eight rows.
            var low = 2.15f + i * 1.03f;
            // Columns 1 to 7 leave out the first and the last, so the strips end short of the
            // plate's edges.
            t.Fit.Fold(
                Humanoid.Spine1,
                cloth.Tone(1.3f),
                [.. Enumerable.Range(1, Across - 2).Select(column => Webbing(column, low))],
                trunk.At(0.5f),
                SkinningMode.Rigid
            );
        }
        foreach (var side in ClothingBuilder.Sides)
            t.Strap(side, cloth.Tone(0.85f));
        // Three pouches side by side at -25, 0 and 25 degrees. Side stays 1 here, because the
        // angle itself carries the sign.
        for (var i = -1; pouches && i <= 1; i++)
            Pouch(t, 1, i * 25, 0.28f, cloth.Tone(1.25f), 0.044f);

        // Across a strip that is sewn on the plate, at one of the plate's columns.
        Vector3[] Webbing(int column, float low)
        {
            // The points are stored column after column, so column * Up + row finds one. A row
            // such as 2.15 lies 15 percent of the way from row 2 to row 3. The result is then
            // moved straight forwards by the lift.
            Vector3 On(float row, float lift) =>
                Vector3.Lerp(front[column * Up + (int)row], front[column * Up + (int)row + 1], row - (int)row) + new Vector3(0, 0, lift * t.Scale);
            // Four points across the strip: both edges sink 0.001 into the plate and the middle
            // stands 0.003 above it, so no gap shows at the edges.
            return [On(low, -0.001f), On(low + 0.1f, 0.003f), On(low + 0.38f, 0.003f), On(low + 0.48f, -0.001f)];
        }
    }

    private static void ChestRig(ClothingBuilder t, Trim trim)
    {
        var web = Fabric.Cloth(0x4A4636);
        foreach (var side in ClothingBuilder.Sides)
        {
            t.Strap(side, web);
            // It goes on in front, down to the pouches.
            var at = t.Front(t.Torso.At(0.7f).Y, 0.088f * t.Scale);
            // The angle is worked out from a point 0.088 from the middle, so the webbing meets the
            // strap at the same distance on any build. The point is taken on the positive side
            // only, as Side does the mirroring.
            t.Fit.Plate(
                t.Torso with
                {
                    Side = side,
                },
                (MathF.Atan2(at.X, at.Z) * 180 / MathF.PI, 9.5f),
                (0.4f, 0.8f),
                0.006f,
                web,
                null,
                (3, 12),
                null,
                SkinningMode.Bending,
                true
            );
            // Two pouches on each side, at 18 and 52 degrees, with the same height and depth.
            for (var i = 0; i < 2; i++)
                Pouch(t, side, 18 + i * 34, 0.34f, web.Tone(0.9f), 0.036f);
            t.Fit.Box(
                Humanoid.Spine1,
                t.Front(t.Torso.At(0.68f).Y, 0.088f * side * t.Scale) + new Vector3(0, 0, 0.014f) * t.Scale,
                new(0.03f, 0.045f, 0.014f),
                side > 0 ? trim.Metal : black
            );
        }
        t.Fit.Band(t.Torso, 0.36f, 0.05f, 0.01f, web);
        if (!t.HidesBack)
            t.Fit.Box(Humanoid.Spine1, t.Front(t.Torso.At(0.7f).Y, 0, true) - new Vector3(0, 0, 0.03f), new(0.2f, 0.24f, 0.07f), web.Tone(0.85f), null, 0.02f);
    }

    private static void PaddedJacket(ClothingBuilder t, Surface cloth, float sleeves, Garment cut = Garment.Quilt)
    {
        // The neckline and the collar share one number, and so do the garment's end and its hem.
        const float Neck = 0.076f,
            Below = 0.085f;
        t.Top(cloth, t.Female ? 0.022f : 0.019f, sleeves, Below, 0.004f, Neck, cut: cut);
        // A sleeveless vest, with sleeves of 0, gets no cuffs. With 1.95 they sit at 1.93, just
        // inside the end of the sleeve.
        foreach (var side in ClothingBuilder.Sides)
            if (sleeves > 1)
                t.Cuff(side, sleeves - 0.02f, 0.045f, cloth.Tone(0.8f));
        // The strip is wider than the zip, 3.5 degrees to each side against 1.5, and lies lower,
        // so it frames the zip that follows.
        t.Fit.Plate(t.Torso, (0, 3.5f), (0.02f, 0.95f), 0.004f, cloth.Tone(0.8f), null, (3, 10), null, SkinningMode.Bending);
        Zip(t, Fabric.Steel(0x7E8288, 0.5f));
        t.Fit.Hem(
            t.Torso with
            {
                Joint = Humanoid.Hips,
                MaxRadius = 0.5f * t.Scale,
            },
            t.OnTorso(t.Waist - Below * t.Scale),
            0.014f,
            cloth.Tone(0.8f),
            30,
            rise: 0.021f
        );
        if (t.ShowsCollar)
            t.ClosedCollar(cloth.Tone(0.95f), Neck, 9, 0.032f, 0.022f);
    }

    // A heavy shell with a flap over its zip, big pockets and fur around its hood.
    private static void Parka(ClothingBuilder t, Surface cloth)
    {
        t.Top(cloth, 0.024f, 1.94f, 0.1f, 0.005f, 0.07f, 0, cloth, Garment.Jumper);
        // The flap starts below the trunk, at -0.08, because the parka reaches 0.1 below the
        // waist.
        t.Placket(cloth.Tone(0.8f), Fabric.Paint(0xB8A888), -0.08f, 0.95f, 5);
        // A thin darker line just above the waist, where the shell is drawn in.
        t.Fit.Band(t.Torso with { MaxRadius = 0.5f * t.Scale }, t.OnTorso(t.Waist + 0.02f * t.Scale), 0.01f, 0.003f, cloth.Tone(0.6f), default, 32);
        // The same pockets twice: one pair low on the belly, the other on the breast.
        ChestPockets(t, cloth.Tone(0.94f), 2, 0.02f);
        ChestPockets(t, cloth.Tone(0.94f), 2, 0.54f);
        t.FurCollar(0x8C7A64, 0.014f, 0.035f);
    }

    private static void Zip(ClothingBuilder t, Surface metal)
    {
        // Its teeth are ridges across.
        const int Rows = 90;
        // Only a close-up gets the teeth, which take 90 rows of points instead of 10. Multiplied
        // by 89 and rounded, v gives the number of the row, and the odd rows are raised by 0.0024.
        // The shape and the grid must therefore share Rows.
        var hasTeeth = t.Sculpture.IsCloseUp;
        t.Fit.Plate(
            t.Torso,
            (0, 1.5f),
            (0.02f, 0.95f),
            0.0055f,
            metal,
            hasTeeth ? static (u, v) => new(u, v, (int)MathF.Round(v * (Rows - 1)) % 2 * 0.0024f) : null,
            (3, hasTeeth ? Rows : 10),
            null,
            SkinningMode.Bending
        );
        t.Fit.Box(Humanoid.Spine1, t.Front(t.Torso.At(0.93f).Y, 0) + new Vector3(0, -0.012f, 0.009f) * t.Scale, new(0.01f, 0.03f, 0.004f), metal);
    }

    // Heavy cloth that falls straight from the belt. Closed skirts overlap in front.
    private static void Skirt(ClothingBuilder t, Surface cloth, float length, float open = 0)
    {
        const float Flare = 0.003f;
        // Callers that need this during Top set it earlier themselves.
        t.HasSkirt = true;
        var (from, to, rows) = (t.Waist + 0.02f * t.Scale, t.Waist - (length + 0.05f) * t.Scale, t.IsRough ? 5 : 8);
        // An open skirt ends at the front edges: with a gap of 16 degrees it reaches 164 to each
        // side of the back. A closed one goes past the middle.
        var wide = open > 0 ? 180 - Gap(t, t.Waist, open) : Overlap;
        t.Fit.HangingCloth(
            cloth,
            from,
            to,
            (180, wide),
            Flare,
            t.IsRough ? 0 : 0.008f,
            0,
            (t.IsRough ? 19 : 61, rows),
            lift: 0.0085f,
            isHemmed: true,
            isStiff: true,
            slit: Slit
        );
    }

    // Two bands around the trunk, as road workers wear them.
    private static void HighVisibility(ClothingBuilder t)
    {
        // The opening of 0.036 lies just outside the vest's front edges, which start at 0.02 and
        // are 0.011 wide, so the bands end beside them.
        foreach (var part in (ReadOnlySpan<float>)[0.16f, 0.5f])
            OpenBand(t, part, 0.042f, 0.036f, Fabric.Paint(0xC4C8C8, 0.3f));
    }

    // A band around the trunk, which ends at both edges of a garment that stands open.
    private static void OpenBand(ClothingBuilder t, float part, float width, float open, Surface surface, float thickness = 0.005f)
    {
        // The width is a length, but plates are placed by parts of the trunk, so it is divided by
        // the trunk's height. On a trunk 0.5 high, a width of 0.042 gives a half of 0.042: a band
        // at 0.5 runs from 0.458 to 0.542.
        var half = width / 2 * t.Scale / (t.Torso.To.Y - t.Torso.From.Y);
        // Centred on the back, the band leaves out the gap on both sides of the front.
        t.Fit.Plate(
            t.Torso,
            (180, 180 - Gap(t, t.Torso.At(part).Y, open)),
            (part - half, part + half),
            thickness,
            surface,
            null,
            (t.IsRough ? 16 : 36, 3),
            null,
            SkinningMode.Bending,
            true
        );
    }

    private static void ReflectiveBands(ClothingBuilder t, Surface reflecting)
    {
        const float Part = 0.3f,
            Width = 0.045f;
        // The band ends at 0.05, in the middle of the jacket's front strip. The pieces added below
        // run from 0.033 to 0.065 and so cover both that end and the whole strip, which lies
        // between 0.034 and 0.064.
        OpenBand(t, Part, Width, 0.05f, reflecting, 0.006f);
        // FrontEdge takes its lower end as a distance below the waist, without the scale, and its
        // upper end as a part of the trunk. For a band above the waist the first is negative. The
        // extra 0.004 lets the piece reach a little below the band.
        var (y, half) = (t.Torso.At(Part).Y, Width / 2 * t.Scale);
        foreach (var side in ClothingBuilder.Sides)
        {
            // It goes on over the strips along the front.
            t.FrontEdge(side, 0.033f, 0.032f, 0.0125f, reflecting, (t.Waist - y + half) / t.Scale + 0.004f, t.OnTorso(y + half));
            t.Sleeve(side, 1.4f, 0.04f, 0.004f, reflecting);
        }
    }

    private static void Studs(ClothingBuilder t, Surface metal)
    {
        foreach (var side in ClothingBuilder.Sides)
            for (var i = 0; i < 6; i++)
            {
                // Three studs across and two deep on each shoulder, starting above the arm's
                // joint. A ray straight down then finds the surface, so the jacket must already be
                // there; without it the studs would sit on whatever lies below.
                var above =
                    t.Rest(ClothingBuilder.On(side, Humanoid.RightArm))
                    + new Vector3((-0.06f + i % 3 * 0.026f) * side, 0.1f, (i / 3 - 0.5f) * 0.035f) * t.Scale;
                t.Fit.Spike(
                    ClothingBuilder.On(side, Humanoid.RightShoulder),
                    t.Sculpture.Raycast(above, -Vector3.UnitY),
                    new Vector3(0.2f * side, 1, 0) * (0.009f * t.Scale),
                    0.008f,
                    metal,
                    6,
                    SkinningMode.Bending
                );
            }
    }

    private static void Tracksuit(ClothingBuilder t, Trim trim)
    {
        var cloth = Fabric.Cloth(0x28406A);
        t.Top(cloth, 0.009f, 1.92f, 0.05f, 0.006f, 0.062f, 0, cloth.Tone(0.7f));
        Zip(t, trim.Metal);
        if (t.ShowsCollar)
            t.ClosedCollar(cloth, 0.062f, 10, 0.037f, 0.022f);
        // RightArm + i steps from the upper arm to the forearm. The first stripe ends at 1 and the
        // second starts at 0, so they meet at the elbow and look like one. The second stops at
        // 0.84, short of the cuff.
        foreach (var side in ClothingBuilder.Sides)
            for (var i = 0; i < 2; i++)
                t.Fit.Plate(
                    t.Fit.Limb(ClothingBuilder.On(side, Humanoid.RightArm + i), side),
                    (90, 9),
                    (i == 0 ? 0.1f : 0, i == 0 ? 1 : 0.84f),
                    0.004f,
                    Fabric.Cloth(0xE8E8E8),
                    null,
                    (3, 12),
                    null,
                    SkinningMode.Bending
                );
    }

    // One piece of leather from the breast to the knees, held by a belt and by straps that cross behind the back.
    private static void Apron(ClothingBuilder t, Surface leather)
    {
        var trunk = t.Torso with { MaxRadius = 0.4f * t.Scale };
        foreach (var side in ClothingBuilder.Sides)
            t.Strap(side, brown, 0.034f, 0.0075f, 0.765f);
        // The bib keeps its full width at the belt, narrows to about 79 percent halfway up and
        // widens again to 96 percent at the top. It ends just below the waist, and the lower half
        // is a separate cloth.
        t.Fit.Plate(
            trunk,
            (0, 61),
            (t.OnTorso(t.Waist - 0.006f * t.Scale), 0.83f),
            0.006f,
            leather with
            {
                IsSheet = true,
            },
            // It is cut out below the arms, and its upper edge sags a little.
            static (u, v) => new(u * (1 - 0.5f * MathF.Pow(v, 0.6f) + 0.46f * v * v), v - 0.03f * (1 - u * u) * v * v, 0),
            (11, 10),
            leather.Tone(0.6f),
            SkinningMode.Bending,
            true
        );
        // A pocket, and the rivets that hold the straps.
        t.Fit.Plate(trunk, (0, 19), (0.44f, 0.6f), 0.017f, leather.Tone(0.86f), null, (7, 5), leather.Tone(0.6f), SkinningMode.Bending, true);
        // The rivets sit at 0.79, between the straps' end at 0.765 and the bib's upper edge at
        // 0.83.
        foreach (var side in ClothingBuilder.Sides)
            t.Fit.Rivet(Humanoid.Spine1, t.Front(t.Torso.At(0.79f).Y, 0.052f * side * t.Scale) + new Vector3(0, 0, 0.012f) * t.Scale, Vector3.UnitZ, steel);
        // This cloth starts 0.006 below the end of the bib. The belt that comes next is 0.044 wide
        // and hides the seam.
        t.Fit.HangingCloth(leather, t.Waist - 0.012f * t.Scale, t.Waist - 0.46f * t.Scale, (0, 70), 0.032f, 0.006f, 0, (15, 7), 0.3f, 0.013f);
        t.Belt(brown, steel, 0, 0.044f, 0.022f);
    }

    private static void Chainmail(ClothingBuilder t, Trim trim)
    {
        var mail = new Surface(Colour.Hex(0x8E949C), 0.42f, 0.85f, 0, Grain.Cloth);
        // The long sleeves show from the elbow on, as those of the mail end at 0.95.
        Shirt(t, Fabric.Cloth(0x3A3430), 1.9f);
        t.Top(mail, 0.008f, 0.95f, 0.09f, 0.003f, 0.064f, 0, Fabric.Leather(0x3A2A20));
        t.Belt(brown, steel, 0.012f, 0.042f);
        // Its hood lies on the shoulders.
        if (t.ShowsCollar)
            t.ClosedCollar(mail, 0.066f, 5, 0.045f, 0.075f);
    }

    private static void Officer(ClothingBuilder t, Trim trim, Surface cloth)
    {
        t.HasSkirt = true;
        t.Top(cloth, 0.011f, 1.94f, 0.035f, 0.004f, 0.062f, 0, cloth, Garment.Leather);
        Skirt(t, cloth, 0.5f);
        foreach (var side in ClothingBuilder.Sides)
        {
            // Five rows of two, from 0.28 to 0.82 of the trunk. Each row is set 0.008 further out
            // than the one below, from 0.045 to 0.077, so the columns spread towards the
            // shoulders. The lowest two rows follow Spine, the others Spine1.
            for (var i = 0; i < 5; i++)
                t.Fit.Lathe(
                    i < 2 ? Humanoid.Spine : Humanoid.Spine1,
                    t.Front(t.Torso.At(0.28f + i * 0.135f).Y, (0.045f + i * 0.008f) * side * t.Scale),
                    Vector3.UnitZ,
                    trim.Metal,
                    [(0, 0), (0, 0.01f), (0.006f, 0.008f), (0.008f, 0)],
                    10
                );
            Armour.Pauldron(t, side, cloth.Tone(0.75f), trim.Metal, 1, 0.7f);
            t.Cuff(side, 1.7f, 0.03f, trim.Metal);
        }
        t.Bandolier(dark, -1, 0.04f);
        t.Belt(dark, trim.Metal, -0.008f, 0.05f, 0.0135f);
        t.Gloves(Fabric.Leather(0xD8D4C8), true);
        t.Collar(trim.Metal, 0.058f * t.NeckWidth, 0.008f);
    }
}
