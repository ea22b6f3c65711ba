using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Creates a drawable object from the resource at a path.</summary>
internal static class PreviewObjects
{
    /// <summary>Whether there is a template, body, weapon or mesh of this path, or an enemy or weapon of this id.</summary>
    public static bool Exists(string path) => Paths(path).Any(IsKnown);

    /// <summary>Creates a template, body, weapon or mesh by its path, or an enemy or weapon by its id; null when there is none.</summary>
    public static SceneObject? Make(string path) => Paths(path).Select(Find).FirstOrDefault(static found => found != null);

    private static string[] Paths(string path) => [path, $"Prefabs/Weapon/{path}", $"Prefabs/Enemy/{path}"];

    private static bool IsKnown(string path) =>
        Resources.Exists<Template>(path)
        || Resources.Exists<Figure>(path)
        || Resources.Exists<WeaponModel>(path)
        || Resources.Exists<MeshData>(path);

    private static SceneObject? Find(string path)
    {
        if (Resources.Exists<Template>(path) && Resources.Load<Template>(path) is { } template)
            return template();
        if (Resources.Exists<Figure>(path) && Resources.Load<Figure>(path) is { } figure)
            return Of(figure);
        if (Resources.Exists<WeaponModel>(path) && Resources.Load<WeaponModel>(path) is { } weapon)
            return new SceneObject(path) { Components = [new MeshRenderer { Mesh = weapon.Mesh }] };
        return Resources.Exists<MeshData>(path) && Resources.Load<MeshData>(path) is { } mesh
            ? new SceneObject(path) { Components = [new MeshRenderer { Mesh = mesh }] }
            : null;
    }

    /// <summary>Creates a body that plays a state machine, or stays in its rest pose without one.</summary>
    public static SceneObject Of(Figure figure, StateMachine? machine = null)
    {
        var made = new SceneObject("Figure") { Components = [new SkinnedRenderer { Mesh = figure.Mesh }] };
        if (machine == null)
            return made;
        var animator = new Animator(machine, figure.Skeleton);
        animator.Set(Parameters.IsFemale, figure.IsFemale);
        made.Attach(animator);
        return made;
    }

    /// <summary>Puts a weapon, or a pair, into a body's hands.</summary>
    public static void Arm(SceneObject body, Figure figure, WeaponModel weapon)
    {
        Hold("WeaponNode_Right", weapon);
        if (weapon.OffHand is { } other)
            Hold("WeaponNode_Left", other);
        WeaponGrip.Apply(body.Get<Animator>()!, figure, weapon);

        void Hold(string node, WeaponModel model)
        {
            var position = figure.Node(node);
            body.Get<Animator>()!
                .Joint(position.Joint)
                .Add(
                    new SceneObject(node)
                    {
                        LocalPosition = position.Position,
                        LocalRotation = position.Rotation,
                        Components = [new MeshRenderer { Mesh = model.Mesh }],
                    }
                );
        }
    }

    /// <summary>The bounding box of the objects' renderers.</summary>
    public static (Vector3 Low, Vector3 High) Bounds(IEnumerable<SceneObject> objects)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var renderer in objects.SelectMany(static thing => thing.AllBelow<Renderer>()))
            if (renderer.Mesh is { Bounds: var (a, b) })
                for (var corner = 0; corner < 8; corner++)
                {
                    var at = renderer.Owner.ToWorld(
                        new((corner & 1) == 0 ? a.X : b.X, (corner & 2) == 0 ? a.Y : b.Y, (corner & 4) == 0 ? a.Z : b.Z)
                    );
                    (low, high) = (Vector3.Min(low, at), Vector3.Max(high, at));
                }
        return low.X > high.X ? (-Vector3.One, Vector3.One) : (low, high);
    }
}
