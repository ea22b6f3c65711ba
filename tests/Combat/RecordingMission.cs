namespace GreyBastion.Tests;

/// <summary>A mission without a goal that records its progress reports.</summary>
internal sealed class RecordingMission : BattleBase
{
    private readonly List<QuestType> reported = [];

    public static RecordingMission Begin()
    {
        var mission = new RecordingMission();
        World.Current.Add(new SceneObject("Errand") { Components = [mission] });
        mission.onMission = true;
        return mission;
    }

    /// <summary>The reports, in order.</summary>
    public IReadOnlyList<QuestType> Reported => reported;

    public override QuestType questType => QuestType.Kill;

    public override void RefreshMissionProgress(QuestType in_type, int in_value) => reported.Add(in_type);

    public override IEnumerator<Wait> InitMission()
    {
        yield break;
    }

    protected override void CheckMissionResult() { }
}
