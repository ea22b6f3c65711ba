namespace GreyBastion.Domain;

/// <summary>Bonus values of a fighter: what its buffs add up to, or the stats that an enemy is made with.</summary>
public sealed class ExtraAbilitiesData
{
    public float hp;
    public float attack;
    public float defense;
    public float criticalChangeRate;
    public float criticalDamageRate;
    public float dodgeChangeRate;
    public float expBonus;
    public float coinBonus;
    public float walkSpeed = 1;
    public float PenetrationDef;
    public float SoulAtt;
    public float SoulDef;
    public float FreezeSpd = 1;
    public float BloodyAtt;
    public float TimelyDef;
    public float AbideAtt;
    public float ArmorBrokenDef;
    public float AngerAtt;
    public float fireDef;
    public float iceDef;
    public float lightDef;
    public float fireDamage;
    public float iceDamage;
    public float lightDamage;
    public float skillDamage;
}
