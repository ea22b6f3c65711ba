namespace GreyBastion.Game;

/// <summary>What the cards of his team do in battle, each at the moment it waits for.</summary>
public partial class DetectorHandler
{
    private const int Sure = 99;

    /// <summary>Something happened that concerns only himself.</summary>
    public void RunCards(ConditionType trigger)
    {
        foreach (var card in CardsFor(trigger))
        {
            if (!Fires(card))
                continue;
            var whole = (int)card.effectValue;
            switch (card.effectType)
            {
                case SkillEffectType.FpUp:
                    RegenFp(card.effectValue);
                    break;
                case SkillEffectType.SpRestore when currentSp < card.effectValue:
                    Say($"+ {Whole.Up(card.effectValue - currentSp)}", Style.Price);
                    currentSp = card.effectValue;
                    break;
                case SkillEffectType.GetItem:
                    CardAtk += card.effectValue;
                    if (IsFirst(trigger) && currentHpPotionCarry < hpPotionLimit)
                    {
                        currentHpPotionCarry++;
                        BattleQuestCounterManager.instance.AddCounter(QuestCounterType.No_UseHpPotion, -1);
                    }
                    break;
                case SkillEffectType.HpUp when IsFirst(trigger):
                    AddHp(card.effectValue);
                    break;
                case SkillEffectType.SpUp when trigger is ConditionType.UseItem or ConditionType.UseUp:
                    ShowSpUp(whole);
                    AddPlayerSPButton(whole);
                    break;
                case SkillEffectType.SpUp:
                case SkillEffectType.SpUpOnce when IsFirst(trigger):
                    Say($"+ {whole}", Style.Price);
                    AddPlayerSPButton(whole);
                    break;
            }
        }
    }

    /// <summary>He struck somebody, who may lose his breath over it.</summary>
    public void RunCardsOn(ConditionType trigger, DetectorHandler target)
    {
        foreach (var card in CardsFor(trigger))
            if (Fires(card) && card.effectType == SkillEffectType.FpDeduct)
                target.AddFp(-card.effectValue);
    }

    /// <summary>He was struck, and his armour may burn whoever did it.</summary>
    public void RunCardsAgainst(ConditionType trigger, DetectorHandler attacker)
    {
        foreach (var card in CardsFor(trigger))
        {
            if (!Fires(card) || card.effectType != SkillEffectType.ReactiveArmor)
                continue;
            var fire = default(ElementDamages);
            fire.Add(FormulaManager.CalculateElementDamageByValue(this, attacker, ElementType.Fire, card.effectValue, true));
            attacker.DoGetHit(this, Owner.Position, new DamageInfo(0, DamageType.Bounce), fire);
        }
    }

    /// <summary>His health changed: cards wait for the moment at which it falls below their mark.</summary>
    public void RunCards(ConditionType trigger, float oldHealth, float newHealth)
    {
        foreach (var card in CardsFor(trigger))
        {
            if (!Fires(card) || newHealth > card.MinHp)
                continue;
            if (card.effectType == SkillEffectType.Ammo)
            {
                foreach (var gun in (ReadOnlySpan<GunAmmo>)[pistalAmmo, rifleAmmo])
                    gun.currentMagazineAmmo = Math.Clamp(gun.currentMagazineAmmo + (int)card.effectValue, 0, gun.maxMagazineAmmoCap);
                return;
            }
            if (oldHealth <= card.MinHp)
                continue;
            switch (card.effectType)
            {
                case SkillEffectType.FpUp:
                    RegenFp(card.effectValue);
                    break;
                case SkillEffectType.SpUp:
                    ShowSpUp((int)card.effectValue);
                    AddPlayerSPButton((int)card.effectValue);
                    break;
                case SkillEffectType.Refill:
                    foreach (var gun in (ReadOnlySpan<GunAmmo>)[pistalAmmo, rifleAmmo])
                        gun.currentMagazineAmmo += (int)(card.effectValue * (gun.maxMagazineAmmoCap - gun.currentMagazineAmmo));
                    break;
            }
        }
    }

    /// <summary>A card makes a blow of his stronger.</summary>
    public void RunCards(ConditionType trigger, ref int damage)
    {
        foreach (var card in CardsFor(trigger))
            if (Fires(card))
                damage = (int)((card.effectValue + 1) * damage);
    }

    /// <inheritdoc/>
    public override void LifeSteal(ConditionType trigger, float damage)
    {
        foreach (var card in CardsFor(trigger))
            if (card.effectType == SkillEffectType.HpUp)
                PlayerRegenHP(damage *= card.effectValue, displayParticle: false);
    }

    private static bool Fires(in PassiveSkill card) => card.chance > Sure || card.chance >= FormulaManagerNew.getNextMethodRandom(0, 100);

    private ReadOnlySpan<PassiveSkill> CardsFor(ConditionType trigger) =>
        available.TryGetValue(trigger, out var cards) ? System.Runtime.InteropServices.CollectionsMarshal.AsSpan(cards) : default;

    /// <summary>Some cards work once a battle, and only the first of those that wait for the same moment.</summary>
    private bool IsFirst(ConditionType trigger)
    {
        if (GotOnce.Contains(trigger))
            return false;
        GotOnce.Add(trigger);
        return true;
    }
}
