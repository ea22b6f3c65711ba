namespace GreyBastion.Desktop;

/// <summary>Replaces its object with a dying one when a weight touches it.</summary>
internal sealed class colliderCheck : Behaviour
{
    /// <summary>The tag of whatever crushes.</summary>
    public const string Crusher = "crushObj";

    private const float CorpseSeconds = 6;

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (other.Owner.Tag != Crusher)
            return;
        World.Current.Add(mouseClick.Puppet("Crushed", Owner.Position, new randomAnimPlayer())).Destroy(CorpseSeconds);
        Owner.Destroy();
    }
}
