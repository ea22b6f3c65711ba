namespace GreyBastion.Game;

/// <summary>What a new player sees first: a few lines over the street, then the making of his warrior.</summary>
public static class FirstIntro
{
    private const string NewWarriorPage = "Prefabs/UIShare/NewWarrior";
    private const int NoWarrior = -2;

    /// <summary>Tells the opening, or goes straight to the street when there already is a warrior.</summary>
    public static void StartFirstIntro()
    {
        AttributionAgent.SubmitTutorStatus(AnalyticEnum.N43_Enter200001);
        if (SaveDataManager.GetProfile().userIntroStep <= NoWarrior)
            Cutscene.Play(StreetScenes.Opening, MakeWarrior);
        else
            WakeUp();
    }

    private static void MakeWarrior()
    {
        AttributionAgent.SubmitTutorStatus(AnalyticEnum.N4_AfterWatchIntroText);
        PageStack.Open(NewWarriorPage);
        PageStack.Top!.Closed = WakeUp;
    }

    private static void WakeUp() => Cutscene.Play(StreetScenes.WakeUp, static () => IntroManager.instance?.StartIntro());
}
