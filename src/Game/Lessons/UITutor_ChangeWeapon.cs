namespace GreyBastion.Game;

/// <summary>The lesson in which a new player takes a better weapon into the hand.</summary>
internal sealed class UITutor_ChangeWeapon
{
    private const int DoneBit = 3,
        LastStep = 8;

    /// <summary>Gives the lesson in the basement while a new player carries a better weapon than the one in hand; false when it isn't due.</summary>
    public static bool TryStart()
    {
        var (profile, warrior) = (SaveDataManager.GetProfile(), StaticHelper.GetCurrentWarrior());
        if (profile.simpleIntro.ContainBit(DoneBit) || profile.userIntroStep is < 1 or > LastStep)
            return false;
        var hand = GearSlot.Weapons[warrior.warriorCurrentWeapon];
        // A weaker weapon may be in the hand by choice, while the best one is on the back.
        if (
            warrior.warriorGearSlot.Values.OfType<GameWeapon>().MaxBy(PowerWith) is not { } better
            || InventoryDataManager.CheckIfEquip(better, warrior)
        )
            return false;
        ArrowLesson.Start<UITutor_ChangeWeapon>(
            new(
                static () => InterfaceManager.instance?.uiBasementButtonGroup.ButtonOf(HubSlot.Bag),
                TutorialArrow.Down,
                ChestTexts.EquipNewGear
            )
            {
                Shown = () => profile.simpleIntro |= 1 << DoneBit,
            },
            new(() => ArrowLesson.CellOf(item => item == hand.ItemOf(warrior)), TutorialArrow.Down, LessonTexts.WeaponInHand),
            new(() => ArrowLesson.CellOf(item => item == better), TutorialArrow.Left, LessonTexts.BetterWeapon),
            new(static () => ArrowLesson.Labelled(BagTexts.Equip), TutorialArrow.Down, LessonTexts.TakeIt)
        );
        return true;

        float PowerWith(GameItem item) => QP_WarriorHelper.PowerWith(warrior, item);
    }
}
