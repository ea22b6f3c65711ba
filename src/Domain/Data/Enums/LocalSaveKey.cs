namespace GreyBastion.Domain;

/// <summary>The settings kept on this device; the member name is the key in the preference store.</summary>
public enum LocalSaveKey
{
    GameSetting_GameLanaguageValue = 0,
    GameSetting_FrameRateValue = 1,
    GameSetting_NotificationValue = 2,
    GameSetting_GraphicValue = 3,
    GameSetting_BackgroundMusicValue = 4,
    GameSetting_SoundEffectValue = 5,
    GameSetting_CameraRotationSensitivityValue = 6,
    GameSetting_CameraRotationOppositeValue = 7,
    GameSetting_AimAssist = 8,
    GameSetting_BloodFX = 9,
    GameSetting_SpecialEffect = 10,
    GameSetting_CameraDistance = 11,
    GameSetting_MorphResolution = 12,
    GameSetting_ShootingAutoShoot = 13,
    GameSetting_CameraFocusTagetSpeed = 14,
    GameSetting_HoldToEscape = 15,
    GameSetting_PressTwice = 16,
    GameSetting_Rumble = 17,
}
