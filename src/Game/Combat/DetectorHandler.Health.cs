namespace GreyBastion.Game;

/// <summary>Health, breath and rage that come and go outside of blows, and the numbers that show it.</summary>
public partial class DetectorHandler
{
    private const float Kill = 10;
    private const int TextSize = 36;

    /// <summary>Fills his health, even if he is dead: revivals do so.</summary>
    public void RegenAllHp(bool in_hasEffect)
    {
        var healed = (int)MathF.Max(0, MaxHp - currentHp);
        currentHp = MaxHp;
        if (!in_hasEffect)
            return;
        PSEffectManager.PSEffect("Healing", Owner.Position, Owner);
        if (healed >= 1)
            Say($"+ {healed}", PSEffectManager.baseHealHpColor);
    }

    /// <summary>Heals him, at most up to his full health; less than nothing hurts him. The number is what was given, not what helped.</summary>
    public void RegenHp(float in_value, bool displayParticle)
    {
        if (IsDead())
            return;
        var amount = Math.Min(in_value, MaxHp - currentHp);
        currentHp += amount;
        hpBar?.RefreshHpBar(HpBarValue);
        if (displayParticle)
            PSEffectManager.PSEffect("Healing", Owner.Position, Owner);
        SayChange(amount, in_value, PSEffectManager.BurningDamageColor);
    }

    /// <summary>Heals him, by a potion or a card.</summary>
    public virtual void PlayerRegenHP(float addHp, bool displayParticle) => RegenHp(addHp, displayParticle);

    /// <summary>Heals a percentage of what is missing, or takes one of what is there.</summary>
    public void AddHp(float in_value)
    {
        if (IsDead())
            return;
        var amount = ShareOf(in_value, currentHp, MaxHp);
        currentHp += amount;
        hpBar?.RefreshHpBar(HpBarValue);
        SayChange(amount, amount, PSEffectManager.PoisonedDamageColor);
    }

    /// <summary>Leaves the player badly hurt, but alive.</summary>
    public void LockBloodAt1() => currentHp = 50.5f;

    /// <summary>Gives him breath, at most up to all of it.</summary>
    public void RegenFp(float in_value)
    {
        var amount = Math.Min(in_value, MaxFP - currentFP);
        currentFP += amount;
        if (amount >= 1)
            Say($"+ {(int)amount}", PSEffectManager.BurningBlueDamageColor);
    }

    /// <summary>Gives a percentage of the breath that is missing, or takes one of what is there.</summary>
    public void AddFp(float in_value)
    {
        var amount = ShareOf(in_value, currentFP, MaxFP);
        currentFP += amount;
        if (amount is >= 1 or < 0)
            PSEffectManager.TextEffect($"{(amount > 0 ? "+ " : "")}{Whole.Down(amount)}", amount > 0 ? PSEffectManager.missDamageColor : PSEffectManager.BurningBlueDamageColor, Owner.Position + new Vector3(0, 1.5f, 0), 20);
    }

    /// <summary>Rage for a blow given or taken, until there is enough for the great skill. Kills offer 10, and that counts for nothing.</summary>
    public void AddPlayerSP(float in_value)
    {
        if (in_value != Kill && currentSkillSlot < maxSkillSlot)
            currentSp = MathF.Min(MaxSp, currentSp + in_value * spSpeed);
    }

    /// <summary>Rage from a card.</summary>
    public void AddPlayerSPButton(int sp) => currentSp += sp;

    /// <summary>A new room: rage begins anew.</summary>
    public void ResetPlayerSP() => (currentSkillSlot, currentSp) = (0, StartSp);

    /// <summary>Shows a little later how much rage a potion's card gave.</summary>
    public void ShowSpUp(int value) => Tween.Delay(Owner, 0.3f, () => Say($"+ {value}", Style.Price));

    private static float ShareOf(float percent, float amount, float most) => percent > 0 ? percent * (most - amount) / 100 : percent * amount / 100;

    private void SayChange(float amount, float shown, Colour pain)
    {
        if (amount != 0)
            Say(amount > 0 ? $"+ {(int)MathF.Abs(shown)}" : $"{(int)MathF.Abs(shown)}", amount > 0 ? PSEffectManager.baseHealHpColor : pain);
    }

    private void Say(string text, Colour colour) => PSEffectManager.TextEffect(text, colour, Owner.Position + Vector3.UnitY, TextSize);
}
