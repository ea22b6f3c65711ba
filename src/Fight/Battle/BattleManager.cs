namespace GreyBastion.Fight;

/// <summary>The units of the current battle, and its game mode.</summary>
public sealed partial class BattleManager : Behaviour
{
    private const string HideHelmetKey = "HideHelmet";
    private const float NearEnemyDistance = 4;

    private static readonly Singleton<BattleManager> singleton = new();
    private static readonly WorldLocal<Settings> settings = new(static () => new Settings());

    /// <summary>The running battle; null before the first.</summary>
    public static BattleManager? instance => singleton.Value;

    public static MultiPlayMode CurrentGameMode
    {
        get => settings.Value.Mode;
        set => settings.Value.Mode = value;
    }

    /// <summary>Whether the game mode is single-player.</summary>
    public static bool IsPlayedAlone => CurrentGameMode is MultiPlayMode.None or MultiPlayMode.InvasionBasement or MultiPlayMode.ZombieKing;

    /// <summary>Whether the player is in the basement or the hub, where nothing costs energy.</summary>
    public static bool IsAtHome => MapManager.Scene == MapManager.Basement || MapManager.IsInHub;

    /// <summary>Whether the running mission only teaches a move; moves cost nothing then.</summary>
    public static bool IsLesson => questType is QuestType.LearnDodge or QuestType.LearnCounterAttack or QuestType.LearnBackStab;

    /// <summary>Whether enemies stop chasing a player who runs far away.</summary>
    public static bool IsAdventureMode =>
        questType is QuestType.Kill or QuestType.TreasureBox or QuestType.TargetEnemy or QuestType.DestroyItem or QuestType.Adventure;

    /// <summary>Whether enemies chase the player's side from any distance.</summary>
    public static bool IsChasingMissionMode =>
        questType
            is QuestType.Wave
                or QuestType.DefendNpc
                or QuestType.ProtectNpc
                or QuestType.DestroyItemByWave
                or QuestType.DefendItem
                or QuestType.LearnDodge
                or QuestType.LearnCounterAttack;

    /// <summary>Whether the player's helmet stays hidden.</summary>
    public static bool isHideHelmetForPlayer
    {
        get => World.Current.Preferences.GetInt(HideHelmetKey) == 1;
        set => World.Current.Preferences.Set(HideHelmetKey, value ? 1 : 0);
    }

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

    /// <summary>The breakable objects that are intact.</summary>
    public List<IBreakable> breakableItems { get; } = [];

    /// <summary>Whether an enemy has seen the player.</summary>
    public bool onBattle { get; set; }

    /// <summary>The current mission's type; null where there is none.</summary>
    public static QuestType? questType => BattleBase.instance?.questType;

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

    private sealed class Settings
    {
        public MultiPlayMode Mode;
    }
}
