namespace GreyBastion.Fight;

/// <summary>What a fighter's cards do in battle, by trigger.</summary>
public sealed class CardTriggers : FighterPart
{
    private const int CertainChance = 99,
        UntilUsed = 999,
        TiredSeconds = 3;
    private const float RageForHit = 8;

    /// <summary>Runs the cards of both sides when the fighter is hit.</summary>
    public void RunHitCards(DetectorHandler attacker, in DamageInfo record)
    {
        switch (record.type)
        {
            case DamageType.Skill:
                attacker.CardTriggers.RunCards(ConditionType.Rage);
                break;
            case DamageType.SprintAttack:
                attacker.CardTriggers.RunCards(ConditionType.Dash);
                break;
            case DamageType.Backstab:
                attacker.CardTriggers.RunCards(ConditionType.BackStab);
                break;
            case var type when FormulaManager.getAtkType(type) == 1:
                attacker.AddPlayerSP(RageForHit);
                attacker.CardTriggers.RunCardsOn(ConditionType.Normal, fighter);
                RunCardsAgainst(ConditionType.OnGetHit, attacker);
                break;
        }
    }

    /// <summary>Runs the cards of a trigger that affect only this unit.</summary>
    public void RunCards(ConditionType trigger)
    {
        foreach (var card in CardsFor(trigger))
        {
            if (!RollsTrigger(card))
                continue;
            var whole = (int)card.effectValue;
            switch (card.effectType)
            {
                case SkillEffectType.FpUp:
                    fighter.RegenFp(card.effectValue);
                    break;
                case SkillEffectType.SpRestore when fighter.Stats.currentSp < card.effectValue:
                    fighter.ShowText($"+ {Rounding.Up(card.effectValue - fighter.Stats.currentSp)}", Style.Price);
                    fighter.Stats.currentSp = card.effectValue;
                    break;
                case SkillEffectType.Shield:
                    RaiseCardShield(card);
                    break;
                case SkillEffectType.GetItem:
                    fighter.Stats.CardAtk += card.effectValue;
                    if (fighter.Stats.currentHpPotionCarry < fighter.Stats.hpPotionLimit && IsFirst(card))
                    {
                        fighter.Stats.currentHpPotionCarry++;
                        BattleQuestCounterManager.instance.AddCounter(QuestCounterType.No_UseHpPotion, -1);
                    }
                    break;
                case SkillEffectType.HpUp when IsFirst(card):
                    fighter.AddHp(card.effectValue);
                    break;
                case SkillEffectType.SpUp when trigger is ConditionType.UseItem or ConditionType.UseUp:
                    fighter.ShowSpUp(whole);
                    fighter.AddPlayerSPButton(whole);
                    break;
                case SkillEffectType.SpUp:
                case SkillEffectType.SpUpOnce when fighter.Stats.currentSp < fighter.Stats.MaxSp && IsFirst(card):
                    fighter.ShowText($"+ {whole}", Style.Price);
                    fighter.AddPlayerSPButton(whole);
                    break;
            }
        }
    }

    /// <summary>Runs the cards that poison, tire or slow a target that was hit.</summary>
    public void RunCardsOn(ConditionType trigger, DetectorHandler target)
    {
        foreach (var card in CardsFor(trigger))
        {
            if (!RollsTrigger(card))
                continue;
            switch (card.effectType)
            {
                case SkillEffectType.Poison:
                    target.buffDetector.AddTimedBuff(BuffType.Bloodletting, card.effectValue * -1000 / card.time, card.time, card.cardId);
                    break;
                case SkillEffectType.FpDeduct:
                    target.AddFp(card.effectValue * -100);
                    target.buffDetector.AddTimedBuff(BuffType.FreezeSpd, card.effectValue * -100, TiredSeconds, card.cardId);
                    break;
                case SkillEffectType.Freezing:
                    target.buffDetector.AddTimedBuff(BuffType.FreezeSpd, card.effectValue * -100, card.time, card.cardId);
                    break;
            }
        }
    }

    /// <summary>Runs the cards that burn an attacker.</summary>
    public void RunCardsAgainst(ConditionType trigger, DetectorHandler attacker)
    {
        foreach (var card in CardsFor(trigger))
        {
            if (!RollsTrigger(card) || card.effectType != SkillEffectType.ReactiveArmor)
                continue;
            var fire = default(ElementDamages);
            fire.Add(FormulaManager.CalculateElementDamageByValue(fighter.Stats, attacker.Stats, ElementType.Fire, card.effectValue, true));
            attacker.TakeDamage(fighter, Owner.Position, new DamageInfo(0, DamageType.Bounce), fire);
        }
    }

    /// <summary>Runs the cards that trigger when health falls below their threshold.</summary>
    public void RunCards(ConditionType trigger, float oldHealth, float newHealth)
    {
        foreach (var card in CardsFor(trigger))
        {
            if (!RollsTrigger(card) || newHealth > card.MinHp)
                continue;
            if (card.effectType == SkillEffectType.Ammo)
            {
                foreach (var gun in (ReadOnlySpan<GunAmmo>)[fighter.Stats.pistolAmmo, fighter.Stats.rifleAmmo])
                    gun.currentMagazineAmmo = Math.Clamp(gun.currentMagazineAmmo + (int)card.effectValue, 0, gun.maxMagazineAmmoCap);
                return;
            }
            if (oldHealth <= card.MinHp)
                continue;
            switch (card.effectType)
            {
                case SkillEffectType.FpUp:
                    fighter.RegenFp(card.effectValue);
                    break;
                case SkillEffectType.SpUp:
                    fighter.ShowSpUp((int)card.effectValue);
                    fighter.AddPlayerSPButton((int)card.effectValue);
                    break;
                case SkillEffectType.Atk:
                    fighter.buffDetector.AddTimedBuff(
                        BuffType.BloodyAtt,
                        card.effectValue * 100,
                        UntilUsed,
                        card.cardId,
                        activeTime: card.MinHp
                    );
                    break;
                case SkillEffectType.Shield:
                    RaiseCardShield(card);
                    break;
                case SkillEffectType.Refill:
                    foreach (var gun in (ReadOnlySpan<GunAmmo>)[fighter.Stats.pistolAmmo, fighter.Stats.rifleAmmo])
                        gun.currentMagazineAmmo += (int)(card.effectValue * (gun.maxMagazineAmmoCap - gun.currentMagazineAmmo));
                    break;
            }
        }
    }

    /// <summary>Runs the cards that raise the damage of a hit.</summary>
    public void RunCards(ConditionType trigger, ref int damage)
    {
        foreach (var card in CardsFor(trigger))
            if (RollsTrigger(card))
                damage = (int)((card.effectValue + 1) * damage);
    }

    /// <summary>Heals the fighter by a fraction of the damage he dealt.</summary>
    public void LifeSteal(ConditionType trigger, float damage)
    {
        foreach (var card in CardsFor(trigger))
            if (card.effectType == SkillEffectType.HpUp)
                fighter.PlayerRegenHP(damage * card.effectValue, displayParticle: false);
    }

    private void RaiseCardShield(in PassiveSkill card) =>
        fighter.buffDetector.AddTimedBuff(BuffType.RoarBuff, card.effectValue * 100, UntilUsed, card.cardId);

    private static bool RollsTrigger(in PassiveSkill card) =>
        card.chance > CertainChance || card.chance >= FormulaManagerNew.getNextMethodRandom(0, 100);

    private ReadOnlySpan<PassiveSkill> CardsFor(ConditionType trigger) =>
        fighter.Stats.available.TryGetValue(trigger, out var cards)
            ? System.Runtime.InteropServices.CollectionsMarshal.AsSpan(cards)
            : default;

    /// <summary>Whether a card that works once a battle does so for the first time.</summary>
    private bool IsFirst(in PassiveSkill card) => fighter.Stats.GotOnce.Add(card.cardId);
}
