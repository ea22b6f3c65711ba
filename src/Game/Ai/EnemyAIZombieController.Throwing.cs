namespace GreyBastion.Game;

/// <summary>What it tears out of the floor and throws.</summary>
public sealed partial class EnemyAIZombieController
{
    private const float BlindThrow = 5, BeyondTarget = 2, FlightTime = 1;

    private FarDetectorHandler? _miniStone { get => field.Alive(); set; }

    /// <summary>Called by the throwing clip: it has a stone in its hand.</summary>
    public void CreateMiniStone()
    {
        if (detectorHandler.bodyNode?.Joint("LeftHand") is not { } hand || PSEffectManager.CreatePSEffect("MIniStone", hand.Position) is not { } stone)
            return;
        stone.SetParent(hand);
        (stone.LocalPosition, stone.IsActive) = (Vector3.Zero, true);
        _miniStone = stone.Get<FarDetectorHandler>();
    }

    /// <summary>Called by the throwing clip: it lets go of it.</summary>
    public void ThrowMiniStone()
    {
        if (_miniStone is not { } stone)
            return;
        var aim = Destination?.Position ?? Owner.Position + Owner.Forward * BlindThrow;
        stone.Owner.SetParent(null, keepWorldPose: true);
        stone.LanchThrowItem(detectorHandler, FlightTime, aim + Vector3.Normalize(aim - Owner.Position) * BeyondTarget);
        _miniStone = null;
    }
}
