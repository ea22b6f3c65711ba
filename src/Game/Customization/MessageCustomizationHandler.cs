namespace GreyBastion.Game;

/// <summary>Stores a new appearance or name. Both are free while the warrior is being made, and cost gems later.</summary>
public static class MessageCustomizationHandler
{
    /// <summary>The price of a new appearance.</summary>
    public static Cost LookPrice => Cost.Gems(IsIntro ? 0 : 50);

    /// <summary>The price of a new name.</summary>
    public static Cost NamePrice => Cost.Gems(IsIntro ? 0 : 100);

    private static bool IsIntro => SaveDataManager.GetProfile().userIntroStep < 0;

    /// <summary>Gives the warrior a look and a class.</summary>
    /// <returns>False if the player can't pay.</returns>
    public static bool SendCustomizationResult(WarriorLook look)
    {
        if (!Pay(LookPrice))
            return false;
        // What a class brings along is no gain.
        InterfaceManager.instance?.ForgetPower();
        UserIntroManager.HandleUserCustomization(new(look.Morph), look.Gender, look.Body, look.Job, look.HairId, look.HeadId);
        Loadout.RefreshFromChange();
        BattleManager.instance?.player?.bodyNode?.RefreshAllEquipmentVisual();
        return true;
    }

    /// <summary>Renames the player and his warrior.</summary>
    /// <returns>False if the player can't pay.</returns>
    public static bool SendRequestChangeName(string name)
    {
        if (!Pay(NamePrice))
            return false;
        var profile = SaveDataManager.GetProfile();
        profile.userDisplayName = StaticHelper.GetCurrentWarrior().warriorName = name;
        StoryLadder.Reach(profile, -1);
        SaveDataManager.SaveUserProfile_Locally();
        return true;
    }

    private static bool Pay(Cost price)
    {
        var refusal = Payment.Take(SaveDataManager.GetProfile(), price);
        refusal?.Show();
        return refusal == null;
    }
}
