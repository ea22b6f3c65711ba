namespace GreyBastion.Domain;

public static partial class FormulaManager
{
    /// <summary>One of several positions evenly spaced on a horizontal circle; the first is on the +x side.</summary>
    public static Vector3 getCircleSpawnPosition(Vector3 centre, int index, int count, float radius)
    {
        if (count == 1)
            return centre;
        var (sin, cos) = MathF.SinCos(index * MathF.Tau / count);
        return centre + new Vector3(cos * radius, 0, sin * radius);
    }

    /// <summary>The rotation that faces a position, with pitch.</summary>
    public static Quaternion getLookAtTargetRotationNonFixedY(Vector3 target, Vector3 self)
    {
        var direction = target - self;
        var pitch = -MathF.Atan2(direction.Y, MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z)) * 180 / MathF.PI;
        return Angles.Rotation(pitch, Angles.Of(direction), 0);
    }
}
