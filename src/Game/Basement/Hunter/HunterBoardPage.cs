using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The hunter board: every stage of the hunter tasks with its goals and reward.</summary>
public sealed class HunterBoardPage : DialogPage
{
    private readonly Row stages = new(12);

    /// <summary>The board, for the player's warrior.</summary>
    public HunterBoardPage()
        : base(HomeBaseTexts.HunterTasks, width: 1160) => Content = [stages];

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <inheritdoc/>
    public override void Refresh() => stages.SetChildren(StaticBasementRewardData.basementDict.Values.Select(Stage));

    [AtSpot(BasementSpot.HunterBoard)]
    private static SpotLink AtBoard() =>
        new(HomeBaseTexts.HunterTasks, static () => new HunterBoardPage().Open())
        {
            IsShown = static () => BasementProgress.HasHunterTasks(Profile),
            Badge = static () => HunterTasks.CanCollect(Profile) ? 1 : 0,
        };

    private Section Stage(BasementReward stage)
    {
        var (isClaimed, isCurrent) = (stage.rewardId <= Profile.basementRewardId, stage.rewardId == Profile.basementRewardId + 1);
        return new()
        {
            Width = 267,
            Layout = Layout.Column(22),
            Line = isCurrent ? Style.Accent : Style.Line,
            Opacity = isCurrent ? 1 : Style.DisabledOpacity,
            Children =
            [
                new Heading(GameLanguageManager.Format(HomeBaseTexts.Stage, ("<VALUE>", stage.rewardId))) { Align = Align.Centre },
                new RewardRow([DisplayItems.Of(StaticWeaponData.GEM_ITEMID, stage.rewardValue)!], 110, Align.Centre),
                new HunterGoals(
                    HunterTasks
                        .Goals(stage, StaticHelper.GetCurrentWarrior())
                        .Select(goal => isClaimed ? goal with { Progress = goal.Target } : goal),
                    16
                ),
                new TextButton(
                    isClaimed ? HomeBaseTexts.Claimed : HomeBaseTexts.Claim,
                    isClaimed ? Icons.Tick
                        : isCurrent ? null
                        : Icons.Lock
                )
                {
                    IsMain = isCurrent,
                    DisabledReason = () =>
                        isClaimed ? HomeBaseTexts.Claimed
                        : !isCurrent ? HomeBaseTexts.StageLocked
                        : HunterTasks.CanCollect(Profile) ? 0
                        : HomeBaseTexts.GoalsNotMet,
                    Clicked = WhileOpen(BasementHunterTask.OnClickCollect),
                },
            ],
        };
    }
}
