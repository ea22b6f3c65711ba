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
        currentHpPotionCarry = Math.Max(currentHpPotionCarry - 1, 0);
        PlayerRegenHP(MaxHp * (PotionShare + CombatItemEffect), displayParticle: true);
    }

    /// <summary>Heals him, at most up to his full health.</summary>
    public virtual void PlayerRegenHP(float addHp, bool displayParticle)
    {
        if (IsDead())
            return;
        currentHp += Math.Min(addHp, MaxHp - currentHp);
        if (displayParticle)
            PSEffectManager.PSEffect("Healing", Owner.Position, Owner);
        PSEffectManager.TextEffect($"+ {(int)addHp}", Style.Gain, Owner.Position + Vector3.UnitY, 50);
    }

    private void WaitForDrinkPotion()
    {
        if (!IsDead() && !BattleManager.IsAtHome)
            DrinkPotionRPC();
    }
}
