namespace GreyBastion.Fight;

/// <summary>The cut-scenes and talks before and after boss fights, by floor and area.</summary>
public static class BattleKillBossStory
{
    private const int BossArea = 5,
        BurnedManLines = 3,
        PumpLines = 2,
        ForemanLines = 5;

    private static (int Floor, int Area) Place => (BattleManager.instance!.missionFloorNumber, BattleManager.instance.missionSessionId);

    /// <summary>Whether the mission's ending replaces the usual completion notice. Floors 11 and 12 end without any.</summary>
    public static bool HasStoryEnding => Place is ((>= 6 and <= 12) or 14, BossArea);

    /// <summary>The cut-scene that ends the mission; null if there is none.</summary>
    public static string? EndingCutscene =>
        Place is ((>= 6 and <= 10) or 14, BossArea) ? $"Cutscene_BossDead_{Place.Floor}"
        : Place is (15, BossArea) && !SaveDataManager.GetProfile().userMissionData.ContainsKey(BattleManager.instance!.missionId)
            ? "Cutscene_Video_15"
        : null;

    /// <summary>Whether the fight starts with the mission, so that the boss is its only enemy.</summary>
    public static bool StartsAtOnce => Place is (11, 3);

    /// <summary>Starts the fight with the Pump as soon as its mission starts.</summary>
    public static void RunIfHasPreStory(BossGameAreaManager area)
    {
        if (StartsAtOnce)
            area.TriggerBossFight();
    }

    /// <summary>Plays what comes before the fight, starts the boss music, and calls back once.</summary>
    public static void PlayIntro(BossGameAreaManager area, Action onEnd)
    {
        var speaker = area.Bosses[0].Owner;
        switch (Place)
        {
            case (9, 3):
                Cutscene.PlayTalk(speaker, BossTexts.BurnedManTalk, BurnedManLines, BossTexts.BurnedMan, StartWithMusic);
                break;
            case (11, 3):
                Cutscene.Play("Cutscene_Appear_401103", () => Cutscene.PlayTalk(speaker, BossTexts.PumpTalk, PumpLines, 0, StartWithMusic));
                break;
            case (14, BossArea):
                SoundHandler.StopBackgroundMusic(false);
                Cutscene.Play(
                    "Cutscene_BossAppear_14",
                    () => Cutscene.PlayTalk(speaker, BossTexts.ForemanTalk, ForemanLines, BossTexts.Foreman, StartWithMusic)
                );
                break;
            case var _ when area.isShowAtBeginning:
                StartWithMusic();
                break;
            case var _ when area.Encounter.HasLongEntrance:
                BossGameAreaManager.PlayBossSound();
                (area.LongEntrance.boss, area.LongEntrance.Ended) = (area.Bosses[0], onEnd);
                area.LongEntrance.TriggerBossAnimation();
                break;
            default:
                BossGameAreaManager.PlayBossSound();
                BossCutscenes.PlayEntrance(area.Bosses, onEnd);
                break;
        }

        void StartWithMusic()
        {
            BossGameAreaManager.PlayBossSound();
            onEnd();
        }
    }
}
