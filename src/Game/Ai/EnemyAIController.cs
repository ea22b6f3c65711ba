namespace GreyBastion.Game;

/// <summary>
/// The mind of a fighter that nobody plays. It goes from one status to the next and pulls the triggers of his animator;
/// his clips do the walking and the hurting. Each kind of enemy thinks in its own way.
/// </summary>
public abstract partial class EnemyAIController : PathAgent, IMind
{
    private const float AfterDefeat = 5;

    private double fallsBackAt = -1;

    // What makes it the enemy that it is: its template's file says it. Floors and lessons change the rates.

    /// <summary>Metres a second, and how fast it turns in degrees a second.</summary>
    public float walkSpeed, runSpeed, turnSpeed = 360;

    /// <summary>How far it follows its target round while it winds up for a blow, in degrees a second.</summary>
    public float aimSpeed = 90;

    /// <summary>Seconds at least for which a blow shows itself before it hurts.</summary>
    public float windUpTime = 0.45f;

    /// <summary>From how near it strikes, and from how near it shoots.</summary>
    public float stopDistance = 4, stopDistanceGun = 8;

    /// <summary>How far it sees.</summary>
    public float detectClosestRange = 10;

    /// <summary>How long it stands about at most.</summary>
    public float idleMaxTime = 1;

    /// <summary>How often it chooses what, as weights.</summary>
    public float AI_ATTACK_RATE = 100, AI_SKILL_RATE = 5, AI_COUNTATTACK_RATE = 10, AI_ROLL_RATE = 10, AI_OtherACTION_RATE = 15, AI_THROWITEM_RATE, AI_DRINKPOTION_RATE;

    // How it is doing.

    /// <summary>Whether it thinks. Off, the unit finishes what it does and then stands.</summary>
    public bool onAI;

    /// <summary>Whether it stays in whatever it plays while it doesn't think.</summary>
    public bool onIgnoreReset;

    /// <summary>Whether somebody else decides what it plays.</summary>
    public bool isOverrideAnimation;

    /// <summary>Whether it is fully made and in its place.</summary>
    public bool isReady;

    /// <summary>Whether somebody strikes it down, or knocked it down.</summary>
    public bool lockHold;

    /// <summary>Whether it is its turn to attack.</summary>
    public bool isAllowAttack = true;

    /// <summary>When that turn ends.</summary>
    public double allowAttackTime = -1;

    /// <summary>When it comes back after its death; below 0 it doesn't.</summary>
    public double respwaningTime = -1;

    public EnemyType enemyType;

    /// <summary>Where it belongs.</summary>
    public Vector3 spawnPosition;

    /// <summary>What it is doing.</summary>
    public AIStatus status
    {
        get;
        set
        {
            _preStatus = field;
            if (field == AIStatus.Hold && value != field)
                TurnSpeed = turnSpeed;
            field = value;
        }
    }

    /// <summary>What it did before.</summary>
    protected AIStatus _preStatus { get; private set; }

    /// <summary>Which of its moves it makes.</summary>
    public int _selectedAttackIndex { get; protected set; }

    /// <summary>Whether the clip of its last action is over.</summary>
    protected bool _backToIdle { get; set; } = true;

    /// <summary>Seconds for which it still stands about.</summary>
    protected float _idleTime { get; set; }

    public DetectorHandler detectorHandler => field ??= Get<DetectorHandler>()!;

    public Animator animatorHandler => field ??= Get<Animator>()!;

    /// <summary>Whether it has somebody to fight.</summary>
    public bool isInBattle => targetDetector != null && Destination != null;

    /// <summary>Whether a blow or shot of its own is under way.</summary>
    public virtual bool IsStriking => detectorHandler.isAttack;

    /// <inheritdoc/>
    SceneObject? IMind.Target => Destination;

    /// <inheritdoc/>
    bool IMind.IsHeld => status == AIStatus.Hold;

    /// <inheritdoc/>
    void IMind.Hold()
    {
        lockHold = true;
        status = AIStatus.Hold;
        TurnSpeed = 0;
        ResetAnimatorValue();
    }

    /// <summary>Called by clips and states when an action is over.</summary>
    public void BackToIdle() => _backToIdle = true;

    /// <summary>Called by the clips of heavy steps and blows.</summary>
    public void ShakeCamera(float strength)
    {
        if (detectorHandler.roleType is RoleType.Enemy_Boss or RoleType.Enemy_MiniBoss or RoleType.Enemy_Zombie)
            v3rdPersonCamera.instance?.ShakeCamera(strength);
    }

    /// <summary>Goes on to the next thought; without a living target it has none.</summary>
    public void NextAction()
    {
        if (targetDetector?.IsDead() == true)
        {
            LoseTarget();
            status = AIStatus.Idle;
            ResetToIdle();
        }
        else if (status != AIStatus.ThinkingAction)
            status = AIStatus.ThinkingAction;
    }

    /// <summary>Stops whatever it does, and stands for a while.</summary>
    public virtual void ResetToIdle()
    {
        if (!Owner.IsActiveInWorld || animatorHandler.GetBool("Working") || IsBeingStabbed)
            return;
        if (targetDetector?.IsDead() == true)
            LoseTarget();
        StopMove();
        status = AIStatus.Idle;
        _idleTime = RandIdleTime();
        if (detectorHandler.rigidBody is { } body)
            body.Velocity = Vector3.Zero;
        // The dying have a clip of their own to play.
        if (!isOverrideAnimation && !detectorHandler.IsDead() && !animatorHandler.IsPlaying("Idle"))
            PlaySoftly("Idle");
        ResetAnimatorValue();
    }

    /// <summary>It dies.</summary>
    public void StartDead()
    {
        IsEnabled = false;
        LoseTarget();
        BattleManager.instance?.RefreshOnBattle();
    }

    /// <summary>Strikes back at somebody whose blow it turned away.</summary>
    public virtual void CounterAttack(DetectorHandler target) { }

    /// <summary>One thought, every tick.</summary>
    protected abstract void AI();

    /// <summary>Forgets every way to move and to act that the animator was asked for.</summary>
    protected void ResetAnimatorValue()
    {
        foreach (var parameter in (ReadOnlySpan<string>)(detectorHandler.roleType switch
        {
            RoleType.Enemy_Normal or RoleType.Enemy_LordOfTheFloor or RoleType.Pvp_AI => ["Skill", "Run", "Roll", "Defense", "MoveAround", "OtherAction"],
            RoleType.Enemy_Boss => ["Run", "Action", "MoveAround"],
            RoleType.Enemy_Zombie => ["Run", "MoveAround", "OtherAction", "Hide", "Attack"],
            RoleType.Enemy_MiniBoss => ["Run", "Action", "Attack"],
            _ => [],
        }))
            animatorHandler.Set(parameter, false);
    }

    /// <summary>Begins a state so that the present pose melts into it.</summary>
    protected void PlaySoftly(string state)
    {
        const float Seconds = 0.2f;
        animatorHandler.CrossFade(state, Seconds / MathF.Max(Seconds, animatorHandler.CurrentClip?.Length ?? 1));
    }

    /// <summary>How long it stands about.</summary>
    protected float RandIdleTime() => Chance.Shared.Range(0.5f, idleMaxTime + 0.5f);

    /// <inheritdoc/>
    protected override void OnStart()
    {
        TurnSpeed = turnSpeed;
        BeginWalk();
        ResetToIdle();
    }

    /// <inheritdoc/>
    protected override void OnDisable()
    {
        base.OnDisable();
        detectorHandler.walker?.Drift = Vector3.Zero;
        ResetToIdle();
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        Steer();
        if (onAI)
        {
            AI();
            fallsBackAt = -1;
        }
        else
            FallBack();
    }

    /// <inheritdoc/>
    protected override void OnLate()
    {
        if (animatorHandler.IsPlaying("GetHit") || animatorHandler.IsPlaying("Roll"))
            animatorHandler.Set("GetHit", false);
    }

    private bool IsBeingStabbed => detectorHandler.roleType != RoleType.Enemy_Boss && animatorHandler.GetBool("OnStab");

    /// <summary>A unit that doesn't think comes back to rest; those who just beat the player take their time.</summary>
    private void FallBack()
    {
        if (detectorHandler.IsDead() || animatorHandler.IsPlaying("Idle"))
            return;
        if (fallsBackAt <= 0)
        {
            var hasWon = BattleManager.questType != null && BattleManager.instance is { player.currentHp: <= 0 };
            fallsBackAt = hasWon && !animatorHandler.IsPlaying("Run") ? Clock.Now + AfterDefeat : Clock.Now;
            return;
        }
        if (Clock.Now < fallsBackAt)
            return;
        fallsBackAt = -1;
        if (!onIgnoreReset)
            ResetToIdle();
    }
}
