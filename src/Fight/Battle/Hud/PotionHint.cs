namespace GreyBastion.Fight;

/// <summary>Stops the fight once, the first time a new player's health runs low while he can drink, to point at the potion.</summary>
internal static class PotionHint
{
    /// <summary>Shows the hint if it is due.</summary>
    public static void Check(InterfaceManager hud, DetectorHandler player, Element potionButton)
    {
        if (
            player.Stats.HpBarValue > VitalsPanel.LowHealth
            || player.IsDead()
            || player.characterJoystickHandler is not { HasPotion: true, PotionCooldown: <= 0 }
            || !hud.IsInControl
            || BattleBase.instance is not { onMission: true }
            || !IsNew(SaveDataManager.GetProfile())
            || World.Current.Preferences.Has(GivenHints.Potion)
        )
            return;
        World.Current.Preferences.Set(GivenHints.Potion, 1);
        hud.PauseForHint(TutorialArrow.Right, potionButton, BasementTexts.UsePotion, PlayerAction.Potion);
    }

    /// <summary>Those who go on to the next mission without a talk in the basement stay at step 1 and need the hint as much.</summary>
    private static bool IsNew(UserProfile profile) =>
        profile.userIntroStep is 2 or 3 || profile.userIntroStep == 1 && profile.userMissionData.ContainsKey(MissionIds.First);
}
