namespace GreyBastion.Domain;

public static partial class FormulaManager
{
    /// <summary>Pieces on this layer stay there unless a change is forced.</summary>
    private const int KeptLayer = 12;

    /// <summary>Moves an object and everything below it to another layer.</summary>
    public static void SetLayer(SceneObject root, int layer, bool isForced = false)
    {
        if (isForced || root.Layer != KeptLayer)
            root.Layer = layer;
        foreach (var child in root.Children)
            SetLayer(child, layer, isForced);
    }

    /// <summary>One of several places, evenly spread on a level circle; the first lies on the +x side.</summary>
    public static Vector3 getCircleSpawnPosition(Vector3 centre, int index, int count, float radius)
    {
        if (count == 1)
            return centre;
        var (sin, cos) = MathF.SinCos(index * MathF.Tau / count);
        return centre + new Vector3(cos * radius, 0, sin * radius);
    }

    /// <summary>The upright turn with which a unit faces a place.</summary>
    public static Quaternion getLookAtTargetRotation(Vector3 target, Vector3 self) => Angles.Turn(Angles.Of(target - self));

    /// <summary>The same, looking up or down as well.</summary>
    public static Quaternion getLookAtTargetRotationNonFixedY(Vector3 target, Vector3 self)
    {
        var way = target - self;
        var pitch = -MathF.Atan2(way.Y, MathF.Sqrt(way.X * way.X + way.Z * way.Z)) * 180 / MathF.PI;
        return Angles.Turn(pitch, Angles.Of(way), 0);
    }

    /// <summary>The bearing from one place to another, from 0 (ahead, +z) clockwise to 360; height counts.</summary>
    public static float getAngleBetweenTwoPosition(Vector3 from, Vector3 to)
    {
        var angle = Angles.Between(to - from, Vector3.UnitZ);
        return to.X < from.X ? 360 - angle : angle;
    }

    /// <summary>A place moved level until it stands above or below another.</summary>
    public static Vector3 FixedPositionXZ(Vector3 place, Vector3 other) => new(other.X, place.Y, other.Z);
}
