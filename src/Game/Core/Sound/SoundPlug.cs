namespace GreyBastion.Game;

/// <summary>Plays a speaker a while after its object appears, each time.</summary>
public sealed class SoundPlug(Speaker src, float delayTime) : Behaviour
{
    /// <inheritdoc/>
    protected override void OnEnable() => StartRoutine(PlayLater());

    private IEnumerator<Wait> PlayLater()
    {
        yield return Wait.Seconds(delayTime);
        src.Play();
    }
}
