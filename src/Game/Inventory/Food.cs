namespace GreyBastion.Game;

/// <summary>The timed buffs that the player's fighter gets from food.</summary>
public static class Food
{
    /// <summary>Whether there is a fighter on a mission to feed.</summary>
    public static bool CanEat => BattleBase.instance != null && BattleManager.instance?.player != null;

    /// <summary>Eats one of a stack; another of the same kind lasts on after the first. Without such a stack nothing happens.</summary>
    public static void Eat(int itemId)
    {
        if (BattleManager.instance?.player?.buffDetector is not { } fighter || InventoryDataManager.ConsumeItem(itemId, 1) is not { } food)
            return;
        if (itemId == FoodBuff.Antidote)
            fighter.RemoveAllDebuff();
        else if (FoodBuff.Of(itemId) is { } effect)
            fighter.AddTimedBuff(effect.Buff, effect.Strength, effect.Seconds + fighter.SecondsLeft(effect.Buff, itemId), source: itemId);
        BattleManager.instance.player.bodyNode?.PlayPowerEffect();
        UIPowerEffect.instance.PlayAcquireEffect(ItemLabels.Description(food), Sprites.GetSpriteDirectly(food));
        SaveDataManager.SaveUserProfile_Locally();
        PageStack.Top?.Refresh();
    }
}
