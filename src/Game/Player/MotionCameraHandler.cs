namespace GreyBastion.Game;

/// <summary>
/// A second eye for short scenes: it starts where the player's camera is and glides to a point of its own, while the player's
/// hands are tied. When he is held by a zombie it also carries his only way out.
/// </summary>
public sealed partial class MotionCameraHandler : Behaviour
{
    private const float CloseUp = 60;

    private static readonly Sole<MotionCameraHandler> sole = new();

    private Vector3 offset, seen;
    private float speed;

    /// <summary>The one that there is, if it was ever needed.</summary>
    public static MotionCameraHandler? current => sole.Value;

    /// <summary>The one that there is; the first call makes it.</summary>
    public static MotionCameraHandler instance => current ?? SceneObject.Create("Prefabs/UIShare/MotionCamera")!.Get<MotionCameraHandler>()!;

    /// <summary>Its own camera.</summary>
    public Camera myCamera => field ??= Get<Camera>()!;

    /// <summary>Whether it shows the game now.</summary>
    public bool onMotion { get; private set; }

    private SceneObject? target { get => field.Alive(); set; }

    private SceneObject? lookAtPoint { get => field.Alive(); set; }

    /// <summary>Begins a shot; while one runs nothing happens.</summary>
    /// <param name="to">What it glides to.</param>
    /// <param name="lookAt">What it looks at.</param>
    /// <param name="aside">How far beside its goal it stays.</param>
    /// <param name="part">The part of the way that it goes in a tick.</param>
    public void EnableMotion(SceneObject to, SceneObject lookAt, Vector3 aside, float part)
    {
        if (onMotion)
            return;
        myCamera.FieldOfView = CloseUp;
        Begin(to, lookAt, aside, part);
    }

    /// <summary>Begins a shot that ends by itself.</summary>
    public void EnableMotionAndTimeToClose(SceneObject to, SceneObject lookAt, Vector3 aside, float part, float seconds, Action? done = null)
    {
        if (onMotion)
            return;
        Begin(to, lookAt, aside, part);
        Tween.Delay(Owner, seconds, () =>
        {
            DisableMotion();
            done?.Invoke();
        });
    }

    /// <summary>Ends the shot and gives the player his eyes and hands back.</summary>
    public void DisableMotion()
    {
        if (!onMotion)
            return;
        (onMotion, onQTE, target) = (false, false, null);
        HandOver(false);
        HideChallenge();
        Tween.Cancel(Owner);
    }

    /// <inheritdoc/>
    protected override void OnCreate() => sole.Value = this;

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (onMotion && target is { } to && lookAtPoint is { } lookAt)
        {
            Owner.Position = Vector3.Lerp(Owner.Position, to.Position + offset, speed);
            seen = Vector3.Lerp(seen, lookAt.Position, speed);
            Owner.Rotation = FormulaManager.getLookAtTargetRotationNonFixedY(seen, Owner.Position);
        }
        StepChallenge();
    }

    private void Begin(SceneObject to, SceneObject lookAt, Vector3 aside, float part)
    {
        (target, lookAtPoint, offset, speed, seen) = (to, lookAt, aside, Math.Clamp(part, 0, 1), to.Position);
        if (v3rdPersonCamera.instance?.Owner is { } eye)
            (Owner.Position, Owner.Rotation) = (eye.Position, eye.Rotation);
        onMotion = true;
        HandOver(true);
    }

    private void HandOver(bool isOn)
    {
        myCamera.IsEnabled = isOn;
        v3rdPersonCamera.instance?.SetMainCameraEnabled(!isOn);
        CharacterJoystickHandler.instance?.onInput = !isOn;
        if (InterfaceManager.instance?.Owner is Element hud)
            (hud.Opacity, hud.BlocksTouches) = (isOn ? 0 : 1, !isOn);
    }
}
