namespace GreyBastion.Game;

/// <summary>What walls and blows do to the camera.</summary>
public sealed partial class v3rdPersonCamera
{
    private const float Thickness = 0.22f, Recovering = 0.82f, Weakest = 0.15f;

    private Vector3 pushed;

    /// <summary>Shakes the view, at least a little.</summary>
    public void ShakeCamera(float strength) => World.Current.Stage.Shake(MathF.Max(Weakest, strength));

    /// <summary>Pushes the view along with a blow; it comes back by itself.</summary>
    public void Push(Vector3 way, float metres)
    {
        if (way != Vector3.Zero)
            pushed = Vector3.Normalize(way) * metres;
    }

    /// <summary>Takes the settings of this device over.</summary>
    public void ReadSettings()
    {
        var settings = World.Current.Preferences;
        myCameraDistance = settings.GetFloat(nameof(LocalSaveKey.GameSetting_CameraDistance), 8.5f);
        rotateSpeed = settings.GetFloat(nameof(LocalSaveKey.GameSetting_CameraRotationSensitivityValue), 0.5f);
        rotateDirection = settings.GetInt(nameof(LocalSaveKey.GameSetting_CameraRotationOppositeValue)) == 0 ? 1 : -1;
        cameraFocusTargetSpeed = settings.GetFloat(nameof(LocalSaveKey.GameSetting_CameraFocusTagetSpeed), 1);
    }

    /// <summary>The middle of the orbit. The trail may cut a corner that the player went round: it stays on his side of the wall.</summary>
    private Vector3 Centre()
    {
        var (head, centre) = (target!.Position + Vector3.UnitY * Height, point + Vector3.UnitY * Height);
        var way = centre - head;
        return way.Length() is > 0.01f and var length && World.Current.Physics.CastBall(head, Thickness, way, length, Layers.Room) is { } wall
            ? head + way / length * MathF.Max(0, wall.Distance)
            : centre;
    }

    /// <summary>How far the camera can go back without touching anything.</summary>
    private static float Room(Vector3 centre, Vector3 back, float wanted) =>
        World.Current.Physics.CastBall(centre, Thickness, back, wanted, Layers.Room) is { } wall ? MathF.Max(0, wall.Distance) : wanted;
}
