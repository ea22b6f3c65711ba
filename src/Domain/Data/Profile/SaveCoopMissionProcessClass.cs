namespace GreyBastion.Domain;

/// <summary>Battles and resets of one week's co-op mission.</summary>
public sealed class SaveCoopMissionProcessClass
{
    public int resetTimes;
    public int battleTimes;
}
