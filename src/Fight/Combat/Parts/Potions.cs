using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>The potions that a fighter carries and drinks. One heals after a second, unless he is knocked down or grabbed first.</summary>
public sealed class Potions : FighterPart
{
    /// <summary>The potions left: first those that every mission starts with, then the bought ones in the bag.</summary>
    public int PotionsLeft =>
        fighter.Stats.currentHpPotionCarry + (fighter.IsPlayer ? InventoryDataManager.GetNumberOfCarry(StaticWeaponData.POTION_ID) : 0);

    /// <summary>How many of the player's potions the mission still lets him drink.</summary>
    public int DrinksLeft =>
        fighter.IsPlayer && !MapManager.IsAtHome
            ? Math.Min(
                PotionsLeft,
                MissionRules.PotionsPerMission - BattleQuestCounterManager.instance.GetResultCounter(QuestCounterType.No_UseHpPotion)
            )
            : PotionsLeft;

    /// <summary>Whether a potion would do nothing: at full health, without a card that this drink triggers.</summary>
    public bool IsWasted =>
        fighter.Stats.currentHp >= fighter.Stats.MaxHp
        && !MapManager.IsAtHome
        && fighter.Stats.available.GetValueOrDefault(ConditionType.UseItem)?.Exists(static card => card.MinHp <= 0) != true
        && (DrinksLeft > 1 || !fighter.Stats.available.ContainsKey(ConditionType.UseUp));

    /// <summary>Starts drinking a potion.</summary>
    public void DoDrinkPotion()
    {
        if (fighter.bodyNode?.hpPotion is not { } bottle)
            return;
        bottle.IsShown = true;
        fighter.animatorHandler?.Set(Parameters.SubAction, true);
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
                    if (!fighter.IsInvincibleAnimation() && !fighter.Action.onBite)
                        return;
                    bottle.IsShown = false;
                    Tween.Cancel(bottle);
                }
            )
            .Then(WaitForDrinkPotion);
        Tween.Delay(bottle, 2, () => bottle.IsShown = false);
    }

    /// <summary>Applies the potion.</summary>
    public void DrinkPotionRPC()
    {
        if (fighter.roleType is RoleType.Player or RoleType.Pvp_Player)
        {
            // A card that gives a potion back lowers the counter, but not what the player did.
            BattleQuestCounterManager.instance.AddCounter(QuestCounterType.No_UseHpPotion, 1);
            BattleQuestCounterManager.instance.Fail(QuestCounterType.No_UseHpPotion);
        }
        if (fighter.Stats.currentHpPotionCarry > 0)
            fighter.Stats.currentHpPotionCarry--;
        else if (fighter.IsPlayer)
            InventoryDataManager.ConsumeItem(StaticWeaponData.POTION_ID, 1);
        RunPotionCards();
        var strength = fighter.Stats.CombatItemEffect + (fighter.IsPlayer ? CommonUtil.PotionBoost(SaveDataManager.GetProfile()) : 0);
        fighter.PlayerRegenHP(
            FormulaManagerNew.PotionHealing(fighter.Stats.MaxHp, strength, fighter.warrior?.combatItemlevel ?? 0),
            displayParticle: true
        );
    }

    private void WaitForDrinkPotion()
    {
        if (fighter.IsDead() || MapManager.IsAtHome)
            return;
        DrinkPotionRPC();
    }

    private void RunPotionCards()
    {
        fighter.CardTriggers.RunCards(ConditionType.UseItem);
        fighter.CardTriggers.RunCards(ConditionType.UseItem, 0, fighter.Stats.currentHp / fighter.Stats.MaxHp);
        if (DrinksLeft < 1)
            fighter.CardTriggers.RunCards(ConditionType.UseUp);
    }
}
