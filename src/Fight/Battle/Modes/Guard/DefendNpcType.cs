namespace GreyBastion.Fight;

/// <summary>The pose of a defended NPC.</summary>
public enum DefendNpcType
{
    SitAndInjured = 0,
    PickAndCollect = 1,
    RepairAndInstall = 2,
    SitAndTyping = 3,
}
