using System.Text.Json.Nodes;

namespace GreyBastion.Game;

/// <summary>Lets some of the player's friends walk through the basement in their own gear.</summary>
public static class BasementFriends
{
    /// <summary>Asks which friends are online, if the player has any.</summary>
    public static void ShowBasementFriends()
    {
        if (SaveDataManager.GetProfile().friends.friendList.Count > 0)
            MessageManager.GetData(ActionType.GetBasementFriendsInfo);
    }

    [ReplyHandler(ActionType.GetBasementFriendsInfo)]
    private static void RequestBasementFriends(BasementFriendsReply reply)
    {
        var names = (reply.on as JsonArray ?? [])
            .OfType<JsonArray>()
            .Select(static friend => friend.ElementAtOrDefault(1)?.ToString() ?? "");
        OtherPlayerManager.instance?.StartRoutine(
            RequestEach([.. names.Take(LocalSaveManager.GetInt(LocalSaveKey.GameSetting_MorphResolution) + 1)])
        );
    }

    private static IEnumerator<Wait> RequestEach(string[] names)
    {
        foreach (var name in names)
        {
            var isAnswered = false;
            yield return Wait.Until(static () => !MessageManager.inst.IsRequesting);
            MessageManager.GetData(ActionType.GetSinglePlayerWithName, name, _ => isAnswered = true);
            yield return Wait.Until(() => isAnswered);
        }
    }

    /// <summary>Adds the player of a reply to the crowd, while the basement is shown.</summary>
    [ReplyHandler(ActionType.GetSinglePlayerWithName)]
    public static void ShowFriendsInBasement(StandardPlayerJson reply)
    {
        if (reply.ToStandardPlayerInfo() is not { } friend || OtherPlayerManager.instance is not { } crowd)
            return;
        var name = PlayerText.Name(friend.warriorName);
        crowd.Add(friend.ToWarrior(), $"<color=#009BFFFF>{name}</color>", crowd.FreePlace(), AISimulatePath.Idle);
    }
}
