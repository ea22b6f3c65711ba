namespace GreyBastion.Game;

/// <summary>Glides from the player's camera to a view of a keeper, and back.</summary>
public sealed class CounterCamera : Behaviour
{
    private const float GlideTime = 0.55f;

    private static readonly Singleton<CounterCamera> singleton = new();

    private readonly Camera camera = new()
    {
        Depth = 1,
        IsEnabled = false,
        IsCloseUp = true,
    };

    /// <summary>Keeps faces readable; it stands a little beside the camera.</summary>
    private readonly Lamp faceLight = new()
    {
        Offset = new(0.8f, 0.4f, 0.6f),
        Colour = Colour.Hex(0xFFEAD2),
        Strength = 0,
        Range = 5,
    };
    private CameraPose counter;
    private float share;
    private bool isWanted;

    /// <summary>The basement's counter camera.</summary>
    public static CounterCamera? instance => singleton.Value;

    /// <summary>Moves to a view.</summary>
    public void EnableAndMoveFront(CameraPose view) => (counter, isWanted) = (view, true);

    /// <summary>Moves back to the player's camera and hands over to it.</summary>
    public void MoveBack() => isWanted = false;

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        singleton.Value = this;
        Owner.Attach(camera);
        Owner.Attach(faceLight);
    }

    /// <inheritdoc/>
    protected override void OnLate()
    {
        if (!isWanted && share == 0 || v3rdPersonCamera.instance is not { } main)
            return;
        share = Math.Clamp(share + (isWanted ? 1 : -1) * Clock.Delta / GlideTime, 0, 1);
        var pose = CameraPose.Lerp(CameraPose.Of(main.myCamera), counter, Ease.InOutQuad(share));
        (Owner.Position, Owner.Rotation, camera.FieldOfView) = (pose.Position, pose.Rotation, pose.FieldOfView);
        // The player would stand at the edge, cut in half.
        camera.Layers =
            main.myCamera.Layers & ~(1u << Layers.OtherPlayer | 1u << Layers.Follower | (share > 0.5f ? 1u << Layers.Player : 0));
        camera.IsEnabled = share > 0;
        faceLight.Strength = 0.9f * share;
        main.SetMainCameraEnabled(share == 0);
    }
}
