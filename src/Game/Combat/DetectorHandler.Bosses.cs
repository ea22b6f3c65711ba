namespace GreyBastion.Game;

/// <summary>The clip events of bosses.</summary>
public partial class DetectorHandler
{
    /// <summary>Whether the boss tracks its target during the current move.</summary>
    public bool SuperLookAt { get; private set; }

    public void ZZZZZZZZZZZZZZSuperLookAtTrue() => SuperLookAt = true;

    public void ZZZZZZZZZZZZZZSuperLookAtFalse() => SuperLookAt = false;
}
