namespace GreyBastion.Game;

/// <summary>A cut-scene: its own clip says when it begins and when it is over.</summary>
public partial class SoundLoader
{
    /// <summary>Runs once, when the next cut-scene begins.</summary>
    public static Action? fadeOutWhenPlay
    {
        get => shared.Value.WhenMovieStarts;
        set => shared.Value.WhenMovieStarts = value;
    }

    /// <summary>Runs once, when this cut-scene is over or the player skips it.</summary>
    public Action? callbackWhenDestroy { get; set; }

    public void ReadyForMovie()
    {
        var begin = fadeOutWhenPlay;
        fadeOutWhenPlay = null;
        begin?.Invoke();
        SoundHandler.StopBackgroundMusic();
        v3rdPersonCamera.instance?.SetMainCameraEnabled(false);
    }

    /// <summary>The game goes on, whatever becomes of what was to follow.</summary>
    public void SelfDestroy()
    {
        var end = callbackWhenDestroy;
        callbackWhenDestroy = null;
        try
        {
            end?.Invoke();
        }
        catch (Exception error)
        {
            Debug.LogError(error.ToString());
        }
        SoundHandler.ResumeBackgroundMusicIfNeed();
        v3rdPersonCamera.instance?.SetMainCameraEnabled(true);
        Owner.Destroy();
    }
}
