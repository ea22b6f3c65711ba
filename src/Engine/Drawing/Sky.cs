namespace GreyBastion.Engine;

/// <summary>Sets the room's lighting while enabled; the last one enabled wins.</summary>
public sealed class Sky : Behaviour
{
    /// <summary>The room's lighting.</summary>
    public Mood Mood { get; set; } = Mood.Plain;

    /// <inheritdoc/>
    protected internal override void OnEnable() => World.Current.Stage.Skies.Add(this);

    /// <inheritdoc/>
    protected internal override void OnDisable() => World.Current.Stage.Skies.Remove(this);
}
