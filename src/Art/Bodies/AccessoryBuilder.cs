/*
 * Turns the accessory flags of a recipe into geometry that is bound to the body's joints. Build
 * tests the flags one after another and calls a private method for each one set, which adds its
 * shapes through the Fit of the clothing or the headgear builder. Parts on the head use the
 * headgear builder's At and Size, the others the clothing builder's From, Front and Scale, so that
 * they suit the wearer's size. The methods share the static materials and a light made from the
 * glow colour. Knives also casts rays at the sculpture, so the trunk must be in it before Build
 * runs.
 */
namespace GreyBastion.Art;

/// <summary>Builds the accessories of elite enemies and bosses.</summary>
internal static class AccessoryBuilder
{
    /// <summary>
    /// Made once and reused for each body that gets accessories. Anything that depends on the
    /// wearer, such as the glow colour, is passed to the methods as a parameter instead.
    /// </summary>
    private static readonly Surface steel = Fabric.Steel(0x6A7078, 0.4f),
        dark = Fabric.Steel(0x2A2C32, 0.45f),
        bone = new(Colour.Hex(0xC4B896), 0.6f);

    /// <summary>
    /// The flags are independent, so a recipe can combine them: Horns and Skulls give 64 + 256 =
    /// 320, which runs just those two methods. A new flag needs its own test here, or it is ignored
    /// without an error.
    /// </summary>
    public static void Build(ClothingBuilder t, HeadgearBuilder h, BodyRecipe recipe)
    {
        // Shards gets a copy with its own glow, which leaves this one unchanged for the rest.
        // Flames and Banners take the plain colour, as they mix or darken it before they make a
        // surface.
        var light = Fabric.Light(recipe.GlowColour, 1);
        bool Has(Accessories one) => (recipe.Accessories & one) != 0;
        if (Has(Accessories.Halo))
            Halo(h, light);
        if (Has(Accessories.Shards))
            Shards(t, light with { Glow = 0.45f });
        if (Has(Accessories.Rockets))
            Rockets(t, light);
        if (Has(Accessories.Barrels))
            Barrels(t, light);
        if (Has(Accessories.Knives))
            Knives(t);
        if (Has(Accessories.Flames))
            Flames(h, recipe.GlowColour);
        if (Has(Accessories.Horns))
            Horns(h);
        if (Has(Accessories.Banners))
            Banners(t, recipe.GlowColour);
        if (Has(Accessories.Skulls))
            Skulls(t, light);
        if (Has(Accessories.Boiler))
            Boiler(t, light);
        if (Has(Accessories.Drum))
            Drum(t);
        if (Has(Accessories.Backpack))
            Backpack(t);
    }

    private static void Halo(HeadgearBuilder h, Surface light)
    {
        h.Fit.Lathe(Humanoid.Head, h.At(0, 0.16f, -0.17f), new(0, 0.12f, 1), dark, [(0, 0.15f), (0, 0.19f), (0.014f, 0.19f), (0.014f, 0.15f), (0, 0.15f)], 26);
        // The lit ring is thinner than the dark one but stands out from it on both faces, by 0.006
        // in front (-0.168 + 0.018 against -0.17 + 0.014) and 0.004 behind. Without that offset
        // the two surfaces would hide or cut into each other.
        h.Fit.Lathe(
            Humanoid.Head,
            h.At(0, 0.16f, -0.168f),
            new(0, 0.12f, 1),
            light,
            [(-0.006f, 0.162f), (-0.006f, 0.178f), (0.018f, 0.178f), (0.018f, 0.162f), (-0.006f, 0.162f)],
            26
        );
        // Nine rays at steps of 30 degrees, from -120 to 120 with 0 straight up, so the part below
        // the ring stays free for neck and shoulders. Even rays are long and lit, odd ones short
        // and dark; as the count is odd, both ends and the top ray (i = 4) are long.
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos((i * 30 - 120) * MathF.PI / 180);
            h.Fit.Spike(
                Humanoid.Head,
                h.At(sin * 0.185f, 0.16f + cos * 0.185f, -0.162f),
                new Vector3(sin, cos, 0) * (i % 2 == 0 ? 0.11f : 0.065f) * h.Size,
                0.014f,
                i % 2 == 0 ? light : dark,
                5
            );
        }
    }

    // Dark crystals that grow brighter towards their tips. Only the very ends glow, as glowing faces would all look the same.
    private static void Shards(ClothingBuilder t, Surface light)
    {
        Surface crystal = new(light.Albedo * 0.3f, 0.14f, 0.3f, 0.02f),
            clear = new(light.Albedo * 0.55f, 0.25f, 0, 0.03f);
        // Odd and even shards form left and right pairs. Rows 0 to 3 climb the back and move
        // outwards; rows 4 to 6 sit on the shoulders, spread from front to back around row 5.
        for (var i = 0; i < 14; i++)
        {
            var side = i % 2 * 2 - 1;
            var row = i / 2;
            var from = t.From(
                row < 4 ? Humanoid.Spine1 : ClothingBuilder.On(side, Humanoid.RightArm),
                row < 4 ? (0.04f + row * 0.03f) * side : 0.02f * side,
                row < 4 ? 0.04f + row * 0.035f : 0.05f,
                row < 4 ? -0.07f : (row - 5) * 0.04f
            );
            var direction = new Vector3((0.25f + row * 0.12f) * side, 1, row < 4 ? -0.75f + row * 0.1f : (row - 5) * 0.3f);
            // The remainder only mixes up the lengths without random numbers: rows 0 to 6 give 0,
            // 2, 4, 1, 3, 0, 2, so the lengths lie between 0.2 and 0.34 and both sides match.
            var (length, radius) = (0.2f + row * 17 % 5 * 0.035f, 0.026f + row % 3 * 0.006f);
            t.Fit.Lathe(
                row < 4 ? Humanoid.Spine1 : ClothingBuilder.On(side, Humanoid.RightArm),
                from,
                direction,
                crystal,
                [(0, 0), (0, radius * 0.7f), (length * 0.5f, radius), (length * 0.87f, radius * 0.26f), (length, 0)],
                5,
                1,
                ring =>
                    ring < 2 ? crystal
                    : ring == 2 ? clear
                    : light
            );
        }
    }

    private static void Rockets(ClothingBuilder t, Surface light)
    {
        foreach (var side in ClothingBuilder.Sides)
        {
            var at = t.From(Humanoid.Spine1, 0.17f * side, 0.24f, -0.08f);
            t.Fit.Box(Humanoid.Spine1, at, new(0.13f, 0.13f, 0.3f), dark, null, 0.014f);
            t.Fit.Box(Humanoid.Spine1, at - new Vector3(0.03f * side, 0.11f, 0) * t.Scale, new(0.04f, 0.12f, 0.08f), steel);
            // Four tubes in a two by two grid, 0.029 to each side of the box's middle. The profile
            // runs forward to 0.024 and then back to 0.01 at a smaller radius, which makes a
            // hollow mouth with a lit floor.
            for (var i = 0; i < 4; i++)
                t.Fit.Lathe(
                    Humanoid.Spine1,
                    at + new Vector3((i % 2 - 0.5f) * 0.058f, (i / 2 - 0.5f) * 0.058f, 0.14f) * t.Scale,
                    Vector3.UnitZ,
                    steel,
                    [(0, 0), (0, 0.026f), (0.024f, 0.026f), (0.024f, 0.019f), (0.01f, 0.018f), (0.01f, 0)],
                    10,
                    1,
                    ring => ring >= 4 ? light : steel
                );
        }
    }

    private static void Barrels(ClothingBuilder t, Surface light)
    {
        t.Fit.Box(Humanoid.Spine1, t.From(Humanoid.Spine1, 0, 0.05f, -0.16f), new(0.22f, 0.28f, 0.1f), dark, null, 0.016f);
        for (var i = 0; i < 5; i++)
        {
            // The five barrels fan out from -0.84 to 0.84 radians, about 48 degrees to each side,
            // with the middle one upright. Their feet are also 0.03 apart, so that they don't all
            // start in one point.
            var angle = (i - 2) * 0.42f;
            var direction = new Vector3(MathF.Sin(angle), MathF.Cos(angle), -0.1f);
            // The profile ends by turning back from 0.5 to 0.47 inside the muzzle, so the barrel
            // looks open. The colours count rings along the profile; a point added or removed
            // moves the dark collar and the lit mouth unless the limits 4 and 7 change with it.
            t.Fit.Lathe(
                Humanoid.Spine1,
                t.From(Humanoid.Spine1, 0.03f * (i - 2), 0.12f, -0.18f),
                direction,
                steel,
                [(0, 0), (0, 0.03f), (0.06f, 0.03f), (0.07f, 0.02f), (0.44f, 0.019f), (0.44f, 0.028f), (0.5f, 0.028f), (0.5f, 0.016f), (0.47f, 0)],
                10,
                1,
                ring =>
                    ring >= 7 ? light
                    : ring >= 4 ? dark
                    : steel
            );
        }
    }

    private static void Knives(ClothingBuilder t)
    {
        var leather = Fabric.Leather(0x2A1C14);
        t.Bandolier(leather, 1, 0.05f);
        t.Bandolier(leather, -1, 0.05f);
        for (var i = 0; i < 16; i++)
        {
            // The first eight knives cross the chest on a rising diagonal, from -52.5 degrees at
            // 0.32 of the trunk to 52.5 degrees at 0.81. The other eight go around the hips in
            // steps of 45 degrees; i = 8 gives 360, which is the same as 0.
            var hip = i >= 8;
            var trunk = t.Torso with { Joint = hip ? Humanoid.Hips : Humanoid.Spine1 };
            var (angle, part) = hip ? (i * 45f, 0.12f) : ((i - 3.5f) * 15, 0.32f + i * 0.07f);
            var look = trunk.Outward(angle);
            // The ray starts 0.4 outside the trunk and runs inwards, so it finds the outer surface
            // whatever the wearer's build. The last 0.014 lifts the handle off that surface, so it
            // doesn't sink in.
            var at = t.Sculpture.Raycast(trunk.At(part) + look * 0.4f * t.Scale, -look) + look * 0.014f * t.Scale;
            var lean = hip ? new Vector3(0, -1, 0) : new Vector3(0.5f, -1, 0);
            t.Fit.Box(
                trunk.Joint,
                at,
                new(0.014f, 0.05f, 0.014f),
                leather,
                HardSurfaceBuilder.RotationBetween(Vector3.UnitY, Vector3.Normalize(-lean)),
                0.003f
            );
            t.Fit.Spike(
                trunk.Joint,
                at + Vector3.Normalize(lean) * 0.022f * t.Scale,
                Vector3.Normalize(lean) * 0.085f * t.Scale,
                0.011f,
                Fabric.Steel(0xC0C6CE, 0.2f),
                4
            );
        }
    }

    private static void Flames(HeadgearBuilder h, Colour glow)
    {
        // The fixed seed gives the same hair on each run. Skipped strands draw no numbers, so a
        // change to the test below also reshapes the strands that come after it.
        var random = new Random(3);
        for (var i = 0; i < 46; i++)
        {
            // The strands are spread over a dome: y is the height on a unit sphere, flat the
            // radius there, and each strand turns 2.4 radians further than the last, so they don't
            // line up in columns. y stays below 0.95, which keeps the root's argument positive.
            var y = 0.15f + 0.8f * (i / 46f);
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var flat = MathF.Sqrt(1 - y * y);
            // Keeps the face clear by leaving out the low strands at the front. The first one,
            // with y = 0.15 and cos = 1, gives 0.99 and is dropped; above y = 0.6 the strands form
            // the fringe and stay.
            if (cos * flat > 0.62f && y < 0.6f)
                continue;
            var from = h.At(sin * flat * 0.076f, 0.138f + y * 0.08f, -0.01f + cos * flat * 0.09f);
            var (up, back) = (0.07f + (float)random.NextDouble() * 0.09f, -0.03f - (float)random.NextDouble() * 0.05f);
            var sway = ((float)random.NextDouble() - 0.5f) * 0.05f;
            h.Fit.Tube(
                Humanoid.Head,
                new(glow.Mix(Colour.Hex(0xFFE080), i % 4 * 0.14f), 0.4f, 0, 0.7f + i % 3 * 0.3f),
                [
                    from,
                    from + new Vector3(sway, up * 0.4f, back * 0.3f) * h.Size,
                    from + new Vector3(sway * 0.3f, up * 0.8f, back) * h.Size,
                    from + new Vector3(sway * 1.6f, up * 1.3f, back * 1.5f) * h.Size,
                ],
                [0.016f, 0.015f, 0.008f, 0.0005f],
                5
            );
        }
    }

    private static void Horns(HeadgearBuilder h)
    {
        // Each of the five points has its own radius, so both lists must keep the same length. The
        // horn swings out to 0.17, then bends back in and forward while it thins to a tip.
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
            h.Fit.Tube(
                Humanoid.Head,
                bone,
                [
                    h.At(0.06f * side, 0.19f, 0.03f),
                    h.At(0.12f * side, 0.225f, 0.03f),
                    h.At(0.17f * side, 0.29f, 0.04f),
                    h.At(0.16f * side, 0.37f, 0.07f),
                    h.At(0.13f * side, 0.42f, 0.11f),
                ],
                [0.024f, 0.021f, 0.016f, 0.009f, 0.001f],
                9
            );
    }

    private static void Banners(ClothingBuilder t, Colour colour)
    {
        // Allocated outside the loop because stack memory is only released when the method
        // returns. Each side overwrites all five points before it uses them.
        Span<Vector3> line = stackalloc Vector3[5];
        foreach (var side in ClothingBuilder.Sides)
        {
            var foot = t.From(Humanoid.Spine, 0.09f * side, 0.02f, -0.15f);
            var direction = new Vector3(0.2f * side, 1, -0.06f);
            t.Fit.Lathe(Humanoid.Spine1, foot, direction, steel, [(0, 0), (0, 0.011f), (0.92f, 0.009f), (0.95f, 0.018f), (1, 0)], 7);
            // The direction isn't of unit length, so it is normalised before it is used as a
            // distance. The cloth then starts 0.9 up a pole that is 1 long, just below the knob,
            // and falls 0.1 per point with a slight ripple.
            var (top, cloth) = (foot + Vector3.Normalize(direction) * 0.9f * t.Scale, new Surface(colour * 0.55f, 0.9f, 0, 0, Grain.Cloth));
            for (var i = 0; i < 5; i++)
                line[i] = top + new Vector3(0.1f * side, -0.02f - i * 0.1f, -0.012f - MathF.Sin(i * 1.4f) * 0.02f) * t.Scale;
            t.Fit.Flag(Humanoid.Spine1, cloth, line, 0.2f);
        }
    }

    private static void Skulls(ClothingBuilder t, Surface light)
    {
        foreach (var side in ClothingBuilder.Sides)
        {
            var arm = ClothingBuilder.On(side, Humanoid.RightArm);
            t.Fit.Skull(arm, t.From(arm, 0.03f * side, 0.08f, 0.02f), 0.13f, bone, light);
        }
        // Three smaller skulls along the front of the belt, at -0.1, 0 and 0.1. Front gives the
        // place on the body, and the extra 0.02 moves the skull outwards.
        for (var i = -1; i <= 1; i++)
            t.Fit.Skull(Humanoid.Hips, t.Front(t.Waist - 0.03f * t.Scale, 0.1f * i * t.Scale) + new Vector3(0, 0, 0.02f) * t.Scale, 0.085f, bone, light);
    }

    private static void Boiler(ClothingBuilder t, Surface light)
    {
        var copper = Fabric.Steel(0x8A5030, 0.4f);
        var at = t.From(Humanoid.Spine1, 0, -0.12f, -0.22f);
        // One profile makes the whole boiler: a tank up to 0.36, then a narrower chimney with a
        // wider lip from 0.5 to 0.56. The last points turn back inside the chimney, and that part
        // is lit.
        t.Fit.Lathe(
            Humanoid.Spine1,
            at,
            Vector3.UnitY,
            copper,
            [
                (0, 0),
                (0, 0.08f),
                (0.03f, 0.12f),
                (0.3f, 0.12f),
                (0.36f, 0.08f),
                (0.38f, 0.03f),
                (0.5f, 0.03f),
                (0.5f, 0.045f),
                (0.56f, 0.045f),
                (0.56f, 0.02f),
                (0.5f, 0),
            ],
            16,
            1,
            ring => ring >= 9 ? light : copper
        );
        // A round fitting on the back of the tank. It starts 0.11 from the axis, just inside the
        // tank's radius of 0.12, so no gap shows between them.
        t.Fit.Lathe(
            Humanoid.Spine1,
            at + new Vector3(0, 0.12f, -0.11f) * t.Scale,
            -Vector3.UnitZ,
            dark,
            [(0, 0), (0, 0.05f), (0.02f, 0.05f), (0.02f, 0.035f), (0.01f, 0.034f), (0.01f, 0)],
            14,
            1,
            ring => ring >= 4 ? light : dark
        );
        // The pipes begin on the back and end along the arms, which move apart in motion. That is
        // why they pass a skinning mode, unlike the rigid parts here.
        foreach (var side in ClothingBuilder.Sides)
            t.Fit.Tube(
                Humanoid.Spine1,
                copper,
                [
                    at + new Vector3(0.08f * side, 0.3f, 0.02f) * t.Scale,
                    at + new Vector3(0.16f * side, 0.36f, 0.06f) * t.Scale,
                    t.From(ClothingBuilder.On(side, Humanoid.RightArm), 0.02f * side, 0.02f, -0.07f),
                    t.Arm(side, 0.7f) + new Vector3(0, 0, -0.06f) * t.Scale,
                    t.Arm(side, 1.3f) + new Vector3(0, 0, -0.05f) * t.Scale,
                ],
                [0.018f, 0.018f, 0.016f, 0.015f, 0.014f],
                8,
                SkinningMode.Bending
            );
    }

    private static void Drum(ClothingBuilder t)
    {
        var at = t.Front(t.Waist + 0.08f * t.Scale, 0);
        t.Fit.Lathe(
            Humanoid.LowerBack,
            at,
            new(0, 0.25f, 1),
            Fabric.Leather(0x7A3A22),
            [(0, 0), (0, 0.15f), (0.16f, 0.15f), (0.17f, 0.14f), (0.17f, 0)],
            18,
            1,
            ring => ring >= 3 ? Fabric.Leather(0xD0BC94) : Fabric.Leather(0x7A3A22)
        );
        // Two hoops, slightly wider than the drum's 0.15. The offset (0, 0.24, 0.97) is the drum's
        // tilted axis at unit length, so z is the distance along it: the second hoop covers 0.14
        // to 0.156 and ends before the rim narrows at 0.16. If the tilt changes, this vector must
        // change too.
        foreach (var z in (ReadOnlySpan<float>)[0.02f, 0.14f])
            t.Fit.Lathe(
                Humanoid.LowerBack,
                at + new Vector3(0, 0.24f, 0.97f) * z * t.Scale,
                new(0, 0.25f, 1),
                steel,
                [(0, 0.14f), (0, 0.158f), (0.016f, 0.158f), (0.016f, 0.14f)],
                18
            );
        t.Bandolier(Fabric.Leather(0x3A2418), 1, 0.05f);
    }

    private static void Backpack(ClothingBuilder t)
    {
        var sack = Fabric.Cloth(0x8A7654);
        t.Fit.Box(Humanoid.Spine1, t.From(Humanoid.Spine1, 0, 0, -0.25f), new(0.42f, 0.34f, 0.26f), Fabric.Paint(0x6A4A2A, 0.85f), null, 0.012f);
        // A strap around the crate: it has the same centre but is 0.015 taller and deeper, so it
        // shows 0.0075 above each of those faces.
        t.Fit.Box(Humanoid.Spine1, t.From(Humanoid.Spine1, 0, 0, -0.25f), new(0.05f, 0.355f, 0.275f), Fabric.Leather(0x2A1C14), null, 0.006f);
        t.Fit.Dome(Humanoid.Spine1, t.From(Humanoid.Spine1, 0.06f, 0.25f, -0.24f), new(0.2f, 1, 0), new(0.17f, 0.14f, 0.15f), 150, sack);
        t.Fit.Dome(Humanoid.Spine1, t.From(Humanoid.Spine1, -0.13f, 0.21f, -0.24f), new(-0.6f, 1, 0), new(0.11f, 0.11f, 0.12f), 150, sack.Tone(0.8f));
        t.Fit.Tube(Humanoid.Spine1, steel, [t.From(Humanoid.Spine1, -0.3f, 0.2f, -0.3f), t.From(Humanoid.Spine1, 0.32f, 0.22f, -0.3f)], [0.02f, 0.02f]);
    }
}
