namespace GreyBastion.Game;

/// <summary>Plays a sound source after a delay each time its object is enabled.</summary>
public sealed class SoundPlug(SoundSource src, float delayTime) : Behaviour
{
    /// <inheritdoc/>
    protected override void OnEnable() => StartRoutine(PlayLater());

    private IEnumerator<Wait> PlayLater()
    {
        yield return Wait.Seconds(delayTime);
        src.Play();
    }
}
