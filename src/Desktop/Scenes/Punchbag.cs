using System.Numerics;
using GreyBastion.Game;

namespace GreyBastion.Desktop;

/// <summary>A zombie that shambles about the training hall, stops for whoever comes near, takes it all, and is well again soon after.</summary>
internal sealed class Punchbag : PathAgent, IMind
{
    private const float Notices = 2.4f, LongestWalk = 14;

    private static readonly Vector3 roams = new(7.5f, 0, 7);

    private DetectorHandler fighter = null!;
    private Animator animator = null!;
    private double decidesAt;

    /// <summary>Which sort of dead it is: how it holds itself and how it goes.</summary>
    public int Sort { get; init; }

    public SceneObject? Target => BattleManager.instance?.player?.Owner;

    public bool IsHeld => fighter.Plays("Backstab_Dying", "CounterAttack_Dying", "Backstab_StandUp", "CounterAttack_StandUp");

    public void Hold() { }

    /// <inheritdoc/>
    protected override void OnStart()
    {
        (fighter, animator) = (Get<DetectorHandler>()!, Get<Animator>()!);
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
        if (!fighter.Plays("Idle", "Run"))
            return;
        if (Target?.Position - Owner.Position is { } way && way.Length() < Notices)
            Face(Angles.Of(way));
        else
            Wander();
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
            GoTo(World.Current.WalkMap.Nearest(TrainingHall.Middle + roams * new Vector3(chance.Range(-1f, 1f), 0, chance.Range(-0.4f, 1f))));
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
