namespace GreyBastion.Game;

/// <summary>The timed buffs that the player's fighter gets from food.</summary>
public static class Food
{
    /// <summary>Why the player can't eat it now: there is no fight, or it would be wasted.</summary>
    public static Text WhyNot(int itemId) =>
        BattleBase.instance == null || BattleManager.instance?.player is not { } fighter ? BagTexts.FoodOnlyInMission
        : IsWasted(itemId, fighter) ? BagTexts.FoodWithoutEffect
        : default;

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

    /// <summary>A share of no defense is none, and without a harmful effect there is nothing to remove.</summary>
    private static bool IsWasted(int itemId, DetectorHandler fighter) =>
        FoodBuff.Of(itemId)?.Buff switch
        {
            BuffType.Powerup_AddFireDef => fighter.Stats.baseFireDef <= 0,
            BuffType.Powerup_AddIceDef => fighter.Stats.baseIceDef <= 0,
            BuffType.Powerup_AddLightDef => fighter.Stats.baseLightDef <= 0,
            null => itemId != FoodBuff.Antidote
                || fighter.buffDetector.buffs.TrueForAll(static buff => FormulaManager.IsBuff(buff.buffType)),
            _ => false,
        };
}
