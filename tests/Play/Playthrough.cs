/*
 * Lets the bot play one mission without a window and sums up how it went. The start callback seeds
 * the random numbers and launches the mission, then the bot joins once the mission runs. The
 * condition given to RunUntil does the measuring as well as the stopping, so it counts on being
 * called once a tick. The results come from static game state and are read before the host is
 * disposed.
 */
using GreyBastion.Desktop;

namespace GreyBastion.Tests;

/// <summary>One mission, from the request to the victory screen or the player's death.</summary>
internal static class Playthrough
{
    private const float MostSeconds = 600;

    /// <param name="attempt">Changes the seed.</param>
    public static Outcome Of(int missionId, int attempt = 0)
    {
        var mission = StaticMapMissionData.GetMissionById(missionId)!;
        // Boss missions that are not hard take their profile from the shared campaign run. The
        // others stay null here and get one from ReadyFor in the start callback.
        var profile =
            mission.missionType == QuestType.KillBoss && !TowerProgress.IsHard(mission.floorId)
                ? CampaignRun.Shared.Before(missionId)
                : null;
        using var host = new HeadlessHost(() =>
        {
            profile ??= ProgressedProfile.ReadyFor(missionId);
            SeededRandom.Shared.Seed(TestSeed.Of(missionId + attempt));
            GameLauncher.Start(missionId, profile);
        });
        host.RunUntil(static () => BattleBase.instance is { onMission: true }, 30);
        // Seeded a second time so that the fight does not depend on how many numbers were drawn
        // while loading.
        SeededRandom.Shared.Seed(TestSeed.Of(missionId + attempt));
        host.World.Add(new SceneObject("Bot") { Components = [new Bot()] });
        var (start, lost, hp) = (Clock.Now, 0f, BattleManager.instance!.player!.Stats.currentHp);
        var bossSeconds = 0f;
        host.RunUntil(
            () =>
            {
                // Boss time starts once the arena is ready and stands still during cut-scenes.
                if (BossGameAreaManager.instance is { hasInit: true } && !Cutscene.IsPlaying)
                    bossSeconds += Clock.Delta;
                // Only drops are added and healing is not taken off: health of 100, 70, 90, 60
                // gives 30 + 0 + 30 = 60. Lost can therefore exceed one full bar.
                var now = BattleManager.instance.player!.Stats.currentHp;
                (lost, hp) = (lost + Math.Max(0, hp - now), now);
                // The negated pattern also matches null, so a battle that is gone ends the wait
                // too.
                return BattleBase.instance is not { isFinishedMission: false } || UIDeadHandler.instance != null;
            },
            MostSeconds
        );
        var isWon = BattleBase.instance is { isFinishedMission: true };
        var time = (float)(Clock.Now - start);
        // The time is already taken, so waiting for the victory screen does not lengthen it. After
        // a loss the limit is 0.
        host.RunUntil(static () => QP_MainStoryVictory.instance != null, isWon ? 20 : 0);
        var left = BattleManager.instance.enemys.Count(static enemy => !enemy.IsDestroyed && !enemy.IsDead());
        return new(
            isWon,
            time,
            bossSeconds,
            lost / BattleManager.instance.player!.Stats.MaxHp,
            left,
            [.. BattleBase.rewardItems],
            SaveDataManager.GetProfile()
        );
    }

    /// <param name="Lost">Health lost, in full bars.</param>
    /// <param name="Left">Enemies still alive.</param>
    public sealed record Outcome(bool IsWon, float Seconds, float BossSeconds, float Lost, int Left, int[] Loot, UserProfile Profile)
    {
        public override string ToString() =>
            $"{(IsWon ? "won" : "lost"), -5} {Seconds, 5:0} s  {(BossSeconds > 0 ? $"boss {BossSeconds, 3:0} s" : ""), 10}  {Lost, 5:0.0} bars of health lost  {Left} enemies left  loot {string.Join(' ', Loot)}";
    }
}
