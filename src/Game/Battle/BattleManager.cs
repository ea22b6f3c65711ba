namespace GreyBastion.Game;

/// <summary>Who fights whom right now, and in which mode.</summary>
public sealed partial class BattleManager : Behaviour
{
    private const float Near = 4;

    private static readonly Sole<BattleManager> sole = new();
    private static readonly WorldLocal<Settings> settings = new(static () => new Settings());

    /// <summary>The running battle; null before the first.</summary>
    public static BattleManager? instance => sole.Value;

    /// <summary>The mode that is played.</summary>
    public static MultiPlayMode CurrentGameMode
    {
        get => settings.Value.Mode;
        set => settings.Value.Mode = value;
    }

    /// <summary>Whether nobody else's game has to agree.</summary>
    public static bool IsPlayedAlone => CurrentGameMode is MultiPlayMode.None or MultiPlayMode.InvasionBasement or MultiPlayMode.ZombieKing;

    /// <summary>Whether the player is in his basement, where nothing costs energy.</summary>
    public static bool IsAtHome => MapManager.Scene == MapManager.Basement;

    /// <summary>Whether the running mission only teaches a move; moves cost nothing then.</summary>
    public static bool IsLesson => questType is QuestType.LearnDodge or QuestType.LearnCounterAttack or QuestType.LearnBackStab;

    /// <summary>Whether enemies give up whoever runs far away.</summary>
    public static bool IsAdventureMode => questType is QuestType.Kill or QuestType.TreasureBox or QuestType.TargetEnemy or QuestType.DestroyItem or QuestType.Adventure;

    /// <summary>Whether enemies come for the player's side from wherever they are.</summary>
    public static bool IsChasingMissionMode =>
        questType is QuestType.Wave or QuestType.DefendNpc or QuestType.ProtectNpc or QuestType.DestroyItemByWave or QuestType.DefendItem or QuestType.LearnDodge or QuestType.LearnCounterAttack;

    /// <summary>Whether the player's helmet stays hidden.</summary>
    public static bool isHideHelmetForPlayer
    {
        get => settings.Value.HidesHelmet;
        set => settings.Value.HidesHelmet = value;
    }

    /// <summary>The fighter in the player's hand.</summary>
    public DetectorHandler? player { get => field.Alive(); set; }

    public List<DetectorHandler> enemys { get; } = [];

    public List<DetectorHandler> protectedObjects { get; } = [];

    /// <summary>The player and then all whom he guards, as far as they still exist.</summary>
    public IEnumerable<DetectorHandler> PlayerSide => protectedObjects.Prepend(player).OfType<DetectorHandler>().Where(static unit => !unit.IsDestroyed);

    /// <summary>Whom the player leads through the room, in a mission about that.</summary>
    public DetectorHandler? escorted { get => field.Alive(); set; }

    /// <summary>Bites that the player got out of since one went through.</summary>
    public int adventuredQTECount { get; set; }

    /// <summary>Crates and the like that are whole; each leaves the list when it breaks.</summary>
    public List<IBreakable> breakableItems { get; } = [];

    /// <summary>Whether an enemy has seen the player.</summary>
    public bool onBattle { get; set; }

    /// <summary>What the mission of the present room is about; null where there is none.</summary>
    public static QuestType? questType => BattleBase.instance?.questType;

    /// <summary>Whether a living enemy is within reach of the player.</summary>
    public bool hasNearEnemy
    {
        get
        {
            foreach (var enemy in enemys)
                if (player is { } own && !enemy.IsDestroyed && !enemy.IsDead() && Vector3.Distance(enemy.Owner.Position, own.Owner.Position) <= Near)
                    return true;
            return false;
        }
    }

    [Template("DontDestroy/BattleManager")]
    public static SceneObject Make() => new("BattleManager") { Components = [new BattleManager()] };

    /// <inheritdoc/>
    protected override void OnCreate() => sole.Value = this;

    private sealed class Settings
    {
        public MultiPlayMode Mode;
        public bool HidesHelmet;
    }
}
