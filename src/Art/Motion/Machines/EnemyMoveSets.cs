namespace GreyBastion.Art;

/// <summary>The move sets of special zombies, mini-bosses, robots and bosses.</summary>
internal static class EnemyMoveSets
{
    /// <summary>The exploding zombie.</summary>
    public static EnemyMoveSet Boomer =>
        new()
        {
            Idle = ZombieStyle.Boomer.Idle(),
            Run = new BlendTree(Parameters.RunSpeed, (-1, ZombieStyle.Boomer.Turn()), (0, ZombieStyle.Boomer.Shamble()), (1, ZombieStyle.Boomer.Chase())),
            Attack = ZombieClips.Explode,
            Dead = ZombieClips.Die,
            Reactions = ZombieClips.Reactions,
        };

    /// <summary>The legless zombie.</summary>
    public static EnemyMoveSet Crawler =>
        new()
        {
            Idle = Art.Crawler.Idle,
            Run = Art.Crawler.Crawl,
            Attack = Art.Crawler.Attack,
            Dead = Art.Crawler.Die,
            Reactions = ZombieClips.Reactions,
        };

    /// <summary>The tank zombie. Its controller requests "OtherAction" with a bool, not a trigger.</summary>
    public static EnemyMoveSet Tank => Of(Giant.Tank, Parameters.RunSpeed);

    /// <summary>Large humans and large zombies.</summary>
    public static EnemyMoveSet MiniBoss => Of(Giant.Brute, Parameters.RunSpeed);

    /// <summary>Robots, and bosses with the same controller: two bools select walking or running.</summary>
    public static EnemyMoveSet Robot => Of(Giant.Robot, Parameters.Run);

    /// <summary>Armed bosses: the full combo of their weapon, with longer wind-ups.</summary>
    public static EnemyMoveSet Champion =>
        Of(Giant.Champion, Parameters.RunSpeed) with
        {
            ActionState = States.Action,
            Idle = IdleClips.Idle,
            Run = Locomotion.Run,
            Strafe = new BlendTree(
                Parameters.AttackType,
                Locomotion.Guarded(0, 90),
                Locomotion.Guarded(1, -90),
                Locomotion.Guarded(2, 180),
                Locomotion.Guarded(3, 0)
            )
            {
                IsChoice = true,
            },
            Attack = new BlendTree(Parameters.WeaponType, [.. FightingStyles.All.Select(AttackClips.ForBoss)]) { IsChoice = true },
            Reactions = ReactionClips.Warrior,
        };

    private static EnemyMoveSet Of(Giant giant, ParameterKey speed)
    {
        var reactions = new ReactionClips(giant.Name + "_", giant.Stance, 1.8f);
        return new()
        {
            Idle = giant.Idle(),
            Run = new BlendTree(speed, (-1, giant.Turn()), (0, giant.Walk()), (1, giant.Run())),
            Strafe = new BlendTree(Parameters.AttackType, giant.Circle(0, 90), giant.Circle(1, -90), giant.Circle(2, 180)) { IsChoice = true },
            Attack = GiantAttackClips.Attack(giant),
            Jump = GiantAttackClips.Jump(giant),
            Shooting = GiantShootingClips.Shooting(giant),
            Action = GiantActionClips.Action(giant),
            Rage = GiantActionClips.Rage(giant, "Anger"),
            PhaseChange = GiantActionClips.PhaseChange(giant),
            Appear = GiantActionClips.Appear(giant),
            Reactions = reactions,
        };
    }
}
