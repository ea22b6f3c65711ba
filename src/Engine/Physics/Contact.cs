using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Two solid bodies that touched.</summary>
public readonly record struct Contact(Collider Own, Collider Other, Vector3 Point, Vector3 Normal);
