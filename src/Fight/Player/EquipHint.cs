namespace GreyBastion.Fight;

/// <summary>Points at the bag's "Equip best" button once, as soon as it can be pressed after the first red chest.</summary>
public static class EquipHint
{
    private const string DueKey = "OneEquipHint";
    private const int Reminders = 3;

    private const float Delay = 0.25f,
        ReadTime = 14,
        BetweenReminders = 30,
        FightCheck = 5;

    /// <summary>Tells how to open the bag with the device in hand.</summary>
    public static string Words
    {
        get
        {
            // On a gamepad the button of the next target opens the bag when held.
            var (key, words) = World.Current.Input.UsesPad
                ? (PlayerControls.NameOf(PlayerAction.NextTarget), ChestTexts.HoldForBag)
                : (PlayerControls.NameOf(PlayerAction.Bag), ChestTexts.OpenBagWith);
            return key.Length == 0
                ? GameLanguageManager.GetStringById(ChestTexts.EquipNewGear)
                : GameLanguageManager.Format(words, ("<KEY>", key));
        }
    }

    public static void ShowInNextBag() => World.Current.Preferences.Set(DueKey, 1);

    /// <summary>Tells of the bag now, and again between fights until the player has looked into it.</summary>
    public static void Remind(int times = Reminders)
    {
        if (times == 0 || World.Current.Preferences.GetInt(DueKey) != 1 || BattleManager.instance is not { } battle)
            return;
        var isFree = !battle.hasNearEnemy;
        if (isFree)
            UISpeechManager.instance?.EnterTopInstruction(Words, ReadTime);
        Tween.Delay(battle.Owner, isFree ? BetweenReminders : FightCheck, () => Remind(isFree ? times - 1 : times));
    }

    public static void Check(Button oneEquip)
    {
        if (World.Current.Preferences.GetInt(DueKey) == 1)
            Tween.Delay(oneEquip, Delay, Show);

        void Show()
        {
            if (!oneEquip.IsInteractable)
            {
                Tween.Delay(oneEquip, Delay, Show);
                return;
            }
            World.Current.Preferences.Set(DueKey, 0);
            TutorialArrow2DPrefab.CreateTutorialArrow(
                TutorialArrow.Down,
                oneEquip,
                (Text)HomeBaseTexts.AutoEquipHint,
                Loadout.EquipBest,
                TutorialButton.Hole
            );
        }
    }
}
