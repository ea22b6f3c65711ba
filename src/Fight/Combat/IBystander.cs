namespace GreyBastion.Fight;

/// <summary>A non-combatant who only complains when hit. Its object is tagged "NPC".</summary>
public interface IBystander
{
    /// <summary>Called when the bystander is hit.</summary>
    void OnHurt();
}
