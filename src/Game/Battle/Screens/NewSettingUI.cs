/*
 * Pauses the battle while it is open and offers sound toggles, two camera sliders and a way out
 * that depends on where the player is. A changed setting is written to the preferences at once and
 * passed on to the sound handler or the camera; OnClose then flushes the preferences. Quitting and
 * abandoning ask for confirmation first, and the ways back to hub and basement close the menu
 * before they move the player.
 */
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The pause menu: resume, change a few settings, or leave.</summary>
[Template("Prefabs/UIShare/CB_BaseSetting")]
public sealed class NewSettingUI : DialogPage
{
    /// <summary>The menu for a mission, or for the basement.</summary>
    public NewSettingUI()
        : base(HudTexts.Paused, 440)
    {
        (PausesBattle, HidesLowerPages, HasCloseButton, CloseSound) = (true, true, false, "SoundEffect/CloseMenu");
        Content =
        [
            new TextButton(HudTexts.Resume, Icons.Play)
            {
                IsMain = true,
                Clicked = Close,
                Sound = null,
            },
            new Toggle(HudTexts.Music) { IsOn = SoundHandler.onMusic, Changed = SetMusic },
            new Toggle(HudTexts.SoundEffects) { IsOn = SoundHandler.onSound, Changed = SetSound },
            CameraSetting(HudTexts.CameraSensitivity, nameof(LocalSaveKey.GameSetting_CameraRotationSensitivityValue), 0.1f, 1, 0.5f),
            CameraSetting(HudTexts.CameraDistance, nameof(LocalSaveKey.GameSetting_CameraDistance), 4, 12, 8.5f),
        ];
        Buttons =
        [
            new TextButton(HubTexts.BackToHub)
            {
                // Decided once, when the menu is built: the button shows only in the basement
                // scene.
                IsActive = MapManager.Scene == MapManager.Basement,
                Clicked = () =>
                {
                    Close();
                    MapManager.TeleportFloor(MapManager.Hub);
                },
            },
            BattleManager.IsAtHome
                ? new TextButton(HudTexts.QuitGame, Icons.Cross) { Clicked = OnClickQuit }
                : new TextButton(HudTexts.AbandonMission, Icons.Home)
                {
                    TextColour = Style.Error.Mix(Style.TextColour, 0.25f),
                    Clicked = OnClick_InstantReturn,
                },
        ];
    }

    /// <summary>Asks whether to end the game.</summary>
    public void OnClickQuit() =>
        UIMessageManager.instance?.MakeYesNoBox(GameLanguageManager.GetStringById(AccountTexts.QuitQuestion), "", World.Current.Quit);

    /// <summary>Asks whether to leave the mission. After a win the player leaves normally, with all rewards.</summary>
    public void OnClick_InstantReturn()
    {
        // A won mission has nothing to give up, so its own exit runs without a question. With no
        // battle, or one not yet won, the player must confirm before StartBackToBasement runs.
        if (BattleBase.instance is { isFinishedMission: true } won)
        {
            Close();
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
    protected override void OnClose() => World.Current.Preferences.Flush();

    [PageSample]
    private static void AtHome() => new NewSettingUI().Open();

    [PageSample(Mission = 100101)]
    private static void InMission() => new NewSettingUI().Open();

    private static Column CameraSetting(int text, string key, float min, float max, float defaultValue)
    {
        var slider = new Slider
        {
            Min = min,
            Max = max,
            Value = World.Current.Preferences.GetFloat(key, defaultValue),
        };
        // Attached after Value is set, so filling in the stored value writes nothing back. On a
        // change the preference is stored first, because the camera is then told to read its
        // settings again.
        slider.Changed = value =>
        {
            World.Current.Preferences.Set(key, value);
            v3rdPersonCamera.instance?.ReadSettings();
        };
        return new(2) { Children = [new Note(text, Style.Body), slider] };
    }

    private void StartBackToBasement()
    {
        Close();
        BattleManager.instance?.GiveUpMission();
    }

    private static void SetMusic(bool isOn)
    {
        // The stored value is the reverse of the toggle: 0 means on and 1 means off. Whatever
        // reads this key has to turn it round in the same way.
        World.Current.Preferences.Set(nameof(LocalSaveKey.GameSetting_BackgroundMusicValue), isOn ? 0 : 1);
        SoundHandler.onMusic = isOn;
        if (isOn)
            SoundHandler.ResumeBackgroundMusicIfNeed();
        else
            SoundHandler.StopBackgroundMusic(muteTheSpeaker: true);
    }

    private static void SetSound(bool isOn)
    {
        // Stored in reverse like the music: switching the effects off writes 1.
        World.Current.Preferences.Set(nameof(LocalSaveKey.GameSetting_SoundEffectValue), isOn ? 0 : 1);
        SoundHandler.onSound = isOn;
    }
}
