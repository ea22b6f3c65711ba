using GreyBastion.Art;

namespace GreyBastion.Desktop;

/// <summary>Measures what memory is still held after each mission, over hundreds of missions in one game.</summary>
internal static class MemoryBench
{
    private const int Missions = 500,
        WarmUp = 50,
        Rooms = 10;

    /// <summary>Plays a moment of each mission, returns to the hub and prints the growth.</summary>
    public static void Run()
    {
        UserProfile newPlayer = null!;
        using var host = new HeadlessHost(() =>
        {
            newPlayer = UserIntroManager.InitializeNewPlayer(1);
            GameLauncher.Start(MapManager.Hub, Clone.DeepClone(newPlayer));
        });
        host.RunUntil(static () => IsInHub, 30);
        // Weapon models are made once and kept, so the enemies' random weapons would look like growth.
        foreach (var weapon in StaticWeaponData.weaponMap.Keys)
            _ = Resources.Load<WeaponModel>($"Prefabs/Weapon/{weapon}")?.Mesh;
        var first = 0L;
        for (var played = 0; played <= Missions; played++)
        {
            if (played % WarmUp == 0)
            {
                var held = GC.GetTotalMemory(forceFullCollection: true);
                first = played == WarmUp ? held : first;
                Console.WriteLine(
                    FormattableString.Invariant(
                        $"memory after {played} missions: {held / 1e6:0.0} MB{(played > WarmUp ? $", {(held - first) / 1e3 / (played - WarmUp):0.0} KB more with each" : "")}"
                    )
                );
            }
            // Collected items would grow the profile, which is no leak.
            SaveDataManager.SetProfile(Clone.DeepClone(newPlayer));
            var missions = StaticMapMissionData
                .mapMission.Values.Where(static mission => mission.missionType == QuestType.Kill)
                .Take(Rooms)
                .ToArray();
            BattleManager.TryStartMission(missions[played % missions.Length]);
            host.RunUntil(static () => !MapManager.onLoading && BattleBase.instance is { onMission: true }, 30);
            host.Run(1);
            new NewTester().OnClickWinNow();
            host.RunUntil(static () => BattleBase.instance is { isFinishedMission: true }, 30);
            BattleBase.instance!.ExitMissionButton();
            for (var presses = 0; UIRandomLoot.instance == null && presses < 20; presses++)
            {
                host.World.Input.Tap(Key.Escape);
                host.Run(0.5f);
            }
            BattleManager.instance!.GiveUpMission();
            host.RunUntil(static () => IsInHub, 30);
        }
    }

    private static bool IsInHub => MapManager.IsInHub && !MapManager.onLoading && BattleManager.instance?.player != null;
}
