namespace GreyBastion.Fight;

/// <summary>How the main interface is laid out.</summary>
public enum InterfaceMode
{
    Basement = 0,
    Battle = 1,
    Pvp = 2,
}
