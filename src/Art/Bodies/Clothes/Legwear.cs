/*
 * Turns an item id into geometry for trousers, leg armour or shoes. Build looks the id up in one
 * table and runs its entry, which draws through the ClothingBuilder it is handed. Many entries
 * start with Plain, directly or through Cargo, WorkTrousers or Quilted, and then lay pads, stripes
 * or bands over the result. That order matters: Plain stores the boot height in the builder's
 * BootTop, and Stripes reads it back to know where to stop. Armoured legs go to Armour.Legs
 * instead, and shoes sold alone go straight to Footwear.Boots.
 */
namespace GreyBastion.Art;

/// <summary>Builds trousers, leg armour and matching shoes, by item id.</summary>
internal static class Legwear
{
    /// <summary>
    /// An exclusive bound: IsShoes asks for ids above it, so an item numbered exactly 22000 would
    /// count as legwear.
    /// </summary>
    private const int FirstShoes = 22000;

    /// <summary>
    /// Several entries share these, and Plain uses black for soles and brown and steel for belts,
    /// so a new tone here changes many items at once.
    /// </summary>
    private static readonly Surface black = Fabric.Rubber(0x17171A),
        brown = Fabric.Leather(0x4A2E1C),
        dark = Fabric.Leather(0x221E1E),
        steel = Fabric.Steel();

    /// <summary>
    /// Nothing is built when the table is filled; an entry makes its fabrics when Build runs it.
    /// The lambdas are static, so whatever varies must come in through the builder or the trim. A
    /// repeated id raises no error here: the later entry replaces the earlier one.
    /// </summary>
    private static readonly Dictionary<int, Action<ClothingBuilder, Trim>> all = new()
    {
        [3] = static (t, _) => Plain(t, Fabric.Cloth(0x36404F), brown, 0.4f, cut: Garment.Jeans),
        [6] = static (t, _) => Plain(t, Fabric.Cloth(0x2B2E34), Fabric.Cloth(0x3C4046), 0),
        [311] = static (t, trim) =>
        {
            // This entry bypasses Plain, so it has to set the boot height itself. Keep it equal to
            // the height given to Boots below.
            t.BootTop = 0.5f;
            t.Trousers(Fabric.Cloth(0x8A2A24), 0.012f, 0.72f, 0.006f, Fabric.Cloth(0xD8B040));
            Footwear.Boots(t, dark, black, 0.5f);
            t.Belt(Fabric.Cloth(0xD8B040), trim.Metal, 0, 0.08f);
            // A round buckle, turned about the axis that points forward from the waist. The
            // profile starts and ends with a zero radius, which closes the disc; it is 0.055 in
            // radius and 0.02 thick.
            t.Fit.Lathe(Humanoid.Hips, t.Front(t.Waist, 0), Vector3.UnitZ, trim.Metal, [(0, 0), (0, 0.055f), (0.016f, 0.05f), (0.02f, 0.02f), (0.02f, 0)], 16);
        },
        [19001] = static (t, _) => Plain(t, Fabric.Cloth(0x42566F), Fabric.Cloth(0x6A3A34), 0, isWorn: true, cut: Garment.Jeans),
        [19002] = static (t, _) =>
        {
            // Trousers is called directly because Plain fixes the third argument at 2, and these
            // need 0.86.
            t.Trousers(Fabric.Cloth(0x6B6650), 0.013f, 0.86f, 0.006f, Fabric.Cloth(0x57523F));
            Socks(t, Fabric.Cloth(0xC8C4B4));
            Footwear.Boots(t, Fabric.Cloth(0x44505C), Fabric.Rubber(0xCBC6BA), 0);
            t.BeltLater(brown, steel);
        },
        [19003] = static (t, _) => Plain(t, Fabric.Checked(0x6C84A4), Fabric.Cloth(0x6A5E52), 0, belt: false, wide: 0.014f),
        [19004] = static (t, _) => WorkTrousers(t, 0x6E5A3C, brown),
        [19005] = static (t, trim) =>
        {
            Plain(t, Fabric.Cloth(0x24303C), dark, 0.45f, belt: false, wide: 0.004f);
            Stripes(t, trim.Braid);
        },
        [19006] = static (t, _) => Cargo(t, Fabric.Cloth(0x5C6044), brown),
        [19007] = static (t, _) => Plain(t, Fabric.Cloth(0x2C3E5C), brown, 0.3f, cuffs: 0x5C7090, cut: Garment.Jeans),
        [19008] = static (t, trim) =>
        {
            Plain(t, Fabric.Leather(0x6A4A30, 0.65f), dark, 0.5f);
            Pads(t, Fabric.Leather(0x3C2A1C));
        },
        [19009] = static (t, _) => Armour.Legs(t, Harness.Riot),
        [19010] = static (t, trim) =>
        {
            Plain(t, Fabric.Leather(0x1C1A1C, 0.4f), dark, 0.62f, wide: 0.006f);
            Pads(t, Fabric.Paint(0x2A2A2E));
        },
        [19011] = static (t, _) => Armour.Legs(t, Harness.Frostguard),
        [19012] = static (t, _) => Quilted(t, Fabric.Cloth(0x453A30)),
        [19013] = static (t, _) => WorkTrousers(t, 0x5E6A6E, Fabric.Leather(0x5A4632)),
        [19014] = static (t, trim) =>
        {
            Plain(t, Fabric.Cloth(0xA08A4E), dark, 0.45f, wide: 0.014f);
            Stripes(t, trim.Braid);
        },
        [19015] = static (t, trim) =>
        {
            Cargo(t, Fabric.Cloth(0x2E3230), dark);
            Pads(t, Fabric.Paint(0x1E2124));
        },
        [19016] = static (t, _) => Armour.Legs(t, Harness.Bastion),
        [19017] = static (t, trim) =>
        {
            Plain(t, Fabric.Cloth(0x1E2430), Fabric.Leather(0x141214, 0.3f), 0.82f);
            Stripes(t, trim.Metal, 0.018f);
        },
        [19018] = static (t, _) => Armour.Legs(t, Harness.WinterWarden),
        [19019] = static (t, _) => Armour.Legs(t, Harness.Insulated),
        [19020] = static (t, trim) =>
        {
            Plain(t, Fabric.Cloth(0x5E5440), Fabric.Rubber(0x343E26), 0.9f, wide: 0.014f);
            // With boots of 0.9 the stripe ends at 1.97 - 0.9 = 1.07. Under a coat that reaches
            // the knees it would start at 1.05, so Stripes then draws nothing.
            Stripes(t, trim.Braid, 0.01f);
        },
        [19021] = static (t, trim) =>
        {
            Plain(t, Fabric.Cloth(0x2C2A2A), dark, 0.4f, wide: 0.015f);
            ReflectiveBands(t, Fabric.Paint(0xD8D03C, 0.36f), trim.Braid);
        },
        [19022] = static (t, _) => Plain(t, Fabric.Cloth(0x6E988E), Fabric.Cloth(0xC9C9C0), 0, belt: false, wide: 0.013f),
        [19023] = static (t, _) =>
        {
            Plain(t, Fabric.Cloth(0x28406A), Fabric.Cloth(0xD8D8D8), 0, belt: false, wide: 0.011f);
            Stripes(t, Fabric.Cloth(0xE8E8E8), 0.016f);
        },
        [19024] = static (t, _) => Armour.Legs(t, Harness.Exosuit),
        [19025] = static (t, trim) =>
        {
            Plain(t, Fabric.Cloth(0x3C5A78), dark, 0.45f, wide: 0.016f, patches: true);
            Stripes(t, trim.Braid);
        },
        [19026] = static (t, trim) =>
        {
            Cargo(t, Fabric.Cloth(0x15171C), dark);
            Stripes(t, trim.Braid, 0.006f);
        },
        [19027] = static (t, _) => Armour.Legs(t, Harness.Storm),
        [19028] = static (t, trim) =>
        {
            WorkTrousers(t, 0x3A4A5E, Fabric.Rubber(0x2A2C30));
            ReflectiveBands(t, Fabric.Cloth(0xB8BAB4), trim.Braid);
        },
        [19029] = static (t, trim) =>
        {
            Plain(t, Fabric.Cloth(0x34363C), dark, 0.45f);
            Pads(t, Fabric.Leather(0x26262A), thighs: true);
        },
        [19030] = static (t, _) => Armour.Legs(t, Harness.King with { Plate = Harness.Ember.Plate, Cloth = Fabric.Cloth(0x2E2624) }),
        [19031] = static (t, _) => Armour.Legs(t, Harness.Faceless),
        [19032] = static (t, _) => Armour.Legs(t, Harness.Ember),
        [19033] = static (t, trim) =>
        {
            Plain(t, Fabric.Leather(0x4A4A32, 0.7f), brown, 0.7f);
            Pads(t, Fabric.Leather(0x3A2A1C), thighs: true);
        },

        // Shoes that are sold alone.
        [22002] = static (t, _) => Footwear.Boots(t, Fabric.Cloth(0xA9A294), Fabric.Rubber(0xD8D4C8), 0),
        [22003] = static (t, _) => Footwear.Boots(t, Fabric.Leather(0x8A5C34), black, 0.3f),
        [22004] = static (t, _) => Footwear.Boots(t, Fabric.Cloth(0xA83C30), Fabric.Rubber(0xD8D4C8), 0),
        [22005] = static (t, _) => Footwear.Boots(t, Fabric.Leather(0x5E6A40), brown, 0.26f),
        [22006] = static (t, _) => Footwear.Boots(t, Fabric.Leather(0x3A342C), black, 0.45f),
        [22007] = static (t, _) => Footwear.Boots(t, dark, black, 0.62f, dark.Tone(1.6f)),
        [22008] = static (t, _) => Footwear.Boots(t, Fabric.Leather(0x40546C), black, 0.5f, null, steel),
        [22009] = static (t, _) => Footwear.Boots(t, Fabric.Leather(0x30294A), Fabric.Rubber(0x5A4E8A), 0.4f),
    };

    /// <summary>
    /// Ask this before calling Build, which throws for an id that is not in the table.
    /// </summary>
    public static bool Has(int id) => all.ContainsKey(id);

    /// <summary>Whether a piece is a pair of shoes alone.</summary>
    public static bool IsShoes(int id) => Has(id) && id > FirstShoes;

    /// <summary>
    /// The trim is looked up by the same id within the leg range, so each item gets its own metal
    /// and braid even where entries share a helper.
    /// </summary>
    public static void Build(ClothingBuilder tailor, int id) => all[id](tailor, tailor.Trim(GearRange.Legs, id));

    /// <summary>
    /// The common base of most trousers: cloth, optional knee patches and wear, shoes, then
    /// something at the waist. A boots value of 0 means low shoes, and cuffs of 0 means none, so
    /// pure black cannot be chosen as a cuff colour.
    /// </summary>
    private static void Plain(
        ClothingBuilder t,
        Surface cloth,
        Surface shoes,
        float boots,
        bool isWorn = false,
        bool belt = true,
        float wide = 0.009f,
        int cuffs = 0,
        Garment cut = Garment.Slacks,
        bool patches = false
    )
    {
        // Set before anything is drawn, and left set afterwards for Stripes.
        t.BootTop = boots;
        t.Trousers(cloth, wide, 2, 0.006f, cuffs == 0 ? null : Fabric.Cloth(cuffs), cut);
        // Knees are doubled with a second layer.
        foreach (var side in patches ? ClothingBuilder.Sides : [])
            t.Fit.Plate(
                t.Fit.Limb(ClothingBuilder.On(side, Humanoid.RightLeg), side, 0.16f),
                (0, 62),
                (0.24f, -0.22f),
                t.Sculpture.IsCloseUp ? 0.0034f : 0.006f,
                cloth.Tone(0.8f),
                static (u, v) => new(u, v + (v - 0.5f) * 0.12f * (1 - u * u), 0),
                t.Sculpture.IsCloseUp ? (8, 9) : (5, 6),
                cloth.Tone(0.74f),
                SkinningMode.Bending,
                true
            );
        if (isWorn)
            t.WornKnees();
        // Riding boots have straps, not laces.
        var strap = boots >= 0.6f && shoes.Grain == Grain.Leather ? shoes.Tone(1.5f) : (Surface?)null;
        // Cloth shoes get a pale rubber sole, all others a black one. The strap stays null unless
        // the boots reach 0.6 and have a leather grain, so boots of 0.45 are never strapped.
        Footwear.Boots(t, shoes, shoes.Grain == Grain.Cloth ? Fabric.Rubber(0xD8D4C8) : black, boots, strap);
        // Jeans with visible hips get the hip belt whatever the belt argument says. With the hips
        // hidden they follow that argument like other cuts, and beltless trousers get a waistband
        // in a darker tone of their own cloth.
        if (cut == Garment.Jeans && t.ShowsHips)
            t.HipBelt(brown, steel);
        else if (belt)
            t.BeltLater(brown, steel);
        else
            t.Fit.Band(t.Torso with { Joint = Humanoid.Hips }, 0.16f, 0.036f, 0.006f, cloth.Tone(0.85f));
    }

    private static void Socks(ClothingBuilder t, Surface wool)
    {
        // Heights are taken from the right leg and serve for both. The measure along a leg grows
        // downwards, so 1.72 lies on the shin, above the foot.
        var (low, high) = (t.Rest(Humanoid.RightFoot).Y, t.Leg(1, 1.72f).Y);
        // The box is centred between the legs and wide enough for both, so one coat of wool makes
        // the pair. Its height runs from the foot joint up to the sock's top.
        t.Coat(
            wool,
            0.004f,
            0.002f,
            Humanoid.RightLeg,
            keep => t.Sculpture.Box(keep, new(0, (low + high) / 2, 0), new Vector3(0.6f * t.Scale, high - low, 0.6f * t.Scale), 0.003f)
        );
        // The band sits at 0.73 of the shin, beside the coat's end at 1.72 down the whole leg, and
        // so covers the cut edge.
        foreach (var side in ClothingBuilder.Sides)
            t.Fit.Band(t.Fit.Limb(ClothingBuilder.On(side, Humanoid.RightLeg), side, 0.1f), 0.73f, 0.022f, 0.002f, wool.Tone(0.92f), default, 16);
    }

    private static void WorkTrousers(ClothingBuilder t, int colour, Surface boots) => Plain(t, Fabric.Cloth(colour), boots, 0.34f, wide: 0.012f, patches: true);

    private static void Cargo(ClothingBuilder t, Surface cloth, Surface boots)
    {
        Plain(t, cloth, boots, 0.42f, wide: 0.013f);
        // Pockets sit on the thighs, so they are left out when something else covers those.
        foreach (var side in t.HidesThighs ? [] : ClothingBuilder.Sides)
        {
            var thigh = t.Fit.Limb(ClothingBuilder.On(side, Humanoid.RightUpLeg), side);
            // An angle of 90 faces outwards and 0 forwards, so 80 puts the pocket just ahead of
            // the trouser's side. Bulge is 0.009 in the middle and 0 along all four edges, which
            // keeps the rim against the cloth; half way to a side, at u = 0.5, it is still 0.0084.
            t.Fit.Plate(thigh, (80, 32), (0.42f, 0.72f), 0.004f, cloth.Tone(0.92f), static (u, v) => new(u, v, Bulge(u, v)), (7, 7));
            // The flap starts above the pocket and lies 0.0025 further out, so it covers the
            // opening. Halving v makes it follow only the upper half of the bulge, from 0 at the
            // top to the fullest point at its lower edge. That edge hangs a fifth lower in the
            // middle than at the corners.
            t.Fit.Plate(
                thigh,
                (80, 34),
                (0.4f, 0.51f),
                0.0065f,
                cloth.Tone(0.84f),
                static (u, v) => new(u, v + 0.2f * v * (1 - u * u), Bulge(u, v / 2)),
                (7, 4)
            );
        }
    }

    // How far a full pocket stands out.
    private static float Bulge(float u, float v) => 0.009f * (1 - u * u * u * u) * (1 - MathF.Pow(2 * v - 1, 4));

    /// <summary>
    /// The cut does the quilting: PatternFitter places it on the diamond piece.
    /// </summary>
    private static void Quilted(ClothingBuilder t, Surface cloth) => Plain(t, cloth, dark, 0.45f, wide: 0.012f, cut: Garment.QuiltedTrousers);

    private static void Pads(ClothingBuilder t, Surface pad, bool thighs = false)
    {
        foreach (var side in ClothingBuilder.Sides)
        {
            // The knees are always padded; thigh plates need both the flag and thighs that are not
            // hidden.
            Armour.Knee(t, side, pad, pad.Tone(0.7f), dark);
            if (thighs && !t.HidesThighs)
                t.Fit.Plate(t.Fit.Limb(ClothingBuilder.On(side, Humanoid.RightUpLeg), side), (30, 52), (0.28f, 0.74f), 0.01f, pad, null, null, pad.Tone(0.7f));
        }
    }

    private static void Stripes(ClothingBuilder t, Surface surface, float wide = 0.008f)
    {
        // Under a coat that reaches the knees the stripe starts just below them, otherwise near
        // the hip. It ends above the boots: a BootTop of 0.45 gives 1.52, and low shoes count as
        // 0.05, giving 1.92.
        var (start, end) = (t.ReachesKnees ? 1.05f : 0.1f, 1.97f - MathF.Max(t.BootTop, 0.05f));
        // Between a coat and high boots, it would be a mere dot.
        if (end - start < 0.3f)
            return;
        var count = t.IsRough ? 9 : 36;
        // These three are refilled for the second leg, while the rows further down are new for
        // each.
        var (from, directions, distances) = (new Vector3[count], new Vector3[count], new float[count]);
        foreach (var side in ClothingBuilder.Sides)
        {
            var thigh = t.Fit.Limb(ClothingBuilder.On(side, Humanoid.RightUpLeg), side);
            var shin = t.Fit.Limb(ClothingBuilder.On(side, Humanoid.RightLeg), side);
            for (var i = 0; i < count; i++)
            {
                // Dividing by count - 1 as a float puts the first point exactly at the start and
                // the last exactly at the end.
                from[i] = t.Leg(side, float.Lerp(start, end, i / (count - 1f)));
                // The mean of thigh and shin gives one direction for the whole leg, so the stripe
                // does not twist at the knee.
                directions[i] = Vector3.Normalize(thigh.Outward(90) + shin.Outward(90));
            }
            // Measures from inside the leg out to the surface, so the trousers must already be
            // there. The passes that follow only raise values: 0.08, 0.06, 0.08 becomes 0.08
            // throughout, so the stripe bridges a crease and never sinks below what was measured.
            // Both end points keep their distance.
            t.Sculpture.MeasureOutward(from, directions, thigh.MaxRadius, distances);
            // It spans the folds.
            for (var round = 0; round < 3; round++)
            for (var i = 1; i < count - 1; i++)
                distances[i] = MathF.Max(distances[i], (distances[i - 1] + distances[i + 1]) / 2);
            var rows = new Vector3[count][];
            for (var i = 0; i < count; i++)
            {
                // The stripe faces sideways, so its width runs from back to front. The value
                // across is half of that width: the default 0.008 gives a stripe 0.0128 wide
                // before scaling.
                var (at, outward, across) = (from[i] + directions[i] * distances[i], directions[i] * t.Scale, Vector3.UnitZ * (wide * 0.8f * t.Scale));
                // Each row is a shallow arch, highest in the middle. Its outer points lie 0.005
                // below the surface, so that no gap shows along the edges.
                rows[i] =
                [
                    at - across - outward * 0.005f,
                    at - across + outward * 0.0012f,
                    at + outward * 0.0024f,
                    at + across + outward * 0.0012f,
                    at + across - outward * 0.005f,
                ];
            }
            t.Fit.Fold(ClothingBuilder.On(side, Humanoid.RightUpLeg), surface, rows, from[count / 2]);
        }
    }

    private static void ReflectiveBands(ClothingBuilder t, Surface reflecting, Surface stripe)
    {
        foreach (var side in ClothingBuilder.Sides)
        {
            var shin = t.Fit.Limb(ClothingBuilder.On(side, Humanoid.RightLeg), side, 0.14f);
            // The reflecting band is wider and lies lower than the stripe, which is centred on it.
            // This leaves 0.017 showing above and below, and the different heights keep the two
            // surfaces from coinciding.
            t.Fit.Band(shin, 0.42f, 0.05f, 0.004f, reflecting, default, 22);
            t.Fit.Band(shin, 0.42f, 0.016f, 0.0075f, stripe, default, 22);
        }
    }
}
