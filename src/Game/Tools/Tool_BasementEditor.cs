namespace GreyBastion.Game;

/// <summary>Developer commands that skip progress.</summary>
public sealed class Tool_BasementEditor : Behaviour
{
    private const int Passed = 2,
        Floors = 3,
        Sessions = 5;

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
}
