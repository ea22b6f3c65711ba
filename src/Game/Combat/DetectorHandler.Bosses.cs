namespace GreyBastion.Game;

/// <summary>What the clips of bosses call.</summary>
public partial class DetectorHandler
{
    /// <summary>Whether he turns after his target in the middle of a move.</summary>
    public bool SuperLookAt { get; private set; }

    public void ZZZZZZZZZZZZZZSuperLookAtTrue() => SuperLookAt = true;

    public void ZZZZZZZZZZZZZZSuperLookAtFalse() => SuperLookAt = false;
}
