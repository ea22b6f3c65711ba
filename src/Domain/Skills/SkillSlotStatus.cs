namespace GreyBastion.Domain;

/// <summary>The state of one level of a passive skill.</summary>
public enum SkillSlotStatus
{
    Locked = -1,
    Available,
    Unlocked,
}
