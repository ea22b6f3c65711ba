namespace GreyBastion.Domain;

/// <summary>One match of the player.</summary>
public sealed class PVP_RecordData : AbstractContent
{
    public DateTime RecordDateTime;
    public MultiPlayMode MultiPlayMode;
    public int kill;
    public int Death;
    public int Assist;
    public int Score;
    public PVP_ResultType Result;
    public int Damage;
    public int GetDamage;
    public int BattleRank;
}
