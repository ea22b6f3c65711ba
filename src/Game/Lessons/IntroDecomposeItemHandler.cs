namespace GreyBastion.Game;

/// <summary>The lesson in which the player salvages a worn-out weapon at the smith's.</summary>
internal sealed class IntroDecomposeItemHandler
{
    private const int DoneBit = 2;

    /// <summary>Gives the lesson to a player who could spare a weapon and has never salvaged one; false when it isn't due.</summary>
    public static bool TryStart()
    {
        var (profile, warrior) = (SaveDataManager.GetProfile(), StaticHelper.GetCurrentWarrior());
        if (
            profile.simpleIntro.ContainBit(DoneBit)
            || QP_WarriorHelper.SpareWeapons(warrior).Where(CanSalvage).MinBy(QP_WarriorHelper.GetGameItemPower) is not { } weapon
        )
            return false;
        NextStep(weapon);
        return true;

        bool CanSalvage(GameItem item) =>
            item is { itemRarity: RarityType.Worn, Rune: null }
            && InventoryDataManager.WhyKept(item) == null
            && InventoryUseManager.DecomposeCoinCost([item]).Shortfall(profile) == 0;
    }

    private static void NextStep(GameItem weapon) =>
        ArrowLesson.Start<IntroDecomposeItemHandler>(
            new(static () => ArrowLesson.Labelled(BagTexts.Salvage), TutorialArrow.Right, LessonTexts.OpenSalvage),
            new(() => ArrowLesson.CellOf(item => item == weapon), TutorialArrow.Left, LessonTexts.PickScrap),
            new(static () => ArrowLesson.Labelled(BagTexts.Salvage), TutorialArrow.Down, LessonTexts.SalvageIt)
        );
}
