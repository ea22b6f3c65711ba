/*
 * Models bladed weapons by adding handles, guards, blades and ornaments to a WeaponBuilder. The
 * weapon's Id picks a shape, either by an explicit entry or by a remainder, while Rarity and Size
 * set its measures. Dagger, Sword, GreatSword and Samurai only fill the builder they are given and
 * set its HitSegment; Katars fills two and returns the finished pair. A blade is a row of sections
 * (height along Y, front edge in Z, back edge in Z, thickness), listed from hilt to tip with the
 * front value above the back one. Curved and Waves compute such rows, and Barbs adds spikes to the
 * rarest swords.
 */
namespace GreyBastion.Art;

/// <summary>Builds daggers, swords and katars.</summary>
internal static class Blades
{
    /// <summary>
    /// Two Ids are tools with fixed measures that return early, so they set their own HitSegment
    /// and get neither guard nor inlay. The others share a handle and pommel and differ in the
    /// blade chosen by style.
    /// </summary>
    public static void Dagger(WeaponBuilder s)
    {
        var size = s.Size;
        switch (s.Id)
        {
            case 11056: // Box cutter.
                s.Box(new(Colour.Hex(0xD8A020), 0.5f), new(0, 0.02f, 0), new(0.018f, 0.17f, 0.03f), 0.005f);
                s.Box(s.Dark, new(0, 0.06f, -0.012f), new(0.022f, 0.03f, 0.012f), 0.003f);
                // The front edge drops from 0.01 to -0.009 over the last 0.025 while the back
                // stays put, which gives the slanted end of a snap-off blade.
                s.Blade([(0.1f, 0.01f, -0.011f, 0.0016f), (0.17f, 0.01f, -0.011f, 0.0016f), (0.195f, -0.009f, -0.011f, 0.001f)], false, 0.2f);
                s.HitSegment = (new(0, 0.1f, 0), new(0, 0.2f, 0));
                return;
            case 11063: // Ice pick.
                s.Handle(-0.06f, 0.06f, 0.017f, s.Wood, 1);
                // Lathe takes pairs of distance along the axis and radius. Starting and ending at
                // radius 0 closes the ends, and the point lies at 0.06 + 0.25 = 0.31.
                s.Lathe(s.Edge, new(0, 0.06f, 0), Vector3.UnitY, [(0, 0), (0, 0.009f), (0.02f, 0.005f), (0.2f, 0.0035f), (0.25f, 0)], 8);
                s.HitSegment = (new(0, 0.08f, 0), new(0, 0.3f, 0));
                return;
        }
        // Ids without an entry cycle through the five styles: 11053 gives 2 and 11054 gives 3. An
        // Id below 11051 can give a negative remainder, which lands in the default branch below
        // with style 4.
        var style = s.Id switch
        {
            11051 => 0,
            11052 => 1,
            11055 => 4,
            11057 => 0,
            11065 or 11070 => 2,
            11060 => 4,
            11068 or 11069 => 3,
            _ => (s.Id - 11051) % 5,
        };
        // At rarity 3 and size 1 the length is 0.242 plus the picked share.
        var length = (0.2f + s.Rarity * 0.014f + s.Pick(0, 0.03f)) * size;
        var width = s.Pick(0.016f, 0.021f) * size;
        s.Handle(-0.058f, 0.063f, 0.0145f);
        if (s.Id != 11051)
            s.Guard(0.056f, 0.036f * size, s.Id);
        s.Pommel(-0.058f, 0.016f);
        // The blade starts 0.001 below the handle's upper end at 0.063, so no gap shows, even on
        // 11051, which has no guard.
        const float y = 0.062f;
        switch (style)
        {
            case 0: // One edge, a straight back.
                s.Blade(
                    [
                        (y, width * 0.8f, -width * 0.8f, 0.003f),
                        (y + length * 0.25f, width, -width * 0.8f, 0.003f),
                        (y + length * 0.75f, width * 0.75f, -width * 0.8f, 0.0026f),
                        (y + length, -width * 0.7f, -width * 0.8f, 0.001f),
                    ],
                    false
                );
                break;
            case 1: // Leaf.
                s.Blade(
                    [(y, width * 0.6f, -width * 0.6f, 0.004f), (y + length * 0.45f, width, -width, 0.0038f), (y + length, 0.0006f, -0.0006f, 0.0008f)],
                    true,
                    0.42f
                );
                break;
            // Both edges move forward towards the tip, from 0.9 behind the axis to 2.2 before it
            // in units of width, so the whole blade hooks instead of only narrowing.
            case 2: // A fang.
                s.Blade(
                    [
                        (y, width, -width * 0.9f, 0.004f),
                        (y + length * 0.35f, width * 1.15f, -width * 0.6f, 0.0038f),
                        (y + length * 0.7f, width * 1.5f, width * 0.1f, 0.003f),
                        (y + length, width * 2.3f, width * 2.2f, 0.0008f),
                    ],
                    false
                );
                break;
            case 3: // A needle with a thorn.
                // Two blades from the same root: the needle runs 15 percent past the nominal
                // length, and the thorn leaves its front side and ends at 0.3 of the length.
                s.Blade([(y, width * 0.7f, -width * 0.7f, 0.006f), (y + length * 1.15f, 0.0006f, -0.0006f, 0.0008f)], true, 0.5f);
                s.Blade([(y, width * 0.9f, width * 0.2f, 0.003f), (y + length * 0.3f, width * 2f, width * 1.9f, 0.0008f)], true);
                break;
            default: // Waves or teeth.
                Waves(s, y, length, width, 0.0036f, s.Rarity >= 4 ? 7 : 5, 0.22f);
                break;
        }
        if (s.Glows)
            s.Inlay(y + length * 0.08f, y + length * 0.55f, 0, 0.005f, 0.0028f);
        s.HitSegment = (new(0, y, 0), new(0, y + length, 0));
    }

    /// <summary>
    /// Four Ids are improvised weapons that return early with their own HitSegment. The rest get a
    /// handle and pommel, a guard unless they are machetes, a blade by style, and then the glow and
    /// barbs that their rarity or element calls for.
    /// </summary>
    public static void Sword(WeaponBuilder s)
    {
        var size = s.Size;
        switch (s.Id)
        {
            case 11101: // Rebar, taped at one end.
                Rebar(s);
                return;
            case 11103: // Baton.
                s.Handle(-0.08f, 0.09f, 0.017f, s.Dark, 1);
                s.Lathe(
                    new(Colour.Hex(0x17181B), 0.35f),
                    new(0, 0.09f, 0),
                    Vector3.UnitY,
                    [(0, 0), (0, 0.02f), (0.01f, 0.02f), (0.015f, 0.0155f), (0.5f, 0.0155f), (0.52f, 0.02f), (0.55f, 0.02f), (0.56f, 0.012f), (0.56f, 0)],
                    12
                );
                s.HitSegment = (new(0, 0.15f, 0), new(0, 0.65f, 0));
                return;
            case 11107: // Poker.
                s.Handle(-0.08f, 0.07f, 0.014f, s.Trim, 1);
                s.Tube(s.Dark, new(0, 0.07f, 0), new(0, 0.62f, 0), 0.009f);
                // Spike takes a base and a vector, not an end point: 0.62 + 0.14 = 0.76, where
                // HitSegment ends. The second spike points mainly along Z and forms the poker's
                // hook.
                s.Spike(s.Edge, new(0, 0.62f, 0), new(0, 0.14f, 0), 0.012f);
                s.Spike(s.Edge, new(0, 0.6f, 0), new(0, 0.03f, 0.1f), 0.01f);
                s.HitSegment = (new(0, 0.2f, 0), new(0, 0.76f, 0));
                return;
            case 11113: // Cattle prod.
                s.Handle(-0.09f, 0.1f, 0.019f, new(Colour.Hex(0xC9A21E), 0.6f), 1);
                s.Tube(s.Dark, new(0, 0.1f, 0), new(0, 0.56f, 0), 0.013f);
                s.Lathe(s.Trim, new(0, 0.5f, 0), Vector3.UnitY, [(0, 0), (0, 0.022f), (0.06f, 0.026f), (0.07f, 0)], 10);
                // The two prongs lean towards each other, since they move in Z against their own
                // offset, and reach 0.57 + 0.09 = 0.66.
                foreach (var z in (ReadOnlySpan<float>)[0.014f, -0.014f])
                    s.Spike(s.Glow, new(0, 0.57f, z), new(0, 0.09f, z * 0.6f), 0.006f);
                s.HitSegment = (new(0, 0.2f, 0), new(0, 0.66f, 0));
                return;
        }
        // The remainder leads only to styles 2, 3 and 4: 11106 gives 2, 11110 gives 3 and 11114
        // gives 4. Machete, saber and tongues need an entry of their own.
        var style = s.Id switch
        {
            11102 => 0,
            11104 => 1,
            11105 or 11115 or 11119 => 4,
            11108 or 11111 or 11118 => 5,
            11120 => 0,
            _ => 2 + s.Id % 3,
        };
        var length = (0.66f + s.Rarity * 0.018f + s.Pick(-0.02f, 0.03f)) * size;
        var width = s.Pick(0.023f, 0.029f) * size;
        s.Handle(-0.075f, 0.062f);
        s.Pommel(-0.075f);
        const float y = 0.078f;
        // The handle ends at 0.062 and blades begin at 0.078; the guard at 0.07 covers the space
        // between. The machete has no guard, so its first section starts at 0.06, inside the
        // handle.
        if (style != 0)
            s.Guard(0.07f, 0.072f * size, s.Id + 1);
        switch (style)
        {
            case 0: // Machete: widest near its tip.
                s.Blade(
                    [
                        (0.06f, width * 0.7f, -width * 0.8f, 0.0026f),
                        (y + length * 0.4f, width * 1.1f, -width * 0.8f, 0.0026f),
                        (y + length * 0.8f, width * 1.7f, -width * 0.7f, 0.0024f),
                        (y + length * 0.93f, width * 1.3f, -width * 0.5f, 0.002f),
                        (y + length, width * 0.1f, -width * 0.2f, 0.001f),
                    ],
                    false,
                    0.25f
                );
                break;
            case 1: // Saber with a knuckle bow.
                // The negative bend carries the blade towards -Z, away from its edge, while the
                // knuckle bow lies on the +Z side.
                Curved(s, y, length * 1.05f, width * 0.85f, -0.075f, 0.0034f, 8);
                KnuckleBow(s, 0.066f, -0.085f, 0.058f);
                break;
            case 2: // Broad and straight.
                s.Blade(
                    [
                        (y, width * 1.05f, -width * 1.05f, 0.0045f),
                        (y + length * 0.85f, width * 0.85f, -width * 0.85f, 0.0038f),
                        (y + length, 0.0006f, -0.0006f, 0.001f),
                    ],
                    true,
                    0.34f
                );
                break;
            case 3: // Falchion.
                s.Blade(
                    [
                        (y, width * 0.85f, -width * 0.85f, 0.0036f),
                        (y + length * 0.55f, width * 1.15f, -width * 0.85f, 0.0034f),
                        (y + length * 0.82f, width * 1.6f, -width * 0.75f, 0.003f),
                        (y + length, -width * 0.5f, -width * 0.7f, 0.001f),
                    ],
                    false
                );
                break;
            case 4: // Two rails with a light between them.
                // z is the side: 1 builds the front rail, 0.35 to 1.3 widths before the axis, and
                // -1 its mirror image behind it. The front value has to stay the larger one, hence
                // the conditionals. The rails leave a gap of 0.7 widths for the light, which is
                // 0.62 wide, and they end at different heights, 1.06 and 0.9 of the length.
                foreach (var z in (ReadOnlySpan<float>)[1, -1])
                    s.Blade(
                        [
                            (y, z > 0 ? width * 1.3f : -width * 0.35f, z > 0 ? width * 0.35f : -width * 1.3f, 0.0048f),
                            (y + length * (z > 0 ? 0.97f : 0.82f), z > 0 ? width * 1.1f : -width * 0.35f, z > 0 ? width * 0.35f : -width * 1.1f, 0.004f),
                            (y + length * (z > 0 ? 1.06f : 0.9f), z * width * 0.4f + 0.0005f, z * width * 0.4f - 0.0005f, 0.001f),
                        ],
                        true,
                        0.4f
                    );
                s.Box(s.Glow, new(0, y + length * 0.42f, 0), new(0.0055f, length * 0.82f, width * 0.62f), 0.002f);
                break;
            default: // Tongues along the edge.
                Waves(s, y, length * 1.04f, width * 1.15f, 0.0045f, 9, 0.2f);
                break;
        }
        // Style 4 already carries its light between the rails, so it gets no inlay.
        if (s.Glows && style != 4)
            s.Inlay(y + length * 0.05f, y + length * 0.6f, 0, 0.007f, 0.0038f);
        Barbs(s, y, length, width);
        s.HitSegment = (new(0, y, 0), new(0, y + length, 0));
    }

    /// <summary>
    /// Builds two-handed swords. The second grip lies at -0.13, within the handle that spans -0.2
    /// to 0.075; move them together.
    /// </summary>
    public static void GreatSword(WeaponBuilder s)
    {
        var size = s.Size;
        s.SecondGrip = new(0, -0.13f, 0);
        s.Handle(-0.2f, 0.075f, 0.0175f);
        s.Pommel(-0.2f, 0.027f);
        // Ids without an entry are spread by their remainder over styles 1, 2 and 5: 11154 gives
        // 1, 11158 gives 2 and 11165 gives 5. Style 4 has no case below and is drawn by the
        // default branch.
        var style = s.Id switch
        {
            11151 => 0,
            11152 => 1,
            11162 => 2,
            11153 or 11155 or 11157 or 11161 or 11164 => 3,
            11156 or 11163 => 5,
            11160 or 11168 or 11159 => 4,
            _ => (s.Id % 3) switch
            {
                0 => 1,
                1 => 2,
                _ => 5,
            },
        };
        var length = (1.02f + s.Rarity * 0.028f) * size;
        var width = s.Pick(0.043f, 0.052f) * size;
        const float y = 0.085f;
        s.Guard(0.078f, (0.11f + s.Rarity * 0.006f) * size, s.Id + 2);
        switch (style)
        {
            case 0: // Beaten out of scrap.
                s.Blade(
                    [
                        (y, width * 0.8f, -width * 0.8f, 0.006f),
                        (y + length * 0.3f, width * 1.05f, -width * 0.7f, 0.006f),
                        (y + length * 0.33f, width * 0.8f, -width * 0.75f, 0.006f),
                        (y + length * 0.62f, width * 0.95f, -width * 0.95f, 0.0055f),
                        (y + length * 0.66f, width * 0.9f, -width * 0.65f, 0.0055f),
                        (y + length * 0.95f, width * 0.6f, -width * 0.75f, 0.005f),
                        (y + length, width * 0.3f, -width * 0.5f, 0.002f),
                    ],
                    true,
                    0.2f
                );
                // Three bands wrap the blade, each tilted by its own place along it: at - 0.4
                // gives -0.25, 0.08 and 0.4 radians, so they look tied on by hand.
                foreach (var at in (ReadOnlySpan<float>)[0.15f, 0.48f, 0.8f])
                    s.Box(
                        s.Trim,
                        new(0, y + length * at, 0),
                        new(0.02f, 0.05f, width * 1.5f),
                        0.003f,
                        Quaternion.CreateFromAxisAngle(Vector3.UnitX, at - 0.4f)
                    );
                break;
            case 1: // A slab with a slanting end.
                s.Blade(
                    [
                        (y, width * 1.25f, -width * 1.15f, 0.008f),
                        (y + length * 0.8f, width * 1.35f, -width * 1.15f, 0.007f),
                        (y + length, -width * 0.9f, -width * 1.1f, 0.002f),
                    ],
                    false,
                    0.22f
                );
                s.Box(s.Dark, new(0, y + length * 0.12f, -width * 0.2f), new(0.021f, length * 0.14f, width * 0.9f), 0.004f);
                break;
            // The lugs above the guard sit at fixed distances of 0.12 to 0.2 from the root, not at
            // shares of the length, so a longer sword keeps them near the hand.
            case 2: // A long claymore.
                s.Blade(
                    [
                        (y, width * 0.8f, -width * 0.8f, 0.007f),
                        (y + 0.12f, width * 0.8f, -width * 0.8f, 0.007f),
                        (y + 0.15f, width * 1.3f, -width * 1.3f, 0.006f),
                        (y + 0.2f, width * 0.85f, -width * 0.85f, 0.006f),
                        (y + length * 0.9f, width * 0.7f, -width * 0.7f, 0.005f),
                        (y + length * 1.05f, 0.0006f, -0.0006f, 0.001f),
                    ],
                    true,
                    0.36f
                );
                break;
            // The halves stand 0.7 widths apart at the root and 0.6 from the middle up, just the
            // width of the glowing box. The three dark clamps at 0.14, 0.41 and 0.68 of the length
            // bridge the gap.
            case 3: // Split, with a core of light.
                foreach (var z in (ReadOnlySpan<float>)[1, -1])
                    s.Blade(
                        [
                            (y, z > 0 ? width * 1.35f : -width * 0.35f, z > 0 ? width * 0.35f : -width * 1.35f, 0.0085f),
                            (y + length * 0.5f, z > 0 ? width * 1.2f : -width * 0.3f, z > 0 ? width * 0.3f : -width * 1.2f, 0.0075f),
                            (y + length * 0.88f, z > 0 ? width * 1.3f : -width * 0.3f, z > 0 ? width * 0.3f : -width * 1.3f, 0.006f),
                            (y + length * (z > 0 ? 1.06f : 0.97f), z * width * 0.4f + 0.0005f, z * width * 0.4f - 0.0005f, 0.001f),
                        ],
                        true,
                        0.4f
                    );
                s.Box(s.Glow, new(0, y + length * 0.45f, 0), new(0.009f, length * 0.88f, width * 0.6f), 0.003f);
                for (var i = 0; i < 3; i++)
                    s.Box(s.Dark, new(0, y + length * (0.14f + i * 0.27f), 0), new(0.024f, 0.035f, width * 1.5f), 0.004f);
                break;
            // Between 0.78 and 0.8 of the length the back jumps from -0.7 to -1.6 widths and then
            // returns to -0.5; that sudden step is the hook.
            case 5: // A cleaver with a hooked back.
                s.Blade(
                    [
                        (y, width * 0.9f, -width * 0.8f, 0.008f),
                        (y + length * 0.12f, width * 1.3f, -width * 0.8f, 0.0075f),
                        (y + length * 0.55f, width * 1.5f, -width * 0.75f, 0.007f),
                        (y + length * 0.78f, width * 2f, -width * 0.7f, 0.006f),
                        (y + length * 0.8f, width * 1.9f, -width * 1.6f, 0.006f),
                        (y + length * 0.9f, width * 1.2f, -width * 0.5f, 0.005f),
                        (y + length, -width * 0.1f, -width * 0.3f, 0.002f),
                    ],
                    false,
                    0.26f
                );
                break;
            default: // Tongues of flame.
                Waves(s, y, length * 1.04f, width * 1.2f, 0.007f, 9, 0.24f);
                break;
        }
        // The or-pattern belongs to style alone, so Glows is required for the whole list. Style 3
        // has its core of light already, and the scrap blade of style 0 gets none.
        if (s.Glows && style is 1 or 2 or 4 or 5)
            s.Inlay(y + length * 0.22f, y + length * 0.75f, 0, 0.012f, 0.0065f);
        Barbs(s, y, length, width * 1.1f);
        s.HitSegment = (new(0, y, 0), new(0, y + length, 0));
    }

    /// <summary>
    /// Builds a long-handled curved sword. The with expression copies the leather before tinting
    /// it, so the builder's own material keeps its colour; above rarity 2 the tint is stronger.
    /// </summary>
    public static void Samurai(WeaponBuilder s)
    {
        var size = s.Size;
        s.SecondGrip = new(0, -0.15f, 0);
        s.Handle(-0.21f, 0.06f, 0.0165f, s.Leather with { Albedo = s.Leather.Albedo.Mix(s.Tint, s.Rarity > 2 ? 0.25f : 0.05f) });
        s.Lathe(s.Trim, new(0, -0.21f, 0), -Vector3.UnitY, [(0, 0), (0, 0.017f), (0.018f, 0.017f), (0.022f, 0.012f), (0.022f, 0)], 8, 0.8f);
        s.Lathe(
            s.Trim,
            new(0, 0.06f, 0),
            Vector3.UnitY,
            [(0, 0), (0, 0.036f + s.Pick(0, 0.008f)), (0.003f, 0.042f), (0.007f, 0.042f), (0.01f, 0.036f), (0.01f, 0)],
            s.Id % 3 == 0 ? 4
                : s.Id % 3 == 1 ? 8
                : 16,
            0.85f
        );
        s.Box(s.Trim, new(0, 0.082f, 0), new(0.011f, 0.03f, 0.034f), 0.003f);
        var length = (0.74f + s.Rarity * 0.02f) * size;
        // The bend is negative and at least 0.05 deep, so the blade always curves towards -Z.
        var (width, bend) = (s.Pick(0.0155f, 0.0175f) * size, -0.05f - s.Pick(0, 0.035f));
        Curved(s, 0.08f, length, width, bend, 0.0038f, 10);
        if (s.Glows)
            for (var i = 0; i < 3 + s.Rarity; i++)
            {
                // Marks follow one another every 0.07 of the length: rarity 5 gives eight, the
                // last at 0.57. Sweep, with the same bend as Curved, keeps them on the curved
                // blade instead of a straight line.
                var t = 0.08f + i * 0.07f;
                s.Box(s.Glow, new(0, 0.08f + length * t, Sweep(t, bend) - 0.003f), new(0.0092f, 0.022f, 0.005f), 0.001f);
            }
        if (s.Rarity >= 5) // Tassels.
            foreach (var x in (ReadOnlySpan<float>)[0.004f, -0.006f])
                s.Lathe(
                    s.Glow with
                    {
                        Glow = 0.2f,
                    },
                    new(x, -0.225f, 0),
                    new(x * 4, -1, -0.25f),
                    [(0, 0), (0, 0.003f), (0.1f, 0.004f), (0.14f, 0.008f), (0.2f, 0.002f), (0.2f, 0)],
                    5
                );
        // A straight segment stands in for the curve; its upper end leans to -0.06 in Z because
        // the blade bends that way by 0.05 or more.
        s.HitSegment = (new(0, 0.09f, 0), new(0, 0.08f + length, -0.06f));
    }

    /// <summary>
    /// The second builder repeats Id, Kind, Rarity and Element so that both hands match. Both
    /// katars must be built before the finishing call, which takes the left model as part of the
    /// right one.
    /// </summary>
    public static WeaponModel Katars(WeaponBuilder s)
    {
        Katar(s, 1);
        var left = new WeaponBuilder(s.Id, s.Kind, new(s.Rarity, s.Element));
        Katar(left, -1);
        return s.Finish(left.Finish());
    }

    // The fist holds a bar across two rails, and the blades go on from the knuckles.
    private static void Katar(WeaponBuilder s, int side)
    {
        var size = s.Size;
        s.Handle(-0.048f, 0.048f, 0.013f, null, 1);
        foreach (var y in (ReadOnlySpan<float>)[0.052f, -0.052f])
            s.Box(s.Trim, new(0, y, -0.005f), new(0.012f, 0.014f, 0.15f), 0.004f);
        s.Box(s.Trim, new(0, 0, 0.062f), new(0.028f, 0.125f, 0.022f), 0.006f);
        var length = (0.26f + s.Rarity * 0.02f) * size;
        var style = s.Id switch
        {
            11251 or 11253 or 11264 => 0,
            11252 => 1,
            11254 or 11263 => 2,
            _ => s.Id % 4,
        };
        s.Parts.Transform = Matrix4x4.Identity;
        // A quarter turn about X takes +Y to +Z, so a blade described upwards points ahead, and
        // its front edge turns towards -Y.
        var turn = Matrix4x4.CreateRotationX(MathF.PI / 2);
        switch (style)
        {
            case 0: // Three claws.
                for (var i = -1; i <= 1; i++)
                    Ahead([(0, 0.011f, -0.011f, 0.0035f), (length * 0.5f, 0.012f, -0.006f, 0.003f), (length, -0.012f, -0.013f, 0.001f)], i * 0.042f, false);
                break;
            case 1: // Spikes over the knuckles.
                // The spikes stand at -0.048, -0.016, 0.016 and 0.048 and splay outwards, because
                // i - 1.5 is negative for the lower two and positive for the upper two.
                for (var i = 0; i < 4; i++)
                    s.Spike(s.Edge, new(0, -0.048f + i * 0.032f, 0.07f), new(0, (i - 1.5f) * 0.02f, length * 0.5f), 0.0115f);
                break;
            case 2: // A bar along the forearm with a blade on it.
                s.Box(s.Dark, new(0.045f * side, 0, -0.08f), new(0.02f, 0.03f, 0.4f), 0.006f);
                s.Box(s.Trim, new(0.022f * side, 0, 0.045f), new(0.05f, 0.03f, 0.03f), 0.005f);
                Ahead([(0, 0.02f, -0.02f, 0.004f), (length * 0.8f, 0.016f, -0.016f, 0.0036f), (length * 1.1f, 0.0006f, -0.0006f, 0.001f)], 0, true);
                break;
            default: // One broad blade, or two that part.
                if (s.Id % 2 == 0)
                    Ahead([(0, 0.046f, -0.046f, 0.006f), (length * 0.3f, 0.034f, -0.034f, 0.0055f), (length * 1.15f, 0.0006f, -0.0006f, 0.001f)], 0, true);
                else
                    foreach (var y in (ReadOnlySpan<float>)[1, -1])
                        Ahead(
                            [
                                (0, 0.016f, -0.016f, 0.0045f),
                                (length * 0.5f, 0.014f + 0.012f * y, -0.014f + 0.012f * y, 0.004f),
                                (length * 1.05f, 0.0006f - 0.006f * y, -0.0006f - 0.006f * y, 0.001f),
                            ],
                            y * 0.034f,
                            true
                        );
                break;
        }
        if (s.Glows)
            s.Box(s.Glow, new(0, 0, 0.074f), new(0.032f, 0.06f, 0.008f), 0.003f);
        s.HitSegment = (new(0, 0, 0.08f), new(0, 0, 0.07f + length));

        // Blade places its parts through the builder's shared Transform, so it is set for this
        // call and then put back to identity; otherwise the glow box added afterwards would be
        // turned as well. The turn must come first in the product: a tip at height length then
        // lands at Z = 0.068 + length.
        void Ahead(ReadOnlySpan<(float, float, float, float)> sections, float y, bool both)
        {
            s.Parts.Transform = turn * Matrix4x4.CreateTranslation(0, y, 0.068f);
            s.Blade(sections, both);
            s.Parts.Transform = Matrix4x4.Identity;
        }
    }

    /// <summary>
    /// Draws the bar as one lathe profile. Forty rings alternate between radius 0.0098 and 0.0118
    /// to make the ribs, and the first and last entries close the ends at radius 0. The last ring
    /// lies at -0.1 + 39 * 0.0205 = 0.6995, just short of the cap at 0.7; a wider spacing would run
    /// past it.
    /// </summary>
    private static void Rebar(WeaponBuilder s)
    {
        Span<(float, float)> ribs = stackalloc (float, float)[42];
        for (var i = 0; i < 40; i++)
            ribs[i + 1] = (-0.1f + i * 0.0205f, i % 2 == 0 ? 0.0098f : 0.0118f);
        (ribs[0], ribs[41]) = ((-0.1f, 0), (0.7f, 0));
        s.Lathe(s.Steel, default, Vector3.UnitY, ribs, 8);
        s.Handle(-0.07f, 0.07f, 0.0155f, new(Colour.Hex(0xA39A86), 0.9f), 1);
        s.HitSegment = (new(0, 0.15f, 0), new(0, 0.7f, 0));
    }

    /// <summary>A bent blade with one edge on the outer side of the bend.</summary>
    private static void Curved(WeaponBuilder s, float y, float length, float width, float bend, float thick, int steps)
    {
        // Room for steps + 1 sections and the tip. The span lives on the stack, so steps should
        // stay small, as the 8 and 10 passed here.
        Span<(float, float, float, float)> sections = stackalloc (float, float, float, float)[steps + 2];
        for (var i = 0; i <= steps; i++)
        {
            // The added 0.6 keeps the last regular section short of the tip: with 10 steps it lies
            // at t = 0.943, and the tip closes the blade at t = 1.
            var t = i / (steps + 0.6f);
            var z = Sweep(t, bend);
            sections[i] = (y + length * t, z + width * (1 - 0.2f * t), z - width * (1 - 0.2f * t), thick * (1 - 0.25f * t));
        }
        var tip = Sweep(1, bend) - width * 0.7f;
        sections[steps + 1] = (y + length, tip + 0.0005f, tip - 0.0005f, 0.0008f);
        s.Blade(sections, false, 0.36f);
    }

    /// <summary>
    /// Grows with the square of t, so a blade leaves the hilt straight and bends most near its tip:
    /// a bend of -0.075 gives -0.019 halfway.
    /// </summary>
    private static float Sweep(float t, float bend) => bend * t * t;

    /// <summary>
    /// Makes two sections for each wave and one for the tip, so 9 waves need 19.
    /// </summary>
    private static void Waves(WeaponBuilder s, float y, float length, float width, float thick, int waves, float depth)
    {
        var steps = waves * 2;
        Span<(float, float, float, float)> sections = stackalloc (float, float, float, float)[steps + 1];
        for (var i = 0; i < steps; i++)
        {
            var t = (float)i / steps;
            var taper = 1 - 0.45f * t;
            // Both edges shift the same way, so the blade snakes without changing its width: at
            // depth 0.22 the first section runs from 1.22 widths in front to -0.78 behind, and the
            // next leans back.
            var wave = (i % 2 == 0 ? 1 : -1) * depth * width;
            sections[i] = (y + length * t, width * taper + wave, -width * taper + wave, thick * taper);
        }
        sections[steps] = (y + length, 0.0006f, -0.0006f, 0.001f);
        s.Blade(sections, true, 0.32f);
    }

    /// <summary>
    /// Joins six tubes end to end in a quarter bow. The cosine starts at the full reach and stops
    /// at 0.95 of a right angle, so the last point comes back to about 0.08 of the reach, close to
    /// the handle.
    /// </summary>
    private static void KnuckleBow(WeaponBuilder s, float top, float bottom, float reach)
    {
        var from = new Vector3(0, top, reach);
        for (var i = 1; i <= 6; i++)
        {
            var t = i / 6f;
            var to = new Vector3(0, float.Lerp(top, bottom, t), reach * MathF.Cos(t * MathF.PI / 2 * 0.95f));
            s.Tube(s.Trim, from, to, 0.0055f, 6);
            from = to;
        }
    }

    // The rarest blades have barbs at their base.
    private static void Barbs(WeaponBuilder s, float y, float length, float width)
    {
        // From rarity 5 on there are Rarity - 3 pairs, so 5 gives two, at 0.03 and 0.105 of the
        // length. They flare from about one width to 1.75, and z mirrors each pair as it does for
        // the rails.
        if (s.Rarity < 5)
            return;
        for (var i = 0; i < s.Rarity - 3; i++)
            foreach (var z in (ReadOnlySpan<float>)[1, -1])
            {
                var at = y + length * (0.03f + 0.075f * i);
                s.Blade(
                    [
                        (at, z > 0 ? width * 1.05f : -width * 0.6f, z > 0 ? width * 0.6f : -width * 1.05f, 0.004f),
                        (at + length * 0.035f, z > 0 ? width * 1.5f : -width * 0.9f, z > 0 ? width * 0.9f : -width * 1.5f, 0.003f),
                        (at + length * 0.085f, z * width * 1.75f + 0.0005f, z * width * 1.75f - 0.0005f, 0.0008f),
                    ],
                    true
                );
            }
    }
}
