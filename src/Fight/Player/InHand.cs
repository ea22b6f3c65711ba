namespace GreyBastion.Fight;

/// <summary>
/// A thing that a hand takes up and puts away. It grows and shrinks within a few ticks, or it would appear and vanish between two pictures.
/// </summary>
public sealed class InHand : Behaviour
{
    private const float SizePerTick = 0.2f,
        Smallest = 0.05f;

    private Vector3 fullSize;
    private float size;
    private bool isSpent;

    /// <summary>Puts a thing into the hand.</summary>
    /// <param name="isTaken">Whether it is taken up now, not held all along.</param>
    public InHand(bool isTaken)
    {
        // A talk stops the fighters who put their weapons away for it.
        IgnoresPause = true;
        (size, IsShown) = (isTaken ? Smallest : 1, true);
    }

    /// <summary>Whether the hand holds it. While it doesn't, the thing is switched off.</summary>
    public bool IsShown
    {
        get;
        set
        {
            field = value;
            if (value && Owner is { IsActive: false } thing)
                thing.IsActive = true;
        }
    }

    /// <summary>Puts it away for good.</summary>
    public void PutAway()
    {
        (IsShown, isSpent) = (false, true);
        if (!IsRunning)
            Owner.Destroy();
    }

    /// <inheritdoc/>
    protected override void OnCreate()
    {
        fullSize = Owner.LocalScale;
        Owner.LocalScale = fullSize * size;
    }

    /// <inheritdoc/>
    protected override void OnView()
    {
        var goal = IsShown ? 1 : Smallest;
        if (size != goal)
        {
            size = World.Current.Stage.HasCut ? goal : Math.Clamp(goal, size - SizePerTick, size + SizePerTick);
            Owner.LocalScale = fullSize * size;
        }
        if (IsShown || size > Smallest)
            return;
        if (isSpent)
            Owner.Destroy();
        else
            Owner.IsActive = false;
    }
}
