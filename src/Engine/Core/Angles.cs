using System.Numerics;

namespace GreyBastion.Engine;

/// <summary>Headings in degrees: 0 faces +z, 90 faces +x.</summary>
public static class Angles
{
    private const float ToDegrees = 180 / MathF.PI,
        ToRadians = MathF.PI / 180;

    /// <summary>The heading of a direction, from -180 to 180.</summary>
    public static float Of(Vector3 direction) => MathF.Atan2(direction.X, direction.Z) * ToDegrees;

    /// <summary>The rotation about the vertical axis for a heading.</summary>
    public static Quaternion Rotation(float heading) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, heading * ToRadians);

    /// <summary>The horizontal direction of a heading.</summary>
    public static Vector3 Direction(float heading) => new(MathF.Sin(heading * ToRadians), 0, MathF.Cos(heading * ToRadians));

    /// <summary>The rotation for pitch (positive is nose down), heading and roll.</summary>
    public static Quaternion Rotation(float pitch, float heading, float roll) =>
        Quaternion.CreateFromYawPitchRoll(heading * ToRadians, pitch * ToRadians, roll * ToRadians);

    /// <summary>The same angle between -180 and 180.</summary>
    public static float Wrap(float degrees)
    {
        degrees %= 360;
        return degrees > 180 ? degrees - 360
            : degrees <= -180 ? degrees + 360
            : degrees;
    }

    /// <summary>The signed angle from one heading to another along the shorter arc.</summary>
    public static float Between(float from, float to) => Wrap(to - from);

    /// <summary>The angle between two directions, from 0 to 180.</summary>
    public static float Between(Vector3 a, Vector3 b)
    {
        var length = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        return length < 1e-12f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / length, -1, 1)) * ToDegrees;
    }

    /// <summary>The shortest rotation from one direction to another.</summary>
    public static Quaternion FromToRotation(Vector3 from, Vector3 to)
    {
        (from, to) = (Vector3.Normalize(from), Vector3.Normalize(to));
        var dot = Vector3.Dot(from, to);
        return dot < -0.9999f
            ? Quaternion.CreateFromAxisAngle(
                Vector3.Normalize(Vector3.Cross(from, MathF.Abs(from.X) < 0.9f ? Vector3.UnitX : Vector3.UnitZ)),
                MathF.PI
            )
            : Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), 1 + dot));
    }

    /// <summary>Moves a heading towards another by at most the given number of degrees.</summary>
    public static float Towards(float from, float to, float step)
    {
        var delta = Between(from, to);
        return MathF.Abs(delta) <= step ? to : from + MathF.CopySign(step, delta);
    }
}
