namespace GreyBastion.Game;

/// <summary>The warning before a final wave: the music stops, an alarm sounds, and other music begins.</summary>
internal static class WaveWarning
{
    private const string Music = "BGM/MissionNow",
        Signal = "MenuEffect/Warning";

    public static void Show(SceneObject room)
    {
        SoundHandler.StopBackgroundMusic();
        SoundHandler.Play(Signal);
        UISpeechManager.instance?.ShowSharpNotice(GameLanguageManager.GetStringById(BattleTexts.EliteIncoming), 0);
        Tween.Delay(room, 4, static () => SoundHandler.PlayBackgroundMusic(Music, 1));
    }
}
