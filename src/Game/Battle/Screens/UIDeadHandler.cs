namespace GreyBastion.Game;

/// <summary>
/// The player is dead, or what he had to protect is lost. He may stand up again, for gems or for his patience, begin the mission
/// anew, or give up. The more often he dies on a floor, the less is offered.
/// </summary>
public sealed partial class UIDeadHandler : Behaviour
{
    private const int FirstHint = 1401, Hints = 15, PlayerDied = 1109, ChargeLost = 1110, GiveUpQuestion = 7104, RiseQuestion = 7105;
    private const float Delay = 2, Fade = 0.4f;

    private static readonly Sole<UIDeadHandler> sole = new();
    private static readonly WorldLocal<Deaths> deaths = new(static () => new Deaths());

    private int hint, energy;

    /// <summary>The open screen; null while nobody is dead.</summary>
    public static UIDeadHandler? instance => sole.Value;

    private static int CountDead { get => deaths.Value.Count; set => deaths.Value.Count = value; }

    private static BattleManager Battle => BattleManager.instance!;

    private static UserProfile Profile => SaveDataManager.GetProfile();

    /// <summary>A new floor begins: nobody has died on it yet.</summary>
    public static void ResetCountDead() => CountDead = 0;

    /// <summary>Opens the screen, a moment after the blow. A second death meanwhile counts, but changes nothing else.</summary>
    /// <param name="deadType">0 for the player, 1 for whom or what he had to protect, 3 for the player at home.</param>
    public static void OpenMenu(int deadType = 0)
    {
        CountDead++;
        if (instance is { } open)
        {
            open.Offer();
            return;
        }
        SceneObject.Create("Prefabs/UIShare/UIDeadHandler");
        instance!.Begin(deadType);
    }

    /// <summary>Closes it and gives the player his interface back.</summary>
    public void CloseMenu()
    {
        CloseMenuByBackToBasement();
        InterfaceManager.instance?.ResumeAllMainUI();
        MapManager.PlayFloorMusic();
    }

    /// <summary>Closes it, as when another room comes.</summary>
    public void CloseMenuByBackToBasement()
    {
        BackBtnScript.StaticRemoveExit(DeadBackToBasementButton);
        sole.Value = null;
        CommonUtil.DestroyAfter_FadeOutAndDisable(canvasGroup, canvasGroup, Fade);
    }

    /// <summary>Turns to another hint.</summary>
    public void OnClickHint(int step)
    {
        hint = (hint + step + Hints) % Hints;
        hintText.Text = FirstHint + hint;
        Tween.Cancel(hintText);
        Tween.Value(hintText, 0, 1, Fade, opacity => hintText.Opacity = opacity);
    }

    /// <summary>Stands up for gems.</summary>
    public void DiamondToRespawnButton()
    {
        var price = StaticGemData.getRespawnTotalGem(CountDead);
        if (Profile.userGem < price)
        {
            UIMessageManager.instance?.MissingGemPage(price - (int)Profile.userGem, null, canvasGroup);
            SoundHandler.instance?.PlayWrong();
            return;
        }
        UIMessageManager.instance?.MakeYesNoBox(GameLanguageManager.GetStringById(RiseQuestion), "", TriggerRespawnInMission);
    }

    /// <summary>Stands up for some patience.</summary>
    public void OnClickReviveByVideoAds() => OneAdsManager.PlayAds(StartDiamondToRespawn);

    /// <summary>Begins the mission anew, for its energy.</summary>
    public void RetryButton()
    {
        if (BattleManager.TryStartMission(Battle.Mission!))
        {
            CloseMenuByBackToBasement();
            Battle.player?.RespawnCharacter(true);
            Battle.RefreshPlayer();
        }
        else
            ShowMeans();
    }

    /// <summary>Asks whether to give up.</summary>
    public void DeadBackToBasementButton()
    {
        BackBtnScript.StaticAddExit(DeadBackToBasementButton);
        UIMessageManager.instance?.MakeYesNoBox(GameLanguageManager.GetStringById(GiveUpQuestion), "", StartBackToBasement);
    }

    /// <inheritdoc/>
    protected override void OnCreate() => sole.Value = this;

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
        titleText.Text = deadType == 1 ? ChargeLost : PlayerDied;
        OnClickHint(Chance.Shared.Range(0, Hints));
        Offer();
        CommonUtil.FadeInAndShowDelay(canvasGroup, Fade, Delay);
        canvasGroup.TakesInput = false;
        Tween.Delay(canvasGroup, Delay, () =>
        {
            canvasGroup.TakesInput = true;
            BackBtnScript.StaticAddExit(DeadBackToBasementButton);
        });
    }

    /// <summary>What he can still do after so many deaths.</summary>
    private void Offer()
    {
        respawnButton.IsActive = CountDead < 2;
        respawnButton.Price = StaticGemData.getRespawnTotalGem(CountDead);
        videoAds.IsActive = CountDead < 3;
        var mission = BattleBase.instance != null ? Battle.Mission : null;
        retryEnergyButton.IsActive = mission is { missionType: not (>= QuestType.LearnDodge and <= QuestType.AdventureBoss) };
        energy = mission == null ? 0 : ServerCommon.EnergyCostOfMission(mission.missionType, mission.floorId);
        retryEnergyButton.Price = energy;
        ShowMeans();
    }

    private void ShowMeans()
    {
        currentGemText.Text = $"{Profile.userGem:n0}";
        retryEnergyGroup.Text = $"{Profile.playerEnergy} / {Profile.getPlayerEnergyMax()}";
    }

    private void TriggerRespawnInMission()
    {
        MessageMissionHandler.onReviveOK = StartDiamondToRespawn;
        MessageMissionHandler.SendReviveInMissionRequest(CountDead);
    }

    /// <summary>He stands up where he fell, and nothing hurts him for a while.</summary>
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
            player.buffDetector.AddBuffByPercentageValue(BuffType.Invincible, activeTime: 1, totalCount: 5, activeChance: 100, valueScale: 0);
        }
        BattleBase.instance?.SetOnMission(true);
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
