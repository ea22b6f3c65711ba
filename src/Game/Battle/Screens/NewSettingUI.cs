using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The menu of a battle that stands still: go on, turn a few things to one's liking, or leave.</summary>
public sealed class NewSettingUI : Behaviour
{
    private const int GiveUpQuestion = 7104, QuitQuestion = 44013;
    private const float FadeOut = 0.3f;

    private static readonly Sole<NewSettingUI> sole = new();

    private readonly Element canvasGroup;
    private Action? callback;

    private NewSettingUI()
    {
        var settings = World.Current.Preferences;
        canvasGroup = new Shade
        {
            Name = "Settings",
            Tier = Tier.Page,
            Components = [this],
            Children =
            [
                new Panel
                {
                    Width = 440, Padding = 30, Layout = Layout.Column(16), Shadow = 36,
                    Children =
                    [
                        new Label(HudWords.Paused, Style.Title) { IsBold = true, Align = Align.Centre },
                        new TextButton(HudWords.GoOn, Icons.Play) { IsMain = true, Clicked = OnClickExit, Sound = null },
                        new Group { Height = 2 },
                        new Toggle(HudWords.Music) { IsOn = SoundHandler.onMusic, Changed = SetMusic },
                        new Toggle(HudWords.Sound) { IsOn = SoundHandler.onSound, Changed = SetSound },
                        Choice(HudWords.ViewSpeed, nameof(LocalSaveKey.GameSetting_CameraRotationSensitivityValue), 0.1f, 1, 0.5f),
                        Choice(HudWords.ViewDistance, nameof(LocalSaveKey.GameSetting_CameraDistance), 4, 12, 8.5f),
                        new Group { Height = 2 },
                        BattleManager.IsAtHome ? new TextButton(HudWords.LeaveGame, Icons.Cross) { Clicked = OnClickQuit } : new TextButton(HudWords.GiveUp, Icons.Home) { Ink = Style.Refusal.Mix(Style.Ink, 0.25f), Clicked = OnClick_InstantReturn },
                    ],
                },
            ],
        };

        Column Choice(int text, string key, float low, float high, float usual) => new(2)
        {
            Children =
            [
                new Label(text) { Colour = Style.Dim },
                new Slider
                {
                    Low = low, High = high, Value = settings.GetFloat(key, usual),
                    Changed = value =>
                    {
                        settings.Set(key, value);
                        v3rdPersonCamera.instance?.ReadSettings();
                    },
                },
            ],
        };
    }

    /// <summary>Opens the menu. One that still fades away comes back.</summary>
    /// <param name="closed">Runs when it closes, whatever the player chose.</param>
    public static void Open(Action closed)
    {
        if (sole.Value == null)
            SceneObject.Create("Prefabs/UIShare/CB_BaseSetting");
        var menu = sole.Value!;
        menu.callback = closed;
        CommonUtil.FadeInAndShow(menu.canvasGroup, FadeOut);
        BackBtnScript.StaticAddExit(menu.OnClickExit);
    }

    [Template("Prefabs/UIShare/CB_BaseSetting")]
    public static SceneObject Make() => new NewSettingUI().canvasGroup;

    /// <summary>Back to the battle.</summary>
    public void OnClickExit()
    {
        if (!canvasGroup.BlocksTouches)
            return;
        BackBtnScript.StaticRemoveExit(OnClickExit);
        World.Current.Preferences.Flush();
        SoundHandler.Play("SoundEffect/CloseMenu");
        CommonUtil.DestroyAfter_FadeOutAndDisable(canvasGroup, canvasGroup, FadeOut);
        callback?.Invoke();
    }

    /// <summary>Asks whether to end the game.</summary>
    public void OnClickQuit() => UIMessageManager.instance?.MakeYesNoBox(GameLanguageManager.GetStringById(QuitQuestion), "", World.Current.Quit);

    /// <summary>Asks whether to leave the mission. Whoever has won it takes the way out, with all that he won.</summary>
    public void OnClick_InstantReturn()
    {
        if (BattleBase.instance is { isFinishedMission: true } won)
        {
            OnClickExit();
            won.ExitMissionButton();
        }
        else
            UIMessageManager.instance?.MakeYesNoBox(GameLanguageManager.GetStringById(GiveUpQuestion), "", StartBackToBasement);
    }

    /// <inheritdoc/>
    protected override void OnCreate() => sole.Value = this;

    private void StartBackToBasement()
    {
        OnClickExit();
        BattleManager.instance?.GiveUpMission();
    }

    private static void SetMusic(bool isOn)
    {
        World.Current.Preferences.Set(nameof(LocalSaveKey.GameSetting_BackgroundMusicValue), isOn ? 0 : 1);
        SoundHandler.onMusic = isOn;
        if (isOn)
            SoundHandler.ResumeBackgroundMusicIfNeed();
        else
            SoundHandler.StopBackgroundMusic(muteTheSpeaker: true);
    }

    private static void SetSound(bool isOn)
    {
        World.Current.Preferences.Set(nameof(LocalSaveKey.GameSetting_SoundEffectValue), isOn ? 0 : 1);
        SoundHandler.onSound = isOn;
    }
}
