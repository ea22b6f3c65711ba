namespace GreyBastion.Art;

/// <summary>Builds the walking fruits of the fruit mission: a ball with an angry face on thin stalks.</summary>
internal sealed class FruitBuilder
{
    private const float Radius = 0.44f,
        Shoulders = 2.3f,
        Legs = 0.62f;
    private static readonly Vector3 centre = new(0, -0.06f, 0);
    private static readonly Surface stalk = new(Colour.Hex(0x4A6A28), 0.8f),
        leaf = new(Colour.Hex(0x4FA030), 0.6f);
    private static readonly Surface white = new(Colour.Hex(0xF4F0DC), 0.3f, 0, 0.3f),
        black = new(Colour.Hex(0x140C0A), 0.5f);

    /// <summary>Size, rind and stripe colour by template.</summary>
    private static readonly Dictionary<int, (float Size, int Rind, int Stripes)> looks = new()
    {
        [10101] = (1.35f, 0x5DA23C, 0x1E5426),
        [10102] = (0.9f, 0xFF8A14, 0xF67E10),
        [10103] = (0.62f, 0xE02A1C, 0xD02216),
    };

    private readonly HardSurfaceBuilder mesh = new();
    private readonly PartBuilder parts;

    private FruitBuilder(float size, Skeleton skeleton) => parts = new(mesh, size, skeleton);

    /// <summary>The body of a template; null when it is no fruit.</summary>
    public static Figure? Make(int template)
    {
        if (!looks.TryGetValue(template, out var look))
            return null;
        var skeleton = RobotBuilder.SkeletonOf(look.Size, Shoulders, arms: 1, Legs);
        var height = skeleton.Rest[Humanoid.Spine1].Y + (centre.Y + Radius) * look.Size;
        var mesh = new AsyncMesh(
            _ => new FruitBuilder(look.Size, skeleton).Build(new(Colour.Hex(look.Rind), 0.35f), new(Colour.Hex(look.Stripes), 0.35f)),
            new(-height * 0.6f, 0, -height * 0.4f),
            new(height * 0.6f, height * 1.15f, height * 0.4f)
        );
        return new(mesh, skeleton, AttachNodes.Of(skeleton, height)) { Height = height, Radius = 0.4f * look.Size };
    }

    private MeshData Build(Surface rind, Surface stripes)
    {
        const int bands = 15;
        parts.On(Humanoid.Spine1);
        var profile = Enumerable
            .Range(0, bands + 1)
            .Select(static i => MathF.SinCos(MathF.PI * i / bands))
            .Select(static at => (-at.Cos * Radius, MathF.Max(0, at.Sin) * Radius));
        parts.Lathe(rind, centre, Vector3.UnitX, [.. profile], 22, band => band % 2 == 0 ? stripes : rind);
        var top = centre + Vector3.UnitY * Radius;
        parts.Tube(stalk, top - Vector3.UnitY * 0.03f, top + new Vector3(0.03f, 0.13f, 0), 0.028f, 6);
        for (var i = 0; i < 5; i++)
            parts.Box(leaf, top + Angles.Direction(i * 72) * 0.11f, new(0.08f, 0.015f, 0.2f), 0.005f, Angles.Rotation(10, i * 72, 0));
        parts.Box(black, OnFace(0, -0.14f), new(0.3f, 0.11f, 0.06f), 0.02f, Angles.Rotation(18, 0, 0));
        for (var tooth = -2; tooth <= 2; tooth++)
            parts.Box(white, OnFace(0, tooth % 2 == 0 ? -0.11f : -0.17f) + new Vector3(tooth * 0.055f, 0, 0.02f), new(0.04f, 0.05f, 0.04f), 0.008f);
        foreach (var side in PartBuilder.Sides)
        {
            var eye = OnFace(side * 0.15f, 0.1f);
            parts.On(Humanoid.Spine1).Ball(white, eye, 0.085f, 10).Ball(black, eye + Vector3.UnitZ * 0.06f, 0.04f, 8);
            parts.Box(black, eye + new Vector3(0, 0.085f, 0.03f), new(0.2f, 0.045f, 0.07f), 0.01f, Angles.Rotation(0, 0, side * 24));
            BuildLimbs(side);
        }
        parts.On(Humanoid.Hips).Ball(stalk, Vector3.Zero, 0.17f, 8);
        return RobotBuilder.RigidSkin(mesh);
    }

    private static Vector3 OnFace(float x, float y) => centre + new Vector3(x, y, MathF.Sqrt(Radius * Radius - x * x - y * y) - 0.015f);

    private void BuildLimbs(int side)
    {
        foreach (var joint in (ReadOnlySpan<int>)[Humanoid.RightArm, Humanoid.RightForeArm, Humanoid.RightUpLeg, Humanoid.RightLeg])
            parts.On(joint, side).Ball(stalk, Vector3.Zero, 0.055f, 8).Tube(stalk, Vector3.Zero, new(0, parts.Length, 0), 0.042f, 7);
        parts.On(Humanoid.RightHand, side).Ball(leaf, new(0, 0.05f, 0), 0.085f, 8);
        parts.On(Humanoid.RightFoot, side).Box(leaf, new(0, -0.04f, 0.06f), new(0.13f, 0.08f, 0.27f), 0.03f);
    }
}
