using GreyBastion.Art;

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
        animatorHandler?.Set(Parameters.SubAction, true);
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
