namespace GreyBastion.Desktop;

/// <summary>Leads the player of this device to where he plays.</summary>
public static class Journey
{
    /// <summary>To a mission at once, or home.</summary>
    /// <param name="missionId">The mission; 0 for the home base.</param>
    /// <param name="profile">Who plays; null for the player of this device.</param>
    public static IEnumerator<Wait> Begin(int missionId, UserProfile? profile = null)
    {
        var startUp = GameStartUpManager.instance!;
        yield return Wait.For(startUp.StartRoutine(GameStartUpManager.LogIn()));
        if (profile != null)
            SaveDataManager.SetProfile(profile);
        yield return Wait.For(startUp.StartRoutine(GameResourceStartManager.StartInitPrefab()));
        UserIntroManager.HandleUserIntro();
        if (StaticMapMissionData.GetMissionById(missionId) is not { } mission || !BattleManager.TryStartMission(mission))
            MapManager.TeleportFloor(MapManager.Basement);
    }
}
