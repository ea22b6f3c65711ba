namespace GreyBastion.Art;

/// <summary>What a defended NPC is busy with.</summary>
public enum WorkSite
{
    Sickbed,
    Pump,
    Terminal,
    Radio,
}
