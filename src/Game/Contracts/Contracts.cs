using System.Runtime.CompilerServices;
using GreyBastion.Art;

namespace GreyBastion.Game;

/// <summary>The contracts of the info centre: which are on offer, accepting one, and the talk after it.</summary>
public static class Contracts
{
    /// <summary>The story step at which the three lessons are offered one by one.</summary>
    public const int LessonStep = 10;

    private const int Lessons = 3,
        MaxOffers = 5,
        SideQuestDialoguePrefix = 10000,
        DescriptionOffset = 9000;
    private const float DepartureDelay = 3,
        EqualShare = 2 / 3f;

    private static readonly WorldLocal<StrongBox<Routine>> departure = new(static () => new());

    /// <summary>Whether a contract was accepted and the player is about to leave for it.</summary>
    public static bool IsLeaving => departure.Value.Value is { IsOver: false };

    /// <summary>The contracts that can be accepted now.</summary>
    public static IReadOnlyList<MapMission> Offers
    {
        get
        {
            var profile = SaveDataManager.GetProfile();
            var (first, isLessonTime) = (StaticMapMissionData.SIDEQUEST_PREFIX + 1, profile.userIntroStep == LessonStep);
            return
            [
                .. Enumerable
                    .Range(first, isLessonTime ? Lessons : StaticMapMissionData.MaxContractMissionId() - first + 1)
                    .Where(static id => !IsDone(id))
                    .Take(isLessonTime ? 1 : MaxOffers)
                    .Select(static id => StaticMapMissionData.GetMissionById(id)!),
            ];
        }
    }

    /// <summary>How many contracts are won out of all, such as "3/5".</summary>
    public static string Progress =>
        $"{SaveDataManager.GetProfile().userMissionData.Keys.Count(static id => id > StaticMapMissionData.SIDEQUEST_PREFIX)}/{StaticMapMissionData.MaxContractMissionId() - StaticMapMissionData.SIDEQUEST_PREFIX}";

    /// <summary>What a contract is about.</summary>
    public static Text DescriptionOf(MapMission contract) => contract.missionId + DescriptionOffset;

    /// <summary>
    /// The recommended level of a contract, which follows the player except in the lessons. Well-equipped warriors match enemies of a higher
    /// level.
    /// </summary>
    public static int LevelOf(MapMission contract)
    {
        var enemies = contract.missionType switch
        {
            QuestType.KillBoss => BossEncounter.Of(contract)!.StatsOf(contract.missionId).level,
            QuestType.LearnDodge or QuestType.LearnCounterAttack or QuestType.LearnBackStab => BattleLessonModeHandler.PartnerLevel,
            _ => StaticEnemyData.GetEnemyByMissionId(MissionRules.StrengthOf(SaveDataManager.GetProfile(), contract.missionId))?.level ?? 0,
        };
        return Math.Max(1, (int)(enemies * EqualShare));
    }

    /// <summary>The emblem of a contract's type.</summary>
    public static Icon IconOf(MapMission contract) =>
        contract.missionType switch
        {
            QuestType.LearnDodge => Icons.Roll,
            QuestType.LearnCounterAttack => Icons.Shield,
            QuestType.LearnBackStab => Icons.Eye,
            _ => MissionLabels.IconOf(contract),
        };

    /// <summary>Whether a contract has been won.</summary>
    public static bool IsDone(int contractId) => SaveDataManager.GetProfile().userMissionData.ContainsKey(contractId);

    /// <summary>Has the keeper explain a contract and ask whether the player takes it.</summary>
    public static void Offer(MapMission contract) =>
        Invitation.Ask(
            [.. LinesOf(contract.missionId), ContractTexts.Question],
            () => Accept(contract),
            ContractTexts.Declined,
            isLesson: contract.missionType is QuestType.LearnDodge or QuestType.LearnCounterAttack or QuestType.LearnBackStab
        );

    /// <summary>Asks the server for a contract and leaves for its room after a moment.</summary>
    public static void Accept(MapMission contract)
    {
        UIInfoCenter.instance?.Close();
        MessageContractHandler.onContractMissionStart = static (id, _) =>
        {
            UIMasterMenu.ShowTitleWithName((Text)ContractTexts.Accepted);
            SoundHandler.instance?.PlayAcceptMission();
            // If another contract is accepted before the departure, the player leaves for that one.
            departure.Value.Value?.Stop();
            departure.Value.Value = MissionRoom.instance!.StartRoutine(Depart(id));
        };
        MessageContractHandler.SendRequestContractMission(contract.missionId);
    }

    /// <summary>
    /// Leaves for a contract after a moment. It waits while a page, a talk or a request is open, for the player may still choose another.
    /// </summary>
    private static IEnumerator<Wait> Depart(int contractId)
    {
        yield return Wait.Seconds(DepartureDelay);
        yield return Wait.Until(static () =>
            InterfaceManager.instance is { IsInControl: true } && !TutorialArrow2DPrefab.IsShown && !MessageManager.inst.IsRequesting
        );
        if (!MapManager.onLoading)
            BattleManager.instance!.EnterMission(StaticMapMissionData.GetMissionById(contractId)!);
    }

    private static int[] LinesOf(int story) =>
        [.. Enumerable.Range(story * 100 + 1, 99).TakeWhile(static line => GameLanguageManager.HasThisLine(line))];

    private static void SendUpstairs()
    {
        Conversation.current?.End();
        UIMasterMenu.ShowTitleWithName((Text)MapTexts.GoUpstairs);
        SoundHandler.instance?.PlayAcceptMission();
    }

    [AtSpot(BasementSpot.Info)]
    private static SpotLink Debriefing() =>
        new(ContractTexts.Report, EnterCompleteMission)
        {
            Icon = Icons.Tick,
            Interrupts = true,
            IsStory = true,
            IsShown = static () => MessageContractHandler.LastCompleted != null,
            Badge = static () => 1,
        };

    /// <summary>The keeper's thanks, the reward that is already in the bag, and the next offers.</summary>
    private static void EnterCompleteMission()
    {
        var contract = MessageContractHandler.LastCompleted!;
        var lines = LinesOf(contract.missionId + SideQuestDialoguePrefix);
        if (Conversation.current is not { } talk)
            ShowReward();
        else if (IsLastLesson(contract))
            talk.Say(lines[..^1], () => talk.Watch(FiremanTape.Play, () => Say(ContractTexts.AfterTape)), leadsOn: true);
        else
            Say(lines);

        void Say(params int[] words) => talk.Say(words, ShowReward, leadsOn: true);

        void ShowReward()
        {
            MessageContractHandler.LastCompleted = null;
            SaveDataManager.SaveUserProfile_Locally();
            Conversation.current?.Speaker?.ShowMenu();
            UIItemInfoBox.ShowMultipleLoot(
                [contract.contractReward],
                SaveDataManager.GetProfile().userIntroStep == LessonStep ? static () => new UIInfoCenter().Open()
                    : IsLastLesson(contract) ? SendUpstairs
                    : null
            );
        }
    }

    private static bool IsLastLesson(MapMission contract) => contract.missionId == StaticMapMissionData.SIDEQUEST_PREFIX + Lessons;
}
