using GreyBastion.Art;

namespace GreyBastion.Fight;

/// <summary>
/// The defeat screen, after the player or an escorted target died. The player can revive for gems or a rewarded ad, retry the mission, or
/// give up. Each death on a floor removes options.
/// </summary>
public sealed partial class UIDeadHandler : Page
{
    /// <summary>How many deaths on a floor can be undone for gems, and how many by an ad.</summary>
    private const int GemRevives = 1,
        AdRevives = 2;

    private const float Delay = 2,
        Fade = 0.4f;

    private int hint;
    private (string Track, float Volume) lastMusic;

    private static BattleManager Battle => BattleManager.instance!;

    /// <summary>Whether the mission was won after the player had died. Getting up to its end is free, however often he died.</summary>
    private static bool IsWon => BattleBase.instance is { IsWonByTheFallen: true };

    private static Cost RevivePrice => IsWon ? default : Cost.Gems(StaticGemData.getRespawnTotalGem(Battle.CountDead));

    /// <summary>Opens the screen after a short delay.</summary>
    /// <param name="loss">Whose death ended the mission, as a sentence; null for the player's own.</param>
    public static void OpenMenu(string? loss = null)
    {
        if (UIDeadHandler.instance == null)
            new UIDeadHandler(loss).Open().Refresh();
    }

    /// <summary>Closes the screen and restores the HUD and the music.</summary>
    public void CloseMenu()
    {
        CloseMenuByBackToBasement();
        InterfaceManager.instance?.ResumeAllMainUI();
        SoundHandler.PlayBackgroundMusic(lastMusic.Track, lastMusic.Volume);
    }

    /// <summary>Closes the screen without restoring the HUD, for a room change.</summary>
    public void CloseMenuByBackToBasement() => Close();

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
        if (IsWon)
        {
            StartDiamondToRespawn();
            return;
        }
        if (Shortage.Report(RevivePrice))
        {
            SoundHandler.instance?.PlayWrong();
            return;
        }
        UIActionMessageManager.ActionMessage(BattleTexts.ReviveQuestion, RevivePrice, TriggerRespawnInMission);
    }

    /// <summary>Revives the player after a rewarded ad.</summary>
    public void OnClickReviveByVideoAds() => OneAdsManager.PlayAds(StartDiamondToRespawn);

    /// <summary>Restarts the mission for its energy cost.</summary>
    public void RetryButton()
    {
        var mission = Battle.Mission!;
        if (BattleManager.TryStartMission(mission, Restart))
        {
            CloseMenuByBackToBasement();
            Battle.player?.RespawnCharacter(true);
            Battle.RefreshPlayer();
        }

        void Restart()
        {
            BattleBase.instance?.KeepLostLoot();
            Battle.EnterMission(mission);
        }
    }

    /// <summary>Asks whether to give up.</summary>
    public void DeadBackToBasementButton() =>
        UIMessageManager.MakeYesNoBox(BattleBase.instance?.Loss ?? "", BattleTexts.AbandonQuestion, PressCost.Loss, StartBackToBasement);

    /// <inheritdoc/>
    protected override void OnBack()
    {
        if (IsWon)
            DiamondToRespawnButton();
        else
            DeadBackToBasementButton();
    }

    /// <summary>The fight stands still once the screen covers it, for as long as the player thinks.</summary>
    protected override void OnTick()
    {
        if (PausesBattle || Age < Fade)
            return;
        PausesBattle = true;
        BattleBase.instance?.NoteFall();
        Refresh();
    }

    /// <inheritdoc/>
    protected override void OnOpen()
    {
        lastMusic = (SoundHandler.cacheBackgroundMusic, SoundHandler.backgroundMusic?.Volume ?? 1);
        SoundHandler.PlayBackgroundMusic(BattleMusic.Death, 1);
        InterfaceManager.instance?.AreUnitBarsShown = false;
        InterfaceManager.instance?.HideAllMainUI();
        CharacterJoystickHandler.instance?.ResetAttackInput();
        UISpeechManager.instance?.HidTopInstruction(false);
        OnClickHint(SeededRandom.Shared.Range(0, LoadingTexts.TipCount));
    }

    /// <summary>Shows the options that are left at the current death count.</summary>
    public override void Refresh()
    {
        // The store may have raised the energy cap.
        purse.Show([Currency.Energy, Currency.Gems]);
        respawnButton.IsActive = IsWon || Battle.CountDead <= GemRevives;
        respawnButton.Cost = RevivePrice;
        respawnButton.IsCostly = respawnButton.AsksFirst = !IsWon;
        if (IsWon)
            hintText.Text = BattleTexts.GetUpToWin;
        // A mission that is won can't be given up: getting up costs nothing.
        abandonButton.IsActive = !IsWon;
        videoAds.IsActive = !IsWon && Battle.CountDead <= AdRevives;
        var advice = LossStreak.Count >= LossStreak.NeedsAdvice ? PlayEvents.Current.FindAdvice?.Invoke() : null;
        adviceButton.IsActive = advice != null;
        adviceButton.Text = advice?.Text ?? default;
        // Whoever comes back wants to get up.
        adviceButton.Clicked = advice == null ? null : advice.Open + (() => LeadTo(FirstFocus));
        var mission = BattleBase.instance != null ? Battle.Mission : null;
        retryEnergyButton.IsActive = mission != null && !IsWon && !BattleManager.IsLesson && !MapManager.IsDarkZoneScene;
        retryEnergyButton.Cost = mission == null ? default : MissionRules.EnergyOf(mission);
        Button first =
            IsWon ? respawnButton
            : videoAds.IsActive ? videoAds
            : retryEnergyButton.IsActive ? retryEnergyButton
            : abandonButton;
        foreach (Button button in (ReadOnlySpan<Button>)[respawnButton, videoAds, retryEnergyButton, abandonButton])
            button.IsMain = button == first;
        FirstFocus = first;
    }

    private void TriggerRespawnInMission()
    {
        if (Payment.Take(SaveDataManager.GetProfile(), RevivePrice) is { } refusal)
        {
            refusal.Show();
            return;
        }
        CloudAnalyticsManager.ReviveByGems(Battle.missionId);
        FollowerHandler.OnPaidRevive();
        StartDiamondToRespawn();
    }

    private void StartDiamondToRespawn()
    {
        SoundHandler.Play("MenuEffect/equipRunes_Sound");
        CloseMenu();
        InterfaceManager.instance?.AreUnitBarsShown = true;
        Battle.Revive();
    }

    private void StartBackToBasement()
    {
        CloseMenuByBackToBasement();
        BattleBase.instance?.KeepLostLoot();
        Battle.GiveUpMission();
    }
}
