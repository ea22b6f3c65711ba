namespace GreyBastion.Fight;

/// <summary>Holds the red chest of a room, which is only there when the mission has something for it.</summary>
public sealed class TreasureBox_Payable : Behaviour
{
    private static readonly Singleton<TreasureBox_Payable> singleton = new();

    /// <summary>That of the present room; null where there is none.</summary>
    public static TreasureBox_Payable? instance => singleton.Value;

    public required SceneObject treasureBox { get; init; }

    /// <summary>Shows or hides the chest.</summary>
    public void EnableTreasureBox(bool isThere) => treasureBox.IsActive = isThere;

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;
}
