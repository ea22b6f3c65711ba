namespace GreyBastion.Game;

/// <summary>Makes a keeper flinch and complain when the player's weapon hits.</summary>
public sealed class NPCInfo(NPCController keeper) : Behaviour, IBystander
{
    private const int Complaints = 3;

    /// <inheritdoc/>
    public void OnHurt()
    {
        Get<Animator>()!.Play("Injured_Hurt", layer: 1);
        keeper.Remark(BasementTexts.FirstComplaint + SeededRandom.Shared.Range(0, Complaints));
    }
}
