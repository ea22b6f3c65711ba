using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Puts things with moving parts into the world.</summary>
public static class Moving
{
    /// <summary>An object with an animator whose joints carry the thing's parts.</summary>
    public static SceneObject Make(Mechanism thing, params Behaviour[] components)
    {
        var animator = new Animator(thing.Machine, thing.Skeleton);
        var made = new SceneObject { Components = [animator, new AnimatorHandler()] };
        for (var i = 0; i < thing.Parts.Length; i++)
        {
            var joint = animator.Joint(i);
            if (thing.Parts[i].Plain is { } plain)
                joint.Attach(new MeshRenderer { Mesh = plain });
        }
        foreach (var component in components)
            made.Attach(component);
        return made;
    }
}
