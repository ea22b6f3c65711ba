namespace GreyBastion.Game;

/// <summary>The lesson in which the player combines upgrade stones in the gear bag.</summary>
internal sealed class IntroUpgradeMaterialHandler
{
    private const int DoneBit = 1,
        StonesAtLeast = 3;

    private const int Stone = StaticWeaponData.WEAPONSTONE_RARITY1;

    /// <summary>Gives the lesson to a player who could combine stones and never has; false when it isn't due.</summary>
    public static bool TryStart()
    {
        var profile = SaveDataManager.GetProfile();
        if (
            profile.simpleIntro.ContainBit(DoneBit)
            || InventoryDataManager.GetNumberOfCarry(Stone) < StonesAtLeast
            || UpgradeMaterialManager.MostProducts(Stone) < 1
            || UpgradeMaterialManager.getCostOfCombineMaterial(Stone, 1).Shortfall(profile) > 0
        )
            return false;
        NextStep();
        return true;
    }

    private static void NextStep() =>
        ArrowLesson.Start<IntroUpgradeMaterialHandler>(
            new(static () => ArrowLesson.Labelled(BagTexts.AllItems), TutorialArrow.Up, LessonTexts.StonesAreHere),
            new(static () => ArrowLesson.Labelled(BagTexts.Materials), TutorialArrow.Up, LessonTexts.StonesAreHere),
            new(static () => ArrowLesson.CellOf(static item => item.itemId == Stone), TutorialArrow.Left, LessonTexts.ChooseStone),
            new(static () => ArrowLesson.Labelled(ForgeTexts.Combine), TutorialArrow.Down, LessonTexts.CombineTwo),
            new(static () => ArrowLesson.Labelled(ForgeTexts.Combine), TutorialArrow.Down, LessonTexts.PayCombine)
        );
}
