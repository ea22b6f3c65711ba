namespace GreyBastion.Fight;

/// <summary>The running battle. This file holds its units and objects.</summary>
public sealed partial class BattleManager : Behaviour
{
    private const float NearEnemyDistance = 4;

    private static readonly Singleton<BattleManager> singleton = new();

    /// <summary>The running battle; null before the first.</summary>
    public static BattleManager? instance => singleton.Value;

    /// <summary>The local player's fighter.</summary>
    public DetectorHandler? player
    {
        get => field.Alive();
        set;
    }

    public List<DetectorHandler> enemys { get; } = [];

    public List<DetectorHandler> protectedObjects { get; } = [];

    /// <summary>The player and all protected units that still exist.</summary>
    public IEnumerable<DetectorHandler> PlayerSide =>
        protectedObjects.Prepend(player).OfType<DetectorHandler>().Where(static unit => !unit.IsDestroyed);

    /// <summary>The NPC of an escort mission.</summary>
    public DetectorHandler? escorted
    {
        get => field.Alive();
        set;
    }

    /// <summary>Bites that the player has escaped since the last one that hit.</summary>
    public int adventuredQTECount { get; set; }

    /// <summary>The chests that can be opened.</summary>
    public List<TreasureBoxHandler> treasureBoxItems { get; } = [];

    /// <summary>The breakable objects that are intact.</summary>
    public List<IBreakable> breakableItems { get; } = [];

    /// <summary>Whether an enemy has seen the player.</summary>
    public bool onBattle { get; set; }

    /// <summary>Whether a living enemy is within reach of the player.</summary>
    public bool hasNearEnemy
    {
        get
        {
            foreach (var enemy in enemys)
                if (
                    player is { } hero
                    && !enemy.IsDestroyed
                    && !enemy.IsDead()
                    && Vector3.Distance(enemy.Owner.Position, hero.Owner.Position) <= NearEnemyDistance
                )
                    return true;
            return false;
        }
    }

    [Template("DontDestroy/BattleManager")]
    public static SceneObject Make() => new("BattleManager") { Components = [new BattleManager()] };

    /// <inheritdoc/>
    protected override void OnCreate() => singleton.Value = this;
}
