/*
 * Turns a template id into the recipe of a body: clothes, hair, face, skin, size and shape. Of
 * tries its sources in a fixed order: the normal twin of a corrupted id, a boss design, the table,
 * the computed storm guards and last a fallback row. Companion starts from what Of returns and
 * varies it. The rows go through small factories that end in Person or Zombie, and a with
 * expression then replaces single values. Variation comes from seeds and remainders, so the same
 * id and number give the same body again. The table is filled once, when the type is initialised,
 * and only read afterwards.
 */
namespace GreyBastion.Art;

/// <summary>The body recipe of every human and zombie character, by template id.</summary>
internal static class CharacterLooks
{
    /// <summary>
    /// Both ends belong to the range, which gives the nineteen indexes 0 to 18 that StormGuard
    /// works from. A table row with one of these ids would win, because Of looks in the table
    /// first.
    /// </summary>
    private const int StormFirst = 20117,
        StormLast = 20135;

    /// <summary>
    /// These must stay above the table. Static fields are initialised in the order they are
    /// written, so a row built before its colour would store an unset value.
    /// </summary>
    private static readonly Colour fire = Colour.Hex(0xFF6A14),
        ice = Colour.Hex(0x5CB8F0),
        storm = Colour.Hex(0x8A4CFF),
        gold = Colour.Hex(0xFFC040),
        red = Colour.Hex(0xFF2A1A),
        green = Colour.Hex(0x70E060);

    /// <summary>
    /// Each row runs its factory first and its with block last, so a value in the block wins over
    /// one the factory drew or was passed. A 0 for chest, helmet or hair means that nothing is
    /// chosen there. Rows that share a seed share the draws made in Person: 20025 to 20029 all use
    /// 12 and so have the same face, skin and hair colour. An id written twice raises no error
    /// here, as the later row silently replaces the earlier one. A row that sets Decay replaces the
    /// whole value from Zombie, so it has to repeat the eye colour, seed, wounds and ribs.
    /// </summary>
    private static readonly Dictionary<int, BodyRecipe> all = new()
    {
        [10001] = Person(1, 14002, 19004),

        // Pit fighters and other human elites.
        [20015] = Brute(2, 301, 311, 0, 1.2f, 1.5f) with
        {
            Hair = 102,
            Head = 205,
        },
        [20016] = Brute(3, 301, 311, 0, 1.02f, 1.1f) with { Hair = 105, Head = 203 },
        [20017] = Brute(4, 14002, 19007, 12024, 1, 0.4f, 1.2f),
        [20018] = Brute(5, 14003, 19002, 12023, 0.94f, 0.1f, 0.3f),
        [20019] = Brute(6, 301, 311, 0, 1.32f, 1.9f) with { Hair = 103, Head = 206, Accessories = Accessories.Skulls, GlowColour = gold },
        [20020] = Brute(7, 14003, 19004, 12010, 1.22f, 1.3f, 0.8f) with { Accessories = Accessories.Backpack },
        [20021] = Brute(8, 14033, 19033, 12033, 1.06f, 0.5f) with { Accessories = Accessories.Knives },
        [20022] = Brute(9, 14007, 19013, 0, 0.98f, 0.3f) with { Hair = 103, Accessories = Accessories.Knives },
        [20023] = Brute(10, 306, 19012, 325, 1.42f, 1.4f, 1.5f) with { Head = 206 },
        [20024] = Brute(11, 301, 19010, 0, 1.28f, 1.2f, 1.2f) with { Hair = 0, Accessories = Accessories.Drum },
        [20025] = Brute(12, 14004, 19007, 0, 1.2f, 1.1f) with { Hair = 101 },
        [20026] = Brute(12, 14025, 19010, 12035, 1.2f, 1.1f),
        [20027] = Brute(12, 14005, 19006, 12024, 1.2f, 1.1f),
        [20028] = Brute(12, 14012, 19012, 12007, 1.2f, 1.1f),
        [20029] = Brute(12, 14026, 19015, 0, 1.3f, 1.4f) with { Hair = 103, Accessories = Accessories.Skulls, GlowColour = red },
        [20030] = Brute(13, 14033, 19010, 12005, 1.08f, 0.6f),
        [20031] = Brute(14, 14011, 19020, 12021, 1.16f, 0.9f, 1),
        [20032] = Brute(15, 301, 19008, 12022, 1.16f, 1.1f) with { Accessories = Accessories.Flames, GlowColour = fire },
        [20033] = Brute(16, 14013, 19014, 12011, 1.22f, 1.1f) with { Accessories = Accessories.Rockets | Accessories.Boiler, GlowColour = fire },
        [20034] = Brute(17, 14014, 19009, 12016, 1.3f, 1.3f),
        [20035] = Brute(18, 303, 19012, 324, 1.26f, 1.2f),
        [20036] = Brute(19, 303, 19008, 12013, 1.26f, 1.2f),
        [20037] = Brute(20, 303, 19012, 322, 1.28f, 1.3f, 0.8f),
        [20038] = Brute(21, 303, 19029, 324, 1.46f, 1.7f, 0.6f) with { Accessories = Accessories.Horns | Accessories.Banners, GlowColour = red },

        // People of the upper tower.
        [20101] = Brute(22, 14017, 19017, 0, 1.08f, 0.5f) with
        {
            Hair = 103,
            Head = 203,
        },
        [20102] = Brute(23, 14026, 19026, 0, 1.04f, 0.6f) with { Female = true, Hair = 102 },
        [20103] = Brute(24, 14008, 19015, 12007, 1.16f, 0.9f),
        [20104] = Brute(25, 14017, 19033, 0, 1.12f, 0.7f) with { Hair = 103, HairColour = LookColours.Hair[24], Head = 206 },
        [20105] = Brute(26, 14021, 19003, 12013, 1.14f, 0.8f),
        [20106] = Brute(27, 14033, 19033, 12033, 1.08f, 0.5f) with { Accessories = Accessories.Barrels, GlowColour = green },
        [20107] = Brute(28, 14014, 19009, 12016, 1.34f, 1.5f, 0.9f),
        [20108] = Brute(29, 14022, 19008, 0, 1.26f, 1.1f, 1.9f) with { Hair = 0, Head = 202 },
        [20109] = Brute(30, 14022, 19004, 0, 1.12f, 0.7f, 1.1f) with { Female = true, Hair = 106, Accessories = Accessories.Knives },
        [20110] = Brute(31, 14015, 19016, 12031, 1.62f, 2f, 1.2f) with { Accessories = Accessories.Banners, GlowColour = gold },
        [20111] = Brute(32, 305, 19022, 12018, 1.06f, 0.2f) with { Accessories = Accessories.Boiler, GlowColour = green },
        [20112] = Brute(33, 301, 19010, 323, 1.36f, 1.7f, 0.8f),
        [20113] = Brute(34, 14033, 19010, 12003, 1.14f, 0.8f) with { Cloak = 15002, Accessories = Accessories.Skulls, GlowColour = green },
        [20114] = Brute(35, 14028, 19012, 0, 1.58f, 1.5f, 1.4f) with { Hair = 104, HairColour = LookColours.Hair[24], Head = 206 },
        [20115] = Brute(36, 14017, 19017, 0, 1.14f, 0.3f, 1.3f) with
        {
            Female = true,
            Hair = 103,
            HairColour = LookColours.Hair[75],
            Accessories = Accessories.Halo,
            GlowColour = Colour.Hex(0xFF5CB0),
        },
        [20116] = Brute(37, 14019, 19028, 12012, 1.18f, 1, 0.7f),

        // Zombies.
        [30001] = Zombie(1, 0x8F9A7E, 14002, 19004, 102, fire),
        [30002] = Zombie(2, 0x9AA08C, 14023, 19022, 103, fire) with { Female = true },
        [30003] = Zombie(3, 0x78846A, 14007, 19004, 0, gold, 4) with { Size = 1.16f, Shape = ShapeValues.Build(1.7f, 0.7f) },
        [30004] = Zombie(6, 0x848A70, 14019, 19028, 102, red, 4) with { Size = 1.18f, Shape = ShapeValues.Build(1.7f, 0.8f), Helmet = 12002 },
        [30005] = Zombie(5, 0x949680, 14021, 19023, 105, red, 3),
        [30006] = Zombie(8, 0x868A7C, 301, 19002, 103, red, 4, true) with { Chest = 0 },
        [30007] = Zombie(9, 0x989C90, 14001, 19001, 105, red, 5) with { Female = true, Hair = 104 },
        [30008] = Zombie(10, 0x7C8478, 306, 19012, 0, gold, 3) with { Helmet = 325, Size = 1.06f },
        [30009] = Zombie(11, 0x807E70, 0, 19001, 105, red, 6, true),
        [30010] = Zombie(12, 0x808A74, 14008, 19006, 102, green, 3) with { Helmet = 12007 },
        [30011] = Zombie(13, 0x7A7468, 14020, 19021, 102, fire, 3) with { Helmet = 12006, Size = 1.08f },
        [30012] = Zombie(14, 0x868C80, 14014, 19009, 102, ice, 2) with { Size = 1.1f, Shape = ShapeValues.Build(1, 0.2f) },
        // Wiry and quick. Both are bent old workers, so that nobody takes them for children.
        [30013] = Zombie(15, 0x989A8A, 14013, 19004, 0, red, 4, true) with
        {
            Decay = new(red, 15, 4, true, 1) { Hump = 0.7f },
            Size = 0.94f,
            Shape = ShapeValues.Build(-0.7f, -0.9f),
        },
        [30014] = Zombie(16, 0x9CA49C, 14022, 19028, 104, ice, 3) with
        {
            Decay = new(ice, 16, 3, false, 1) { Hump = 0.8f },
            HairColour = Colour.Hex(0x9A9C98),
            Size = 0.96f,
            Shape = ShapeValues.Build(-0.7f, -0.8f),
        },
        [31001] = Zombie(17, 0x868C66, 0, 19002, 0, green, 3) with
        {
            Decay = new(green, 17, 3) { Boils = 18 },
            Size = 1.12f,
            Shape = ShapeValues
                .Build(-0.2f, 1.6f)
                .WithUnclamped(
                    (BodyShape.Belly, 1.9f),
                    (BodyShape.Waist, 1.9f),
                    (BodyShape.NeckThickness, 1),
                    (BodyShape.BreastSize, 1.6f),
                    (BodyShape.LowCheekPronounced, 2),
                    (BodyShape.JawsSize, 1.4f)
                ),
        },
        [31002] = Zombie(18, 0x7A7468, 0, 19001, 0, red, 6, true) with
        {
            Decay = new(red, 18, 7, true, 1) { Hump = 1.35f, Boils = 5 },
            Size = 1.5f,
            Shape = ShapeValues
                .Build(3, 0.9f)
                .WithUnclamped(
                    (BodyShape.ArmWidth, 2.6f),
                    (BodyShape.ForearmWidth, 3),
                    (BodyShape.HandsSize, 2),
                    (BodyShape.NeckThickness, 1.3f),
                    (BodyShape.ArmLength, 1.4f),
                    (BodyShape.ForearmLength, 1.4f),
                    (BodyShape.LegsSize, -0.1f)
                ),
        },

        // Story characters as enemies.
        [40001] = Darkwalker with
        {
            Size = 1.08f,
            Accessories = Accessories.Halo,
            GlowColour = storm,
        },
        [40002] = Brennick with { Size = 1.06f, Helmet = 12003, Accessories = Accessories.Barrels, GlowColour = fire },
        [40003] = RedQueen with { Size = 1.1f, Accessories = Accessories.Shards, GlowColour = red },
        [40005] = Ysolde with { Size = 1.08f, Accessories = Accessories.Rockets, GlowColour = fire },
        [900001] = Brute(45, 14015, 19016, 12030, 1.1f, 0.9f) with { Cloak = 15005 },

        // The Foreman's dead labourers.
        [2401402] = Zombie(19, 0x7C8270, 14019, 19028, 0, gold) with
        {
            Helmet = 12002,
            Size = 1.04f,
            Accessories = Accessories.Backpack,
        },
        // Bosses beyond the tower; those in it are in BossDesigns.
        [2401601] = Champion(61, 14027, 19024, 12039, 1.26f, Colour.Hex(0xC8D4E0)) with
        {
            Accessories = Accessories.Barrels,
        },
        [2401901] = Champion(62, 14030, 19032, 12020, 1.36f, fire) with { Accessories = Accessories.Flames | Accessories.Shards | Accessories.Boiler },
        [2402001] = Champion(63, 14015, 19016, 12031, 1.55f, gold) with
        {
            Shape = ShapeValues.Build(1.6f, 0.4f),
            Accessories = Accessories.Horns | Accessories.Skulls,
            Cloak = 15005,
        },
        [2480001] = Zombie(64, 0x8A8A74, 14023, 19022, 103, green) with
        {
            Female = true,
            Decay = new(green, 64, 4) { Boils = 26, Hump = 0.7f },
            Size = 1.26f,
            Shape = ShapeValues.Build(0, 1.5f).WithUnclamped((BodyShape.Belly, 1.7f), (BodyShape.BreastSize, 1.3f)),
        },
        [2480004] = Champion(65, 14011, 19020, 12021, 1.2f, ice) with { Cloak = 15015, Accessories = Accessories.Backpack },
        [2480005] = Champion(66, 14016, 19020, 328, 1.34f, gold) with { Shape = ShapeValues.Build(1.2f, 1.1f), Accessories = Accessories.Boiler },

        // Basement NPCs.
        [500001] = Ysolde,
        [500002] = Woman(80, 307, 19004, 101, 0x50342A) with
        {
            Head = FacePreset.Healer,
            Skin = Colour.Hex(0xB08270),
            Neck = 0.72f,
            Shape = ShapeValues.Build(-1.4f, -0.4f).WithUnclamped((BodyShape.HeadSize, 0.9f), (BodyShape.NeckThickness, 0.4f)),
        },
        [500003] = Brennick,
        [500004] = Man(81, 14021, 19006, 101, 0x3CA0C8) with { Helmet = 12004 },
        [500005] = Darkwalker,
        [500006] = Man(82, 302, 19007, 102, 0x6A4A30) with { Head = 206, Helmet = 321, Shape = ShapeValues.Build(0.2f, 1.1f) },
        [500007] = Woman(83, 14010, 19013, 101, 0x5A3A24),
        [500008] = Man(84, 14012, 19004, 104, 0x4A3A30),
        [500009] = Man(85, 5, 6, 101, 0x3A2A20),
        [500010] = Man(86, 14011, 19020, 104, 0xC8C4BC) with { Helmet = 12003, Head = 206 },
        [500011] = RedQueen,
        [500016] = Man(87, 14007, 19006, 103, 0x8A8478) with { Head = 204, Shape = ShapeValues.Build(0.3f, 0.6f) },
        [500018] = Woman(88, 14017, 19017, 102, 0x1A1618) with { Cloak = 15006 },

        // The teacher of the three lessons, and a fireman.
        [500019] = Woman(89, 14010, 19013, 102, 0x1E1A1A) with
        {
            Shape = ShapeValues.Build(1, 0),
        },
        [500020] = Man(80, 14020, 19021, 0, 0x3A2A20) with { Helmet = 12006, Size = 1.08f, Shape = ShapeValues.Build(1, 0.2f) },

        // Who works at the radio of floor 5, and who has locked herself in at the Refinery.
        [500021] = Man(98, 14003, 19006, 101, 0x4A3424),
        [500022] = Woman(101, 305, 19006, 104, 0x9A968E),

        // Followers.
        [45001] = Woman(90, 14033, 19033, 102, 0x8E4A26) with
        {
            Skin = Colour.Hex(0xC4967C),
        },
        [45002] = Man(91, 14026, 19006, 102, 0x2A1E18) with { Shape = ShapeValues.Build(1.1f, 0.6f), Head = 202 },
        [45003] = Woman(92, 14028, 19012, 105, 0xE0D0A0) with { Shape = ShapeValues.Build(0.8f, 0) },
        [45004] = Man(93, 14009, 19025, 103, 0x9AB4C8) with { Head = 203 },
        [45005] = Woman(94, 14020, 19021, 101, 0x8A1E1E),
        [45006] = Man(95, 14014, 19009, 0, 0x6A5A50) with { Size = 1.16f, Shape = ShapeValues.Build(1.7f, 0.8f), Head = 206 },

        // Player skins.
        [168001] = Woman(96, 304, 19027, 0, 0x2A2A3A) with
        {
            Helmet = 12038,
            Cloak = 15009,
            Accessories = Accessories.Halo,
            GlowColour = storm,
        },
        [168002] = Man(97, 303, 19029, 0, 0x2A1A14) with
        {
            Helmet = 324,
            Shape = ShapeValues.Build(1.2f, 0.2f),
            Accessories = Accessories.Horns | Accessories.Skulls,
            GlowColour = red,
        },
        [168004] = RedQueen with { Accessories = Accessories.Halo, GlowColour = red },
    };

    /// <summary>
    /// Shared by the enemy 40001 and the basement character 500005, so a change here reaches both.
    /// Hair, hair colour, skin and head are all set below, which leaves nothing of what Person
    /// draws from seed 40. As a property it is built anew on each use, and so does not depend on
    /// its place below the table, as a static field would.
    /// </summary>
    private static BodyRecipe Darkwalker =>
        Person(40, 304, 19027) with
        {
            Shape = ShapeValues.Build(0.3f, 0).WithUnclamped((BodyShape.HeadSize, 1.1f)),
            Hair = 103,
            HairColour = Colour.Hex(0x66686E),
            Skin = Colour.Hex(0xAC866C),
            Brows = Colour.Hex(0x4C4948),
            Beard = Colour.Hex(0x757371),
            Head = FacePreset.Jeweller,
            Cloak = 15009,
        };

    /// <summary>
    /// Shared by 40002 and 500003. The enemy row replaces the size of 1 with 1.06 and adds a
    /// helmet, but keeps the build of 0.9 muscle and 0.5 weight, because Size and Shape are
    /// separate values.
    /// </summary>
    private static BodyRecipe Brennick =>
        Brute(41, 14022, 19008, 0, 1, 0.9f, 0.5f) with
        {
            Hair = 102,
            Head = FacePreset.Smith,
            HairColour = Colour.Hex(0x4A3222),
            Skin = Colour.Hex(0xA8806A),
        };

    /// <summary>
    /// Shared by 40003, 500011 and the player skin 168004. Only the skin still comes from seed 42,
    /// since head, hair and hair colour are given; another seed would change her skin alone. The
    /// Hair in this block is applied after the one passed to Woman, so it is the one that counts.
    /// </summary>
    private static BodyRecipe RedQueen =>
        Woman(42, 14032, 19030, 103, 0x5E231D) with
        {
            Helmet = 12034,
            Cloak = 15007,
            Head = 201,
            Mouth = Colour.Hex(0x6C2A2C),
            Hair = 103,
        };

    /// <summary>
    /// Shared by 40005 and 500001. The shape starts from a general build and then sets four sliders
    /// by themselves. Those calls have to stay in this order, since the second works on the result
    /// of the first.
    /// </summary>
    private static BodyRecipe Ysolde =>
        Woman(44, 14004, 19006, 101, 0x35241A) with
        {
            Head = 203,
            Skin = Colour.Hex(0xAE876F),
            Eyes = Colour.Hex(0x5A4028),
            Lids = -1.5f,
            Shape = ShapeValues
                .Build(-1, -0.3f)
                .WithUnclamped((BodyShape.HeadSize, 0.95f), (BodyShape.HeadWidth, 0.38f), (BodyShape.EyeSize, 0.85f), (BodyShape.NeckThickness, 0.4f)),
        };

    /// <summary>The recipe of a template; an unknown id falls back to the first of its id range.</summary>
    public static BodyRecipe Of(int template)
    {
        // The var pattern always matches and only gives the result a name; the comparison decides.
        // An id that differs from its normal id is a corrupted variant and returns from here, so
        // it never reaches the boss, table or fallback steps under its own number.
        if (BossDesigns.NormalId(template) is var normal && normal != template)
        {
            // Looking up the twin through Of, not the table, means that a corrupted boss or storm
            // guard finds its body too. The recursion ends as soon as NormalId gives back the id
            // it was passed.
            var twin = Of(normal);
            // Only dye, glow, eyes and skin change. Clothes, shape, size and any Boss set on the
            // twin are carried over, so an edit to the normal recipe shows in the corrupted one as
            // well.
            return twin with
            {
                Dye = Dye.Corrupted,
                GlowColour = Dye.CorruptedGlow,
                Eyes = Dye.CorruptedGlow,
                Skin = twin.Skin.Mix(Colour.Hex(0x6A5A58), 0.5f),
            };
        }
        // This needs both a design and a body in it. A design whose Body is null falls through to
        // the table, and its recipe then comes back without Boss set. Where a design does have a
        // body, it wins over a table row with the same id.
        if (BossDesigns.Of(template) is { Body: { } body } boss)
            return body with { Boss = boss };
        // The stored recipe itself is returned here, not a changed copy as in the steps above.
        if (all.TryGetValue(template, out var known))
            return known;
        // For example, 20118 becomes index 1: seed 71, female, no helmet, size 1.17, muscle 0.65
        // and weight -0.1. Size repeats after five guards and muscle after seven, so no two of the
        // nineteen share both.
        if (template is >= StormFirst and <= StormLast)
            return StormGuard(template - StormFirst);
        // The first arm that matches wins, so the limits must run from high to low. Each limit is
        // exclusive: 40001 and above pass the fourth arm, while 40000 drops to 30001. An unknown
        // 30500 also gives 30001, and 900002 gives 500008. Zero and negative ids end at 10001.
        // Each id named here must keep its row in the table, or the lookup throws
        // KeyNotFoundException.
        return all[
            template switch
            {
                > 2400000 => 2402001,
                > 500000 => 500008,
                > 45000 => 45001,
                > 40000 => 40001,
                > 30000 => 30001,
                > 20000 => 20015,
                _ => 10001,
            }
        ];
    }

    /// <summary>Another zombie who does the same. What makes the template known, such as a helmet or armour, most of them wear too.</summary>
    public static BodyRecipe Companion(int template, int number)
    {
        // The seed joins template and number, so companion 2 of a template looks the same each
        // time. An unknown template borrows the fallback body but still seeds with its own id.
        var (own, random) = (Of(template), new Random(template * 31 + number));
        // These three draws come first for each companion, and a new draw among them would change
        // all later picks. Size only grows, by less than 7 percent: 1.16 stays below 1.2412. What
        // is not named, such as Shape, Female and Accessories, is carried over from the original.
        // A null Decay does not match the pattern in the test below, so such a body takes the
        // first branch, which keeps its helmet and decay as they are.
        var other = own with
        {
            Head = 201 + random.Next(6),
            Skin = own.Skin.Mix(Colour.Hex(Pick(0x5E5A4C, 0xA8A692, 0x72806A, 0x8A7A70)), 0.5f),
            Size = own.Size * (1 + 0.07f * random.NextSingle()),
        };
        // Those with a hump are old, or too large for other clothes.
        if (own.Decay is not { Hump: 0, Boils: 0 } decay)
            return other with
            {
                Chest = own.Chest == 0 ? 0 : Pick(own.Chest, 14007, 14013, 14019, 14022),
                Legs = Pick(19004, 19006, 19007, 19008, 19028),
                Hair = Pick(0, 0, 103, 104, 105),
                HairColour = Colour.Hex(Pick(0x9A9C98, 0x6E6C68, 0xB4B0A4)),
            };
        // Numbers 1 and 2 may match the original, 3 may not, and so on in threes. The original
        // must also have something to recognise it by: a helmet, or a chest id from 14012 up. So
        // 30010 qualifies by helmet 12007 and 30005 by chest 14021, while 30001, with chest 14002
        // and no helmet, never has a companion dressed alike.
        var isAlike = number % 3 > 0 && (own.Helmet != 0 || own.Chest >= 14012);
        // Hair is copied only together with a helmet, so that the two stay paired as in the table;
        // a match by chest alone still gets picked hair. Moving the decay seed by 20 for each
        // number gives companions different seeds: from seed 6, companion 2 gets 46. Wounds land
        // between 2 and 5, and the rest of the decay is kept.
        return other with
        {
            Chest = isAlike ? own.Chest : Pick(0, 301, 306, 14001, 14002, 14005, 14007, 14008, 14021, 14023),
            Legs = Pick(19001, 19002, 19003, 19004, 19006, 19007, 19022, 19023),
            Helmet = isAlike ? own.Helmet : 0,
            Hair = isAlike && own.Helmet != 0 ? own.Hair : Pick(0, 101, 102, 103, 104, 105, 106),
            HairColour = LookColours.Hair[13 + random.Next(12)],
            Decay = decay with { Seed = decay.Seed + 20 * number, Wounds = 2 + random.Next(4) },
        };

        // Each call takes one number from the shared random, so adding, removing or reordering
        // calls changes the picks after it. A value listed twice is twice as likely, as with the
        // two zeros for hair above. At least one choice is required, since an empty list would
        // fail on the index.
        int Pick(params ReadOnlySpan<int> choices) => choices[random.Next(choices.Length)];
    }

    // Nineteen storm guards: one uniform, different builds and accessories.
    private static BodyRecipe StormGuard(int index) =>
        Brute(70 + index, 304, 19027, index % 4 == 1 ? 0 : 326, 1.12f + index % 5 * 0.05f, 0.5f + index % 7 * 0.15f, index % 6 * 0.2f - 0.3f) with
        {
            Female = index % 4 == 1,
            Accessories = (index % 7) switch
            {
                2 => Accessories.Banners,
                3 => Accessories.Backpack,
                4 => Accessories.Barrels,
                5 => Accessories.Knives,
                6 => Accessories.Halo,
                _ => Accessories.None,
            },
            GlowColour = storm,
            Cloak = index % 5 == 0 ? 15009 : 0,
        };

    /// <summary>
    /// The base of all human recipes. The clothes are given and the rest is drawn from the seed;
    /// the other factories then overwrite what they need to fix.
    /// </summary>
    private static BodyRecipe Person(int seed, int chest, int legs, int helmet = 0)
    {
        // A generator of its own for each call keeps recipes independent: adding a row or reading
        // them in another order changes no one else's look.
        var random = new Random(seed * 77);
        // The draws happen in the order of these lines, so moving one changes everybody. Next
        // excludes its upper bound, so hair is 101 to 106 and head 201 to 206. Skin takes two
        // draws, a group of eight and a place in it: 3 and then 5 give index 29, and the highest
        // is 95. Hair colour uses indexes 26 to 51, apart from the 13 to 24 that Zombie uses.
        return new()
        {
            Chest = chest,
            Legs = legs,
            Helmet = helmet,
            Hair = 101 + random.Next(6),
            Head = 201 + random.Next(6),
            Skin = LookColours.Skin[random.Next(12) * 8 + random.Next(8)],
            HairColour = LookColours.Hair[26 + random.Next(26)],
        };
    }

    /// <summary>
    /// Size scales separately from the build, and the last two numbers of a row are muscle and then
    /// weight. With weight left out it is 0.
    /// </summary>
    private static BodyRecipe Brute(int seed, int chest, int legs, int helmet, float size, float muscle, float weight = 0) =>
        Person(seed, chest, legs, helmet) with
        {
            Size = size,
            Shape = ShapeValues.Build(muscle, weight),
        };

    /// <summary>
    /// One colour serves both glow and eyes. All champions start with the same build, so a row that
    /// wants another has to replace Shape, as 2402001 does.
    /// </summary>
    private static BodyRecipe Champion(int seed, int chest, int legs, int helmet, float size, Colour glow) =>
        Person(seed, chest, legs, helmet) with
        {
            Size = size,
            Shape = ShapeValues.Build(1, 0.1f),
            GlowColour = glow,
            Eyes = glow,
        };

    /// <summary>
    /// Female is set after everything is drawn, so a seed gives the same head and skin here as in
    /// Man.
    /// </summary>
    private static BodyRecipe Woman(int seed, int chest, int legs, int hair, int colour) => Man(seed, chest, legs, hair, colour) with { Female = true };

    /// <summary>
    /// Person still draws hair and its colour before they are replaced, so head and skin stay those
    /// of the seed whatever hair is passed. No helmet is passed on; rows add one in their with
    /// block.
    /// </summary>
    private static BodyRecipe Man(int seed, int chest, int legs, int hair, int colour) =>
        Person(seed, chest, legs) with
        {
            Hair = hair,
            HairColour = Colour.Hex(colour),
        };

    /// <summary>
    /// No random generator is used: hair colour, head and the last decay value follow from
    /// remainders of the seed. Seed 18 gives hair index 19, head 201 and 0.65, and that last value
    /// runs from 0.35 to 0.8 in four steps. Neighbouring seeds therefore differ in all three. The
    /// seed also goes into Decay, where Companion later moves it without touching head or hair.
    /// </summary>
    private static BodyRecipe Zombie(int seed, int skin, int chest, int legs, int hair, Colour eyes, int wounds = 3, bool ribs = false) =>
        new()
        {
            Skin = Colour.Hex(skin),
            Chest = chest,
            Legs = legs,
            Hair = hair,
            HairColour = LookColours.Hair[13 + seed % 12],
            Head = 201 + seed % 6,
            Decay = new(eyes, seed, wounds, ribs, 0.35f + seed % 4 * 0.15f),
        };
}
