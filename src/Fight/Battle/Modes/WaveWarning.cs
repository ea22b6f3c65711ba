namespace GreyBastion.Fight;

/// <summary>The warning before a final wave: the music stops, an alarm sounds, and other music begins.</summary>
internal static class WaveWarning
{
    private const string Music = "BGM/MissionNow",
        Signal = "MenuEffect/Warning";

    public static void Show(SceneObject room)
    {
        SoundHandler.StopBackgroundMusic();
        SoundHandler.PrepareMusic(Music);
        SoundHandler.Play(Signal);
        UISpeechManager.instance?.ShowSharpNotice(GameLanguageManager.GetStringById(BattleTexts.EliteIncoming), 0);
        Tween.Delay(room, 4, Begin);
    }

    /// <summary>Starts the wave's music, unless the player has died or won in the meantime.</summary>
    private static void Begin()
    {
        if (BattleBase.instance is { onMission: true })
            SoundHandler.PlayBackgroundMusic(Music, 1);
    }
}
