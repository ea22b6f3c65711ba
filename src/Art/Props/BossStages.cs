/*
 * Builds a thin floor mesh for a theme and holds it in one Kept entry per theme. Of runs Build
 * inside a scale that presses all heights down, then passes the result through Worn, which marks
 * the vertices with the stage grain. Build picks a design by the type of the theme, and the
 * designs draw with the shared helpers Polar, Disc, Circle, Arc and Ray. Those helpers set
 * builder.Surface and leave it set, so a design must choose its surface again before it draws
 * anything directly after them.
 */
using System.Collections.Concurrent;

namespace GreyBastion.Art;

/// <summary>The flat, round floor on which each theme's boss is fought.</summary>
public static class BossStages
{
    /// <summary>
    /// Base, Inlay and Top are layers that must keep this order, or the patterns sink into the
    /// ground they lie on. They are heights before Of multiplies them by Flatness: Top ends up at
    /// 0.033 * 0.06, about 0.002 above the floor. Widths and radii are not scaled.
    /// </summary>
    private const float Radius = 6,
        Base = 0.015f,
        Inlay = 0.024f,
        Top = 0.033f,
        Flatness = 0.06f;

    /// <summary>
    /// When threads race, GetOrAdd may run its factory more than once for a theme, but it stores
    /// one entry and all callers read Value from that one.
    /// </summary>
    private static readonly ConcurrentDictionary<Theme, Kept<MeshData>> meshes = new();

    private static readonly Surface iron = new(Colour.Hex(0x33363C), 0.45f, 0.7f),
        steel = new(Colour.Hex(0x848A90), 0.35f, 0.7f),
        brass = new(Colour.Hex(0xB08840), 0.35f, 0.8f),
        pit = new(Colour.Hex(0x08090B), 0.9f),
        wood = new(Colour.Hex(0x7A5636), 0.75f),
        white = new(Colour.Hex(0xB4B8B8), 0.7f),
        red = new(Colour.Hex(0x8E2A20), 0.7f),
        yellow = new(Colour.Hex(0xB48C24), 0.6f),
        ice = new(Colour.Hex(0x4A6E82), 0.1f, 0, 0.03f);

    /// <summary>The stage of a theme. It is as thin as paint, or it would show through the sheets and stains that lie on it.</summary>
    public static MeshData Of(Theme theme) =>
        meshes
            .GetOrAdd(
                theme,
                static theme => new(() => Worn(Model.Of(builder => builder.At(Matrix4x4.CreateScale(1, Flatness, 1), () => Build(builder, theme))).Plain!))
            )
            .Value;

    /// <summary>
    /// Returns a new mesh and leaves the given one unchanged; the index data is passed on as it is.
    /// It calls itself for the Lods, so that the coarser meshes carry the same grain, and stops at
    /// a mesh that has none.
    /// </summary>
    private static MeshData Worn(MeshData mesh) =>
        new()
        {
            Vertices = [.. mesh.Vertices.Select(static vertex => vertex with { Surface = vertex.Surface with { Grain = Grain.Stage } })],
            Indices = mesh.Indices,
            Lods = [.. mesh.Lods.Select(Worn)],
        };

    /// <summary>
    /// Matches on the type of the theme, and a few cases then pick colours by testing the type
    /// again. A theme without a case of its own gets the Seal design.
    /// </summary>
    private static void Build(ModelBuilder builder, Theme theme)
    {
        builder.Occludes = false;
        // The stone designs start from the theme's own floor at 0.8 of its colour, which sets the
        // stage off from the floor around it.
        var stone = theme.Floor with { Albedo = theme.Floor.Albedo * 0.8f };
        var light = Walls.Light(theme.GuideColour, 2);
        switch (theme)
        {
            case FoundryTheme or BoilerRoomTheme:
                Embers(builder, Colour.Hex(0xFF6418));
                Grate(builder, iron, theme is FoundryTheme ? yellow : brass);
                break;
            case RefineryTheme:
                Embers(builder, Colour.Hex(0x78E020));
                Grate(builder, steel, yellow);
                break;
            case BurningWardsTheme:
                Burnt(builder, stone);
                break;
            case ColdStorageTheme or IceLaboratoryTheme or FrozenDocksTheme:
                Ice(builder, theme is IceLaboratoryTheme ? light : steel);
                break;
            case CellBlockTheme:
                Cells(builder, stone);
                break;
            case MachineHallsTheme:
                Clock(builder, stone);
                break;
            case LanternRoomTheme:
                Sun(builder, stone, light);
                break;
            case SignalDeckTheme:
                Radar(builder, light);
                break;
            case SwitchHallsTheme:
                Contacts(builder, light);
                break;
            case BarracksTheme:
                Ring(builder);
                break;
            case ArsenalTheme:
                Turntable(builder, stone);
                break;
            default:
                Seal(builder, stone);
                break;
        }
    }

    // Glowing coals or acid below a grate.
    private static void Embers(ModelBuilder builder, Colour colour) =>
        builder.Patch(
            32,
            8,
            static (turn, out_) => Polar(turn * 360, out_ * (Radius - 0.2f), Base),
            material: (turn, out_) =>
            {
                // This point only feeds the noise, so its radius of 5 need not match the patch.
                // Adding 8 keeps both coordinates positive, from 3 to 13.
                var at = Polar(turn * 360, out_ * 5, 0);
                // Squaring keeps most of the bed dim and leaves few hot spots: noise of 0.5 gives
                // a heat of 0.25, and so 0.475 of the colour.
                var heat = MathF.Pow(Noise.Fractal(at.X + 8, at.Z + 8, 64, 3, 5), 2);
                return new(colour * (0.25f + 0.9f * heat), 0.6f, 0, 0.3f + 3.2f * heat);
            }
        );

    /// <summary>
    /// Lays bars over the embers, which are drawn first and show through the gaps between them.
    /// </summary>
    private static void Grate(ModelBuilder builder, Surface bars, Surface rim)
    {
        builder.Surface = bars;
        for (var i = -13; i <= 13; i++)
        {
            // Half the chord of the circle at this bar, as 0.19 is 0.436 squared. The last bar,
            // 13, gets the root of 36 - 32.11, about 1.97; a bar 14 would need the root of a
            // negative number, so spacing, count and radius have to change together.
            var reach = MathF.Sqrt(Radius * Radius - i * i * 0.19f);
            builder.Beam(new(i * 0.436f, Top, -reach), new(i * 0.436f, Top, reach), 0.22f, 0.03f, 0.004f);
        }
        foreach (var z in (ReadOnlySpan<float>)[-3.6f, 0, 3.6f])
            builder.Beam(new(-MathF.Sqrt(Radius * Radius - z * z), Top, z), new(MathF.Sqrt(Radius * Radius - z * z), Top, z), 0.34f, 0.04f, 0.004f);
        Circle(builder, bars, Radius, 0.6f, Top);
        for (var i = 0; i < 24; i += 2)
            Arc(builder, rim, i * 15, 15, Radius, 0.3f, Top + 0.01f);
    }

    /// <summary>
    /// Draws eleven broken cracks that run outwards from a scorched middle. Their shape comes from
    /// hashes of the loop counters, so it does not differ from one build to the next.
    /// </summary>
    private static void Burnt(ModelBuilder builder, Surface stone)
    {
        var (black, ember) = (new Surface(Colour.Hex(0x14110F), 0.95f), new Surface(Colour.Hex(0xFF5A14), 0.7f, 0, 3));
        Disc(builder, stone with { Albedo = Colour.Hex(0x3A342E) }, Radius, Base);
        for (var i = 0; i < 11; i++)
        {
            // Cracks that still glow.
            var (from, heading) = (0.6f, i * 33f);
            for (var step = 0; step < 5; step++)
            {
                // A hash of 0.5 moves the crack 0.95 outwards and keeps its heading; other values
                // bend it to either side.
                var (to, next) = (from + 0.6f + 0.7f * Noise.Hash(i * 7 + step), heading + 26 * (Noise.Hash(i * 11 + step) - 0.5f));
                // The first three pieces glow and the last two are burnt out, while the width
                // shrinks from 0.09 to 0.042.
                builder.Surface = step < 3 ? ember : black;
                builder.Beam(Polar(heading, from, Inlay), Polar(next, MathF.Min(to, Radius - 0.2f), Inlay), 0.09f - step * 0.012f, 0.012f, 0);
                (from, heading) = (to, next);
            }
        }
        // Covers radii 0.1 to 0.9 and so hides where the cracks begin, at 0.6.
        Circle(builder, black, 0.9f, 0.8f, Inlay);
        Circle(builder, black, Radius, 0.35f, Inlay);
    }

    private static void Ice(ModelBuilder builder, Surface rim)
    {
        Disc(builder, ice, Radius, Base);
        builder.Surface = new(Colour.Hex(0xA8C4D4), 0.6f);
        for (var i = 0; i < 9; i++)
        {
            var (from, heading) = (0.2f, i * 40f);
            for (var step = 0; step < 6; step++)
            {
                var (to, next) = (from + 0.5f + 0.9f * Noise.Hash(i * 5 + step), heading + 40 * (Noise.Hash(i * 13 + step) - 0.5f));
                builder.Beam(Polar(heading, from, Inlay), Polar(next, MathF.Min(to, Radius - 0.3f), Inlay), 0.05f, 0.006f, 0);
                // Steps 1, 3 and 5 add a side branch, which leaves from the start of the piece at
                // 24 degrees to it.
                if (step % 2 == 1)
                    builder.Beam(Polar(heading, from, Inlay), Polar(heading + 24, MathF.Min(from + 0.9f, Radius - 0.3f), Inlay), 0.03f, 0.006f, 0);
                (from, heading) = (to, next);
            }
        }
        Circle(builder, rim, Radius, 0.2f, Inlay);
    }

    // Barred pits around a drain.
    private static void Cells(ModelBuilder builder, Surface stone)
    {
        Disc(builder, stone, Radius, Base);
        for (var cell = 0; cell < 8; cell++)
            builder.At(
                Vector3.Zero,
                cell * 45 + 22.5f,
                () =>
                {
                    // The pit is set again for each cell because the cell before it ends on iron.
                    // It is a dark sheet and not a hole; the bars above it make it look deep.
                    builder.Surface = pit;
                    builder.Box(new(0, Base + 0.005f, 4.1f), new(1.9f, 0.01f, 2.1f), 0, Sides.Bottom);
                    builder.Surface = iron;
                    for (var bar = -3; bar <= 3; bar++)
                        builder.Box(new(bar * 0.28f, Top, 4.1f), new(0.08f, 0.03f, 2.2f), 0.004f, Sides.Bottom);
                    // Three crossbars, at both ends and in the middle. They sit 0.005 higher than
                    // the long bars, so their tops do not coincide.
                    for (var end = -1; end <= 1; end++)
                        builder.Box(new(0, Top + 0.005f, 4.1f + end * 1.06f), new(2.05f, 0.035f, 0.14f), 0.004f, Sides.Bottom);
                }
            );
        Circle(builder, iron, Radius, 0.25f, Inlay);
        Disc(builder, pit, 0.7f, Inlay);
        for (var bar = -2; bar <= 2; bar++)
            builder.Beam(new(bar * 0.25f, Top, -0.62f), new(bar * 0.25f, Top, 0.62f), 0.07f, 0.02f, 0);
        Circle(builder, iron, 0.75f, 0.16f, Top);
    }

    /// <summary>
    /// Draws a clock face with 60 marks, two hands and a hub.
    /// </summary>
    private static void Clock(ModelBuilder builder, Surface stone)
    {
        Disc(builder, stone with { Albedo = Colour.Hex(0x9A9278) }, Radius, Base);
        // Despite its name, hour counts minute marks of 6 degrees. Mark 15 is long and 0.34 wide,
        // mark 5 is long and 0.2 wide, and mark 7 is short and 0.05 wide.
        for (var hour = 0; hour < 60; hour++)
            Ray(
                builder,
                iron,
                hour * 6,
                hour % 5 == 0 ? 4.2f : 5.1f,
                5.4f,
                hour % 15 == 0 ? 0.34f
                    : hour % 5 == 0 ? 0.2f
                    : 0.05f
            );
        Circle(builder, brass, Radius, 0.3f, Inlay);
        Circle(builder, iron, 5.5f, 0.08f, Inlay);
        Circle(builder, brass, 2.2f, 0.1f, Inlay);
        builder.Surface = iron;
        foreach (var (heading, length, width) in (ReadOnlySpan<(float, float, float)>)[(-58, 3.1f, 0.34f), (24, 4.7f, 0.22f)])
        {
            // The hand starts 0.9 behind the centre, and the next two beams meet 0.4 past its
            // length to form the arrowhead. The longer hand so ends at 5.1, among the marks.
            builder.Beam(Polar(heading + 180, 0.9f, Top), Polar(heading, length, Top), width, 0.02f, 0.004f);
            builder.Beam(Polar(heading - 6, length - 0.5f, Top), Polar(heading, length + 0.4f, Top), width, 0.02f, 0);
            builder.Beam(Polar(heading + 6, length - 0.5f, Top), Polar(heading, length + 0.4f, Top), width, 0.02f, 0);
        }
        // Drawn higher than the hands to cover the place where they cross.
        Disc(builder, brass, 0.55f, Top + 0.015f);
    }

    private static void Sun(ModelBuilder builder, Surface marble, Surface light)
    {
        Disc(builder, marble with { Albedo = Colour.Hex(0x34323E) }, Radius, Base);
        builder.Surface = brass;
        for (var ray = 0; ray < 16; ray++)
        {
            // Even rays are long and wide, odd ones short and narrow. They start at 1.7, under the
            // brass circle that covers 1.45 to 1.75.
            var (length, wide) = (ray % 2 == 0 ? 5.3f : 3.9f, ray % 2 == 0 ? 0.42f : 0.28f);
            // The plate is outlined upright in x and y. The first rotation lays it flat, which
            // turns its two depths, Inlay and Base, into heights; the second turns it to its
            // heading. In the other order the rays would not spread over the floor.
            builder.At(
                Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateFromQuaternion(Angles.Rotation(ray * 22.5f)),
                () => builder.Plate([new(-wide, 1.7f), new(wide, 1.7f), new(0.02f, length), new(-0.02f, length)], Inlay, Base)
            );
        }
        Circle(builder, brass, 1.75f, 0.3f, Top);
        Circle(builder, light, 1.35f, 0.08f, Top);
        Circle(builder, brass, Radius, 0.18f, Inlay);
        Circle(builder, light, 5.65f, 0.05f, Inlay);
    }

    /// <summary>
    /// Layers matter here: the sweep lies at Base + 0.004, above the ground disc but below the
    /// rings and spokes at Inlay, which stay visible across it.
    /// </summary>
    private static void Radar(ModelBuilder builder, Surface light)
    {
        Disc(builder, new(Colour.Hex(0x22263A), 0.45f, 0.3f), Radius, Base);
        for (var ring = 1; ring <= 4; ring++)
            Circle(builder, light, ring * 1.36f, 0.04f, Inlay);
        // Every third spoke reaches the outermost ring, at 4 * 1.36 = 5.44; the others are short
        // ticks at the centre.
        for (var ray = 0; ray < 12; ray++)
            Ray(builder, light, ray * 30, 0.2f, ray % 3 == 0 ? 5.44f : 0.6f, 0.035f);
        // The sweep, which fades behind its leading edge.
        builder.Patch(
            10,
            2,
            static (turn, out_) => Polar(20 + turn * 56, out_ * 5.4f, Base + 0.004f),
            material: (turn, _) => new(light.Albedo * (0.08f + 0.5f * turn * turn), 0.3f, 0, 0.2f + turn * turn)
        );
        // Steps of 77 degrees scatter the seven dots around the dial without a visible pattern,
        // and the hash sets how far out each one lies.
        for (var i = 0; i < 7; i++)
            builder.At(Polar(i * 77, 1.2f + 3.8f * Noise.Hash(i), Inlay), 0, () => Disc(builder, light, 0.09f, 0.006f));
        Circle(builder, steel, Radius, 0.35f, Top);
    }

    /// <summary>
    /// Draws eight copper pads, each joined to the middle by a zigzag wire, inside a striped
    /// border.
    /// </summary>
    private static void Contacts(ModelBuilder builder, Surface light)
    {
        Disc(builder, new(Colour.Hex(0x26292C), 0.85f), Radius, Base);
        for (var i = 0; i < 8; i++)
        {
            builder.At(Polar(i * 45, 4.2f, Inlay), 0, () => Disc(builder, new(Colour.Hex(0xB06A3C), 0.3f, 0.8f), 0.62f, 0.01f));
            // Each piece ends at the heading where the next begins: step 0 goes from +4 to -4
            // degrees, step 1 back to +4. The last one ends at radius 3.6, just inside the pad,
            // whose near edge is at 4.2 - 0.62 = 3.58.
            for (var step = 0; step < 5; step++)
                builder.Beam(
                    Polar(i * 45 + (step % 2 == 0 ? 4 : -4), 1.1f + step * 0.5f, Inlay),
                    Polar(i * 45 + (step % 2 == 0 ? -4 : 4), 1.6f + step * 0.5f, Inlay),
                    0.05f,
                    0.01f,
                    0
                );
        }
        Circle(builder, light, 1, 0.07f, Inlay);
        // 32 stripes of 11.25 degrees close the circle exactly, and the even count lets the two
        // colours alternate across the seam.
        for (var i = 0; i < 32; i++)
            Arc(builder, i % 2 == 0 ? yellow : pit, i * 11.25f, 11.25f, Radius, 0.5f, Inlay);
    }

    // Planks with a boxing ring painted on them.
    private static void Ring(ModelBuilder builder)
    {
        const float Side = 4.4f;
        // Eighteen planks have their centres from -4.25 to 4.25, with gaps of 0.02. Their tops are
        // at 0.03, so the paint at Top lies just above them.
        for (var i = -9; i < 9; i++)
        {
            builder.Surface = wood with { Albedo = wood.Albedo * (0.75f + 0.4f * Noise.Hash(i + 20)) };
            builder.Box(new((i + 0.5f) * 0.5f, Base, 0), new(0.48f, 0.03f, Side * 2 + 0.6f), 0.004f, Sides.Bottom);
        }
        builder.Surface = white;
        for (var edge = 0; edge < 4; edge++)
            builder.At(Vector3.Zero, edge * 90, () => builder.Box(new(0, Top, Side - 0.3f), new(Side * 2 - 0.4f, 0.012f, 0.16f), 0, Sides.Bottom));
        builder.Surface = red;
        // Each mark is a chevron of two beams that meet on the centre line; the three marks are
        // 1.1 apart.
        for (var mark = 0; mark < 3; mark++)
        for (var side = -1; side <= 1; side += 2)
            builder.Beam(new(0, Top, 1.3f - mark * 1.1f), new(side * 1.5f, Top, 0.1f - mark * 1.1f), 0.42f, 0.012f, 0);
        for (var corner = 0; corner < 4; corner++)
            builder.At(Polar(corner * 90 + 45, Side * 1.36f, Top), 0, () => Disc(builder, corner % 2 == 0 ? red : iron, 0.4f, 0.03f));
    }

    /// <summary>
    /// Draws a ring of track with a straight track across it. Rails lie at Top and sleepers at
    /// Inlay, so the rails pass over them.
    /// </summary>
    private static void Turntable(ModelBuilder builder, Surface stone)
    {
        Disc(builder, stone, Radius, Base);
        foreach (var radius in (ReadOnlySpan<float>)[5.2f, 4.5f])
            Circle(builder, steel, radius, 0.12f, Top);
        for (var i = 0; i < 36; i++)
            Ray(builder, iron, i * 10, 4.25f, 5.4f, 0.16f);
        // A scale with a mark every 5 degrees; every ninth one, so every 45 degrees, is red and
        // reaches further in.
        for (var i = 0; i < 72; i++)
            Ray(builder, i % 9 == 0 ? red : white, i * 5, i % 9 == 0 ? 5.5f : 5.72f, 5.95f, 0.05f);
        builder.Surface = iron;
        for (var side = -1; side <= 1; side += 2)
            builder.Box(new(side * 0.9f, Top, 0), new(0.16f, 0.03f, 8.4f), 0.004f, Sides.Bottom);
        for (var i = -4; i <= 4; i++)
            builder.Box(new(0, Inlay, i * 0.9f), new(2.5f, 0.016f, 0.3f), 0, Sides.Bottom);
        Circle(builder, red, 2.6f, 0.14f, Inlay);
    }

    // Slabs around an iron grille, like a lid on something.
    private static void Seal(ModelBuilder builder, Surface stone)
    {
        // Kept lower than Base so that the joints between the slabs show as dark gaps.
        Disc(builder, pit, Radius, Base * 0.5f);
        for (var slab = 0; slab < 12; slab++)
        for (var ring = 0; ring < 2; ring++)
        {
            // The gap is an angle taken off both ends of a slab. It is smaller in the outer ring
            // because an angle spans more there, which keeps the joints about equally wide.
            var (near, far, gap) = (ring == 0 ? 2.1f : 4.15f, ring == 0 ? 4.05f : 5.95f, ring == 0 ? 0.9f : 0.5f);
            // The outer ring is shifted by half a slab, so joints do not line up: slab 0 covers
            // 0.9 to 29.1 degrees in the inner ring and 15.5 to 44.5 in the outer.
            var (from, to) = (slab * 30 + ring * 15 + gap, slab * 30 + ring * 15 + 30 - gap);
            builder.Surface = stone with { Albedo = stone.Albedo * (0.9f + 0.35f * Noise.Hash(slab * 2 + ring)) };
            builder.Patch(5, 1, (along, out_) => Polar(from + (to - from) * along, near + (far - near) * out_, Inlay));
        }
        builder.Surface = iron;
        for (var bar = -4; bar <= 4; bar++)
        {
            // Half the chord of a circle of radius 2, with 0.44 squared rounded up to 0.2. Bar 4
            // reaches about 0.89; a bar 5 would need the root of a negative number.
            var reach = MathF.Sqrt(4 - bar * bar * 0.2f);
            builder.Beam(new(bar * 0.44f, Inlay, -reach), new(bar * 0.44f, Inlay, reach), 0.1f, 0.03f, 0.004f);
            builder.Beam(new(-reach, Inlay, bar * 0.44f), new(reach, Inlay, bar * 0.44f), 0.1f, 0.03f, 0.004f);
        }
        Circle(builder, iron, 2.05f, 0.2f, Top);
    }

    /// <summary>
    /// The heading is in degrees and turns about the vertical axis.
    /// </summary>
    private static Vector3 Polar(float heading, float radius, float height) => Angles.Direction(heading) * radius + Vector3.UnitY * height;

    /// <summary>
    /// The profile pairs a height with a radius: the edge rises from the floor to top and leans in
    /// by 0.01.
    /// </summary>
    private static void Disc(ModelBuilder builder, Surface surface, float radius, float top)
    {
        builder.Surface = surface;
        builder.Lathe(Vector3.Zero, [(0, radius), (top, radius - 0.01f)], 32);
    }

    /// <summary>A flat ring; the radius is its outer one.</summary>
    private static void Circle(ModelBuilder builder, Surface surface, float radius, float width, float height) =>
        Arc(builder, surface, 0, 360, radius, width, height);

    /// <summary>
    /// Spans radius - width to radius. It takes one segment per 9 degrees but at least two: a full
    /// circle gets 40, and an arc of 11.25 degrees gets 2 instead of 1.
    /// </summary>
    private static void Arc(ModelBuilder builder, Surface surface, float from, float angle, float radius, float width, float height)
    {
        builder.Surface = surface;
        builder.Patch(Math.Max(2, (int)(angle / 9)), 1, (along, out_) => Polar(from + along * angle, radius - width * (1 - out_), height));
    }

    /// <summary>
    /// Lies at Inlay at both ends, so whatever it marks must be lower than that.
    /// </summary>
    private static void Ray(ModelBuilder builder, Surface surface, float heading, float from, float to, float width)
    {
        builder.Surface = surface;
        builder.Beam(Polar(heading, from, Inlay), Polar(heading, to, Inlay), width, 0.01f, 0);
    }
}
