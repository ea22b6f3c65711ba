namespace GreyBastion.Art;

/// <summary>Builds hard-surface gear that fits any body shape: bands, hems and plates, which are measured on the body.</summary>
internal sealed partial class GearBuilder(Sculpture sculpture, Vector3[] rest, float scale)
{
    private readonly HardSurfaceBuilder parts = sculpture.Parts;

    /// <summary>The dye of the wearer's clothes; hard parts are not reached by tints.</summary>
    public Dye? Dye { get; init; }

    /// <summary>How far plates stand out from the trunk.</summary>
    public float Bulk { get; private set; }

    /// <summary>The torso axis, from the hips to the neck.</summary>
    public BodyAxis Torso { get; } = new(rest[Humanoid.Hips] with { Z = 0 }, rest[Humanoid.Neck] with { Z = -0.005f }, Humanoid.Spine, 1, 0.26f * scale);

    /// <summary>The axis of a limb segment, from one joint to the next.</summary>
    public BodyAxis Limb(int joint, int side, float reach = 0.13f) => new(rest[joint], rest[joint + 1], joint, side, reach * scale);

    /// <summary>A strap, belt or hem all around.</summary>
    /// <param name="axis">The axis it goes around.</param>
    /// <param name="part">Position along the axis, 0 to 1.</param>
    /// <param name="width">Width in metres.</param>
    /// <param name="thickness">How far it stands out.</param>
    /// <param name="surface">What it is made of.</param>
    /// <param name="lean">Degrees by which it leans to the outer side, and forward.</param>
    /// <param name="segments">Number of segments around.</param>
    /// <param name="isGathered">Whether it is a wide cloth, pulled together into pleats.</param>
    /// <param name="sides">How far a belt stands out at the hips at most.</param>
    /// <param name="reach">How many degrees it goes to each side of the front; less than 180 leaves the back open.</param>
    /// <returns>Its lower and upper edges all around, from the front to the outer side.</returns>
    public (Vector3[] Low, Vector3[] High) Band(
        in BodyAxis axis,
        float part,
        float width,
        float thickness,
        Surface surface,
        Vector2 lean = default,
        int segments = 22,
        bool isGathered = false,
        float sides = 0.008f,
        float reach = 180
    )
    {
        (width, thickness) = (width * scale, thickness * scale);
        var (middle, maxRadius) = (axis.At(part), axis.MaxRadius);
        var direction = Vector3.Normalize(
            axis.Direction + axis.Outward(90) * MathF.Tan(lean.X * MathF.PI / 180) + axis.Outward(0) * MathF.Tan(lean.Y * MathF.PI / 180)
        );
        // What is worn on the trunk has edges and pockets, so it is measured between the segments, too.
        var isBelt = maxRadius > 0.2f * scale && lean == default && !isGathered;
        var (rings, steps) = (isGathered || isBelt ? 3 : 2, segments * (maxRadius > 0.2f * scale && sculpture.MinStrokeSize == 0 ? 2 : 1));
        var (from, directions, distances) = (new Vector3[steps * rings], new Vector3[steps * rings], new float[steps * rings]);
        var ahead = Vector3.Normalize(axis.Outward(0) - direction * Vector3.Dot(axis.Outward(0), direction));
        var aside = Vector3.Cross(direction, ahead) * (Vector3.Dot(Vector3.Cross(direction, ahead), axis.Outward(90)) < 0 ? -1 : 1);
        for (var i = 0; i < from.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i / rings * MathF.Tau / steps);
            directions[i] = ahead * cos + aside * sin;
            from[i] = middle + direction * width * (i % rings / (rings - 1f) - 0.5f) * 0.75f;
        }
        sculpture.MeasureOutward(from, directions, maxRadius, distances);
        Tighten(distances, rings);
        if (steps > segments)
            (directions, distances) = ([.. directions.Where((_, i) => i / rings % 2 == 0)], SpanEverySecond(distances, rings));
        var rows = new Vector3[segments][];
        var thickest = thickness;
        // A cuff closes the end of its sleeve.
        var inner = maxRadius > 0.2f * scale ? -0.004f : -0.011f * scale;
        for (var i = 0; i < segments; i++)
        {
            var (low, between, high, look) = (distances[i * rings], distances[i * rings + 1], distances[i * rings + rings - 1], directions[i * rings]);
            var bulge = 0f;
            if (isBelt)
            {
                // It hardly bends over a bulge between its edges.
                bulge = Math.Clamp(between - (low + high) / 2, 0, 0.007f * scale);
                (low, high) = (low + bulge * 0.5f, high + bulge * 0.5f);
                // Aprons and loincloths, over which a thick belt lies, leave the sides free.
                thickness = float.Lerp(MathF.Min(thickest, sides * scale), thickest, SmoothStep.Up(MathF.Abs(Vector3.Dot(look, ahead)), 0.35f, 0.7f));
            }
            var bevel = MathF.Min(thickness * 0.45f, width * 0.2f);
            if (isGathered)
            {
                // The pleats wander up and down on their way around. Thick ones clear what lies below them.
                var valley = MathF.Max(thickness * 0.63f, thickness - 0.005f * scale);
                var wander = 0.07f * MathF.Sin(i * MathF.Tau / segments * 3);
                rows[i] =
                [
                    On(-0.5f, low, -0.004f),
                    On(-0.5f, low, thickness * 0.6f),
                    On(-0.34f + wander, low, thickness),
                    On(-0.17f + wander, (low + between) / 2, valley),
                    On(0.03f + wander, between, thickness * 1.1f),
                    On(0.2f + wander, (between + high) / 2, valley),
                    On(0.36f, high, thickness * 0.95f),
                    On(0.5f, high, thickness * 0.5f),
                    On(0.5f, high, -0.004f),
                ];
                continue;
            }
            rows[i] =
            [
                On(-0.5f, low, inner),
                On(-0.5f, low, thickness - bevel),
                On(-0.5f + bevel / width, low, thickness),
                .. isBelt ? (ReadOnlySpan<Vector3>)[On(0, (low + high) / 2 + bulge * 0.5f, thickness)] : [],
                On(0.5f - bevel / width, high, thickness),
                On(0.5f, high, thickness - bevel),
                On(0.5f, high, inner),
            ];

            Vector3 On(float height, float girth, float lift) => middle + direction * height * width + look * (girth + lift);
        }
        Begin(surface, axis.Joint, SkinningMode.Bending);
        var half = (int)MathF.Round(reach / 360 * segments);
        parts.Sheet(reach < 180 ? [.. rows[^half..], .. rows[..(half + 1)]] : rows, middle, isRing: reach >= 180);
        parts.Skinning = SkinningMode.Rigid;
        return ([.. rows.Select(static row => row[2])], [.. rows.Select(static row => row[^3])]);
    }

    // A strap is taut: it spans hollows. The distances of several rings take turns.
    private static void Tighten(float[] distances, int rings)
    {
        for (var round = distances.Length / rings / 2; round > 0; round--)
        for (var i = 0; i < distances.Length; i++)
            distances[i] = MathF.Max(distances[i], Chord(distances, rings, i));
    }

    // Leaves out every second step around, and moves the others out until the straight lines between them clear those.
    private static float[] SpanEverySecond(float[] distances, int rings)
    {
        var kept = new float[distances.Length / 2];
        for (var i = 0; i < kept.Length; i++)
        {
            var at = i / rings * rings * 2 + i % rings;
            var (before, after) = ((at + distances.Length - rings) % distances.Length, at + rings);
            kept[i] =
                distances[at] + MathF.Max(0, MathF.Max(distances[before] - Chord(distances, rings, before), distances[after] - Chord(distances, rings, after)));
        }
        return kept;
    }

    // How far out the straight line between both neighbours passes.
    private static float Chord(float[] distances, int rings, int i)
    {
        var (before, after) = (distances[(i + distances.Length - rings) % distances.Length], distances[(i + rings) % distances.Length]);
        return 2 * MathF.Cos(MathF.Tau * rings / distances.Length) * before * after / (before + after + 1e-6f);
    }

    /// <summary>The folded edge at the end of a garment. It hangs a little lower, and one can look inside.</summary>
    /// <param name="axis">The axis it goes around.</param>
    /// <param name="part">Where the garment ends, from 0 to 1 along the axis.</param>
    /// <param name="below">How far it hangs below.</param>
    /// <param name="surface">What it is made of.</param>
    /// <param name="segments">Number of segments around.</param>
    /// <param name="gap">Degrees that stay open to each side of the front.</param>
    /// <param name="rise">How far up it begins.</param>
    /// <param name="isThin">Whether it is only turned over, as on shirts.</param>
    public void Hem(in BodyAxis axis, float part, float below, Surface surface, int segments, float gap = 0, float rise = 0.012f, bool isThin = false)
    {
        // The first mesh has no hems on limbs, and coarser ones elsewhere.
        if (sculpture.MinStrokeSize > 0 && segments < 20)
            return;
        segments = sculpture.MinStrokeSize > 0 ? segments / 2 : segments;
        // A trunk's axis runs up, a limb's down.
        var down = axis.Direction.Y > 0 ? -axis.Direction : axis.Direction;
        var (end, maxRadius) = (axis.At(part), axis.MaxRadius);
        // Measured at both edges, as garments widen downwards.
        var (from, directions, distances) = (new Vector3[segments * 2], new Vector3[segments * 2], new float[segments * 2]);
        for (var i = 0; i < segments * 2; i++)
        {
            var degrees = gap > 0 ? float.Lerp(gap, 360 - gap, i % segments / (segments - 1f)) : i % segments * 360f / segments;
            (from[i], directions[i]) = (end - down * ((i < segments ? 0.006f : rise) * scale), axis.Outward(degrees));
        }
        sculpture.MeasureOutward(from, directions, maxRadius, distances);
        // A trunk's waistband is taut, and a shirt's hem clears the belt below it.
        var isSlack = maxRadius > 0.2f * scale && gap == 0;
        for (var round = isSlack ? segments / 2 : 0; round > 0; round--)
        for (var i = 0; i < distances.Length; i++)
            distances[i] = MathF.Max(distances[i], Span(i));
        for (var round = !isSlack && (rise > 0.02f || isThin && gap > 0) ? 4 : 0; round > 0; round--)
        for (var i = 0; i < distances.Length; i++)
            if (i % segments > 0 && i % segments < segments - 1)
                distances[i] = MathF.Max(distances[i], (distances[i - 1] + distances[i + 1]) / 2);
        var rows = new Vector3[segments][];
        // Broad bands cover the garment's own edge, which is uneven on coarser bodies.
        var cover =
            !sculpture.IsCloseUp ? 0.006f
            : isThin ? (rise > 0.02f ? 0.0055f : 0.0004f)
            : rise > 0.02f ? 0.0065f
            : isSlack ? 0.0045f
            : rise > 0.012f ? 0.0016f
            : 0;
        for (var i = 0; i < segments; i++)
        {
            // It curls in and out, and a slack one hangs unevenly.
            var wave = MathF.Sin(i * MathF.Tau / segments * 5 + 1) * 0.0016f + MathF.Sin(i * MathF.Tau / segments * 3) * 0.0012f;
            // Shirts are longer in front and behind than at the sides.
            var width = below + (isSlack ? wave * 1.8f + 0.005f * MathF.Cos(i * 2 * MathF.Tau / segments) : 0);
            rows[i] =
            [
                On(-rise, -0.002f),
                On(-rise + 0.0002f, 0.0004f),
                On(-rise + 0.002f, (isThin ? 0.001f : 0.0015f) + cover),
                // A broad band draws in below.
                On(MathF.Min(-0.005f, width - 0.004f), 0.0022f + wave + cover),
                On(width - 0.001f, 0.0014f + wave + cover * 0.55f),
                On(width, wave + cover * 0.3f),
                On(width - 0.001f, -0.0016f + wave),
                On(0.002f, -0.0045f),
            ];

            Vector3 On(float lower, float lift) =>
                end + directions[i] * (distances[lower < -0.5f * rise ? i + segments : i] + lift * scale) + down * (lower * scale);
        }
        // How far out the straight line between both neighbours passes.
        float Span(int i)
        {
            var ring = distances.AsSpan(i / segments * segments, segments);
            var (before, after) = (ring[(i + segments - 1) % segments], ring[(i + 1) % segments]);
            return 2 * MathF.Cos(MathF.Tau / segments) * before * after / (before + after + 1e-6f);
        }

        // A short sleeve moves with its arm only, even where it touches a stout trunk.
        var isShort = part < 0.8f && axis.Joint is (Humanoid.RightArm or Humanoid.LeftArm);
        Begin(surface, axis.Joint, isShort ? SkinningMode.Rigid : SkinningMode.Bending);
        SoftSheet(rows, end, gap == 0);
    }

    /// <summary>A plate that lies on the body: an area of angles and heights, with bevelled edges.</summary>
    /// <param name="axis">The axis it wraps around.</param>
    /// <param name="angle">The middle, in degrees from the front to the outer side, and how far it goes to each side.</param>
    /// <param name="part">Where it begins and ends along the line.</param>
    /// <param name="thickness">How far it stands out.</param>
    /// <param name="surface">What it is made of.</param>
    /// <param name="shape">Moves its points: across from -1 to 1 and up from 0 to 1; the third is how much farther out, in metres.</param>
    /// <param name="resolution">Grid resolution in both directions.</param>
    /// <param name="rim">The material of its edge.</param>
    /// <param name="drape">How it is skinned.</param>
    /// <param name="isTaut">Whether it is cloth that spans hollows.</param>
    /// <returns>The points of its outer side, column by column.</returns>
    public Vector3[] Plate(
        in BodyAxis axis,
        (float Middle, float Wide) angle,
        (float From, float To) part,
        float thickness,
        Surface surface,
        Func<float, float, Vector3>? shape = null,
        (int Across, int Up)? resolution = null,
        Surface? rim = null,
        SkinningMode drape = SkinningMode.Rigid,
        bool isTaut = false
    )
    {
        thickness *= scale;
        // Straps and patches are too flat to matter.
        if (axis.Direction.Y > 0 && thickness > 0.012f * scale)
            Bulk = MathF.Max(Bulk, thickness);
        var (across, up) = resolution ?? (7, 6);
        // The first mesh has a coarser grid, which still has a middle.
        if (sculpture.MinStrokeSize > 0)
            (across, up) = (across > 5 ? across * 2 / 3 | 1 : across, up > 4 ? (up * 2 + 2) / 3 : up);
        var (from, directions, distances, lift) = (new Vector3[across * up], new Vector3[across * up], new float[across * up], new float[across * up]);
        for (var i = 0; i < from.Length; i++)
        {
            var (u, v) = (i / up * 2f / (across - 1) - 1, i % up / (up - 1f));
            // Plates with a rim have round corners.
            var (round, high) = (rim == null ? 0 : 0.09f, 2 * v - 1);
            var moved =
                shape?.Invoke(u * (1 - round * MathF.Pow(high, 8)), 0.5f + high / 2 * (1 - round * MathF.Pow(u, 8)))
                ?? new(u * (1 - round * MathF.Pow(high, 8)), 0.5f + high / 2 * (1 - round * MathF.Pow(u, 8)), 0);
            from[i] = axis.At(float.Lerp(part.From, part.To, moved.Y));
            directions[i] = axis.Outward(angle.Middle + angle.Wide * moved.X);
            lift[i] = moved.Z * scale + thickness;
        }
        sculpture.MeasureOutward(from, directions, axis.MaxRadius, distances);
        for (var round = isTaut ? 12 : 0; round > 0; round--)
        for (var i = 0; i < distances.Length; i++)
        {
            if (i % up > 0 && i % up < up - 1)
                distances[i] = MathF.Max(distances[i], (distances[i - 1] + distances[i + 1]) / 2);
            if (i >= up && i < distances.Length - up)
                distances[i] = MathF.Max(distances[i], (distances[i - up] + distances[i + up]) / 2 * Vector3.Dot(directions[i], directions[i + up]));
        }
        if (rim != null && !isTaut)
            Beat(distances, up, isTrunk: axis.Direction.Y > 0);

        var outer = new Vector3[from.Length];
        for (var i = 0; i < from.Length; i++)
            outer[i] = from[i] + directions[i] * (distances[i] + lift[i]);
        Begin(surface, axis.Joint, drape);
        Slab(outer, directions, up, thickness, axis.At((part.From + part.To) / 2), rim);
        if (drape == SkinningMode.Rigid && surface.Metal > 0.5f && across > 4 && up > 2)
            foreach (var corner in (ReadOnlySpan<int>)[0, up - 1, (across - 1) * up, across * up - 1])
            {
                var inward = outer[(across / 2) * up + up / 2] - outer[corner];
                Rivet(axis.Joint, outer[corner] + Vector3.Normalize(inward) * (0.011f * scale), directions[corner], rim ?? surface);
            }
        return outer;
    }

    /// <summary>The body's surface beside an axis, at a part of it and an angle.</summary>
    public Vector3 OnSurface(in BodyAxis axis, float part, float degrees)
    {
        Span<float> distance = stackalloc float[1];
        sculpture.MeasureOutward([axis.At(part)], [axis.Outward(degrees)], axis.MaxRadius, distance);
        return axis.At(part) + axis.Outward(degrees) * distance[0];
    }

    /// <summary>A round head that holds a plate.</summary>
    public void Rivet(int joint, Vector3 at, Vector3 outward, Surface surface)
    {
        parts.Level = 0;
        Lathe(joint, at - outward * (0.001f * scale), outward, surface, [(0, 0.0052f), (0.0024f, 0.0042f), (0.0036f, 0)], 7);
        parts.Level = -1;
    }

    /// <summary>A curved plate cut from an ellipsoid, given in degrees around from the front and up from the equator.</summary>
    /// <param name="joint">The joint it is attached to.</param>
    /// <param name="centre">The centre of the ellipsoid.</param>
    /// <param name="radii">Across, up and ahead.</param>
    /// <param name="around">The middle and half the width of the area, in degrees from the front to the right.</param>
    /// <param name="rise">Where it begins and ends, in degrees above the middle.</param>
    /// <param name="thickness">How thick it is.</param>
    /// <param name="surface">What it is made of.</param>
    /// <param name="shape">Moves its points: across from -1 to 1 and up from 0 to 1; the third is how much farther out, in metres.</param>
    /// <param name="resolution">Grid resolution in both directions.</param>
    /// <param name="rim">The material of its edge.</param>
    public void Shell(
        int joint,
        Vector3 centre,
        Vector3 radii,
        (float Middle, float Wide) around,
        (float From, float To) rise,
        float thickness,
        Surface surface,
        Func<float, float, Vector3>? shape = null,
        (int Across, int Up)? resolution = null,
        Surface? rim = null
    )
    {
        var (across, up) = resolution ?? (8, 6);
        var (outer, directions) = (new Vector3[across * up], new Vector3[across * up]);
        for (var i = 0; i < outer.Length; i++)
        {
            var (u, v) = (i / up * 2f / (across - 1) - 1, i % up / (up - 1f));
            var moved = shape?.Invoke(u, v) ?? new(u, v, 0);
            var (sin, cos) = MathF.SinCos((around.Middle + around.Wide * moved.X) * MathF.PI / 180);
            var (high, flat) = MathF.SinCos(float.Lerp(rise.From, rise.To, moved.Y) * MathF.PI / 180);
            directions[i] = new(sin * flat, high, cos * flat);
            outer[i] = centre + directions[i] * (radii + new Vector3(moved.Z)) * scale;
        }
        Begin(surface, joint);
        Slab(outer, directions, up, thickness * scale, centre, rim);
    }

    // Metal doesn't follow every hollow of what it lies on, but narrows with a limb.
    private static void Beat(float[] distances, int up, bool isTrunk)
    {
        var across = distances.Length / up;
        for (var pass = 0; pass < (isTrunk ? 11 : 3); pass++)
        {
            var before = distances.ToArray();
            for (var i = 0; i < distances.Length; i++)
            {
                var (x, y) = (i / up, i % up);
                var beside = x > 0 && x < across - 1 ? (before[i - up] + before[i + up]) / 2 : before[i];
                var along = isTrunk && y > 0 && y < up - 1 ? (before[i - 1] + before[i + 1]) / 2 : before[i];
                // In the end, what is left of folds and muscles is beaten flat: it would break the light into stripes.
                distances[i] = isTrunk && pass > 5 ? (2 * before[i] + beside + along) / 4 : MathF.Max(before[i], MathF.Max(beside, along));
            }
        }
    }

    // A sheet of points with a bevel around it, or a rolled rim of another material, which goes back into what it lies on.
    private void Slab(Vector3[] points, Vector3[] directions, int up, float thickness, Vector3 behind, Surface? rim)
    {
        var across = points.Length / up;
        var (surface, bevel) = (parts.Surface, MathF.Min(thickness * 0.5f, 0.005f * scale));
        var isRolled = rim != null && sculpture.MinStrokeSize == 0;
        // What is sewn on has edges of the same cloth.
        var isSewn = surface is { Metal: < 0.05f, Grain: Grain.Cloth or Grain.Leather };
        ReadOnlySpan<(float Out, float Lift)> edge =
            isRolled && isSewn
                // They run out aslant: steep ones would be black outlines.
                ?
                [
                    (0, 0),
                    (0.0015f * scale, 0),
                    (0.004f * scale, 0.0004f * scale),
                    (0.006f * scale, -thickness * 0.4f),
                    (0.0095f * scale, -thickness - 0.0015f * scale),
                ]
            : isRolled
                ?
                [
                    (0, 0),
                    (0.0008f * scale, 0.002f * scale),
                    (0.0036f * scale, 0.0022f * scale),
                    (0.0052f * scale, 0),
                    (0.0048f * scale, -thickness - 0.004f * scale),
                ]
            : [(0, 0), (bevel, -bevel), (bevel, -thickness - 0.004f * scale)];
        var wide = edge.Length - 1;
        var rows = new Vector3[across + 2 * wide][];
        for (var a = 0; a < rows.Length; a++)
        {
            rows[a] = new Vector3[up + 2 * wide];
            for (var b = 0; b < rows[a].Length; b++)
            {
                var (x, y) = (Math.Clamp(a - wide, 0, across - 1), Math.Clamp(b - wide, 0, up - 1));
                var i = x * up + y;
                var (aside, above) = (Math.Abs(a - wide - x), Math.Abs(b - wide - y));
                var at = points[i] + directions[i] * edge[Math.Max(aside, above)].Lift;
                if (aside > 0)
                    at += Outward(i, x == 0 ? i + up : i - up) * edge[aside].Out;
                if (above > 0)
                    at += Outward(i, y == 0 ? i + 1 : i - 1) * edge[above].Out;
                rows[a][b] = at;
            }
        }
        // The side of a plate lies in the dark, and its rim is dull where hands and straps rub it.
        var (edges, inner) = (rim ?? surface, (rim ?? surface).Tone(isSewn ? 0.85f : 0.4f));
        var worn = edges;
        if (isRolled && !isSewn)
        {
            // A rim is only a few pixels wide: what shines or changes along it would look like a row of dots.
            worn = edges.Tone(0.68f) with
            {
                Roughness = MathF.Max(edges.Roughness, 0.55f),
                IsSheet = true,
            };
            inner = inner with { Roughness = 0.9f, Metal = edges.Metal * 0.4f, IsSheet = true };
        }
        var isPlate = rim != null && !isSewn;
        if (isPlate)
        {
            Coarse(rows, wide, directions, behind, edges.Tone(0.6f));
            (parts.Surface, parts.Level) = (surface, 0);
        }
        var crease = parts.Crease;
        if (isRolled && isSewn)
            parts.Crease = -0.2f;
        parts.Sheet(
            rows,
            behind,
            (a, b) =>
                Place(a, b) is var place && place >= wide ? surface
                // A seam runs along a sewn edge.
                : isRolled && isSewn ? (place == wide - 1 ? edges : surface)
                : place == 0 ? inner
                : worn,
            isFine: isRolled ? (a, b) => Place(a, b) < wide : null
        );
        (parts.Level, parts.Crease) = (-1, crease);
        if (isRolled && !isPlate)
        {
            parts.Surface = edges.Tone(0.6f);
            Skirt(rows, wide, behind);
        }
        parts.Skinning = SkinningMode.Rigid;

        int Place(int a, int b) => Math.Min(Math.Min(a, b), Math.Min(rows.Length - 2 - a, rows[0].Length - 2 - b));

        Vector3 Outward(int i, int inner)
        {
            var way = points[i] - points[inner];
            way -= directions[i] * Vector3.Dot(way, directions[i]);
            // At a tip, points meet.
            return way.LengthSquared() > 1e-10f ? Vector3.Normalize(way) : Vector3.Zero;
        }
    }

    // Coarser meshes have every second point of a plate, and a plain side: decimated, its edge would tear and let the cloth show.
    // Its flatter faces stand a little farther off.
    private void Coarse(Vector3[][] rows, int wide, Vector3[] directions, Vector3 behind, Surface side)
    {
        var (surface, step) = (parts.Surface, sculpture.MinStrokeSize > 0 ? 1 : 2);
        var (across, up) = (Places(rows.Length), Places(rows[0].Length));
        parts.Level = HardSurfaceBuilder.Coarse;
        parts.Sheet(
            [.. across.Select(a => up.Select(b => rows[a][b] + Lift(a, b)).ToArray())],
            behind,
            (a, b) => a == 0 || b == 0 || a == across.Length - 2 || b == up.Length - 2 ? side : surface
        );

        Vector3 Lift(int a, int b) =>
            a < wide || b < wide || a >= rows.Length - wide || b >= rows[0].Length - wide
                ? default
                : directions[(a - wide) * (rows[0].Length - 2 * wide) + b - wide] * (0.003f * scale);

        int[] Places(int count) => [0, .. Enumerable.Range(wide, count - 2 * wide - 1).Where(place => (place - wide) % step == 0), count - 1 - wide, count - 1];
    }

    // The plain side that coarser meshes have in place of a rolled rim.
    private void Skirt(Vector3[][] rows, int wide, Vector3 behind)
    {
        var (right, top, ring) = (rows.Length - 1 - wide, rows[0].Length - 1 - wide, new List<Vector3[]>());
        for (var b = wide; b < top; b++)
            Add(wide, b);
        for (var a = wide; a < right; a++)
            Add(a, top);
        for (var b = top; b > wide; b--)
            Add(right, b);
        for (var a = right; a > wide; a--)
            Add(a, wide);
        parts.Level = HardSurfaceBuilder.Coarse;
        parts.Sheet(ring, behind, isRing: true);
        parts.Level = -1;

        void Add(int a, int b) => ring.Add([rows[a][b], rows[End(a, right, rows.Length - 1)][End(b, top, rows[0].Length - 1)]]);

        int End(int place, int last, int end) =>
            place == wide ? 0
            : place == last ? end
            : place;
    }

    // Small parts such as buttons exist only in the highest level of detail.
    private bool Begin(Surface surface, int joint, float size, SkinningMode drape = SkinningMode.Rigid)
    {
        var isSmall = size < 0.045f;
        if (isSmall && sculpture.MinStrokeSize > 0)
            return false;
        Begin(surface, joint, drape);
        parts.Level = isSmall ? 0 : -1;
        return true;
    }

    private void Begin(Surface surface, int joint, SkinningMode drape = SkinningMode.Rigid) =>
        (parts.Surface, parts.Joint, parts.Skinning) = (Dyed(surface), joint, drape);

    /// <summary>The material with this body's dye applied.</summary>
    public Surface Dyed(Surface surface) => Dye == null ? surface : surface with { Albedo = Dye.Apply(surface.Albedo) };
}
