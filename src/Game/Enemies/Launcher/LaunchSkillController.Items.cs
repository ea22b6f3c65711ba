namespace GreyBastion.Game;

/// <summary>What he drinks.</summary>
public sealed partial class LaunchSkillController
{
    private const float PotionShare = 0.4f, PotionShown = 2;

    /// <summary>Called by clips: he takes the bottle in hand.</summary>
    public void EnableHpPotion()
    {
        if (detectorHandler.bodyNode?.hpPotion is not { } bottle)
            return;
        bottle.IsActive = true;
        Tween.Delay(bottle, PotionShown, () => bottle.IsActive = false);
    }

    /// <summary>Called by clips: it does him good.</summary>
    public void AIUseHpPotion()
    {
        var unit = detectorHandler;
        var healed = MathF.Min(unit.MaxHp * PotionShare, unit.MaxHp - unit.currentHp);
        unit.currentHp = Math.Clamp(unit.currentHp + unit.MaxHp * PotionShare, 1, unit.MaxHp);
        unit.hpBar?.RefreshHpBar(unit.HpBarValue);
        PSEffectManager.PSEffect("Healing", Owner.Position, Owner);
        if (healed >= 1)
            PSEffectManager.TextEffect($"+ {(int)healed}", PSEffectManager.baseHealHpColor, Owner.Position + Vector3.UnitY, 50);
    }
}
