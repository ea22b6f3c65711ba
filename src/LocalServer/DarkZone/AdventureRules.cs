namespace GreyBastion.LocalServer;

/// <summary>The start and the end of a dark-zone run.</summary>
internal static class AdventureRules
{
    [Rule(ActionType.RequestAdventureStart)]
    private static Reply Start(Request request)
    {
        var profile = request.Profile;
        if (DarkZoneArea.Of(request.Number()) is not { } area || !area.IsOpen(profile))
            return new Refusal(DarkZoneTexts.NotReached);
        if (area.AttemptsLeft(profile) == 0)
            return new Refusal(RequestTexts.NoBattlesLeft);
        if (Payment.Take(profile, area.Energy) is { } refusal)
            return refusal;
        return Reply.With(
            new MessageAdventure
            {
                missionId = area.Number,
                foodLeft = DarkZoneArea.MaxOxygenValue(profile.adventureLv),
                startMapId = area.RoomId,
                randomSeedId = SeededRandom.Shared.Range(10000, 99999),
                energyLeft = profile.playerEnergy,
            }
        );
    }

    /// <summary>Pays the run that was started last. Coins, experience and gems are answered as new totals.</summary>
    [Rule(ActionType.RequestAdventureEnd)]
    private static Reply End(Request request)
    {
        var (profile, coins, grade) = (request.Profile, request.Number("data2"), request.Number("data6"));
        if (
            DarkZoneArea.Of(profile.gameTracker.lastMissionId) is not { Number: var id } area
            || coins < 0
            || request.Numbers("data3") is not [_, >= 0 and var xp, ..]
        )
            return Refusal.Failed;

        var oldScore = profile.userMissionData.GetValueOrDefault(id);
        var score = profile.userMissionData[id] = MissionRules.BestAreaScore(oldScore, grade);
        var reward = score == MissionRules.ThreeStars && oldScore != score ? StaticFloorLootDataNew.threeStarReward[id] : 0;
        StoryLadder.Advance(profile);
        return Reply.With(
            new MessageMissionEnd
            {
                status = "OK",
                missionId = id,
                score = score,
                addCoin = (int)Math.Min(int.MaxValue, profile.userCoin + coins),
                addExp = (int)profile.userExp + xp,
                addGem = (int)profile.userGem + Math.Max(0, -reward),
                threeStarReward = reward == 0 ? "" : $"{reward}#0",
                loot = [.. request.Numbers("data4").Zip(request.Numbers("data5"), Loot).OfType<GameItem>()],
                reachFloor = Math.Max(profile.adventureLastArea, Math.Min(DarkZoneArea.All.Count, area.Number + 1)),
                latestIntroStep = profile.userIntroStep,
                battleTimes = (profile.userMissionBattleTimes.GetValueOrDefault(id)?.battleTimes ?? 0) + 1,
            }
        );
    }

    private static GameItem? Loot(int itemId, int level)
    {
        if (StaticWeaponData.instance.CloneItem(itemId) is not { } item)
            return null;
        item.setItemMainLevel(Math.Max(1, level));
        item.carryNumber = MissionRules.NumberOfMaterial(item);
        return MissionItemGenerator.InitBasicAndAddOn(item, null, isLock: true);
    }
}
