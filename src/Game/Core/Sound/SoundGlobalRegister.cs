namespace GreyBastion.Game;

/// <summary>The sounds of a scene's surroundings by name, for whoever starts and stops them.</summary>
public sealed class SoundGlobalRegister : Behaviour
{
    private static readonly Sole<SoundGlobalRegister> sole = new();

    /// <summary>The one of this scene, if it has one.</summary>
    public static SoundGlobalRegister? instance => sole.Value;

    /// <summary>Each name's speaker, such as "WindStorm".</summary>
    public Dictionary<string, Speaker> GlobalSoundRegister { get; } = [];

    /// <inheritdoc/>
    protected override void OnCreate() => sole.Value = this;
}
