namespace GreyBastion.Engine;

/// <summary>Words in the world that always face the camera: a damage number, a name, a find. They lie over the scene and below all pages.</summary>
public sealed class FloatingText : Behaviour
{
    /// <summary>What it says; marks for colour and size count.</summary>
    public string Text { get; set; } = "";

    /// <summary>Its colour.</summary>
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>The size of its letters, times its object's: in metres, or in units of the canvas when it keeps its size.</summary>
    public float Size { get; set; } = 0.25f;

    /// <summary>Whether it keeps its size on the screen however far it is.</summary>
    public bool KeepsSize { get; set; }

    /// <summary>How far above its place it is drawn, in units of the canvas.</summary>
    public float Lift { get; set; }

    /// <summary>How far to the right of its place it is drawn, in units of the canvas.</summary>
    public float Aside { get; set; }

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
