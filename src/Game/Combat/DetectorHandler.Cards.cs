/*
 * Carries out the effects of a unit's cards when something happens in battle. The caller names a
 * trigger and picks the method by whom it concerns: the unit itself, a target it hit, its
 * attacker, a fall in health or a damage about to be dealt. CardsFor finds the cards, RollsTrigger
 * decides by chance, except in LifeSteal, and a card whose effect the method doesn't handle is
 * passed over. Effects that last are handed to the buff detector through AddCardBuff and then
 * follow the rules of BuffKind. GotOnce remembers which once-only triggers have been spent.
 */
namespace GreyBastion.Game;

/// <summary>The battle effects of the unit's cards, by trigger.</summary>
public partial class DetectorHandler
{
    /// <summary>
    /// UntilUsed is a plain number of applications, not a special value for endless.
    /// </summary>
    private const int CertainChance = 99,
        UntilUsed = 999;

    /// <summary>Runs the cards of a trigger that affect only this unit.</summary>
    public void RunCards(ConditionType trigger)
    {
        foreach (var card in CardsFor(trigger))
        {
            // The chance is rolled before the effect is looked at, so cards that do nothing here
            // draw a number too.
            if (!RollsTrigger(card))
                continue;
            var whole = (int)card.effectValue;
            switch (card.effectType)
            {
                case SkillEffectType.FpUp:
                    RegenFp(card.effectValue);
                    break;
                // Fills up to the card's value instead of adding it: with 30 and a card of 50 it
                // shows + 20 and sets 50. The text has to come first, as it needs the old amount.
                case SkillEffectType.SpRestore when currentSp < card.effectValue:
                    ShowText($"+ {Rounding.Up(card.effectValue - currentSp)}", Style.Price);
                    currentSp = card.effectValue;
                    break;
                case SkillEffectType.Shield:
                    RaiseCardShield(card);
                    break;
                case SkillEffectType.GetItem:
                    // The attack bonus grows each time, while the potion comes once. IsFirst is
                    // asked before the limit, so a full bag spends the trigger as well.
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
                // The condition belongs to SpUpOnce alone; SpUp gets here for each trigger not
                // caught by the case above.
                case SkillEffectType.SpUpOnce when IsFirst(trigger):
                    ShowText($"+ {whole}", Style.Price);
                    AddPlayerSPButton(whole);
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
                    // Spreads the loss over card.time applications, one second apart. Bloodletting
                    // takes a tenth of its value each time, hence the 1000: 0.2 over 5 gives -40,
                    // so 4 health is lost five times, 20 in all.
                    target.AddCardBuff(BuffType.Bloodletting, card.effectValue * -1000 / card.time, card.time);
                    break;
                case SkillEffectType.FpDeduct:
                    target.AddFp(card.effectValue * -100);
                    break;
                case SkillEffectType.Freezing:
                    // An effect of 0.3 becomes -30, which the buff turns into a speed factor of
                    // 0.7.
                    target.AddCardBuff(BuffType.FreezeSpd, card.effectValue * -100, card.time);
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
            fire.Add(FormulaManager.CalculateElementDamageByValue(this, attacker, ElementType.Fire, card.effectValue, true));
            // The plain damage is 0, so the harm travels in the fire damage, with this unit as the
            // one who deals it.
            attacker.DoGetHit(this, Owner.Position, new DamageInfo(0, DamageType.Bounce), fire);
        }
    }

    /// <summary>Runs the cards that trigger when health falls below their threshold.</summary>
    public void RunCards(ConditionType trigger, float oldHealth, float newHealth)
    {
        foreach (var card in CardsFor(trigger))
        {
            // MinHp is a share of health, since Rave compares it with currentHp / MaxHp, so both
            // health arguments must be shares as well.
            if (!RollsTrigger(card) || newHealth > card.MinHp)
                continue;
            if (card.effectType == SkillEffectType.Ammo)
            {
                foreach (var gun in (ReadOnlySpan<GunAmmo>)[pistalAmmo, rifleAmmo])
                    gun.currentMagazineAmmo = Math.Clamp(gun.currentMagazineAmmo + (int)card.effectValue, 0, gun.maxMagazineAmmoCap);
                // Ammo works on each call at or below the threshold, not just on crossing it, and
                // ends the run: cards later in the list don't get their turn.
                return;
            }
            // The rest need a crossing: with a threshold of 0.3, a fall from 0.35 to 0.25 counts,
            // but one from 0.25 to 0.2 doesn't.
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
                case SkillEffectType.Atk:
                    // The threshold goes in as the period, because BloodyAtt reads activeTime as
                    // the share of health above which it ends.
                    AddCardBuff(BuffType.BloodyAtt, card.effectValue * 100, UntilUsed, card.MinHp);
                    break;
                case SkillEffectType.Shield:
                    RaiseCardShield(card);
                    break;
                case SkillEffectType.Refill:
                    // Adds a share of the missing rounds, cut to a whole number: 7 of 30 at 0.5
                    // gives 11.5, so 11 are added.
                    foreach (var gun in (ReadOnlySpan<GunAmmo>)[pistalAmmo, rifleAmmo])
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

    /// <inheritdoc/>
    public override void LifeSteal(ConditionType trigger, float damage)
    {
        // Chance isn't rolled here, so each HpUp card of the trigger works.
        foreach (var card in CardsFor(trigger))
            if (card.effectType == SkillEffectType.HpUp)
                PlayerRegenHP(damage *= card.effectValue, displayParticle: false);
    }

    private void RaiseCardShield(in PassiveSkill card) => AddCardBuff(BuffType.RoarBuff, card.effectValue * 100, UntilUsed);

    private void AddCardBuff(BuffType type, float percent, int count, float period = 1) =>
        buffDetector.AddBuff(type, percent, period, count, 100, this);

    private static bool RollsTrigger(in PassiveSkill card) =>
        card.chance > CertainChance || card.chance >= FormulaManagerNew.getNextMethodRandom(0, 100);

    /// <summary>
    /// A view into the list itself, empty when the trigger has no cards. No card may be added to or
    /// removed from that list while a loop runs over it.
    /// </summary>
    private ReadOnlySpan<PassiveSkill> CardsFor(ConditionType trigger) =>
        available.TryGetValue(trigger, out var cards) ? System.Runtime.InteropServices.CollectionsMarshal.AsSpan(cards) : default;

    /// <summary>Whether a once-a-battle trigger is used for the first time. Only the first card of that trigger works.</summary>
    private bool IsFirst(ConditionType trigger)
    {
        // Asking spends the trigger. The record is kept by trigger alone, so GetItem, HpUp and
        // SpUpOnce cards share a single use; ask only once the effect is known to match.
        if (GotOnce.Contains(trigger))
            return false;
        GotOnce.Add(trigger);
        return true;
    }
}
