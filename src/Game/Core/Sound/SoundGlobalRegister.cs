namespace GreyBastion.Game;

/// <summary>A scene's ambient sound sources by name, so that scripts can start and stop them.</summary>
public sealed class SoundGlobalRegister : Behaviour
{
    private static readonly Singleton<SoundGlobalRegister> singleton = new();

    /// <summary>The current scene's register, if it has one.</summary>
    public static SoundGlobalRegister? instance => singleton.Value;

    /// <summary>The sound sources by name, such as "WindStorm".</summary>
    public Dictionary<string, SoundSource> GlobalSoundRegister { get; } = [];

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;
}
