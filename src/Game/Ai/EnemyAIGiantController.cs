namespace GreyBastion.Game;

/// <summary>The AI of a large enemy with several attacks, shots and actions, whose powers come from its unit file.</summary>
public abstract class EnemyAIGiantController : EnemyAITurningController
{
    private const float ChargeSpeed = 1.5f;

    private bool onDirectionMove;

    /// <summary>The number of attacks, shots and other actions.</summary>
    public int maxAttackIndex = 1,
        maxShootingIndex,
        maxActionIndex;

    /// <summary>The damage multiplier of each; 1 by default.</summary>
    public List<float> attackPowers = [],
        shootingPowers = [];

    /// <summary>Whether the chosen move has started.</summary>
    protected bool isDone { get; set; } = true;

    /// <summary>The damage multiplier of the current move.</summary>
    protected float Power =>
        (status == AIStatus.Shooting ? shootingPowers : attackPowers).ElementAtOrDefault(_selectedAttackIndex) is > 0 and var power
            ? power
            : 1;

    /// <inheritdoc/>
    protected override bool CanSteer => onDirectionMove || base.CanSteer;

    /// <summary>Clip event: starts a charge at the target.</summary>
    public void DirectionMove()
    {
        onDirectionMove = true;
        RunToTarget(ChargeSpeed);
    }

    /// <summary>Clip event: ends the charge.</summary>
    public void StopDirectionMove()
    {
        onDirectionMove = false;
        Stop();
        StopMove();
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (onDirectionMove && (detectorHandler.IsDead() || animatorHandler.IsPlaying("GetHit")))
            StopDirectionMove();
        base.OnFrame();
    }

    /// <summary>Chooses one of the moves of a kind.</summary>
    protected void Choose(AIStatus kind)
    {
        _selectedAttackIndex = SeededRandom.Shared.Range(
            0,
            kind switch
            {
                AIStatus.Attack => maxAttackIndex,
                AIStatus.Shooting => maxShootingIndex,
                _ => maxActionIndex,
            }
        );
        isDone = false;
        status = kind;
    }

    /// <summary>Begins the chosen move.</summary>
    protected void BeginMove(string trigger)
    {
        StopMove();
        detectorHandler.SetDamagePower(Power);
        animatorHandler.Set("AttackType", _selectedAttackIndex);
        animatorHandler.Fire(trigger);
    }
}
