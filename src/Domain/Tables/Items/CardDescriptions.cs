/*
 * Composes the English text of a card skill from its condition, its effect and its chance.
 * Describe joins the three: When turns the condition into an opening such as "On hit: ", and
 * Effect supplies the rest. The Effect overload that takes the skill settles the effects whose
 * wording depends on the condition, then hands the others to the overload that takes the effect
 * alone. Nothing is stored, and placeholders such as <VALUE> stay in the result, so it isn't ready
 * to show until they are replaced.
 */
using static GreyBastion.Domain.SkillEffectType;

namespace GreyBastion.Domain;

/// <summary>The descriptions of card skills. Pages fill in the numbers.</summary>
internal static class CardDescriptions
{
    /// <summary>
    /// A skill with Poison, Normal and a chance of 20..40 gives "On hit: poison takes about
    /// &lt;VALUE&gt; of the enemy's health in &lt;TIME&gt; s. Chance: &lt;CHANCE&gt;%."
    /// </summary>
    public static string Describe(PreSkill skill)
    {
        // The sentence is dropped only if both ends of the range are 100; a range such as 20..40
        // keeps it. Its leading space parts it from the full stop before it.
        var chance = skill.chance == new SkillRange(100, 100) ? "" : " Chance: <CHANCE>%.";
        // The full stop is added here, so the texts from Effect must not end with one.
        return $"{When(skill)}{Effect(skill)}.{chance}";
    }

    /// <summary>
    /// Each opening ends in a colon and a space, because the effect text follows directly. The
    /// guarded UseItem arm has to stand before the plain one, which would otherwise take the Ammo
    /// case and lose the &lt;HP&gt; limit. Conditions without an arm, None and GunUp among them,
    /// give an empty opening, so the effect text must then read as a sentence by itself.
    /// </summary>
    private static string When(PreSkill skill) =>
        skill.conditionType switch
        {
            ConditionType.UseItem when skill.skillEffectType == Ammo => "Drinking a potion below <HP>% health: ",
            ConditionType.Rage => "Rage attack: ",
            ConditionType.Roll => "Rolling through a hit: ",
            ConditionType.BackStab => "Backstab: ",
            ConditionType.LowHpSelf => "Health below <HP>%: ",
            ConditionType.LowHpEnemy => "Against enemies hurt worse than you: ",
            ConditionType.Normal => "On hit: ",
            ConditionType.OnGetHit => "When hit: ",
            ConditionType.UseItem => "Drinking a potion: ",
            ConditionType.UseUp => "Drinking the last potion: ",
            ConditionType.Dash => "Sprint attack: ",
            ConditionType.SkillAttack => "Skill hit: ",
            _ => "",
        };

    /// <summary>
    /// Arms are tried from the top, so the arms for a certain condition must precede the wildcard
    /// of the same effect. HpUp without a condition reads "Health +&lt;VALUE&gt;", while with
    /// BackStab it becomes healing from the damage dealt. Atk mentions &lt;VALUE2&gt;, the health
    /// it costs, only without a condition. SpRestore with a condition matches no arm of its own and
    /// falls through to the other overload.
    /// </summary>
    private static string Effect(PreSkill skill) =>
        (skill.skillEffectType, skill.conditionType) switch
        {
            (HpUp, ConditionType.None) => "Health +<VALUE>",
            (HpUp, _) => "heals you for <VALUE> of the damage dealt",
            (Atk, ConditionType.None) => "Attack +<VALUE>, health -<VALUE2>",
            (Atk, ConditionType.LowHpEnemy) => "damage +<VALUE>",
            (Atk, _) => "attack +<VALUE>",
            (Ammo, _) => "<VALUE> rounds for every gun",
            (SpRestore, ConditionType.None) => "Starts battles with <VALUE> rage",
            (var effect, _) => Effect(effect),
        };

    /// <summary>
    /// HpUp, Atk and Ammo have no arm here because the caller handles them under every condition.
    /// An effect unknown to both methods yields an empty text, which leaves Describe with just the
    /// opening and a full stop. An arm writes the percent sign itself where CardRows gives a bare
    /// number, as for CriticalChance with 5..10, and omits it where the cell has its own, as for
    /// CriticalDamage with 5..10%. A change to one side therefore needs a look at the other.
    /// </summary>
    private static string Effect(SkillEffectType effect) =>
        effect switch
        {
            FpUp => "restores <VALUE> AP",
            SpRestore => "rage rises to <VALUE>",
            Shield => "the next hit, elements aside, is reduced by <VALUE> and reflected",
            Poison => "poison takes about <VALUE> of the enemy's health in <TIME> s",
            FpDeduct => "takes <VALUE> of the enemy's AP and slows it by as much for 3 s",
            Freezing => "slows the enemy by <VALUE> for <TIME> s",
            ComboAtk => "Each further hit of a combo deals <VALUE> more damage",
            GetItem => "gives a potion (once per battle) and attack +<VALUE>",
            SpUp => "Rage +<VALUE>",
            SpUpOnce => "Rage +<VALUE>, once per battle",
            DefPenetration => "Ignores <VALUE> of the enemy's defense",
            ReactiveArmor => "burns the attacker for <VALUE>",
            CriticalChance => "Critical chance +<VALUE>%",
            CriticalDamage => "Critical damage +<VALUE>",
            DefUp => "Defense +<VALUE>",
            ApUp => "AP +<VALUE>",
            GunUp => "<VALUE> of all shots strike with every element at once",
            HPandDef => "Health +<VALUE>, defense +<VALUE2>",
            HPandAP => "Health +<VALUE>, AP +<VALUE2>",
            DoubleCritical => "Critical chance +<VALUE>%, critical damage +<VALUE2>",
            SPSpeedUp => "Rage builds <VALUE> faster",
            PickCoinUp => "Coins from kills +<VALUE>",
            DashAttackUp => "Sprint attack damage +<VALUE>",
            XPPlus => "XP from kills +<VALUE>",
            RageDamageUp => "Rage damage +<VALUE>",
            DodgeUp => "Dodge chance +<VALUE>",
            BackstabAttackUp => "Backstab damage +<VALUE>",
            AddFireAtk => "Fire attack +<VALUE>",
            AddIceAtk => "Ice attack +<VALUE>",
            AddLightAtk => "Lightning attack +<VALUE>",
            BombDamage => "Bomb damage +<VALUE>",
            APCharge => "AP recovers <VALUE> faster",
            AntiCritical => "Critical defense +<VALUE>%",
            DashAttackUpFA => "Sprint attack damage +<VALUE>, fire attack +<VALUE2>",
            AtkFA => "Attack +<VALUE>, fire attack +<VALUE2>",
            BackstabAttackUpIA => "Backstab damage +<VALUE>, ice attack +<VALUE2>",
            CriticalChanceIA => "Critical chance +<VALUE>%, ice attack +<VALUE2>",
            RageDamageUpLA => "Rage damage +<VALUE>, lightning attack +<VALUE2>",
            CriticalDamageLA => "Critical damage +<VALUE>, lightning attack +<VALUE2>",
            HpUpFD => "Health +<VALUE>, fire defense +<VALUE2>",
            BombDamageFD => "Bomb damage +<VALUE>, fire defense +<VALUE2>",
            DefUpID => "Defense +<VALUE>, ice defense +<VALUE2>",
            AntiCriticalID => "Critical defense +<VALUE>%, ice defense +<VALUE2>",
            DefPenetrationLD => "Ignores <VALUE> of the enemy's defense, lightning defense +<VALUE2>",
            ApUpLD => "AP +<VALUE>, lightning defense +<VALUE2>",
            DoubleDef => "Defense +<VALUE>, critical defense +<VALUE2>%",
            DashCostDown => "Sprinting costs <VALUE> less AP",
            AddFireAtkAndDef => "Fire attack +<VALUE>, fire defense +<VALUE2>",
            AddIceAtkAndDef => "Ice attack +<VALUE>, ice defense +<VALUE2>",
            AddLightAtkAndDef => "Lightning attack +<VALUE>, lightning defense +<VALUE2>",
            Refill => "refills <VALUE> of the missing ammo",
            _ => "",
        };
}
