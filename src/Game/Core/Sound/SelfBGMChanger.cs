namespace GreyBastion.Game;

/// <summary>Brings its own music each time its object appears.</summary>
public sealed class SelfBGMChanger(string BGM_Path) : Behaviour
{
    private const float Volume = 0.8f;

    /// <inheritdoc/>
    protected override void OnEnable() => SoundHandler.PlayBackgroundMusic(BGM_Path, Volume);
}
