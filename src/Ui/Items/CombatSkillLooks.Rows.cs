using GreyBastion.Art;
using static GreyBastion.Domain.SkillTreeType;

namespace GreyBastion.Ui;

public static partial class CombatSkillLooks
{
    /// <summary>The look of every combat skill.</summary>
    public static IReadOnlyDictionary<SkillTreeType, CombatSkillLook> All { get; } =
        new Dictionary<SkillTreeType, CombatSkillLook>
        {
            [Skill_Grenade] = new()
            {
                Icon = null,
                Prop = Thrown(static () => ThrownMeshes.Grenade),
                Move = SkillMove.Throw,
            },
            [Skill_Combo4] = new()
            {
                Icon = Icons.Sword,
                Prop = null,
                Move = null,
            },
            [Skill_CounterAttack] = new()
            {
                Icon = Icons.Retry,
                Prop = null,
                Move = SkillMove.Counter,
            },
            [Skill_Poison] = new()
            {
                Icon = null,
                Prop = Thrown(static () => ThrownMeshes.PoisonFlask),
                Move = SkillMove.Throw,
            },
            [Skill_BackStabRangeUp] = new()
            {
                Icon = Icons.Skull,
                Prop = null,
                Move = null,
            },
            [Skill_Molotov] = new()
            {
                Icon = null,
                Prop = Thrown(static () => ThrownMeshes.Molotov),
                Move = SkillMove.Throw,
            },
            [Skill_TotalShield] = new()
            {
                Icon = Icons.Shield,
                Prop = null,
                Move = SkillMove.RaiseShield,
            },
            [Skill_OilTank] = new()
            {
                Icon = null,
                Prop = new(static () => Hazards.Barrel.Plain!, new(-14, 0, -12)),
                Move = SkillMove.PlaceBarrel,
            },
            [Skill_RunAndKick] = new()
            {
                Icon = Icons.Shoe,
                Prop = null,
                Move = SkillMove.RunAndKick,
            },
            [Skill_Combo5] = new()
            {
                Icon = Icons.Hammer,
                Prop = null,
                Move = null,
            },
            [Skill_FireBombo] = new()
            {
                Icon = null,
                Prop = Thrown(static () => ThrownMeshes.FireBomb),
                Move = SkillMove.Throw,
            },
            [Skill_ThunderBomb] = new()
            {
                Icon = null,
                Prop = Thrown(static () => ThrownMeshes.ThunderBomb),
                Move = SkillMove.Throw,
            },
            [Skill_SuperShotGun] = new()
            {
                Icon = null,
                Prop = new(static () => HandProps.ShotGun, new(-32, 100, 0)),
                Move = SkillMove.Shotgun,
            },
            [Skill_AttackUp] = new()
            {
                Icon = Icons.Rage,
                Prop = null,
                Move = SkillMove.PowerUp,
            },
            [Skill_IceBomb] = new()
            {
                Icon = null,
                Prop = Thrown(static () => ThrownMeshes.IceBomb),
                Move = SkillMove.Throw,
            },
            [Skill_OnePunchHero] = new()
            {
                Icon = Icons.Glove,
                Prop = null,
                Move = SkillMove.OnePunch,
            },
            [Skill_LaserBeam] = new()
            {
                Icon = null,
                Prop = new(static () => HandProps.Launcher, new(-28, 130, 0)) { IsInRightHand = true },
                Move = SkillMove.Launcher,
            },
            [Skill_DefUp] = new()
            {
                Icon = Icons.Chest,
                Prop = null,
                Move = SkillMove.PowerUp,
            },
            [Skill_TankTurrent] = new()
            {
                Icon = null,
                Prop = new(static () => ThrownMeshes.FoldedTurret, new(0, 125, 0)) { Unfolded = StandingTurret },
                Move = SkillMove.Throw,
            },
        };

    private static SceneObject StandingTurret() =>
        new()
        {
            Components = [new MeshRenderer { Mesh = TurretMeshes.Stand }],
            Children =
            [
                new SceneObject
                {
                    LocalPosition = new(0, 1.05f, 0),
                    Components = [new MeshRenderer { Mesh = TurretMeshes.Head }, new MeshRenderer { Mesh = TurretMeshes.Lights }],
                },
            ],
        };

    private static SkillProp Thrown(Func<MeshData> mesh) => new(mesh, new(-10, 0, -18));
}
