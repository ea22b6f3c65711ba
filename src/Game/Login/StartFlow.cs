namespace GreyBastion.Game;

/// <summary>The way from the title screen into the game, and back.</summary>
public static class StartFlow
{
    /// <summary>The scene of the title screen.</summary>
    public const string LoginScene = "000001";

    private const string NewWarriorPage = "Prefabs/UIShare/NewWarrior";

    /// <summary>Shows the title screen.</summary>
    public static void ShowTitle() => World.Current.Scenes.Load(LoginScene);

    /// <summary>Saves, leaves the hub or the basement, and shows the title screen.</summary>
    public static void LogOut()
    {
        if (SaveDataManager.HasProfile)
            SaveDataManager.SaveNow();
        MapManager.LeaveWorld();
        ShowTitle();
    }

    /// <summary>Loads the profile and the persistent objects, lets a new player make a warrior, and goes to the hub.</summary>
    /// <param name="progress">Receives the progress of loading, from 0 to 1.</param>
    internal static IEnumerator<Wait> EnterGame(Action<float> progress)
    {
        var startUp = GameStartUpManager.instance!;
        yield return Wait.For(startUp.StartRoutine(GameStartUpManager.LogIn()));
        UIFirstTimeQuality.AskOnce();
        yield return AllAnswered();

        yield return Wait.For(startUp.StartRoutine(GameResourceStartManager.StartInitPrefab(progress)));
        yield return AllAnswered();

        if (SaveDataManager.GetProfile().userIntroStep < 0)
            yield return Wait.For(startUp.StartRoutine(WelcomeNewPlayer()));
        startUp.Owner.Attach(new PadSetupOffer());
        MapManager.TeleportFloor(MapManager.Hub);
    }

    /// <summary>Everything that a new player goes through before the hub.</summary>
    private static IEnumerator<Wait> WelcomeNewPlayer()
    {
        AttributionAgent.SubmitTutorStatus(AnalyticEnum.N3_CanReceiveProfile);
        SceneObject.Create(NewWarriorPage);
        yield return AllAnswered();

        UserIntroManager.HandleUserIntro();
        AttributionAgent.SubmitCompleteRegistration();
    }

    /// <summary>Waits until only the title is left: a scene change would take an open question away.</summary>
    private static Wait AllAnswered() => Wait.Until(static () => PageStack.Pages.All(static page => page is ScenePage));
}
