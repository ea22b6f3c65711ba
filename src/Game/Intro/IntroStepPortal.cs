namespace GreyBastion.Game;

/// <summary>The places that the player is led to in the street, one after the other.</summary>
public sealed class IntroStepPortal : Behaviour
{
    private static readonly Singleton<IntroStepPortal> singleton = new();
    private static readonly WorldLocal<Flags> flags = new(static () => new Flags());

    /// <summary>The places of the street; null anywhere else.</summary>
    public static IntroStepPortal? instance => singleton.Value;

    /// <summary>Whether a player without stamina is not told why he can't attack.</summary>
    public static bool noCheckAPHint
    {
        get => flags.Value.IsStaminaHintOff;
        set => flags.Value.IsStaminaHintOff = value;
    }

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;

    private sealed class Flags
    {
        public bool IsStaminaHintOff;
    }
}
