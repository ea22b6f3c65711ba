namespace GreyBastion.Game;

/// <summary>
/// A zombie has the player by the throat. Everybody else holds still, the camera comes close, and whoever taps fast enough
/// gets free. However it ends, <see cref="Release"/> puts everything back.
/// </summary>
internal sealed class Grab
{
    private const float Apart = 0.48f, HoldTime = 2.5f, CameraAside = 0.9f, CameraSpeed = 0.05f;

    private readonly ZombieDetectorHandler zombie;
    private readonly DetectorHandler prey;
    private readonly List<EnemyAIController> stilled = [];

    /// <summary>Takes hold of somebody.</summary>
    public Grab(ZombieDetectorHandler zombie, DetectorHandler prey)
    {
        (this.zombie, this.prey) = (zombie, prey);
        foreach (var enemy in BattleManager.instance?.enemys ?? [])
            if (enemy != zombie && enemy.Alive()?.Mind is EnemyAIController { onAI: true } mind)
            {
                mind.onAI = false;
                stilled.Add(mind);
            }
        prey.onBite = true;
        zombie.biteTarget = prey;
        prey.DisableWeaponDetection();
        Join(zombie, "Zombie_BiteAttack_QTE");
        Join(prey, "Player_BiteAttack_QTE");
        prey.Owner.Position = zombie.Owner.Position + zombie.Owner.Forward * Apart;
        prey.Owner.LookAt(zombie.Owner.Position);
        Show();
    }

    /// <summary>Whether the prey got free by itself.</summary>
    public bool HasEscaped => prey.animatorHandler?.GetBool("QTE") == true;

    /// <summary>Whom it holds; null once he is gone.</summary>
    public DetectorHandler? Prey => prey.Alive();

    /// <summary>Ends it: bodies, layers, camera and everybody's minds are as they were.</summary>
    public void Release()
    {
        foreach (var mind in stilled)
            if (!mind.IsDestroyed)
                mind.onAI = true;
        Leave(zombie, Layers.Enemy);
        Leave(prey, Layers.Player);
        if (prey.Plays("Player_BiteAttack_QTE") && !prey.IsDead())
            prey.animatorHandler!.Play("Idle");
        prey.onBite = false;
        zombie.biteTarget = null;
        MotionCameraHandler.current?.DisableMotion();
    }

    private static void Join(DetectorHandler unit, string state)
    {
        if (unit.rigidBody is { } body)
            body.Freeze = Freeze.All;
        FormulaManager.SetLayer(unit.Owner, Layers.OtherPlayer);
        unit.animatorHandler?.Set("QTE", false);
        unit.animatorHandler?.Play(state);
    }

    private static void Leave(DetectorHandler unit, int layer)
    {
        if (unit.IsDestroyed)
            return;
        FormulaManager.SetLayer(unit.Owner, layer);
        if (unit.rigidBody is { } body)
            body.Freeze = Freeze.Rotation;
    }

    /// <summary>Looks over that shoulder of the prey which is nearer to the player's eye.</summary>
    private void Show()
    {
        if (prey.bodyNode is not { } body || body.Joint("RightArm") is not { } right || body.Joint("LeftArm") is not { } left || zombie.bodyNode?.HeadPoint is not { } head)
            return;
        var aside = zombie.Owner.Right * CameraAside;
        var eye = v3rdPersonCamera.instance?.Owner.Position ?? right.Position;
        var isLeft = Vector3.Distance(eye, right.Position + aside) > Vector3.Distance(eye, left.Position - aside);
        var camera = MotionCameraHandler.instance;
        camera.EnableMotion(isLeft ? left : right, head, isLeft ? -aside : aside, CameraSpeed);
        camera.StartMotionQTE(HoldTime, Escape);
    }

    private void Escape()
    {
        foreach (var unit in (ReadOnlySpan<DetectorHandler>)[zombie, prey])
        {
            unit.animatorHandler?.Set("QTE", true);
            if (unit.rigidBody is { } body)
                body.Freeze = Freeze.Rotation;
        }
    }
}
