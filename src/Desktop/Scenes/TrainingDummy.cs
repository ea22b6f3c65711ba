/*
 * Drives one zombie with a choice made afresh each frame: turn on the spot towards a player within
 * 2.4 units, or stroll to random points around its starting place. OnStart caches the sibling
 * components and that place, which OnFrame relies on. OnFrame heals and sets the drift first, then
 * stops unless Idle or Run is playing, so other states play out undisturbed. Between frames the
 * walk is remembered in decidesAt and HasArrived.
 */
using System.Numerics;
using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>A training zombie that wanders about the hall, faces a nearby player, never attacks and heals itself.</summary>
internal sealed class TrainingDummy : PathAgent, IAIController
{
    private const float NoticeRange = 2.4f,
        LongestWalk = 10,
        RoamRadius = 4.5f,
        CrateClearance = 1.6f,
        OwnSpace = 1.4f;

    private DetectorHandler fighter = null!;
    private Animator animator = null!;
    private Vector3 home;
    private double decidesAt;

    /// <summary>The zombie variant, which picks its idle and walk clips.</summary>
    public int Variant { get; init; }

    public SceneObject? Target => BattleManager.instance?.player?.Owner;

    public bool IsHeld =>
        fighter.Plays(States.Backstab_Dying, States.CounterAttack_Dying, States.Backstab_StandUp, States.CounterAttack_StandUp);

    public void Hold() { }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        (fighter, animator, home) = (Get<DetectorHandler>()!, Get<Animator>()!, Owner.Position);
        animator.Set(Parameters.ZombieType, Variant);
        animator.Set(Parameters.RunMultiplier, 1);
        TurnSpeed = 140;
        // The random first delay keeps dummies that are spawned together from setting off in step.
        decidesAt = Clock.Now + SeededRandom.Shared.Range(0f, 1.5f);
    }

    /// <inheritdoc/>
    protected override void OnFrame()
    {
        // With 900 maximum health, a refill comes at once below 270, otherwise when currentHitTime
        // is zero or less.
        if (fighter.Stats.currentHitTime <= 0 || fighter.Stats.currentHp < fighter.Stats.MaxHp * 0.3f)
            fighter.Stats.currentHp = fighter.Stats.MaxHp;
        // Resetting the drift outside Run keeps an earlier push from sliding a standing or
        // stricken zombie.
        fighter.motor!.Drift = fighter.Plays(States.Run) ? AvoidCrates() + Separation(OwnSpace) : Vector3.Zero;
        if (!fighter.Plays(States.Idle, States.Run))
            return;
        // Without a target the difference is null, the pattern fails and the zombie wanders.
        if (Target?.Position - Owner.Position is { } direction && direction.Length() < NoticeRange)
            Face(Angles.Of(direction));
        else
            Wander();
    }

    /// <summary>Steers around loose crates, which the walk map does not contain.</summary>
    private Vector3 AvoidCrates()
    {
        var drift = Vector3.Zero;
        // The push grows as the gap shrinks: a crate 0.6 away adds a drift of 2, one at 1.6 adds
        // nothing. Distance zero is left out because it gives no direction to divide by.
        foreach (var item in BattleManager.instance!.breakableItems)
            if (
                item is LooseCrate crate
                && (Owner.Position - crate.Centre) with { Y = 0 } is var away
                && away.Length() is > 0 and < CrateClearance and var apart
            )
                drift += away / apart * (CrateClearance - apart) * 2;
        return drift;
    }

    private void Face(float heading)
    {
        Owner.Heading = Angles.Towards(Owner.Heading, heading, TurnSpeed * Clock.Delta);
        animator.Set(Parameters.RunSpeed, -1);
        animator.Set(Parameters.Run, MathF.Abs(Angles.Between(Owner.Heading, heading)) > 10);
    }

    private void Wander()
    {
        var random = SeededRandom.Shared;
        if (Clock.Now >= decidesAt)
        {
            GoTo(World.Current.WalkMap.Nearest(home + Angles.Direction(random.Range(0, 360)) * RoamRadius));
            // A walk that has not arrived by then gets a new goal; arriving replaces this limit
            // with a pause of 1 to 3.
            decidesAt = Clock.Now + LongestWalk;
        }
        if (!HasArrived)
        {
            Advance();
            if (HasArrived)
                decidesAt = Clock.Now + random.Range(1f, 3f);
        }
        animator.Set(Parameters.RunSpeed, 0);
        animator.Set(Parameters.Run, !HasArrived);
    }
}
