using System.Globalization;

namespace GreyBastion.Game;

/// <summary>The requests of contract missions.</summary>
public static class MessageContractHandler
{
    private static readonly ReplyCallback<Action<int, int>> contractEnded = new();

    /// <summary>Runs once, with the id of the finished contract and the item that it paid.</summary>
    public static Action<int, int>? onContractMissionEnd
    {
        get => contractEnded.Value;
        set => contractEnded.Value = value;
    }

    /// <summary>Reports a won contract, which pays its item and the coins and experience that were collected in it.</summary>
    /// <param name="onEnd">Told whether the request was answered.</param>
    public static void SendCompleteContractMission(int contractId, int coinGain, int xpGain, Action<bool>? onEnd = null) =>
        MessageManager.SendAction(
            new GameActionMultData
            {
                actionType = ActionType.RequestCompleteContractMission,
                data = $"{contractId}",
                data4 = $"{coinGain}#{xpGain}",
            },
            onEnd: onEnd
        );

    [ReplyHandler(ActionType.RequestCompleteContractMission)]
    private static void HandleContractMissionEnd(GameActionMultData reply)
    {
        var profile = SaveDataManager.GetProfile();
        var (contractId, itemId) = (Number(reply.data), Number(reply.data3));
        var gains = Array.ConvertAll(reply.data4!.Split('#'), Number);
        ServerCommon.AddCoin(gains[0]);
        profile.userExp += gains[1];
        InventoryDataManager.AddItemToInventory(profile, itemId, 1);
        profile.userMissionData.TryAdd(contractId, 1);
        profile.userIntroStep = Number(reply.data2);
        SaveDataManager.SaveUserProfile_Locally();
        contractEnded.Take()?.Invoke(contractId, itemId);
    }

    private static int Number(string? text) => int.Parse(text!, CultureInfo.InvariantCulture);
}
