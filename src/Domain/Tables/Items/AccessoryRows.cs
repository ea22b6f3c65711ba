namespace GreyBastion.Domain;

/// <summary>The accessory types: the first of five ids, the stat it raises, and the amounts from Worn to Legendary.</summary>
internal static class AccessoryRows
{
    public const string Sheet = """
        first  acts            amounts          name

        10001  HpUp            10,20,35,45,60   Heart Charm
        10006  AttackUp        7,15,20,25,35    Fist Charm
        10011  CriticalChance  3,5,8,10,15      Eye Charm
        10016  CriticalDamage  20,35,60,80,100  Fang Charm
        10021  DefUp           7,12,16,20,25    Shield Charm
        10026  ApUp            10,20,30,40,50   Breath Charm
        10031  PickCoinUp      10,20,30,40,50   Magnet Charm
        10036  XPPlus          10,20,30,40,50   Quill Charm
        10051  SkillDamageUp   10,20,30,40,50   Star Charm
        10056  PotionEffectUp  4,8,12,16,20     Vial Charm
        10061  DodgeUp         2,4,6,8,10       Feather Charm
        10066  DashAttackUp    2,4,6,8,10       Spur Charm
        """;
}
