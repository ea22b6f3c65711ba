using System.Numerics;

namespace GreyBastion.Desktop;

/// <summary>A zombie that shambles about the training hall, stops for whoever comes near, takes it all, and is well again soon after.</summary>
internal sealed class Punchbag : PathAgent, IMind
{
    private const float Notices = 2.4f, LongestWalk = 10, Roams = 4.5f, Berth = 1.6f, OwnSpace = 1.4f;

    private DetectorHandler fighter = null!;
    private Animator animator = null!;
    private Vector3 home;
    private double decidesAt;

    /// <summary>Which sort of dead it is: how it holds itself and how it goes.</summary>
    public int Sort { get; init; }

    public SceneObject? Target => BattleManager.instance?.player?.Owner;

    public bool IsHeld => fighter.Plays("Backstab_Dying", "CounterAttack_Dying", "Backstab_StandUp", "CounterAttack_StandUp");

    public void Hold() { }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        (fighter, animator, home) = (Get<DetectorHandler>()!, Get<Animator>()!, Owner.Position);
        animator.Set("ZombieType", Sort);
        animator.Set("RunMultiplier", 1);
        TurnSpeed = 140;
        decidesAt = Clock.Now + Chance.Shared.Range(0f, 1.5f);
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        if (fighter.currentHitTime <= 0 || fighter.currentHp < fighter.MaxHp * 0.3f)
            fighter.currentHp = fighter.MaxHp;
        fighter.walker!.Drift = fighter.Plays("Run") ? PastCrates() + WayOut(OwnSpace) : Vector3.Zero;
        if (!fighter.Plays("Idle", "Run"))
            return;
        if (Target?.Position - Owner.Position is { } way && way.Length() < Notices)
            Face(Angles.Of(way));
        else
            Wander();
    }

    /// <summary>The map of ways knows only what stands firm; round what lies about it shuffles by itself.</summary>
    private Vector3 PastCrates()
    {
        var drift = Vector3.Zero;
        foreach (var item in BattleManager.instance!.breakableItems)
            if (item is LooseCrate crate && (Owner.Position - crate.Middle) with { Y = 0 } is var away && away.Length() is > 0 and < Berth and var apart)
                drift += away / apart * (Berth - apart) * 2;
        return drift;
    }

    private void Face(float heading)
    {
        Owner.Heading = Angles.Towards(Owner.Heading, heading, TurnSpeed * Clock.Delta);
        animator.Set("RunSpeed", -1);
        animator.Set("Run", MathF.Abs(Angles.Between(Owner.Heading, heading)) > 10);
    }

    private void Wander()
    {
        var chance = Chance.Shared;
        if (Clock.Now >= decidesAt)
        {
            GoTo(World.Current.WalkMap.Nearest(home + Angles.Direction(chance.Range(0, 360)) * Roams));
            decidesAt = Clock.Now + LongestWalk;
        }
        if (!HasArrived)
        {
            Advance();
            if (HasArrived)
                decidesAt = Clock.Now + chance.Range(1f, 3f);
        }
        animator.Set("RunSpeed", 0);
        animator.Set("Run", !HasArrived);
    }
}
