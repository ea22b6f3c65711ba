namespace GreyBastion.Fight;

/// <summary>The damage trigger of a trap.</summary>
public sealed class TrapDetectorNode : Behaviour
{
    /// <summary>The trap that it belongs to.</summary>
    public required TrapBase trap { get; init; }

    /// <summary>Whether it hurts right now.</summary>
    public bool IsOn
    {
        set
        {
            if (Get<Collider>() is { } touched)
                touched.IsEnabled = value;
        }
    }

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other) => trap.TriggerEnter(other);
}
