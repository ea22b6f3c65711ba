namespace GreyBastion.Fight;

/// <summary>The two gun arms of an enemy. They wander, lock on the target while they charge, and then fire laser bolts in turn.</summary>
public sealed class SnakeGunController : Behaviour
{
    private const int MovesBeforeAttack = 10;
    private const float MoveSpace = 0.5f,
        ChargeTime = 2,
        AttackTime = 4,
        ShotInterval = 0.12f,
        BoltSpeed = 24,
        AttackShare = 0.2f;

    private static readonly Colour dark = Colour.Hex(0x0C2430),
        charged = Colour.Hex(0x9FE8FF);

    private DetectorHandler unit = null!;
    private SnakeGunArm[] arms = [];
    private Tween glowFade;
    private float glow,
        untilMove,
        attackAge;
    private int moves,
        shots;
    private bool isAttacking,
        isDead;

    /// <inheritdoc/>
    protected override void OnStart()
    {
        unit = Get<DetectorHandler>()!;
        var height = unit.bodyNode!.Figure.Height;
        arms = [new(Owner, -1, height), new(Owner, 1, height)];
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (unit.IsDead())
        {
            if (!isDead)
                Sink();
        }
        else if (
            unit.Controller is EnemyAIController { IsEnabled: true, onAI: true } ai
            && BattleManager.instance?.isPauseBattle != true
            && !Cutscene.IsPlaying
        )
        {
            if (isAttacking)
                Attack(ai.targetDetector);
            else if ((untilMove -= Clock.Delta) <= 0)
                Step(ai.targetDetector);
        }
    }

    /// <inheritdoc/>
    protected override void OnLate()
    {
        foreach (var arm in arms)
            arm.Pose((unit.bodyNode?.Joint("Spine1") ?? Owner).Position, dark.Mix(charged, glow));
    }

    private void Step(DetectorHandler? target)
    {
        if (moves++ < MovesBeforeAttack)
        {
            untilMove = 1;
            foreach (var arm in arms)
                MoveArm(arm, arm.HoldArea + new Vector3(Offset(), Offset(), Offset()), 1);
            return;
        }
        moves = 0;
        if (target == null)
            return;
        (isAttacking, attackAge, shots) = (true, 0, 0);
        FadeGlow(1);

        static float Offset() => SeededRandom.Shared.Range(-MoveSpace, MoveSpace);
    }

    private void Attack(DetectorHandler? target)
    {
        if (target == null || (attackAge += Clock.Delta) >= AttackTime)
        {
            isAttacking = false;
            FadeGlow(0);
            return;
        }
        var chest = target.Owner.Position + Vector3.UnitY;
        foreach (var arm in arms)
            arm.AimNode = Vector3.Lerp(arm.AimNode, Owner.ToLocal(chest), attackAge < ChargeTime ? 0.04f : 0.5f);
        if (attackAge < ChargeTime + shots * ShotInterval || target.IsDead())
            return;
        var muzzle = arms[shots++ % 2].Muzzle;
        var record = new DamageInfo(Rounding.Nearest(unit.Stats.currentAttack * AttackShare), DamageType.Normal);
        PSEffectManager
            .CreatePSEffect("LaserBlueBullet", muzzle)
            ?.Get<FarDetectorHandler>()
            ?.LaunchMissile(unit, true, BoltSpeed, chest, false, record);
    }

    private void Sink()
    {
        isDead = true;
        FadeGlow(0);
        foreach (var arm in arms)
        {
            var floor = arm.HoldArea with { Y = 0.1f };
            Tween.To(this, () => arm.HoldArea, floor, ChargeTime, point => arm.HoldArea = point).WithEase(Ease.OutQuad);
            MoveArm(arm, floor, ChargeTime);
        }
    }

    private void MoveArm(SnakeGunArm arm, Vector3 to, float seconds)
    {
        arm.Move.Cancel();
        arm.Move = Tween.To(this, () => arm.AimNode, to, seconds, point => arm.AimNode = point).WithEase(Ease.OutQuad);
    }

    private void FadeGlow(float to)
    {
        glowFade.Cancel();
        glowFade = Tween.Value(this, glow, to, ChargeTime, value => glow = value).WithEase(Ease.OutQuad);
    }
}
