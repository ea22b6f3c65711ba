using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>
/// A zombie's grab of the player: other enemies pause, the camera moves in, and fast tapping breaks free. <see cref="Release"/> restores
/// everything.
/// </summary>
internal sealed class ZombieGrab
{
    private const float GrabDistance = 0.48f,
        HoldTime = 2.5f,
        Respite = 10,
        CameraAside = 0.9f,
        CameraSpeed = 0.05f;

    private readonly ZombieDetectorHandler zombie;
    private readonly DetectorHandler victim;
    private readonly List<EnemyAIController> paused = [];

    /// <summary>Starts the grab.</summary>
    public ZombieGrab(ZombieDetectorHandler zombie, DetectorHandler victim)
    {
        (this.zombie, this.victim) = (zombie, victim);
        foreach (var enemy in BattleManager.instance?.enemys ?? [])
            if (enemy != zombie && enemy.Alive()?.Controller is EnemyAIController { onAI: true } controller)
            {
                controller.onAI = false;
                paused.Add(controller);
            }
        victim.Action.onBite = true;
        victim.HitBoxes.DisableWeaponDetection();
        Join(zombie, States.Zombie_BiteAttack_QTE);
        Join(victim, States.Player_BiteAttack_QTE);
        victim.Owner.Position = zombie.Owner.Position + zombie.Owner.Forward * GrabDistance;
        victim.Owner.LookAt(zombie.Owner.Position);
        MoveCamera();
    }

    /// <summary>Whether the victim broke free.</summary>
    public bool HasEscaped => victim.animatorHandler?.GetBool(Parameters.QTE) == true;

    /// <summary>The victim; null once destroyed.</summary>
    public DetectorHandler? Victim => victim.Alive();

    /// <summary>Ends the grab and restores bodies, layers, camera and AI.</summary>
    public void Release()
    {
        foreach (var controller in paused)
            if (!controller.IsDestroyed)
                controller.onAI = true;
        Leave(zombie, Layers.Enemy);
        Leave(victim, Layers.Player);
        if (victim.Plays(States.Player_BiteAttack_QTE) && !victim.IsDead())
            victim.animatorHandler!.Play(States.Idle);
        victim.Action.onBite = false;
        victim.Action.biteRespite = Clock.Unpaused + Respite;
        MotionCameraHandler.current?.DisableMotion();
    }

    private static void Join(DetectorHandler unit, StateKey state)
    {
        if (unit.rigidBody is { } body)
            body.Freeze = Freeze.All;
        Layers.SetLayer(unit.Owner, Layers.OtherPlayer);
        unit.animatorHandler?.Set(Parameters.QTE, false);
        unit.animatorHandler?.Play(state);
    }

    private static void Leave(DetectorHandler unit, int layer)
    {
        if (unit.IsDestroyed)
            return;
        Layers.SetLayer(unit.Owner, layer);
        if (unit.rigidBody is { } body)
            body.Freeze = Freeze.Rotation;
    }

    /// <summary>Moves the camera over the victim's shoulder that is nearer to it, unless a wall is in the way there.</summary>
    private void MoveCamera()
    {
        if (
            victim.bodyNode is not { } body
            || body.Joint("RightArm") is not { } right
            || body.Joint("LeftArm") is not { } left
            || zombie.bodyNode?.HeadPoint is not { } head
        )
            return;
        // Outward from the shoulder, or his back would fill the picture.
        var aside = victim.Owner.Right * CameraAside;
        var eye = v3rdPersonCamera.instance?.Owner.Position ?? right.Position;
        var (toRight, toLeft) = (CameraRoom.FreeStep(right.Position, aside), CameraRoom.FreeStep(left.Position, -aside));
        var moreOnLeft = toLeft.Length() - toRight.Length();
        var isLeft =
            MathF.Abs(moreOnLeft) > 0.01f
                ? moreOnLeft > 0
                : Vector3.Distance(eye, right.Position + toRight) > Vector3.Distance(eye, left.Position + toLeft);
        var camera = MotionCameraHandler.instance;
        camera.EnableMotion(isLeft ? left : right, head, isLeft ? toLeft : toRight, CameraSpeed);
        camera.StartMotionQTE(HoldTime, Escape);
    }

    private void Escape()
    {
        foreach (var unit in (ReadOnlySpan<DetectorHandler>)[zombie, victim])
        {
            unit.animatorHandler?.Set(Parameters.QTE, true);
            if (unit.rigidBody is { } body)
                body.Freeze = Freeze.Rotation;
        }
    }
}
