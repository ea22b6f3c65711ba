namespace GreyBastion.Desktop;

/// <summary>
/// Has the bot play a mission from home and back, with all drawing calls in a tiny window, and names every frame that takes longer than a
/// screen of 60 Hz allows, with what it was busy with.
/// </summary>
internal static class HitchBench
{
    private const int Width = 160,
        Height = 90;
    private const double MaxMilliseconds = 16,
        MostSeconds = 400;

    public static void Run(Options options)
    {
        var mission = TowerProgress.MissionAt(options.Number("floor", 1), options.Number("session", 1))!;
        var profile = ProgressedProfile.ReadyFor(mission.missionId);
        profile.playerEnergy = profile.getPlayerEnergyMax();
        GameSetup.PrepareAhead();
        using var host = new WindowHost("Bench", () => GameLauncher.Start(0, profile), null, Width, Height);
        if (!host.IsOpen)
            return;
        host.World.Stage.Level = options.Number("level", 1);
        host.World.Add(new SceneObject("Bot") { SurvivesScenes = true, Components = [new Bot()] });
        var watch = new HitchWatch(host, MaxMilliseconds);
        watch.RunUntil("arriving at home", IsAtHome, MostSeconds);
        BattleManager.TryStartMission(mission);
        watch.RunUntil("loading", static () => BattleBase.instance is { onMission: true }, MostSeconds);
        watch.RunUntil("fighting", static () => BattleBase.instance is not { isFinishedMission: false }, MostSeconds);
        BattleManager.instance!.GiveUpMission();
        watch.RunUntil("going home", IsAtHome, MostSeconds);
        watch.Summarise();
    }

    private static bool IsAtHome() => MapManager.IsAtHome && !MapManager.onLoading;
}
