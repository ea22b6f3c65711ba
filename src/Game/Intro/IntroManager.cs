namespace GreyBastion.Game;

/// <summary>Runs the street before the tower, where a new warrior learns to move and fight. It exists only there.</summary>
public sealed class IntroManager : Behaviour
{
    private static readonly Singleton<IntroManager> singleton = new();

    /// <summary>The running street; null anywhere else.</summary>
    public static IntroManager? instance => singleton.Value;

    /// <summary>Whether the street is being played.</summary>
    public static bool IsRunningIntro => instance != null;

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;
}
