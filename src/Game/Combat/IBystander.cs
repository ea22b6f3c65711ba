namespace GreyBastion.Game;

/// <summary>Somebody who takes no part in fights and only complains when he is struck. He is tagged "NPC".</summary>
public interface IBystander
{
    /// <summary>Somebody struck him.</summary>
    void OnHurt();
}
