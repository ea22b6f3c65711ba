namespace GreyBastion.Game;

/// <summary>
/// The defeat screen, after the player or an escorted target died. The player can revive for gems or a rewarded ad, retry the mission, or
/// give up. Each death on a floor removes options.
/// </summary>
public sealed partial class UIDeadHandler : Behaviour
{
    private const float Delay = 2,
        Fade = 0.4f;

    private static readonly Singleton<UIDeadHandler> singleton = new();
    private static readonly WorldLocal<Deaths> deaths = new(static () => new Deaths());

    private int hint,
        energy;

    /// <summary>The open screen; null while it is closed.</summary>
    public static UIDeadHandler? instance => singleton.Value;

    private static int CountDead
    {
        get => deaths.Value.Count;
        set => deaths.Value.Count = value;
    }

    private static BattleManager Battle => BattleManager.instance!;

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>Resets the death count for a new floor.</summary>
    public static void ResetCountDead() => CountDead = 0;

    /// <summary>Opens the screen after a short delay. A second death meanwhile only raises the count.</summary>
    /// <param name="deadType">0 for the player, 1 for an escorted or defended target, 3 for the player in the basement.</param>
    public static void OpenMenu(int deadType = 0)
    {
        CountDead++;
        if (instance is { } open)
        {
            open.ShowOptions();
            return;
        }
        SceneObject.Create("Prefabs/UIShare/UIDeadHandler");
        instance!.Begin(deadType);
    }

    /// <summary>Closes the screen and restores the HUD.</summary>
    public void CloseMenu()
    {
        CloseMenuByBackToBasement();
        InterfaceManager.instance?.ResumeAllMainUI();
        MapManager.PlayFloorMusic();
    }

    /// <summary>Closes the screen without restoring the HUD, for a room change.</summary>
    public void CloseMenuByBackToBasement()
    {
        BackBtnScript.StaticRemoveExit(DeadBackToBasementButton);
        singleton.Value = null;
        CommonUtil.DestroyAfter_FadeOutAndDisable(canvasGroup, canvasGroup, Fade);
    }

    /// <summary>Shows the previous or next hint.</summary>
    public void OnClickHint(int step)
    {
        hint = (hint + step + LoadingTexts.TipCount) % LoadingTexts.TipCount;
        hintText.Text = LoadingTexts.FirstTip + hint;
        Tween.Cancel(hintText);
        Tween.Value(hintText, 0, 1, Fade, opacity => hintText.Opacity = opacity);
    }

    /// <summary>Revives the player for gems.</summary>
    public void DiamondToRespawnButton()
    {
        var price = StaticGemData.getRespawnTotalGem(CountDead);
        if (Profile.userGem < price)
        {
            UIMessageManager.instance?.MissingGemPage(price - (int)Profile.userGem, null, canvasGroup);
            SoundHandler.instance?.PlayWrong();
            return;
        }
        UIMessageManager.instance?.MakeYesNoBox(GameLanguageManager.GetStringById(BattleTexts.ReviveQuestion), "", TriggerRespawnInMission);
    }

    /// <summary>Revives the player after a rewarded ad.</summary>
    public void OnClickReviveByVideoAds() => OneAdsManager.PlayAds(StartDiamondToRespawn);

    /// <summary>Restarts the mission for its energy cost.</summary>
    public void RetryButton()
    {
        if (BattleManager.TryStartMission(Battle.Mission!))
        {
            CloseMenuByBackToBasement();
            Battle.player?.RespawnCharacter(true);
            Battle.RefreshPlayer();
        }
        else
            ShowBalances();
    }

    /// <summary>Asks whether to give up.</summary>
    public void DeadBackToBasementButton()
    {
        BackBtnScript.StaticAddExit(DeadBackToBasementButton);
        UIMessageManager.instance?.MakeYesNoBox(GameLanguageManager.GetStringById(BattleTexts.AbandonQuestion), "", StartBackToBasement);
    }

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;

    private void Begin(int deadType)
    {
        SoundHandler.PlayBackgroundMusic(BattleMusic.Death, 1);
        Battle.player?.hpBar?.Owner.IsActive = false;
        InterfaceManager.instance?.DisableBattleMainUI(in_All: true);
        InterfaceManager.instance?.HideAllMainUI();
        UISpeechManager.instance?.HidTopInstruction(false);
        BattleBase.instance?.SetOnMission(false);
        if (Battle.player?.warrior is { } warrior)
            warrior.warriorCurrentHp = 0;
        titleText.Text = deadType == 1 ? BattleTexts.MissionFailed : BattleTexts.YouDied;
        OnClickHint(SeededRandom.Shared.Range(0, LoadingTexts.TipCount));
        ShowOptions();
        CommonUtil.FadeInAndShowDelay(canvasGroup, Fade, Delay);
        canvasGroup.TakesInput = false;
        Tween.Delay(
            canvasGroup,
            Delay,
            () =>
            {
                canvasGroup.TakesInput = true;
                BackBtnScript.StaticAddExit(DeadBackToBasementButton);
            }
        );
    }

    /// <summary>Shows the options that are left at the current death count.</summary>
    private void ShowOptions()
    {
        respawnButton.IsActive = CountDead < 2;
        respawnButton.Price = StaticGemData.getRespawnTotalGem(CountDead);
        videoAds.IsActive = CountDead < 3;
        var mission = BattleBase.instance != null ? Battle.Mission : null;
        retryEnergyButton.IsActive = mission is { missionType: not (>= QuestType.LearnDodge and <= QuestType.AdventureBoss) };
        energy = mission == null ? 0 : ServerCommon.EnergyCostOfMission(mission.missionType, mission.floorId);
        retryEnergyButton.Price = energy;
        ShowBalances();
    }

    private void ShowBalances()
    {
        currentGemText.Text = $"{Profile.userGem:n0}";
        retryEnergyGroup.Text = $"{Profile.playerEnergy}/{Profile.getPlayerEnergyMax()}";
    }

    private void TriggerRespawnInMission()
    {
        MessageMissionHandler.onReviveOK = StartDiamondToRespawn;
        MessageMissionHandler.SendReviveInMissionRequest(CountDead);
    }

    /// <summary>Revives the player on the spot, invincible for a few seconds.</summary>
    private void StartDiamondToRespawn()
    {
        SoundHandler.Play("MenuEffect/equipRunes_Sound");
        CloseMenu();
        if (Battle.player is { } player)
        {
            player.RespawnCharacter(false);
            player.RegenAllHp(true);
            player.RefillAllAmmo();
            player.animatorHandler?.CrossFade("Idle", 0.05f);
            player.warrior!.warriorCurrentHp = player.MaxHp;
            player.buffDetector.AddBuffByPercentageValue(
                BuffType.Invincible,
                activeTime: 1,
                totalCount: 5,
                activeChance: 100,
                valueScale: 0
            );
        }
        BattleBase.instance?.OnRevive();
        SaveDataManager.SaveUserProfile_Locally();
    }

    private void StartBackToBasement()
    {
        CloseMenuByBackToBasement();
        Battle.GiveUpMission();
    }

    private sealed class Deaths
    {
        public int Count;
    }
}
