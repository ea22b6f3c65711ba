using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>Creates scene objects from animated props.</summary>
public static class AnimatedPropFactory
{
    /// <summary>An object with an animator whose joints carry the prop's parts.</summary>
    public static SceneObject Make(AnimatedProp prop, params Behaviour[] components)
    {
        var animator = new Animator(prop.Machine, prop.Skeleton);
        var made = new SceneObject { Components = [animator] };
        for (var i = 0; i < prop.Parts.Length; i++)
        {
            var joint = animator.Joint(i);
            if (prop.Parts[i].Plain is { } plain)
                joint.Attach(new MeshRenderer { Mesh = plain });
        }
        foreach (var component in components)
            made.Attach(component);
        return made;
    }
}
