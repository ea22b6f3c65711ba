namespace GreyBastion.Art;

/// <summary>The moves of combat skills. Several skills can share one.</summary>
public enum SkillMove
{
    Counter,
    Throw,
    OnePunch,
    PlaceBarrel,
    RaiseShield,
    Shotgun,
    RunAndKick,
    Launcher,
    PowerUp,
}
