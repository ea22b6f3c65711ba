namespace GreyBastion.Fight;

/// <summary>Logs a fault when the player falls through the floor, which no room allows.</summary>
internal sealed class FallDetector : Behaviour
{
    private const float LowestHeight = -5;

    /// <summary>Pages such as the victory screen put the player on a stage that is deeper than this.</summary>
    private const float StageHeight = -100;

    private bool wasBelow;

    /// <inheritdoc/>
    protected override void OnLate()
    {
        var isBelow = Owner.Position.Y is < LowestHeight and > StageHeight;
        if (isBelow && !wasBelow)
            Debug.LogFault($"The player fell below the floor at {Owner.Position} in scene {World.Current.Scenes.Active}");
        wasBelow = isBelow;
    }
}
