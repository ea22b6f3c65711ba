namespace GreyBastion.Domain;

/// <summary>The special kinds of zombie.</summary>
public enum ZombieType
{
    None,
    Boomer,
    Tank,
    Dog,
}
