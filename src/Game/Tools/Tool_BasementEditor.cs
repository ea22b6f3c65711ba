using System.Net.NetworkInformation;

namespace GreyBastion.Game;

/// <summary>Developer commands that skip progress.</summary>
public sealed class Tool_BasementEditor : Behaviour
{
    private const int Passed = 2,
        Floors = 3,
        Sessions = 5;

    private static readonly ReplyCallback<Action<string>> lootChecked = new();
    private static readonly int[] contracts = [900001, 900002, 900003];

    /// <summary>The intro step that <see cref="ShowSave"/> sets.</summary>
    public int introStep { get; set; } = 11;

    /// <summary>The room that <see cref="JumpTo"/> leads to.</summary>
    public int floorRoomId { get; set; } = 400101;

    /// <summary>Adds a mission to those that the player has passed, unless it is there.</summary>
    public static void AddMission(int mid) => SaveDataManager.GetProfile().userMissionData.TryAdd(mid, Passed);

    /// <summary>Removes a mission from those that the player has passed.</summary>
    public static void RemoveMission(int mid) => SaveDataManager.GetProfile().userMissionData.Remove(mid);

    /// <summary>Unequips all of the warrior's weapons, gear and accessories.</summary>
    public static void RemoveAllEquipment()
    {
        if (!StaticHelper.HasWarrior)
            return;
        var warrior = StaticHelper.GetCurrentWarrior();
        for (var slot = 0; slot < 3; slot++)
            warrior.warriorWeaponSlot.Remove(slot);
        foreach (var slot in (ReadOnlySpan<EquipmentType>)[EquipmentType.Helmet, EquipmentType.Chest, EquipmentType.Legs])
            warrior.warriorEquipSlot.Remove(slot);
        for (var slot = 0; slot < 9; slot++)
            warrior.warriorAccessorySlot.Remove(slot);
    }

    /// <summary>Goes to a room.</summary>
    public void JumpTo() => MapManager.TeleportFloor(floorRoomId);

    /// <summary>Marks the first floors as passed.</summary>
    public void ShowSave()
    {
        SaveDataManager.GetProfile().userIntroStep = introStep;
        for (var floor = 1; floor <= Floors; floor++)
        for (var session = 1; session <= Sessions; session++)
            AddMission(MissionIds.MakeMissionId(1, floor, session));
        foreach (var contract in contracts)
            RemoveMission(contract);
        SaveDataManager.SaveUserProfile_Locally();
    }

    /// <summary>Reports the rooms on a room's floor in which enemies spawn.</summary>
    public static void SearchMission(int roomId, Action<string> report)
    {
        var rooms = StaticMapMissionData
            .mapMission.Values.Select(static mission => mission.roomId)
            .Where(room => room / 100 == roomId / 100)
            .Distinct();
        var found = Sandbox.Run(_ =>
            rooms
                .Where(static room => Resources.Load<Template>($"Scenes/{room}")?.Invoke().GetBelow<BattleEnemySpawningPoint>() != null)
                .ToList()
        );
        foreach (var room in found)
            report($"Found : {room}");
        if (found.Count == 0)
            report("No room of that floor has spawners");
    }

    /// <summary>Sends every loot row to the server, one after the other, and reports the items that it can't give.</summary>
    public static void CheckAllLoot(Action<string> report) => StartSendLoot(1, report);

    /// <summary>Pings a host and reports the time.</summary>
    public static IEnumerator<Wait> PingServer(string IP, Action<string> report)
    {
        using var ping = new Ping();
        var answer = Task.Run(() => ping.SendPingAsync(IP));
        while (!answer.IsCompleted)
            yield return Wait.Tick;
        report(
            answer.IsCompletedSuccessfully
                ? $"{IP}: {answer.Result.Status}, {answer.Result.RoundtripTime} ms"
                : $"{IP}: {answer.Exception?.GetBaseException().Message}"
        );
    }

    private static void StartSendLoot(int missionKey, Action<string> report)
    {
        if (StaticMissionLoot.missionLootMap.Values.ElementAtOrDefault(missionKey - 1) is not { } row)
        {
            Finish();
            return;
        }
        var prizes = row.AllPrizes();
        lootChecked.Value = unusable => report($"Mission {row.missionId} can't give {unusable}");
        MessageManager.SendAction(
            new GameActionMultData
            {
                actionType = ActionType.Admin_CheckAllLoot,
                data = string.Join(',', prizes.Select(static prize => prize.itemId)),
                data2 = string.Join(',', prizes.Select(static prize => prize.level)),
                data3 = $"{row.missionId}",
            },
            autoRetry: false,
            onEnd: succeeded =>
            {
                if (succeeded)
                    StartSendLoot(missionKey + 1, report);
                else
                    Finish();
            }
        );

        void Finish() => report($"The server checked {missionKey - 1} loot rows.");
    }

    [ReplyHandler(ActionType.Admin_CheckAllLoot)]
    private static void HandleCheckLootAck(ReturnString reply)
    {
        if (lootChecked.Take() is { } report && reply.s.Length > 0)
            report(reply.s);
    }
}
