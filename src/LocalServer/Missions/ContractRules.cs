namespace GreyBastion.LocalServer;

/// <summary>The rules of contract missions.</summary>
internal static class ContractRules
{
    /// <summary>Answers with the contract, its level and a seed. A contract is won only once.</summary>
    [Rule(ActionType.RequestStartContractMission)]
    private static Reply Start(Request request) =>
        StaticMapMissionData.GetMissionById(request.Number()) is { contractReward: > 0 } contract
        && !request.Profile.userMissionData.ContainsKey(contract.missionId)
            ? Reply.With(
                new GameActionMultData
                {
                    actionType = request.Code,
                    data = $"{contract.missionId}",
                    data2 = $"{contract.suggestedLv}",
                    data3 = "0",
                    data4 = $"{SeededRandom.Shared.Range(10000, 99999)}",
                }
            )
            : Refusal.Failed;

    /// <summary>Answers with the contract, the story step, the item won, and the coins and experience. A rematch pays nothing.</summary>
    [Rule(ActionType.RequestCompleteContractMission)]
    private static Reply Complete(Request request)
    {
        if (
            StaticMapMissionData.GetMissionById(request.Number()) is not { contractReward: > 0 } contract
            || request.Numbers("data4") is not [>= 0 and var coins, >= 0 and var xp]
        )
            throw new FormatException("The report names no contract, or impossible gains");
        var isFirstWin = request.Profile.userMissionData.TryAdd(contract.missionId, 1);
        StoryLadder.Advance(request.Profile);
        return Reply.With(
            new GameActionMultData
            {
                actionType = request.Code,
                data = $"{contract.missionId}",
                data2 = $"{request.Profile.userIntroStep}",
                data3 = isFirstWin ? $"{contract.contractReward}" : "0",
                data4 = isFirstWin ? $"{coins}#{xp}" : "0#0",
            }
        );
    }
}
