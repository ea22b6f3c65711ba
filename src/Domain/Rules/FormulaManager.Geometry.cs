namespace GreyBastion.Domain;

public static partial class FormulaManager
{
    /// <summary>Objects on this layer keep it unless the change is forced.</summary>
    private const int FixedLayer = 12;

    /// <summary>Moves an object and everything below it to another layer.</summary>
    public static void SetLayer(SceneObject root, int layer, bool isForced = false)
    {
        if (isForced || root.Layer != FixedLayer)
            root.Layer = layer;
        foreach (var child in root.Children)
            SetLayer(child, layer, isForced);
    }

    /// <summary>One of several positions evenly spaced on a horizontal circle; the first is on the +x side.</summary>
    public static Vector3 getCircleSpawnPosition(Vector3 centre, int index, int count, float radius)
    {
        if (count == 1)
            return centre;
        var (sin, cos) = MathF.SinCos(index * MathF.Tau / count);
        return centre + new Vector3(cos * radius, 0, sin * radius);
    }

    /// <summary>The yaw rotation that faces a position.</summary>
    public static Quaternion getLookAtTargetRotation(Vector3 target, Vector3 self) => Angles.Rotation(Angles.Of(target - self));

    /// <summary>The rotation that faces a position, with pitch.</summary>
    public static Quaternion getLookAtTargetRotationNonFixedY(Vector3 target, Vector3 self)
    {
        var direction = target - self;
        var pitch = -MathF.Atan2(direction.Y, MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z)) * 180 / MathF.PI;
        return Angles.Rotation(pitch, Angles.Of(direction), 0);
    }

    /// <summary>The bearing from one position to another, from 0 (+z) clockwise to 360; height counts.</summary>
    public static float getAngleBetweenTwoPosition(Vector3 from, Vector3 to)
    {
        var angle = Angles.Between(to - from, Vector3.UnitZ);
        return to.X < from.X ? 360 - angle : angle;
    }

    /// <summary>A position with the x and z of another.</summary>
    public static Vector3 FixedPositionXZ(Vector3 position, Vector3 other) => new(other.X, position.Y, other.Z);
}
