using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A stain that lies on a surface.</summary>
internal readonly record struct Stain(Mark Mark, Vector3 Point, Vector3 Normal, float Size, float Turn, double Born);
