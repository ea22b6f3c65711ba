namespace GreyBastion.Tests;

/// <summary>A mission that asks for nothing, so that there is one.</summary>
internal sealed class Errand : BattleBase
{
    private readonly List<QuestType> reported = [];

    public static Errand Begin()
    {
        var errand = new Errand();
        World.Current.Add(new SceneObject("Errand") { Components = [errand] });
        errand.onMission = true;
        return errand;
    }

    /// <summary>What happened, in order.</summary>
    public IReadOnlyList<QuestType> Reported => reported;

    public override QuestType questType => QuestType.Kill;

    public override void RefreshMissionProgress(QuestType in_type, int in_value) => reported.Add(in_type);

    public override IEnumerator<Wait> InitMission() { yield break; }

    protected override void CheckMissionResult() { }
}
