using static GreyBastion.Domain.BuffType;

namespace GreyBastion.Game;

/// <summary>The timed buffs that the player's fighter gets from food.</summary>
public static class Food
{
    private const int Antidote = 8321;

    private static readonly Dictionary<int, (BuffType Buff, int Seconds, int Strength)> buffs = new()
    {
        [8301] = (Healing, 30, 1),
        [8302] = (Powerup_Attack, 120, 15),
        [8303] = (Powerup_Defense, 120, 15),
        [8304] = (Powerup_CriticalChange, 120, 5),
        [8305] = (Powerup_CriticalDamage, 120, 50),
        [8306] = (ExpBonus, 120, 20),
        [8307] = (CoinBonus, 120, 20),
        [8308] = (Healing, 30, 2),
        [8309] = (Powerup_Attack, 120, 30),
        [8310] = (Powerup_Defense, 120, 30),
        [8311] = (Powerup_CriticalChange, 120, 8),
        [8312] = (Powerup_CriticalDamage, 120, 80),
        [8313] = (ExpBonus, 120, 40),
        [8314] = (CoinBonus, 120, 40),
        [8315] = (Powerup_AddFireDef, 120, 20),
        [8316] = (Powerup_AddIceDef, 120, 20),
        [8317] = (Powerup_AddLightDef, 120, 20),
        [8318] = (Powerup_AddFireDef, 120, 40),
        [8319] = (Powerup_AddIceDef, 120, 40),
        [8320] = (Powerup_AddLightDef, 120, 40),
    };

    /// <summary>Whether there is a fighter on a mission to feed.</summary>
    public static bool CanEat => BattleBase.instance != null && BattleManager.instance?.player != null;

    /// <summary>Eats one of a stack. Without such a stack nothing happens.</summary>
    public static void Eat(int itemId)
    {
        if (BattleManager.instance?.player?.buffDetector is not { } fighter || InventoryDataManager.ConsumeItem(itemId, 1) is not { } food)
            return;
        if (itemId == Antidote)
            fighter.RemoveAllDebuff();
        else if (buffs.TryGetValue(itemId, out var effect))
            fighter.AddBuffByPercentageValue(effect.Buff, activeTime: 1, effect.Seconds, activeChance: 100, effect.Strength);
        BattleManager.instance.player.bodyNode?.PlayPowerEffect();
        UIPowerEffect.instance.PlayAcquireEffect(ItemLabels.Description(food), InterfaceManager.GetSpriteDirectly(food));
        SaveDataManager.SaveUserProfile_Locally();
        PageStack.Top?.Refresh();
    }
}
