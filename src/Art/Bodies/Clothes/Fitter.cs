namespace GreyBastion.Art;

/// <summary>Makes crisp things that fit a body, whatever its shape: straps, hems, plates, domes, boxes.</summary>
internal sealed class Fitter(Sculpture clay, Vector3[] rest, float scale)
{
    private readonly Forge parts = clay.Parts;

    /// <summary>Whether what it makes is as dirty as the clothes of the dead, which are tinted where hard parts are not.</summary>
    public bool IsFilthy { get; init; }

    /// <summary>The trunk from the hips to the neck.</summary>
    public Core Trunk { get; } = new(rest[Humanoid.Hips] with { Z = 0 }, rest[Humanoid.Neck] with { Z = -0.005f }, Humanoid.Spine, 1, 0.26f * scale);

    /// <summary>A part of a limb: from one joint to the next.</summary>
    public Core Limb(int joint, int side, float reach = 0.13f) => new(rest[joint], rest[joint + 1], joint, side, reach * scale);

    /// <summary>A strap, belt or hem all around.</summary>
    /// <param name="core">What it goes around.</param>
    /// <param name="part">Where on it.</param>
    /// <param name="width">How broad it is.</param>
    /// <param name="thickness">How far it stands out.</param>
    /// <param name="surface">What it is made of.</param>
    /// <param name="lean">Degrees by which it leans to the outer side, and forward.</param>
    /// <param name="round">How many corners pass for round.</param>
    public void Band(in Core core, float part, float width, float thickness, Surface surface, Vector2 lean = default, int round = 22)
    {
        (width, thickness) = (width * scale, thickness * scale);
        var (middle, most) = (core.At(part), core.Reach);
        var way = Vector3.Normalize(core.Way + core.Look(90) * MathF.Tan(lean.X * MathF.PI / 180) + core.Look(0) * MathF.Tan(lean.Y * MathF.PI / 180));
        var (from, ways, far) = (new Vector3[round * 2], new Vector3[round * 2], new float[round * 2]);
        for (var i = 0; i < round * 2; i++)
        {
            var look = core.Look(i / 2 * 360f / round);
            ways[i] = Vector3.Normalize(look - way * Vector3.Dot(look, way));
            from[i] = middle + way * width * (i % 2 - 0.5f) * 0.7f;
        }
        clay.Girth(from, ways, most, far);
        var rows = new Vector3[round][];
        var bevel = MathF.Min(thickness * 0.45f, width * 0.2f);
        for (var i = 0; i < round; i++)
        {
            var (low, high, look) = (far[i * 2], far[i * 2 + 1], ways[i * 2]);
            rows[i] = [On(-0.5f, low, -0.004f), On(-0.5f, low, thickness - bevel), On(-0.5f + bevel / width, low, thickness), On(0.5f - bevel / width, high, thickness), On(0.5f, high, thickness - bevel), On(0.5f, high, -0.004f)];

            Vector3 On(float height, float girth, float lift) => middle + way * height * width + look * (girth + lift);
        }
        Begin(surface, core.Joint, Drape.Bending);
        parts.Sheet(rows, middle, isRing: true);
        parts.Drape = Drape.Stiff;
    }

    /// <summary>A plate that lies on the body: an area of angles and heights, with bevelled edges.</summary>
    /// <param name="core">What it lies around.</param>
    /// <param name="angle">The middle, in degrees from the front to the outer side, and how far it goes to each side.</param>
    /// <param name="part">Where it begins and ends along the line.</param>
    /// <param name="thickness">How far it stands out.</param>
    /// <param name="surface">What it is made of.</param>
    /// <param name="shape">Moves its points: across from -1 to 1 and up from 0 to 1; the third is how much farther out, in metres.</param>
    /// <param name="fine">How many points it has each way.</param>
    /// <param name="rim">The material of its edge.</param>
    /// <param name="drape">How it goes along with the body.</param>
    public void Plate(in Core core, (float Middle, float Wide) angle, (float From, float To) part, float thickness, Surface surface, Func<float, float, Vector3>? shape = null, (int Across, int Up)? fine = null, Surface? rim = null, Drape drape = Drape.Stiff)
    {
        thickness *= scale;
        var (across, up) = fine ?? (7, 6);
        var (from, ways, far, lift) = (new Vector3[across * up], new Vector3[across * up], new float[across * up], new float[across * up]);
        for (var i = 0; i < from.Length; i++)
        {
            var (u, v) = (i / up * 2f / (across - 1) - 1, i % up / (up - 1f));
            var moved = shape?.Invoke(u, v) ?? new(u, v, 0);
            from[i] = core.At(float.Lerp(part.From, part.To, moved.Y));
            ways[i] = core.Look(angle.Middle + angle.Wide * moved.X);
            lift[i] = moved.Z * scale + thickness;
        }
        clay.Girth(from, ways, core.Reach, far);

        var outer = new Vector3[from.Length];
        for (var i = 0; i < from.Length; i++)
            outer[i] = from[i] + ways[i] * (far[i] + lift[i]);
        Begin(surface, core.Joint, drape);
        Slab(outer, ways, up, thickness, core.At((part.From + part.To) / 2), rim);
    }

    /// <summary>A curved plate cut out of a ball: degrees around it from the front, and up from its middle.</summary>
    /// <param name="joint">What carries it.</param>
    /// <param name="centre">The middle of the ball.</param>
    /// <param name="radii">Across, up and ahead.</param>
    /// <param name="around">The middle and half the width of the area, in degrees from the front to the right.</param>
    /// <param name="rise">Where it begins and ends, in degrees above the middle.</param>
    /// <param name="thickness">How thick it is.</param>
    /// <param name="surface">What it is made of.</param>
    /// <param name="shape">Moves its points: across from -1 to 1 and up from 0 to 1; the third is how much farther out, in metres.</param>
    /// <param name="fine">How many points it has each way.</param>
    /// <param name="rim">The material of its edge.</param>
    public void Shell(int joint, Vector3 centre, Vector3 radii, (float Middle, float Wide) around, (float From, float To) rise, float thickness, Surface surface, Func<float, float, Vector3>? shape = null, (int Across, int Up)? fine = null, Surface? rim = null)
    {
        var (across, up) = fine ?? (8, 6);
        var (outer, ways) = (new Vector3[across * up], new Vector3[across * up]);
        for (var i = 0; i < outer.Length; i++)
        {
            var (u, v) = (i / up * 2f / (across - 1) - 1, i % up / (up - 1f));
            var moved = shape?.Invoke(u, v) ?? new(u, v, 0);
            var (sin, cos) = MathF.SinCos((around.Middle + around.Wide * moved.X) * MathF.PI / 180);
            var (high, flat) = MathF.SinCos(float.Lerp(rise.From, rise.To, moved.Y) * MathF.PI / 180);
            ways[i] = new(sin * flat, high, cos * flat);
            outer[i] = centre + ways[i] * (radii + new Vector3(moved.Z)) * scale;
        }
        Begin(surface, joint);
        Slab(outer, ways, up, thickness * scale, centre, rim);
    }

    // A sheet of points with a bevel around it, and a rim that goes back into what it lies on.
    private void Slab(Vector3[] points, Vector3[] ways, int up, float thickness, Vector3 behind, Surface? rim)
    {
        var across = points.Length / up;
        var (surface, bevel) = (parts.Surface, MathF.Min(thickness * 0.5f, 0.005f * scale));
        var rows = new Vector3[across + 4][];
        for (var a = 0; a < rows.Length; a++)
        {
            rows[a] = new Vector3[up + 4];
            for (var b = 0; b < up + 4; b++)
            {
                var (x, y) = (Math.Clamp(a - 2, 0, across - 1), Math.Clamp(b - 2, 0, up - 1));
                var i = x * up + y;
                var at = points[i];
                var edge = Math.Max(Math.Max(2 - a, a - across - 1), Math.Max(2 - b, b - up - 1));
                if (edge > 0)
                {
                    var outward = at - points[Math.Clamp(x, 1, across - 2) * up + Math.Clamp(y, 1, up - 2)];
                    outward -= ways[i] * Vector3.Dot(outward, ways[i]);
                    at += Vector3.Normalize(outward) * bevel - ways[i] * (edge == 1 ? bevel : thickness + 0.004f * scale);
                }
                rows[a][b] = at;
            }
        }
        var edges = rim ?? surface;
        parts.Sheet(rows, behind, (a, b) => a is 0 or 1 || b is 0 or 1 || a >= across + 1 || b >= up + 1 ? edges : surface);
        parts.Drape = Drape.Stiff;
    }

    /// <summary>A dome with a rim, open below: a shoulder plate, a knee pad, a helmet's bowl.</summary>
    /// <param name="joint">What carries it.</param>
    /// <param name="centre">The middle of the ball that it is cut from.</param>
    /// <param name="up">Where its top looks.</param>
    /// <param name="radii">Across, up, and along the direction that looks ahead.</param>
    /// <param name="open">Degrees from the top to the rim.</param>
    /// <param name="surface">What it is made of.</param>
    /// <param name="rim">What its rim is made of.</param>
    /// <param name="thickness">How thick it is.</param>
    /// <param name="ahead">A direction in which its third radius lies.</param>
    public void Dome(int joint, Vector3 centre, Vector3 up, Vector3 radii, float open, Surface surface, Surface? rim = null, float thickness = 0.006f, Vector3? ahead = null)
    {
        var y = Vector3.Normalize(up);
        var z = ahead ?? (MathF.Abs(y.Z) < 0.9f ? Vector3.UnitZ : Vector3.UnitY);
        z = Vector3.Normalize(z - y * Vector3.Dot(z, y));
        var x = Vector3.Cross(y, z);
        var r = radii * scale;
        Begin(surface, joint);
        parts.Place = Matrix4x4.CreateScale(r) * new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, centre.X, centre.Y, centre.Z, 1);
        var inner = 1 - thickness * scale / MathF.Min(r.X, MathF.Min(r.Y, r.Z));
        Span<(float, float)> profile = stackalloc (float, float)[12];
        for (var i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos(open * MathF.PI / 180 * i / 5);
            profile[i] = (cos, sin);
            profile[11 - i] = (cos * inner, sin * inner);
        }
        var (plain, edge) = (parts.Surface, rim ?? parts.Surface);
        parts.Turn(profile, 16, 1, ring => ring is 4 or 5 or 6 ? edge : plain);
        parts.Place = Matrix4x4.Identity;
    }

    /// <summary>A box: pouches, buckles, packs.</summary>
    public void Box(int joint, Vector3 centre, Vector3 size, Surface surface, Quaternion? turn = null, float bevel = 0.005f)
    {
        if (!Begin(surface, joint, MathF.Max(size.X, MathF.Max(size.Y, size.Z))))
            return;
        parts.Place = Matrix4x4.CreateFromQuaternion(turn ?? Quaternion.Identity) * Matrix4x4.CreateTranslation(centre);
        parts.Box(default, size * scale, bevel * scale);
        (parts.Place, parts.Level) = (Matrix4x4.Identity, -1);
    }

    /// <summary>A spike, horn or stud: from a place along a way.</summary>
    public void Spike(int joint, Vector3 from, Vector3 way, float radius, Surface surface, int sides = 7) =>
        Turned(joint, from, way, surface, [(0, 0), (0, radius), (way.Length() / scale * 0.5f, radius * 0.62f), (way.Length() / scale, 0)], sides);

    /// <summary>A turned piece that stands at a place and looks along a way: pairs of height and radius.</summary>
    public void Turned(int joint, Vector3 at, Vector3 way, Surface surface, ReadOnlySpan<(float Height, float Radius)> profile, int sides = 12, float flatten = 1, Func<int, Surface>? surfaces = null)
    {
        var size = 0f;
        foreach (var (height, radius) in profile)
            size = MathF.Max(size, MathF.Max(MathF.Abs(height), radius * 2));
        if (!Begin(surface, joint, size))
            return;
        parts.Place = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(Forge.Between(Vector3.UnitY, Vector3.Normalize(way))) * Matrix4x4.CreateTranslation(at);
        parts.Turn(profile, sides, flatten, surfaces);
        (parts.Place, parts.Level) = (Matrix4x4.Identity, -1);
    }

    /// <summary>A tube through points, as thick as told at each.</summary>
    public void Tube(int joint, Surface surface, ReadOnlySpan<Vector3> points, ReadOnlySpan<float> radii, int sides = 8, Drape drape = Drape.Stiff)
    {
        Begin(surface, joint, drape);
        var rings = new Vector3[points.Length][];
        var side = Vector3.UnitX;
        for (var i = 0; i < rings.Length; i++)
        {
            var way = Vector3.Normalize(points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)]);
            side -= way * Vector3.Dot(side, way);
            side = side.LengthSquared() > 0.01f ? Vector3.Normalize(side) : Vector3.Normalize(Vector3.Cross(way, Vector3.UnitZ + way * 0.1f));
            var up = Vector3.Cross(way, side);
            rings[i] = new Vector3[sides];
            for (var s = 0; s < sides; s++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * s / sides);
                rings[i][s] = points[i] + (side * cos + up * sin) * (radii[Math.Min(i, radii.Length - 1)] * scale);
            }
        }
        parts.Loft(rings);
        parts.Drape = Drape.Stiff;
    }

    /// <summary>A flat band along a line on the body, that bends with it.</summary>
    public void Ribbon(int joint, Surface surface, ReadOnlySpan<Vector3> line, float width, float thickness, Vector3 across)
    {
        Begin(surface, joint, Drape.Bending);
        var rows = new Vector3[line.Length][];
        var middle = (line[0] + line[^1]) / 2;
        for (var i = 0; i < rows.Length; i++)
        {
            var way = Vector3.Normalize(line[Math.Min(i + 1, line.Length - 1)] - line[Math.Max(i - 1, 0)]);
            var side = Vector3.Normalize(across - way * Vector3.Dot(across, way)) * (width / 2 * scale);
            var up = Vector3.Normalize(Vector3.Cross(way, side));
            up *= (Vector3.Dot(up, line[i] - middle) < 0 ? -1 : 1) * thickness * scale;
            rows[i] = [line[i] - side - up * 0.6f, line[i] - side + up * 0.6f, line[i] - side * 0.88f + up, line[i] + side * 0.88f + up, line[i] + side + up * 0.6f, line[i] + side - up * 0.6f];
        }
        parts.Sheet(rows, middle);
        parts.Drape = Drape.Stiff;
    }

    /// <summary>A piece of cloth that hangs free along a line and can be seen from both sides.</summary>
    public void Flag(int joint, Surface surface, ReadOnlySpan<Vector3> line, float width)
    {
        Begin(surface, joint);
        var rings = new Vector3[line.Length][];
        var (side, thick) = (new Vector3(width / 2 * scale, 0, 0), new Vector3(0, 0, 0.003f * scale));
        for (var i = 0; i < rings.Length; i++)
            rings[i] = [line[i] - side - thick, line[i] + side - thick, line[i] + side + thick, line[i] - side + thick];
        parts.Loft(rings);
    }

    /// <summary>A cord that runs back into itself and bends with the body.</summary>
    public void Cord(int joint, Surface surface, ReadOnlySpan<Vector3> line, float radius, int sides = 6)
    {
        Begin(surface, joint, Drape.Bending);
        var middle = new Vector3();
        foreach (var point in line)
            middle += point / line.Length;
        var rings = new Vector3[line.Length][];
        for (var i = 0; i < rings.Length; i++)
        {
            var way = Vector3.Normalize(line[(i + 1) % line.Length] - line[(i + line.Length - 1) % line.Length]);
            var outward = line[i] - middle;
            outward = Vector3.Normalize(outward - way * Vector3.Dot(outward, way));
            var up = Vector3.Cross(way, outward);
            rings[i] = new Vector3[sides + 1];
            for (var s = 0; s <= sides; s++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * (s % sides) / sides);
                rings[i][s] = line[i] + (outward * cos + up * sin) * (radius * scale);
            }
        }
        parts.Sheet(rings, middle, isRing: true);
        parts.Drape = Drape.Stiff;
    }

    /// <summary>Cloth that hangs around the body below a line: skirts of coats, aprons, capes.</summary>
    /// <param name="surface">What it is made of.</param>
    /// <param name="from">The height where it begins.</param>
    /// <param name="to">The height where it ends.</param>
    /// <param name="around">The middle and half the width, in degrees from the front to the right.</param>
    /// <param name="flare">How far it stands off at its lower end.</param>
    /// <param name="folds">How deep its folds are there.</param>
    /// <param name="ragged">How uneven its end is.</param>
    /// <param name="fine">How many points it has across and down.</param>
    /// <param name="reach">How far from the middle it may begin.</param>
    public void Drapery(Surface surface, float from, float to, (float Middle, float Wide) around, float flare, float folds = 0.012f, float ragged = 0, (int Across, int Down)? fine = null, float reach = 0.26f)
    {
        var (across, down) = fine ?? (15, 6);
        var crotch = rest[Humanoid.RightUpLeg].Y - 0.02f * scale;
        var (starts, ways, far) = (new Vector3[across * down], new Vector3[across * down], new float[across * down]);
        for (var i = 0; i < far.Length; i++)
            (starts[i], ways[i]) = (new Vector3(0, MathF.Max(float.Lerp(from, to, i / across / (down - 1f)), crotch), 0), Trunk.Look(around.Middle + around.Wide * (i % across * 2f / (across - 1) - 1)));
        clay.Girth(starts, ways, reach * scale, far);
        var rings = new Vector3[down][];
        var widest = new float[across];
        for (var d = 0; d < down; d++)
        {
            var part = d / (down - 1f);
            rings[d] = new Vector3[across * 2];
            for (var i = 0; i < across; i++)
            {
                // It opens over what it covers and then falls straight.
                widest[i] = MathF.Max(widest[i], far[d * across + i] + 0.007f * scale);
                var wave = MathF.Sin(i * 2.1f) * folds * MathF.Min(1, part * 1.6f);
                var height = float.Lerp(from, to + MathF.Abs(MathF.Sin(i * 1.7f + i * i)) * ragged * scale, part);
                var at = new Vector3(0, height, 0) + ways[i] * (widest[i] + (flare * MathF.Pow(part, 0.7f) + wave) * scale);
                rings[d][i] = at;
                rings[d][across * 2 - 1 - i] = at - ways[i] * 0.006f * scale;
            }
        }
        Begin(surface, Humanoid.Hips, Drape.Hanging);
        parts.Loft(rings);
        parts.Drape = Drape.Stiff;
    }

    // Buttons and laces are only there from near; a rough body does without them.
    private bool Begin(Surface surface, int joint, float size)
    {
        var isSmall = size < 0.045f;
        if (isSmall && clay.Thinnest > 0)
            return false;
        Begin(surface, joint);
        parts.Level = isSmall ? 0 : -1;
        return true;
    }

    private void Begin(Surface surface, int joint, Drape drape = Drape.Stiff) => (parts.Surface, parts.Joint, parts.Drape) = (Worn(surface), joint, drape);

    /// <summary>What a material looks like on this body.</summary>
    public Surface Worn(Surface surface) => !IsFilthy ? surface : surface with
    {
        Albedo = surface.Albedo.Mix(Decay.Filth.Albedo, Decay.Filthiness),
        Roughness = float.Lerp(surface.Roughness, Decay.Filth.Roughness, Decay.Filthiness),
    };
}
