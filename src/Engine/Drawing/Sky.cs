namespace GreyBastion.Engine;

/// <summary>Gives the room its mood while it is there; the latest one counts.</summary>
public sealed class Sky : Behaviour
{
    /// <summary>The mood.</summary>
    public Mood Mood { get; set; } = Mood.Plain;

    /// <inheritdoc/>
    protected internal override void OnEnable() => World.Current.Stage.Skies.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisable() => World.Current.Stage.Skies.Remove(this);
}
