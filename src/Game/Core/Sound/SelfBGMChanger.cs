namespace GreyBastion.Game;

/// <summary>Starts a music track each time its object is enabled.</summary>
public sealed class SelfBGMChanger(string BGM_Path) : Behaviour
{
    private const float Volume = 0.8f;

    /// <inheritdoc/>
    protected override void OnEnable() => SoundHandler.PlayBackgroundMusic(BGM_Path, Volume);
}
