namespace GreyBastion.Game;

/// <summary>Starts the lessons about gear, once the story has let the player settle in.</summary>
internal static class HomeLessons
{
    private const int FromStep = 10;

    private static bool AreDue => MapManager.IsAtHome && SaveDataManager.GetProfile().userIntroStep >= FromStep;

    /// <summary>Called when the gear bag opens.</summary>
    public static void CheckInventoryTutorial()
    {
        if (OpenNewFunction.currentNewFunctionType == NewFunctionType.RuneTutor)
            ArrowLesson.Start<OpenNewFunction>(
                new LessonStep(static () => ArrowLesson.Labelled(BagTexts.Runes), TutorialArrow.Up, LessonTexts.AboutRunes)
            );
        else if (AreDue && !IntroUpgradeWeaponHandler.TryStart())
            IntroUpgradeMaterialHandler.TryStart();
    }

    /// <summary>Called when the smith shows what he offers.</summary>
    public static void CheckWeaponShopTutorial(BasementSpot spot)
    {
        if (spot == BasementSpot.Weapons && AreDue && !IntroDecomposeItemHandler.TryStart())
            FuseHint.TryStart();
    }
}
