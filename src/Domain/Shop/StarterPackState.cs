namespace GreyBastion.Domain;

/// <summary>How far the hub's starter pack has got.</summary>
public enum StarterPackState
{
    NotOffered,
    Offered,
    Bought,
}
