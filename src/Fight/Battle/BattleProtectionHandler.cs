namespace GreyBastion.Fight;

/// <summary>The volume below a level that catches what falls out of it: the player is put back, and enemies die.</summary>
public sealed class BattleProtectionHandler : Behaviour
{
    private const float Width = 400,
        Depth = 60,
        GapBelowFloor = 4;

    /// <summary>Where bodies are put back in the basement and in multiplayer modes.</summary>
    public required SceneObject goBackPt { get; init; }

    /// <summary>Creates the volume below a level, around its return point.</summary>
    public static SceneObject Make(SceneObject returnPoint) =>
        new("OutOfBounds")
        {
            LocalPosition = returnPoint.LocalPosition - Vector3.UnitY * (GapBelowFloor + Depth / 2),
            Components =
            [
                new BattleProtectionHandler { goBackPt = returnPoint },
                new BoxCollider { Size = new(Width, Depth, Width), IsTrigger = true },
            ],
        };

    /// <inheritdoc/>
    protected override void OnTriggerEnter(Collider own, Collider other)
    {
        if (other.IsTrigger || other.Body is not { IsKinematic: false } body)
            return;
        if (!BattleManager.IsPlayedAlone)
        {
            if (ReturnsEveryBody(BattleManager.CurrentGameMode) && other.Owner.Layer != Layers.TransparentFx)
                PutBack(body, goBackPt);
        }
        else if (MapManager.IsAtHome)
        {
            PutBack(body, goBackPt);
        }
        else if (BattleBase.instance is { } mission)
        {
            if (other.Owner.Tag == "Player")
                PutBack(body, mission.ReturnPoint);
            else if (other.Owner.Tag == "Enemy")
                other.Owner.Get<DetectorHandler>()?.DirectlyDestroyEnemy();
        }
    }

    private static bool ReturnsEveryBody(MultiPlayMode mode) =>
        mode
            is MultiPlayMode.Pvp_OneOnOne
                or MultiPlayMode.Pvp_EatChicken
                or MultiPlayMode.Pvp_OneOnOne_Friendly
                or MultiPlayMode.Coop_Mission;

    private static void PutBack(Body body, SceneObject point)
    {
        if (body.Owner.Get<DetectorHandler>() is { } player && player == BattleManager.instance?.player)
            PlayerRoot.Place(player, point.Position, point.Heading);
        else
            (body.Owner.Position, body.Velocity) = (point.Position, Vector3.Zero);
    }
}
