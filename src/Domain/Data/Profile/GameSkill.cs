namespace GreyBastion.Domain;

/// <summary>A passive skill of the player.</summary>
public sealed class GameSkill : AbstractContent
{
    public int skillId;
    public int skillPositionInPlayer;
    public int skillLv;
    public int skillType;

    /// <summary>The ability that the skill raises.</summary>
    public int skillEffectType;

    public int skillEffectValue;
    public int skillExp;
    public int skillRare;
    public int skillUnlockReq;
    public int skillUnlockLv;
}
