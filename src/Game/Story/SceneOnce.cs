namespace GreyBastion.Game;

/// <summary>Plays scenes that the player sees once. One counts as seen at its end or when it is skipped, so that a crash loses none.</summary>
public static class SceneOnce
{
    /// <summary>Plays a scene; false when the player has seen it.</summary>
    /// <param name="id">Its first line, under which the profile keeps that it was seen.</param>
    /// <param name="scene">The scene.</param>
    /// <param name="then">What follows it.</param>
    public static bool TryPlay(int id, CutsceneScript scene, Action? then = null)
    {
        var profile = SaveDataManager.GetProfile();
        if (profile.userStoryProgressMap.ContainsKey(id))
            return false;
        Cutscene.Play(scene, End);
        return true;

        void End()
        {
            profile.userStoryProgressMap[id] = new();
            SaveDataManager.SaveUserProfile_Locally();
            then?.Invoke();
        }
    }
}
