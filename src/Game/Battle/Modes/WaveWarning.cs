namespace GreyBastion.Game;

/// <summary>The warning before a final wave: the music stops, an alarm sounds, and other music begins.</summary>
internal static class WaveWarning
{
    private const string Music = "BGM/MissionNow",
        Signal = "MenuEffect/Warning";

    /// <summary>The text id of the warning.</summary>
    public const int Title = 7914;

    public static void Show(SceneObject room)
    {
        SoundHandler.StopBackgroundMusic();
        SoundHandler.Play(Signal);
        UISpeechManager.instance?.ShowSharpNotice(GameLanguageManager.GetStringById(Title), 0);
        Tween.Delay(room, 4, static () => SoundHandler.PlayBackgroundMusic(Music, 1));
    }
}
