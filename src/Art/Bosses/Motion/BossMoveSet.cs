/*
 * Builds one Giant from the boss's weapons and guard, hands it to the attack, shot and scene
 * builders, and sorts their clips into the slots of an EnemyMoveSet. The attack builder must exist
 * before the shot builder, which borrows strikes from it.
 */
namespace GreyBastion.Art;

/// <summary>Puts a boss's clips together into its move set.</summary>
internal static class BossMoveSet
{
    public static EnemyMoveSet Of(BossDesign boss)
    {
        var (style, weapon, isRobot) = (boss.Style, boss.Weapon, boss.Robot != null);
        // An empty off hand becomes HeldItem.Nothing, and robots walk and run slower than other
        // bosses.
        var giant = new Giant(boss.MachineName, style.Guard)
        {
            Right = weapon.Held,
            Left = weapon.OffHand?.Held ?? HeldItem.Nothing,
            Blade = weapon.Tip.Length() + 0.15f,
            IsMachine = isRobot,
            WalkSpeed = isRobot ? 1.2f : 1.5f,
            RunSpeed = isRobot ? 3.4f : 4,
        };
        var attacks = new BossAttackClips(giant, style, weapon.Kind);
        var shots = new BossShotClips(giant, style, attacks);
        var scenes = new BossSceneClips(giant, style);
        // The order within each Choice matters: the clips stand in the order of the numbers in
        // their names. Select passes each shot pose with its index, which becomes the launcher
        // slot. PhaseChange is the rage clip with a skin change and a landing added.
        return new()
        {
            ActionState = States.Action,
            Idle = giant.Idle(),
            Run = new BlendTree(isRobot ? Parameters.Run : Parameters.RunSpeed, (-1, giant.Turn()), (0, giant.Walk()), (1, giant.Run())),
            Strafe = Choice(Parameters.AttackType, giant.Circle(0, 90), giant.Circle(1, -90), giant.Circle(2, 180)),
            Attack = Choice(Parameters.AttackType, attacks.Quick(), attacks.Combo(), attacks.Heavy(), attacks.Charge()),
            Jump = Choice(Parameters.RandomValue, attacks.Leap(0, 1.8f), attacks.Leap(1, 3)),
            Shooting = Choice(Parameters.AttackType, [.. style.Shots.Select(shots.Of)]),
            Action = Choice(Parameters.AttackType, scenes.Winded(), scenes.Taunt()),
            Rage = scenes.Rage("Anger"),
            PhaseChange = scenes.Rage(
                "Transformer",
                new ClipEvent(0.42f, AnimationEvent.ChangeSkinTextureByStage),
                new ClipEvent(0.42f, AnimationEvent.HeavyLanding)
            ),
            Appear = scenes.Entrance(),
            Dead = scenes.Death(),
            Reactions = new(giant.Name + "_", style.Guard with { Grip = 0 }, 1.8f),
            GetHit = scenes.Stagger(),
        };
    }

    /// <summary>
    /// Marks the tree as a choice between its motions, unlike the Run tree, which gives each motion
    /// a threshold.
    /// </summary>
    private static BlendTree Choice(ParameterKey parameter, params Motion[] motions) => new(parameter, motions) { IsChoice = true };
}
