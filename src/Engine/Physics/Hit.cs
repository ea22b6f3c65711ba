using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>What a cast met first.</summary>
public readonly record struct Hit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    /// <summary>The object that the shape belongs to.</summary>
    public SceneObject Object => Collider.Owner;
}
