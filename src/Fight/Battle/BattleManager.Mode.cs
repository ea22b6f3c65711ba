using System.Runtime.CompilerServices;

namespace GreyBastion.Fight;

/// <content>What kind of battle this is.</content>
public sealed partial class BattleManager
{
    private static readonly WorldLocal<StrongBox<MultiPlayMode>> mode = new(static () => new());

    /// <summary>The mode of play: alone, together or against other players.</summary>
    public static MultiPlayMode CurrentGameMode
    {
        get => mode.Value.Value;
        set => mode.Value.Value = value;
    }

    /// <summary>Whether the game mode is single-player.</summary>
    public static bool IsPlayedAlone => CurrentGameMode is MultiPlayMode.None or MultiPlayMode.InvasionBasement or MultiPlayMode.ZombieKing;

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

    /// <summary>The current mission's type; null where there is none.</summary>
    public static QuestType? questType => BattleBase.instance?.questType;
}
