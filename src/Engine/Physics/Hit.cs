using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>The first thing that a cast hit.</summary>
public readonly record struct Hit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    /// <summary>The object that the shape belongs to.</summary>
    public SceneObject Object => Collider.Owner;
}
