namespace GreyBastion.Game;

/// <summary>A mind with a body that knows several blows, shots and other moves, each as strong as its file says.</summary>
public abstract class EnemyAIGiantController : EnemyAITurningController
{
    private const float ChargeSpeed = 1.5f;

    private bool onDirectionMove;

    /// <summary>How many blows, shots and other moves it has.</summary>
    public int maxAttackIndex = 1, maxShootingIndex, maxActionIndex;

    /// <summary>How strong each of them is; 1 if nothing is said.</summary>
    public List<float> attackPowers = [], shootingPowers = [];

    /// <summary>Whether the move that was chosen has begun.</summary>
    protected bool isDone { get; set; } = true;

    /// <summary>How strong the move under way is.</summary>
    protected float Power => (status == AIStatus.Shooting ? shootingPowers : attackPowers).ElementAtOrDefault(_selectedAttackIndex) is > 0 and var power ? power : 1;

    /// <inheritdoc/>
    protected override bool CanSteer => onDirectionMove || base.CanSteer;

    /// <summary>Called by the clips of charges: from here on he runs his target down.</summary>
    public void DirectionMove()
    {
        onDirectionMove = true;
        RunToTarget(ChargeSpeed);
    }

    /// <summary>Called by the clips of charges: he stops.</summary>
    public void StopDirectionMove()
    {
        onDirectionMove = false;
        Halt();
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
        _selectedAttackIndex = Chance.Shared.Range(0, kind switch { AIStatus.Attack => maxAttackIndex, AIStatus.Shooting => maxShootingIndex, _ => maxActionIndex });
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
