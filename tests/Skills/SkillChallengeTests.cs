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
        for (var attempt = 0; attempt < 10 && BattleQuestCounterManager.instance.GetResultCounter(challenge) == 0; attempt++)
        {
            game.FightUntil(static () => Near().Any());
            // The bot's last blow must not take the kill.
            game.Until(static () => !Session.Player.Plays(States.SprintAttack, States.SprintAttack_1, States.SprintAttack_2));
            if (!Near().Any())
                continue;
            foreach (var enemy in Near())
                enemy.Stats.currentHp = 1;
            Session.Player.RegenAllHp(false);
            Session.Player.Stats.RefillCombatItem();
            Session.Player.Owner.LookAt(Near().First().Owner.Position);
            v3rdPersonCamera.instance!.LockCamera(true);
            game.Screen.Tap(Key.G);
            game.Run(4);
        }
        game.Win();
        game.Until(() => Session.Profile.userMissionData.ContainsKey(mission));

        Assert.Contains(Session.Profile.userMissionData[mission], (int[])[record, MissionRules.ThreeStars]);
    }

    private static IEnumerable<DetectorHandler> Living() =>
        BattleManager.instance!.enemys.Where(static enemy => !enemy.IsDestroyed && !enemy.IsDead());

    private static IEnumerable<DetectorHandler> Near() =>
        Living().Where(static enemy => Vector3.Distance(enemy.Owner.Position, Session.Player.Owner.Position) < 3);
}
