using static GreyBastion.Art.TransitionHelpers;

namespace GreyBastion.Art;

/// <summary>The animation state machine of armed human enemies: the warrior's moves, driven by an AI controller's triggers.</summary>
internal static class HumanMachine
{
    private static readonly int[] thrownItems = [103, 104, 105, 106, 107, 108, 113];

    private const int Weapon = 0,
        RollCost = 3,
        CounterCost = 4,
        GunCost = 8;

    /// <summary>Playback speeds of reloading and of the skill attack, slow enough for the player to react.</summary>
    private const float ReloadPlaybackSpeed = 0.6f,
        SkillPlaybackSpeed = 0.6f;

    private static readonly ReactionClips reactions = ReactionClips.Warrior;

    public static StateMachine Make() =>
        new(
            [
                new(
                    "Body",
                    [
                        new("Idle", IdleClips.Idle)
                        {
                            Transitions =
                            [
                                To("Falling", "Falling"),
                                To("Roll", "Roll"),
                                To("Reloading", "Reloading"),
                                To("Attack_0", "Attack"),
                                To("Skill", "Skill"),
                                To("CounterAttack_Stance", "CounterAttack"),
                                To("OtherAction", "OtherAction"),
                                To("Working", "Working"),
                                To("MoveAround", "MoveAround"),
                                To("Run", "Run") with
                                {
                                    Fade = 0.16f,
                                },
                            ],
                            Hooks = ["BehaviourResetEnemy", new("BehaviourSetAnimationLayer", ("layerType", 0)), "BehaviourSetMass"],
                        },
                        new("Run", Locomotion.Run)
                        {
                            SpeedParameter = "RunMultiplier",
                            Transitions =
                            [
                                To("Roll", "Roll"),
                                To("Attack_0", "Attack"),
                                To("Skill", "Skill"),
                                To("MoveAround", "MoveAround"),
                                To("Idle", "!Run") with
                                {
                                    Fade = 0.2f,
                                },
                            ],
                            Hooks = ["BehaviourRun"],
                        },
                        new("MoveAround", Circle())
                        {
                            Transitions = [To("Roll", "Roll"), To("Attack_0", "Attack"), To("Idle", "!MoveAround") with { Fade = 0.2f }],
                        },
                        .. Enumerable.Range(0, 5).Select(Attack),
                        new("Gun", Shooting("Enemy_Gun", GunClips.AimPistol, 3, 0.35f)) { Transitions = [Then("Idle")], Hooks = [Cost(GunCost, 0)] },
                        new("Rifle", Shooting("Enemy_Rifle", GunClips.AimRifle, 6, 0.15f)) { Transitions = [Then("Idle")], Hooks = [Cost(GunCost, 0)] },
                        new("Reloading", GunClips.Reload)
                        {
                            SpeedParameter = "ReloadSpeed",
                            Speed = ReloadPlaybackSpeed / ReloadSpeed,
                            Transitions = [Then("Idle")],
                        },
                        new("NoEnergy", ActionClips.NoEnergy) { Transitions = [Then("Idle")] },
                        new("SubAction", new BlendTree("SubActionType", [(1, Drink()), .. Throws()]) { IsChoice = true }) { Transitions = [Then("Idle")] },
                        new("Roll", ActionClips.Roll)
                        {
                            Transitions = [Then("Idle")],
                            Hooks = [Cost(RollCost, 0), new("ResetParameter", ("animationType", RollCost))],
                        },
                        new("Skill", WarriorMachine.Heavy)
                        {
                            Speed = SkillPlaybackSpeed,
                            Transitions = [Then("Idle")],
                            Hooks = [new("ResetParameter", ("animationType", 5)), "BehaviourLaunchPSEffect"],
                        },
                        new("CounterAttack_Stance", SkillClips.Counter)
                        {
                            Speed = 0.5f,
                            Transitions = [Then("Idle")],
                            Hooks =
                            [
                                new("BehaviourCounterStance", ("opensAt", 0.35f)),
                                Cost(CounterCost, 0),
                                new("ResetParameter", ("animationType", CounterCost)),
                            ],
                        },
                        new("OtherAction", EmoteClips.Talk("Enemy_OtherAction"))
                        {
                            Transitions = [To("Idle", "!OtherAction"), Then("Idle")],
                            Hooks = [new("SetRotationSpeed", ("NewRotationSpeedHere", 420f))],
                        },
                        new("Working", NonCombatClips.Working) { Transitions = [To("Idle", "!Working")] },
                        new("Falling", NonCombatClips.Falling) { Transitions = [To("Idle", "!Falling")] },
                        new("Stab_Kill", PairedClips.Backstab) { Transitions = [Then("Idle")], Hooks = [new("BehaviourLookAt", ("isSavedLookTarget", true))] },
                        new("CounterAttack", PairedClips.Riposte)
                        {
                            Transitions = [Then("Idle")],
                            Hooks = [new("BehaviourLookAt", ("isSavedLookTarget", true)), "BehaviourCounterAttack"],
                        },
                        .. HitReactionStates.States(reactions),
                        new("Dead", reactions.Dead) { Transitions = [Then("Idle", "!Dead")] },
                    ]
                )
                {
                    Ease = ReactionBlendTime,
                    FromAny =
                    [
                        HitReactionStates.Death,
                        To("Gun", "GunAttack", "!Dead") with
                        {
                            Restarts = true,
                        },
                        To("Rifle", "RifleAttack", "!Dead") with
                        {
                            Restarts = true,
                        },
                        To("SubAction", "SubAction", "!Dead"),
                    ],
                },
                .. WarriorMachine.Overlays,
            ],
            triggers: ["Attack", "GunAttack", "RifleAttack", "SubAction", "Shooting"],
            extraParameters:
            [
                "Run",
                "Roll",
                "Skill",
                "MoveAround",
                "OtherAction",
                "CounterAttack",
                "Defense",
                "Falling",
                "Working",
                "GetHit",
                "OnStab",
                "Dead",
                "PreDead",
                "RunSpeed",
                "RandomValue",
                "SubActionType",
                "WeaponType",
                "RunType",
                "RunMultiplier",
                "AttackSpeed",
                "ReloadSpeed",
                "BackstabType",
                "CounterAttackType",
                "GetHitType",
                "RandomGetHit",
                "Axis_HitHorizontal",
                "Axis_HitVertical",
                "Energy",
                "EnergyCount",
                "SuccessfulRoll",
                "CombatSkillType",
                "Reloading",
            ]
        )
        {
            Defaults =
            {
                ["RunMultiplier"] = 1,
                ["AttackSpeed"] = AttackSpeed,
                ["ReloadSpeed"] = ReloadSpeed,
                ["RunSpeed"] = 1,
            },
        };

    /// <summary>One step of the combo for any weapon. The next step follows while the trigger is set.</summary>
    private static AnimationState Attack(int step) =>
        new(
            $"Attack_{step}",
            new BlendTree(
                "WeaponType",
                [.. FightingStyles.All.Where(static style => style.Combo.Length > 0).Select(style => ((float)style.Kind, (Motion)style.Attacks[step]))]
            )
            {
                IsChoice = true,
            }
        )
        {
            SpeedParameter = "AttackSpeed",
            Speed = 1 / AttackSpeed,
            Transitions = [.. step < 4 ? new[] { From(0.64f, $"Attack_{step + 1}", "Attack") } : [], Then("Idle")],
            Hooks = ["BehaviourAttack", Cost(Weapon, step)],
        };

    private static Hook Cost(int kind, int index) => new("BehaviourEnemySpendEnergy", ("spendType", kind), ("index", index));

    private static BlendTree Circle() =>
        new("RandomValue", Locomotion.Guarded(0, 90), Locomotion.Guarded(1, -90), Locomotion.Guarded(2, 180), Locomotion.Guarded(3, 0)) { IsChoice = true };

    /// <summary>The throw clips, by the combat item that is thrown.</summary>
    private static IEnumerable<(float, Motion)> Throws() =>
        thrownItems.Select(
            static (item, index) =>
                (
                    index + 2f,
                    (Motion)ActionClips.Throw("Enemy_Throw", 1).With($"Enemy_Throw_{item}", [new(0.42f, "AIThrowItem", item), new(0.95f, "BackToIdle")])
                )
        );

    private static Clip Drink() => ActionClips.Drink.With("Enemy_Potion", [new(0.1f, "EnableHpPotion"), new(0.5f, "AIUseHpPotion"), new(0.96f, "BackToIdle")]);

    private static Clip Shooting(string name, Clip aim, int shots, float pause) =>
        aim.With(
            name,
            [.. Enumerable.Range(0, shots).Select(i => new ClipEvent((0.5f + i * pause) / aim.Length, "GunShootingBullet")), new(0.97f, "BackToIdle")],
            false
        );
}
