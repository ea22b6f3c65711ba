namespace GreyBastion.Game;

/// <summary>A leap at the throat.</summary>
public sealed partial class EnemyAIZombieController
{
    private const float Warning = 0.6f, LeapOver = 1.1f, BiteAngle = 5, BiteReach = 1, Damage = 3.5f;

    private double leapsSince = -1;
    private Grab? grab;

    /// <summary>Lets go of whom it holds. If he did not get free by himself, it bites first.</summary>
    public void ResetBite()
    {
        if (grab is not { } ended)
            return;
        LetGo();
        NextAction();
        if (ended is { HasEscaped: false, Prey: { } prey })
            Hurt(prey, detectorHandler, detectorHandler.currentAttack * Damage);
    }

    /// <inheritdoc/>
    public override void ResetToIdle()
    {
        LetGo();
        base.ResetToIdle();
    }

    private void LetGo()
    {
        grab?.Release();
        grab = null;
    }

    private void Bite()
    {
        if (IsTargetGone)
            ResetToIdle();
        else if (grab != null)
        {
            if (animatorHandler.IsPlaying("Idle"))
                ResetBite();
        }
        else if (leapsSince < 0)
            Leap();
        else if (Clock.Now >= leapsSince + Warning && CanGrab(targetDetector!))
            grab = new Grab((ZombieDetectorHandler)detectorHandler, targetDetector!);
        else if (Clock.Now >= leapsSince + LeapOver)
            NextAction();
    }

    private void Leap()
    {
        if (!animatorHandler.IsPlaying("Idle"))
            return;
        if (targetDetector!.onBite)
        {
            NextAction();
            return;
        }
        leapsSince = Clock.Now;
        TurnToTarget(1);
        PlaySoftly("Zombie_BiteAttack");
    }

    /// <summary>Only the player can be held, and only when he stands, runs, strikes or shoots right in front of the teeth.</summary>
    public bool CanGrab(DetectorHandler prey) =>
        prey is { IsPlayer: true, onBite: false, isInvincible: false, isBuffInvincible: false, isRollInvincible: false }
        && !prey.IsBiteAnimation() && !prey.IsInvincibleAnimation()
        && Vector3.Distance(prey.Owner.Position, Owner.Position) <= BiteReach && Angles.Between(Owner.Forward, prey.Owner.Position - Owner.Position) <= BiteAngle
        && (prey.IsAttackAnimation() || prey.Plays("Idle", "Run", "Gun", "Rifle", "NoEnergy"));
}
