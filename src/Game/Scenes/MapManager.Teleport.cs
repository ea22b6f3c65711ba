namespace GreyBastion.Game;

/// <content>Going from room to room.</content>
public static partial class MapManager
{
    private static readonly WorldLocal<Journey> journey = new(static () => new Journey());

    /// <summary>Whether a room is on its way. Until it is there nothing else begins.</summary>
    public static bool onLoading => journey.Value.IsUnderWay;

    /// <summary>The room that the player is in or on his way to.</summary>
    public static GameExit? currentGameExit => journey.Value.Here;

    /// <summary>Takes the player to a room. While he is on his way to one, others are refused.</summary>
    public static void TeleportFloor(int roomId)
    {
        var trip = journey.Value;
        if (trip.IsUnderWay)
            return;
        trip.IsUnderWay = true;
        trip.Here = StaticFloorPlanData.getGameExitByRoomId(roomId);
        if (roomId == Basement)
            BattleManager.CurrentGameMode = MultiPlayMode.None;
        BattleManager.instance!.StartRoutine(Travel(trip));
    }

    private static IEnumerator<Wait> Travel(Journey trip)
    {
        var battle = BattleManager.instance!;
        LeaveRoom(battle);
        UILoadingManager.instance?.EnableLoadingFloor();
        yield return Wait.Seconds(0.3f);

        var load = World.Current.Scenes.Load($"{trip.Here!.roomId}");
        while (!load.IsDone && !load.HasFailed)
        {
            UILoadingManager.instance?.RefreshLoadingFloorProgress(load.Progress / 2);
            yield return Wait.Tick;
        }
        if (load.HasFailed)
        {
            trip.IsUnderWay = false;
            UILoadingManager.instance?.DisableLoadingFloor();
            if (trip.Here.roomId != Basement)
                TeleportFloor(Basement);
            yield break;
        }
        BattleMusic.Floor = Math.Max(0, trip.Here.floorNumber);
        yield return Wait.For(battle.StartRoutine(trip.Here.roomId == Basement ? BuildBasement(battle) : BuildFloor(battle)));

        trip.IsUnderWay = false;
    }

    /// <summary>What belongs to the old room ends with it.</summary>
    private static void LeaveRoom(BattleManager battle)
    {
        battle.player?.CloseShield();
        InterfaceManager.instance?.DisableBattleMainUI(in_All: true);
        UISpeechManager.instance?.ClearLastTopInstruction();
        UIMissionObjectiveInGame.instance?.CloseObjective();
        UIDeadHandler.instance?.CloseMenuByBackToBasement();
        UIDeadHandler.ResetCountDead();
        battle.onGameOver = null;
        battle.ResumeBattle();
        battle.enemys.Clear();
        battle.protectedObjects.Clear();
        battle.breakableItems.Clear();
        battle.treasureBoxItems.Clear();
        if (battle.player?.characterJoystickHandler is not { } hand)
            return;
        hand.onInput = hand.onSprint = false;
        hand.TakeBack();
    }

    private sealed class Journey
    {
        public bool IsUnderWay;
        public GameExit? Here;
    }
}
