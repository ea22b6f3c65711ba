namespace GreyBastion.Fight;

/// <summary>Changes what the player wears, and keeps the fighter, the save and the open page in step with it.</summary>
public static class Loadout
{
    private const string HideHelmetKey = "HideHelmet";

    /// <summary>Seconds for a message of two lines.</summary>
    private const float TimeToRead = 4;

    /// <summary>Whether the player's helmet stays hidden.</summary>
    public static bool IsHelmetHidden
    {
        get => World.Current.Preferences.GetInt(HideHelmetKey) == 1;
        set
        {
            World.Current.Preferences.Set(HideHelmetKey, value ? 1 : 0);
            World.Current.Preferences.Flush();
            RefreshFromChange();
        }
    }

    private static UserWarrior Warrior => StaticHelper.GetCurrentWarrior();

    /// <summary>Puts a piece into a slot; null empties it. Bare hands take up a weapon from whatever slot it goes into.</summary>
    public static void Equip(GearSlot slot, GameItem? item)
    {
        var power = FormulaUtils.CalCurrentCharacterTotalPower();
        slot.Put(Warrior, item?.bagId ?? 0);
        if (item != null)
            InventoryDataManager.MarkAsSeen(item);
        if (item is GameWeapon && GearSlot.Weapons[Warrior.warriorCurrentWeapon].ItemOf(Warrior) == null)
            Warrior.warriorCurrentWeapon = slot.Hand;
        FinishEquipping();
        // The HUD announces a change by itself.
        if (FormulaUtils.CalCurrentCharacterTotalPower() == power)
            UIPowerEffect.instance.PlayEquipSamePowerEffect(power);
    }

    /// <summary>Equips the best piece of every kind.</summary>
    public static void EquipBest()
    {
        var power = FormulaUtils.CalCurrentCharacterTotalPower();
        QP_WarriorHelper.EquipBest(Warrior);
        FinishEquipping();
        // The HUD announces a change in the same place.
        if (FormulaUtils.CalCurrentCharacterTotalPower() != power)
            return;
        if (WhyNotAnother() is { } reason)
            UIMessageManager.StartMessage($"{(Text)BagTexts.BestEquipped}\n{reason}", TimeToRead);
        else
            UIMessageManager.StartMessage((Text)BagTexts.BestEquipped);
    }

    /// <summary>Takes an accessory off, or puts it on.</summary>
    /// <param name="item">The accessory.</param>
    /// <param name="replaced">What it takes the place of if that is worn; otherwise it goes into the first free slot.</param>
    public static void ToggleAccessory(GameItem item, GameItem? replaced)
    {
        var isWorn = InventoryDataManager.CheckIfEquip(item, Warrior);
        var slot = isWorn ? AccessorySlotOf(item) : AccessorySlotOf(replaced) ?? AccessorySlotOf(null);
        if (slot is not { } place)
        {
            new Refusal(BagTexts.NoFreeAccessorySlot).Show();
            return;
        }
        InventoryDataManager.UpdateTheAccessorySlot(place, isWorn ? 0 : item.bagId, fromMenu: true);
        FinishEquipping();
    }

    /// <summary>The slot that an accessory is in, or the first free one for null; null if there is none.</summary>
    public static int? AccessorySlotOf(GameItem? item)
    {
        for (var slot = 0; slot < CommonUtil.MapWarriorRankToAccessoryLimit(Warrior.warriorRank); slot++)
            if (InventoryDataManager.CheckAccessoryBySlot(slot) == item)
                return slot;
        return null;
    }

    /// <summary>Call after any change to the bags or the gear: it renews the fighter and the topmost page, and asks for a save.</summary>
    public static void RefreshFromChange()
    {
        if (BattleManager.instance?.player is { } player)
        {
            player.Stats.InitPlayerWeaponAndEquipment();
            if (player.Stats.weaponList[Warrior.warriorCurrentWeapon].itemId is var weapon && weapon != player.bodyNode?.lastWeaponId)
                player.bodyNode?.ChangeWeaponVisual(weapon);
        }
        SaveDataManager.SaveUserProfile_Locally();
        PageStack.Top?.Refresh();
    }

    /// <summary>Says why a piece is worn that looks worse than one in the bag; null when there is none.</summary>
    private static string? WhyNotAnother() =>
        QP_WarriorHelper.FindUnderrated(Warrior) is var (worn, spare)
            ? GameLanguageManager.Format(
                worn is GameWeapon ? BagTexts.DealsMoreDamage : BagTexts.GivesMorePower,
                ("<ITEM>", ItemLabels.Name(worn)),
                ("<OTHER>", ItemLabels.Name(spare))
            )
            : null;

    private static void FinishEquipping()
    {
        SoundHandler.instance?.PlayChangeSlot();
        RefreshFromChange();
        UISpeechManager.instance?.EndHint();
        if (MapManager.IsAtHome)
            BattleManager.instance?.player?.Stats.RefillAllAmmo();
    }
}
