namespace GreyBastion.Game;

/// <summary>Something big is coming: the music falls silent, a warning sounds, and other music begins.</summary>
internal static class WaveWarning
{
    private const string Music = "BGM/MissionNow", Signal = "MenuEffect/Warning";

    /// <summary>What the player is told to do about it.</summary>
    public const int Title = 7914;

    public static void Show(SceneObject room)
    {
        SoundHandler.StopBackgroundMusic();
        SoundHandler.Play(Signal);
        UISpeechManager.instance?.ShowSharpNotice(GameLanguageManager.GetStringById(Title), 0);
        Tween.Delay(room, 4, static () => SoundHandler.PlayBackgroundMusic(Music, 1));
    }
}
