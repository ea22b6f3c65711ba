namespace GreyBastion.Art;

/// <summary>Cuts clothes and armour to a body. Each piece lies over what was put on before it.</summary>
internal sealed class Tailor
{
    private readonly Sculpture clay;
    private readonly Vector3[] rest;
    private readonly float scale;

    public Tailor(Sculpture clay, Skeleton skeleton, BodyRecipe recipe)
    {
        (this.clay, rest, scale, Female) = (clay, skeleton.Rest, Proportions.Scale(recipe), recipe.Female);
        Waist = rest[Humanoid.LowerBack].Y + 0.005f * scale;
    }

    public static ReadOnlySpan<int> Sides => [1, -1];

    /// <summary>Height of the belt.</summary>
    public float Waist { get; }

    public bool Female { get; }

    public float Scale => scale;

    public Forge Parts => clay.Parts;

    public Sculpture Clay => clay;

    public Vector3 Rest(int joint) => rest[joint];

    /// <summary>A joint of the arm or leg of one side, by its place on the right.</summary>
    public static int On(int side, int rightJoint) => side > 0 ? rightJoint : rightJoint + (rightJoint < Humanoid.LeftShoulder ? 6 : 4);

    /// <summary>A place near a joint, in the measure of a man of middle size.</summary>
    public Vector3 From(int joint, float x, float y, float z) => rest[joint] + new Vector3(x, y, z) * scale;

    /// <summary>A top: over the trunk down to below the waist, with sleeves as long as told (1 reaches the elbow, 2 the wrist).</summary>
    public void Top(Surface cloth, float thickness, float sleeves, float below = 0.05f, float folds = 0.004f, float neck = 0.066f, Action<Brush>? cut = null)
    {
        clay.Coat(cloth, thickness * scale, folds * scale);
        var keep = new Brush(cloth, Humanoid.Spine, 0.004f, 0, StrokeUse.Keep);
        var (arm, top, bottom) = (rest[Humanoid.RightArm], rest[Humanoid.Neck].Y + 0.045f * scale, Waist - below * scale);
        clay.Box(keep, new(0, (top + bottom) / 2, 0), new(arm.X * 2 + (sleeves > 0 ? 0.02f : -0.02f) * scale, top - bottom, 0.6f * scale), 0.004f);
        if (sleeves > 0)
            foreach (var side in Sides)
                Along(keep, rest[On(side, Humanoid.RightArm)], Arm(side, sleeves), -0.03f, 0.19f);
        var cutting = keep with { Use = StrokeUse.Cut, Melt = 0.003f };
        clay.Cone(cutting, From(Humanoid.Neck, 0, 0.01f, 0.012f), From(Humanoid.Neck, 0, 0.16f, 0.05f), neck * scale, (neck + 0.03f) * scale);
        cut?.Invoke(cutting);
    }

    /// <summary>Legwear from the waist down to a part of the leg: 1 is the knee, 2 the ankle.</summary>
    public void Trousers(Surface cloth, float thickness, float length = 2, float folds = 0.006f, float above = 0)
    {
        clay.Coat(cloth, thickness * scale, folds * scale);
        var (top, bottom) = (Waist + above * scale, length >= 2 ? 0.075f * scale : Leg(1, length).Y);
        clay.Box(new(cloth, Humanoid.Hips, 0.004f, 0, StrokeUse.Keep), new(0, (top + bottom) / 2, 0), new(0.56f * scale, top - bottom, 0.7f * scale), 0.004f);
    }

    /// <summary>Holes and ragged hems in the piece that was put on last.</summary>
    public void Tear(int seed, int holes, int hems = 0, float hemHeight = 0)
    {
        var chance = new Random(seed);
        var cut = new Brush(default, 0, 0.003f, 1, StrokeUse.Cut);
        for (var i = 0; i < holes; i++)
        {
            var height = hemHeight > 0 ? float.Lerp(hemHeight, Waist - 0.12f * scale, (float)chance.NextDouble()) : float.Lerp(Waist + 0.03f * scale, rest[Humanoid.Neck].Y - 0.04f * scale, (float)chance.NextDouble());
            var x = (float)(chance.NextDouble() - 0.5) * 0.3f * scale;
            var at = Front(height, x, chance.Next(3) == 0);
            clay.Ball(cut, at, new Vector3(0.02f + (float)chance.NextDouble() * 0.035f, 0.012f + (float)chance.NextDouble() * 0.03f, 0.04f) * scale, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, (float)chance.NextDouble() * 3));
        }
        for (var i = 0; i < hems; i++)
        {
            // Bites out of the lower edge, all around.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / hems);
            var depth = 0.02f + (float)chance.NextDouble() * 0.055f;
            var at = hemHeight > 0 ? new Vector3(0, hemHeight, 0) + new Vector3(sin * 0.17f, 0, cos * 0.1f) * scale : new Vector3(sin * 0.16f, Waist - 0.05f * scale, cos * 0.12f) * 1f;
            clay.Ball(cut, at, new Vector3(0.022f, depth, 0.05f) * scale, Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(sin, cos)));
        }
    }

    /// <summary>Boots with soles, up to a part of the shin.</summary>
    public void Boots(Surface leather, Surface sole, float height = 0.5f, float thickness = 0.011f)
    {
        clay.Coat(leather, thickness * scale, 0.003f * scale);
        var top = float.Lerp(rest[Humanoid.RightFoot].Y, rest[Humanoid.RightLeg].Y, height);
        clay.Box(new(leather, Humanoid.RightFoot, 0.004f, 0, StrokeUse.Keep), new(0, top / 2 - 0.02f, 0), new(0.6f * scale, top + 0.04f, 0.9f * scale), 0.004f);
        foreach (var side in Sides)
        {
            var toe = On(side, Humanoid.RightToe);
            var brush = new Brush(leather, toe, 0.02f, 1);
            clay.Cone(brush, rest[toe] with { Y = 0.038f * scale } + new Vector3(0.003f * side, 0, 0.012f) * scale, rest[toe] with { Y = 0.034f * scale } + new Vector3(0, 0, 0.045f) * scale, 0.036f * scale, 0.032f * scale);
        }

        clay.Layer();
        foreach (var side in Sides)
        {
            var (foot, toe) = (On(side, Humanoid.RightFoot), On(side, Humanoid.RightToe));
            var (back, front) = (rest[foot] + new Vector3(0.001f * side, 0, -0.035f) * scale, rest[toe] + new Vector3(0.003f * side, 0, 0.06f) * scale);
            var under = new Brush(sole, foot, 0.01f, 1);
            clay.Sweep(under, Vector3.UnitX,
                new(back with { Y = 0.013f * scale }, 0.041f * scale, 0.014f * scale, foot), new(Vector3.Lerp(back, front, 0.4f) with { Y = 0.013f * scale }, 0.041f * scale, 0.013f * scale, foot),
                new(Vector3.Lerp(back, front, 0.75f) with { Y = 0.013f * scale }, 0.05f * scale, 0.013f * scale, toe), new(front with { Y = 0.015f * scale }, 0.038f * scale, 0.012f * scale, toe));
        }
    }

    /// <summary>Gloves; without fingers if wished.</summary>
    public void Gloves(Surface leather, bool fingers, float up = 0.12f, float thickness = 0.003f)
    {
        clay.Coat(leather, thickness * scale);
        foreach (var side in Sides)
        {
            var (elbow, hand, knuckles) = (rest[On(side, Humanoid.RightForeArm)], rest[On(side, Humanoid.RightHand)], rest[On(side, Humanoid.RightFingers)]);
            var end = fingers ? knuckles + (knuckles - hand) * 1.6f : knuckles + (knuckles - hand) * 0.28f;
            Along(new(leather, On(side, Humanoid.RightHand), 0.003f, 2, StrokeUse.Keep), Vector3.Lerp(hand, elbow, up), end, 0, 0.17f);
        }
    }

    /// <summary>A belt with a buckle.</summary>
    public void Belt(Surface leather, Surface metal, float drop = 0, float width = 0.042f, float lean = 0)
    {
        clay.Coat(leather, 0.008f * scale);
        var at = new Vector3(0, Waist - drop * scale, 0);
        clay.Box(new(leather, Humanoid.Hips, 0.003f, 1, StrokeUse.Keep), at, new Vector3(0.5f, width, 0.5f) * scale, 0.003f, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, lean));
        var front = Front(at.Y, 0);
        Parts.Joint = Humanoid.Hips;
        Parts.Surface = metal;
        Parts.Box(front + new Vector3(0, 0, 0.002f), new Vector3(0.055f, width + 0.01f, 0.012f) * scale, 0.004f);
        Parts.Surface = leather;
        Parts.Box(front + new Vector3(0, 0, 0.006f), new Vector3(0.032f, width - 0.012f, 0.012f) * scale, 0.003f);
    }

    /// <summary>A strap across the trunk, from one shoulder to the other hip.</summary>
    public void Strap(Surface leather, int side, float width = 0.04f, float thickness = 0.006f)
    {
        clay.Coat(leather, thickness * scale);
        var (from, to) = (From(Humanoid.Neck, 0.09f * side, 0.01f, 0), From(Humanoid.LowerBack, -0.15f * side, 0.02f, 0));
        var lean = MathF.Atan2(to.X - from.X, from.Y - to.Y);
        clay.Box(new(leather, Humanoid.Spine, 0.003f, 1, StrokeUse.Keep), (from + to) / 2, new(width * scale, Vector3.Distance(from, to) + 0.04f * scale, 0.6f), 0.003f, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, lean));
    }

    /// <summary>A plate that takes the shape of what it covers, inside the shapes that the caller draws with the brush.</summary>
    public void Plate(Surface metal, float thickness, int joint, Action<Brush> region)
    {
        clay.Coat(metal, thickness * scale);
        region(new(metal, joint, 0.006f, 1, StrokeUse.Keep));
    }

    /// <summary>A plated sleeve around a limb between two parts of it.</summary>
    public void Cuff(Surface surface, float thickness, int joint, float from, float to, int detail = 1)
    {
        clay.Coat(surface, thickness * scale);
        foreach (var side in Sides)
        {
            var (a, b) = (rest[On(side, joint)], rest[On(side, joint + 1)]);
            Along(new(surface, On(side, joint), 0.003f, detail, StrokeUse.Keep), Vector3.Lerp(a, b, from), Vector3.Lerp(a, b, to), 0, 0.2f);
        }
    }

    /// <summary>A dome with a rim, open below: a shoulder plate, a knee pad, a helmet's bowl.</summary>
    public void Dome(int joint, Vector3 centre, Vector3 up, Vector3 radii, float open, Surface surface, Surface? rim = null, float thickness = 0.006f, Vector3? forward = null)
    {
        var parts = Parts;
        parts.Joint = joint;
        var y = Vector3.Normalize(up);
        var z = forward ?? (MathF.Abs(y.Z) < 0.9f ? Vector3.UnitZ : Vector3.UnitY);
        z = Vector3.Normalize(z - y * Vector3.Dot(z, y));
        var x = Vector3.Cross(y, z);
        var r = radii * scale;
        parts.Place = Matrix4x4.CreateScale(r) * new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, centre.X, centre.Y, centre.Z, 1);
        var inner = 1 - thickness * scale / MathF.Min(r.X, MathF.Min(r.Y, r.Z));
        Span<(float, float)> profile = stackalloc (float, float)[14];
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(open * MathF.PI / 180 * i / 6);
            profile[i] = (cos, sin);
            profile[13 - i] = (cos * inner, sin * inner);
        }
        var (plain, edge) = (surface, rim ?? surface);
        parts.Turn(profile, 18, 1, ring => ring is 5 or 6 or 7 ? edge : plain);
        parts.Place = Matrix4x4.Identity;
    }

    /// <summary>A box on the body: pouches, holsters, packs.</summary>
    public void Box(int joint, Vector3 centre, Vector3 size, Surface surface, Quaternion? turn = null, float bevel = 0.006f)
    {
        var parts = Parts;
        (parts.Joint, parts.Surface) = (joint, surface);
        parts.Place = Matrix4x4.CreateFromQuaternion(turn ?? Quaternion.Identity) * Matrix4x4.CreateTranslation(centre);
        parts.Box(default, size * scale, bevel * scale);
        parts.Place = Matrix4x4.Identity;
    }

    /// <summary>A spike or horn.</summary>
    public void Spike(int joint, Vector3 from, Vector3 way, float radius, Surface surface)
    {
        var parts = Parts;
        (parts.Joint, parts.Surface) = (joint, surface);
        parts.Place = Matrix4x4.CreateFromQuaternion(Forge.Between(Vector3.UnitY, Vector3.Normalize(way))) * Matrix4x4.CreateTranslation(from);
        parts.Turn([(0, 0), (0, radius * scale), (way.Length() * 0.5f * scale, radius * 0.62f * scale), (way.Length() * scale, 0)], 8);
        parts.Place = Matrix4x4.Identity;
    }

    /// <summary>A place on an arm: 0 the shoulder, 1 the elbow, 2 the wrist.</summary>
    public Vector3 Arm(int side, float part) => Limb(On(side, Humanoid.RightArm), part);

    /// <summary>A place on a leg: 0 the hip, 1 the knee, 2 the ankle.</summary>
    public Vector3 Leg(int side, float part) => Limb(On(side, Humanoid.RightUpLeg), part);

    /// <summary>Where the surface lies in front of the trunk, or behind it.</summary>
    public Vector3 Front(float y, float x, bool behind = false) => clay.Touch(new(x, y, behind ? -0.5f : 0.5f), new(0, 0, behind ? 1 : -1));

    /// <summary>A region around a line, cut off square at both ends.</summary>
    public void Along(Brush brush, Vector3 from, Vector3 to, float before, float width)
    {
        var way = Vector3.Normalize(to - from);
        from += way * before * scale;
        clay.Box(brush, (from + to) / 2, new(width * scale, Vector3.Distance(from, to), width * scale), 0.003f, Forge.Between(Vector3.UnitY, way));
    }

    private Vector3 Limb(int joint, float part) => part <= 1 ? Vector3.Lerp(rest[joint], rest[joint + 1], part) : Vector3.Lerp(rest[joint + 1], rest[joint + 2], part - 1);
}
