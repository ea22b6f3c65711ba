using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>One flexible gun arm: a chain of links that curves from a unit's back to a gun head.</summary>
internal sealed class SnakeGunArm
{
    private const int LinkCount = 11;
    private const float Reach = 0.6f;

    private readonly SceneObject unit,
        head;
    private readonly SceneObject[] links;
    private readonly MeshRenderer lens = new() { Mesh = TurretMeshes.SnakeLens };

    /// <param name="side">-1 for the left arm, 1 for the right.</param>
    /// <param name="height">The unit's height.</param>
    public SnakeGunArm(SceneObject unit, float side, float height)
    {
        this.unit = unit;
        AimNode = HoldArea = new(side * height * 0.42f, height * 0.95f, 0.3f);
        links = [.. Enumerable.Range(0, LinkCount).Select(_ => Part(TurretMeshes.SnakeLink))];
        head = Part(TurretMeshes.SnakeHead);
        head.Add(new SceneObject("Lens") { Components = [lens] });

        SceneObject Part(MeshData mesh) => unit.Add(new SceneObject("SnakeGun") { Components = [new MeshRenderer { Mesh = mesh }] });
    }

    /// <summary>The centre of the space in which it wanders, in the unit's space.</summary>
    public Vector3 HoldArea { get; set; }

    /// <summary>The point that the head follows, in the unit's space.</summary>
    public Vector3 AimNode { get; set; }

    /// <summary>The running move of the aim node.</summary>
    public Tween Move { get; set; }

    /// <summary>Where its bolts start.</summary>
    public Vector3 Muzzle => head.ToWorld(new(0, 0, 0.3f));

    /// <summary>Curves the arm from its root towards the aim node; a node out of reach is pointed at.</summary>
    public void Pose(Vector3 root, Colour glow)
    {
        var offset = AimNode - HoldArea;
        var tip = unit.ToWorld(HoldArea + offset * MathF.Min(1, Reach / MathF.Max(Reach, offset.Length())));
        var forward = Vector3.Normalize(unit.ToWorld(AimNode + Vector3.UnitZ) - tip);
        var bend = tip - forward * 0.9f + Vector3.UnitY * 0.15f;
        for (var i = 0; i < links.Length; i++)
        {
            var t = (float)i / links.Length;
            var (from, to) = (Vector3.Lerp(root, bend, t), Vector3.Lerp(bend, tip, t));
            (links[i].Position, links[i].Rotation) = (Vector3.Lerp(from, to, t), FormulaManager.getLookAtTargetRotationNonFixedY(to, from));
        }
        (head.Position, head.Rotation) = (tip, FormulaManager.getLookAtTargetRotationNonFixedY(tip + forward, tip));
        lens.Tint = glow;
    }
}
