namespace GreyBastion.Fight;

/// <summary>The pistol that lies at the start of the first mission in which somebody must be defended.</summary>
public static class FirstPistol
{
    private const int ItemId = 11004,
        Mission = 100104,
        Level = 12,
        Hand = 1;
    private const float Distance = 2.2f;

    /// <summary>The pistol that still lies there; null when there is none. The mission waits for it.</summary>
    public static DropItemHandler? Lying =>
        BattleManager.instance?.dropItems.Find(static drop =>
            drop is { IsDestroyed: false, isPicked: false, gameItem.itemId: ItemId, isIntroDropItem: true }
        );

    /// <summary>Lays it before the player, unless he got it in an earlier attempt or has won the mission.</summary>
    public static void Lay()
    {
        var profile = SaveDataManager.GetProfile();
        if (profile.userMissionData.ContainsKey(Mission) || ServerCommon.GetUserSetting(profile, Mission) > 0)
            return;
        var pistol = StaticWeaponData.instance.CloneItem(ItemId)!;
        pistol.itemMainLevel = Level;
        MissionItemGenerator.GiveLevelCap(pistol);
        var (battle, player) = (BattleManager.instance!, BattleManager.instance!.player!.Owner);
        battle.DropItem(
            MissionItemGenerator.InitBasicValueForIntro(pistol),
            World.Current.WalkMap.Nearest(player.Position + player.Forward * Distance),
            isIntro: true
        );
    }

    /// <summary>Runs an action once the player has picked it up; at once when it doesn't lie there.</summary>
    public static void WhenTaken(Action then)
    {
        if (Lying is not { } pistol)
        {
            then();
            return;
        }
        pistol.onPickUpItem = then;
        UISpeechManager.instance!.EnterTopInstruction((Text)BattleTexts.PickUpPistol, pistol.Owner);
    }

    /// <summary>Puts it into the player's second hand slot. Where the bags are full it goes to the mail.</summary>
    public static void Give(GameItem pistol)
    {
        var profile = SaveDataManager.GetProfile();
        ServerCommon.SetUserSetting(profile, Mission, 1);
        if (InventoryDataManager.AddItemToInventory(profile, pistol, 1) is { bagId: > 0 } owned)
            StaticHelper.GetCurrentWarrior().warriorWeaponSlot[Hand] = owned.bagId;
        Loadout.RefreshFromChange();
        BattleManager.instance?.player?.Stats.RefillAllAmmo();
    }
}
