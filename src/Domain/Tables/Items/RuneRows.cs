namespace GreyBastion.Domain;

/// <summary>The rune types: the first of five ids, the gear it fits, the stat it raises, and the increase per rarity.</summary>
internal static class RuneRows
{
    public const string Sheet = """
        first  fits      acts              step  name

        20101  Weapon    AddIceAtk         5     Ice Power
        20106  Weapon    AddFireAtk        5     Fire Power
        20111  Weapon    AddLightAtk       5     Lightning Power
        20116  Weapon    AttackUp          3     Strength Power
        20121  Common    CriticalDamage    4     Critical Damage
        20126  HpArmor   BombDamage        1b    Bomb Damage
        20131  Common    SkillDamageUp     2     Skill Damage
        20136  Common    CritDef           4     Critical Defense
        21101  DefArmor  AddIceDef         15    Ice Shield
        21106  DefArmor  AddFireDef        15    Fire Shield
        21111  DefArmor  AddLightDef       15    Lightning Shield
        21116  DefArmor  DefUp             5     Defense
        21121  Common    CriticalChance    4     Critical Chance
        21126  Common    BackstabAttackUp  4     Backstab
        21131  HpArmor   HpUp              5     Health
        """;
}
