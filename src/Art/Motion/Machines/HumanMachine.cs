using static GreyBastion.Art.Ways;

namespace GreyBastion.Art;

/// <summary>Everything that an armed human enemy can do: the warrior's moves, led by a mind that only pulls triggers.</summary>
internal static class HumanMachine
{
    private const int Weapon = 0, RollCost = 3, CounterCost = 4, GunCost = 8;

    /// <summary>How fast they load and strike their greatest blow: slowly enough for the player to do something about it.</summary>
    private const float CalmReload = 0.6f, GreatBlow = 0.6f;

    private static readonly Reactions reactions = Reactions.OfWarriors;

    public static StateMachine Make() => new(
        [
            new("Body",
            [
                new("Idle", Idles.Idle)
                {
                    Transitions =
                    [
                        To("Falling", "Falling"), To("Roll", "Roll"), To("Reloading", "Reloading"), To("Attack_0", "Attack"), To("Skill", "Skill"), To("CounterAttack_Stance", "CounterAttack"), To("OtherAction", "OtherAction"), To("Working", "Working"),
                        To("MoveAround", "MoveAround"), To("Run", "Run") with { Fade = 0.16f },
                    ],
                    Hooks = ["BehaviourResetEnemy", new("BehaviourSetAnimationLayer", ("layerType", 0)), "BehaviourSetMass"],
                },
                new("Run", Going.Run) { SpeedParameter = "RunMultiplier", Transitions = [To("Roll", "Roll"), To("Attack_0", "Attack"), To("Skill", "Skill"), To("MoveAround", "MoveAround"), To("Idle", "!Run") with { Fade = 0.2f }], Hooks = ["BehaviourRun"] },
                new("MoveAround", Circle()) { Transitions = [To("Roll", "Roll"), To("Attack_0", "Attack"), To("Idle", "!MoveAround") with { Fade = 0.2f }] },
                .. Enumerable.Range(0, 5).Select(Attack),
                new("Gun", Shooting("Enemy_Gun", Shots.AimPistol, 3, 0.35f)) { Transitions = [Then("Idle")], Hooks = [Cost(GunCost, 0)] },
                new("Rifle", Shooting("Enemy_Rifle", Shots.AimRifle, 6, 0.15f)) { Transitions = [Then("Idle")], Hooks = [Cost(GunCost, 0)] },
                new("Reloading", Shots.Reload) { SpeedParameter = "ReloadSpeed", Speed = CalmReload / ReloadSpeed, Transitions = [Then("Idle")] },
                new("NoEnergy", Actions.NoEnergy) { Transitions = [Then("Idle")] },
                new("SubAction", new Blend("SubActionType", [(1, Drink()), .. Throws()]) { IsChoice = true }) { Transitions = [Then("Idle")] },
                new("Roll", Actions.Roll) { Transitions = [Then("Idle")], Hooks = [Cost(RollCost, 0), new("ResetParameter", ("animationType", RollCost))] },
                new("Skill", WarriorMachine.Heavy) { Speed = GreatBlow, Transitions = [Then("Idle")], Hooks = [new("ResetParameter", ("animationType", 5)), "BehaviourLaunchPSEffect"] },
                new("CounterAttack_Stance", CombatSkills.Counter) { Speed = 0.5f, Transitions = [Then("Idle")], Hooks = [new("BehaviourCounterStance", ("opensAt", 0.35f)), Cost(CounterCost, 0), new("ResetParameter", ("animationType", CounterCost))] },
                new("OtherAction", Emotes.Talk("Enemy_OtherAction")) { Transitions = [To("Idle", "!OtherAction"), Then("Idle")], Hooks = [new("SetRotationSpeed", ("NewRotationSpeedHere", 420f))] },
                new("Working", Moments.Working) { Transitions = [To("Idle", "!Working")] },
                new("Falling", Moments.Falling) { Transitions = [To("Idle", "!Falling")] },
                new("Stab_Kill", Pairs.Backstab) { Transitions = [Then("Idle")], Hooks = [new("BehaviourLookAt", ("isSavedLookTarget", true))] },
                new("CounterAttack", Pairs.Riposte) { Transitions = [Then("Idle")], Hooks = [new("BehaviourLookAt", ("isSavedLookTarget", true)), "BehaviourCounterAttack"] },
                .. Suffering.States(reactions),
                new("Dead", reactions.Dead) { Transitions = [Then("Idle", "!Dead")] },
            ])
            {
                Ease = Startle,
                FromAny =
                [
                    Suffering.Death,
                    To("Gun", "GunAttack", "!Dead") with { Restarts = true },
                    To("Rifle", "RifleAttack", "!Dead") with { Restarts = true },
                    To("SubAction", "SubAction", "!Dead"),
                ],
            },
            .. WarriorMachine.Overlays,
        ],
        triggers: ["Attack", "GunAttack", "RifleAttack", "SubAction", "Shooting"],
        further:
        [
            "Run", "Roll", "Skill", "MoveAround", "OtherAction", "CounterAttack", "Defense", "Falling", "Working", "GetHit", "OnStab", "Dead", "PreDead", "RunSpeed", "RandomValue", "SubActionType", "WeaponType", "RunType",
            "RunMultiplier", "AttackSpeed", "ReloadSpeed", "BackstabType", "CounterAttackType", "GetHitType", "RandomGetHit", "Axis_HitHorizontal", "Axis_HitVertical", "Energy", "EnergyCount", "SuccessfulRoll", "CombatSkillType", "Reloading",
        ])
    {
        Defaults = { ["RunMultiplier"] = 1, ["AttackSpeed"] = AttackSpeed, ["ReloadSpeed"] = ReloadSpeed, ["RunSpeed"] = 1 },
    };

    /// <summary>One step of the combo, whatever the weapon. As long as the trigger is pulled, the next one follows.</summary>
    private static AnimationState Attack(int step) => new($"Attack_{step}", new Blend("WeaponType",
        [.. Styles.All.Where(static style => style.Combo.Length > 0).Select(style => ((float)style.Kind, (Motion)style.Attacks[step]))])
    { IsChoice = true })
    {
        SpeedParameter = "AttackSpeed",
        Speed = 1 / AttackSpeed,
        Transitions = [.. step < 4 ? new[] { From(0.64f, $"Attack_{step + 1}", "Attack") } : [], Then("Idle")],
        Hooks = ["BehaviourAttack", Cost(Weapon, step)],
    };

    private static Hook Cost(int kind, int index) => new("BehaviourEnemySpendEnergy", ("spendType", kind), ("index", index));

    private static Blend Circle() => new("RandomValue", Going.Guarded(0, 90), Going.Guarded(1, -90), Going.Guarded(2, 180), Going.Guarded(3, 0)) { IsChoice = true };

    /// <summary>By the item on the button: the combat skill that it belongs to.</summary>
    private static IEnumerable<(float, Motion)> Throws() => new[] { 103, 104, 105, 106, 107, 108, 113 }.Select(static (item, place) =>
        (place + 2f, (Motion)Actions.Throw("Enemy_Throw", 1).With($"Enemy_Throw_{item}", [new(0.42f, "AIThrowItem", item), new(0.95f, "BackToIdle")])));

    private static Clip Drink() => Actions.Drink.With("Enemy_Potion", [new(0.1f, "EnableHpPotion"), new(0.5f, "AIUseHpPotion"), new(0.96f, "BackToIdle")]);

    private static Clip Shooting(string name, Clip aim, int shots, float pause) => aim.With(name, [.. Enumerable.Range(0, shots).Select(i => new ClipEvent((0.5f + i * pause) / aim.Length, "GunShootingBullet")), new(0.97f, "BackToIdle")], false);
}
