using static GreyBastion.Domain.SkillTreeType;
using static GreyBastion.Domain.WeaponType;

namespace GreyBastion.Tests;

public class TargetObjectTests
{
    [Theory]
    [InlineData(Key.J, SingleHandWeapon)]
    [InlineData(Key.J, TwoHandRifle)]
    [InlineData(Key.Q, SingleHandWeapon)]
    [InlineData(Key.Q, Gun)]
    [InlineData(Key.G, SingleHandWeapon, Skill_OnePunchHero)]
    [InlineData(Key.G, SingleHandWeapon, Skill_SuperShotGun)]
    [InlineData(Key.G, SingleHandWeapon, Skill_Grenade)]
    [InlineData(Key.G, SingleHandWeapon, Skill_OilTank)]
    public void Whatever_the_player_has_destroys_what_the_mission_wants_destroyed(
        Key key,
        WeaponType weapon,
        SkillTreeType skill = Skill_Combo4
    )
    {
        using var arena = new PlayerArena(weapon, skill);
        if (key == Key.G)
            CombatSkillManager.HandleEquipCombatSkill(skill, 0);
        arena.Player.Stats.RefillCombatItem();
        arena.Player.Stats.currentSp = arena.Player.Stats.MaxSp;
        var (intact, wreck) = (new SceneObject(), new SceneObject());
        var target = new DestroyItemDetectorHandler
        {
            itemModel = intact,
            itemDestroyedModel = wreck,
            warrior = new(),
            teamIndex = Hostility.EnemyTeam,
        };
        World.Current.Add(
            new SceneObject
            {
                Position = new(0, 0, 1.6f),
                Components = [new BoxCollider { Centre = Vector3.UnitY, Size = new(1, 2, 1) }, target],
                Children = [intact, wreck],
            }
        );
        BattleManager.instance!.protectedObjects.Add(target);
        target.Stats.MaxHp = target.Stats.currentHp = 1;
        arena.View.LockCamera(true);
        arena.Run(0.2f);
        arena.Tap(key);
        Assert.True(arena.RunUntil(() => target.IsDead() && wreck.IsActive, 7));
    }
}
