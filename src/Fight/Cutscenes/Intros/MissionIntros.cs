/*
 * Looks up what a mission opens with. Of tries the table by mission id first and falls back to one
 * shared boss preview when the id is that of session 5 on a floor in BossFloors. Otherwise it
 * returns null, and MissionIntroManager starts a mission without an intro at once.
 */
using static GreyBastion.Domain.NPCType;

namespace GreyBastion.Fight;

/// <summary>The intros of the tower's missions and of the lessons.</summary>
internal static class MissionIntros
{
    /// <summary>The floors whose last mission opens with a look at its boss.</summary>
    public static readonly int[] BossFloors = [2, 3, 4, 5, 6, 7, 8, 9, 10, 12];

    private const int BossSession = 5;

    /// <summary>
    /// An entry here wins over the boss preview. Without its own Start, an entry ends in
    /// StartWithTitle.
    /// </summary>
    private static readonly Dictionary<int, MissionIntro> byMission = new()
    {
        [MissionIds.First] = new(IntroCutscenes.RedChestHint)
        {
            IsDue = RedChestDoor.IsNeeded,
            Start = static () =>
            {
                // A custom Start replaces the default, so it has to call StartWithTitle itself, or
                // the mission would stay pending.
                MissionIntroManager.StartWithTitle();
                RedChestDoor.Lock();
            },
        },
        [100104] = new(IntroCutscenes.Ambush, new TalkIntro(83431, 5, 4) { Voice = ArmourShop }.Play)
        {
            // The mission stays pending after the last scene until WhenTaken runs the callback.
            Prepare = FirstPistol.Lay,
            Explanation = IntroCutscenes.GuardNote,
            Start = static () => FirstPistol.WhenTaken(MissionIntroManager.StartWithTitle),
        },
        [100203] = new(new TalkIntro(83451, 6, 3) { Voice = ChipShop }.Play, LessonIntro.Backstab.Play),
        [100303] = new(new TalkIntro(83521, 4, 1) { Voice = InfoShop, DefendType = 3 }.Play),
        [100403] = new(new TalkIntro(83511, 4, 1).Play),
        [100503] = new(new TalkIntro(83531, 4, 2) { Voice = BattleDefendNPCModeHandler.RadioOperator, DefendType = 2 }.Play),
        [101203] = new(IntroCutscenes.Escape, new TalkIntro(60811, 4, 4) { NameText = PlaceTexts.Wade, Voice = ItemShop }.Play),
        [900001] = new(LessonIntro.Dodge.Play),
        [900002] = new(LessonIntro.Counter.Play),
        [900003] = new(LessonIntro.Backstab.Play),
    };

    /// <summary>
    /// It has no IsDue, so it plays on each visit.
    /// </summary>
    private static readonly MissionIntro bossPreview = new(BossCutscenes.Preview);

    /// <summary>The intro of a mission; null when it has none.</summary>
    public static MissionIntro? Of(int missionId) =>
        byMission.GetValueOrDefault(missionId)
        ?? (BossFloors.Any(floor => missionId == MissionIds.MakeMissionId(1, floor, BossSession)) ? bossPreview : null);
}
