namespace GreyBastion.Game;

/// <summary>Potions. A potion heals after a second, unless the unit is knocked down first.</summary>
public partial class DetectorHandler
{
    /// <summary>The potions left: first those that every mission starts with, then the bought ones in the bag.</summary>
    public int PotionsLeft => currentHpPotionCarry + (IsPlayer ? InventoryDataManager.GetNumberOfCarry(StaticWeaponData.POITION_ID) : 0);

    /// <summary>Starts drinking a potion.</summary>
    public virtual void DoDrinkPotion()
    {
        if (bodyNode?.hpPotion is not { } bottle)
            return;
        bottle.IsActive = true;
        animatorHandler?.Set("SubAction", true);
        SoundHandler.Play3DSound(Owner, "PotionDrink", 1);
        Tween.Cancel(bottle);
        Tween
            .Value(
                bottle,
                0,
                1,
                1,
                _ =>
                {
                    if (!IsInvincibleAnimation())
                        return;
                    bottle.IsActive = false;
                    Tween.Cancel(bottle);
                }
            )
            .Then(WaitForDrinkPotion);
        Tween.Delay(bottle, 2, () => bottle.IsActive = false);
    }

    /// <summary>Applies the potion.</summary>
    public virtual void DrinkPotionRPC()
    {
        if (roleType is RoleType.Player or RoleType.Pvp_Player)
            BattleQuestCounterManager.instance.AddCounter(QuestCounterType.No_UseHpPotion, 1);
        if (currentHpPotionCarry > 0)
            currentHpPotionCarry--;
        else if (IsPlayer)
            InventoryDataManager.ConsumeItem(StaticWeaponData.POITION_ID, 1);
        RunPotionCards();
        var strength = CombatItemEffect + (IsPlayer ? CommonUtil.PotionBoost(SaveDataManager.GetProfile()) : 0);
        PlayerRegenHP(FormulaManagerNew.PotionHealing(MaxHp, strength, warrior?.combatItemlevel ?? 0), displayParticle: true);
    }

    /// <summary>The key of the first stack of an item in the item slots; -1 if there is none.</summary>
    public int getWarriorSlotItemKeyByItemId(int in_itemId)
    {
        foreach (var (key, item) in ItemSlots)
            if (item.itemId == in_itemId)
                return key;
        return -1;
    }

    /// <summary>Removes items from the item slots, smallest stack first.</summary>
    public void RemoveWarriorSlotGameItem(int in_itemId, int in_count)
    {
        for (; in_count > 0; in_count--)
            if (
                FindWarriorSlotMinGameItemIndex(in_itemId) is var key
                && ItemSlots.TryGetValue(key, out var stack)
                && --stack.carryNumber < 1
            )
                ItemSlots.Remove(key);
    }

    /// <summary>The key of the smallest stack of an item in the item slots; -1 if there is none.</summary>
    public int FindWarriorSlotMinGameItemIndex(int in_itemId)
    {
        var (found, least) = (-1, int.MaxValue);
        foreach (var (key, item) in ItemSlots)
            if (item.itemId == in_itemId && item.carryNumber < least)
                (found, least) = (key, item.carryNumber);
        return found;
    }

    private Dictionary<int, GameItem> ItemSlots => warrior?.warriorItemSlot ?? [];

    private void WaitForDrinkPotion()
    {
        if (IsDead() || BattleManager.IsAtHome)
            return;
        DrinkPotionRPC();
    }

    private void RunPotionCards()
    {
        RunCards(ConditionType.UseItem);
        RunCards(ConditionType.UseItem, 0, currentHp / MaxHp);
        if (currentHpPotionCarry < 1)
            RunCards(ConditionType.UseUp);
    }
}
