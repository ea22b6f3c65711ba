namespace GreyBastion.Game;

/// <summary>The lesson in which the player upgrades a weapon in the gear bag.</summary>
internal sealed class IntroUpgradeWeaponHandler
{
    private const int DoneBit = 0;

    /// <summary>Gives the lesson to a player who could upgrade a weapon and never has; false when it isn't due.</summary>
    public static bool TryStart()
    {
        var (profile, warrior) = (SaveDataManager.GetProfile(), StaticHelper.GetCurrentWarrior());
        if (profile.simpleIntro.ContainBit(DoneBit))
            return false;
        var ready = GearSlot.Weapons.Where(slot => slot.ItemOf(warrior) is { } weapon && GearLevels.CheckIfGameItemCanUpgrade(weapon));
        if (!ready.Any())
            return false;
        NextStep(ready.First());
        return true;
    }

    private static void NextStep(GearSlot slot) =>
        ArrowLesson.Start<IntroUpgradeWeaponHandler>(
            new(
                () => ArrowLesson.CellOf(item => item == slot.ItemOf(StaticHelper.GetCurrentWarrior())),
                TutorialArrow.Down,
                LessonTexts.ChooseWeapon
            ),
            new(static () => ArrowLesson.Labelled(ForgeTexts.Upgrade), TutorialArrow.Down, LessonTexts.OpenUpgrade),
            new(static () => ArrowLesson.Labelled(ForgeTexts.Upgrade), TutorialArrow.Down, LessonTexts.PayUpgrade)
        );
}
