namespace GreyBastion.LocalServer;

/// <summary>Pays the main quest's stages, the beginner's goals, the daily tasks and their milestones.</summary>
internal static class QuestRules
{
    [Rule(ActionType.RequestToGetMainQuestReward)]
    private static Reply ClaimStage(Request request)
    {
        var (profile, stage) = (request.Profile, MainQuest.Stages[request.Number() - 1]);
        return Gifts.Refuse(stage.State(profile))
            ?? Reply.With(
                new GameActionMultData
                {
                    data = $"{stage.Number + 1}",
                    data2 = $"{(long)profile.userGem + stage.Gems}",
                    data3 = $"{stage.Gift}",
                    data4 = $"{(int)stage.Emote}",
                    data5 = $"{(long)profile.userSoul + MainQuest.AbilityPoints}",
                }
            );
    }

    [Rule(ActionType.RequestCollectTutorReward)]
    private static Reply ClaimGoal(Request request)
    {
        var index = request.Number();
        return Gifts.Refuse(TutorMissionHelper.State(request.Profile, index))
            ?? Reply.With(
                new MessageMissionEnd
                {
                    latestIntroStep = index + 1,
                    loot = [.. TutorMissionHelper.listOfTutorMission[index].Rewards.Select(static reward => Stack(reward))],
                }
            );
    }

    [Rule(ActionType.RequestToGetDailyReward)]
    private static Reply ClaimTask(Request request)
    {
        var task = DailyTasks.Offered(isSolo: true).First(task => (int)task.Kind == request.Number());
        return Gifts.Refuse(task.State(request.Profile))
            ?? Reply.With(
                new GameActionMultData
                {
                    data = $"{task.Reward.ID}",
                    data2 = $"{task.Reward.Value}",
                    data3 = $"{(int)task.Kind}",
                }
            );
    }

    [Rule(ActionType.RequestGetDailyMilestone)]
    private static Reply ClaimMilestone(Request request)
    {
        var (profile, index) = (request.Profile, request.Read<CommonClassN1N2>().n1);
        if (Gifts.Refuse(DailyMilestones.State(profile, index, isSolo: true)) is { } refusal)
            return refusal;
        if (index != DailyMilestones.Collected(profile))
            return new Refusal(QuestTexts.EarlierFirst);
        var reward = DailyMilestones.GetRewardForMileStone(profile, index, isSolo: true);
        return Reply.With(
            new IntD123
            {
                int1 = reward.ID,
                int2 = reward.Value,
                int3 = index + 1,
            }
        );
    }

    [Rule(ActionType.RequestToGetDailyProgress)]
    private static Reply TellProgress(Request request)
    {
        var pairs = request
            .Profile.userSettingMap.Where(static setting =>
                setting.Key >= DailyTasks.COLLECTEDDAILYMILESTONEID && setting.Key <= DailyTasks.SettingOf(DailyMission.KillEnemy)
            )
            .Select(static setting => FormattableString.Invariant($"{setting.Key}={setting.Value}"));
        return Reply.With(new GameActionWithData { data = string.Join('#', pairs) });
    }

    private static GameItem Stack(RewardsItemClass reward)
    {
        var item = StaticWeaponData.instance.CloneItem(reward.ID)!;
        item.carryNumber = reward.Value;
        return item;
    }

    /// <summary>The login days choose the milestones' rewards.</summary>
    [OnNewDay]
    private static void CountLoginDay(UserProfile profile) => profile.userLoginDays++;
}
