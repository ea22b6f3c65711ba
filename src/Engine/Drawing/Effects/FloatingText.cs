namespace GreyBastion.Engine;

/// <summary>Words in the world that always face the camera: a damage number, a name, a find.</summary>
public sealed class FloatingText : Behaviour
{
    /// <summary>What it says.</summary>
    public string Text { get; set; } = "";

    /// <summary>Its colour.</summary>
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>The height of its capitals in metres, times its object's size.</summary>
    public float Size { get; set; } = 0.2f;

    /// <summary>Whether it keeps its size on the screen however far it is.</summary>
    public bool KeepsSize { get; set; }

    internal Moving Pose;

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        Pose.Forget();
        World.Current.Stage.Texts.Add(this);
    }

    /// <inheritdoc/>
    protected internal override void OnDisable() => World.Current.Stage.Texts.Remove(this);
}
