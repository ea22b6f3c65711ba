/*
 * Builds hand guns and rifles by adding boxes, lathes, tubes and plates to the WeaponBuilder the
 * caller passes in. Gun and Rifle run alike: StyleOf turns the id into a style, Grip adds the
 * handle, and a switch adds the parts of that style. TriggerGuard and the extras for rarity and
 * glow follow. Both methods leave results on the builder as well as shapes: the launch point at
 * the muzzle, and from it the hit segment, so the launch point has to be set first. They share the
 * builder's Parts.Level, which is 0 while small details are added and is put back to -1
 * afterwards.
 */
namespace GreyBastion.Art;

/// <summary>Pistols and rifles. The grip slants down from the fist, and everything else lies above it and points along +z.</summary>
internal static class Firearms
{
    // The style of each gun, in id order; guns of one rarity and element never share a style.
    private const string GunStyles = "033110521522646546146",
        RifleStyles = "01211031234140443";
    /// <summary>
    /// The id of the first character in each style string. Id 11007 is at index 6 of GunStyles, a
    /// '5', so it becomes the flare gun. A character put in or taken out anywhere but at the end
    /// shifts the style of each later id.
    /// </summary>
    private const int FirstGun = 11001,
        FirstRifle = 11551;

    /// <summary>
    /// Needs an id of at least FirstGun. Each case of the switch must set LaunchPoint, because the
    /// hit segment at the end is read from it.
    /// </summary>
    public static void Gun(WeaponBuilder s)
    {
        var size = s.Size;
        // Styles 5 and 6 come only from the string, since the fallback in StyleOf stops at 4.
        var style = StyleOf(s, GunStyles, FirstGun);
        Grip(s, 0.03f, 0.095f);
        // The height of the gun's body above the fist. Nearly all heights below are offsets from
        // it, so changing it moves the body but not the grip or the trigger guard, which have
        // heights of their own.
        const float y = 0.056f;
        var body = s.Id == 11005 ? new(Colour.Hex(0x9A1C1C), 0.25f, 0.8f) : s.Steel;
        // Size scales only this length, so the grip keeps its measure in the hand. At rarity 5 and
        // size 1 it is 0.2 + 0.04 = 0.24, while the snub stays at 0.13 whatever its rarity.
        var length = (style == 0 ? 0.13f : 0.2f + s.Rarity * 0.008f) * size;
        switch (style)
        {
            case 0 or 1: // A revolver, snub or long.
                // A frame around the cylinder, and the hammer behind it.
                s.Box(body, new(0, y + 0.025f, 0.012f), new(0.013f, 0.007f, 0.088f), 0.002f);
                s.Box(body, new(0, y - 0.02f, 0.014f), new(0.02f, 0.012f, 0.09f), 0.004f);
                s.Box(body, new(0, y + 0.002f, -0.03f), new(0.023f, 0.05f, 0.026f), 0.005f);
                s.Box(body, new(0, y + 0.004f, 0.053f), new(0.017f, 0.046f, 0.014f), 0.003f);
                s.Lathe(
                    s.Edge,
                    new(0, y + 0.003f, -0.014f),
                    Vector3.UnitZ,
                    [(0, 0), (0, 0.018f), (0.003f, 0.0205f), (0.052f, 0.0205f), (0.057f, 0.017f), (0.057f, 0)],
                    12
                );
                s.Parts.Level = 0;
                // Six dark tubes, 60 degrees apart, around the axis of the cylinder. Their centres
                // lie 0.0185 out and their radius is 0.0038, so they reach 0.0223 and show above
                // the cylinder's 0.0205.
                for (var i = 0; i < 6; i++)
                {
                    var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
                    var flute = new Vector3(sin * 0.0185f, y + 0.003f + cos * 0.0185f, 0.012f);
                    s.Tube(s.Dark, flute, flute + new Vector3(0, 0, 0.03f), 0.0038f, 6);
                }
                s.Tube(s.Trim, new(0, y - 0.006f, 0.055f), new(0, y - 0.006f, 0.05f + length * 0.6f), 0.004f, 8);
                s.Parts.Level = -1;
                s.Box(body, new(0, y + 0.0f, 0.05f + length * 0.45f), new(0.0125f, 0.016f, length * 0.88f), 0.003f);
                s.Tube(body, new(0, y + 0.011f, 0.05f), new(0, y + 0.011f, 0.05f + length), 0.0095f, 12);
                s.Parts.Level = 0;
                // The dark bore ends 0.0005 past the barrel's end; level with it or further back,
                // it would be hidden by the barrel's cap or flicker against it.
                s.Tube(s.Dark, new(0, y + 0.011f, 0.049f + length), new(0, y + 0.011f, 0.0505f + length), 0.0055f, 8);
                s.Parts.Level = -1;
                s.Box(body, new(0, y + 0.022f, 0.05f + length * 0.5f), new(0.006f, 0.005f, length * 0.96f), 0.001f);
                s.Box(s.Trim, new(0, y + 0.028f, 0.042f + length), new(0.004f, 0.009f, 0.012f), 0.001f);
                s.Box(s.Dark, new(0, y + 0.03f, -0.046f), new(0.008f, 0.024f, 0.01f), 0.002f, Quaternion.CreateFromAxisAngle(Vector3.UnitX, -0.6f));
                // The barrel's block is 0.0125 wide, so 0.0064 puts the groove just outside its
                // half width of 0.00625. The pistols with a slide get theirs after the switch, at
                // another width.
                if (s.Glows)
                    Groove(s, 0.0064f, y, 0.05f + length * 0.48f, length * 0.6f);
                s.LaunchPoint = new(0, y + 0.011f, 0.055f + length);
                break;
            case 5: // A flare gun, wide in the mouth.
                s.Box(s.Dark, new(0, y - 0.002f, 0), new(0.03f, 0.044f, 0.085f), 0.007f);
                s.Box(s.Trim, new(0, y + 0.024f, -0.042f), new(0.01f, 0.028f, 0.012f), 0.003f, Quaternion.CreateFromAxisAngle(Vector3.UnitX, -0.5f));
                var tube = s.Id == 11007 ? new(Colour.Hex(0xD24A18), 0.5f) : body;
                // Measured from the lathe's start at z 0.02, so the rim comes out at z = length *
                // 0.8, which the glow and the launch point below rely on. It must stay above
                // 0.074, or the flare would begin before the step at 0.034 and the profile would
                // fold back.
                var mouth = length * 0.8f - 0.02f;
                s.Lathe(
                    tube,
                    new(0, y + 0.008f, 0.02f),
                    Vector3.UnitZ,
                    [(0, 0), (0, 0.026f), (0.03f, 0.026f), (0.034f, 0.022f), (mouth - 0.04f, 0.022f), (mouth - 0.012f, 0.031f), (mouth, 0.031f), (mouth, 0)],
                    12,
                    1,
                    ring =>
                        ring is 1 or 5 ? s.Trim
                        : ring == 4 ? s.Edge
                        : tube
                );
                // Narrower than the mouth, 0.019 against 0.031, and 0.003 past the rim, so the
                // light shows as a disc within it.
                s.Tube(s.Glow, new(0, y + 0.008f, length * 0.8f - 0.01f), new(0, y + 0.008f, length * 0.8f + 0.003f), 0.019f);
                s.LaunchPoint = new(0, y + 0.008f, length * 0.82f);
                break;
            case 6: // Coils around a barrel of light.
            {
                s.Box(body, new(0, y, 0.02f), new(0.036f, 0.05f, 0.15f), 0.01f);
                s.Tube(s.Glow, new(0, y + 0.004f, 0.08f), new(0, y + 0.004f, 0.07f + length), 0.009f);
                // The spacing follows the length: at 0.24 the coils start at z 0.1, 0.155, 0.21
                // and 0.266. The last ends near 0.288, short of the light's end at 0.31.
                for (var i = 0; i < 4; i++)
                    s.Lathe(
                        s.Trim,
                        new(0, y + 0.004f, 0.1f + i * length * 0.23f),
                        Vector3.UnitZ,
                        [(0, 0), (0, 0.018f), (0.006f, 0.022f), (0.016f, 0.022f), (0.022f, 0.018f), (0.022f, 0)],
                        8
                    );
                s.LaunchPoint = new(0, y + 0.004f, 0.075f + length);
                break;
            }
            default: // A pistol with a slide.
                // The slide's front end. Only half the length counts here, so a length of 0.224
                // puts it at z 0.152.
                var front = 0.04f + length / 2;
                // Outline points are (z, y), and the number before them is the thickness across x.
                s.Plate(
                    body,
                    0.027f,
                    [
                        new(-0.062f, y - 0.006f),
                        new(-0.064f, y + 0.018f),
                        new(-0.056f, y + 0.025f),
                        new(front - 0.014f, y + 0.025f),
                        new(front, y + 0.014f),
                        new(front, y - 0.006f),
                    ],
                    0.004f
                );
                // The frame with its rail, below the slide.
                s.Plate(
                    s.Dark,
                    0.024f,
                    [
                        new(-0.066f, y - 0.004f),
                        new(front - 0.02f, y - 0.004f),
                        new(front - 0.026f, y - 0.021f),
                        new(0.068f, y - 0.021f),
                        new(0.03f, y - 0.028f),
                        new(-0.03f, y - 0.03f),
                        new(-0.05f, y - 0.014f),
                    ],
                    0.003f
                );
                s.Parts.Level = 0;
                // The ribs are 0.0278 wide against the slide's 0.027, so 0.0004 of each shows on
                // either side.
                for (var i = 0; i < 5; i++)
                    s.Box(s.Dark, new(0, y + 0.009f, -0.052f + i * 0.0065f), new(0.0278f, 0.022f, 0.0028f), 0.0008f);
                // Shifted to +x so that it breaks through the right side only: it reaches 0.01425
                // there, past the slide's 0.0135, and stays buried on the left.
                s.Box(s.Edge, new(0.003f, y + 0.0205f, 0.038f), new(0.0225f, 0.0105f, 0.034f), 0.002f);
                s.Parts.Level = -1;
                s.Tube(s.Edge, new(0, y + 0.01f, front - 0.01f), new(0, y + 0.01f, front + 0.007f), 0.0078f, 12);
                s.Parts.Level = 0;
                s.Tube(s.Dark, new(0, y + 0.01f, front + 0.006f), new(0, y + 0.01f, front + 0.0075f), 0.005f, 8);
                s.Box(s.Dark, new(0, y + 0.028f, -0.05f), new(0.016f, 0.008f, 0.009f), 0.0015f);
                s.Box(s.Trim, new(0, y + 0.008f, -0.066f), new(0.007f, 0.018f, 0.01f), 0.002f, Quaternion.CreateFromAxisAngle(Vector3.UnitX, -0.3f));
                s.Parts.Level = -1;
                // Where the barrel's tip ends, front + 0.007. The silencer moves it on by 0.14, so
                // the launch point has to be worked out after that.
                var end = 0.047f + length / 2;
                if (style == 2) // With a silencer.
                {
                    s.Tube(s.Dark, new(0, y + 0.009f, end - 0.01f), new(0, y + 0.009f, end + 0.14f), 0.0165f, 12);
                    end += 0.14f;
                }
                if (style == 4) // And a long magazine.
                    s.Box(s.Dark, new(0, -0.095f, -0.028f), new(0.02f, 0.08f, 0.03f), 0.004f, Quaternion.CreateFromAxisAngle(Vector3.UnitX, 0.2f));
                s.LaunchPoint = new(0, y + 0.009f, end + 0.005f);
                s.Box(s.Dark, new(0, y + 0.029f, length * 0.5f + 0.025f), new(0.005f, 0.008f, 0.01f), 0.001f);
                break;
        }
        TriggerGuard(s, 0.032f, 0.042f);
        // 0.0135 is half the slide's thickness of 0.027. Revolvers have had their groove already,
        // and styles 5 and 6 have glowing parts of their own.
        if (s.Glows && style is >= 2 and <= 4)
            Groove(s, 0.0135f, y + 0.008f, 0.07f, length * 0.4f);
        if (s.Rarity >= 5 && style != 6)
            s.Box(s.Trim, new(0, y - (style is 1 or 5 ? 0.02f : 0.03f), length * 0.42f), new(0.02f, 0.02f, 0.05f), 0.005f);
        // Value throws if LaunchPoint is still null, which is what a new case that forgot to set
        // it would run into.
        s.HitSegment = (new(0, y, 0), s.LaunchPoint!.Value);
    }

    /// <summary>
    /// Needs an id of at least FirstRifle. The receiver, stock and fore-end are common to all
    /// styles; the switch adds what lies ahead of them, the magazine and the sights.
    /// </summary>
    public static void Rifle(WeaponBuilder s)
    {
        var size = s.Size;
        // Within the fore-end, which runs from z 0.175 to 0.36, and just below it. Move the two
        // together, or the left hand will hold air.
        s.SecondGrip = new(0, 0.012f, 0.26f);
        Grip(s, 0.035f, 0.085f);
        const float y = 0.07f;
        var (stock, length) = (s.Rarity <= 2 || s.Id is 11556 or 11557 ? s.Wood : s.Dark, (0.42f + s.Rarity * 0.02f) * size);
        var style = StyleOf(s, RifleStyles, FirstRifle);
        // The receiver, and the stock behind it.
        s.Box(s.Steel, new(0, y + 0.012f, 0.04f), new(0.04f, 0.042f, 0.28f), 0.008f);
        s.Box(s.Dark, new(0, y - 0.018f, 0.03f), new(0.034f, 0.032f, 0.24f), 0.006f);
        // The port and the bolt's handle on the right.
        s.Parts.Level = 0;
        // Its outer face is at x 0.021, just proud of the receiver's side at 0.02.
        s.Box(s.Dark, new(0.0195f, y + 0.016f, 0.075f), new(0.003f, 0.018f, 0.06f), 0.001f);
        s.Tube(s.Edge, new(0.018f, y + 0.016f, 0.02f), new(0.043f, y + 0.008f, 0.014f), 0.0045f, 8);
        s.Ball(s.Trim, new(0.045f, y + 0.007f, 0.013f), 0.0075f, 8);
        s.Parts.Level = -1;
        s.Plate(
            stock,
            0.036f,
            [new(-0.09f, y + 0.026f), new(-0.36f, y + 0.02f), new(-0.37f, y - 0.1f), new(-0.335f, y - 0.105f), new(-0.2f, y - 0.03f), new(-0.09f, y - 0.028f)],
            0.009f
        );
        s.Box(s.Dark, new(0, y - 0.04f, -0.37f), new(0.034f, 0.125f, 0.014f), 0.004f);
        // What the left hand holds.
        s.Lathe(
            stock,
            new(0, y - 0.022f, 0.175f),
            Vector3.UnitZ,
            [(0, 0), (0, 0.026f), (0.012f, 0.032f), (0.17f, 0.03f), (0.185f, 0.022f), (0.185f, 0)],
            8,
            0.8f
        );
        s.Parts.Level = 0;
        for (var i = 0; i < 4; i++)
            s.Box(s.Dark, new(0, y - 0.02f, 0.212f + i * 0.034f), new(0.0515f, 0.009f, 0.018f), 0.002f);
        s.Parts.Level = -1;
        // The muzzle's z, at 0.7 for rarity 5 and size 1. The cases may move it, and Barrel and
        // the launch point read it as it then stands.
        var end = 0.18f + length;
        switch (style)
        {
            case 0: // A carbine with a curved magazine.
                Barrel(0.0105f);
                s.Plate(s.Dark, 0.024f, [new(0.055f, y - 0.02f), new(0.115f, y - 0.02f), new(0.15f, y - 0.15f), new(0.098f, y - 0.165f)], 0.004f);
                break;
            case 1: // Long, with a scope.
                // Has to come before the call to Barrel, which uses the value of end at that
                // moment.
                end += 0.14f;
                Barrel(0.0095f);
                s.Lathe(
                    s.Dark,
                    new(0, y + 0.064f, -0.055f),
                    Vector3.UnitZ,
                    [(0, 0), (0, 0.022f), (0.05f, 0.022f), (0.07f, 0.014f), (0.17f, 0.014f), (0.2f, 0.026f), (0.25f, 0.026f), (0.25f, 0.018f), (0.24f, 0)],
                    12,
                    1,
                    ring => ring == 7 ? s.Glow : s.Dark
                );
                // The two mounts reach from y + 0.027 to y + 0.057, so they sink into the
                // receiver's top at y + 0.033 and into the scope's narrow tube, whose underside is
                // at y + 0.05.
                foreach (var z in (ReadOnlySpan<float>)[0.01f, 0.1f])
                    s.Box(s.Dark, new(0, y + 0.042f, z), new(0.014f, 0.03f, 0.02f), 0.003f);
                s.Box(s.Dark, new(0, y - 0.045f, 0.09f), new(0.024f, 0.05f, 0.06f), 0.005f);
                break;
            case 2: // An assault rifle with rails.
                Barrel(0.0105f);
                s.Box(s.Dark, new(0, y + 0.041f, 0.11f), new(0.024f, 0.018f, 0.42f), 0.003f);
                s.Box(s.Trim, new(0, y + 0.068f, 0.03f), new(0.03f, 0.042f, 0.07f), 0.008f);
                s.Box(s.Glow, new(0, y + 0.07f, 0.065f), new(0.02f, 0.024f, 0.003f), 0.001f);
                s.Box(s.Dark, new(0, y - 0.085f, 0.1f), new(0.025f, 0.13f, 0.058f), 0.005f, Quaternion.CreateFromAxisAngle(Vector3.UnitX, -0.15f));
                break;
            case 3: // Two wide barrels and a drum.
                end -= 0.05f;
                // With centres 0.034 apart and a radius of 0.0165, the barrels leave a gap of
                // 0.001 between them.
                foreach (var x in (ReadOnlySpan<float>)[0.017f, -0.017f])
                    s.Tube(s.Steel, new(x, y + 0.012f, 0.16f), new(x, y + 0.012f, end), 0.0165f, 12);
                // Turned around the x axis and started at -0.035, so its width of 0.07 is centred
                // under the receiver.
                s.Lathe(
                    s.Trim,
                    new(-0.035f, y - 0.08f, 0.1f),
                    Vector3.UnitX,
                    [(0, 0), (0, 0.056f), (0.006f, 0.062f), (0.064f, 0.062f), (0.07f, 0.056f), (0.07f, 0)],
                    14
                );
                break;
            default: // Rails that throw light.
                foreach (var rail in (ReadOnlySpan<float>)[1, -1])
                    s.Box(s.Steel, new(0, y + 0.012f + rail * 0.022f, 0.16f + length * 0.5f), new(0.022f, 0.014f, length * 1.02f), 0.004f);
                s.Box(s.Glow, new(0, y + 0.012f, 0.16f + length * 0.48f), new(0.008f, 0.018f, length * 0.94f), 0.002f);
                // Spread evenly from z 0.38 to 0.14 + length: for a length of 0.52 they stand at
                // 0.38, 0.473, 0.567 and 0.66, the last still on the rails. A length under 0.24
                // would run them backwards.
                for (var i = 0; i < 4; i++)
                    s.Box(s.Trim, new(0, y + 0.012f, 0.38f + i * (length - 0.24f) / 3), new(0.034f, 0.072f, 0.018f), 0.005f);
                s.Lathe(s.Glow, new(0, y - 0.03f, 0.1f), -Vector3.UnitY, [(0, 0), (0, 0.02f), (0.09f, 0.02f), (0.09f, 0)], 8);
                break;
        }
        s.LaunchPoint = new(0, y + 0.012f, end + 0.01f);
        TriggerGuard(s, 0.036f, 0.045f);
        if (s.Rarity >= 5)
            foreach (var x in (ReadOnlySpan<float>)[1, -1])
                s.Plate(s.Trim, 0.006f, [new(-0.08f, y - 0.02f), new(0.16f, y - 0.02f), new(0.19f, y + 0.025f), new(-0.02f, y + 0.025f)], 0.002f, x * 0.0225f);
        // One glowing band for each step of rarity, 0.04 apart, so rarity 4 has them at z 0.39,
        // 0.43, 0.47 and 0.51. Style 3 needs wider ones to go around both barrels, which are 0.067
        // across. Style 4 is left out, as its core glows anyway.
        if (s.Element != Elemental.None && style != 4)
            for (var i = 0; i < s.Rarity; i++)
                s.Box(s.Glow, new(0, y + 0.012f, 0.39f + i * 0.04f), new(style == 3 ? 0.07f : 0.024f, style == 3 ? 0.037f : 0.024f, 0.006f), 0.002f);
        // The plates added at rarity 5 have their outer face at 0.0225 + 0.003 = 0.0255, so the
        // groove moves out to 0.0258; on the bare receiver 0.02 would do, but under the plates it
        // would be hidden.
        if (s.Glows)
            Groove(s, s.Rarity >= 5 ? 0.0258f : 0.02f, y + 0.004f, 0.05f, 0.12f);
        s.HitSegment = (new(0, y, 0.1f), s.LaunchPoint.Value);

        // A round barrel with a thicker muzzle and a front sight. It starts at z 0.16, inside the
        // receiver, which ends at 0.18, so no gap shows. The muzzle ends 0.005 past end, still
        // behind the launch point at end + 0.01.
        void Barrel(float radius)
        {
            s.Tube(s.Steel, new(0, y + 0.012f, 0.16f), new(0, y + 0.012f, end), radius);
            s.Lathe(
                s.Dark,
                new(0, y + 0.012f, end - 0.045f),
                Vector3.UnitZ,
                [(0, 0), (0, radius * 1.5f), (0.01f, radius * 1.75f), (0.045f, radius * 1.75f), (0.05f, radius * 1.3f), (0.05f, 0)],
                8
            );
            s.Box(s.Dark, new(0, y + 0.034f, end - 0.075f), new(0.006f, 0.03f, 0.012f), 0.002f);
        }
    }

    /// <summary>
    /// Past the end of the string the style is the id's remainder by 5, so gun 11022 gets 2, the
    /// silencer, and rifle 11568 gets 3, the twin barrels. An id below first gives a negative index
    /// and throws.
    /// </summary>
    private static int StyleOf(WeaponBuilder s, string styles, int first) => s.Id - first < styles.Length ? styles[s.Id - first] - '0' : s.Id % 5;

    /// <summary>
    /// The outline starts 0.012 above top, to sink into the body, and goes down to top - length
    /// while leaning back. For a gun that is from y 0.042 to -0.065.
    /// </summary>
    private static void Grip(WeaponBuilder s, float top, float length)
    {
        var wrap = s.Rarity <= 2 ? s.Wood : s.Leather;
        s.Plate(
            wrap,
            0.029f,
            [
                new(-0.022f, top + 0.012f),
                new(0.02f, top + 0.012f),
                new(0.008f, top - length * 0.5f),
                new(-0.002f, top - length),
                new(-0.045f, top - length + 0.006f),
                new(-0.034f, top - length * 0.5f),
            ],
            0.007f
        );
        // The studs are centred at x 0.0145, half the grip's thickness of 0.029, so half of each
        // ball stands out.
        if (s.Rarity >= 3)
            foreach (var x in (ReadOnlySpan<float>)[1, -1])
                s.Ball(s.Trim, new(x * 0.0145f, top - length * 0.45f, -0.013f), 0.006f, 6);
    }

    /// <summary>A line of light between dark lips, on both sides of a body.</summary>
    private static void Groove(WeaponBuilder s, float x, float y, float z, float length)
    {
        // Here x is the distance from the middle to the body's side, and z is the centre of the
        // line. The lips stand out 0.0015 and the light only 0.0006, so it looks sunken. Their
        // inner edges are 0.0025 above and below y, just what the light's height of 0.005 fills.
        foreach (var side in (ReadOnlySpan<float>)[x, -x])
        {
            foreach (var up in (ReadOnlySpan<float>)[0.0042f, -0.0042f])
                s.Box(s.Dark, new(side, y + up, z), new(0.003f, 0.0034f, length + 0.008f), 0.001f);
            s.Box(s.Glow, new(side, y, z), new(0.0012f, 0.005f, length), 0.0004f);
        }
    }

    /// <summary>
    /// Here y and z place the trigger's top, and the bow hangs around it. Leaves Parts.Level at -1
    /// whatever it was before.
    /// </summary>
    private static void TriggerGuard(WeaponBuilder s, float y, float z)
    {
        const int Steps = 6;
        s.Parts.Level = 0;
        var from = Bow(0);
        // Each tube starts where the last one ended, so the bow has no gaps: seven points make six
        // tubes.
        for (var i = 1; i <= Steps; i++)
        {
            var to = Bow(i);
            s.Tube(s.Dark, from, to, 0.0034f, 6);
            from = to;
        }
        s.Tube(s.Trim, new(0, y + 0.002f, z + 0.004f), new(0, y - 0.01f, z + 0.001f), 0.003f, 6);
        // Starts 0.001 above the end of the upper piece, so the bend in the trigger stays closed.
        s.Tube(s.Trim, new(0, y - 0.009f, z + 0.001f), new(0, y - 0.02f, z + 0.006f), 0.0028f, 6);
        s.Parts.Level = -1;

        Vector3 Bow(int step)
        {
            // Half a circle, slightly stretched: step 0 is the front end at z + 0.028, step 3 the
            // lowest point at y - 0.027, and step 6 the back end at z - 0.024.
            var (sin, cos) = MathF.SinCos(step * MathF.PI / Steps);
            return new(0, y + 0.002f - 0.029f * sin, z + 0.002f + 0.026f * cos);
        }
    }
}
