namespace GreyBastion.Fight;

/// <content>Victory: the announcement and the rewards.</content>
public abstract partial class BattleBase
{
    private const float ContractExitDelay = 1;

    private (int, int, int, int) noted;

    /// <summary>Whether it is won, even if its last cut-scene still plays.</summary>
    public virtual bool IsWon => isFinishedMission || noted != default;

    /// <summary>What the next start pays if the game ends after the win; null for a mode that pays nothing.</summary>
    protected virtual UnpaidWin? PendingWin =>
        MissionRules.IsContract(Battle.missionId)
            ? new()
            {
                request = ContractReport,
                kills = killedEnemyInThisMission,
                bosses = killedBossInThisMission,
            }
        : Battle.Mission != null ? UnpaidWin.Of(Report)
        : null;

    private GameActionMultData ContractReport => MessageContractHandler.ReportOf(Battle.missionId, rewardGold, CurrentGainedExp);

    /// <summary>Changes with everything that the player finds.</summary>
    private (int, int, int, int) Worth => (rewardGold, rewardItems.Count, CurrentGainedExp, Score());

    private MissionReport Report =>
        new(Battle.missionId)
        {
            Score = Score(),
            Coins = rewardGold,
            CoinBonus = highestCoinBonus,
            Experience = CurrentGainedExp,
            AllExperience = rewardExp,
            Loot = rewardItems,
            Stars = rewardItemStars,
            HeldItem = missionAdsRewardIndex,
            Kills = killedEnemyInThisMission,
            Bosses = killedBossInThisMission,
            Boxes = OpenedChests,
        };

    /// <summary>Wins the mission, or the contract if it is one. Further calls do nothing.</summary>
    protected void FinishedMission()
    {
        if (isFinishedMission)
            return;
        isFinishedMission = true;
        onMission = false;
        NoteWin();
        PlayerFeedback.instance!.OnMissionWon();
        BattleQuestCounterManager.instance.PauseTimer();
        InterfaceManager.instance!.targetHpBar.DisableHpBar();
        UISpeechManager.instance!.ClearLastTopInstruction();
        if (questType != QuestType.KillBoss)
        {
            SoundHandler.Play("QTE_Success");
            Tween.Delay(
                Owner,
                0.5f,
                () =>
                {
                    UISpeechManager.instance!.ShowSharpNotice(GameLanguageManager.GetStringById(BattleTexts.MissionComplete), 1);
                    SoundHandler.Play("Male_MissionCompleted");
                }
            );
        }
        SaveDataManager.Global_Save_Lock_Use_Carefully = false;
        if (Battle.player is { } player)
            player.Action.isInvincible = true;
        AssignFinishAction(MissionRules.IsContract(Battle.missionId) ? ReportContract : ReportMission);
        StartRoutine(EndWhenLooted());
    }

    /// <summary>Wins at once, whatever is left to do; for the developer tools.</summary>
    public virtual void WinNow()
    {
        StopRoutines();
        Tween.Cancel(Owner);
        FinishedMission();
    }

    /// <summary>Pays a won mission that isn't a contract, and shows the victory.</summary>
    protected virtual void ReportMission()
    {
        var result = GameMissionManager.CompleteMission(Report);
        // The profile has it now, or never will.
        CurrentGainedExp = 0;
        if (result != null)
            QP_MainStoryVictory.ShowVictory(Battle.Mission!, result);
        else
            LeaveUnpaid();
    }

    /// <summary>
    /// Writes down what the mission pays if the player leaves now, so that neither a crash nor a power cut takes it. What lies about counts
    /// and goes on lying there. A mode that ends with a cut-scene calls it before that.
    /// </summary>
    protected void NoteWin() => WithAllFinds(WriteWin);

    private void WriteWin()
    {
        if (PendingWin is not { } win)
            return;
        noted = Worth;
        SaveDataManager.GetProfile().unpaidWin = win;
        SaveDataManager.SaveInBackground();
    }

    /// <summary>Notes what the player still finds after a win, until he leaves.</summary>
    private void NoteFinds()
    {
        if (noted == default)
            return;
        WithAllFinds(() =>
        {
            if (noted != Worth)
                WriteWin();
        });
    }

    private void ReportContract()
    {
        MessageContractHandler.onContractMissionEnd = OnCompleteContractMission;
        MessageManager.SendAction(
            ContractReport,
            onEnd: isPaid =>
            {
                if (isPaid)
                    Tween.Delay(this, ContractExitDelay, Battle.GiveUpMission);
                else
                    LeaveUnpaid();
            }
        );
    }

    /// <summary>Says that the result was refused, then leads home. Nothing happens if the player has already left, such as for the title.</summary>
    protected void LeaveUnpaid()
    {
        if (instance == this)
            RequestNotices.ShowForced(RequestTexts.ResultRefused, GoHome);

        void GoHome()
        {
            if (instance == this)
                Battle.GiveUpMission();
        }
    }

    private void OnCompleteContractMission(int contractId, int itemGain)
    {
        ClearRewards();
        CurrentGainedExp = 0;
        if (itemGain > 0)
            UISpeechManager.instance!.ShowSharpNotice($"+1 {GameLanguageManager.GetStringById(itemGain)}", 1);
    }

    /// <summary>5 for both challenges, 2 or 3 for one, else 1.</summary>
    protected static int Score() =>
        (UIMissionObjectiveInGame.IsMet(1), UIMissionObjectiveInGame.IsMet(2)) switch
        {
            (true, true) => 5,
            (true, false) => 2,
            (false, true) => 3,
            _ => 1,
        };
}
