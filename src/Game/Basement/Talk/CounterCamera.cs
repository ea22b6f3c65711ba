namespace GreyBastion.Game;

/// <summary>Glides from the player's camera to a view of a keeper, and back.</summary>
public sealed class CounterCamera : Behaviour
{
    private const float GlideTime = 0.55f,
        ViewAngle = 17,
        ViewHeight = 0.59f;

    private static readonly Singleton<CounterCamera> singleton = new();

    private readonly Camera camera = new()
    {
        Depth = 1,
        IsEnabled = false,
        IsCloseUp = true,
    };

    private readonly SpeakerLight light = new();
    private BodyNode? speaker;
    private float share;
    private bool isWanted;

    /// <summary>The basement's counter camera.</summary>
    public static CounterCamera? instance => singleton.Value;

    /// <summary>Moves before a speaker.</summary>
    public void EnableAndMoveFront(BodyNode speaker)
    {
        (this.speaker, isWanted) = (speaker, true);
        speaker.Owner.Get<Animator>()?.KeepEyesOpen();
    }

    /// <summary>Where a speaker looks to meet the player's eyes; null while the camera shows somebody else.</summary>
    public Vector3? EyesOf(BodyNode speaker) => isWanted && this.speaker == speaker ? Owner.Position : null;

    /// <summary>Moves back to the player's camera and hands over to it.</summary>
    public void MoveBack() => isWanted = false;

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        singleton.Value = this;
        Owner.Attach(camera);
        Owner.Attach(light);
    }

    /// <inheritdoc/>
    protected override void OnLate()
    {
        if (!isWanted && share == 0 || speaker.Alive() is not { } person || v3rdPersonCamera.instance is not { } main)
            return;
        share = Math.Clamp(share + (isWanted ? 1 : -1) * Clock.Delta / GlideTime, 0, 1);
        var view = CameraPose.Portrait(
            person.UprightFace,
            person.Owner.Heading + ViewAngle,
            person.Figure.Height * ViewHeight,
            camera.Aspect
        );
        var pose = CameraPose.Lerp(CameraPose.Of(main.myCamera), view, Ease.InOutQuad(share));
        (Owner.Position, Owner.Rotation, camera.FieldOfView) = (pose.Position, pose.Rotation, pose.FieldOfView);
        // The player would stand at the edge, cut in half.
        camera.Layers =
            main.myCamera.Layers & ~(1u << Layers.OtherPlayer | 1u << Layers.Follower | (share > 0.5f ? 1u << Layers.Player : 0));
        camera.IsEnabled = share > 0;
        light.Light(camera, person, share);
        main.SetMainCameraEnabled(share == 0);
    }
}
