namespace GreyBastion.Game;

/// <summary>Makes a speaker known to the whole scene by a name. The first of a name keeps it.</summary>
public sealed class SoundGlobalSource(string keyId, Speaker linkedSource) : Behaviour
{
    /// <inheritdoc/>
    protected override void OnStart()
    {
        if (SoundGlobalRegister.instance?.GlobalSoundRegister.TryAdd(keyId, linkedSource) == false)
            Debug.LogError($"Two sounds of this scene are called {keyId}");
    }
}
