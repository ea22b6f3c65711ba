namespace GreyBastion.Game;

/// <summary>Uses items of the bag and shows what they gave.</summary>
public static class MessageUseItemManager
{
    /// <summary>Uses items of a stack and saves; false when that was refused, and the player was told why.</summary>
    public static bool SendUseItemRequest(int itemId, int quantity)
    {
        if (InventoryUseManager.HandleUseItemRequest(itemId, quantity, out var used) is { } refusal)
        {
            refusal.Show();
            return false;
        }
        if (used!.Item.itemType == ItemType.ExpBox)
            InterfaceManager.instance?.RefreshExpBar(needUpgrade: true);
        Loadout.RefreshFromChange();
        HandleUseItemReply(used);
        return true;
    }

    private static void HandleUseItemReply(UsedItems used)
    {
        var item = used.Item;
        SoundHandler.Play(
            item.itemType switch
            {
                ItemType.GoldBox => "enemy_drop_coin_1",
                ItemType.ExpBox => "MenuEffect/PageFlipClick",
                _ => "MenuEffect/OpenOverlayPanel",
            }
        );
        if (used.Gear is [var piece])
            UIItemInfoBox.ShowInfo(piece);
        else if (used.Gear.Count > 1)
            RewardDisplay.Show(used.Gear);
        else if (item.itemType == ItemType.CardPack)
            QP_CardStarUp.ShowPage(used.Loot.ToDictionary(static card => card.ID, static card => card.Value));
        else if (used.Loot.Count > 0)
            RewardDisplay.Show(used.Loot);
        else if (item.itemType == ItemType.GoldBox)
            UIPowerEffect.instance.PlayAcquireCoin(used.Gain);
        else if (item.itemType == ItemType.ExpBox)
            Announce($"{(Text)BagTexts.ExperienceGained} {used.Gain:n0}", StaticWeaponData.EXP_ITEMID);
        else if (item.itemType == ItemType.EnergyBar)
            Announce(GameLanguageManager.Format(BagTexts.EnergyGained, ("<VALUE>", used.Gain)), item.itemId);
        else
            Announce(
                $"{(Text)AttributeTexts.NameOf((WarriorAttribute)(item.itemId - StaticWeaponData.HP_ELIXIR))} +{used.Gain}",
                item.itemId
            );
    }

    private static void Announce(string text, int picture) =>
        UIPowerEffect.instance.PlayAcquireEffect(text, Sprites.GetSpriteDirectly(picture));
}
