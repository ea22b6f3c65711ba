using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Makes something to look at out of whatever lies at a path.</summary>
internal static class Things
{
    /// <summary>A template's object, a body or a weapon; null when nothing is there.</summary>
    public static SceneObject? Make(string path)
    {
        if (Resources.Exists<Template>(path) && Resources.Load<Template>(path) is { } template)
            return template();
        if (Resources.Exists<Figure>(path) && Resources.Load<Figure>(path) is { } figure)
            return Of(figure);
        if (Resources.Exists<WeaponModel>(path) && Resources.Load<WeaponModel>(path) is { } weapon)
            return new SceneObject(path) { Components = [new MeshRenderer { Mesh = weapon.Mesh }] };
        return Resources.Exists<MeshData>(path) && Resources.Load<MeshData>(path) is { } mesh ? new SceneObject(path) { Components = [new MeshRenderer { Mesh = mesh }] } : null;
    }

    /// <summary>A body that plays a state machine, or rests without one.</summary>
    public static SceneObject Of(Figure figure, StateMachine? machine = null) => new("Figure")
    {
        Components = machine == null ? [new SkinnedRenderer { Mesh = figure.Mesh }] : [new Animator(machine, figure.Skeleton), new SkinnedRenderer { Mesh = figure.Mesh }],
    };

    /// <summary>Puts a weapon, or a pair, into a body's hands.</summary>
    public static void Arm(SceneObject body, Figure figure, WeaponModel weapon)
    {
        Hold("WeaponNode_Right", weapon);
        if (weapon.Other is { } other)
            Hold("WeaponNode_Left", other);
        Wielding.Teach(body.Get<Animator>()!, figure, weapon);

        void Hold(string node, WeaponModel model)
        {
            var place = figure.Node(node);
            body.Get<Animator>()!.Joint(place.Joint).Add(new SceneObject(node)
            {
                LocalPosition = place.Position,
                LocalRotation = place.Turn,
                Components = [new MeshRenderer { Mesh = model.Mesh }],
            });
        }
    }

    /// <summary>The box around all that can be seen of some objects.</summary>
    public static (Vector3 Low, Vector3 High) Box(IEnumerable<SceneObject> things)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var renderer in things.SelectMany(static thing => thing.AllBelow<Renderer>()))
            if (renderer.Mesh is { Bounds: var (a, b) })
                for (var corner = 0; corner < 8; corner++)
                {
                    var at = renderer.Owner.ToWorld(new((corner & 1) == 0 ? a.X : b.X, (corner & 2) == 0 ? a.Y : b.Y, (corner & 4) == 0 ? a.Z : b.Z));
                    (low, high) = (Vector3.Min(low, at), Vector3.Max(high, at));
                }
        return low.X > high.X ? (-Vector3.One, Vector3.One) : (low, high);
    }
}
