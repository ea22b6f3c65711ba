using GreyBastion.Desktop;
using static GreyBastion.Domain.QuestCounterType;
using static GreyBastion.Domain.SkillTreeType;

namespace GreyBastion.Tests;

public class SkillChallengeTests
{
    /// <param name="record">The mission's record when this challenge is met and the other one isn't.</param>
    [Theory]
    [InlineData(100302, Skill_RunAndKick, Use_Kick_Kill, 3)]
    [InlineData(100704, Skill_Grenade, Use_Grende_Kill, 3)]
    [InlineData(100802, Skill_IceBomb, Use_IceBall_Kill, 3)]
    [InlineData(101001, Skill_SuperShotGun, Use_ShotGun_Kill, 2)]
    [InlineData(101203, Skill_OnePunchHero, Use_Punch_Kill, 3)]
    [InlineData(101303, Skill_ThunderBomb, Use_Thunder_Kill, 3)]
    [InlineData(101403, Skill_LaserBeam, Use_Laser_Kill, 3)]
    public void A_kill_with_the_asked_skill_earns_its_star(int mission, SkillTreeType skill, QuestCounterType challenge, int record)
    {
        using var game = new Session(profile: ProgressedProfile.Before(101505));
        Session.Profile.userMissionData.Remove(mission);
        (Session.Profile.playerEnergy, Session.Profile.userSkillTree[skill]) = (50, new() { level = 1 });
        CombatSkillManager.HandleEquipCombatSkill(skill, 0);
        Assert.True(BattleManager.TryStartMission(StaticMapMissionData.GetMissionById(mission)!));
        game.Until(static () => !MapManager.onLoading && BattleBase.instance is { onMission: true });

        // Where all enemies have to be defeated, the kill is the one that wins the mission.
        while (BattleBase.instance!.questType == QuestType.Kill && Living().Skip(1).Any())
        {
            Living().First().DirectlyDestroyEnemy();
            game.Run(0.1f);
        }
        // A death would start the mission again, without the kill.
        Session.Player.Action.isInvincible = true;
        game.Until(static () => InterfaceManager.instance!.IsInControl && Living().Any());
        var enemy = Living().First();
        ((EnemyAIController)enemy.Controller!).onAI = false;
        enemy.Owner.Position = Session.Player.Owner.ToWorld(new(0, 0, 2.5f));
        enemy.Stats.currentHp = 1;
        v3rdPersonCamera.instance!.LockCamera(true);
        game.Run(0.3f);
        game.Screen.Tap(Key.G);
        game.Until(() => BattleQuestCounterManager.instance.GetResultCounter(challenge) > 0);
        game.Win();
        game.Until(() => Session.Profile.userMissionData.ContainsKey(mission));

        Assert.Contains(Session.Profile.userMissionData[mission], (int[])[record, MissionRules.ThreeStars]);
    }

    private static IEnumerable<DetectorHandler> Living() =>
        BattleManager.instance!.enemys.Where(static enemy => !enemy.IsDestroyed && !enemy.IsDead());
}
