namespace GreyBastion.Game;

/// <summary>Drinking: the potion works after a second, unless something throws the fighter down before.</summary>
public partial class DetectorHandler
{
    private const float PotionShare = 0.35f;

    /// <summary>Takes the bottle in hand and drinks.</summary>
    public virtual void DoDrinkPotion()
    {
        if (bodyNode?.hpPotion is not { } bottle)
            return;
        bottle.IsActive = true;
        animatorHandler?.Set("SubAction", true);
        SoundHandler.Play3DSound(Owner, "PotionDrink", 1);
        Tween.Cancel(bottle);
        Tween.Value(bottle, 0, 1, 1, _ =>
        {
            if (!IsInvincibleAnimation())
                return;
            bottle.IsActive = false;
            Tween.Cancel(bottle);
        }).Then(WaitForDrinkPotion);
        Tween.Delay(bottle, 2, () => bottle.IsActive = false);
    }

    /// <summary>The potion works.</summary>
    public virtual void DrinkPotionRPC()
    {
        if (roleType is RoleType.Player or RoleType.Pvp_Player)
            BattleQuestCounterManager.instance.AddCounter(QuestCounterType.No_UseHpPotion, 1);
        currentHpPotionCarry = Math.Max(currentHpPotionCarry - 1, 0);
        WakePotionCards();
        PlayerRegenHP(MaxHp * (PotionShare + CombatItemEffect), displayParticle: true);
    }

    /// <summary>The bag's key of the first stack of an item on his belt; -1 when there is none.</summary>
    public int getWarriorSlotItemKeyByItemId(int in_itemId)
    {
        foreach (var (key, item) in Belt)
            if (item.itemId == in_itemId)
                return key;
        return -1;
    }

    /// <summary>Takes items off his belt, the smallest stack first.</summary>
    public void RemoveWarriorSlotGameItem(int in_itemId, int in_count)
    {
        for (; in_count > 0; in_count--)
            if (FindWarriorSlotMinGameItemIndex(in_itemId) is var key && Belt.TryGetValue(key, out var stack) && --stack.carryNumber < 1)
                Belt.Remove(key);
    }

    /// <summary>The key of the smallest stack of an item on his belt; -1 when there is none.</summary>
    public int FindWarriorSlotMinGameItemIndex(int in_itemId)
    {
        var (found, least) = (-1, int.MaxValue);
        foreach (var (key, item) in Belt)
            if (item.itemId == in_itemId && item.carryNumber < least)
                (found, least) = (key, item.carryNumber);
        return found;
    }

    private Dictionary<int, GameItem> Belt => warrior?.warriorItemSlot ?? [];

    private void WaitForDrinkPotion()
    {
        if (IsDead() || BattleManager.IsAtHome)
            return;
        WakePotionCards();
        DrinkPotionRPC();
    }

    private void WakePotionCards()
    {
        RunCards(ConditionType.UseItem);
        RunCards(ConditionType.UseItem, 0, currentHp / MaxHp);
        if (currentHpPotionCarry < 1)
            RunCards(ConditionType.UseUp);
    }
}
