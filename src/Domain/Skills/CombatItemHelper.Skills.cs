using static GreyBastion.Domain.SkillTreeType;

namespace GreyBastion.Domain;

public static partial class CombatItemHelper
{
    /// <summary>The uses of a skill that only its cooldown limits.</summary>
    public const int Unlimited = -1;

    private const int DefaultUses = 5,
        DefaultCooldown = 5;

    /// <summary>Every combat skill, each after its prerequisites.</summary>
    public static IReadOnlyDictionary<SkillTreeType, CombatItemDetail> combatItemMap { get; } =
        new Dictionary<SkillTreeType, CombatItemDetail>
        {
            [Skill_Grenade] = new()
            {
                Kind = SkillTreeEffectType.Attack,
                Needs = [],
                Cap = 10,
                MaxLevel = 10,
                UnlockCost = Cost.Coins(0),
                CostPerLevel = 500,
                Strength = new(3, 0.2f),
                Cooldown = new(DefaultCooldown),
                Uses = 3,
                Hit = new(DamageType.ThrowItem) { IsBlast = true, IgnoresInvincibility = true },
                Challenge = QuestCounterType.Use_Grende_Kill,
                Thrown = new(1, 3, 3.5f)
                {
                    Window = 0.4f,
                    KnocksDown = true,
                    ArmingSound = "ThrowableItem_FireExplosion",
                },
            },
            [Skill_Combo4] = new()
            {
                Kind = SkillTreeEffectType.Passive,
                Needs = [Skill_Grenade],
                Cap = 1,
                MaxLevel = 1,
                UnlockCost = Cost.Coins(1000),
                CostPerLevel = 1000,
                Strength = new(0),
                Cooldown = new(DefaultCooldown),
                Uses = DefaultUses,
                Hit = null,
                Challenge = QuestCounterType.None,
            },
            [Skill_CounterAttack] = new()
            {
                Kind = SkillTreeEffectType.Special,
                Needs = [Skill_Grenade],
                Cap = 10,
                MaxLevel = 10,
                UnlockCost = Cost.Coins(500),
                CostPerLevel = 500,
                Strength = new(5),
                Cooldown = new(20, -1),
                Uses = Unlimited,
                Hit = new(DamageType.NormalWithoutElement),
                Challenge = QuestCounterType.Use_Counter_Attack_Kill,
            },
            [Skill_Poison] = new()
            {
                Kind = SkillTreeEffectType.Attack,
                Needs = [Skill_Grenade],
                Cap = 10,
                MaxLevel = 10,
                UnlockCost = Cost.Coins(1500),
                CostPerLevel = 800,
                Strength = new(3, 0.2f),
                Cooldown = new(DefaultCooldown),
                Uses = 3,
                Hit = new(DamageType.Poisoned) { Share = 0.25f },
                Challenge = QuestCounterType.None,
                Thrown = new(1, 6, 3)
                {
                    Pulses = int.MaxValue,
                    Interval = 0.5f,
                    FollowerHitsOnce = true,
                    ArmingSound = "IvoSound/Whoosh_1",
                },
            },
            [Skill_BackStabRangeUp] = new()
            {
                Kind = SkillTreeEffectType.Passive,
                Needs = [Skill_Grenade],
                Cap = 20,
                MaxLevel = 20,
                UnlockCost = Cost.Coins(1000),
                CostPerLevel = 800,
                Strength = new(0.2f, 0.1f),
                Cooldown = new(DefaultCooldown),
                Uses = DefaultUses,
                Hit = null,
                Challenge = QuestCounterType.None,
            },
            [Skill_Molotov] = new()
            {
                Kind = SkillTreeEffectType.Attack,
                Needs = [Skill_Combo4],
                Cap = 15,
                MaxLevel = 10,
                UnlockCost = Cost.Coins(2000),
                CostPerLevel = 1000,
                Strength = new(1.5f, 0.1f),
                Cooldown = new(DefaultCooldown),
                Uses = 3,
                Hit = new(DamageType.Burning) { Element = ElementType.Fire, Share = 0.25f },
                Challenge = QuestCounterType.None,
                Thrown = new(0, 6, 2.5f)
                {
                    Pulses = int.MaxValue,
                    Interval = 0.5f,
                    Trail = "Trail_Fire",
                },
            },
            [Skill_TotalShield] = new()
            {
                Kind = SkillTreeEffectType.Special,
                Needs = [Skill_CounterAttack],
                Cap = 10,
                MaxLevel = 10,
                UnlockCost = Cost.Coins(3000),
                CostPerLevel = 500,
                Strength = new(0),
                Cooldown = new(30, -1),
                Uses = Unlimited,
                Hit = null,
                Challenge = QuestCounterType.None,
            },
            [Skill_OilTank] = new()
            {
                Kind = SkillTreeEffectType.Attack,
                Needs = [Skill_Poison],
                Cap = 15,
                MaxLevel = 15,
                UnlockCost = Cost.Coins(2000),
                CostPerLevel = 1000,
                Strength = new(4, 0.2f),
                Cooldown = new(DefaultCooldown),
                Uses = DefaultUses,
                Hit = new(DamageType.Bleeding) { IsBlast = true },
                Challenge = QuestCounterType.None,
            },
            [Skill_RunAndKick] = new()
            {
                Kind = SkillTreeEffectType.Attack,
                Needs = [Skill_BackStabRangeUp],
                Cap = 15,
                MaxLevel = 10,
                UnlockCost = Cost.Coins(2000),
                CostPerLevel = 1500,
                Strength = new(3.5f, 0.4f),
                Cooldown = new(8),
                Uses = Unlimited,
                Hit = new(DamageType.NormalWithoutElement)
                {
                    Share = 1 / 1.5f,
                    IgnoresShields = true,
                    KnocksDownAfter = 2,
                    AlwaysStaggers = true,
                },
                Challenge = QuestCounterType.Use_Kick_Kill,
                IsAimed = true,
                IsUnstoppable = true,
            },
            [Skill_Combo5] = new()
            {
                Kind = SkillTreeEffectType.Passive,
                Needs = [Skill_Molotov, Skill_TotalShield, Skill_OilTank, Skill_RunAndKick],
                Cap = 1,
                MaxLevel = 1,
                UnlockCost = Cost.Coins(5000),
                CostPerLevel = 2500,
                Strength = new(0),
                Cooldown = new(DefaultCooldown),
                Uses = DefaultUses,
                Hit = null,
                Challenge = QuestCounterType.None,
            },
            [Skill_FireBombo] = new()
            {
                Kind = SkillTreeEffectType.Attack,
                Needs = [Skill_Combo5],
                Cap = 20,
                MaxLevel = 20,
                UnlockCost = Cost.Coins(4000),
                CostPerLevel = 3000,
                Strength = new(4, 0.2f),
                Cooldown = new(DefaultCooldown),
                Uses = 3,
                Hit = new(DamageType.Element_Fire) { Element = ElementType.Fire },
                Challenge = QuestCounterType.Use_FireBall_Kill,
                Thrown = new(1, 4, 4.5f) { Window = 0.2f, ArmingSound = "ThrowableItem_FireExplosion" },
            },
            [Skill_ThunderBomb] = new()
            {
                Kind = SkillTreeEffectType.Attack,
                Needs = [Skill_Combo5],
                Cap = 20,
                MaxLevel = 20,
                UnlockCost = Cost.Coins(4000),
                CostPerLevel = 3000,
                Strength = new(1, 0.1f),
                Cooldown = new(DefaultCooldown),
                Uses = 3,
                Hit = new(DamageType.Element_Light) { Element = ElementType.Light },
                Challenge = QuestCounterType.Use_Thunder_Kill,
                Thrown = new(1, 4, 3.2f)
                {
                    Pulses = 5,
                    FirstPulse = 0.3f,
                    Interval = 0.4f,
                    PulseSound = "FallingLightning",
                },
            },
            [Skill_SuperShotGun] = new()
            {
                Kind = SkillTreeEffectType.Attack,
                Needs = [Skill_Combo5],
                Cap = 20,
                MaxLevel = 20,
                UnlockCost = Cost.Coins(4000),
                CostPerLevel = 3000,
                Strength = new(1.5f, 0.1f),
                Cooldown = new(DefaultCooldown),
                Uses = DefaultUses,
                Hit = new(DamageType.ShotGun),
                Challenge = QuestCounterType.Use_ShotGun_Kill,
                IsAimed = true,
            },
            [Skill_AttackUp] = new()
            {
                Kind = SkillTreeEffectType.Attack,
                Needs = [Skill_Combo5],
                Cap = 10,
                MaxLevel = 10,
                UnlockCost = Cost.Coins(4000),
                CostPerLevel = 3000,
                Strength = new(1.5f),
                Cooldown = new(65, -1),
                Uses = DefaultUses,
                Hit = null,
                Challenge = QuestCounterType.None,
            },
            [Skill_IceBomb] = new()
            {
                Kind = SkillTreeEffectType.Attack,
                Needs = [Skill_FireBombo],
                Cap = 20,
                MaxLevel = 20,
                UnlockCost = Cost.Coins(4000),
                CostPerLevel = 4000,
                Strength = new(1.5f, 0.1f),
                Cooldown = new(DefaultCooldown),
                Uses = 3,
                Hit = new(DamageType.Element_Ice) { Element = ElementType.Ice },
                Challenge = QuestCounterType.Use_IceBall_Kill,
                Thrown = new(1, 4, 3.2f)
                {
                    Pulses = 3,
                    FirstPulse = 0.2f,
                    Interval = 0.5f,
                    PulseSound = "ThrowableItem_BreakingIce",
                },
            },
            [Skill_OnePunchHero] = new()
            {
                Kind = SkillTreeEffectType.Attack,
                Needs = [Skill_ThunderBomb],
                Cap = 10,
                MaxLevel = 10,
                UnlockCost = Cost.Coins(4500),
                CostPerLevel = 1000,
                Strength = new(6, 0.4f),
                Cooldown = new(10),
                Uses = Unlimited,
                Hit = new(DamageType.NormalWithoutElement) { KnocksDownAfter = 1 },
                Challenge = QuestCounterType.Use_Punch_Kill,
                IsAimed = true,
                ClosesIn = true,
                IsUnstoppable = true,
            },
            [Skill_LaserBeam] = new()
            {
                Kind = SkillTreeEffectType.Attack,
                Needs = [Skill_SuperShotGun],
                Cap = 10,
                MaxLevel = 15,
                UnlockCost = Cost.Coins(6000),
                CostPerLevel = 5000,
                Strength = new(2, 0.1f),
                Cooldown = new(DefaultCooldown),
                Uses = DefaultUses,
                Hit = new(DamageType.NormalWithoutElement),
                Challenge = QuestCounterType.Use_Laser_Kill,
                IsAimed = true,
            },
            [Skill_DefUp] = new()
            {
                Kind = SkillTreeEffectType.Special,
                Needs = [Skill_AttackUp],
                Cap = 10,
                MaxLevel = 10,
                UnlockCost = Cost.Coins(4500),
                CostPerLevel = 3000,
                Strength = new(1.5f),
                Cooldown = new(65, -1),
                Uses = DefaultUses,
                Hit = null,
                Challenge = QuestCounterType.None,
            },
            [Skill_TankTurrent] = new()
            {
                Kind = SkillTreeEffectType.Attack,
                Needs = [Skill_IceBomb, Skill_OnePunchHero, Skill_LaserBeam, Skill_DefUp],
                Cap = 10,
                MaxLevel = 20,
                UnlockCost = Cost.Gems(500),
                CostPerLevel = 5000,
                Strength = new(1, 0.1f),
                Cooldown = new(DefaultCooldown),
                Uses = 3,
                Hit = new(DamageType.NormalWithoutElement) { Share = 0.65f },
                Challenge = QuestCounterType.Use_Turrent_Kill,
                Thrown = new(1, 999, 0) { Pulses = 0, ArmingSound = "ThrowableItem_TurretTransformation" },
            },
        };
}
