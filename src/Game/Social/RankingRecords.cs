namespace GreyBastion.Game;

/// <summary>Asks for rankings and for an opponent's warrior, and keeps the answers.</summary>
public static class RankingRecords
{
    /// <summary>Asks for the ranking.</summary>
    public static void SendRankingRequest(Action done) => NetworkReturnClass.GetDataFromServer(ActionType.GetAllRank, onEnd: _ => done());

    /// <summary>Sends the player's warrior for a match; the answer is the opponent's.</summary>
    public static void SendWarrior(Action done)
    {
        var snapshot = new PvpUserWarrior();
        PVPWarriorHelper.CopyFrom(snapshot, StaticHelper.GetCurrentWarrior());
        NetworkReturnClass.GetDataFromServer(ActionType.SendPvpWarrior, snapshot, _ => done());
    }

    /// <summary>Leaves a match; the answer is the player's new score.</summary>
    public static void SendExitPvp(Action done) => NetworkReturnClass.GetDataFromServer(ActionType.ExitPvp, onEnd: _ => done());

    /// <summary>Keeps an opponent's warrior without what this game doesn't know.</summary>
    [ReplyHandler(ActionType.SendPvpWarrior)]
    internal static void KeepWarrior(PvpUserWarrior warrior)
    {
        warrior.warriorName = PlayerText.Name(warrior.warriorName);
        warrior.warriorCurrentWeapon = Math.Clamp(warrior.warriorCurrentWeapon, 0, GearSlot.Weapons.Count - 1);
        foreach (var (bagId, item) in warrior.warriorGearSlot)
            if (StaticWeaponData.instance.GetItemById(item.itemId) == null)
                warrior.warriorGearSlot.Remove(bagId);
        NetworkReturnClass.PvpWarrior = warrior;
    }

    [ReplyHandler(ActionType.GetAllRank)]
    private static void KeepRanking(RankingReply reply)
    {
        Shorten(reply.table.ranking);
        Shorten(reply.players);
        foreach (var row in reply.table.ranking)
            row.name = PlayerText.Name(row.name);
        foreach (var player in reply.players)
            player.warriorName = PlayerText.Name(player.warriorName);
        foreach (var warrior in reply.best.warriors.OfType<UserProfile>().SelectMany(static profile => profile.userWarriorMap.Values))
            warrior.warriorName = PlayerText.Name(warrior.warriorName);
        NetworkReturnClass.Ranking = reply;
    }

    [ReplyHandler(ActionType.ExitPvp)]
    private static void HandleExitPvp(IntD123 reply)
    {
        var record = SaveDataManager.GetProfile().pvpTotalRecord.ModeRecord[(MultiPlayMode)reply.int3];
        (record.CurrentScore, record.CurrentSegment) = (reply.int1, reply.int2);
    }

    private static void Shorten<T>(List<T> players)
    {
        if (players.Count > NetworkReturnClass.MaxPlayers)
            players.RemoveRange(NetworkReturnClass.MaxPlayers, players.Count - NetworkReturnClass.MaxPlayers);
    }
}
