namespace GreyBastion.Game;

/// <summary>Points at the smith's fuse once, when the player has weapons to spare for it.</summary>
internal sealed class FuseHint
{
    /// <summary>Gives the hint if it is due.</summary>
    public static void TryStart()
    {
        var (preferences, warrior) = (World.Current.Preferences, StaticHelper.GetCurrentWarrior());
        var spare = warrior.warriorGearSlot.Values.Count(static item => item is GameWeapon && InventoryDataManager.WhyKept(item) == null);
        if (preferences.GetInt(GivenHints.Fuse) == 1 || spare < GearFuseCenter.Pieces)
            return;
        ArrowLesson.Start<FuseHint>(
            new LessonStep(static () => ArrowLesson.Labelled(ForgeTexts.Fuse), TutorialArrow.Right, HintTexts.FuseThree)
            {
                Shown = () => preferences.Set(GivenHints.Fuse, 1),
            }
        );
    }
}
