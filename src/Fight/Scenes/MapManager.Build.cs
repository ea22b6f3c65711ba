namespace GreyBastion.Fight;

/// <content>Setting up a loaded room: the player, the mission, then the fade-in.</content>
public static partial class MapManager
{
    /// <summary>The most seconds that set-up waits for any step.</summary>
    private const float SetupTimeout = 10;

    private const int MaxChests = 4;

    /// <summary>The music of the mission's floor.</summary>
    public static void PlayFloorMusic()
    {
        if (currentGameExit?.roomId >= 900000)
            SoundHandler.PlayBackgroundMusic("BGM/MeaningOfWar", 0.7f);
        else
            FightMusic.PlayBackGroundMusicBaseOnFloor();
    }

    private static IEnumerator<Wait> BuildFloor(BattleManager battle)
    {
        var room = MissionRoom.instance!;
        PlayFloorMusic();
        var isSecondMap = room.Request.Kind == QuestType.AdventureBoss && battle.player?.IsDead() == false;
        var player = PlayerRoot.Enter(room.playerStartPoint.Position, room.playerStartPoint.Heading, isRefilled: !isSecondMap);
        player.characterJoystickHandler!.onInput = false;
        player.Action.isInvincible = false;
        ShowProgress(0.65f, LoadingTexts.Loading);
        yield return Wait.Tick;

        ChooseChests(battle);
        ShowProgress(0.85f, LoadingTexts.BuildingRooms);
        yield return Wait.Tick;

        var mission = MissionModes.For(room);
        var limit = Clock.Now + SetupTimeout;
        if (mission != null)
        {
            room.Owner.Attach(new BattleEnemySpawningHandler());
            var preparation = battle.StartRoutine(room.Owner.Attach(mission).InitMission());
            yield return Wait.Until(() => preparation.IsOver || Clock.Now > limit);
        }
        if (mission is not { hasInit: true })
        {
            Debug.LogError($"The mission of room {room.Request.RoomId} can't begin");
            Tween.Delay(battle.Owner, 0.1f, static () => LeaveBrokenRoom(travel.Value));
            yield break;
        }
        yield return Wait.Until(() =>
            battle.enemys.TrueForAll(static enemy => enemy.IsDestroyed || enemy.Stats.MaxHp > 1) || Clock.Now > limit
        );
        ShowProgress(1, LoadingTexts.PlacingChests);
        yield return Wait.Seconds(0.3f);

        mission.AwakeMission();
        room.Owner.Attach(new DistanceCulling());
        room.Owner.Attach(new RunMeter());
        QP_FollowerIntro.DetermineFollowerByMap();
        yield return HideLoadingScreen();
        EnableInterface(InterfaceMode.Battle);
        player.characterJoystickHandler.onInput = true;
        battle.RefreshOnBattle();
        v3rdPersonCamera.instance?.LockCamera(true);
        mission.Open();
        PageStack.Sync();
    }

    /// <summary>Forgets the last mission.</summary>
    public static void ClearMission(BattleManager battle)
    {
        battle.ResetMissionData();
        battle.adventuredQTECount = 0;
        BattleBase.ClearRewards();
        FrameManager.byFrame = false;
        SaveDataManager.Global_Save_Lock_Use_Carefully = false;
        EnergyManager.RestoreProfileEnergy(SaveDataManager.GetProfile());
    }

    /// <summary>Shows on the loading screen how far the room is.</summary>
    public static void ShowProgress(float progress, int text) =>
        UILoadingManager.instance?.RefreshLoadingFloorProgress(progress, GameLanguageManager.GetStringById(text));

    /// <summary>Hides the loading screen and waits until it is gone.</summary>
    public static Wait HideLoadingScreen()
    {
        return Wait.For(BattleManager.instance!.StartRoutine(Hide()));

        static IEnumerator<Wait> Hide()
        {
            var limit = Clock.Now + SetupTimeout;
            yield return Wait.Until(() => BattleManager.instance?.player?.bodyNode is not { IsBuilt: false } || Clock.Now > limit);
            UILoadingManager.instance?.DisableLoadingFloor();
            yield return Wait.Until(static () => UILoadingManager.instance is not { IsCovering: true });
        }
    }

    /// <summary>Shows the HUD.</summary>
    public static void EnableInterface(InterfaceMode mode)
    {
        if (InterfaceManager.instance is not { } hud)
            return;
        hud.isLockedUI = false;
        hud.EnableBattleMainUI();
        hud.ResumeAllMainUI();
        hud.SetupUI(mode);
    }

    /// <summary>A room has more chest positions than it uses.</summary>
    private static void ChooseChests(BattleManager battle)
    {
        TreasureBox_Payable.instance?.EnableTreasureBox(IsNormalScene && SaveDataManager.GetProfile().gameTracker.preDrawItem > 0);
        var boxes = battle.treasureBoxItems.ToList();
        for (var kept = 0; kept < MaxChests && boxes.Count > 0; kept++)
        {
            var index = boxes.FindIndex(static box => box.IsAlwaysThere) is >= 0 and var marked
                ? marked
                : SeededRandom.Shared.Range(0, boxes.Count);
            boxes.RemoveAt(index);
        }
        foreach (var left in boxes)
        {
            battle.treasureBoxItems.Remove(left);
            left.Owner.Destroy();
        }
    }
}
