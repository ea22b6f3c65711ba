using static GreyBastion.Art.TransitionHelpers;

namespace GreyBastion.Art;

/// <summary>The animation state machine of the player's warrior.</summary>
internal static class WarriorMachine
{
    private const int Weapon = 0,
        RollCost = 3,
        HeavyWeapon = 7,
        GunCost = 8,
        RifleCost = 9;

    private static readonly Hook plain = new("BehaviourSetAnimationLayer", ("layerType", 0));

    /// <summary>The actions that can start while the warrior is idle or running.</summary>
    private static readonly Transition[] actions =
    [
        To("Dead", "Dead", "!OnStab"),
        To("Idle_Hold", "Hold"),
        To("Falling", "Falling"),
        To("Roll", "Roll") with
        {
            Fade = 0.08f,
        },
        To("CombatSkill", "CombatSkill"),
        To("Skill", "Skill"),
        To("Counter_Stance", "CounterAttack"),
        To("HeavyAttack", "HeavyAttack"),
        To("SprintAttack_1", "SprintAttack", Is("StrongAttackCombo", 1), Below("AttackCombo", 1.5f)),
        To("SprintAttack_2", "SprintAttack", Is("StrongAttackCombo", 1)),
        To("SprintAttack", "SprintAttack"),
        .. FightingStyles
            .All.Where(static style => style.Combo.Length > 0)
            .Select(static style => To($"Attack_0_{(int)style.Kind}", "Attack", Is("WeaponType", (int)style.Kind)) with { Fade = 0.07f }),
        To("Reloading", "Reloading"),
        To("SubAction", "SubAction"),
        To("Emoji", "Emoji"),
        To("Working", "Working"),
        To("Pickup", "Pickup"),
        To("OpenTreasureBox", "OpenTreasure"),
        To("PowerUp", "PowerUp"),
    ];

    /// <summary>The layers above the body layer. State hooks set their weights.</summary>
    public static AnimationLayer[] Overlays => [Carrying(), RaisedGun(), Flinching(), Shooting(), FreeArms(), Shielding()];

    private static readonly ReactionClips reactions = ReactionClips.Warrior;

    public static StateMachine Make() =>
        new(
            [Body(), .. Overlays],
            triggers: ["Pickup", "OpenTreasure", "PowerUp"],
            extraParameters:
            [
                "Run",
                "Roll",
                "Attack",
                "SprintAttack",
                "HeavyAttack",
                "GunAttack",
                "RifleAttack",
                "Skill",
                "CounterAttack",
                "Reloading",
                "SubAction",
                "Axis_Horizontal",
                "Axis_Vertical",
                "Axis_SavedHorizontal",
                "Axis_SavedVertical",
                "RunSpeed",
                "OnSprint",
                "SubActionType",
                "GetHit",
                "OnStab",
                "Dead",
                "PreDead",
                "SuccessfulRoll",
                "Axis_HitHorizontal",
                "Axis_HitVertical",
                "GetHitType",
                "RandomGetHit",
                "RandomValue",
                "BackstabType",
                "CounterAttackType",
                "WeaponType",
                "RunType",
                "RunMultiplier",
                "AttackSpeed",
                "ReloadSpeed",
                "Energy",
                "EnergyCount",
                "AttackCombo",
                "ShootingLock",
                "OnShootingMode",
                "OnLockedTarget",
                "CombatSkill",
                "CombatSkillType",
                "ThrowType",
                "IsTotalShield",
                "StrongAttackCombo",
                "Emoji",
                "EmojiType",
                "QTE",
                "IsTransform",
                "StartStatus",
                "Gender",
                "DefendType",
                "Dash",
                "Defense",
                "ChangeWeapon",
                "Climb",
                "Falling",
                "RemoveBomb",
                "PvpSkill",
                "Working",
                "Hold",
                "Walk",
                "OtherAction",
                "Sprint",
            ]
        )
        {
            Defaults =
            {
                ["RunMultiplier"] = 1,
                ["AttackSpeed"] = AttackSpeed,
                ["ReloadSpeed"] = ReloadSpeed,
                ["RunSpeed"] = 1,
                ["Energy"] = 100,
                ["EnergyCount"] = 100,
            },
        };

    private static AnimationLayer Body() =>
        new(
            "Body",
            [
                new("Idle", IdleClips.Idle)
                {
                    Transitions = [.. actions, To("Gun", "GunAttack"), To("Rifle", "RifleAttack"), To("Run", "Run") with { Fade = 0.14f }],
                    Hooks = ["BehaviourIdle", "ResetCharacterCombo", "RegenCharacterEnergy", plain, "BehaviourSetMass"],
                },
                new("Run", Locomotion.Run)
                {
                    SpeedParameter = "RunMultiplier",
                    Transitions = [.. actions, To("NoEnergy", Above("OnSprint", 0), Below("Energy", 1)), To("Idle", "!Run") with { Fade = 0.2f }],
                    Hooks = ["BehaviourRun", new("RegenCharacterEnergy", ("mustRegen", false)), plain],
                },
                .. FightingStyles.All.SelectMany(Combo),
                Strike("HeavyAttack", Heavy, HeavyWeapon, 2, "BehaviourAttack"),
                .. Enumerable
                    .Range(0, 3)
                    .Select(static i => Strike(i == 0 ? "SprintAttack" : $"SprintAttack_{i}", Sprint(i), Weapon, 1.6f, "BehaviourSprintAttack")),
                new("Roll", ActionClips.Roll)
                {
                    Transitions = [From(0.72f, "Run", "Run", "!Roll") with { Fade = 0.16f }, Then("Idle")],
                    Hooks = [new("SpendCharacterEnergy", ("spendType", RollCost), ("spendEnergy", 10)), "BehaviourRoll"],
                },
                new("Roll_Back", ActionClips.RollBack) { Transitions = [Then("Idle")], Hooks = ["BehaviourBackflip"] },
                new("CombatSkill", SkillClips.ByType) { Transitions = [Then("Idle")], Hooks = ["BehaviourCombatSkill"] },
                new("Counter_Stance", SkillClips.Counter)
                {
                    Transitions = [Then("Idle")],
                    Hooks = ["BehaviourCounterStance", new("ResetParameter", ("animationType", 4))],
                },
                new("Skill", SkillClips.WeaponSkill)
                {
                    Transitions = [Then("Idle")],
                    Hooks = ["SpendCharacterSP", new("BehaviourDamageManipulation", ("damagePower", 1))],
                },
                new("Pvp_Skill", SkillClips.WeaponSkill)
                {
                    Transitions = [Then("Idle")],
                    Hooks = ["SpendCharacterSP", new("BehaviourDamageManipulation", ("damagePower", 1))],
                },
                new("GetHit", reactions.GetHit)
                {
                    Transitions = [To("Dead", "Dead", "!OnStab"), To("Roll", "Roll"), Then("Idle")],
                    Hooks = ["BehaviourGetHit"],
                },
                new("BigGetHit", reactions.BigGetHit) { Transitions = [To("Dead", "Dead", "!OnStab"), Then("Idle")], Hooks = ["BehaviourGetHit"] },
                new("Knock_Down", reactions.KnockDown)
                {
                    Transitions = [From(0.54f, "Roll_Back", "Roll"), Then("Knock_StandUp", "!Dead")],
                    Hooks = ["BehaviourKnockDown"],
                },
                new("Knock_StandUp", reactions.StandUp) { Transitions = [Then("Idle")], Hooks = ["BehaviourStandUp"] },
                new("Stab_Kill", PairedClips.Backstab) { Transitions = [Then("Idle")], Hooks = [new("BehaviourLookAt", ("isSavedLookTarget", true))] },
                new("Backstab_Kill", PairedClips.Backstab) { Transitions = [Then("Idle")], Hooks = [new("BehaviourLookAt", ("isSavedLookTarget", true))] },
                new("CounterAttack", PairedClips.Riposte)
                {
                    Transitions = [Then("Idle")],
                    Hooks = [new("BehaviourLookAt", ("isSavedLookTarget", true)), "BehaviourCounterAttack"],
                },
                new("Backstab_Dying", PairedClips.BackstabVictim) { Transitions = [Then("Backstab_StandUp", "!Dead")], Hooks = ["BehaviourBackStab"] },
                new("CounterAttack_Dying", PairedClips.RiposteVictim) { Transitions = [Then("CounterAttack_StandUp", "!Dead")], Hooks = ["BehaviourBackStab"] },
                new("Backstab_StandUp", PairedClips.RiseFromFront) { Transitions = [Then("Idle")] },
                new("CounterAttack_StandUp", reactions.Rise("CounterAttack_StandUp", 0.8f)) { Transitions = [Then("Idle")] },
                AimState("Gun", GunClips.AimPistol, "GunAttack", GunCost),
                AimState("Rifle", GunClips.AimRifle, "RifleAttack", RifleCost),
                new("NoEnergy", ActionClips.NoEnergy)
                {
                    Transitions = [To("Dead", "Dead"), Then("Idle")],
                    Hooks = ["BehaviourNoEnergy", "RegenCharacterEnergy"],
                },
                new("SubAction", ActionClips.DrinkWhileMoving) { Transitions = [To("Dead", "Dead"), Then("Idle")], Hooks = ["BehaviourSubAction"] },
                new("Reloading", GunClips.Reload)
                {
                    SpeedParameter = "ReloadSpeed",
                    Speed = 1 / ReloadSpeed,
                    Transitions = [To("Dead", "Dead"), To("Roll", "Roll"), To("Idle", "!Reloading"), Then("Idle")],
                },
                new("Emoji", EmoteClips.ByType)
                {
                    Transitions = [To("Dead", "Dead"), To("Run", "Run"), To("Roll", "Roll"), Then("Idle")],
                    Hooks = ["BehaviourExpression"],
                },
                new("Counter_BossBreak", reactions.Shaken) { Transitions = [Then("Idle")], Hooks = ["BehaviourCounterBossBreak", "BehaviorFreezePosition"] },
                new("Dead", reactions.Dead) { Transitions = [Then("Idle", "!Dead")] },
                .. HeldState("Falling", NonCombatClips.Falling),
                .. HeldState("Working", NonCombatClips.Working),
                new("Idle_Hold", NonCombatClips.Hold) { Transitions = [To("Idle", "!Hold")] },
                new("Idle_Pause", NonCombatClips.Pause),
                new("NewVictory", NonCombatClips.Victory),
                new("Pickup", NonCombatClips.Pickup) { Transitions = [Then("Idle")] },
                new("OpenTreasureBox", NonCombatClips.OpenChest) { Transitions = [Then("Idle")] },
                new("PowerUp", NonCombatClips.Victory) { Speed = 1.6f, Transitions = [Then("Idle")] },
                new("ClimbLadder", NonCombatClips.Ladder),
                new("ClimbOverBus", NonCombatClips.Climb) { Transitions = [Then("Idle")] },
                new("Transformer", NonCombatClips.Transformer) { Transitions = [Then("Idle")] },
                new("FastThrowItem", ActionClips.Throw("FastThrowItem", 1)) { Speed = 1.3f, Transitions = [Then("Idle")] },
                new("FastOnePunch", SkillClips.OnePunch("FastOnePunch", 1)) { Transitions = [Then("Idle")] },
                new("FastShotgun_fast", SkillClips.Shotgun("FastShotgun_fast", 0.9f)) { Transitions = [Then("Idle")] },
                new("FastBoss_run&kick", SkillClips.RunAndKick("FastBoss_run&kick", 1.1f)) { Transitions = [Then("Idle")] },
                new("FastMegaLauncher", SkillClips.Launcher("FastMegaLauncher", 1.4f)) { Transitions = [Then("Idle")] },
                new("Player_BiteAttack_QTE", BiteClips.Grabbed)
                {
                    Transitions = [To("Player_Pushout", "QTE"), new("Player_Biting_GetHit") { After = 2.5f / BiteClips.Grabbed.Length }],
                },
                new("Player_Biting_GetHit", BiteClips.Bitten) { Transitions = [Then("Player_Bite_Backward")] },
                new("Player_Bite_Backward", BiteClips.Backward) { Transitions = [To("Dead", "Dead"), Then("Idle")] },
                new("Player_Pushout", BiteClips.PushOut) { Transitions = [Then("Idle")] },
                new("Injured_Hurt", reactions.Shaken) { Transitions = [Then("Idle")] },
            ]
        )
        {
            Ease = ReactionBlendTime,
        };

    private static IEnumerable<AnimationState> Combo(FightingStyle style)
    {
        var step = 0;
        foreach (var clip in style.Attacks)
            yield return Strike(clip.Name, clip, Weapon, 1 + 0.12f * step++, "BehaviourAttack");
    }

    private static AnimationState Strike(string name, Motion motion, int cost, float power, string hook) =>
        new(name, motion)
        {
            SpeedParameter = "AttackSpeed",
            Speed = 1 / AttackSpeed,
            Transitions =
            [
                To("Dead", "Dead", "!OnStab"),
                From(0.8f, "NoEnergy", Below("Energy", 0.01f)),
                From(0.74f, "Run", "Run") with
                {
                    Fade = 0.16f,
                },
                Then("Idle"),
            ],
            Hooks = [hook, new("SpendCharacterEnergy", ("spendType", cost)), new("BehaviourDamageManipulation", ("damagePower", power))],
        };

    /// <summary>The heavy attack of each weapon.</summary>
    public static BlendTree Heavy =>
        field ??= ForWeapons(static style => AttackClips.Single($"HeavyAttack_{(int)style.Kind}", style, style.Heavy!, MathF.Max(1.1f, style.Length * 1.1f)));

    private static BlendTree Sprint(int which) =>
        ForWeapons(style => AttackClips.SprintAttack($"SprintAttack_{which}_{(int)style.Kind}", style, style.Sprint[which % style.Sprint.Length], 0.9f));

    private static BlendTree ForWeapons(Func<FightingStyle, Clip> make) => new("WeaponType", [.. FightingStyles.All.Select(make)]) { IsChoice = true };

    private static AnimationState AimState(string name, Clip aim, string attack, int cost) =>
        new(name, aim)
        {
            Transitions = [To("Reloading", "Reloading"), To("Dead", "Dead", "!OnStab"), To("Roll", "Roll"), To("Run", "Run"), From(0.3f, "Idle", "!" + attack)],
            Hooks = [new("SpendCharacterEnergy", ("spendType", cost)), "BehaviourShooting"],
        };

    private static AnimationState[] HeldState(string name, Clip clip) => [new(name, clip) { Transitions = [To("Dead", "Dead"), To("Idle", "!" + name)] }];

    internal static readonly JointMask UpperBody = JointMask.Of(Humanoid.Standard, (Humanoid.LowerBack, 0.3f), (Humanoid.Spine, 0.7f), (Humanoid.Spine1, 1));

    private static readonly JointMask arms = JointMask.Of(Humanoid.Standard, (Humanoid.RightShoulder, 1), (Humanoid.LeftShoulder, 1));

    private static AnimationLayer Carrying() => new("Carrying", new AnimationState("Carry", IdleClips.Idle)) { Mask = arms };

    private static AnimationLayer RaisedGun() =>
        new(
            "Raised gun",
            new AnimationState(
                "Aim",
                new BlendTree("WeaponType", (0, IdleClips.Idle), (1, GunClips.AimPistol), (2, IdleClips.Idle), (12, GunClips.AimRifle)) { IsChoice = true }
            )
        )
        {
            Mask = UpperBody,
        };

    private static AnimationLayer Flinching() =>
        new("Flinching", new("Empty"), new("GetHit", reactions.GetHit) { Transitions = [Then("Empty")] }) { Mask = UpperBody };

    private static AnimationLayer Shooting() =>
        new(
            "Shooting",
            new("Empty"),
            new("Gun", GunClips.FirePistol) { Transitions = [Then("Aim")] },
            new("Rifle", GunClips.FireRifle) { Transitions = [Then("Aim")] },
            new("Aim", new BlendTree("WeaponType", (1, GunClips.AimPistol), (12, GunClips.AimRifle)) { IsChoice = true })
            {
                Transitions = [From(0.4f, "Empty") with { Fade = 0.25f }],
            }
        )
        {
            Mask = UpperBody,
        };

    private static AnimationLayer FreeArms() =>
        new("Free arms", new AnimationState("Run", Locomotion.Run) { SpeedParameter = "RunMultiplier" }) { Mask = arms, IsSilent = true };

    private static AnimationLayer Shielding() => new("Shield", new AnimationState("Shield", SkillClips.BehindShield)) { Mask = UpperBody };
}
