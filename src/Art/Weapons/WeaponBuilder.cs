/*
 * Turns an id, a kind and a weapon's traits into a WeaponModel. The constructor derives size, tint
 * and materials from rarity and element; the shape methods then add geometry to the one
 * HardSurfaceBuilder in Parts, and Finish builds the mesh from it. Box, Lathe and Plate set the
 * surface and transform of Parts and put the transform back to identity, while Blade lofts with
 * the transform it finds. Blade has to run before Inlay, which reads the flag that Blade leaves.
 * Weapons.Make hands a builder to the design for its kind and, except for a Katar, calls Finish
 * itself.
 */
namespace GreyBastion.Art;

/// <summary>Builds one weapon: holds its id, rarity, element and materials, and the parts that many weapons share.</summary>
internal sealed class WeaponBuilder
{
    /// <summary>
    /// Seeded with the id, so a weapon gets the same picks each time it is built. The draws come in
    /// sequence: a Pick added early in a design shifts the values of those after it.
    /// </summary>
    private readonly Random random;
    /// <summary>
    /// Set once a grooved blade has been added, and not cleared again for this weapon.
    /// </summary>
    private bool hasGroove;

    /// <summary>
    /// Rarity has to be at least 1, since without an element it indexes the palette at rarity - 1.
    /// Above 5, the materials of the last case apply.
    /// </summary>
    public WeaponBuilder(int id, WeaponModelKind kind, WeaponTraits traits)
    {
        var (rarity, element) = traits;
        Id = id;
        Kind = kind;
        Rarity = rarity;
        Element = element;
        random = new(id);
        // From 0.985 at rarity 1 to 1.11 at rarity 6. The shape methods here do not apply it, so a
        // design has to scale the measures it passes in.
        Size = 0.96f + rarity * 0.025f;
        var (steel, trim, grip) = rarity switch
        {
            1 => (Metal(0x8E8880, 0.5f), Metal(0x6E4C34, 0.7f), Colour.Hex(0x4A3C2E)),
            2 => (Metal(0xA6ACB4, 0.3f), Metal(0x5D6269, 0.42f), Colour.Hex(0x3A2A1E)),
            3 => (Metal(0x9FB4CA, 0.24f), Metal(0x3A4A60, 0.34f), Colour.Hex(0x1E2733)),
            4 => (Metal(0x8C80B2, 0.2f), Metal(0x4B3A70, 0.3f), Colour.Hex(0x241C30)),
            5 => (Metal(0xD2D6DE, 0.14f), Metal(0xD8A03A, 0.22f), Colour.Hex(0x3C1A16)),
            _ => (Metal(0x4A4852, 0.16f), Metal(0xB02028, 0.24f), Colour.Hex(0x141216)),
        };
        // Finish also uses this as the trail colour of a weapon with an element.
        Tint = element == Elemental.None ? Palette.Rarity[rarity - 1].Mix(Colour.White, 0.25f) : element.Colour();
        // The element also shows in the grip, as the steel stays steel.
        (Steel, Trim, Leather) = (steel, trim, new(element == Elemental.None ? grip : grip.Mix(element.Light() * 0.6f, 0.5f), 0.7f, 0, 0, Grain.Leather));
        // Worked out from the steel chosen above, at half its roughness: 0.24 becomes 0.12 at
        // rarity 3. A design that later sets Steel has to set Edge as well, as it does not follow.
        Edge = steel with
        {
            Albedo = steel.Albedo.Mix(Colour.White, rarity == 1 ? 0.25f : 0.55f).Mix(element.Light(), TintOf(element)),
            Roughness = steel.Roughness * 0.5f,
        };
        // The last number is the strength that Glows tests. Without an element it is 0.45 from
        // rarity 4 and 0 below; with one it runs from 0.72 at rarity 1 to 1.32 at rarity 6, so an
        // elemental weapon glows at any rarity.
        Glow = new(
            element == Elemental.None ? Tint * 0.85f : element.Light(),
            0.3f,
            0,
            element == Elemental.None ? (rarity > 3 ? 0.45f : 0) : 0.6f + rarity * 0.12f
        );
        Dark = Metal(0x2A2C32, 0.38f);
        Wood = new(Colour.Hex(rarity > 3 ? 0x3A2418 : 0x7A5634), 0.6f);

        // Steel turns brown with much orange.
        static float TintOf(Elemental element) =>
            element switch
            {
                Elemental.None => 0,
                Elemental.Fire => 0.22f,
                _ => 0.5f,
            };

        static Surface Metal(int colour, float rough) => new(Colour.Hex(colour), rough, 0.95f, 0, Grain.Steel);
    }

    public int Id { get; }

    public WeaponModelKind Kind { get; }

    public int Rarity { get; }

    public Elemental Element { get; }

    public float Size { get; }

    public Colour Tint { get; }

    public Surface Steel { get; set; }

    public Surface Edge { get; set; }

    public Surface Trim { get; set; }

    public Surface Leather { get; set; }

    public Surface Glow { get; }

    public Surface Dark { get; }

    public Surface Wood { get; }

    /// <summary>
    /// Collects the geometry of the whole weapon; its Surface and Transform are state that the
    /// shape methods share.
    /// </summary>
    public HardSurfaceBuilder Parts { get; } = new();

    public Vector3? SecondGrip { get; set; }

    public Vector3? LaunchPoint { get; set; }

    /// <summary>
    /// Both ends stay at the origin unless a design sets them; Finish passes them on as the model's
    /// Blade.
    /// </summary>
    public (Vector3 Low, Vector3 High) HitSegment { get; set; }

    /// <summary>Whether it has glowing parts, from its element or rarity.</summary>
    public bool Glows => Glow.Glow > 0;

    /// <summary>A random number seeded by the weapon's id.</summary>
    public float Pick(float from, float to) => from + (float)random.NextDouble() * (to - from);

    /// <summary>
    /// Call it after the last shape and after the grips, launch point and hit segment are set, as
    /// it reads them all here. A weapon for the left hand must already be finished, since it goes
    /// in as a model.
    /// </summary>
    public WeaponModel Finish(WeaponModel? other = null) =>
        new()
        {
            Id = Id,
            Kind = Kind,
            Mesh = Parts.Build(),
            SecondGrip = SecondGrip,
            LaunchPoint = LaunchPoint,
            Blade = HitSegment,
            Trail = Element == Elemental.None ? (Rarity == 6 ? Colour.Hex(0xFF6A5A) : Colour.Hex(0xDCE6F2)) : Tint,
            OffHand = other,
        };

    public void Box(Surface surface, Vector3 centre, Vector3 size, float bevel = 0.004f, Quaternion? turn = null)
    {
        Parts.Surface = surface;
        // Matrices apply from left to right here: the box turns about its own origin first and
        // then moves, so a turn does not shift its centre.
        Parts.Transform = Matrix4x4.CreateFromQuaternion(turn ?? Quaternion.Identity) * Matrix4x4.CreateTranslation(centre);
        Parts.Box(default, size, bevel);
        // Without this, a following Blade, which sets no transform, would be turned and moved
        // along with the box.
        Parts.Transform = Matrix4x4.Identity;
    }

    /// <summary>A surface of revolution at a point, along a direction; the profile is pairs of distance and radius.</summary>
    public void Lathe(
        Surface surface,
        Vector3 at,
        Vector3 direction,
        ReadOnlySpan<(float, float)> profile,
        int sides = 12,
        float flatten = 1,
        Func<int, Surface>? surfaces = null
    )
    {
        Parts.Surface = surface;
        // The profile's distances run along +y, so +y is turned onto the direction. Only the way
        // it points counts, not its length, but it must not be zero, as that cannot be normalized.
        Parts.Transform =
            Matrix4x4.CreateFromQuaternion(HardSurfaceBuilder.RotationBetween(Vector3.UnitY, Vector3.Normalize(direction))) * Matrix4x4.CreateTranslation(at);
        Parts.Lathe(profile, sides, flatten, surfaces);
        Parts.Transform = Matrix4x4.Identity;
    }

    public void Tube(Surface surface, Vector3 from, Vector3 to, float radius, int sides = 10)
    {
        var length = Vector3.Distance(from, to);
        // The bevel at each end is a quarter of the radius but at most a fifth of the length, so
        // that the two never meet on a short tube: radius 0.02 and length 0.01 give 0.002 instead
        // of 0.005, which leaves 0.006 straight between them.
        var rim = MathF.Min(radius * 0.25f, length * 0.2f);
        Lathe(surface, from, to - from, [(0, 0), (0, radius - rim), (rim, radius), (length - rim, radius), (length, radius - rim), (length, 0)], sides);
    }

    public void Ball(Surface surface, Vector3 at, float radius, int sides = 12)
    {
        Span<(float, float)> profile = stackalloc (float, float)[7];
        for (var i = 0; i < 7; i++)
        {
            // Seven points from pole to pole, 30 degrees apart: i = 0 gives (-radius, 0), i = 1
            // about (-0.87, 0.5) times the radius, and i = 3 the equator.
            var (sin, cos) = MathF.SinCos(MathF.PI * i / 6);
            // The sine of pi is not exactly 0 in floats, so the poles are set to 0 to close the
            // ball.
            profile[i] = (-cos * radius, i is 0 or 6 ? 0 : sin * radius);
        }
        Lathe(surface, at, Vector3.UnitY, profile, sides);
    }

    /// <summary>
    /// Here the length of the direction is the length of the spike, unlike in Lathe: (0, 0, 0.2)
    /// narrows to 0.9 of the radius at 0.03 and ends in a point at 0.2.
    /// </summary>
    public void Spike(Surface surface, Vector3 at, Vector3 direction, float radius, int sides = 6) =>
        Lathe(surface, at, direction, [(0, 0), (0, radius), (direction.Length() * 0.15f, radius * 0.9f), (direction.Length(), 0)], sides);

    /// <summary>A flat piece cut along an outline of (z, y).</summary>
    public void Plate(Surface surface, float thickness, ReadOnlySpan<Vector2> outline, float bevel = 0.004f, float x = 0, Surface? rim = null)
    {
        Parts.Surface = surface;
        Parts.Transform = Matrix4x4.CreateTranslation(x, 0, 0);
        Parts.Plate(outline, thickness, bevel, rim);
        Parts.Transform = Matrix4x4.Identity;
    }

    /// <summary>
    /// A blade through sections of height, edge, back and half thickness. The front edge is always bevelled, the back one if both cut. Broad blades have a
    /// groove along both faces, which glows if the weapon does.
    /// </summary>
    public void Blade(ReadOnlySpan<(float Y, float Edge, float Back, float Thick)> sections, bool both, float ground = 0.32f, Surface? flat = null)
    {
        const float BroadBlade = 0.02f,
            LongBlade = 0.12f;
        // Decided once for the whole blade, from its length and the width of its first section.
        // The sections have to run from low to high y: the last is taken as the tip, and a falling
        // order would give a negative length and so no groove.
        var grooved = sections[^1].Y - sections[0].Y > LongBlade && sections[0].Edge - sections[0].Back > BroadBlade;
        hasGroove |= grooved;
        // Each ring has the same number of points, as the surfaces below are picked by index from
        // the length of the first: 5 for one edge, 6 for two, and 13 or 14 with a groove.
        var rings = new Vector3[sections.Length][];
        for (var i = 0; i < rings.Length; i++)
        {
            var (y, front, back, thick) = sections[i];
            var slope = (front - back) * ground;
            // The slope is the width of the ground bevel: 0.04 wide at 0.32 gives 0.0128. With one
            // edge the flat reaches the back, where it is 0.8 as thick. With two edges, ground has
            // to stay below 0.5 or the bevels would cross.
            var (high, low, lowThick) = both ? (front - slope, back + slope, thick) : (front - slope, back, thick * 0.8f);
            var isTip = i == rings.Length - 1;
            // The ring runs around the section: front edge, the +x face to the back, the back edge
            // if it cuts, and the -x face to the front again.
            var ring = new List<Vector3> { new(0, y, front) };
            Side(1);
            if (both)
                ring.Add(new(0, y, back));
            Side(-1);
            rings[i] = [.. ring];

            void Side(int x)
            {
                var start = ring.Count;
                ring.Add(new(x * thick, y, high));
                if (grooved)
                {
                    // It runs out towards the point.
                    var half = Math.Clamp((high - low) * 0.15f, MathF.Min(0.002f, (high - low) * 0.4f), 0.006f) * (isTip ? 0.1f : 1);
                    // At the tip the groove is shallower but keeps its four points, so the rings
                    // still match.
                    var (middle, bottom) = ((high + low) / 2, thick * (isTip ? 0.85f : 0.5f));
                    var lip = (thick + lowThick) / 2;
                    ring.AddRange([
                        new(x * lip, y, middle + half),
                        new(x * bottom, y, middle + half * 0.6f),
                        new(x * bottom, y, middle - half * 0.6f),
                        new(x * lip, y, middle - half),
                    ]);
                }
                ring.Add(new(x * lowThick, y, low));
                // Both faces are added from front to back; the second has to run the other way to
                // close the loop, so only the points just added are reversed.
                if (x < 0)
                    ring.Reverse(start, ring.Count - start);
            }
        }
        var (body, edge, groove) = (flat ?? Steel, Edge, Glows ? Glow : Steel with { Albedo = Steel.Albedo * 0.45f });
        // Points per face: the two ends of the flat, and four more for a groove.
        var perSide = grooved ? 6 : 2;
        Parts.Loft(
            rings,
            (_, side) =>
            {
                // A side is the strip from the point of that index to the next. With two edges and
                // a groove there are 14: 0 and 13 are the front bevel, 6 and 7 the back one, and 3
                // and 10 the floor of the groove. The walls of the groove keep the body's surface.
                var count = rings[0].Length;
                if (side == 0 || side == count - 1 || both && (side == perSide || side == perSide + 1))
                    return edge;
                return grooved && (side == 3 || side == count - 4) ? groove : body;
            }
        );
    }

    /// <summary>A line of light let into both faces of a blade that has no groove.</summary>
    public void Inlay(float from, float to, float z, float width, float thick)
    {
        // Covers any blade added so far, so on a weapon with several blades one groove suppresses
        // all later inlays.
        if (hasGroove)
            return;
        foreach (var x in (ReadOnlySpan<float>)[1, -1])
            Box(Glow, new(x * thick, (from + to) / 2, z), new(0.004f, to - from, width), 0.0015f);
    }

    /// <summary>A handle wound with leather or tape, from one end to the other along y.</summary>
    public void Handle(float from, float to, float radius = 0.0155f, Surface? wrap = null, float flatten = 0.8f)
    {
        var turns = Math.Clamp((int)((to - from) / 0.022f), 3, 18);
        var step = (to - from) / turns;
        // Two points for each turn, one more at the far end and two to close the caps. A length of
        // 0.12 gives 5 turns of 0.024 and 13 points; the clamp on turns keeps the stack space to
        // 39 at most.
        Span<(float, float)> profile = stackalloc (float, float)[turns * 2 + 3];
        profile[0] = (from, 0);
        for (var i = 0; i < turns; i++)
        {
            // Each turn starts in a dip of 0.86 of the radius and bulges to 1.05 halfway, which
            // makes the winding.
            profile[i * 2 + 1] = (from + i * step, radius * 0.86f);
            profile[i * 2 + 2] = (from + (i + 0.5f) * step, radius * 1.05f);
        }
        profile[^2] = (to, radius * 0.86f);
        profile[^1] = (to, 0);
        Lathe(wrap ?? Leather, default, Vector3.UnitY, profile, 8, flatten);
    }

    /// <summary>
    /// Grows downwards from y, the lower end of the handle. Rarity 1 gets none.
    /// </summary>
    public void Pommel(float y, float radius = 0.021f)
    {
        if (Rarity >= 4)
        {
            Lathe(
                Trim,
                new(0, y, 0),
                -Vector3.UnitY,
                [(0, 0), (0, radius * 0.7f), (radius * 0.5f, radius), (radius * 1.3f, radius * 0.8f), (radius * 1.9f, 0)],
                10
            );
            Ball(Glow, new(0, y - radius * 0.95f, 0), radius * 0.72f, 8);
        }
        else if (Rarity > 1)
            Lathe(
                Trim,
                new(0, y, 0),
                -Vector3.UnitY,
                [(0, 0), (0, radius * 0.75f), (radius * 0.4f, radius), (radius * 1.2f, radius), (radius * 1.6f, radius * 0.6f), (radius * 1.6f, 0)],
                8
            );
    }

    /// <summary>A cross guard in one of several styles.</summary>
    public void Guard(float y, float reach, int style)
    {
        // Reach is measured from the middle to one side, so a bar is twice as long. The remainder
        // lets any number from 0 up choose a style: 7 gives the arms that turn down.
        var thick = 0.022f + Rarity * 0.001f;
        switch (style % 5)
        {
            case 0: // A plain bar.
                Box(Trim, new(0, y, 0), new(thick, 0.02f, reach * 2), 0.005f);
                break;
            case 1: // Arms that turn up towards the blade.
                foreach (var z in (ReadOnlySpan<float>)[1, -1])
                    Plate(
                        Trim,
                        thick,
                        [
                            new(0, y - 0.013f),
                            new(0, y + 0.013f),
                            new(z * reach * 0.7f, y + 0.018f),
                            new(z * reach, y + 0.055f),
                            new(z * reach * 1.04f, y + 0.015f),
                            new(z * reach * 0.75f, y - 0.01f),
                        ],
                        0.004f
                    );
                break;
            case 2: // Arms that turn down over the hand.
                foreach (var z in (ReadOnlySpan<float>)[1, -1])
                    Plate(
                        Trim,
                        thick,
                        [
                            new(0, y - 0.014f),
                            new(0, y + 0.014f),
                            new(z * reach * 0.8f, y + 0.01f),
                            new(z * reach * 1.05f, y - 0.035f),
                            new(z * reach * 0.7f, y - 0.012f),
                        ],
                        0.004f
                    );
                break;
            case 3: // A disc.
                Lathe(
                    Trim,
                    new(0, y - 0.008f, 0),
                    Vector3.UnitY,
                    [(0, 0), (0, reach * 0.55f), (0.004f, reach * 0.62f), (0.012f, reach * 0.62f), (0.016f, reach * 0.55f), (0.016f, 0)],
                    14,
                    0.8f
                );
                break;
            default: // A wedge with a light in it.
                Plate(
                    Trim,
                    thick * 1.2f,
                    [
                        new(-reach, y + 0.02f),
                        new(-reach * 0.55f, y - 0.018f),
                        new(reach * 0.55f, y - 0.018f),
                        new(reach, y + 0.02f),
                        new(reach * 0.35f, y + 0.035f),
                        new(-reach * 0.35f, y + 0.035f),
                    ],
                    0.005f
                );
                break;
        }
        // Added to whichever style was drawn, so the wedge has its light only from rarity 4. The
        // balls are centred on the faces of the bar and arms; the wedge is thicker, and they stand
        // out less from it.
        if (Rarity >= 4)
            foreach (var x in (ReadOnlySpan<float>)[1, -1])
                Ball(Glow, new(x * thick * 0.5f, y + 0.004f, 0), 0.0105f, 8);
    }
}
