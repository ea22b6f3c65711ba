using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>Makes a person flinch, cry out and complain when the player's weapon hits.</summary>
public sealed class NPCInfo(NPCController person, bool isFemale) : Behaviour, IBystander
{
    /// <summary>The last complaint is about prices.</summary>
    private const int Complaints = 3;

    private readonly SoundSet cries = new(isFemale ? "Voice/Woman_Hurt_" : "Voice/Man_Hurt_", 4);

    /// <inheritdoc/>
    public void OnHurt()
    {
        Get<Animator>()!.Play(States.Injured_Hurt, layer: 1);
        SoundHandler.Play3DSound(Owner, cries.Next(), 1);
        person.Remark(BasementTexts.FirstComplaint + SeededRandom.Shared.Range(0, person.IsKeeper ? Complaints : Complaints - 1));
    }
}
