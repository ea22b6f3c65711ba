using System.Globalization;

namespace GreyBastion.Game;

/// <summary>
/// Sends mission requests and applies their replies to the profile. A page sets its callback here before sending; the callback runs once.
/// </summary>
public static partial class MessageMissionHandler
{
    private static readonly WorldLocal<State> state = new(() => new State());

    /// <summary>The seed of the current mission's rewards.</summary>
    public static int randomSeedForMission
    {
        get => state.Value.Seed;
        set => state.Value.Seed = value;
    }

    /// <summary>The number of items in the current mission's locked chests.</summary>
    public static int randomNumberOfSpecialChest
    {
        get => state.Value.Chests;
        set => state.Value.Chests = value;
    }

    /// <summary>Called when a mission may begin.</summary>
    public static Action<MissionStart>? onMissionHandler
    {
        get => state.Value.Start;
        set => state.Value.Start = value;
    }

    /// <summary>Called with the result of a mission, and whether it was accepted.</summary>
    public static Action<MessageMissionEnd, bool>? onMissionEndHandler
    {
        get => state.Value.End;
        set => state.Value.End = value;
    }

    /// <summary>Asks to begin a mission.</summary>
    /// <param name="areaId">The area of the map it was chosen in; handed back with the answer.</param>
    public static void SendMissionRequest(int missionId, int areaId, int sessionId) =>
        GameMissionManager.HandleMissionRequest(
            new GameActionWithData { actionType = ActionType.MissionStart, data = Join(missionId, 0, 0, 0, areaId, sessionId) }
        );

    /// <summary>The answer to <see cref="SendMissionRequest"/>.</summary>
    public static void HandleMissionResponse(MessageMissionEnd reply)
    {
        var profile = SaveDataManager.GetProfile();
        if (!reply.status.StartsWith("OK", StringComparison.Ordinal))
        {
            profile.playerEnergy = reply.score;
            UIMessageManager.instance?.StartMessage(GameLanguageManager.GetStringById(PlaceTexts.NotEnoughEnergy), 2);
            return;
        }
        randomNumberOfSpecialChest = reply.score;
        var values = reply.status.Split('#');
        randomSeedForMission = Number(values[1]);
        profile.playerEnergy = Number(values[7]);
        profile.lastEnergyRechargeTime = long.Parse(values[8], CultureInfo.InvariantCulture);
        Take(ref state.Value.Start)?.Invoke(new(Number(values[2]), Number(values[3]), Number(values[9]), Number(values[10])));
    }

    /// <summary>Reports a mission that was won.</summary>
    /// <param name="xpGain">The experience since the last level.</param>
    /// <param name="totalXPReference">All experience of the mission.</param>
    public static void SendMissionComplete(
        int missionId,
        int roomId,
        int coinGain,
        int xpGain,
        int totalXPReference,
        IEnumerable<int> itemGain,
        MissionTally tally
    ) =>
        GameMissionManager.HandleMissionComplete(
            new GameActionMultData
            {
                actionType = ActionType.MissionEnd,
                data = Join(missionId, roomId, randomSeedForMission),
                data2 = Join(tally.Score),
                data3 = Join([.. itemGain]),
                data4 = Join(coinGain, xpGain, totalXPReference, tally.HeldItem),
                data5 = Join(tally.Kills, tally.Bosses, tally.Boxes),
            }
        );

    /// <summary>Passes a mission's result to the waiting callback.</summary>
    internal static void EndMission(MessageMissionEnd reply, bool accepted) => Take(ref state.Value.End)?.Invoke(reply, accepted);

    private static string Join(params int[] values) => string.Join('#', values);

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>Clears a callback before it runs, so that it can send the next request at once.</summary>
    private static T? Take<T>(ref T? callback)
        where T : Delegate
    {
        var taken = callback;
        callback = null;
        return taken;
    }

    private sealed class State
    {
        public int Seed = SeededRandom.Shared.Range(10000, 99999);
        public int Chests;
        public Action<MissionStart>? Start;
        public Action<MessageMissionEnd, bool>? End;
        public Action<RaidResult>? Raid;
        public Action<List<GameItem>>? Chest;
        public Action<GameItem?, int>? Draw;
        public Action? Revive;
    }
}

/// <summary>A mission that may begin, and where.</summary>
public readonly record struct MissionStart(int MissionId, int RoomId, int AreaId, int SessionId);
