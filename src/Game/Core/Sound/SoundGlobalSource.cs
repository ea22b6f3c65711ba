namespace GreyBastion.Game;

/// <summary>Registers a sound source under a name for the whole scene. The first source of a name wins.</summary>
public sealed class SoundGlobalSource(string keyId, SoundSource linkedSource) : Behaviour
{
    /// <inheritdoc/>
    protected override void OnStart()
    {
        if (SoundGlobalRegister.instance?.GlobalSoundRegister.TryAdd(keyId, linkedSource) == false)
            Debug.LogError($"Two sounds of this scene are called {keyId}");
    }
}
