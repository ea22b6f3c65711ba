using static GreyBastion.Domain.LocalSaveKey;

namespace GreyBastion.Game;

/// <summary>Puts the device's settings into effect.</summary>
public static class StaticGameSettingHandler
{
    /// <summary>Applies every setting. What isn't in the scene yet reads its settings when it is created.</summary>
    public static void InitSettingValue()
    {
        foreach (var key in Enum.GetValues<LocalSaveKey>())
            Apply(key);
    }

    /// <summary>Stores a setting and applies it.</summary>
    public static void Change(LocalSaveKey key, int value)
    {
        LocalSaveManager.SetInt(key, value);
        Apply(key);
        if (key == GameSetting_MorphResolution)
            Change(GameSetting_GraphicValue, value);
        else if (key == GameSetting_NotificationValue)
            MyMobileLocalNotification.Renew();
        else if (key == GameSetting_Rumble)
            HitFeedback.Rumble(0.7f, 0.7f, 0.2f);
    }

    /// <inheritdoc cref="Change(LocalSaveKey, int)"/>
    public static void Change(LocalSaveKey key, float value)
    {
        LocalSaveManager.SetFloat(key, value);
        Apply(key);
    }

    private static void Apply(LocalSaveKey key)
    {
        var (stage, value) = (World.Current.Stage, LocalSaveManager.GetInt(key));
        switch (key)
        {
            case GameSetting_FrameRateValue:
                stage.FrameRate = value == 0 ? 60 : 30;
                break;
            case GameSetting_GraphicValue:
                stage.Level = value;
                break;
            case GameSetting_MorphResolution:
                stage.Detail = value;
                break;
            case GameSetting_SpecialEffect:
                stage.HasPostEffects = value == 1;
                break;
            case GameSetting_BackgroundMusicValue when SoundHandler.onMusic != (value == 0):
                SetMusic(value == 0);
                break;
            case GameSetting_SoundEffectValue:
                SoundHandler.onSound = value == 0;
                break;
            case GameSetting_BloodFX:
                BloodStain.RefreshAll();
                break;
            case GameSetting_AimAssist:
                EnemyTargetHandler.instance?.onAimAssist = value == 0;
                break;
            case GameSetting_CameraDistance
            or GameSetting_CameraRotationSensitivityValue
            or GameSetting_CameraRotationOppositeValue
            or GameSetting_CameraFocusTagetSpeed:
                v3rdPersonCamera.instance?.ReadSettings();
                break;
        }
    }

    private static void SetMusic(bool isOn)
    {
        SoundHandler.onMusic = isOn;
        if (isOn)
            SoundHandler.ResumeBackgroundMusicIfNeed();
        else
            SoundHandler.StopBackgroundMusic(muteTheSpeaker: true);
    }
}
