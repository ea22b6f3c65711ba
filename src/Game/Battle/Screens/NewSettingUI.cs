using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The pause menu: resume, change a few settings, or leave.</summary>
public sealed class NewSettingUI : Behaviour
{
    private const float FadeOut = 0.3f;

    private static readonly Singleton<NewSettingUI> singleton = new();

    private readonly Element canvasGroup;
    private Action? callback;

    private NewSettingUI()
    {
        var settings = World.Current.Preferences;
        canvasGroup = new Backdrop
        {
            Name = "Settings",
            Tier = Tier.Page,
            Components = [this],
            Children =
            [
                new Panel
                {
                    Width = 440,
                    Padding = 30,
                    Layout = Layout.Column(16),
                    Shadow = 36,
                    Children =
                    [
                        new Label(HudTexts.Paused, Style.Title) { IsBold = true, Align = Align.Centre },
                        new TextButton(HudTexts.Resume, Icons.Play)
                        {
                            IsMain = true,
                            Clicked = OnClickExit,
                            Sound = null,
                        },
                        new Group { Height = 2 },
                        new Toggle(HudTexts.Music) { IsOn = SoundHandler.onMusic, Changed = SetMusic },
                        new Toggle(HudTexts.SoundEffects) { IsOn = SoundHandler.onSound, Changed = SetSound },
                        Setting(HudTexts.CameraSensitivity, nameof(LocalSaveKey.GameSetting_CameraRotationSensitivityValue), 0.1f, 1, 0.5f),
                        Setting(HudTexts.CameraDistance, nameof(LocalSaveKey.GameSetting_CameraDistance), 4, 12, 8.5f),
                        new Group { Height = 2 },
                        BattleManager.IsAtHome
                            ? new TextButton(HudTexts.QuitGame, Icons.Cross) { Clicked = OnClickQuit }
                            : new TextButton(HudTexts.AbandonMission, Icons.Home)
                            {
                                TextColour = Style.Error.Mix(Style.TextColour, 0.25f),
                                Clicked = OnClick_InstantReturn,
                            },
                    ],
                },
            ],
        };

        Column Setting(int text, string key, float low, float high, float defaultValue) =>
            new(2)
            {
                Children =
                [
                    new Label(text) { Colour = Style.Dim },
                    new Slider
                    {
                        Min = low,
                        Max = high,
                        Value = settings.GetFloat(key, defaultValue),
                        Changed = value =>
                        {
                            settings.Set(key, value);
                            v3rdPersonCamera.instance?.ReadSettings();
                        },
                    },
                ],
            };
    }

    /// <summary>Opens the menu, reusing one that is still fading out.</summary>
    /// <param name="closed">Runs when it closes, whatever the player chose.</param>
    public static void Open(Action closed)
    {
        if (singleton.Value == null)
            SceneObject.Create("Prefabs/UIShare/CB_BaseSetting");
        var menu = singleton.Value!;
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
    public void OnClickQuit() =>
        UIMessageManager.instance?.MakeYesNoBox(GameLanguageManager.GetStringById(AccountTexts.QuitQuestion), "", World.Current.Quit);

    /// <summary>Asks whether to leave the mission. After a win the player leaves normally, with all rewards.</summary>
    public void OnClick_InstantReturn()
    {
        if (BattleBase.instance is { isFinishedMission: true } won)
        {
            OnClickExit();
            won.ExitMissionButton();
        }
        else
            UIMessageManager.instance?.MakeYesNoBox(
                GameLanguageManager.GetStringById(BattleTexts.AbandonQuestion),
                "",
                StartBackToBasement
            );
    }

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;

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
