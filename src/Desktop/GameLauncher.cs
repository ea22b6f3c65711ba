namespace GreyBastion.Desktop;

/// <summary>Starts the game without its title screen, for the studio, the benches and tests.</summary>
public static class GameLauncher
{
    /// <summary>Starts a mission directly, or loads the home base.</summary>
    /// <param name="missionId">
    /// The mission, or a room such as an arena; 0 for the home base, <see cref="MapManager.Hub"/> for the hub, <see cref="MapManager.Street"/> for the street with a
    /// finished warrior.
    /// </param>
    /// <param name="profile">The profile to play with; null for the saved one.</param>
    /// <param name="showsIntros">Whether missions play their intros, as they do for a player.</param>
    public static void Start(int missionId, UserProfile? profile = null, bool showsIntros = false)
    {
        if (!showsIntros)
            World.Current.Add(new SceneObject("IntroSkipper") { SurvivesScenes = true, Components = [new IntroSkipper()] });
        GameStartUpManager.StartOnce();
        GameStartUpManager.instance!.StartRoutine(Begin(missionId, profile));
    }

    private static IEnumerator<Wait> Begin(int missionId, UserProfile? profile)
    {
        var startUp = GameStartUpManager.instance!;
        yield return Wait.For(startUp.StartRoutine(GameStartUpManager.LogIn()));
        if (profile != null)
            SaveDataManager.SetProfile(profile);
        yield return Wait.For(startUp.StartRoutine(GameResourceStartManager.StartInitPrefab()));
        if (missionId == MapManager.Street)
        {
            SaveDataManager.GetProfile().userIntroStep = -1;
            MapManager.TeleportFloor(MapManager.Street);
            yield break;
        }
        UserIntroManager.HandleUserIntro();
        if (StaticMapMissionData.GetMissionById(missionId) is not { } mission || !BattleManager.TryStartMission(mission))
            MapManager.TeleportFloor(missionId == MapManager.Hub || Place.Of(missionId) != null ? missionId : MapManager.Basement);
    }
}
