using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>A decal placed on a surface.</summary>
internal readonly record struct PlacedDecal(DecalData Data, Vector3 Point, Vector3 Normal, float Size, float Angle, double SpawnTime);
