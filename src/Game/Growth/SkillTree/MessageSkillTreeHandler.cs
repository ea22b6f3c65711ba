namespace GreyBastion.Game;

/// <summary>Changes the passive skill tree. Each request tells whether it worked.</summary>
public static class MessageSkillTreeHandler
{
    /// <summary>Raises a node by one level, for stars.</summary>
    public static bool SendSkillTreeUpgradeRequest(SkillTreeType node) =>
        MessageUpgradeHandler.Apply(SkillTreeServerManager.HandlerSkillTreeUpgradeMessage(SaveDataManager.GetProfile(), node));

    /// <summary>Takes all stars back, for gems.</summary>
    public static bool SendSkillTreeResetRequest() =>
        MessageUpgradeHandler.Apply(SkillTreeServerManager.HandlerSkillTreeResetMessage(SaveDataManager.GetProfile()));
}
