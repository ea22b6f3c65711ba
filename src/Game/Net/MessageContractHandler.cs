namespace GreyBastion.Game;

/// <summary>The requests of contract missions.</summary>
public static class MessageContractHandler
{
    private static readonly WorldLocal<State> state = new(static () => new State());

    /// <summary>Called once with the id of the finished contract and the item that it paid.</summary>
    public static Action<int, int>? onContractMissionEnd
    {
        get => state.Value.End;
        set => state.Value.End = value;
    }

    /// <summary>Reports a won contract, which pays its item and what was collected in it.</summary>
    public static void SendCompleteContractMission(int contractId, int coinGain, int xpGain)
    {
        var (profile, item) = (SaveDataManager.GetProfile(), StaticMapMissionData.GetMissionById(contractId)!.contractReward);
        ServerCommon.AddCoin(coinGain);
        profile.userExp += xpGain;
        InventoryDataManager.AddItemToInventory(profile, item, 1);
        profile.userMissionData.TryAdd(contractId, 1);
        SaveDataManager.SaveUserProfile_Locally();
        (var callback, onContractMissionEnd) = (onContractMissionEnd, null);
        callback?.Invoke(contractId, item);
    }

    private sealed class State
    {
        public Action<int, int>? End;
    }
}
