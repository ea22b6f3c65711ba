namespace GreyBastion.Domain;

/// <summary>What a warrior spends points on, in the order of requests and pages.</summary>
public enum WarriorAttribute
{
    Vigor,
    Stamina,
    Strength,
    Resistance,
    Accuracy,
    Intelligence,
}
