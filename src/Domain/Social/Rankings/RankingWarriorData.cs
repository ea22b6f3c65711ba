namespace GreyBastion.Domain;

/// <summary>A ranked player's combat summary.</summary>
public sealed class RankingWarriorData : StandardPlayerInfo
{
    public string userUUID = "";
    public int userLv;
    public float warriorMaxHp;
    public int warriorVigor;
    public int warriorStrength;
    public int warriorStamina;
    public int warriorResistance;
    public int warriorAccuracy;
    public int warriorIntelligence;
    public float warriorSpeed;
    public float warriorAtk;
    public float warriorDef;
    public float warriorCriticalChance;
    public float warriorCriticalDamage;
    public int warriorBodyId;
    public Dictionary<EffectType, int> warriorEggs = [];
    public Dictionary<SkillTreeType, int> userSkillTree = [];
    public PVP_TotalRecordClass pvpTotalRecord = new();
    public Dictionary<RankingType, long> userRanking = [];
}
