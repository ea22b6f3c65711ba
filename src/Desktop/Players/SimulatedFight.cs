using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>How a mission went for a simulated person.</summary>
/// <param name="Seconds">The length of the fight against its boss, without cut-scenes; without a boss, that of the mission.</param>
/// <param name="HealthLost">The health lost, in full bars.</param>
/// <param name="Breathless">The share of the fight without the energy for a blow.</param>
internal sealed record SimulatedFight(bool IsWon, float Seconds, float HealthLost, float Breathless)
{
    /// <summary>The power rating that the person went in with.</summary>
    public float Power { get; private init; }

    /// <summary>The seconds for which each mini-boss lasted from the first blow that hurt it.</summary>
    public IReadOnlyCollection<double> MiniBosses { get; private init; } = [];

    private const float LoadSeconds = 60,
        MostSeconds = 400;

    /// <summary>Plays a mission, and one with a boss from his door on.</summary>
    public static SimulatedFight Play(MapMission mission, UserProfile profile, Habits person, int seed)
    {
        profile.playerEnergy = profile.getPlayerEnergyMax();
        using var host = new HeadlessHost(() => GameLauncher.Start(mission.missionId, profile));
        host.RunUntil(static () => !MapManager.onLoading && BattleBase.instance is { onMission: true }, LoadSeconds);
        SeededRandom.Shared.Seed(seed);
        var player = BattleManager.instance!.player!;
        var hasBoss = mission.missionType == QuestType.KillBoss;
        if (hasBoss)
            PlayerPlacement.SkipToBoss(player, "");
        host.World.Add(new SceneObject("Bot") { SurvivesScenes = true, Components = [new Bot { Habits = person }] });
        var power = QP_WarriorHelper.SheetOf(StaticHelper.GetCurrentWarrior()).power;
        var miniBosses = new Dictionary<DetectorHandler, (double From, double To)>();
        var (seconds, breathless, lost, health) = (0f, 0f, 0f, player.Stats.currentHp);
        host.RunUntil(
            () =>
            {
                if ((!hasBoss || BossGameAreaManager.instance is { onBattle: true }) && !Cutscene.IsPlaying)
                {
                    seconds += Clock.Delta;
                    if (player.Stats.currentFP <= 0 || player.Plays(States.NoEnergy))
                        breathless += Clock.Delta;
                }
                foreach (var enemy in BattleManager.instance!.enemys)
                    if (enemy is { roleType: RoleType.Enemy_MiniBoss, Stats.HpBarValue: < 1 })
                        miniBosses[enemy] = (miniBosses.TryGetValue(enemy, out var life) ? life.From : Clock.Unpaused, Clock.Unpaused);
                lost += Math.Max(0, health - player.Stats.currentHp);
                health = player.Stats.currentHp;
                return IsWon() || BattleBase.instance == null || UIDeadHandler.instance != null || player.IsDead();
            },
            MostSeconds
        );
        return new(IsWon(), seconds, lost / player.Stats.MaxHp, breathless / MathF.Max(1, seconds))
        {
            Power = power,
            MiniBosses = [.. miniBosses.Values.Select(static life => life.To - life.From)],
        };

        static bool IsWon() => BattleBase.instance is { isFinishedMission: true } || BossGameAreaManager.instance is { isWin: true };
    }
}
