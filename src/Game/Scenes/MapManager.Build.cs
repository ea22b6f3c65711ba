/*
 * Finishes a journey once the room's scene is loaded. Travel runs BuildFloor or BuildBasement and
 * waits for it before it lets another journey begin. Both place the player, report progress
 * through Stage, wait in UntilSeen for the loading screen to clear, and only then hand over the
 * interface and the controls. BuildFloor also thins out the chests and prepares the mission, and
 * turns back to the basement if that fails.
 */
namespace GreyBastion.Game;

/// <content>Making a new room playable: the player, his mission, then the light.</content>
public static partial class MapManager
{
    /// <summary>However long something takes that the room waits for, after this many seconds it goes on without.</summary>
    private const float Patience = 10;

    private const int MostChests = 4;

    /// <summary>The music of the mission's floor.</summary>
    public static void PlayFloorMusic()
    {
        // Without a current exit the comparison is false, so the floor decides the music.
        if (currentGameExit?.roomId >= 900000)
            SoundHandler.PlayBackgroundMusic("BGM/MeaningOfWar", 0.7f);
        else
            SoundHandler.PlayBackGroundMusicBaseOnFloor();
    }

    private static IEnumerator<Wait> BuildFloor(BattleManager battle)
    {
        var room = MissionRoom.instance!;
        PlayFloorMusic();
        var player = PlayerRoot.Enter(room.playerStartPoint.Position, room.playerStartPoint.Heading);
        // Input stays off until the loading screen is gone.
        player.characterJoystickHandler!.onInput = false;
        player.isInvincible = false;
        Stage(0.65f, 1600);
        yield return Wait.Tick;

        ChooseChests(battle);
        Stage(0.85f, 1603);
        yield return Wait.Tick;

        var mission = Modes.For(room);
        room.Owner.Attach(new BattleEnemySpawningHandler());
        room.Owner.Attach(mission);
        var preparation = battle.StartRoutine(mission.InitMission());
        // Both waits below share this one deadline: if the preparation takes 7 seconds, the
        // enemies have 3 left.
        var limit = Clock.Now + Patience;
        yield return Wait.Until(() => preparation.IsOver || Clock.Now > limit);
        // Running out of time isn't what fails a mission; only hasInit decides.
        if (!mission.hasInit)
        {
            Debug.LogError($"The mission of room {room.Order.RoomId} can't begin");
            // TeleportFloor refuses while a journey is under way, and Travel ends this one only
            // after this routine is over. A direct call here would be ignored, hence the delay.
            Tween.Delay(battle.Owner, 0.1f, static () => TeleportFloor(Basement));
            yield break;
        }
        // A living enemy with MaxHp of 1 or less counts as not ready. Destroyed ones are passed
        // over so they can't hold up the room, and an empty list passes at once.
        yield return Wait.Until(() => battle.enemys.TrueForAll(static enemy => enemy.IsDestroyed || enemy.MaxHp > 1) || Clock.Now > limit);
        Stage(1, 1606);
        yield return Wait.Seconds(0.3f);

        mission.AwakeMission();
        yield return UntilSeen();
        EnableInterface(InterfaceMode.Battle);
        player.characterJoystickHandler.onInput = true;
        battle.RefreshOnBattle();
        mission.StartMission();
        if (battle.missionAreaType != MissionAreaType.ZombieMission)
        {
            UISpeechManager.instance?.ShowSharpNotice(GameLanguageManager.GetAreaNameByFloorNumber(battle.missionFloorNumber, battle.missionSessionId), 0);
            SoundHandler.Play("SoundEffect/StageTitle");
        }
    }

    private static IEnumerator<Wait> BuildBasement(BattleManager battle)
    {
        var room = MissionRoom.instance!;
        battle.ResetMissionData();
        FrameManager.byFrame = false;
        GameStartUpManager.Global_Save_Lock_Use_Carefully = false;
        EnergyManager.RestoreProfileEnergy(SaveDataManager.GetProfile());
        SoundHandler.PlayBackgroundMusic(BattleMusic.OfPlace()!, 0.9f);
        var player = PlayerRoot.Enter(room.playerStartPoint.Position, room.playerStartPoint.Heading);
        player.isInvincible = false;
        var lift = room.exitPoint.Add(MissionLift.Make());
        Stage(1, 1606);
        yield return Wait.Seconds(0.3f);

        yield return UntilSeen();
        EnableInterface(InterfaceMode.Basement);
        lift.Get<MissionLift>()!.Invite();
        player.characterJoystickHandler!.onInput = true;
        BattleQuestCounterManager.instance.Clear();
    }

    /// <summary>
    /// Travel fills the first half of the bar while the scene loads, so the stages here carry on
    /// above 0.5.
    /// </summary>
    private static void Stage(float progress, int text) => UILoadingManager.instance?.RefreshLoadingFloorProgress(progress, GameLanguageManager.GetStringById(text));

    /// <summary>Nothing begins before the player can see it.</summary>
    private static Wait UntilSeen()
    {
        // This only asks the screen to go; the wait lasts until it no longer covers. Without a
        // loading manager it is over at once.
        UILoadingManager.instance?.DisableLoadingFloor();
        return Wait.Until(static () => UILoadingManager.instance is not { IsCovering: true });
    }

    private static void EnableInterface(InterfaceMode mode)
    {
        if (InterfaceManager.instance is not { } hud)
            return;
        hud.isLockedUI = false;
        hud.EnableBattleMainUI();
        hud.ResumeAllMainUI();
        hud.SetupUI(mode);
    }

    /// <summary>A room has places for more chests than it shows.</summary>
    private static void ChooseChests(BattleManager battle)
    {
        // Draws from a copy and takes each pick out, so no chest is chosen twice and the rest
        // remain as leftovers. Of 7 chests, four get ids 0 to 3 and three are destroyed; of 3, all
        // stay with ids 0 to 2.
        var boxes = battle.treasureBoxItems.ToList();
        for (var id = 0; id < MostChests && boxes.Count > 0; id++)
        {
            var place = Chance.Shared.Range(0, boxes.Count);
            boxes[place].boxId = id;
            boxes.RemoveAt(place);
        }
        foreach (var left in boxes)
        {
            battle.treasureBoxItems.Remove(left);
            left.Owner.Destroy();
        }
    }
}
