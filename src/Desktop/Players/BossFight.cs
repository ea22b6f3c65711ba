/*
 * Runs one boss mission in a headless game and measures it. Play loads the mission, jumps to the
 * boss, lets a Bot with the given habits fight, and polls the game state until somebody wins, dies
 * or the time runs out.
 */
namespace GreyBastion.Desktop;

/// <summary>How a person's fight against a boss went.</summary>
/// <param name="Seconds">The length of the fight, without cut-scenes.</param>
/// <param name="HealthLost">The health lost, in full bars.</param>
internal sealed record BossFight(bool IsWon, float Seconds, float HealthLost)
{
    private const float LoadSeconds = 60,
        MostSeconds = 400;

    /// <summary>Plays a boss mission from the boss's door on.</summary>
    public static BossFight Play(MapMission mission, UserProfile profile, Habits person, int seed)
    {
        profile.playerEnergy = profile.getPlayerEnergyMax();
        using var host = new HeadlessHost(() => GameLauncher.Start(mission.missionId, profile));
        host.RunUntil(static () => !MapManager.onLoading && BattleBase.instance is { onMission: true }, LoadSeconds);
        // Seeded only after loading, so that the random numbers drawn by loading don't shift those
        // of the fight.
        SeededRandom.Shared.Seed(seed);
        var player = BattleManager.instance!.player!;
        PlayerPlacement.SkipToBoss(player, "");
        host.World.Add(new SceneObject("Bot") { SurvivesScenes = true, Components = [new Bot { Habits = person }] });
        var (seconds, lost, health) = (0f, 0f, player.Stats.currentHp);
        host.RunUntil(
            () =>
            {
                if (BossGameAreaManager.instance is { onBattle: true } && !Cutscene.IsPlaying)
                    seconds += Clock.Delta;
                // Only drops are added, so healing hides nothing: health going 100, 70, 90, 60
                // counts as 60 lost. The result can therefore exceed one full bar.
                lost += Math.Max(0, health - player.Stats.currentHp);
                health = player.Stats.currentHp;
                return BattleBase.instance is not { isFinishedMission: false }
                    || BossGameAreaManager.instance is { isWin: true }
                    || player.IsDead();
            },
            MostSeconds
        );
        return new(BossGameAreaManager.instance is { isWin: true }, seconds, lost / player.Stats.MaxHp);
    }
}
