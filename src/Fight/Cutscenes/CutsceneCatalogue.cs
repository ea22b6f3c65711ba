namespace GreyBastion.Fight;

/// <summary>The cut-scenes that are loaded by name.</summary>
public static class CutsceneCatalogue
{
    public const string Folder = "Prefabs/Cutscene/";

    private static readonly Dictionary<string, CutsceneScript> scripts = new(
        [
            .. MissionIntros.BossFloors.Select(static floor => Entry($"CutScene_Boss{floor}", BossCutscenes.Preview)),
            .. Enumerable.Range(7, 4).Select(static floor => Entry($"Cutscene_BossDead_{floor}", BossCutscenes.Collapse)),
            Entry("Cutscene_BossDead_6", static scene => BossDeadStory.RunStory(scene, BossDeadStory.Butcher)),
            Entry("Cutscene_BossDead_14", static scene => BossDeadStory.RunStory(scene, BossDeadStory.Foreman)),
            Entry("Cutscene_Appear_401103", BossCutscenes.Awakening),
            Entry("Cutscene_BossAppear_14", BossCutscenes.Awakening),
            Entry("CutScene_400104_pickgun", IntroCutscenes.Ambush),
            Entry("Cutscene_Wade_Escape", IntroCutscenes.Escape),
            Entry("Cutscene_Event_1", IntroCutscenes.Arena),
            Entry("Cutscene_Event_5", BossCutscenes.Collapse),
            Entry("Cutscene_Event_9", MissionNPCController.ShowTank),
            Entry("Cutscene_Video_15", StoryMovie.Roof),
            Entry("Cutscene_Event_500002", BossCutscenes.Collapse),
            Entry("Cutscene_Ship_Island", BossCutscenes.Aftermath),
            Entry("CutScene_Tank", EndingCutscenes.TankAttack),
            Entry("Cutscene_Event_7", EndingCutscenes.Farewell),
        ],
        StringComparer.OrdinalIgnoreCase
    );

    /// <summary>Makes them known as resources.</summary>
    public static void Provide() => Resources.Provide(Folder, scripts.GetValueOrDefault);

    private static KeyValuePair<string, CutsceneScript> Entry(string name, CutsceneScript script) => new(name, script);
}
